// Asks before something is bought in the tavern, and says what it is good for.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldPubGoodData;

class StoreGoodBuyPanel : public KeldPanelBase {
 public:
  void SetData(const Shared<KeldPubGoodData>& good);
  void OnBuy();
  void OnCancel() { Kill(); }

  Shared<KeldPubGoodData> GoodsData;
  SimpleCallback QuitCb;  // after a purchase, also a refused one

 protected:
  void Init() override;

 private:
  Child<Object> GoodsItemPos{this, "root/ItemPos"};
  Child<Image> img_Cost{this, "root/BuyBtn/cost/icon"};
  Child<Text> txt_CostCount{this, "root/BuyBtn/cost/num"};
  Child<Button> btn_Cancel{this, "root/CancelBtn"}, btn_Buy{this, "root/BuyBtn"};
};

}  // namespace KeldSea
