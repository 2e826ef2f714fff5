// The first mode's stories as they come to someone who earns his ships (docs/world-first.md): every foe is
// fought with the fleet that he has by then, in automatic battle. Losing one ends the game. It prints what
// fleets and fights cost.
#include "app/dev/firstmode/simulation/FirstPatron.h"
#include "app/dev/firstmode/simulation/FirstSteward.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/battle/ui/DuelParts.h"
#include "firstmode/records/GameDataManager.h"
#include "fixtures/first_battle.h"

class FirstStoryFoes : public FirstBattle {
 protected:
  static constexpr int Seeds = 2;

  void SetUp() override {
    FirstBattle::SetUp();
    Global::Main->GameData = std::make_shared<GameDataManager>();
    World().TownPort = World().GetPortData(GameConfig::FirstMap, GameConfig::FirstPort);
  }

  void Meet(const std::string& id) {
    for (int seed = 1; seed <= Seeds; ++seed) {
      FirstPatron::Refit();
      Random::Game().Seed(seed);
      BattleMain& battle = Begin(id);
      if (battle.opFleetData) {  // so one of the five rounds may be lost
        EXPECT_LE(battle.opFleetData->Cap.hp, 4 * DuelSailorData(*Fleet().MySailors.Get("8001")).atk) << id;
      }
      Fight();
      int all = 0, left = 0;
      for (auto& ship : battle.MySide())
        all += ship->myData->MaxSta, left += ship->IsAlive * ship->myData->CurSta;
      const int seconds = RoundToInt(BattleMain::TimeLength - battle.BattleTimer),
                lost = 100 - 100 * left / all;
      std::printf("  %s: %d s, the flagship loses %d%%, the fleet %d%%\n", id.c_str(), seconds,
                  100 - 100 * Me().myData->CurSta / Me().myData->MaxSta, lost);
      EXPECT_TRUE(Me().IsAlive) << id;
      EXPECT_LT(seconds, 240) << id;
      EXPECT_GT(lost, 5) << id;
    }
  }
};

TEST_F(FirstStoryFoes, AreBeatenByWhoEarnsHisShipsAndNotForNothing) {
  constexpr double Patience = 10;  // minutes of trade and hunting for one fleet
  struct Stage {
    const char *played, *outfit, *battles;
  };
  FirstSteward steward;
  for (auto [played, outfit, battles] : {Stage{"20009", "20010", "9501"},
                                         {"20105", "20106", "9502"},
                                         {"20108", "21063", "9508"},
                                         {"20205", "20206", "9503"},
                                         {"20206", "21083", "9509"},
                                         {"20304", "20305", "9504 9510"},
                                         {"20306", "20307", "9505"},
                                         {"20405", "20406", "9506 9507"}}) {
    steward.PlayStory(played);
    const double since = steward.Minutes();
    std::printf("%s: %s\n", played, steward.Tell().c_str());
    steward.Earn(outfit);
    std::printf("  %s: %s\n", FirstSteward::Outfits.Get(outfit).Ships.c_str(), steward.Tell().c_str());
    EXPECT_LT(steward.Minutes() - since, Patience) << outfit;
    for (auto& battle : Split(battles, ' ')) Meet(battle);
  }
}
