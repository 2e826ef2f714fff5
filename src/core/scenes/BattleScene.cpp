#include "core/scenes/BattleScene.h"

#include "config/GameConfig.h"

void BattleScene::InitBattle(BattleMod mod, Text battleId, Text type, SimpleCallback onSucceed,
                             SimpleCallback onFailed) {
  battleMain = NewMain(mod, "", battleId, type, std::move(onSucceed), std::move(onFailed));
}

void BattleScene::InitTaskBattle(Text battleId, SimpleCallback onSucceed, SimpleCallback onFailed) {
  const Row& battle = GameConfig::TaskBattleCfg[battleId];
  const std::string &fleet = battle.Str("playfleet"), &enemy = battle.Str("enemyfleet"),
                    &type = battle.Str("enemyType");
  bool monster = type == "11";
  if (fleet == "0")
    return InitBattle(monster ? BattleMod::MonsterBattle : BattleMod::FleetBattle, enemy, type, onSucceed,
                      onFailed);
  battleMain = NewMain(monster ? BattleMod::TaskMonsterBattle : BattleMod::TaskFleetBattle, fleet, enemy,
                       type, std::move(onSucceed), std::move(onFailed));
}
