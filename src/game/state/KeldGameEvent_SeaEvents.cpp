// What is met at sea, or picked from the office's list. An event is occupied while the player deals with it,
// and every way through here gives it free again; a lost fleet does in ExploreFailed.
#include "battle/sea/KeldDropManager.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/LandExploreScene.h"
#include "core/tLog.h"
#include "game/faction/KeldFactinOperation.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/SeaEventBase.h"
#include "game/sea/scene/SeaEventDialog.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/notices/SeaEventResultPanel.h"

namespace KeldSea {

// In wallets.
static void PayCost(const KXEventData& event) {
  auto cost = Split(KeldConfig::KXEventCfg[event.ID].Str("cost"), ',');
  KeldPlayerGameData::Me->PlayerRoleData->UseWallet(ParseInt(cost.at(1)));
}

static SimpleCallback Release(const Shared<KXEventData>& event) {
  return [=] { event->SetOccupy(false); };
}

// --- Met

void KeldGameEvent::TriggerEvent(const Event& eventData) {
  eventData->SetVisited();
  eventData->SetOccupy(true);
  if (eventData->ID == KeldConfig::SailEvent_StormIsland)
    SeaEventDialog::CreatOfficeDialog(KeldUIManager::GetSceneUIRoot(), eventData);
  else
    SeaEventDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), eventData);
}

void KeldGameEvent::OfficeEventTrigger(const Event& eventData, SimpleCallback enterEventCb) {
  if (!KeldGameUtils::IsInPort())
    KeldUIManager::CreatKeldDialog(OfficeNotInPortTalk);
  else if (MyFleet().IsEmpty())
    KeldUIManager::CreatKeldDialog(NoExploreCapTalk);
  else if (!CheckEnterOfficeEvent(eventData))
    KeldUIManager::CreatKeldDialog(EFleetShipNoSailorTalk);
  else
    SeaEventDialog::CreatOfficeDialog(KeldUIManager::GetSceneUIRoot(), eventData, enterEventCb);
}

bool KeldGameEvent::CheckEnterOfficeEvent(const Event& eventData) {
  bool isSeaBattle =
      eventData->ID == KeldConfig::SailEvent_Pirate || eventData->ID == KeldConfig::SailEvent_Monster;
  return !isSeaBattle || MyFleet().CheckShipSailorArrange();
}

void KeldGameEvent::EnterSeaEvent(const Event& eventData) {
  if (eventData->ID != KeldConfig::SailEvent_StormIsland) return EnterOfficeEvent(eventData);
  if (!FlowScreens::ChooseWarFleet(Release(eventData))) eventData->SetOccupy(false);
}

void KeldGameEvent::EnterOfficeEvent(const Event& eventData) {
  auto& id = eventData->ID;
  if (id == KeldConfig::SailEvent_MRock || id == KeldConfig::SailEvent_TRock)
    EnterEventBattle_Land(eventData);
  if (id == KeldConfig::SailEvent_Pirate || id == KeldConfig::SailEvent_Monster)
    EnterEventBattle_Sea(eventData);
  if (id == KeldConfig::SailEvent_StormIsland) EnterOffcerEventBattle_War(eventData);
}

void KeldGameEvent::EnterOffcerEventBattle_War(const Event& eventData) {
  if (!FlowScreens::OfficeWarFleet(eventData)) eventData->SetOccupy(false);
}

// --- Ashore

void KeldGameEvent::EnterEventBattle_Land(const Event& eventData) {
  MyFleet().LandTeam->ClearData();
  SimpleCallback start = [=] { EnterEventLandBattle(eventData); };
  if (!TaskScreens::ChooseLandTeam(start, Release(eventData))) start();
}

void KeldGameEvent::EnterEventLandBattle(const Event& eventData) {
  PayCost(*eventData);
  Global::Main->LoadLandExploreScene(
      [=](GameSceneBase* root) {
        auto* scene = dynamic_cast<LandExploreScene*>(root);
        if (!scene) return;
        scene->InitKXEventExplore(
            KeldConfig::SeaEventExploreDic.Get(eventData->ID), eventData,
            [=] { EventLandBattleWin(eventData); }, [=] { EventLandBattleLoss(eventData); });
      },
      {});
}

void KeldGameEvent::EventLandBattleWin(const Event& eventData) {
  KeldSceneTools::LoadingLastScene([=] {
    Sound_(SoundKey::KXEventWin);
    Mats drops = KeldDropManager::GetKXEventDrop(eventData->ID, eventData->Sid);
    eventData->Dnoe();
    if (eventData->ID == KeldConfig::SailEvent_TRock) OnTRockDone(eventData);
    if (eventData->ID == KeldConfig::SailEvent_MRock) OnMRockDone(eventData);
    SimpleCallback exit = [=] { EventBattleTalkEnd(drops, eventData); };
    if (auto* panel = KeldUIManager::CreatePanel<SeaEventResultPanel>())
      panel->Init(eventData->ID, true, drops, exit);
    else
      exit();
  });
}

void KeldGameEvent::EventBattleTalkEnd(const Mats& Drops, const Event& eventData) {
  KeldGameUtils::GetMats(Drops, true);
  KeldGameUtils::GetMats(MyFleet().LandTeam->Mats, false);
  MyFleet().LandTeamAccount();
  if (KeldGameUtils::IsInSeaScene()) {
    if (KeldSeaMain::me)
      if (auto event = KeldSeaMain::me->GetSeaEvent(eventData)) event->OnDisappear();
    KeldTaskMgr::me->CheckSeaEventTrigger(KeldWorldData::me->CurSeaId, eventData->ID);
  }
  eventData->SetOccupy(false);
}

void KeldGameEvent::ExitEventBattle_Land(const Event& eventData) {
  eventData->SetOccupy(false);
}

void KeldGameEvent::EventLandBattleLoss(const Event& eventData) {
  KeldSceneTools::LoadingLastScene([=] {
    Sound_(SoundKey::KXEventLoss);
    SimpleCallback exit = [=] {
      LandTeamLost_();
      eventData->SetOccupy(false);
    };
    if (auto* panel = KeldUIManager::CreatePanel<SeaEventResultPanel>())
      panel->Init(eventData->ID, false, {}, exit);
    else
      exit();
  });
}

// --- At sea

void KeldGameEvent::EnterEventBattle_Sea(const Event& eventData) {
  bool isPirates = eventData->ID == KeldConfig::SailEvent_Pirate;
  if (!isPirates && eventData->ID != KeldConfig::SailEvent_Monster)
    return tLog::LogError("未处理该类型：" + eventData->ID);
  int level = ParseInt(KeldSeaEventsTools::GetEventSeaBattleDiff(*eventData));
  auto& row = KeldConfig::KXNpcFleetCfg[isPirates ? KeldConfig::RobFleet : KeldConfig::EventMonster]
                                       [eventData->ObjId];
  PayCost(*eventData);
  if (KeldGameUtils::IsInPort()) MyFleet().UpdateStartSailorCount();  // it leaves for this fight
  std::string type = isPirates ? KeldConfig::RobFleet : KeldConfig::EventMonster;
  SimpleCallback won = [=] {
    SeaBattleWinCb(
        type,
        [=] {
          eventData->Dnoe();
          eventData->SetOccupy(false);
        },
        [=] { OnEventSeaBattleWin(eventData); });
  };
  if (isPirates)
    Global::Main->LoadSeaBattle_Fleet(
        type, std::make_shared<SeaBattleFleetData>(level, row), won,
        [=] { KeldSceneTools::LoadingLastScene([=] { SeaEventBattleLoss(eventData); }); }, false);
  else
    Global::Main->LoadSeaBattle_Monster(type, std::make_shared<SeaBattleMonsterData>(level, row), won,
                                        [=] { KeldSceneTools::LoadingLastScene(Release(eventData)); });
}

void KeldGameEvent::OnEventSeaBattleWin(const Event& eventData) {
  if (eventData->ID == KeldConfig::SailEvent_Pirate) OnEventPirateDone(eventData);
  if (eventData->ID == KeldConfig::SailEvent_Monster) OnDefeatMonster(eventData);
  KeldUIManager::CreatKeldDialog(KeldSeaEventsTools::GetEventWinTalk(*eventData),
                                 [=] { ShowSeaBattlEventWinUI(eventData); });
}

void KeldGameEvent::ShowSeaBattlEventWinUI(const Event& eventData) {
  Sound_(SoundKey::KXEventWin);
  Mats rewards = KeldDropManager::GenerateDrop(Split(KeldSeaEventsTools::GetEventDropInfo(*eventData), ';'));
  SimpleCallback closed = [=] { KeldGameUtils::GetMats(rewards, true); };
  std::string ending = "won";
  if (eventData->ID == KeldConfig::SailEvent_Monster)
    ending += "-" + KeldConfig::KXNpcFleetCfg[KeldConfig::EventMonster][eventData->ObjId].Str("mid");
  if (!KeldFactinOperation::ShowReward(KeldSeaEventsTools::GetEventWinText(*eventData), rewards, closed,
                                       ending))
    closed();
}

void KeldGameEvent::SeaEventBattleLoss(const Event& eventData) {
  eventData->SetOccupy(false);
  Sound_(SoundKey::KXEventLoss);
  std::string talk = KeldSeaEventsTools::GetEventLossTalk(*eventData);
  if (talk != "0") KeldUIManager::CreatKeldDialog(talk);
}

}  // namespace KeldSea
