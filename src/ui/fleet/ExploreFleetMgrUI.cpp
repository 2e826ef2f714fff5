#include "ui/fleet/ExploreFleetMgrUI.h"

#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/ExploreFleetMgrInfoPanel.h"
#include "ui/fleet/ExploreFleetMgrPanel.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

ExploreFleetMgrUI* ExploreFleetMgrUI::CreatMe(Object* parent) {
  return Object::Make("ExploreFleetMgrUI", parent)->Add<ExploreFleetMgrUI>();
}

void ExploreFleetMgrUI::Init() {
  if ((ExploreFleetInfoPanel = KeldUIManager::CreatePanel<ExploreFleetMgrInfoPanel>(object()))) {
    ExploreFleetInfoPanel->SetTeamCb = {this, &ExploreFleetMgrUI::OnSetTeam_};
    ExploreFleetInfoPanel->FleetInfoCb = {this, &ExploreFleetMgrUI::OnFleetInfo_};
    ExploreFleetInfoPanel->RepairCb = {this, &ExploreFleetMgrUI::OnRepair_};
  }
  if (!(ExploreMgrPanel = KeldUIManager::CreatePanel<ExploreFleetMgrPanel>(object()))) return;
  ExploreMgrPanel->ConfirmCb = {this, &ExploreFleetMgrUI::OnExploreFleetConfirm_};
  auto& fleet = KeldPlayerGameData::Me->FleetData;
  if (KeldGameUtils::IsInPort())
    ExploreMgrPanel->InitInPort(fleet);
  else
    ExploreMgrPanel->InitNotInPort(fleet);
  ExploreMgrPanel->object()->SetActive(false);
}

void ExploreFleetMgrUI::Kill() {
  if (ExploreFleetInfoPanel) ExploreFleetInfoPanel->Kill();
  if (ExploreMgrPanel) ExploreMgrPanel->Kill();
  KillSelf();
}

void ExploreFleetMgrUI::Changed_() {
  ExploreFleetInfoPanel->Show();
  RefreshCb();
}

void ExploreFleetMgrUI::OnSetTeam_() {
  if (!KeldGameUtils::IsInPort()) return KeldUIManager::CreatKeldDialog(NotMainPortTalk);
  ExploreFleetInfoPanel->object()->SetActive(false);
  ExploreMgrPanel->object()->SetActive(true);
  ExploreMgrPanel->RefreshShow();
}

void ExploreFleetMgrUI::OnExploreFleetConfirm_() {
  ExploreFleetInfoPanel->object()->SetActive(true);
  ExploreMgrPanel->object()->SetActive(false);
  Changed_();
}

void ExploreFleetMgrUI::OnFleetInfo_() {
  KeldUIManager::HideUI();
  KeldGameEvent::EnterFleetView_Explore(KeldGameUtils::IsInPort(),
                                        {this, &ExploreFleetMgrUI::CloseFleetView_});
}

void ExploreFleetMgrUI::CloseFleetView_() {
  KeldUIManager::ShowUI();
  Changed_();
}

void ExploreFleetMgrUI::OnRepair_() {
  KeldFleetRepairPanel::OpenFor(KeldPlayerGameData::Me->FleetData->GetShips(), KeldGameUtils::GetRepairTye(),
                                {}, {this, &ExploreFleetMgrUI::Changed_});
}

}  // namespace KeldSea
