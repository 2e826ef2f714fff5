#include "battle/land/LandNpcData.h"
#include "fixtures/fleet_tables.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"

namespace KeldSea {
namespace {

using Team = Shared<LandExploreBattleTeam>;

class Landing : public FleetTables {
 protected:
  void SetUp() override {
    FleetTables::SetUp();
    KeldConfig::KXLandSoldierCfg = Rows("landsoldier", R"({
      "t1": {"hp": "2", "atk": "1", "amr": "30", "type": "1", "count": "5", "exchange": "2"},
      "t3": {"hp": "2.5", "atk": "1", "amr": "0", "type": "4", "count": "5", "exchange": "3"}})");
    KeldConfig::KXLandEliteCfg = Rows("landelite", R"({"e": {"hp": "2.5", "atk": "1"}})");
    KeldConfig::KXLandDiffCfg =
        Rows("landdiff", R"({"1": {"hp": "5", "atk": "3"}, "2": {"hp": "9", "atk": "4"}})");
  }
  static Team Make(const char* cap, const char* soldier, int cur, int max) {
    auto team = std::make_shared<LandExploreBattleTeam>(cap, soldier, 1, max);
    team->SetTroopNum(cur);
    return team;
  }
  Shared<PairDataInt> morale = std::make_shared<PairDataInt>(50, 100);
  LandExploreTeamData party{morale};
};

TEST_F(Landing, CaptainsKeepTheirSlots) {
  EXPECT_EQ(party.SaveToJson().Write(), R"({"teams":"null"})");
  party.SetBattleTeam(4, Make("a", "t1", 1, 5));
  party.SetBattleTeam(1, Make("b", "t1", 1, 5));
  party.InitBattleTeams({Make("c", "t1", 2, 5), Make("a", "t1", 3, 5), Make("b", "t1", 4, 5)});
  EXPECT_EQ(party.SaveToJson().Write(), R"({"teams":{"1":"b","2":"c","4":"a"}})");
  EXPECT_EQ(party.GetSoliderCount(), 9);
  EXPECT_EQ(party.GetTeamCap(), "b");
  EXPECT_EQ(party.DownTeam(1)->CapId, "b");
  ExpectFault("战斗队位置错误：9");
  EXPECT_EQ(party.DownTeam(9), nullptr);
}

TEST_F(Landing, LossesAreCountedInSailors) {
  party.SetBattleTeam(2, Make("a", "t1", 3, 5));
  party.SetBattleTeam(3, Make("b", "t3", 2, 5));
  EXPECT_EQ(party.GetSoliderLoss(), 2 * 2 + 3 * 3);
  EXPECT_EQ(party.TotalSailorCount.ToString(), "12/25");
  party.AddSoldiersAll(-3);
  EXPECT_EQ(party.GetSoliderCount(), 0);
  party.ResetData();
  EXPECT_EQ(party.GetSoliderLoss(), 0);
  party.AddMorale(70);
  EXPECT_EQ(morale->Cur, 100);
}

TEST_F(Landing, SailorsAreDealtToTheTeams) {
  auto a = Make("a", "t3", 5, 5), b = Make("b", "t1", 5, 5);
  EXPECT_TRUE(KeldLandCalculator::DeployLandTeamSailor(10, {a, b}));
  EXPECT_EQ(a->HeadCount.Cur * 10 + b->HeadCount.Cur, 22);
  EXPECT_TRUE(KeldLandCalculator::DeployLandTeamSailor(99, {a, b}));
  EXPECT_EQ(a->HeadCount.Cur + b->HeadCount.Cur, 5 + 5) << "no more than their troops have";
  EXPECT_FALSE(KeldLandCalculator::DeployLandTeamSailor(1, {a, b}));
  EXPECT_EQ(a->HeadCount.Cur + b->HeadCount.Cur, 0);
  auto alone = Make("c", "0", 0, 0);  // a captain without a troop
  EXPECT_TRUE(KeldLandCalculator::DeployLandTeamSailor(4, {alone, b}));
  EXPECT_EQ(b->HeadCount.Cur, 2);
}

TEST_F(Landing, Formulas) {
  EXPECT_EQ(LandEliteCalculator::CalculateEliteHP("e", 1), 12);  // 12.5
  EXPECT_EQ(LandSoliderCalculator::CalculateSoliderHP(nullptr, "t1", 1), 10);
  EXPECT_EQ(LandSoliderCalculator::CalculatSoldierDeltaHP("t1", 1), 8);
  EXPECT_EQ(LandSoliderCalculator::CalculatSoldierDeltaHP("t1", 50), 0);
  EXPECT_EQ(KeldLandCalculator::CalculatorSoliderPower(6, 6), 2);
  for (auto [cur, effect] : {std::pair{0, -0.6f}, {50, -0.3f}, {100, 0.0f}, {250, 0.0f}, {-5, -0.6f}})
    EXPECT_NEAR(KeldLandCalculator::GetMoraleEffectRat({cur, 300}), effect, 1e-6f);
}

TEST_F(Landing, FightersTakeHits) {
  auto hit = [](float atk, NpcAtkType type) {
    return LandDmgData(atk, type, NpcFaction::Enemy, AtkEffect::None);
  };
  LandNpcData spear(50, 1000, 150, 2);
  spear.OnHit(hit(100, NpcAtkType::Spear), 1);
  EXPECT_EQ(spear.HP.Cur, 950);  // half is armour
  spear.OnHit(hit(100, NpcAtkType::Foot), 1);
  EXPECT_EQ(spear.HP.Cur, 875);
  spear.OnHit(hit(100, NpcAtkType::Knight), 1);
  EXPECT_EQ(spear.HP.Cur, 840);
  spear.ChangeArmorRat(1);
  spear.OnHit(hit(100, NpcAtkType::Spear), 1);
  EXPECT_EQ(spear.HP.Cur, 820);
  spear.ChangeImmune(1.5f);
  EXPECT_FALSE(spear.OnPureHit(5000, 1));
  spear.ChangeImmune(-1.5f);
  EXPECT_TRUE(spear.OnPureHit(5000, 1));
  spear.ChangeAtkRat(-2);
  EXPECT_NEAR(spear.GetAtk(), 5, 1e-4f);
  EXPECT_FALSE(spear.CanMiss());

  EXPECT_EQ(LandNpcData(1, 1, 0, 4).NpcType, NpcAtkType::Knight);
  EXPECT_EQ(LandNpcData(1, 1, 0, 3).HP.Max, 0);
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"npc类型数字错误：3"});
}

}  // namespace
}  // namespace KeldSea
