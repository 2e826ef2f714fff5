#include "core/scenes/LandBattleScene.h"

#include "config/KeldConfig.h"

namespace KeldSea {

void LandBattleScene::EnterLandBattle(Text bid, int battleLv, Text exploreType, bool isBoss) {
  battleMain = NewMain(LandBattleMod::LandExplore, exploreType, bid, battleLv, isBoss, {}, {});
}

void LandBattleScene::EnterTaskLandBattle(Text bid, SimpleCallback winCb, SimpleCallback lossCb) {
  int level = KeldConfig::KXLandTaskBattleCfg[bid].Int("level");
  battleMain = NewMain(LandBattleMod::TaskBattle, "", bid, level, false, std::move(winCb), std::move(lossCb));
}

void LandBattleScene::EnterFTUELandBattle(Shared<LandExploreTeamData> leftArm, Text battleId, int enemyLv) {
  battleMain = NewFTUEMain(std::move(leftArm), battleId, enemyLv);
}

void LandBattleScene::EnterTestLandBattle(const TestTeams& leftArm, const TestTeams& rightArm, int moarl) {
  battleMain = NewTestMain(leftArm, rightArm, moarl);
}

}  // namespace KeldSea
