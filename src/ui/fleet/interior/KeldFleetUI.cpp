/*
 * Turns each kind of fleet into a set of allowed and refused actions on one common panel. The
 * fleet set-ups differ mainly in the Ways they pass to InitFleet_, which opens the panel, ties
 * each button to a method or to a refusing talk, and draws the first ship. A single ship has a
 * panel of its own and skips that path. The shown ship and its body come from KeldFleetMain::me,
 * so both must exist before a set-up runs. Later changes come back through ShowShip or Redraw_.
 */
#include "ui/fleet/interior/KeldFleetUI.h"

#include "game/fleet/KeldShipDataTools.h"
#include "ui/fleet/interior/KeldFleetMain.h"
#include "ui/fleet/interior/KeldFleetPanel.h"
#include "ui/fleet/interior/KeldFleetSinglePanel.h"
#include "ui/fleet/interior/KeldFleetViewPanel.h"
#include "ui/map/hud/KeldHeadInfo.h"

namespace KeldSea {

// Only the pointer is kept, so the text must outlive the callback; the talk ids passed here are
// constants.
static SimpleCallback RefuseWith(const char* talkId) {
  return [talkId] { KeldUIManager::CreatKeldDialog(talkId); };
}

// --- What each fleet may do

void KeldFleetUI::InitExploreMod(const Keys& shipLs, int maxC, SimpleCallback quitCb) {
  InitFleet_(Kind::Exploring, shipLs, maxC, quitCb,
             {Repair_(KeldGameUtils::GetRepairTye()), {this, &KeldFleetUI::OpenExploreShipLevelUpPanel}});
  // Sharing out the crew is offered by this set-up alone.
  FleetPanel->SetSailorAllo({this, &KeldFleetUI::ShowAlloSailorDialog});
}

void KeldFleetUI::InitExploreMod_Show(const Keys& shipLs, int maxC, SimpleCallback quitCb) {
  // Levelling up is tied as in port, because OpenExploreShipLevelUpPanel checks the port itself at
  // the tap.
  InitFleet_(Kind::Exploring, shipLs, maxC, quitCb,
             {Repair_(KeldGameUtils::GetRepairTye()),
              {this, &KeldFleetUI::OpenExploreShipLevelUpPanel},
              CantSwitchSailorTalk,
              CantSetSlotTalk});
}

void KeldFleetUI::InitBattleMod(const Keys& shipLs, int maxC, SimpleCallback quitCb) {
  InitFleet_(Kind::War, shipLs, maxC, quitCb, {Repair_(RepairType::Battle), LevelUp_()});
}

void KeldFleetUI::InitBattleMod_Dispatch(bool complete, const Keys& shipLs, int maxC, SimpleCallback quitCb) {
  // Arrival changes only the talks for repair and level; captain and equipment are refused with
  // the same talk either way.
  InitFleet_(Kind::War, shipLs, maxC, quitCb,
             {RefuseWith(complete ? Wait_RepairTalk : Dispatch_RepairTalk),
              RefuseWith(complete ? Wait_LvUpTalk : Dispatch_LvUpTalk), Dispatch_SwitchCapTalk,
              Dispatch_SetSlotTalk});
}

void KeldFleetUI::InitBattleMod_Recruit(const Keys& shipLs, int maxC, SimpleCallback quitCb) {
  InitFleet_(Kind::War, shipLs, maxC, quitCb,
             {Repair_(RepairType::Battle), RefuseWith(Recruit_LvUpTalk), Recruit_SwitchCapTalk,
              Recruit_SetSlotTalk});
}

void KeldFleetUI::IniTradeMod(const Keys& shipLs, int maxC, SimpleCallback quitCb) {
  InitFleet_(Kind::Caravan, shipLs, maxC, quitCb, {Repair_(RepairType::Trade), LevelUp_()});
}

void KeldFleetUI::InitTradeMod_Dispatch(const Keys& shipLs, int maxC, SimpleCallback quitCb) {
  // No talks for captain or slots are needed: a caravan hides the captain's button, and
  // OnSlotClick ignores its taps.
  InitFleet_(Kind::Caravan, shipLs, maxC, quitCb, {RefuseWith(Trade_RepairTalk), RefuseWith(Trade_LvUpTalk)});
}

void KeldFleetUI::InitSingleMod(const Ship& ship, SimpleCallback quitCb) {
  FleetSinglePanel = Open_<KeldFleetSinglePanel>();
  if (!FleetSinglePanel) return;
  FleetSinglePanel->Init(ship);
  FleetSinglePanel->Attend(KeldFleetMain::me->ShipBodyView.get(), std::move(quitCb));
}

void KeldFleetUI::InitDockMod(const Ship& ship, SimpleCallback quitCb) {
  InitSingleMod(ship, std::move(quitCb));
  FleetSinglePanel->SetLevelUpCallback(LevelUp_());
}

void KeldFleetUI::InitFleet_(Kind kind, const Keys& shipLs, int maxC, SimpleCallback quitCb,
                             const Ways& ways) {
  KeldFleetMain& main = *KeldFleetMain::me;
  // Kept for later: ShowPanel_, OnSlotClick and SwitchSailor choose by the kind, and OnSlotClick
  // refuses with slotTalk_.
  kind_ = kind;
  slotTalk_ = ways.slotTalk;
  ShipKeys = shipLs;
  FleetPanel = Open_<KeldFleetPanel>();
  if (!FleetPanel) return;

  FleetPanel->Init(KeldShipDataTools::GetShipsFromKey(shipLs), maxC);
  FleetPanel->Attend(main.ShipBodyView.get(), std::move(quitCb));
  FleetPanel->ShipClickCb = {&main, &KeldFleetMain::ChangeShip};
  FleetPanel->CannonSlotClickCb = {this, &KeldFleetUI::OnSlotClick};
  FleetPanel->SetRepairCallback(ways.repair);
  FleetPanel->SetLevelUpCallback(ways.levelUp);
  // InitBattleMod passes no captainTalk, so a tap opens the choice of captains and the remove
  // button calls SwitchSailor with an empty id. InitBattleMod_Dispatch passes one, so a tap only
  // brings that talk and the remove button is hidden.
  if (kind == Kind::Caravan) {
    FleetPanel->HideCapWidget();
  } else if (ways.captainTalk) {
    FleetPanel->CapCb = RefuseWith(ways.captainTalk);
    FleetPanel->HideRemoveCapBtn();
  } else {
    FleetPanel->CapCb = {this, &KeldFleetUI::OpenSailorPanel};
    FleetPanel->RemoveCapCb = {this, &KeldFleetUI::SwitchSailor, std::string()};
  }

  HeadInfo = KeldHeadInfo::CreatMe(FleetPanel->GetHeadUISpot());
  HeadInfo->InitPage("Sail");
  HeadInfo->HideBottom();
  HeadInfo->HideAddCarrot();
  // The view panel is optional: if it can't be opened, the fleet panel works without it.
  if (auto* view = Open_<KeldFleetViewPanel>()) view->Init(main.FleetMainCamera.Get());
  ShowPanel_(main.curShip);  // the ship itself has just been built
}

// --- Showing and closing

void KeldFleetUI::ShowShip(const Ship& ship) {
  ShowPanel_(ship);
  KeldFleetMain::me->ShipBodyView->RefreshShow();
}

void KeldFleetUI::ShowPanel_(const Ship& ship) {
  // Asked for at each drawing, since a change of captain can change the fleet's name.
  FleetPanel->ShowTeamInfo(KeldFleetMain::me->GetFleetCap());
  FleetPanel->ShowCap(*ship);
  FleetPanel->ShowShipCannon(*ship);
  if (kind_ == Kind::Caravan)
    FleetPanel->ShipInfo->ShowSimpleShipInfo(*ship);
  else
    FleetPanel->ShipInfo->ShowShipInfo(*ship);
  FleetPanel->ShowCurBagShips();
}

// The dock's level-up also ends here, with only the single panel open, so each panel is tested by
// itself.
void KeldFleetUI::Redraw_() {
  if (FleetSinglePanel) FleetSinglePanel->RefreshShow();
  if (FleetPanel) ShowShip(KeldFleetMain::me->curShip);
}

void KeldFleetUI::Kill() {
  CloseAlloChat_();
  // The list is emptied before the first panel is killed, so a call back into Kill would find
  // nothing to close twice. Entries whose panel has already gone are skipped.
  for (auto& panel : std::exchange(panels_, {}))
    if (panel) panel->Kill();
}

}  // namespace KeldSea
