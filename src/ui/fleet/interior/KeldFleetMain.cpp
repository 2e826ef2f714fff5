/*
 * Builds a ship and the screen around it, then hands the screen the set-up that fits what the
 * fleet may do now. The fleet set-ups go through ShowFleet_, which turns an empty fleet away and
 * stores the ships and the name source before Show_ makes both views. A pick on the panel comes
 * back as ChangeShip, which starts the slide, and the end of the slide brings OnChangeComplete,
 * which draws the panel for curShip. The screen finds this object through the static me, so the
 * constructor has to set it before a set-up runs.
 */
#include "ui/fleet/interior/KeldFleetMain.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/draw/Camera.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/TheGame.h"
#include "game/trade/TradeTeamData.h"
#include "ui/fleet/interior/KeldFleetPanel.h"

namespace KeldSea {

KeldFleetMain::KeldFleetMain(Object* root, SimpleCallback quitCb)
    : KeldFleetRoot(root), quitCb_(std::move(quitCb)) {
  me = this;
  FleetMainCamera = StagioUtils::CreateObj(CamerPath, root)->Get<Camera>();
  ShipBodyBase::AimCamera(*FleetMainCamera);
}

// --- The five ways in

void KeldFleetMain::InitExploreMod(bool isInPort) {
  // KeldFleetUI::SwitchSailor reads this later: an exploring ship can lose its captain without a
  // new one only in port.
  IsInPort = isInPort;
  ExploreFleetData& fleet = MyFleet();
  // On false quitCb_ has already run and FleetUI was not made, so nothing more may be done here.
  // The name source asks anew at each call, so the title follows a change of captain.
  if (!ShowFleet_(KeldFleetSceneMod::ExploreFleetMod, fleet.GetShipDatas(),
                  [] { return MyFleet().GetFleetCap(); }))
    return;
  if (isInPort)
    FleetUI->InitExploreMod(fleet.GetShips(), fleet.FleetMaxCount, quitCb_);
  else
    FleetUI->InitExploreMod_Show(fleet.GetShips(), fleet.FleetMaxCount, quitCb_);
}

void KeldFleetMain::InitTradeMod(const Shared<TradeTeamData>& team) {
  if (!ShowFleet_(KeldFleetSceneMod::TradeFleetMod, team->GetShips(), [team] { return team->CapId; })) return;
  if (team->TeamState == TradeTeamState::Stay)
    FleetUI->IniTradeMod(team->GetShipKeys(), team->MaxShipCount, quitCb_);
  else
    FleetUI->InitTradeMod_Dispatch(team->GetShipKeys(), team->MaxShipCount, quitCb_);
}

void KeldFleetMain::InitBattleMod(const Shared<KeldBattleTeamData>& team) {
  if (!ShowFleet_(KeldFleetSceneMod::BattleFleetMod, team->GetShipDatas(),
                  [team] { return team->GetFleetCap(); }))
    return;
  if (team->TeamAction == BattleTeamAction::Stay)
    return FleetUI->InitBattleMod(team->GetShips(), team->MaxShipCount, quitCb_);
  // A team without DispatchData counts as not yet arrived.
  bool arrived = team->DispatchData && team->DispatchData->CheckComplete();
  FleetUI->InitBattleMod_Dispatch(arrived, team->GetShips(), team->MaxShipCount, quitCb_);
}

void KeldFleetMain::InitSingleMod(const Ship& ship) {
  Show_(KeldFleetSceneMod::SingleMod, ship);
  FleetUI->InitSingleMod(ship, quitCb_);
}

void KeldFleetMain::InitDockMod(const Ship& ship) {
  Show_(KeldFleetSceneMod::SingleMod, ship);
  FleetUI->InitDockMod(ship, quitCb_);
}

bool KeldFleetMain::ShowFleet_(KeldFleetSceneMod mode, std::vector<Ship> ships,
                               StringSimpleCallback fleetCap) {
  if (ships.empty()) {  // the opener has hidden the screen, and gets it back
    LogFault("a fleet without ships has no interior");
    quitCb_();
    return false;
  }
  ShipLs = std::move(ships);
  fleetCap_ = std::move(fleetCap);
  Show_(mode, ShipLs.front());
  // Show_ makes both ends of this link, so it can only be tied afterwards.
  ShipBodyView->SlotClickCb = {FleetUI.get(), &KeldFleetUI::OnSlotClick};
  return true;
}

void KeldFleetMain::Show_(KeldFleetSceneMod mode, const Ship& ship) {
  curShip = ship;
  ShipBodyView = MakeHeld<KeldFleetShipBody>(mode, ship);
  ShipBodyView->Open(KeldFleetRoot.Get());
  FleetUI = MakeHeld<KeldFleetUI>(KeldFleetRoot.Get());
}

// --- While it is open

void KeldFleetMain::FleetMainUpdate() {
  if (ShipBodyView) ShipBodyView->ViewUpdate();
}

void KeldFleetMain::ChangeShip(const Ship& ship) {
  // A frozen body has to be caught here: ChangeShipBody would return without its callback, and the
  // mask put up below would stay.
  if (!ship || ship == curShip || ShipBodyView->isFreeze) return;
  // Worked out before curShip is overwritten. With ships A, B, C and C shown, picking A compares
  // place 0 with place 2 and gives true.
  bool isLeft = std::ranges::find(ShipLs, ship) < std::ranges::find(ShipLs, curShip);
  curShip = ship;
  ShipBodyView->ChangeShipBody(ship, isLeft, {this, &KeldFleetMain::OnChangeComplete});
  FleetUI->FleetPanel->SetUIEnable(false);
}

void KeldFleetMain::OnChangeComplete() {
  FleetUI->ShowShip(curShip);
  FleetUI->FleetPanel->SetUIEnable(true);
}

void KeldFleetMain::Kill() {
  // FleetUI is still empty when ShowFleet_ has turned the fleet away and its quitCb_ leads back
  // here.
  if (FleetUI) FleetUI->Kill();
}

}  // namespace KeldSea
