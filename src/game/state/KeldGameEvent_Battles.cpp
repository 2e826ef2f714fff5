// Sea battles: how each kind starts, and what follows once the player is back in the scene that he left.
#include "battle/sea/KeldBattleOverState.h"
#include "battle/sea/KeldDropManager.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/MusicKey.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/HappyEncounterTools.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldTaskMgr.h"
#include "game/trade/TreasureData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"
#include "ui/port/merchants/GetTreasurePanel.h"

namespace KeldSea {

// --- Of the story

void KeldGameEvent::EnterTaskBattle(const std::string& battleId, SimpleCallback onSucceed,
                                    SimpleCallback onFailed) {
  auto& battle = KeldConfig::KXStoryBattleCfg[battleId];
  std::string type = battle.Str("enemyType");
  // A port's defence: no task is told of the win.
  if (battle.Str("playtype") == KeldConfig::StoryBattle_PortDefFleet)
    Global::Main->LoadSeaBattleScene_Task(
        battleId, [=] { KeldSceneTools::LoadingLastScene(onSucceed); },
        [=] { KeldSceneTools::LoadingLastScene(onFailed); });
  else
    Global::Main->LoadSeaBattleScene_Task(
        battleId, [=] { SeaBattleWinCb(type, onSucceed, {}); },
        [=] { KeldSceneTools::LoadingLastScene(onFailed, {}); });
}

// --- Of the exploring fleet

void KeldGameEvent::EnterFleetBattle(const std::string& type, const Fleet& enemyFleet, bool isLockLife,
                                     SimpleCallback onSucceed, SimpleCallback onFailed,
                                     SimpleCallback onSucceedAfter, SimpleCallback onFailedAfter) {
  std::string kind = type;
  Global::Main->LoadSeaBattle_Fleet(
      type, enemyFleet, [=] { SeaBattleWinCb(kind, onSucceed, onSucceedAfter); },
      [=] { KeldSceneTools::LoadingLastScene(onFailed, onFailedAfter); }, isLockLife);
}

void KeldGameEvent::SeaBattleWinCb(const std::string& fleetType, SimpleCallback winCb,
                                   SimpleCallback afterwinCb) {
  std::string type = fleetType;
  KeldSceneTools::LoadingLastScene(
      [=] {
        winCb();
        SeaBattleWinComplete(type, KeldWorldData::me->CurSeaId);
      },
      afterwinCb);
}

void KeldGameEvent::SeaBattleWinComplete(const std::string& fleetType, const std::string& mapId,
                                         SimpleCallback endCb) {
  if (fleetType == KeldConfig::Piratefleet) {
    Fame_("1001");
    KeldAchieveTools::AchieveCount("pirate", 1);
  }
  if (KeldTaskMgr::me->CheckSeaBattleTrigger(mapId, fleetType, "", endCb)) return;
  if (fleetType == KeldConfig::Piratefleet) HappyEncounterTools::CheckEncounter();
  endCb();
}

void KeldGameEvent::SeaBattleLossCb(SimpleCallback lossCb, SimpleCallback afterlossCb) {
  KeldSceneTools::LoadingLastScene(lossCb, afterlossCb);
}

void KeldGameEvent::BattleWinExit(const std::string& fleetType, SimpleCallback winCb) {
  std::string type = fleetType;
  Global::Main->LoadKeldSeaScene(
      [=](GameSceneBase*) {
        winCb();
        KeldTaskMgr::me->CheckSeaBattleTrigger(KeldWorldData::me->CurSeaId, type, "");
      },
      {});
}

void KeldGameEvent::BattleLoseExit(SimpleCallback lossCb) {
  Global::Main->LoadKeldSeaScene([=](GameSceneBase*) { lossCb(); }, {});
}

void KeldGameEvent::NpcTradeRobWinPre(const Fleet& fleetData) {
  if (auto faction = FactionManager::me->GetFactionObj(fleetData->Nation)) faction->BeAttackedTrade();
}

void KeldGameEvent::NpcTradeRobWinAfter(const Fleet& fleetData) {
  std::string id = KeldDropManager::GetARTradeTreasureDrop(fleetData->Lv);
  auto treasure = std::make_shared<TreasureData>(id, TreasureCalculator::GetTreasureBuyPrice(id, ""), "");
  if (auto* panel = KeldUIManager::CreatePanel<GetTreasurePanel>())
    panel->SetData(fleetData->Nation, treasure);
  else if (!MyFleet().CheckTeasureFull())
    MyFleet().AddTreasure(treasure);
}

// --- Of war fleets, against a port

bool KeldGameEvent::CheckBattleTeamAllLoss(const WarTeam& teamData, SimpleCallback callback) {
  if (teamData->GetShipCount() > 0) return false;
  KeldUIManager::CreatKeldDialog(BattleFleetAllLossTalk, callback);
  return true;
}

void KeldGameEvent::EnterPortBattle(const WarTeam& battleteam, const Port& portData, const Fleet& enemyfleet,
                                    SimpleCallback onSucceed, SimpleCallback onFailed) {
  Global::Main->LoadPortBattleScene(battleteam, std::make_shared<SeaBattlePortData>(portData->PortId),
                                    enemyfleet, onSucceed, onFailed);
}

void KeldGameEvent::PortBattleWin(const std::string& TPort, const std::string& preNation,
                                  const WarTeam& teamData) {
  KeldBattleFleetTools::RefreshAllTeamDispatch();
  if (!FlowScreens::ShowAttackWin(TPort, preNation, teamData)) AfterPortBattleEnd(true, TPort);
}

void KeldGameEvent::PortBattleLoss(const std::string& TPort, const WarTeam& teamData) {
  KeldBattleFleetTools::RefreshAllTeamDispatch();
  if (!FlowScreens::ShowAttackLoss(TPort, teamData)) AfterPortBattleEnd(false, TPort);
}

void KeldGameEvent::AfterPortBattleEnd(bool isWin, const std::string& TPort) {
  std::string port = TPort;
  KeldSceneTools::LoadingLastScene(isWin ? SimpleCallback([=] { CheckPortWin(port); }) : SimpleCallback());
}

void KeldGameEvent::CheckPortWin(const std::string& TPort) {
  KeldTaskMgr::me->CheckSeaBattleTrigger(KeldGameUtils::GetPortMapId(TPort), KeldConfig::BattleFleet, TPort);
}

void KeldGameEvent::EnterPortDefendBattle(const std::string& portId, const WarTeam& teamData,
                                          const Shared<AttackNpcWarFleetData>& npcWarFleet,
                                          SimpleCallback onSuccess, SimpleCallback onLoss) {
  Global::Main->LoadPortDefendBattleScene(
      KeldConfig::NationFleet, teamData, std::make_shared<SeaBattlePortData>(portId),
      std::make_shared<SeaBattleFleetData>(*npcWarFleet), onSuccess, onLoss);
}

void KeldGameEvent::PortBattle_Defence_Win(const std::string& TPort, const WarTeam& teamData) {
  if (!FlowScreens::ShowDefendWin(TPort, teamData)) AfterPortDefendBattleEnd({});
}

void KeldGameEvent::PortBattle_Defence_Loss(const std::string& TPort, const WarTeam& teamData) {
  if (!FlowScreens::ShowDefendLoss(TPort, teamData)) AfterPortDefendBattleEnd({});
}

void KeldGameEvent::AfterPortDefendBattleEnd(SimpleCallback callback) {
  KeldSceneTools::LoadingLastScene(callback);
}

// --- Of war fleets, against a storm. One that the office has sent stays where it is.

void KeldGameEvent::EnterStormBattle(const WarTeam& battleteam, const Event& eventData,
                                     SimpleCallback onSucceed, SimpleCallback onFailed) {
  Global::Main->LoadSeaBattle_WFleet(battleteam, KeldConfig::StormFleet,
                                     KeldSeaEventsTools::GetKXEventBattleFleet(*eventData), onSucceed,
                                     onFailed);
}

void KeldGameEvent::OnStormBattleSuccess(const WarTeam& teamData, const Event& eventData) {
  teamData->GoBack();
  OnOfficeStormBattleSuccess(teamData, eventData);
}

void KeldGameEvent::OnOfficeStormBattleSuccess(const WarTeam& teamData, const Event& eventData) {
  eventData->Dnoe();
  KeldSceneTools::LoadingLastScene([=] { StormWon_(teamData, eventData); });
}

void KeldGameEvent::StormWon_(const WarTeam& teamData, const Event& eventData) {
  OnEventStormDone(eventData);
  auto talk = KeldGameUtils::GetBattleTeamTlakLs(KeldSeaEventsTools::GetEventWinTalk(*eventData), *teamData);
  teamData->FleetAccount();
  KeldUIManager::CreatKeldDialog(talk, [=] {
    eventData->SetOccupy(false);
    SimpleCallback reward = [=] { ShowSeaBattlEventWinUI(eventData); };
    if (!KeldTaskMgr::me->CheckSeaBattleTrigger(eventData->GetMapId(), KeldConfig::StormFleet, "", reward))
      reward();
  });
}

void KeldGameEvent::OnEventStormDone(const Event& eventData) {
  Fame_("1011");
  KeldAchieveTools::AchieveCount("storm", 1);
  KeldWorldData::me->SetRecordCopy(*eventData);
}

void KeldGameEvent::OnStormBattleLoss(const WarTeam& teamData, const Event& eventData) {
  StormLost_(teamData, eventData, true);
}

void KeldGameEvent::OnOfficeStormBattleLoss(const WarTeam& teamData, const Event& eventData) {
  StormLost_(teamData, eventData, false);
}

void KeldGameEvent::StormLost_(const WarTeam& teamData, const Event& eventData, bool isSentBack) {
  Sound_(SoundKey::KXEventLoss);
  auto talk = KeldGameUtils::GetBattleTeamTlakLs(KeldSeaEventsTools::GetEventLossTalk(*eventData), *teamData);
  teamData->FleetAccount();
  if (isSentBack && !teamData->CheckEmpty()) teamData->GoBack();
  KeldSceneTools::LoadingLastScene([=] {
    eventData->SetOccupy(false);
    if (!CheckBattleTeamAllLoss(teamData) && !talk.empty()) KeldUIManager::CreatKeldDialog(talk);
  });
}

// --- The battle has an end; the player still watches it.

void KeldGameEvent::BattleOver(KeldBattleOverState state) {
  auto& sound = *Global::Main->soundMgr;
  sound.StopMusic();
  if (state == KeldBattleOverState::Win) sound.PlayMusic(MusicKey::BattleWin);
  if (state == KeldBattleOverState::Loss) sound.PlayMusic(MusicKey::BattleLoss);
  FlowScreens::PauseBattle();
}

}  // namespace KeldSea
