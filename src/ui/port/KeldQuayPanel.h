// The quay's sign, the state of the fleet, and three buttons.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class KeldQuayPanel : public KeldMainUIObj {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Quay";

  Child<Text> txt_Name{this, "Sign/Text"}, txt_Place{this, "Place/Text"}, txt_About{this, "Paper/About"};
  Child<Text> txt_Sailor{this, "Paper/Fleet/Sailor/num"}, txt_Food{this, "Paper/Fleet/Food/num"},
      txt_Supply{this, "Paper/Fleet/Supply/num"}, txt_Hull{this, "Paper/Fleet/Hull/num"};
  Child<Button> btn_Supply{this, "Bar/Supply"}, btn_Repair{this, "Bar/Repair"}, btn_Sail{this, "Bar/Sail"};
  Child<Object> go_SupplyDot{this, "Bar/Supply/dot"}, go_RepairDot{this, "Bar/Repair/dot"};
};

}  // namespace KeldSea
