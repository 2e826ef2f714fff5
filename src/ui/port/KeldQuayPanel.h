// What the quay shows: the head bar, the place, and its buttons.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class KeldQuayPanel : public KeldMainUIObj {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Quay";

  Child<Object> Head{this, "Head"};
  Child<Text> txt_Name{this, "Paper/Sign/Text"}, txt_Place{this, "Paper/Place/Text"}, txt_About{this, "Paper/About"};
  Child<Button> btn_Supply{this, "Bar/Supply"}, btn_Repair{this, "Bar/Repair"}, btn_Fleet{this, "Bar/Fleet"}, btn_Save{this, "Bar/Save"},
      btn_Sail{this, "Bar/Sail"};
  Child<Object> go_SupplyDot{this, "Bar/Supply/dot"}, go_RepairDot{this, "Bar/Repair/dot"};
};

}  // namespace KeldSea
