/*
 * Carries out what the player does on the screen. A button opens a panel or a question, its
 * callback changes the records, and Redraw_ then shows the result. Captain, level and equipment
 * concern KeldFleetMain's curShip, while repair and the sharing of crew take the whole fleet by
 * ShipKeys. For captain and equipment kind_ picks the way: a war fleet changes the ship's record
 * directly, an exploring fleet goes through MyFleet().
 */
#include <algorithm>

#include "core/tLog.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/TheGame.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/fleet/KeldShipUpPanel.h"
#include "ui/fleet/interior/KeldEquipChangePanel.h"
#include "ui/fleet/interior/KeldFleetMain.h"
#include "ui/fleet/interior/KeldFleetUI.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/sailor/OfficerSelectPanel.h"

namespace KeldSea {

static const Shared<KeldShipData>& ShownShip() {
  return KeldFleetMain::me->curShip;
}

// --- The captain

void KeldFleetUI::OpenSailorPanel() {
  auto* panel = Open_<OfficerSelectPanel>();
  if (!panel) return;
  // Without a captain, or without a record for him, the panel gets an empty id as the current
  // choice.
  auto captain = ShownShip()->CheckCap() ? Game().GetMySailorData(ShownShip()->Cap) : nullptr;
  panel->Init(Game().GetEnableSailors(), captain ? captain->id : "");
  panel->ReturnCb = {this, &KeldFleetUI::SwitchSailor};
}

// SetCap hands back the former captain's id. He is released before the new one is marked as
// occupied, so if both are the same man he ends up occupied. An empty capId only releases.
static void SetWarCaptain(KeldShipData& ship, const std::string& capId) {
  std::string former = ship.SetCap(capId);
  if (auto sailor = former.empty() ? nullptr : Game().GetMySailorData(former)) sailor->CancelOccupy();
  if (!capId.empty())
    Game().GetMySailorData(capId)->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::BattleFleet));
}

// Hands for whom the new captain has no room wait, as stores do, for one who has.
static void FitCrew(KeldShipData& ship, int crew, int& waiting) {
  // With 30 aboard and 5 waiting, 35 are offered; if the ship takes 20, 15 wait. If a later
  // captain has room for 40, 20 and 15 make 35 again and nobody waits. The waiting count is
  // written back through the reference.
  crew += waiting;
  ship.SetSailorCount(crew);
  waiting = crew - ship.SailorAmount.Cur;
  ship.BuildData();  // with too few she sails slower
}

void KeldFleetUI::SwitchSailor(const std::string& capId) {
  // Read before the captain changes, since FitCrew has to start from the crew she had until now.
  const int crew = ShownShip()->SailorAmount.Cur;
  // For an exploring fleet at sea an empty id matches no branch, so the captain stays.
  if (kind_ == Kind::War)
    SetWarCaptain(*ShownShip(), capId);
  else if (!capId.empty())
    MyFleet().AddCap(ShownShip(), capId);
  else if (KeldFleetMain::me->IsInPort)
    MyFleet().RemoveCap(ShownShip());
  // Those waiting are counted by ship type, so another ship of that type can take them on. Without
  // a stock the crew is left as the change of captain made it.
  if (auto& stock = MyFleet().Stock) FitCrew(*ShownShip(), crew, stock->Sailors[ShownShip()->Type]);
  Redraw_();
}

// --- Repairs and levels

void KeldFleetUI::OpenFleetRepairPanel(RepairType type) {
  auto* panel = Open_<KeldFleetRepairPanel>();
  if (!panel) return;
  panel->Init(ShipKeys, type);
  panel->ReturnCb = {this, &KeldFleetUI::Redraw_};
}

void KeldFleetUI::OpenExploreShipLevelUpPanel() {
  // Asked at the tap and not at the set-up, which ties the same callback in port and at sea.
  if (!KeldGameUtils::IsInPort()) return KeldUIManager::CreatKeldDialog(CantLevelUpTalk);
  OpenLevelUpPanel();
}

void KeldFleetUI::OpenLevelUpPanel() {
  auto* panel = Open_<KeldShipUpPanel>();
  if (!panel) return;
  panel->Init(ShownShip());
  panel->ExitCb = {this, &KeldFleetUI::Redraw_};
}

// --- Equipment

void KeldFleetUI::OnSlotClick(const Slot& slot) {
  // Taps on the body's slots and on the panel's cannon both arrive here. A caravan's are dropped
  // without a talk, so this test comes before slotTalk_.
  if (kind_ == Kind::Caravan) return;
  tLog::Log("点击装备槽");
  if (slotTalk_) return KeldUIManager::CreatKeldDialog(slotTalk_);
  OpenEquipPanel_(slot);
}

void KeldFleetUI::OpenEquipPanel_(const Slot& slot) {
  auto* panel = Open_<KeldEquipChangePanel>();
  if (!panel) return;
  panel->InitData(slot, KeldEquipTools::GetEquipDataByType(slot->Type));
  panel->ExitCb = {this, &KeldFleetUI::OnEquipPanelExit};
  panel->DischargeCb = {this, &KeldFleetUI::OnDischargetEquip};
  panel->ExchangeCb = {this, &KeldFleetUI::OnExchangeEquipData};
  // Remembered so that OnEquipPanelExit can close it after an exchange as well as after a plain
  // exit.
  EquipChangePanel = panel;
}

void KeldFleetUI::Ask_(const char* question, SimpleCallback yes) {
  auto* box = KeldUIManager::MessageBoxChoice(question, std::move(yes));
  if (!box) return;
  // The box is not made through Open_, so it is put under UIRoot and listed by hand; otherwise
  // Kill would not close it.
  box->object()->SetParent(UIRoot.Get(), false);
  panels_.emplace_back(box);
}

void KeldFleetUI::ExchangeEquip(const Slot& slot, const Equip& piece) {
  const Ship& ship = ShownShip();
  bool atWar = kind_ == Kind::War;
  Equip former;
  if (!piece)
    former = atWar ? ship->RemoveEquip(slot) : MyFleet().DischargeEquip(ship, slot);
  else if (slot->IsEquipFit(piece->Id) && Game().RemoveEquip(piece))
    former = atWar ? ship->SetEquip(slot, piece) : MyFleet().SetEquip(ship, slot, piece);
  // Whatever came out of the slot goes back to the bag. There is nothing to return if the slot was
  // empty or the exchange was refused.
  if (former) Game().AddEquipToBag(former);
  OnEquipPanelExit();
}

void KeldFleetUI::OnEquipPanelExit() {
  if (EquipChangePanel) EquipChangePanel->Kill();
  Redraw_();
}

// --- Sharing out the crew

void KeldFleetUI::ShowAlloSailorDialog() {
  auto ships = KeldShipDataTools::GetShipsFromKey(ShipKeys);
  bool hasRoom =
      std::ranges::any_of(ships, [](const Ship& ship) { return ship->SailorAmount.GetGap() >= 1; });
  // Two ships with 0 and 3 free places lead to the question. A lone ship with 3 free places
  // doesn't, as there is no other to share with, and neither do ships that are all full.
  if (hasRoom && ships.size() > 1)
    chatObj = KeldUIManager::CreatNpcChat(SailorAlloTalk, {}, {this, &KeldFleetUI::ShowSailorChoice_});
  else
    chatObj = KeldUIManager::CreatNpcChat(NoNeedAlloTalk, {}, {this, &KeldFleetUI::CloseAlloChat_});
}

void KeldFleetUI::ShowSailorChoice_() {
  KeldTalkChoice_Two::CreateMe(chatObj->GetWidgetSpot(), {this, &KeldFleetUI::CloseAlloChat_},
                               {this, &KeldFleetUI::AllocateSailor_}, "取消", "确定", true);
}

void KeldFleetUI::AllocateSailor_() {
  KeldShipDataTools::SetShipSailorAve(ShipKeys, 0);
  Redraw_();
  CloseAlloChat_();
}

void KeldFleetUI::CloseAlloChat_() {
  // Kill comes here too, even if no talk was ever opened.
  if (chatObj) chatObj->Kill();
}

}  // namespace KeldSea
