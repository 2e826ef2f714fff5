// Something that the tavern's store sells, or a stranger gives away: name, amount, picture, and price or use.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldPubGoodData;

class StoreGoodsItem : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/FragStore/StoreItemBlock";
  using Good = Shared<KeldPubGoodData>;
  static StoreGoodsItem* CreatMe(Object* parent);
  void SetData(const Good& good);
  void Show();  // from GoodsData
  void ShowCost() { go_Cost->SetActive(true); }
  void ShowInfo() { txt_UseWay->object()->SetActive(true); }
  void OnClick() { ClickCb(GoodsData); }

  Good GoodsData;
  SimpleCallbackOf<const Good&> ClickCb;

 protected:
  void Init() override;

 private:
  void ShowPicture_();
  Child<Button> btn_Main{this, ""};
  Child<Image> img_BG{this, "BG"};
  Child<Image> img_Light{this, "Light"};
  Child<Text> txt_Name{this, "Name"};
  Child<Text> txt_Count{this, "Count"};
  Child<Image> img_Mat{this, "Icon"};
  Child<Object> frag_{this, "Frag"};
  Child<Object> go_Cost{this, "Cost"};
  Child<Image> img_Cost{this, "Cost/icon"};
  Child<Text> txt_CostCount{this, "Cost/num"};
  Child<Text> txt_UseWay{this, "UseWay"};
  Child<Object> go_SellOut{this, "SellOut"};
};

}  // namespace KeldSea
