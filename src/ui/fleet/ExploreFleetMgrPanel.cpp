#include "ui/fleet/ExploreFleetMgrPanel.h"

#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const HasTreasureTalk = "30024";
static const MadeFrom<ExploreFleetMgrPanel> madeExploreFleetMgrPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/ExploreFleetMgrPanel"};

void ExploreFleetMgrPanel::InitInPort(const Shared<ExploreFleetData>& fleet) {
  InitNotInPort(fleet);
  InitSelectShips_();
  RefreshShow();
}

void ExploreFleetMgrPanel::InitNotInPort(const Shared<ExploreFleetData>& fleet) {
  FleetData = fleet;
  InitTeamSlots_();
}

void ExploreFleetMgrPanel::RefreshShow() {
  RefreshShipPos_();
  RefreshTeamSlots_();
}

FleetEditorPanel::Ships ExploreFleetMgrPanel::FleetShips_() const {
  return FleetData->GetShipDatas();
}
std::vector<int> ExploreFleetMgrPanel::FleetKeys_() const {
  return FleetData->GetShips();
}
int ExploreFleetMgrPanel::MaxShips_() const {
  return FleetData->FleetMaxCount;
}
FleetEditorPanel::Ship ExploreFleetMgrPanel::FlagShip_() const {
  return FleetData->GetFlagShipData();
}
int ExploreFleetMgrPanel::FlagShipPos_() const {
  return FleetData->FlagShipIdx;
}
Dic<int, int> ExploreFleetMgrPanel::Formation_() const {
  return FleetData->ShipDataDic;
}
int ExploreFleetMgrPanel::StockSailor_() const {
  return FleetData->StockSailor;
}
void ExploreFleetMgrPanel::SetStockSailor_(int count) {
  FleetData->SetStockSailor(count);
}
bool ExploreFleetMgrPanel::IsCapFull_() const {
  return FleetData->IsCapFull();
}

void ExploreFleetMgrPanel::SetFlagShip_(int shipKey) {
  if (FleetData->IsShipOnFormation(shipKey)) FleetData->SetFlagShip(FleetData->GetShipFormationPos(shipKey));
}

void ExploreFleetMgrPanel::SetFormation_(int flagship, const Dic<int, int>& positions) {
  FleetData->ShipDataDic = positions;
  FleetData->SetFlagShip(flagship);
}

void ExploreFleetMgrPanel::Join_(int shipKey) {
  FleetData->SetShipFormation(shipKey, FleetData->GetEmptyShipPos());
}

bool ExploreFleetMgrPanel::CanLeave_(const Ship& ship) {
  if (ship->Treasures.empty()) return true;
  KeldUIManager::CreatKeldDialog(HasTreasureTalk);
  return false;
}

void ExploreFleetMgrPanel::Leave_(int shipKey) {
  FleetData->ShipBackOfFormation(shipKey);
  FleetData->CheckRefreshFlagShip();
}

void ExploreFleetMgrPanel::EnterView_(SimpleCallback quit) {
  KeldGameEvent::EnterFleetView_Explore(KeldGameUtils::IsInPort(), {this, [this, quit] {
                                                                      RefreshShipPos_();
                                                                      quit();
                                                                    }});
}

}  // namespace KeldSea
