// One ship in the repair list. It shows how much durability is missing and what that costs, and tells the
// panel which way of paying was pressed.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

class KeldSelectableShipIcon;
class KeldShipData;

class KeldShipRepairWidget : public ViewObjBase {
 public:
  using WidgetCallback = SimpleCallbackOf<KeldShipRepairWidget*>;
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Panel/Fleet/KeldShipRepairWidget";

  static KeldShipRepairWidget* CreatMe(Object* parent, int key, RepairType type);
  void SetRepairCallback(WidgetCallback supply, WidgetCallback resource) {
    ConsumRepairCb = std::move(supply), MatsRepairCb = std::move(resource);
  }
  void RefreshInfo();

  RepairType repairType = RepairType::ExploreInPort;
  int NeedRepairSta = 0, ShipKey = 0;
  Shared<KeldShipData> ShipData;
  Ref<KeldSelectableShipIcon> ShipIcon;
  WidgetCallback ConsumRepairCb, MatsRepairCb;

 private:
  void InitState_();
  void OnConsume_() { ConsumRepairCb(this); }
  void OnMats_() { MatsRepairCb(this); }
  Child<Object> iconSpot_{this, "IconSpot"};
  Child<Text> txt_Name{this, "Name"}, txt_Local{this, "Local"}, txt_Sta{this, "Sta/Text"};
  Child<Image> sld_Sta{this, "Sta/fill"};
  Child<Button> btn_ConsumeRepair{this, "Btns/ConsumeBtn"}, btn_PortRepair{this, "Btns/PortBtn"};
  Child<Object> go_Consume{this, "Btns/ConsumeBtn/Needs/Consume"}, go_Wood{this, "Btns/PortBtn/Needs/Wood"},
      go_Iron{this, "Btns/PortBtn/Needs/Iron"}, go_Silver{this, "Btns/PortBtn/Needs/Silver"};
  Child<Text> txt_Consume{this, "Btns/ConsumeBtn/Needs/Consume/num"},
      txt_Gold{this, "Btns/PortBtn/Needs/Gold/num"}, txt_Wood{this, "Btns/PortBtn/Needs/Wood/num"},
      txt_Iron{this, "Btns/PortBtn/Needs/Iron/num"}, txt_Silver{this, "Btns/PortBtn/Needs/Silver/num"};
};

}  // namespace KeldSea
