// Who stands in the streets with something to offer, and what a touch on people leads to.
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/LandExploreScene.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/KeldPortView.h"
#include "game/port/scene/TownNpcs.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/port/KeldPortUI.h"
#include "ui/port/KeldSaveDialog.h"
#include "ui/port/PortExploreNpcDialog.h"
#include "ui/port/PortInfoNpcDialog.h"
#include "ui/task/fame/ForceTaskDialog.h"

namespace KeldSea {

void KeldPortMain::InitSpecialNpcs_() {
  auto place = [this](const char* name) { return portView->object()->Find(name); };
  InfoNpc = PortInfoNpc::CreatMe({this, &KeldPortMain::OnInfoNpcClick}, place("body/InfoNpc"));
  ForceNpc = ForceTaskNpc::CreatMe({this, &KeldPortMain::ForceTaskNpcClick}, place("body/ForceNpc"));
  ExploreNpc = PortExploreNpc::CreatMe({this, &KeldPortMain::OnExploreNpcClick}, place("body/AdventureNpc"));
  SaveNpc = KeldSaveNpc::CreatMe({this, &KeldPortMain::OnSaveClick}, place("body/SaveNpc"));
  RefreshSpecialNpcs_();
}

void KeldPortMain::RefreshSpecialNpcs_() {
  UpdateForceNpcShow();
  RefreshTaskNpc();
  RefreshInfoNpcShow();
  RefreshExploreNpcShow();
  RefreshSaveNpc();
}

static bool IsFameOpen() {
  return NewFTUEMgr::me->CheckUIOpenState(UIOpenState::AchieveOpen);
}

void KeldPortMain::UpdateForceNpcShow() {
  if (!ForceNpc) return;
  auto& fame = *KeldPlayerAchieveData::me;
  auto task = fame.GetCurAchTask();
  ForceNpc->RefreshShow(task ? (task->CheckComplete() ? KeldTaskState::Finish : KeldTaskState::Read)
                             : (fame.CheckBagHasTask() ? KeldTaskState::Unread : KeldTaskState::Read));
  ForceNpc->object()->SetActive(IsFameOpen() && portData->Nation == KeldForceData::Me->Nation);
}

void KeldPortMain::RefreshInfoNpcShow() {
  if (!InfoNpc) return;
  auto sea = KeldWorldData::me->GetCurSeaData();
  InfoNpc->object()->SetActive(sea && !sea->CheckOpenInfo() && IsFameOpen());
  InfoNpc->RefreshShow(KeldTaskState::Unread);
}

void KeldPortMain::RefreshExploreNpcShow() {
  if (ExploreNpc) ExploreNpc->object()->SetActive(!portData->CheckPortExplored());
}

void KeldPortMain::RefreshSaveNpc() {
  if (SaveNpc) SaveNpc->object()->SetActive(NewFTUEMgr::me->CheckUIOpenState(UIOpenState::AchieveOpen));
}

void KeldPortMain::RefreshTaskNpc() {
  for (auto& npc : sideNpcs)
    if (npc) npc->KillSelf();
  sideNpcs.clear();
  for (auto& entry : KeldTaskMgr::me->GetCanAcceptNpc(portData->PortId)) {
    auto parts = Split(entry, ',');
    if (parts.size() == 2)
      sideNpcs.push_back(KeldSideTaskNpc::CreatMe(parts[0], parts[1], {this, &KeldPortMain::OnTaskNpcClick},
                                                  portView->object()->Find("body/TaskNpc/" + parts[0])));
  }
}

// --- Touches

void KeldPortMain::PortNpcClick(std::string npcId) {
  if (SceneState == KeldSceneState::Normal)
    KeldUIManager::CreatNpcChat(KeldConfig::KXNPCCfg[npcId].Str("talkid"));
}

void KeldPortMain::OnInfoNpcClick() {
  PortInfoNpcDialog::CreatMe(PortUI->UIRoot.Get(), {})->BuyInfoCb = {this, [this] {
                                                                       if (PortUI->BotInfo)
                                                                         PortUI->BotInfo->ShowMapDot();
                                                                     }};
}

void KeldPortMain::ForceTaskNpcClick() {
  KeldPlayerAchieveData::me->ChangeCurTaskState(KeldTaskState::Read);
  ForceTaskDialog::CreatMe(PortUI->UIRoot.Get());
}

void KeldPortMain::OnSaveClick() {
  KeldSaveDialog::CreatMe(PortUI->UIRoot.Get(), {});
}

void KeldPortMain::OnTaskNpcClick(KeldSideTaskNpc* npc) {
  KeldTaskMgr::me->CheckNpcTrigger(portData->PortId, npc->NpcPos);
}

// --- Expeditions

void KeldPortMain::OnExploreNpcClick() {
  PortExploreNpcDialog::CreatMe(PortUI->UIRoot.Get(), portData->PortId, {})->ExploreCb = {
      this, &KeldPortMain::OpenExplorePanel};
}

void KeldPortMain::OpenExplorePanel() {
  KeldWorldData::me->SetExplorePort(portData->PortId);
  KeldPlayerGameData::Me->FleetData->LandTeam->ClearData();
  TaskScreens::ChooseLandTeam({this, &KeldPortMain::EnterPortExplore}, {});
}

void KeldPortMain::EnterPortExplore() {
  std::string diff = KeldConfig::KXPortCfg[portData->PortId].Str("eliteland");
  KeldPlayerRoleData::me->UseWallet(2);
  Global::Main->LoadLandExploreScene(
      [diff](GameSceneBase* scene) {
        if (auto* explore = dynamic_cast<LandExploreScene*>(scene))
          explore->InitExplore(KeldConfig::PortExplore, diff, {}, {});
      },
      {});
}

}  // namespace KeldSea
