// What all fighters have in common: targets, hits, buffs, walking, and the leaders' skills and bars.
#include "battle/land/fighters/LandBuffs.h"
#include "battle/land/ui/LandHpBarWeidget.h"
#include "battle/land/views/LandRoleView.h"
#include "fixtures/land_fixture.h"
#include "game/fleet/KeldElementCalculator.h"

namespace KeldSea {
namespace {

class LandFighters : public LandTest {
 protected:
  void SetUp() override {
    LandTest::SetUp();
    Field();
  }
  static LandDmgData Blow(float atk, AtkEffect effect = AtkEffect::None) {
    return {atk, NpcAtkType::None, Friend, effect};
  }
  LandDummy& Alone() {
    Dummy(Friend, {-10, 0});
    return Dummy(Enemy, {0, 0});
  }
};

TEST_F(LandFighters, PreferTheirEqualsUnlessOnlyTheOtherRankIsNear) {
  LandDummy &chooser = Dummy(Friend, {0, 0}), &soldier = Dummy(Enemy, {}), &chief = Dummy(Enemy, {});
  chief.NpcClass = LandNpcClass::leader;
  struct Case {
    LandNpcClass rank;
    float toSoldier, toLeader;
    bool takesLeader;
  };
  using enum LandNpcClass;
  for (auto one : {Case{nobody, 1.9f, 1, false},
                   {nobody, 2, 1, true},
                   {nobody, 5, 2, false},
                   {leader, 1, 1.9f, true},
                   {leader, 1.9f, 2, false},
                   {leader, 2, 5, true}}) {
    chooser.NpcClass = one.rank;
    soldier.SetPos({one.toSoldier, 0});
    chief.SetPos({-one.toLeader, 0});
    EXPECT_EQ(chooser.ChooseClosetEnemy(LandTargets(Battle().RightArmy)) == &chief, one.takesLeader)
        << one.toSoldier << " " << one.toLeader;
  }
}

TEST_F(LandFighters, TheShortSearchFindsWhomTheLongOneFinds) {
  auto anywhere = [] {
    return Vector2{Random::Game().Range(-3.0f, 3.0f), Random::Game().Range(-2.5f, 3.0f)};
  };
  for (int i = 0; i < 40; ++i) Dummy(Enemy, anywhere());
  const LandTargets targets(Battle().RightArmy);
  for (LandNpcBase* victim : Battle().RightArmy) {
    const Vector2 from = anywhere() * 2;
    float least = TargetStruct::Nowhere;
    for (LandNpcBase* npc : Battle().RightArmy)
      if (npc->IsAlive) least = std::min(least, Distance(npc->GetPos(), from));
    EXPECT_EQ(targets.NearestSoldier(from).dis, least);
    victim->Die();
  }
  EXPECT_FALSE(targets.NearestSoldier({}).npc);
}

TEST_F(LandFighters, KeepTheirTargetWhileTheyStrike) {
  LandNpcBase& foot = Troop("s001", Friend, {0, 0});
  LandDummy& first = Dummy(Enemy, {0.29f, 0});
  Run(1);
  LandDummy& nearer = Dummy(Enemy, {-0.1f, 0});
  Run(2);
  EXPECT_TRUE(nearer.Hits.empty());
  first.Die();
  Run(2);
  EXPECT_FALSE(nearer.Hits.empty());
  EXPECT_EQ(foot.GetFaceDir().x, -1);
  EXPECT_TRUE(first.IsDeleted());
  EXPECT_FALSE(first.ChangeState(NpcState::NONE));
}

TEST_F(LandFighters, WardsComeInTheirOrder) {
  LandDummy& npc = Alone();
  npc.AddBuff({LandBuffName::ImmuneOne, 0, 0, 0});
  npc.SetInvincible(true);
  npc.OnHit(Blow(10), {});
  npc.OnBuffHit(Blow(10));
  npc.SetInvincible(false);
  npc.OnBuffHit(Blow(7.9f));
  Run(5);
  EXPECT_TRUE(npc.IsImmuneOne);
  npc.OnHit(Blow(10), {});
  npc.AddBuff({LandBuffName::ImmuneOne, 0, 0, 0});  // before the used one has left
  Run(0.1f);
  npc.OnHit(Blow(10), {});
  EXPECT_EQ(npc.Data->HP.GetGap(), 7);
  npc.Data->ChangeArmorRat(0.5f);
  npc.OnHit(Blow(2.5f, AtkEffect::RealDmg), {});
  EXPECT_EQ(npc.Data->HP.GetGap(), 9);
}

TEST_F(LandFighters, TheMarkOfAnElementMakesTheNextHitHarder) {
  LandDummy& npc = Alone();
  auto& [mark, next] = *KeldElementCalculator::ElementRelation.begin();
  for (auto& element : {mark, next, next}) {
    LandDmgData dmg = Blow(100);
    dmg.SetElement(element);
    npc.OnHit(dmg, {});
  }
  EXPECT_EQ(npc.Hits[1].lost, 150);
  EXPECT_EQ(npc.Hits[2].lost, 100);
}

TEST_F(LandFighters, RatiosAreShiftedOnceAndShiftedBack) {
  LandDummy& npc = Alone();
  struct Case {
    LandBuffName name;
    float LandNpcData::* ratio;
    float sign;
  };
  using enum LandBuffName;
  for (auto [name, ratio, sign] : {Case{Slow, &LandNpcData::SpRat, -1},
                                   {LandBuffName::Atk, &LandNpcData::AtkRat, 1},
                                   {DownAtk, &LandNpcData::AtkRat, -1},
                                   {Armor, &LandNpcData::ArmorRat, 1},
                                   {DownArmor, &LandNpcData::ArmorRat, -1}}) {
    const float before = *npc.Data.*ratio;
    npc.AddBuff({name, 1, 0.5f * sign, 0});
    Run(0.8f);
    npc.AddBuff({name, 1, 0.25f, 0});
    Run(0.8f);
    EXPECT_EQ(*npc.Data.*ratio, before + 0.25f * sign) << LandBuffMgr::NameOf(name);
    Run(0.3f);
    EXPECT_EQ(*npc.Data.*ratio, before) << LandBuffMgr::NameOf(name);
    EXPECT_TRUE(npc.BuffDic.Empty());
  }
  ExpectFault("没有处理这个buffFast");
  npc.AddBuff({Fast, 1, 1, 0});
}

TEST_F(LandFighters, FireTicksTwiceInThreeSecondsAndCanKill) {
  LandDummy& npc = Alone();
  npc.AddBuff({LandBuffName::Fire, 3, 0, 12});
  Run(5);
  EXPECT_EQ(npc.Ticks, (std::vector{12, 12}));
  npc.AddBuff({LandBuffName::Atk, 9, 0.5f, 0});
  npc.AddBuff({LandBuffName::Bleed, 1, 0, LandDummy::Life});  // ticks in the step in which it ends
  Run(1.2f);
  EXPECT_FALSE(npc.IsAlive);
  EXPECT_EQ(npc.Data->AtkRat, 0);
  EXPECT_EQ(LogErrorCount(), 0);
}

TEST_F(LandFighters, TheHeldNeitherWalkNorStrike) {
  LandDummy& foe = Dummy(Enemy, {0, 0});
  for (auto name : {LandBuffName::Dizz, LandBuffName::Freeze}) {
    foe.Hits.clear();
    LandNpcBase& archer = Troop("s005", Friend, {-0.2f, 0});  // would change weapons at once
    archer.AddBuff({name, 2, 0, 0});
    Run(1.9f);
    EXPECT_TRUE(foe.Hits.empty());
    Run(0.6f);
    EXPECT_EQ(foe.Hits.size(), 1u);
    Dummy(Friend, {-10, 0});
    archer.Die();
  }
}

TEST_F(LandFighters, AreThrownAboutButStayOnTheField) {
  LandDummy& npc = Alone();
  npc.OnHit(Blow(1, AtkEffect::Knockback), {-1, 0});
  Run(0.5f);
  EXPECT_NEAR(npc.GetPos().x, 0.4275f, 0.001f);
  npc.SetPos({12.5f, 0});
  npc.OnHit(Blow(1, AtkEffect::KnockUp), {0, 0});
  Run(0.3f);
  npc.OnHit(Blow(1, AtkEffect::KnockUp), {0, 0});
  EXPECT_EQ(npc.State, NpcState::OCCUPY);
  EXPECT_NEAR(npc.GetPos().y, 1.2f, 0.25f);
  Run(0.34f);
  EXPECT_NE(npc.State, NpcState::OCCUPY);
  EXPECT_EQ(npc.GetPos().x, 13);
  EXPECT_NEAR(npc.GetPos().y, 0, 0.5f);
}

TEST_F(LandFighters, WalkAtTheirRateAndOnlySoldiersStepAside) {
  LandDummy& foe = Dummy(Enemy, {10, 0});
  LandNpcBase &foot = Troop("s001", Friend, {0, 0}), &knight = Troop("s0083", Friend, {-5, 0});
  knight.Data->ChangeSpeedRat(-5);
  Loop::Steps(50);
  EXPECT_NEAR(foot.GetPos().x, 1.2f, 0.001f);
  EXPECT_NEAR(knight.GetPos().x, -4.88f, 0.001f);
  knight.MoveMod->OnMoveCollision(foot);
  foot.MoveMod->OnMoveCollision(foe);
  EXPECT_EQ(knight.MoveMod->OffsetDir + foot.MoveMod->OffsetDir, Vector2{});
  Dummy(Friend, foot.GetPos() - Vector2{0, 0.05f});
  Loop::Steps(3);
  EXPECT_NEAR(foot.GetPos().y, 1.6f * 0.024f, 0.001f);
}

TEST_F(LandFighters, SkirmishersKeepTheirDistance) {
  Dummy(Enemy, {0, 0});
  LandNpcBase& npc = Troop("s001", Friend, {-4, 0});
  npc.MoveMod = std::make_unique<MoveModRangSailor>(&npc, 2, 1);
  Run(3);
  for (int i = 0; i < 20; ++i, Run(0.2f)) EXPECT_NEAR(npc.GetTargetDistance(), 1.5f, 0.6f);
}

TEST_F(LandFighters, OneWhoKeepsLevelClosesTheHeightFirstAndBacksOffFlat) {
  Dummy(Enemy, {0, 0});
  LandNpcBase& npc = Troop("s001", Friend, {-2, 1});
  MoveModRangYLimitSailor walk(&npc, 2, 0.45f, 0.1f);
  npc.SetTarget(Battle().RightArmy[0]);
  walk.ChangeMoveState(MoveState::PURSUE);
  walk.MoveStateUpdate();
  EXPECT_NEAR(Distance(walk.Dir, Vector2{2, -2}.Unit()), 0, 1e-4f);
  npc.SetPos({-0.3f, 0.2f});
  walk.MoveStateUpdate();
  walk.MoveStateUpdate();
  EXPECT_EQ(walk.mState, MoveState::AWAY);
  EXPECT_NEAR(Distance(walk.Dir, {-1, 0}), 0, 1e-4f);
}

TEST_F(LandFighters, ACaptainCastsOnRequestAndAnEliteAfterOneCooldown) {
  LandDummy& foe = Dummy(Enemy, {0.25f, 0});
  auto& captain = static_cast<LandNpcCaptain&>(PutPlain(
      LandNpcManager::CreateCaptain("8003", {}, false, LandBattleMain::BattleRect), Friend));  // not owned
  Run(3);
  EXPECT_TRUE(captain.CapSkill->isSkillReady());
  const float cost = static_cast<float>(captain.CapSkill->Pow);
  EXPECT_FALSE(captain.CastCapSkill(cost - 1));
  EXPECT_TRUE(captain.CastCapSkill(cost));
  Run(3);
  const int hard = RoundToInt(Atk * KeldConfig::KXLandCapSkillCfg[captain.SkillId].Float("value"));
  EXPECT_EQ(std::ranges::count(foe.Hits, hard, &LandDummy::Hit::lost), 1);

  LandLeader& elite = Elite("le11", captain.SkillId, Friend, {0.5f, 0});
  Run(elite.CapSkill->SkillCD - 0.1f);
  EXPECT_EQ(elite.CapSkill->State, SkillState::NotReady);
  Run(3);
  EXPECT_EQ(std::ranges::count(foe.Hits, hard, &LandDummy::Hit::lost), 2);
}

TEST_F(LandFighters, ALeadersBarFollowsHitsFireAndHealing) {
  LandLeader& elite = Elite("le11", "0", Enemy, {});
  auto bar = [&] { return elite.HpBar->object()->Find<Image>("Bar/HPBar")->Fill(); };
  elite.OnHit(Blow(200), {});
  EXPECT_FLOAT_EQ(bar(), 0.8f);
  elite.OnBuffHit(Blow(300));
  EXPECT_FLOAT_EQ(bar(), 0.5f);
  elite.AddHp(100);
  EXPECT_FLOAT_EQ(bar(), 0.6f);
}

}  // namespace
}  // namespace KeldSea
