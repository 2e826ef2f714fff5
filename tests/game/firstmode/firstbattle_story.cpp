// Every foe of the first mode's story against the fleet that a player can pay for by then
// (docs/world-first.md), left to the automatic battle. Losing one ends the game. It prints what each has
// cost.
#include "fixtures/first_battle.h"

namespace {

struct StoryFight {
  std::string battle;
  std::string ships;  // id:level, the flagship first; the first ship of the game sails with them
  std::string gun;    // in every gun room
};

class FirstStoryFoes : public FirstBattle, public testing::WithParamInterface<StoryFight> {
 protected:
  static void Muster(const StoryFight& fight) {
    auto ships = Split(fight.ships, ' ');
    std::string with = "flagship,2";
    for (auto& ship : ships) with += ";" + Split(ship, ':')[0];
    NewGame(GameConfig::FirstMap, with);
    for (size_t i = 0; i < ships.size(); ++i) {
      ShipData& ship = *Fleet().ShipFlags.at(i + 1);
      while (ship.Level < ParseInt(Split(ships[i], ':')[1])) ship.ShipLvUp();
      ship.SetEquip(fight.gun, *ship.SlotsOf(GameConfig::CannonSlot).at(0));
    }
    Fleet().RefreshFleetData();
  }
};

}  // namespace

TEST_P(FirstStoryFoes, AreBeatenInTimeAndNotForNothing) {
  constexpr int Seeds = 2;
  for (int seed = 1; seed <= Seeds; ++seed) {
    Muster(GetParam());
    Random::Game().Seed(seed);
    BattleMain& battle = Begin(GetParam().battle);
    Fight();
    int all = 0, left = 0;
    for (auto& ship : battle.MySide())
      all += ship->myData->MaxSta, left += ship->IsAlive * ship->myData->CurSta;
    const int seconds = RoundToInt(BattleMain::TimeLength - battle.BattleTimer);
    std::printf("%s: %d s, the flagship loses %d%%, the fleet %d%%\n", GetParam().battle.c_str(), seconds,
                100 - 100 * Me().myData->CurSta / Me().myData->MaxSta, 100 - 100 * left / all);
    EXPECT_TRUE(Me().IsAlive) << seed;
    EXPECT_LT(seconds, 240) << seed;
    EXPECT_LT(left, all) << seed;
  }
}

INSTANTIATE_TEST_SUITE_P(Story, FirstStoryFoes,
                         testing::Values(StoryFight{"9501", "2104:1", "e1032"},
                                         StoryFight{"9502", "2105:2 2103:1", "e1001"},
                                         StoryFight{"9503", "2110:3 2105:2 2105:2", "e1002"},
                                         StoryFight{"9504", "2110:4 2110:3 2110:3 2105:2", "e1003"},
                                         StoryFight{"9505", "2110:4 2110:3 2110:3 2105:2", "e1003"},
                                         StoryFight{"9506", "2104:1", "e1032"},
                                         StoryFight{"9507", "2116:5 2115:4 2110:4 2110:3 2110:3", "e1004"},
                                         StoryFight{"9508", "2105:2 2103:1", "e1002"},
                                         StoryFight{"9509", "2110:3 2105:2 2105:2", "e1002"},
                                         StoryFight{"9510", "2110:4 2110:3 2110:3 2105:2", "e1003"}),
                         [](auto& info) { return info.param.battle; });
