#include "ui/fleet/KeldFleetMgrUI.h"

#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/ExploreFleetMgrUI.h"
#include "ui/fleet/KeldFleetMgrPanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/HudScreens.h"

namespace KeldSea {

[[maybe_unused]] static const bool hooked =
    HudScreens::FleetHub.Set([](Object* parent, SimpleCallback quit) { KeldFleetMgrUI::CreatMe(parent, quit); });

KeldFleetMgrUI* KeldFleetMgrUI::CreatMe(Object* parent, SimpleCallback quitCb) {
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
}

void KeldFleetMgrUI::OpenExplorePanel() {
  if (!ExploreMgrPanel) {
    ExploreMgrPanel = ExploreFleetMgrUI::CreatMe(object());
    ExploreMgrPanel->RefreshCb = {FleetMgrPanel.Get(), &KeldFleetMgrPanel::RefreshShow};
    ExploreMgrPanel->SetFather(this);
  }
  ExploreMgrPanel->object()->SetActive(true);
}

bool KeldFleetMgrUI::CheckExploreFleet() {
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  if (!fleet.IsCapFull()) {
    KeldUIManager::CreatKeldDialog(NoCapTalk);
    return false;
  }
  fleet.CheckFleetChange();
  return true;
}

void KeldFleetMgrUI::Kill() {
  if (!CheckExploreFleet()) return;
  QuitCb();
  if (FleetMgrPanel) FleetMgrPanel->Kill();
  if (ExploreMgrPanel) ExploreMgrPanel->Kill();
  KillSelf();
}

}  // namespace KeldSea
