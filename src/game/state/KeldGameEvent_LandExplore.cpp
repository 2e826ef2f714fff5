// Explorations of villages and of the ruins in ports. While one runs, the world remembers the port.
#include "battle/sea/KeldDropManager.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/LandBattleScene.h"
#include "core/scenes/LandExploreScene.h"
#include "core/tLog.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/HappyEncounterTools.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/scene/LandExploreMain.h"
#include "game/landexplore/ui/LandEventChoicePanel.h"
#include "game/landexplore/ui/LandEventSimplePanel.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static void LandTeamWon() {
  KeldGameUtils::GetMats(MyFleet().LandTeam->Mats, false);
  MyFleet().LandTeamAccount();
}

void KeldGameEvent::LandTeamLost_() {
  MyFleet().SupplyFood(KeldConfig::LandLossFoodComp * MyFleet().LandTeamAccount());
}

// The port whose exploration has ended.
static Shared<KeldPortData> TakeExploredPort() {
  auto port = KeldWorldData::me->GetPortData(KeldWorldData::me->ExplorePortId);
  KeldWorldData::me->SetExplorePort("");
  if (!port) tLog::LogError("没有正在探索的港口");
  return port;
}

// --- On the way

void KeldGameEvent::EnterLandExplore(const std::string& portId) {
  FlowScreens::VillageExplore(portId);
}

void KeldGameEvent::EnterLandBattle(const std::string& bid, int battleLv, const std::string& exploreType,
                                    bool isBoss) {
  std::string battle = bid, type = exploreType;
  Global::Main->LoadLandBattleScene(
      [=](GameSceneBase* root) {
        if (auto* scene = dynamic_cast<LandBattleScene*>(root))
          scene->EnterLandBattle(battle, battleLv, type, isBoss);
      },
      {});
}

void KeldGameEvent::BackLandExploreScene(int tag) {
  Global::Main->LoadLandExploreScene(
      [=](GameSceneBase* root) {
        if (auto* scene = dynamic_cast<LandExploreScene*>(root))
          scene->EnterLandExplore(LandExploreMain::CurLandExploreData, LandExploreMain::CurLandExploreMod,
                                  tag);
      },
      {});
}

void KeldGameEvent::EnterFTUELandEvent(const Shared<LandExploreTeamData>& teamData,
                                       const std::string& battleId, int lv) {
  std::string battle = battleId;
  Global::Main->LoadLandBattleScene(
      [=](GameSceneBase* root) {
        if (auto* scene = dynamic_cast<LandBattleScene*>(root))
          scene->EnterFTUELandBattle(teamData, battle, lv);
        NewFTUEMgr::me->Trigger_LandBattle(battle);
      },
      {});
}

void KeldGameEvent::EnterLandEvent(const std::string& exptype, const std::string& eventId,
                                   const std::string& dropId, SimpleCallback_Int eventCb) {
  if (eventId == "Enter") return;  // where the exploration starts
  std::string kind = KeldConfig::KXLandEventsCfg[exptype][eventId].Str("etype");
  tLog::Log("事件类型：" + kind);
  if (kind == KeldConfig::EventChoice)
    LandEventChoicePanel::CreateMe(exptype, eventId, dropId, eventCb);
  else if (kind == KeldConfig::EventGood || kind == KeldConfig::EventBad || kind == KeldConfig::EventBattle ||
           kind == KeldConfig::EventBoss)
    LandEventSimplePanel::CreateMe(exptype, eventId, dropId, eventCb);
  else
    tLog::LogError("没有处理这种陆地事件类型：" + kind);
}

// --- The end in a village

static void VillageGifts(const std::string& port) {
  Global::Main->soundMgr->PlaySound(SoundKey::KXExploreWin);
  auto gifts = KeldDropManager::GetKXLandDrop(port);
  SimpleCallback closed = [=] {
    KeldGameUtils::GetMats(gifts, true);
    KeldTaskMgr::me->CheckLandBattleTrigger(KeldWorldData::me->CurSeaId);
    KeldTaskMgr::me->CheckPortTrigger(port, false);
  };
  if (!FlowScreens::VillageGift(gifts, closed)) closed();
}

void KeldGameEvent::ExitLandExplore(bool success) {
  auto port = TakeExploredPort();
  if (success && port) {
    port->SetExplored();
    KeldAchieveTools::AchieveCount("landexplore", 1);
    LandTeamWon();
    return Global::Main->LoadKeldPortScene(port, {}, [id = port->PortId] {
      KeldUIManager::CreatKeldDialog(ExploreWinTalk, [id] { VillageGifts(id); });
    });
  }
  LandTeamLost_();
  Global::Main->LoadKeldSeaScene({}, [](GameSceneBase*) {
    Sound_(SoundKey::KXExploreLoss);
    KeldUIManager::CreatKeldDialog(ExploreLossTalk);
  });
}

// --- The end in a port's ruins

static void PortDiscovery(const std::string& port) {
  SimpleCallback taken = [port] {
    KeldDiscoveryTools::TakePortDiscovery(port);
    HappyEncounterTools::CheckEncounter();
  };
  if (!FlowScreens::Discovery(KeldWorldData::me->GetPortData(port)->DiscoverObj, taken)) taken();
}

void KeldGameEvent::GetPortExploreDrop_(const std::string& port, const Mats& finds) {
  Fame_("1006");
  KeldAchieveTools::AchieveCount("explore", 1);
  LandTeamWon();
  KeldGameUtils::GetMats(finds, true);
  KeldTaskMgr::me->CheckLandBattleTrigger(KeldWorldData::me->CurSeaId);
  std::string id = port;
  if (KeldWorldData::me->GetPortData(id)->DiscoverObj.empty())
    HappyEncounterTools::CheckEncounter();
  else
    KeldUIManager::CreatKeldDialog(PortDiscoveryTalk, [id] { PortDiscovery(id); });
}

void KeldGameEvent::ExitPortExplore(bool success) {
  auto port = TakeExploredPort();
  if (!port) return Global::Main->LoadKeldSeaScene({}, {});
  if (!success) {
    LandTeamLost_();
    return Global::Main->LoadKeldPortScene(port, {}, {});
  }
  port->SetPortExploreComplete();
  Global::Main->LoadKeldPortScene(port, {}, [id = port->PortId] {
    Sound_(SoundKey::KXExploreWin);
    auto finds = KeldDropManager::GetKXPortDrop(id);
    SimpleCallback closed = [=] { GetPortExploreDrop_(id, finds); };
    if (!FlowScreens::PortRuins(finds, closed)) closed();
  });
}

}  // namespace KeldSea
