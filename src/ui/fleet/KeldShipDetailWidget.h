// All that can be said of one ship. Its card leads into its interior. No screen shows it yet.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldSelectableShipIcon;
class KeldShipData;

class KeldShipDetailWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/FleetManage/ShipInfoWidget";
  using Ship = Shared<KeldShipData>;
  static KeldShipDetailWidget* CreatMe(Object* parent, const Ship& ship);
  void RefreshShipInfo(const Ship& ship);

  Ref<KeldSelectableShipIcon> ShipIcon;
  Ship ShipData;

 private:
  void OnIcon_(const Ship& ship);
  Child<Object> iconSpot_{this, "IconSpot"};
  Child<Text> txt_Name{this, "Name"}, txt_Type{this, "Type"}, txt_Info{this, "Info"},
      txt_Sta{this, "Facts/Sta/num"}, txt_Speed{this, "Facts/Speed/num"},
      txt_Cannon{this, "Facts/Cannon/num"}, txt_Cargo{this, "Facts/Cargo/num"},
      txt_Steer{this, "Facts/Steer/num"}, txt_Armor{this, "Facts/Armor/num"},
      txt_Sailor{this, "Facts/Sailor/num"}, txt_Time{this, "Facts/Time/num"};
};

}  // namespace KeldSea
