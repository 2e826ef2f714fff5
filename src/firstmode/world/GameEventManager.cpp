#include "firstmode/world/GameEventManager.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Hooks.h"
#include "core/scenes/BattleScene.h"
#include "core/tLog.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/world/GameUtils.h"
#include "net/accounts/SaveMgr.h"
#include "ui/framework/SeaSceneUIBase.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"

void Hooks::MakeGameEvent(GameMain& main) {
  main.GameEvent = MakeHeld<GameEventManager>();
}

// The sea stands still while a task talks.
static void OfferToTasksAtSea(const char* event, const GameTaskMgr::Ids& args) {
  ExploreMain& sea = *Global::exploreMain;
  if (GameTaskMgr::CheckTasksTrigger(event, {&sea, &ExploreMain::TimeIn}, args)) sea.TimeOut();
}

void GameEventManager::Sail_(SimpleCallback onArrival) {
  Global::Main->LoadExploreScene(std::move(onArrival), {});
}

// --- Ports and villages

void GameEventManager::EnterPort(const Shared<PortData>& port) {
  Global::GameWorldData->OnEnterPort(*port);
  Global::Main->LoadPortScene(port, {this, &GameEventManager::AutoSave});
}

void GameEventManager::AutoSave() {
  if (AutoSaveCount == 0)
    SaveMgr::NetSave(
        SaveMgr::AutoSaveIdx, [] { tLog::Log("自动存档成功"); },
        [] { UIManager::MessageBox("自动存档失败，请稍后到存档处再试。"); });
  AutoSaveCount = (AutoSaveCount + 1) % AutoSaveDelta;
}

void GameEventManager::EnterPortComplete(Id portId, SimpleCallback OnEnterPort) {
  SeaSceneUIBase& ui = PortUI_();
  if (GameTaskMgr::CheckTasksTrigger(GameTaskMgr::EnterPort, {&ui, &SeaSceneUIBase::ReduceDeepth}, {portId}))
    return ui.AddDeepth();
  OnEnterPort();
}

void GameEventManager::EnterBuilding(Id portId, Id buildId) {
  if (!GameTaskMgr::CheckTasksTrigger(GameTaskMgr::EnterBuilding, {}, {portId, buildId}))
    CheckEnterBuildingEvent(portId, buildId);
}

void GameEventManager::CheckEnterBuildingEvent(Id portId, Id buildId) {
  constexpr const char *Wharf = "1", *Government = "7", *Palace = "8";
  if (GameTaskMgr::OpenSideTaskFullTalk(portId, buildId)) return tLog::Log("支线任务已满");
  if (buildId == Wharf) {
    if (GameTaskMgr::CheckMainTaskPort(portId)) return tLog::Log("有主线任务在等待完成");
    if (CheckFleetTitle_(buildId)) tLog::Log("有头衔等待你去解锁");
  } else if (buildId == Government || buildId == Palace) {
    if (CheckMakeFriend_(buildId)) return tLog::Log("需要改善友好度");
    if (CheckFleetTitle_(buildId)) tLog::Log("获得头衔");
  }
}

void GameEventManager::ExitPort(const Shared<PortData>& port) {
  Sail_([portId = port->PortID] { CheckTaskExitPort_(portId); });
}

void GameEventManager::CheckTaskExitPort_(Id portId) {
  // Whoever speaks already, such as the look-out, comes first.
  if (Global::exploreMain->PutOff([portId] { CheckTaskExitPort_(portId); })) return;
  OfferToTasksAtSea(GameTaskMgr::ExtiPort, {portId});
}

void GameEventManager::TransferPort(const Shared<PortData>& port, SimpleCallback OnEnterPort) {
  if (MyFleetData().TargetPort == port->PortID) MyFleetData().CancelNavigation();
  Global::Main->LoadPortScene(port, std::move(OnEnterPort));
  Global::GameWorldData->SetCurFleetPos(port->ExitPos);
}

void GameEventManager::EnterVillage(const Shared<VillageData>& village) {
  Global::GameWorldData->OnEnterVillage(*village);
  Global::Main->LoadVillageScene(village);
}

// --- Seas

void GameEventManager::ExitExplore() {
  Global::GameWorldData->OnExploreExit();
}

void GameEventManager::AcrossSea(Id NextSea, Vector2 pos) {
  tLog::Log("进入海域：" + NextSea);
  Global::Main->LoadExploreScene({}, {this, &GameEventManager::SetNextSea, NextSea, pos});
}

void GameEventManager::SetNextSea(Id seaId, Vector2 pos) {
  WorldData& world = *Global::GameWorldData;
  world.SetCurFleetPos(pos);
  world.SetCurSea(seaId);
  world.InitWind();
}

void GameEventManager::FindNewSea() {
  auto lines = GameUtils::GetTalks("80245");
  const Row& sea = GameConfig::MapCfg[Global::GameWorldData->CurSeaId];
  lines.at(0) = lines.at(0).GetMessageFormat({sea.Str("randomtypename")});
  lines.at(1) = lines.at(1).GetMessageFormat({ToText(GameConfig::FindSeaReputation)});
  if (Global::GameWorldData->GetCurSeaData()->AreaMonster)
    lines.push_back(GameUtils::GetTalks("80250").at(0));
  Global::exploreMain->TimeOut();
  QuestDialog::CreateMe(lines, true, {this, &GameEventManager::FindNewSeaTalkEnd});
}

void GameEventManager::FindNewSeaTalkEnd() {
  Global::exploreMain->GainReputation(GameConfig::FindSeaReputation);
  Global::exploreMain->TimeIn();
}

// --- Battles

void GameEventManager::EnterTaskBattle(Id battleId, SimpleCallback onSucceed, SimpleCallback onFailed) {
  Global::GameWorldData->OnEnterBattle();
  Global::Main->LoadTaskBattle(battleId, std::move(onSucceed), std::move(onFailed));
}

void GameEventManager::EnterFleetBattle(Id fleetId, Id type, SimpleCallback onSucceed,
                                        SimpleCallback onFailed) {
  Global::GameWorldData->OnEnterBattle();
  EnterPortBattle(fleetId, type, std::move(onSucceed), std::move(onFailed));
}

void GameEventManager::EnterPortBattle(Id fleetId, Id type, SimpleCallback onSucceed,
                                       SimpleCallback onFailed) {
  Global::Main->LoadBattleScene(BattleMod::FleetBattle, fleetId, type, std::move(onSucceed),
                                std::move(onFailed));
}

void GameEventManager::EnterMonsterBattle(Id monsterId, SimpleCallback onSucceed, SimpleCallback onFailed) {
  Global::GameWorldData->OnEnterBattle();
  Global::Main->LoadBattleScene(BattleMod::MonsterBattle, monsterId, GameConfig::Monster,
                                std::move(onSucceed), std::move(onFailed));
}

void GameEventManager::ExitBattleWin(Id enemyType, Id enemyId, SimpleCallback OnExit) {
  WorldData& world = *Global::GameWorldData;
  const GameTaskMgr::Ids victory{world.CurSeaId, enemyType, GetFleetRank_(enemyType, enemyId)};
  if (enemyType == GameConfig::Merchantfleet) world.SeasonMgr->AddRubCount();
  if (enemyType == GameConfig::Monster) world.SeasonMgr->CheckMonster(enemyId);
  LeaveBattle_(enemyType, [OnExit, victory, inPort = enemyType == GameConfig::Royalfleet] {
    OnExit();
    if (inPort)
      GameTaskMgr::CheckTasksTrigger(GameTaskMgr::BattleSuccess, {}, victory);
    else
      OfferToTasksAtSea(GameTaskMgr::BattleSuccess, victory);
  });
}

void GameEventManager::ExitBattleLoss(Id enemyType, Id, SimpleCallback OnExit) {
  LeaveBattle_(enemyType, std::move(OnExit));
}

void GameEventManager::LeaveBattle_(Id enemyType, SimpleCallback onArrival) {
  tLog::Log("退出");
  if (enemyType == GameConfig::Royalfleet)
    return Global::Main->LoadPortScene(LastPort_(), std::move(onArrival));
  Sail_(std::move(onArrival));
}

std::string GameEventManager::GetFleetRank_(Id fleetType, Id enemyId) {
  const Table* fleets = GameConfig::NpcFleetCfg.Find(fleetType);
  return fleets ? fleets->Cell(enemyId, "rank") : "";
}

// --- The look into the ships

void GameEventManager::EnterFleet(SimpleCallback OnFleetExit) {
  Global::Main->LoadFleetScene([OnFleetExit] {
    SetFleetExit_(OnFleetExit);
    GameTaskMgr::CheckTasksTrigger(GameTaskMgr::OpenFleetScene, {}, {});
  });
}
