// What the tavern sells: word of a sailor, materials, books. Everything once, until the shelves are filled
// anew.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldPubGoodData;
class StoreGoodsItem;

class KeldFragStorePanel : public KeldPanelBase {
 public:
  using Good = Shared<KeldPubGoodData>;
  void Show();
  void OnRefresh();
  void OnSellEss();
  void OnGetFreag();
  void OnGoodsClick(const Good& good);
  void OnSecondRefresh();
  void Kill(SimpleCallback cb = {}) override;

  std::vector<Ref<StoreGoodsItem>> GoodsItems;

 protected:
  void Init() override;

 private:
  void ShowGoods_();
  void ShowRefresh_();
  Child<Object> ts_ItemRoot{this, "root/Goods/Content"}, ess_{this, "root/Essences"};
  Child<Text> txt_RefreshTime{this, "root/Refresh/Time"}, txt_RefreshCount{this, "root/Refresh/Count"},
      txt_RefreshCost{this, "root/Refresh/Btn/cost/num"};
  Child<Button> btn_Refresh{this, "root/Refresh/Btn"}, btn_SellEss{this, "root/SellBtn"};
};

}  // namespace KeldSea
