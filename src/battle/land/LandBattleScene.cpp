#include "core/scenes/LandBattleScene.h"

#include "battle/land/LandBattleMain.h"
#include "battle/land/LandBattleMods.h"
#include "config/KeldConfig.h"

namespace KeldSea {

LandBattleMain& LandBattleScene::NewMain() {
  auto main = MakeHeld<LandBattleMain>();
  battleMain = main;
  return *main;
}

void LandBattleScene::EnterLandBattle(Text bid, int battleLv, Text exploreType, bool isBoss) {
  Build([&] { NewMain().Open(LandBattleMod::LandExplore, exploreType, bid, battleLv, isBoss); });
}

void LandBattleScene::EnterTaskLandBattle(Text bid, SimpleCallback winCb, SimpleCallback lossCb) {
  Build([&] {
    LandBattleMain& main = NewMain();
    main.Open(LandBattleMod::TaskBattle, "", bid, KeldConfig::KXLandTaskBattleCfg[bid].Int("level"), false);
    main.BattleMod_->WinCb = std::move(winCb);
    main.BattleMod_->LossCb = std::move(lossCb);
  });
}

void LandBattleScene::EnterFTUELandBattle(Shared<LandExploreTeamData> leftArm, Text battleId, int enemyLv) {
  Build([&] { NewMain().OpenFTUE(*leftArm, battleId, enemyLv); });
}

void LandBattleScene::EnterTestLandBattle(const TestTeams& leftArm, const TestTeams& rightArm, int moarl) {
  Build([&] { NewMain().OpenTest(leftArm, rightArm, moarl); });
}

}  // namespace KeldSea
