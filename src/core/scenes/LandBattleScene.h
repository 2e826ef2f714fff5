// Root of the land battles: starts the main with the sides of one kind of battle. It gets steps only.
// Its source stands with the battle, in battle/land.
#pragma once

#include <string>
#include <vector>

#include "core/GameSceneBase.h"
#include "core/KeldSceneMainBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class LandBattleMain;
class LandExploreTeamData;

enum class LandBattleMod { LandExplore = 0, FTUE = 1, SeaEvent = 2, TaskBattle = 3, LandTest = 4 };

// One team of a battle that is only tried out.
struct LandBattleTestTeam {
  std::string Cap, CapSkill = "0", TeamType;
  int TeamCount = 1, lv = 1;
  bool isOn = false;
};

class LandBattleScene : public GameSceneBase {
 public:
  using Text = const std::string&;
  using Main = Shared<KeldSceneMainBase>;
  using TestTeams = std::vector<LandBattleTestTeam>;

  Main battleMain;

  LandBattleMain& NewMain();  // still to be opened; the four below do both
  void EnterLandBattle(Text bid, int battleLv, Text exploreType, bool isBoss);
  void EnterTaskLandBattle(Text bid, SimpleCallback winCb, SimpleCallback lossCb);
  void EnterFTUELandBattle(Shared<LandExploreTeamData> leftArm, Text battleId, int enemyLv);
  void EnterTestLandBattle(const TestTeams& leftArm, const TestTeams& rightArm, int moarl);

 protected:
  void FixedUpdate() override {
    if (battleMain) battleMain->SceneFixedUpdate();
  }
};

}  // namespace KeldSea
