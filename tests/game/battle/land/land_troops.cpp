// Every troop and elite on the real field: what its attacks take, and what its trick changes and gives back.
#include <gmock/gmock.h>

#include <set>

#include "battle/land/fighters/LandRoster.h"
#include "battle/land/troopskills/LandEliteSkills.h"
#include "battle/land/views/LandRoleView.h"
#include "fixtures/land_fixture.h"

namespace KeldSea {
namespace {

using Seen = std::set<std::string>;

// "100", "150 shot back", "100 Bleed", "tick 30": what was lost, and what came with it.
Seen Suffered(const LandDummy& dummy) {
  Seen seen;
  for (auto& [lost, dmg] : dummy.Hits) {
    std::string text = ToText(lost);
    if (dmg.AtkType == LandAtkType::Range) text += " shot";
    if (dmg.Effect == AtkEffect::Knockback) text += " back";
    if (dmg.Effect == AtkEffect::RealDmg) text += " pure";
    if (dmg.Buff) text += " " + LandBuffMgr::NameOf(dmg.Buff->Name);
    seen.insert(text);
  }
  for (int tick : dummy.Ticks) seen.insert("tick " + ToText(tick));
  return seen;
}

struct TroopCase {
  const char* id;
  Seen afar;        // against somebody who stands and waits, with an attack of 100
  Seen close = {};  // and next to him, where that differs
};

const TroopCase TroopCases[] = {
    {"s001", {"100"}},
    {"s005", {"100 shot"}, {"50"}},
    {"s009", {"100"}},
    {"s013", {"100"}},
    {"s017", {"100"}},
    {"s021", {"100 shot", "30"}},
    {"s0071", {"100"}},
    {"s0075", {"100 shot"}, {"50"}},
    {"s0079", {"100", "100 Bleed", "tick 30"}},
    {"s0083", {"100", "30 back"}},
    {"s0087", {"100 shot"}, {"100"}},
    {"s0091", {"100"}},
    {"s0095", {"100"}},
    {"s0099", {"100 shot", "150 shot back"}, {"50"}},
    {"s0103", {"100", "100 pure"}},
    {"s0107", {"100", "40"}},
    {"s0111", {"100 shot", "25"}},
    {"s0115", {"100", "100 Dizz", "60"}},
    {"lm0001", {"100"}},
    {"lm0002",
     {"14 shot"},
     {"50"}},  // its coconuts keep the table's attack: they were picked before the test gave it 100
    {"lm0003", {"100"}},
    {"lm0004", {"100"}},
    {"lm0005", {"100", "100 Bleed", "tick 30"}},
    {"lm0006", {"100 shot", "150 shot back"}, {"50"}},
    {"lm0007", {"100"}},
    {"lm0008", {"100"}},
    {"lm0009", {"100", "100 DownArmor", "120"}},
    {"lm0010", {"100 shot", "100 shot Fire", "tick 30"}, {"50"}},
    {"lm0011", {"100", "100 Dizz", "80"}},
    {"lm0012", {"100", "150"}},
    {"lm0013", {"100", "100 Freeze"}},
    {"lm0014", {"100 shot", "40"}},
    {"lm0015", {"100"}},
    {"lm0016", {"100", "30 back"}},
    {"lm0017", {"100"}},
    {"lm0018", {"100"}},
    {"lm0020", {"100"}},
};

class LandTroops : public LandTest {
 protected:
  // Until all that is expected has been seen, for a while at least.
  Seen Attack(const std::string& id, float distance, const Seen& expected) {
    const bool isMonster = id[0] == 'l';
    Field();
    Troop(id, isMonster ? Enemy : Friend, {isMonster ? distance : -distance, 0});
    LandDummy& dummy = Dummy(isMonster ? Friend : Enemy, {0, 0});
    for (int frame = 0; frame < 100 || (frame < 2000 && Suffered(dummy).size() < expected.size()); ++frame)
      Loop::Frame(0.1f);
    return Suffered(dummy);
  }
  static int Hit(LandNpcBase& npc, LandAtkType type = LandAtkType::Melee) {
    LandDmgData dmg(100, NpcAtkType::None, NpcFaction::Neutral, AtkEffect::None);
    dmg.SetAtkType(type);
    const int before = npc.Data->HP.Cur;
    npc.OnHit(dmg, {});
    return before - npc.Data->HP.Cur;
  }
};

TEST_F(LandTroops, EachDealsItsOwnDamage) {
  Seen tried;
  for (const TroopCase& troop : TroopCases) {
    Seen afar = Attack(troop.id, 4, troop.afar);
    afar.erase("120 DownArmor");  // twice in a row
    EXPECT_EQ(afar, troop.afar) << troop.id;
    if (!troop.close.empty()) {
      EXPECT_EQ(Attack(troop.id, 0.25f, troop.close), troop.close) << troop.id;
    }
    tried.insert(LandNpcManager::GetTroopRes(troop.id));
  }
  for (auto* table : {&KeldConfig::KXLandSoldierCfg, &KeldConfig::KXLandMonsterCfg})
    for (auto& [id, row] : *table) EXPECT_TRUE(tried.count(LandNpcManager::GetTroopRes(id))) << id;
}

TEST_F(LandTroops, GradesShareTheirClassAndUnknownIdsMakeNobody) {
  Field();
  for (auto& [id, row] : KeldConfig::KXLandSoldierCfg)
    if (KeldConfig::KXLandSoldierCfg.Has(row.Str("next"))) {
      EXPECT_EQ(LandNpcManager::GetTroopRes(id), LandNpcManager::GetTroopRes(row.Str("next"))) << id;
    }
  EXPECT_TRUE(dynamic_cast<LandSailor_Knight*>(&Troop("s0086", Friend, {})));
  EXPECT_FALSE(LandNpcManager::CreateTroop("0", "lm0019", 1, {}, true, {}));
  EXPECT_FALSE(LandNpcManager::CreateTroop("0", "s999", 1, {}, true, {}));
  EXPECT_THAT(LogErrors(), testing::ElementsAre("npc 没有初始化：lm0019", "没有处理这个npc id：s999",
                                                "npc 没有初始化：s999"));
}

TEST_F(LandTroops, EveryEliteStrikesAndFalls) {
  Field();
  LandDummy& dummy = Dummy(Friend, {0, 0});
  Dummy(Enemy, {12, 3});
  for (auto& [id, row] : KeldConfig::KXLandEliteCfg) {
    dummy.Hits.clear();
    LandLeader& elite = Elite(id, "0", Enemy, {0.5f, 0});
    Run(1);
    EXPECT_EQ(Suffered(dummy), Seen{"100"}) << id;
    elite.Die();
  }
  Run(3);
  EXPECT_EQ(Battle().RightArmy.size(), 1u);
}

TEST_F(LandTroops, ShieldsWardOffAndLeaveNoTrace) {
  struct Case {
    const char* id;
    int melee, shot;  // of 100, while it is up
  };
  for (auto [id, melee, shot] : {Case{"s0091", 40, 40}, {"lm0008", 100, 0}, {"lm0015", 50, 50}}) {
    Field();
    LandNpcBase& npc = Troop(id, Enemy, {2.5f, 0});
    LandDummy& dummy = Dummy(Friend, {0, 0});
    Run(0.2f);
    EXPECT_EQ(Hit(npc), melee) << id;
    EXPECT_EQ(Hit(npc, LandAtkType::Range), shot) << id;
    npc.Data->SetHp(699);  // the bubble bursts below 70 %; the others last 5 seconds
    Run(0.1f);
    EXPECT_EQ(dummy.Hits.size(), id == std::string("lm0015") ? 1u : 0u) << id;
    Run(5);
    EXPECT_EQ(Hit(npc, LandAtkType::Range), 100) << id;
    EXPECT_LT(npc.GetTargetDistance(), 0.31f) << id << " has come on meanwhile";
  }
}

TEST_F(LandTroops, TheGuardTradesArmourForAttackAtHalfLife) {
  Field();
  LandNpcBase& guard = Troop("s0095", Friend, {-1, 0});
  LandDummy& dummy = Dummy(Enemy, {0, 0});
  Run(0.2f);
  EXPECT_EQ(Hit(guard), 70);
  guard.Data->SetHp(Life / 2);
  Run(2);
  EXPECT_EQ(Hit(guard), 100);
  EXPECT_EQ(Suffered(dummy), Seen{"130"});
  guard.Die();
  EXPECT_FLOAT_EQ(guard.Data->GetAtk(), Atk);
}

TEST_F(LandTroops, TheStrongmanShrugsOffOneHitAfterEveryThirdSwing) {
  Field();
  LandNpcBase& strongman = Troop("lm0007", Enemy, {0.25f, 0});
  LandDummy& dummy = Dummy(Friend, {0, 0});
  for (size_t blows = 1; blows <= 6; ++blows) {
    for (int step = 0; step < 200 && dummy.Hits.size() < blows; ++step) Loop::Steps(1);
    EXPECT_EQ(Hit(strongman), blows % 3 == 0 ? 0 : 100) << blows;
    EXPECT_EQ(Hit(strongman), 100);
    strongman.AddHp(Life);
  }
}

TEST_F(LandTroops, RidersLeapFourUnitsOnceAndUnhurt) {
  for (auto* id : {"s013", "lm0004"}) {
    Field();
    LandNpcBase& rider = Troop(id, Friend, {-2.5f, 0});
    Dummy(Enemy, {0, 0});
    while (rider.State != NpcState::OCCUPY && rider.GetPos().x < -1) Loop::Steps(1);
    const Vector2 from = rider.GetPos();
    EXPECT_NEAR(from.x, -2, 0.03f);
    int steps = 0;
    for (; rider.State == NpcState::OCCUPY && steps < 100; ++steps, Loop::Steps(1)) ASSERT_EQ(Hit(rider), 0);
    EXPECT_NEAR(steps, 50, 1);
    EXPECT_LT(Distance(rider.GetPos(), from + Vector2{4, 0}), 0.03f);
    EXPECT_EQ(Hit(rider), 100);
    Run(3);
    EXPECT_LT(rider.GetTargetDistance(), 0.31f);
  }
}

TEST_F(LandTroops, AChargingKnightIsHardToHitForThreeSeconds) {
  Field();
  LandNpcBase& knight = Troop("s0083", Friend, {-2.9f, 0});
  Dummy(Enemy, {0, 0});
  Run(2.9f);
  int missed = 0;
  for (int i = 0; i < 100; ++i, knight.AddHp(Life)) missed += Hit(knight) == 0;
  EXPECT_NEAR(missed, 50, 20);
  Run(0.14f);
  EXPECT_EQ(knight.Data->GetMissRat(), 0);
  EXPECT_NEAR(knight.GetPos().x, -2.9f + 150 * 0.036f, 0.1f);
}

TEST_F(LandTroops, AtMostThreeTornadosAndNoneIsOwedToTheNextBattle) {
  Field();
  for (int i = 0; i < 6; ++i)
    static_cast<CallWindAttack&>(*Troop("s0111", Friend, {-2, 0.1f * static_cast<float>(i)}).SkillList[0])
        .EffectRat = 1;
  Dummy(Enemy, {0, 0});
  Run(0.6f);
  EXPECT_EQ(CallWindAttack::WindCount, 3);
  Field();
  EXPECT_EQ(CallWindAttack::WindCount, 0);
}

// --- What nobody of the tables carries

TEST_F(LandTroops, SpareAttacksDoWhatTheySay) {
  using Make = std::function<Shared<LandNpcSkillBase>(LandNpcBase*)>;
  const std::pair<Make, Seen> cases[] = {
      {[](auto* host) { return MakeHeld<WolfStickAttack>(host); }, {"100", "100 DownAtk"}},
      {[](auto* host) { return MakeHeld<MasterAttack>(0.5f, 0.6f, host); }, {"100 shot", "60"}},
      {[](auto* host) { return MakeHeld<MagicExplodeAttack>(host); }, {"100", "30"}},
  };
  for (auto& [make, expected] : cases) {
    Field();
    LandLeader& elite = Elite("le11", "0", Enemy, {0.28f, 0});
    elite.SkillList = {make(&elite)};
    LandDummy& dummy = Dummy(Friend, {0, 0});
    for (int frame = 0; frame < 1500 && Suffered(dummy) != expected; ++frame) Loop::Frame(0.1f);
    EXPECT_EQ(Suffered(dummy), expected);
  }
}

TEST_F(LandTroops, TheDanceStrengthensNeighboursAndTheBiteWaitsForWounds) {
  Field();
  LandLeader &dancer = Elite("le11", "0", Enemy, {6, 0}), &biter = Elite("le12", "0", Enemy, {0.9f, 0});
  dancer.SkillList = {MakeHeld<LandEliteSKill_Dance>(&dancer)};
  biter.SkillList = {MakeHeld<LandEliteSkill_WolfBite>(&biter)};
  dancer.MoveMod->CurSp = biter.MoveMod->CurSp = 0;
  LandDummy &near = Dummy(Enemy, {6.9f, 0}), &far = Dummy(Enemy, {5, 0}), &foe = Dummy(Friend, {0, 0.1f});
  Run(6);
  EXPECT_EQ(near.Data->AtkRat, 0.5f);
  EXPECT_EQ(far.Data->AtkRat + dancer.Data->AtkRat, 0);
  Run(7);
  EXPECT_EQ(near.Data->AtkRat, 0);
  EXPECT_TRUE(foe.Hits.empty());
  biter.Data->SetHp(Life / 2 - 1);
  Run(2);
  EXPECT_EQ(foe.Data->HP.GetGap(), 300);
  EXPECT_FALSE(biter.IsInvincible);
}

}  // namespace
}  // namespace KeldSea
