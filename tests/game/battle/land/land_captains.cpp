// Every captain's skill on the real field, cast from either side: what it takes, gives and changes, whom it
// leaves alone, how long it runs, and that nothing of it stays behind.
#include <gmock/gmock.h>

#include <optional>
#include <set>

#include "battle/land/LandBattleView.h"
#include "battle/land/captainskills/LandFieldSkills.h"
#include "battle/land/captainskills/LandNpcSkillMgr.h"
#include "battle/land/captainskills/LandStrikeSkills.h"
#include "battle/land/captainskills/LandSupportSkills.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "engine/scene/Scenes.h"
#include "fixtures/land_fixture.h"

namespace KeldSea {
namespace {

class LandCaptains : public LandTest {
 protected:
  // A leader who stays where he is and does nothing but cast once; next to his foe stands a friend of his.
  void Stage(Shared<LandCapNpcSkillBase> (*make)(LandNpcBase*, const std::string&), const std::string& id,
             NpcFaction side, float gap) {
    Field();
    const NpcFaction other = side == Friend ? Enemy : Friend;
    way = side == Friend ? 1 : -1;
    caster = &Elite("le11", "0", side, {0, 0});
    caster->MoveMod = std::make_unique<MoveModCaptain>(caster, 100);
    skill = make(caster, id);
    skill->SetSkillState(SkillState::Ready);
    caster->SkillList = {skill};
    foe = &Dummy(other, {way * gap, 0});
    farFoe = &Dummy(other, {way * 9, 0});
    friendly = &Dummy(side, {way * gap, 0.1f});
    farFriend = &Dummy(side, {way * -4.1f, 0});
  }
  void Stage(const std::string& id, NpcFaction side, float gap) {
    Stage([](LandNpcBase* host,
             const std::string& id) { return LandNpcSkillMgr::GenarateSkill(id, 1000, host); },
          id, side, gap);
  }
  float SecondsOfCast() {
    for (int step = 0; step < 10 && !skill->IsOn(); ++step) Run(0.02f);
    float seconds = 0;
    for (; skill->IsOn() && seconds < 40; seconds += 0.02f) Run(0.02f);
    return seconds;
  }
  static float Value(const std::string& id) { return KeldConfig::KXLandCapSkillCfg[id].Float("value"); }
  static int CountObjects() {
    int count = 0;
    for (Object* top : Scenes::Tops())
      if (top->Name() != "ViewRoot") StagioUtils::FunctionAllChildren(top, [&](Object*) { ++count; });
    return count;
  }

  float way = 1;
  LandNpcBase* caster = nullptr;
  Shared<LandCapNpcSkillBase> skill;
  LandDummy *foe = nullptr, *farFoe = nullptr, *friendly = nullptr, *farFriend = nullptr;
};

struct HurtingSkill {
  int firstId;
  float gap, seconds;
  size_t hits;
  const char* element = "0";
  AtkEffect effect = AtkEffect::None;
  std::optional<LandBuffName> buff = {};
};

const HurtingSkill HurtingSkills[] = {
    {25, 0.5f, 0.88f, 1, "4", AtkEffect::KnockUp},                  // the dash
    {33, 2, 2.34f, 1, "1", AtkEffect::None, LandBuffName::Freeze},  // the shark
    {37, 2, 1.25f, 3, "2"},                                         // balls of lightning
    {41, 2, 1, 1},                                                  // spikes
    {45, 0.5f, 1.5f, 1, "0", AtkEffect::None, LandBuffName::Dizz},  // the leap
    {49, 2, 1.8f, 5, "2"},                                          // shells
    {53, 0.3f, 1.3f, 1},                                            // the thrust
    {57, 0.5f, 3.6f, 1, "4", AtkEffect::Knockback},                 // the storm
    {61, 0.5f, 6, 1},                                               // ice
    {65, 1, 3.3f, 1},                                               // the tornado
    {69, 2, 1.36f, 1},                                              // the bomb
    {73, 0.35f, 1.3f, 1},                                           // lightning
    {85, 0.3f, 1.25f, 1, "0", AtkEffect::None, LandBuffName::Dizz},
};

TEST_F(LandCaptains, EachHurtsTheOtherSideWithItsOwnDamageAndLeavesNothingBehind) {
  for (const HurtingSkill& one : HurtingSkills)
    for (NpcFaction side : {Friend, Enemy}) {
      const std::string id =
          "ls" + ToText(one.firstId + (side == Friend ? 0 : 3));  // lowest and highest grade
      SCOPED_TRACE(id);
      Stage(id, side, one.gap);
      const int objects = CountObjects();
      EXPECT_NEAR(SecondsOfCast(), one.seconds, 0.09f);
      Run(6);
      EXPECT_EQ(foe->Hits.size(), one.hits);
      for (auto& [lost, dmg] : foe->Hits) {
        EXPECT_NEAR(lost, Atk * Value(id), 1);
        EXPECT_EQ(dmg.Element, one.element);
        EXPECT_EQ(dmg.Effect, one.effect);
        EXPECT_EQ(dmg.Buff ? std::optional(dmg.Buff->Name) : std::nullopt, one.buff);
      }
      EXPECT_TRUE(friendly->Hits.empty() && farFoe->Hits.empty());
      EXPECT_FALSE(caster->IsInvincible);
      EXPECT_NE(caster->State, NpcState::OCCUPY);
      EXPECT_TRUE(caster->RoleObj->GetCollisionState());
      EXPECT_EQ(CountObjects(), objects);
    }
}

TEST_F(LandCaptains, NoneStartsBeyondItsReach) {
  for (auto [id, reach] : {std::pair{"ls21", 0.5f},
                           {"ls25", 0.5f},
                           {"ls29", 2},
                           {"ls33", 2},
                           {"ls37", 2},
                           {"ls41", 2},
                           {"ls45", 0.5f},
                           {"ls49", 2},
                           {"ls53", 0.3f},
                           {"ls57", 0.5f},
                           {"ls65", 1},
                           {"ls69", 2},
                           {"ls73", 0.35f},
                           {"ls81", 0.5f},
                           {"ls85", 0.3f}}) {
    Stage(id, Friend, reach + 0.01f);
    Run(0.2f);
    EXPECT_TRUE(skill->isSkillReady()) << id;
  }
}

TEST_F(LandCaptains, TheDashAndTheLeapCarryTheCaptain) {
  Stage("ls25", Enemy, 0.5f);
  SecondsOfCast();
  EXPECT_NEAR(caster->GetPos().x, -3, 0.15f);

  Stage("ls45", Friend, 0.4f);
  Run(1.26f);
  EXPECT_NEAR(caster->GetPos().y, 0.75f, 0.03f);
  EXPECT_NEAR(caster->RoleObj->GetShadow()->Pos().y, -0.3f, 1e-4f);
  Run(0.4f);
  EXPECT_EQ(caster->GetPos(), (Vector2{0.4f, 0}));
}

TEST_F(LandCaptains, MeteorsHurtAndSetFireAndStopWithTheirCaptain) {
  auto stonesThatFall = [this](float diesAt) {
    Stage("ls29", Friend, 2);
    std::set<unsigned> stones;
    for (float time = 0; time < 4; time += 0.1f) {
      if (time >= diesAt) caster->Die();
      Run(0.1f);
      for (Object* thing : Battle().battleView->GetBattleViewRoot()->Children())
        if (thing->Name() == "Metero_FallingStone") stones.insert(thing->Born());
    }
    return stones.size();
  };
  EXPECT_EQ(stonesThatFall(99), 8u);
  EXPECT_EQ(stonesThatFall(1.65f), 4u);

  Stage("ls29", Friend, 2);
  std::vector<LandDummy*> crowd;
  for (float x = 2.5f; x < 4; x += 0.7f)
    for (float y = -2; y < 3; y += 0.7f) crowd.push_back(&Dummy(Enemy, {x, y}));
  Run(9);
  std::set<int> blows, burns;
  for (LandDummy* one : crowd) {
    for (auto& hit : one->Hits) blows.insert(static_cast<int>(std::lround(hit.dmg.Atk)));
    burns.insert(one->Ticks.begin(), one->Ticks.end());
  }
  EXPECT_THAT(blows, testing::ElementsAre(0, std::lround(Atk * Value("ls29"))));
  EXPECT_THAT(burns, testing::Contains(20));
  EXPECT_TRUE(friendly->Hits.empty());
}

TEST_F(LandCaptains, WhatTheyHaveSentGoesWithTheBattle) {
  for (auto [id, sent] : {std::pair{"ls33", 1.1f}, {"ls1", 0.5f}, {"ls5", 0.5f}}) {
    SCOPED_TRACE(id);
    Stage(id, Friend, 2);
    Run(sent);
    EXPECT_TRUE(skill->IsOn());
    ClearLogErrors();
    Battle().Kill();
    Run(2);
    EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
  }
}

TEST_F(LandCaptains, BuffsReachWhomTheyShouldAndAreTakenBack) {
  struct Case {
    const char* id;
    float LandNpcData::* ratio;
    float self, near, far, foe;  // times the skill's value
    float lasts;
  };
  constexpr auto atk = &LandNpcData::AtkRat, armour = &LandNpcData::ArmorRat;
  for (const Case& one : {Case{"ls1", armour, 1, 1, 1, 0, 30},
                          {"ls77", atk, 1, 1, 1, 0, 30},
                          {"ls13", armour, 1, 1, 0, 0, 8},
                          {"ls17", atk, 1, 1, 0, 0, 8},
                          {"ls21", atk, 0, 0, 0, -1, 8},
                          {"ls81", armour, 0, 0, 0, -1, 8}})
    for (NpcFaction side : {Friend, Enemy}) {
      SCOPED_TRACE(one.id);
      Stage(one.id, side, 0.5f);
      auto expect = [&](float value) {
        for (auto [npc, share] : {std::pair<LandNpcBase*, float>{caster, one.self},
                                  {friendly, one.near},
                                  {farFriend, one.far},
                                  {foe, one.foe},
                                  {farFoe, 0}})
          EXPECT_NEAR((*npc->Data).*one.ratio, share * value, 1e-5f);
      };
      Run(0.7f);
      expect(0);
      Run(one.lasts);
      expect(Value(one.id));
      Run(0.5f);
      expect(0);
      EXPECT_FALSE(skill->IsOn() || caster->IsInvincible);
    }
}

TEST_F(LandCaptains, SoupHealsThoseNearHimAndNeverBeyondFullLife) {
  Stage("ls9", Friend, 4.5f);
  friendly->SetPos({0, 3.4f});
  for (LandDummy* one : {friendly, farFriend, foe}) one->Data->SetHp(1);
  caster->Data->SetHp(Life - 1);
  EXPECT_NEAR(SecondsOfCast(), 1, 0.05f);
  EXPECT_NEAR(friendly->Data->HP.Cur, 1 + LandDummy::Life * Value("ls9"), 1);
  EXPECT_EQ(caster->Data->HP.Cur, Life);
  EXPECT_EQ(farFriend->Data->HP.Cur + foe->Data->HP.Cur, 2);
}

TEST_F(LandCaptains, TheGuardKeepsHarmOffThoseNearHimForItsSeconds) {
  Stage("ls5", Friend, 1);
  auto isHurt = [](LandDummy* one) {
    one->OnHit({50, NpcAtkType::None, Enemy, AtkEffect::None}, {});
    return one->Hits.back().lost > 0;
  };
  Run(1.1f);
  EXPECT_TRUE(isHurt(friendly));
  Run(Value("ls5"));
  EXPECT_FALSE(isHurt(friendly));
  EXPECT_TRUE(caster->IsInvincible && isHurt(farFriend) && isHurt(foe));
  Run(0.2f);
  EXPECT_TRUE(isHurt(friendly));
  EXPECT_FALSE(caster->IsInvincible || skill->IsOn());
}

TEST_F(LandCaptains, IceGivesItsArmourBackOnceWheneverItsCaptainFalls) {
  for (float diesAt : {0.5f, 3.0f, 7.0f}) {
    Stage("ls61", Friend, 1);
    Run(diesAt);
    EXPECT_NEAR(caster->Data->ArmorRat, diesAt == 3 ? 0.3f : 0, 1e-5f);
    caster->Die();
    Run(7);
    EXPECT_NEAR(caster->Data->ArmorRat, 0, 1e-5f) << diesAt;
  }
}

TEST_F(LandCaptains, ACaptainWhoFallsWhileHeCastsEndsHisSkillAndVanishes) {
  for (int first = 1; first <= 85; first += 4)
    for (float diesAt : {0.1f, 1.1f}) {
      Stage("ls" + ToText(first), Enemy, 0.3f);
      Run(diesAt);
      caster->Die();
      EXPECT_FALSE(skill->IsOn()) << first;
      Run(3);
      EXPECT_TRUE(caster->IsDeleted()) << first;
    }
  EXPECT_FALSE(LandNpcSkillMgr::GenarateSkill("ls89", 1, caster));
}

template <class Skill>
Shared<LandCapNpcSkillBase> Twice(LandNpcBase* host, const std::string&) {
  return MakeHeld<Skill>(host, 1000, 2);
}

TEST_F(LandCaptains, ThoseThatNobodyLearnsWorkToo) {
  for (auto make : {Twice<LandCapSkill_Bomb>, Twice<LandCapSkill_EggTime>}) {
    Stage(make, "", Friend, 0.5f);
    EXPECT_LT(SecondsOfCast(), 3.5f);
    Run(0.5f);
    ASSERT_EQ(foe->Hits.size(), 1u);
    EXPECT_EQ(foe->Hits[0].lost, 2 * Atk);
  }
  Stage(
      [](LandNpcBase* host, const std::string&) -> Shared<LandCapNpcSkillBase> {
        return MakeHeld<LandCapSkill_Stabing>(host);
      },
      "", Friend, 0.5f);
  EXPECT_NEAR(SecondsOfCast(), 1.5f, 0.05f);
  ASSERT_GT(foe->Hits.size(), 1u);
  EXPECT_EQ(foe->Hits[0].lost, 10);
}

}  // namespace
}  // namespace KeldSea
