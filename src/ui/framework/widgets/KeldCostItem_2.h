// One material of a price in a choice box: its icon and the amount, red when it is a loss.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldCostItem_2 : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/CommonWidget/Cost_Item_2";
  static KeldCostItem_2* CreatMe(Object* parent, const std::string& rewardId, int num);

 private:
  Child<Image> img_Icon{this, "root/Icon"};
  Child<Text> txt_Num{this, "root/num"};
};

}  // namespace KeldSea
