// The enemies' numbers against the party that a player has when he meets them: the story's captains at the
// level of the place, without technology, casting what they can pay for.
#include "fixtures/land_fixture.h"

namespace KeldSea {
namespace {

class LandBalance : public LandTest {
 protected:
  Fight Try(const std::string& id, int levelsBehind = 0) {
    Leave();
    KeldPlayerGameData::New(NewAccount());  // captains do not forget their levels
    const LandTrial trial(id);
    LandTrial party = trial;
    party.Level -= levelsBehind;
    party.Muster();
    Random::Game().Seed(1);
    Begin(trial);
    Start();
    return Play();
  }

  // One party through several battles of a bank, each named by the end of its id; nobody replaces the fallen.
  // What is lost is counted over the whole way.
  Fight Walk(const std::string& bank, int level, const std::vector<std::string>& battles) {
    Leave();
    KeldPlayerGameData::New(NewAccount());
    LandTrial party(bank + "1");
    party.Level = level;
    party.Muster();
    Random::Game().Seed(1);
    const int soldiers = Fleet().LandTeam->GetSoliderCount();
    Fight way{.won = true};
    for (size_t i = 0; i < battles.size() && way.won; ++i) {
      LandTrial trial(bank + battles[i]);
      trial.Level = level;
      Begin(trial);
      Start();
      const Fight fight = Play();
      way = {fight.won, way.seconds + fight.seconds,
             100 - 100 * Fleet().LandTeam->GetSoliderCount() / soldiers};
    }
    return way;
  }

  // Ten of the player's against a troop of the enemy, without leaders: the life left to the former, less that
  // of the latter.
  float Edge(const std::string& soldier, const std::string& monster) {
    const int count = KeldConfig::KXLandMonsterCfg[monster].Int("num");
    Leave();
    Global::Main->LoadLandBattleScene(
        [=](GameSceneBase* root) {
          static_cast<LandBattleScene*>(root)->EnterTestLandBattle(
              {{"0", "0", soldier, 10, 1, true}}, {{"0", "0", monster, count, 1, true}}, 100);
        },
        {});
    AwaitBattle();
    Battle().ShowTestUI(false);
    const LandArmy all = Battle().GetAllArmyList();
    Play();
    float edge = 0;
    for (LandNpcBase* npc : all)
      edge += npc->Data->HP.GetRealRat() / static_cast<float>(npc->Faction == Friend ? 10 : -count);
    return edge;
  }
};

TEST_F(LandBalance, AnOrdinaryFightIsWonInTwentyToSixtySeconds) {
  for (auto* id : {"v1a1", "v2b3", "v2d2", "v3c1", "v3e4", "v4f3", "v4g1", "v5h2", "v5i4", "2m11"}) {
    const Fight fight = Try(id);
    EXPECT_TRUE(fight.won) << id;
    EXPECT_NEAR(fight.seconds, 40, 20) << id;
    EXPECT_LT(fight.lost, 35) << id;
  }
}

TEST_F(LandBalance, ThePartyThatIsAdvisedLastsTheWholeWay) {
  EXPECT_TRUE(Walk("2t1", 3, {"1", "b1"}).won) << "the island that the story waits for, at its worst";
  for (auto& [bank, level] : {std::pair{"v1a", 4}, {"v2d", 12}, {"v3e", 22}, {"4m6", 29}}) {
    const Fight way = Walk(bank, level, {"1", "3", "b1"});
    EXPECT_TRUE(way.won) << bank;
    EXPECT_LT(way.lost, 70) << bank;
  }
}

TEST_F(LandBalance, TheStorysBattlesAreWonByWhoKeepsUp) {
  // The last one, of level 34, is set against the last chapter's captains, who have 40 (story-fleets.txt).
  for (auto& [id, battle] : KeldConfig::KXLandTaskBattleCfg)
    EXPECT_TRUE(Try(id, id == "tb09" ? -6 : 0).won) << id;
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

// For whoever changes the tables: --gtest_also_run_disabled_tests plays every row, or those named in LAND.
TEST_F(LandBalance, DISABLED_Table) {
  std::vector<std::string> ids = KeldConfig::KXLandTaskBattleCfg.Keys();
  for (auto& [type, bank] : KeldConfig::KXLandBattleCfg)
    for (auto& [id, battle] : bank) ids.push_back(id);
  if (const char* chosen = std::getenv("LAND")) ids = Split(chosen, ' ');
  for (auto& id : ids) {
    const Fight fight = Try(id);
    std::printf("%-8s %s %3.0f s %3d %%\n", id.c_str(), fight.won ? "won " : "LOST", fight.seconds,
                fight.lost);
  }
}

// Likewise whole ways: LAND='2t1,3,2,b1 v3c,17,1,4,b2', each a bank, a level and its battles.
TEST_F(LandBalance, DISABLED_Ways) {
  const char* chosen = std::getenv("LAND");
  for (auto& way : Split(chosen ? chosen : "2t1,3,2,b1", ' ')) {
    const auto words = Split(way, ',');
    const Fight fight = Walk(words.at(0), ParseInt(words.at(1)), {words.begin() + 2, words.end()});
    std::printf("%-20s %s %3.0f s %3d %%\n", way.c_str(), fight.won ? "won " : "LOST", fight.seconds,
                fight.lost);
  }
}

}  // namespace
}  // namespace KeldSea
