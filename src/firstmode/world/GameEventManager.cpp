#include "firstmode/world/GameEventManager.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/scenes/BattleScene.h"
#include "core/tLog.h"
#include "net/accounts/SaveMgr.h"

void Hooks::MakeGameEvent(GameMain& main) {
  main.GameEvent = MakeHeld<GameEventManager>();
}

void GameEventManager::AutoSave() {
  if (AutoSaveCount == 0)
    SaveMgr::NetSave(
        SaveMgr::AutoSaveIdx, [] { tLog::Log("自动存档成功"); }, [] { tLog::Log("自动存档失败"); });
  AutoSaveCount = (AutoSaveCount + 1) % AutoSaveDelta;
}

void GameEventManager::Sail_() {
  Global::Main->LoadExploreScene({}, {});
}

void GameEventManager::EnterTaskBattle(const std::string& battleId, SimpleCallback onSucceed,
                                       SimpleCallback onFailed) {
  Global::Main->LoadTaskBattle(battleId, std::move(onSucceed), std::move(onFailed));
}

void GameEventManager::EnterFleetBattle(const std::string& fleetId, const std::string& type,
                                        SimpleCallback onSucceed, SimpleCallback onFailed) {
  Global::Main->LoadBattleScene(BattleMod::FleetBattle, fleetId, type, std::move(onSucceed),
                                std::move(onFailed));
}

void GameEventManager::EnterPortBattle(const std::string& fleetId, const std::string& type,
                                       SimpleCallback onSucceed, SimpleCallback onFailed) {
  EnterFleetBattle(fleetId, type, std::move(onSucceed), std::move(onFailed));
}

void GameEventManager::EnterMonsterBattle(const std::string& monsterId, SimpleCallback onSucceed,
                                          SimpleCallback onFailed) {
  constexpr const char* SeaMonster = "5";
  Global::Main->LoadBattleScene(BattleMod::MonsterBattle, monsterId, SeaMonster, std::move(onSucceed),
                                std::move(onFailed));
}
