#include "core/scenes/BattleScene.h"

#include "config/GameConfig.h"

void BattleScene::InitBattle(BattleMod mod, Text battleId, Text type, SimpleCallback onSucceed,
                             SimpleCallback onFailed) {
  Build([&] { battleMain = NewMain(mod, "", battleId, type, onSucceed, onFailed); });
}

void BattleScene::InitTaskBattle(Text battleId, SimpleCallback onSucceed, SimpleCallback onFailed) {
  Build([&] {
    const Row& battle = GameConfig::TaskBattleCfg[battleId];
    const std::string &fleet = battle.Str("playfleet"), &enemy = battle.Str("enemyfleet"),
                      &type = battle.Str("enemyType");
    bool monster = type == "11";
    if (fleet == "0")
      return InitBattle(monster ? BattleMod::MonsterBattle : BattleMod::FleetBattle, enemy, type, onSucceed,
                        onFailed);
    battleMain = NewMain(monster ? BattleMod::TaskMonsterBattle : BattleMod::TaskFleetBattle, fleet, enemy,
                         type, onSucceed, onFailed);
  });
}
