#include "ui/fleet/KeldFleetMgrUI.h"

#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/fleet/BattleFleetMgrUI.h"
#include "ui/fleet/ExploreFleetMgrUI.h"
#include "ui/fleet/KeldFleetMgrPanel.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const LeftSuppliesHint = "有{0}份耗材装不下，退出后将会丢弃，是否继续退出？";

// Only to send one somewhere.

bool FlowScreens::ChooseWarFleet(SimpleCallback quit) {
  if (!KeldUIManager::HasScreen()) return false;
  KeldFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot(), quit)->OnlyOpenBattleFleetpanel();
  return true;
}

KeldFleetMgrUI* KeldFleetMgrUI::CreatMe(Object* parent, SimpleCallback quitCb) {
  KeldPlayerGameData::Me->FleetData->Stock = ExploreFleetData::Stores{};
  auto* hub = Object::Make("KeldFleetMgrUI", parent)->Add<KeldFleetMgrUI>();
  hub->QuitCb = std::move(quitCb);
  hub->CreatMgrPanel_();
  hub->OpenExplorePanel();
  return hub;
}

void KeldFleetMgrUI::CreatMgrPanel_() {
  FleetMgrPanel = KeldUIManager::CreatePanel<KeldFleetMgrPanel>(object());
  if (!FleetMgrPanel) return;
  FleetMgrPanel->QuitCb = {this, &KeldFleetMgrUI::Kill};
  FleetMgrPanel->ExploreCb = {this, &KeldFleetMgrUI::OpenExplorePanel};
  FleetMgrPanel->TradeCb = {this, &KeldFleetMgrUI::OpenTradeFleetpanel};
  FleetMgrPanel->WarCb = {this, &KeldFleetMgrUI::OpenBattleFleetpanel};
}

void KeldFleetMgrUI::ShowOnly_(const Object* page) {
  if (ExploreMgrPanel) ExploreMgrPanel->object()->SetActive(ExploreMgrPanel->object() == page);
  if (TradeMgrPanel) TradeMgrPanel->object()->SetActive(TradeMgrPanel->object() == page);
  if (battleFleetMgr) battleFleetMgr->object()->SetActive(battleFleetMgr->object() == page);
}

void KeldFleetMgrUI::OpenExplorePanel() {
  if (!ExploreMgrPanel) {
    ExploreMgrPanel = ExploreFleetMgrUI::CreatMe(object());
    ExploreMgrPanel->RefreshCb = {FleetMgrPanel.Get(), &KeldFleetMgrPanel::RefreshShow};
    ExploreMgrPanel->SetFather(this);
  }
  ShowOnly_(ExploreMgrPanel->object());
}

void KeldFleetMgrUI::OpenTradeFleetpanel() {
  if (!TradeMgrPanel) {
    TradeMgrPanel = TradeFleetMgrUI::CreatMe(object());
    TradeMgrPanel->InitManageMod();
    TradeMgrPanel->SetFather(this);
  }
  ShowOnly_(TradeMgrPanel->object());
}

void KeldFleetMgrUI::OpenBattleFleetpanel() {
  if (!NewFTUEMgr::me->CheckUIOpenState(UIOpenState::WarshipOpen))
    return KeldUIManager::CreatKeldDialog(NoWarshipTalk);
  if (!battleFleetMgr) {
    battleFleetMgr = BattleFleetMgrUI::CreatMe(object());
    battleFleetMgr->RefreshCb = {FleetMgrPanel.Get(), &KeldFleetMgrPanel::RefreshShow};
    battleFleetMgr->InitFleetMgrMod();
    battleFleetMgr->SetFather(this);
  }
  ShowOnly_(battleFleetMgr->object());
}

void KeldFleetMgrUI::OnlyOpenBattleFleetpanel() {
  FleetMgrPanel->HideBtns();
  FleetMgrPanel->QuitCb = {this, &KeldFleetMgrUI::Leave};  // no way from here to the exploring fleet
  OpenBattleFleetpanel();
}

bool KeldFleetMgrUI::CheckExploreFleet() {
  auto& game = *KeldPlayerGameData::Me;
  const bool canGive = KeldGameUtils::IsInPort() && !game.GetEnableSailors().empty();
  if (!canGive || game.FleetData->IsCapFull()) return true;
  KeldUIManager::CreatKeldDialog(NoCapTalk);
  return false;
}

// What a smaller fleet has no room for comes back only while this is open, and is dear.
void KeldFleetMgrUI::Kill() {
  if (!CheckExploreFleet()) return;
  const int left = KeldPlayerGameData::Me->FleetData->Stock->Supplies;
  if (left == 0) return Leave();
  KeldUIManager::MessageBoxChoice(Format(LeftSuppliesHint, left), {this, &KeldFleetMgrUI::Leave});
}

void KeldFleetMgrUI::Leave() {
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  fleet.CheckFleetChange();
  fleet.Stock.reset();
  QuitCb();
  if (FleetMgrPanel) FleetMgrPanel->Kill();
  if (ExploreMgrPanel) ExploreMgrPanel->Kill();
  if (TradeMgrPanel) TradeMgrPanel->Kill();
  if (battleFleetMgr) battleFleetMgr->Kill();
  KillSelf();
}

}  // namespace KeldSea
