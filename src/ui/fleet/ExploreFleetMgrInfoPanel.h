// The exploring fleet at a glance: its ships, what they are worth together, the treasures aboard, and the
// ways to its editor, its interior and the carpenter.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class ExploreFleetData;
class FleetSlotWidget;
class PageView;
class RedDotControl;
class TreasureData;

class ExploreFleetMgrInfoPanel : public KeldPanelBase {
 public:
  static constexpr int PageCapacity = 10;

  void Show();
  Object* GetRepairPos() const { return btn_Repair->object(); }
  void ForceClickRepair() { RepairCb(); }
  Object* GetFleetInfoPos() const { return btn_FleetInfo->object(); }
  void ForceClickFleetInfo() { FleetInfoCb(); }

  Shared<ExploreFleetData> FleetData;
  std::vector<Shared<TreasureData>> Treasures;
  Ref<PageView> pageView;
  std::vector<Ref<FleetSlotWidget>> ShipInfos;
  Ref<RedDotControl> RepairRedDot;
  SimpleCallback FleetInfoCb, SetTeamCb, RepairCb;

 protected:
  void Init() override;
  void LateUpdate() override { View->SetActive(View->element()->Size().y > 80); }  // not as a slit

 private:
  void ShowFigures_();
  void ShowTreasures_();
  void ShowTreasure_(ViewObjBase* view, int index);
  void ShowShips_();
  void OnTreasure_(const Shared<TreasureData>& treasure);
  void OnDiscard_(const Shared<TreasureData>& treasure);
  void OnEdit_() { SetTeamCb(); }

  Child<Object> ShipsFather{this, "root/Slots/Grids"}, treasureList_{this, "root/Treasures"},
      NoFleetHint{this, "root/NoFleet"}, NoCapHint{this, "root/Btns/DetailBtn/Bubble"},
      View{this, "root/view"};
  Child<Text> txt_ShipC{this, "root/Facts/Ships/num"}, txt_Sta{this, "root/Facts/Sta/num"},
      txt_Cargo{this, "root/Facts/Cargo/num"}, txt_FoodRat{this, "root/Facts/FoodRat/num"},
      txt_Speed{this, "root/Facts/Speed/num"}, txt_Morale{this, "root/Facts/Morale/num"},
      txt_Sailor{this, "root/Facts/Sailor/num"}, txt_Sup{this, "root/Facts/Sup/num"},
      txt_Food{this, "root/Facts/Food/num"}, txt_Treasure{this, "root/TreasureCount/num"};
  Child<Button> btn_FleetInfo{this, "root/Btns/DetailBtn"}, btn_Repair{this, "root/Btns/RepairBtn"},
      btn_SetTeam{this, "root/Btns/EditBtn"};
};

}  // namespace KeldSea
