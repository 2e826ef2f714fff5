#include "ui/fleet/BattleFleetEditorPanel.h"

#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const UnWorkableFleetTalk = "30102";
static const char* const BattleFleetStr = "战舰队";
static const MadeFrom<BattleFleetEditorPanel> madeBattleFleetEditorPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/ExploreFleetMgrPanel"};

void BattleFleetEditorPanel::Init() {
  FleetEditorPanel::Init();
  txt_Title->SetText(BattleFleetStr);
}

void BattleFleetEditorPanel::SetData(int slot, const Team& battleTeam) {
  Slot = slot;
  BattleTeamData = battleTeam ? battleTeam : Team(std::make_shared<KeldBattleTeamData>());
  StartShips = BattleTeamData->GetShipDatas();
  CurPos = 0;
  InitTeamSlots_();
  InitSelectShips_();
  RefreshShipPos_();
  RefreshTeamSlots_();
}

FleetRosterPanel::Ships BattleFleetEditorPanel::FleetShips_() const {
  return BattleTeamData->GetShipDatas();
}
std::vector<int> BattleFleetEditorPanel::FleetKeys_() const {
  return BattleTeamData->GetShips();
}
bool BattleFleetEditorPanel::IsEmpty_() const {
  return BattleTeamData->CheckEmpty();
}
int BattleFleetEditorPanel::MaxShips_() const {
  return BattleTeamData->MaxShipCount;
}
FleetRosterPanel::Ship BattleFleetEditorPanel::FlagShip_() const {
  return BattleTeamData->GetFlagShipData();
}
int BattleFleetEditorPanel::FlagShipPos_() const {
  return BattleTeamData->FlagShipIdx;
}
Dic<int, int> BattleFleetEditorPanel::Formation_() const {
  return BattleTeamData->ShipDataDic;
}
int BattleFleetEditorPanel::StockSailor_() const {
  return BattleTeamData->StockSailor;
}
void BattleFleetEditorPanel::SetStockSailor_(int count) {
  BattleTeamData->SetStockSailor(count);
}
bool BattleFleetEditorPanel::IsCapFull_() const {
  return KeldBattleFleetTools::CheckFullCap(*BattleTeamData);
}

void BattleFleetEditorPanel::SetFlagShip_(int shipKey) {
  int pos = BattleTeamData->GetShipPos(shipKey);
  if (pos > 0) BattleTeamData->SetFlagShip(pos);
}

// A ship that moves takes its former place's ship there, so the order of the places decides nothing.
void BattleFleetEditorPanel::SetFormation_(int flagship, const Dic<int, int>& positions) {
  for (auto& [pos, key] : positions)
    if (key != 0) BattleTeamData->SetShipPos(pos, key);
  if (flagship != -1) BattleTeamData->SetFlagShip(flagship);
}

void BattleFleetEditorPanel::Join_(int shipKey) {
  KeldPlayerGameData::Me->GetShip(shipKey)->SetWorking();
  KeldBattleFleetTools::TeamSetShip(*BattleTeamData, BattleTeamData->GetEmptyShipPos(), shipKey);
}

void BattleFleetEditorPanel::Leave_(int shipKey) {
  KeldBattleFleetTools::TeamRemoveShip(*BattleTeamData, BattleTeamData->GetShipPos(shipKey));
}

void BattleFleetEditorPanel::EnterView_(SimpleCallback quit) {
  KeldGameEvent::EnterFleetView_Battle(BattleTeamData, quit);
}

bool BattleFleetEditorPanel::CanClose_() {
  if (IsEmpty_() || KeldBattleFleetTools::CheckBattleTeamWorkable(*BattleTeamData)) return true;
  KeldUIManager::CreatKeldDialog(UnWorkableFleetTalk);
  return false;
}

bool BattleFleetEditorPanel::AsksOfStock_() const {
  return !IsEmpty_();
}

void BattleFleetEditorPanel::Close_() {
  bool empty = IsEmpty_();
  if (empty)  // only wrecks are left: they and their captains must come back to the dock
    for (int pos : BattleTeamData->ShipDataDic.Keys())
      KeldBattleFleetTools::TeamRemoveShip(*BattleTeamData, pos);
  for (auto& ship : StartShips)
    if (!ship->CheckWorking()) ship->SetRecover();
  KeldPlayerGameData::Me->BattleFleet->SetBattleTeam(Slot, empty ? nullptr : BattleTeamData);
}

}  // namespace KeldSea
