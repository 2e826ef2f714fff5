// A kind of land troops, the player's or an enemy's, and how many.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldTroopItem : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/CommonWidget/Troop_Item";
  static KeldTroopItem* CreatMe(Object* parent, bool isEnemy, const std::string& id, int num);

 private:
  Child<Image> img_Icon{this, "root/Role"};
  Child<Text> txt_Num{this, "root/Bonus/text"};
};

}  // namespace KeldSea
