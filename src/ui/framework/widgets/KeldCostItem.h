// A material and how much of it something costs: "1200", or with what the player has "800/1200".
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldCostItem : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/CommonWidget/Cost_Item";
  static KeldCostItem* CreatMe(Object* parent, const std::string& rewardId, int num, bool showHave = false);
  void ShowEnough();  // red when the player cannot pay
  void ShowNumCol();  // green when the player can, else red
  void LieOnCloth();  // as loot: the amount below it, in light letters
  void SetText(const std::string& text) { txt_Num->SetText(text); }

  std::string ID;
  int Num = 0;

 private:
  bool Enough() const;
  Child<Image> img_Icon{this, "root/Icon"};
  Child<Text> txt_Num{this, "root/Text"};
};

}  // namespace KeldSea
