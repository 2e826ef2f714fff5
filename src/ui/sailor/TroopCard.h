// The card of a troop: picture, figures, and what it is good at. Both troop sheets show it.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

class Row;

namespace KeldSea {

class TroopCard : public ViewObjBase {
 public:
  struct Figures {
    int atk, hp, armor;
  };
  void Show(const Row& troop, const std::string& name, const std::string& iconPath, const std::string& rare,
            int level, const Figures& figures, const std::string& count);

 private:
  Child<Text> name_{this, "Name"}, type_{this, "Type/Text"}, level_{this, "Level/num"}, atk_{this, "Atk/num"},
      hp_{this, "HP/num"}, armor_{this, "Armor/num"}, count_{this, "Count/num"}, info_{this, "Des"},
      spec_{this, "Spec"};
  Child<Image> bg_{this, "Icon/BG"}, glow_{this, "Icon/Glow"}, icon_{this, "Icon/Icon"},
      mask_{this, "Icon/Mask"};
};

}  // namespace KeldSea
