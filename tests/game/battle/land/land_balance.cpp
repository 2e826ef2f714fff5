// The enemies' numbers against the party that a player has when he meets them: the story's captains at the
// level of the place, without technology, casting what they can pay for.
#include "fixtures/land_balance.h"

namespace KeldSea {
namespace {

TEST_F(LandBalance, AnOrdinaryFightIsWonInAQuarterToAWholeMinute) {
  for (auto* id : {"v1a1", "v2b3", "v2d2", "v3c1", "v3e4", "v4f3", "v4g1", "v5h2", "v5i4", "2m11"}) {
    const Fight fight = Try(id);
    EXPECT_TRUE(fight.won) << id;
    EXPECT_NEAR(fight.seconds, 37.5f, 22.5f) << id;
    EXPECT_LT(fight.lost, 35) << id;
  }
}

TEST_F(LandBalance, ThePartyThatIsAdvisedLastsTheWholeWay) {
  // Of one to five teams, each with its threat; 2t1 is the island that the story waits for.
  using Places = std::vector<std::pair<std::string, int>>;
  for (auto& places : {Places{{"v1a", 4}}, Places{{"2t1", 4}, {"v2d", 12}}, Places{{"v3e", 19}, {"v3e", 22}},
                       Places{{"v4f", 26}, {"4m6", 29}}, Places{{"v5h", 33}, {"v5i", 34}}}) {
    int ways = 0, won = 0, lost = 0;
    for (auto& [bank, level] : places)
      for (uint32_t seed : {1, 2, 3}) {
        const std::string first = std::to_string(seed), second = std::to_string(seed + 1);
        const Fight way = Walk(bank, level, {first, second, seed == 2 ? "b2" : "b1"}, seed);
        ++ways, won += way.won, lost += way.lost;
      }
    EXPECT_GE(won * 10, ways * 7) << places[0].first;
    EXPECT_LT(lost / ways, 70) << places[0].first;
  }
}

TEST_F(LandBalance, TheStorysBattlesAreWonByWhoKeepsUp) {
  // Two of the last chapters' are set against captains who are ahead of them (story-fleets.txt).
  const Dic<std::string, int> ahead{{"tb12", 4}, {"tb09", 6}};
  for (auto& [id, battle] : KeldConfig::KXLandTaskBattleCfg) EXPECT_TRUE(Try(id, -ahead.Get(id)).won) << id;
  EXPECT_FALSE(Try("tb03", 6).won);
}

TEST_F(LandBalance, EachKindBeatsTheOneItCountersAndLosesToItsCounter) {
  const std::string soldiers[] = {"s0071", "s009", "s013"},
                    monsters[] = {"lm0009", "lm0001", "lm0018"};  // foot, spears, riders
  for (int kind = 0; kind < 3; ++kind) {
    EXPECT_GT(Edge(soldiers[kind], monsters[(kind + 1) % 3]), 0.4f) << soldiers[kind];
    EXPECT_LT(Edge(soldiers[kind], monsters[(kind + 2) % 3]), 0) << soldiers[kind];
  }
}

}  // namespace
}  // namespace KeldSea
