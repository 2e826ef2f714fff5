/*
 * Edits one trade team: its captain, its ships and the slot it is saved to. SetTradeFleet must
 * come first, since the other methods work on the TradeTeam it sets. The roster base handles the
 * ship lists and reaches the team through the overridden hooks, while captain changes go through
 * TradeTools and redraw with ShowTeam_. OnConfirm_ checks the team, stores it and hands control
 * back to the manager screen.
 */
#include "ui/fleet/TradeFleetInfoEditPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldSailorImageWidget.h"
#include "ui/sailor/OfficerSelectPanel.h"

namespace KeldSea {

static const char* const NoCapTalk = "30100";
static const char* const NoShipTalk = "30101";
static const char* const EmptyTeamStr = "空闲舰队";
static const char* const CapTeamStr = "{0}的舰队";
static const MadeFrom<TradeFleetInfoEditPanel> madeTradeFleetInfoEditPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/TradeFleetInfoEditPanel"};

void TradeFleetInfoEditPanel::Init() {
  FleetRosterPanel::Init();
  // Created here because ShowTeam_ uses the icon without a check. Clicking the icon or the button
  // beside it opens the same captain list.
  CapIcon = KeldSailorImageWidget::CreatMe(capSpot_.Get(), "");
  CapIcon->SetClickCallback({this, &TradeFleetInfoEditPanel::OnCapIconClick_});
  btn_Cap->SetClick({this, &TradeFleetInfoEditPanel::OnCapIconClick_});
  btn_DownCap->SetClick({this, &TradeFleetInfoEditPanel::DownSailor_});
  btn_Detail->SetClick({this, &TradeFleetInfoEditPanel::OnDetail_});
  btn_Confirm->SetClick({this, &TradeFleetInfoEditPanel::OnConfirm_});
}

void TradeFleetInfoEditPanel::SetTradeFleet(TradeFleetMgrUI* handle, const Team& team, int slot) {
  Handle = handle;
  Slot = slot;
  // With no team given, a new one is made so that the rest of the panel never meets a null. A
  // given team is shared, not copied: changes to it apply at once, before confirming, while a new
  // one is unknown to the slot until then.
  TradeTeam = team ? team : Team(std::make_shared<TradeTeamData>());
  // Has to be read before any editing, as OnConfirm_ needs the ships the team began with.
  StartShips = TradeTeam->GetShips();
  InitTeamSlots_();
  InitSelectShips_();
  RefreshShipPos_();
  RefreshTeamSlots_();
}

void TradeFleetInfoEditPanel::RefreshTeamView() {
  InitSelectShips_();
  RefreshTeamSlots_();
}

FleetRosterPanel::Ships TradeFleetInfoEditPanel::FleetShips_() const {
  return TradeTeam->GetShips();
}
int TradeFleetInfoEditPanel::MaxShips_() const {
  return TradeTeam->MaxShipCount;
}
// The roster speaks in ship keys and the team in positions, so this hook and Leave_ translate
// between them.
void TradeFleetInfoEditPanel::Join_(int shipKey) {
  TradeTools::TeamSetShip(*TradeTeam, TradeTeam->GetEmptyShipPos(), shipKey);
}
void TradeFleetInfoEditPanel::Leave_(int shipKey) {
  TradeTools::TeamRemoveShip(*TradeTeam, TradeTeam->GetShipPos(shipKey));
}

void TradeFleetInfoEditPanel::ShowTeam_() {
  const std::string& cap = TradeTeam->CapId;
  txt_Name->SetText(cap.empty() ? EmptyTeamStr
                                : Format(CapTeamStr, KeldConfig::KXSailorCfg[cap].Str("name")));
  CapIcon->Show(cap);
  btn_Cap->SetLabel(cap.empty() ? "选船长" : "换船长");
  btn_DownCap->SetInteractable(!cap.empty());
  txt_Count->SetText(Format("({0}/{1})", TradeTeam->GetShipCount(), TradeTeam->MaxShipCount));
  // The load is a fixed 0 and only the capacity is worked out: a team that can carry 300 shows
  // 0/300.
  txt_Cargo->SetText(Format("0/{0}", KeldTradeCalculator::CalculatorTeamCapacity(*TradeTeam)));
}

Object* TradeFleetInfoEditPanel::GetFirstShip() const {
  for (auto& icon : ShipInfos)
    if (icon->object()->ActiveSelf()) return icon->object();
  return nullptr;
}

Object* TradeFleetInfoEditPanel::GetCapBtn() const {
  return btn_Cap->object();
}

// --- The captain

void TradeFleetInfoEditPanel::OnCapIconClick_() {
  auto* panel = KeldUIManager::CreatePanel<OfficerSelectPanel>(KeldUIManager::GetSceneUIRoot());
  if (!panel) return;
  panel->Init(KeldPlayerGameData::Me->GetEnableSailors(), TradeTeam->CapId);
  panel->ReturnCb = {this, &TradeFleetInfoEditPanel::SetTradeCap_};
}

void TradeFleetInfoEditPanel::SetTradeCap_(const std::string& id) {
  // An empty id leaves the present captain in place. Taking the captain off is the work of
  // DownSailor_.
  if (!id.empty()) TradeTools::TeamSetCap(*TradeTeam, id);
  ShowTeam_();
}

void TradeFleetInfoEditPanel::DownSailor_() {
  TradeTools::TeamRemoveCap(*TradeTeam);
  ShowTeam_();
}

// --- Ways out

void TradeFleetInfoEditPanel::OnDetail_() {
  if (TradeTeam->GetShipCount() == 0) return KeldUIManager::FloatingHint("未上阵的商船，无法查看详情");
  // Every HideUI here needs the ShowUI in OnDetailClose_, so that method must stay the callback of
  // the fleet view.
  KeldUIManager::HideUI();
  KeldGameEvent::EnterFleetView_Trade(TradeTeam, {this, &TradeFleetInfoEditPanel::OnDetailClose_});
}

void TradeFleetInfoEditPanel::OnDetailClose_() {
  KeldUIManager::ShowUI();
  RefreshTeamView();
}

void TradeFleetInfoEditPanel::OnConfirm_() {
  // An empty team skips both checks and clears the slot with null. Ships without a captain, or a
  // captain without ships, bring up a dialog and leave the slot and the panel as they are.
  bool empty = TradeTeam->IsEmpty();
  if (!empty && TradeTeam->CapId.empty()) return KeldUIManager::CreatKeldDialog(NoCapTalk);
  if (!empty && TradeTeam->GetShipCount() == 0) return KeldUIManager::CreatKeldDialog(NoShipTalk);
  KeldPlayerGameData::Me->TradeFleet->SetTradeTeam(Slot, empty ? nullptr : TradeTeam);
  // Goes over the ships from when editing began, not the current ones, so a ship that has since
  // left is still reached. Those that are not working are set to recover.
  for (auto& ship : StartShips)
    if (!ship->CheckWorking()) ship->SetRecover();
  Handle->OnEditTeamFinish();
}

}  // namespace KeldSea
