/*
 * Runs the trade team screen: a list of slots, an editor for one of them, and a separate notice
 * that closes after its animation. TradeFleetMgrUI owns both panels and shows one at a time. A
 * card calls OnEditTeam with its slot, the editor calls OnEditTeamFinish when done, and the list
 * is then rebuilt from the player's trade data.
 */
#include "ui/fleet/TradeFleetMgrUI.h"

#include "config/KeldConfig.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeTeamData.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/fleet/TradeFleetInfoEditPanel.h"
#include "ui/fleet/TradeFleetTeamWidget.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const AnimName = "SetTradeComplete_pop";
static const MadeFrom<TradeFleetMgrPanel> madeTradeFleetMgrPanel{
    "Prefab/KeldSeaMod/UI/FleetManage/TradeFleetMgrPanel"};
static const MadeFrom<TradeFleetCompletePanel> madeNotice{"Prefab/KeldSeaMod/UI/Trade/SetTradeComplete",
                                                          {AnimName}};

static TradeFleetData& Caravans() {
  return *KeldPlayerGameData::Me->TradeFleet;
}

// True means the notice is up and will pass the callback on when it ends. On false the callback
// was not taken, so the caller has to carry on by itself.
bool FlowScreens::TradeFleetComplete(SimpleCallback closed) {
  if (!KeldUIManager::HasScreen()) return false;
  auto* notice = KeldUIManager::CreatePanel<TradeFleetCompletePanel>();
  if (notice) notice->InitPanel(closed);
  return notice != nullptr;
}

// --- The list

void TradeFleetMgrPanel::Init() {
  SetSortingOrder(58);
  btn_Return->SetClick({this, &TradeFleetMgrPanel::OnReturnClick_});
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &TradeFleetMgrPanel::RefreshTeamInfo});
}

void TradeFleetMgrPanel::OnDestroyed() {
  // Undoes the registration made in Init, with the same object and method, so the date does not
  // call a destroyed panel. The date object may already be gone at shutdown, hence the check.
  if (KeldSeaDate::Me)
    KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &TradeFleetMgrPanel::RefreshTeamInfo});
}

void TradeFleetMgrPanel::InitManageMod(TradeFleetMgrUI* handle) {
  Handle = handle;
  for (auto& old : std::exchange(TeamList, {})) old->KillSelf();
  auto& teams = Caravans().TradeTeams;
  for (int i = 0; i < KeldConfig::MaxTradeTeamCount; ++i) {
    auto* card = TradeFleetTeamWidget::CreatMe(ts_TeamsRoot.Get(), handle, i);
    TeamList.emplace_back(card);
    // The size test must come first, as it guards the index in the next one. With a limit of 5 and
    // 3 entries in teams, slots 0 to 2 are open and slots 3 and 4 are locked.
    if (i >= static_cast<int>(teams.size()))
      card->InitLockMod();
    else if (!teams[i] || teams[i]->IsEmpty())
      card->InitToBeEditMod();
    else
      card->InitManagerMod(teams[i]);
  }
}

void TradeFleetMgrPanel::RefreshTeamInfo() {
  // Updates the existing cards only. A slot that was unlocked or filled since needs InitManageMod
  // to change its kind of card.
  for (auto& card : TeamList) card->RefreshStateInfo();
}

void TradeFleetMgrPanel::OnReturnClick_() {
  Handle->Kill();
}

// --- The screen

TradeFleetMgrUI* TradeFleetMgrUI::CreatMe(Object* parent) {
  return Object::Make("TradeFleetMgrUI", parent)->Add<TradeFleetMgrUI>();
}

// Both panels are made once and start hidden; later steps switch them on and off instead of
// creating them again.
void TradeFleetMgrUI::Init() {
  if ((TradeMgrPanel = KeldUIManager::CreatePanel<TradeFleetMgrPanel>(object())))
    TradeMgrPanel->object()->SetActive(false);
  if ((TradeInfoMgrPanel = KeldUIManager::CreatePanel<TradeFleetInfoEditPanel>(object())))
    TradeInfoMgrPanel->object()->SetActive(false);
}

void TradeFleetMgrUI::SetFather(KeldFleetMgrUI* hub) {
  Father = hub;
}

void TradeFleetMgrUI::InitManageMod() {
  TradeMgrPanel->InitManageMod(this);
  TradeMgrPanel->object()->SetActive(true);
}

void TradeFleetMgrUI::InitEditMod() {
  InitManageMod();
  // This is the one place that turns the return button on; InitManageMod alone leaves it as it
  // was.
  TradeMgrPanel->SetReturnActive(true);
}

void TradeFleetMgrUI::OnEditTeam(int slot) {
  TradeMgrPanel->object()->SetActive(false);
  TradeInfoMgrPanel->object()->SetActive(true);
  // For a slot without a team this may pass null, which the editor answers with a new team.
  TradeInfoMgrPanel->SetTradeFleet(this, Caravans().GetTradeTeam(slot), slot);
}

void TradeFleetMgrUI::OnEditTeamFinish() {
  // Rebuilding the cards, not just refreshing them, lets a slot go from empty to filled or back
  // after the edit.
  InitManageMod();
  TradeInfoMgrPanel->object()->SetActive(false);
}

void TradeFleetMgrUI::OnTeamDetial(int slot) {
  auto team = Caravans().GetTradeTeam(slot);
  if (!team || team->GetShipCount() == 0) return KeldUIManager::FloatingHint("未上阵商船，无法查看详情");
  KeldUIManager::HideUI();
  KeldGameEvent::EnterFleetView_Trade(team, {this, &TradeFleetMgrUI::CloseDetail_});
}

void TradeFleetMgrUI::CloseDetail_() {
  KeldUIManager::ShowUI();
  // A refresh is enough here, since the slots keep their cards while the fleet is viewed.
  TradeMgrPanel->RefreshTeamInfo();
}

void TradeFleetMgrUI::Kill() {
  // Creating a panel can fail in Init, so either one may be missing.
  if (TradeMgrPanel) TradeMgrPanel->Kill();
  if (TradeInfoMgrPanel) TradeInfoMgrPanel->Kill();
  KillSelf();
  QuitCb();
}

// --- The notice

void TradeFleetCompletePanel::InitPanel(SimpleCallback quitCb) {
  // Stored before the animation is watched, because End_ passes it to Kill.
  QuitCb = std::move(quitCb);
  SetSortingOrder(UIOrderLayer::Top);
  ActionOnAnimEnd(animator.Get(), AnimName, {this, &TradeFleetCompletePanel::End_});
}

}  // namespace KeldSea
