// Sea monsters: their parts, whom they go for, and what their attacks do.
#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "battle/sea/monsters/KeldMonster_Dragon.h"
#include "battle/sea/monsters/KeldMonster_GoldFish.h"
#include "battle/sea/monsters/KeldMonster_Hydrophis.h"
#include "battle/sea/monsters/KeldMonster_Octopus.h"
#include "battle/sea/monsters/KeldMonster_Puffer.h"
#include "battle/sea/monsters/KeldMonster_Whale.h"
#include "battle/sea/units/KeldBuffData.h"
#include "core/views/Wound.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "fixtures/battle_arena.h"
#include "game/fleet/KeldFleetCaculator.h"

namespace KeldSea {

class BattleMonsters : public BattleArena {
 protected:
  template <class T = KeldMonsterUnit>
  T* Meet(const std::string& mid, Vector2 place = {14, 10}) {
    SeaBattleMonsterData record(5, KeldConfig::KXNpcFleetCfg["2"]["4101"]);
    record.MId = mid;
    auto& data = *record.Data;
    data.fAtk = 100, data.kper = 0, data.MaxSta = data.CurSta = 1003, data.MaxSn = data.CurSn = 400,
    data.Amor = 0;
    auto monster =
        KeldMonsterMgr::CreateBattleMonster(record, place, KeldBattleMain::BattleRect, ShipFaction::Enemy);
    foe->SetPos({28, 28});  // keeps the battle going
    if (!monster) return nullptr;
    for (auto& part : monster->GetAllParts()) battle->EnemyNpcList.push_back(part);
    return dynamic_cast<T*>(monster.get());
  }
  template <class T>
  static std::vector<T*> All() {
    std::vector<T*> found;
    for (Object* object : Scenes::Tops())
      for (T* one : object->GetAllBelow<T>()) found.push_back(one);
    return found;
  }
  static void Kill(KeldBattleNpcBase& unit) { unit.OnHit(KeldDmgData(2.0f * Much, 0, 0, 0)); }
};

TEST_F(BattleMonsters, IdsNameTheKindAndItsLimbs) {
  struct {
    const char *id, *body;
    size_t units;
  } cases[] = {{"Dra", "MonsterDragon", 1}, {"GF", "MonsterGoldFish", 1}, {"Puf", "MonsterPuffer", 1},
               {"Wha", "MonsterWhale", 1},  {"Oct_0", "Octopus", 1},      {"Oct_4", "Octopus", 5},
               {"Oct_6", "Octopus", 7},     {"Hyd_0", "Hydrophis", 1},    {"Hyd_4", "Hydrophis", 5},
               {"Hyd_6", "Hydrophis", 7}};
  for (auto& c : cases) {
    auto* monster = Meet(c.id);
    ASSERT_TRUE(monster) << c.id;
    EXPECT_EQ(monster->GetAllParts().size(), c.units) << c.id;
    EXPECT_EQ(monster->View->object()->Name(), c.body) << c.id;
    EXPECT_EQ(monster->GetMainViewObj()->object()->Tag(), "enemy") << c.id;
  }
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
  EXPECT_FALSE(Meet("Cat"));
  EXPECT_EQ(LogErrorCount(), 1);
}

TEST_F(BattleMonsters, EachHurtsAndCanBeBeaten) {
  for (const char* id : {"Dra", "GF", "Puf", "Wha", "Oct_4", "Hyd_4"}) {
    auto* monster = Meet(id, {14, 12});
    me->SetPos({12, 10});
    me->myData->CurSta = Much;
    me->BuffDic.Clear();
    Seconds(25);
    EXPECT_GT(Lost(*me), 0) << id;
    for (auto& part : monster->GetAllParts()) {
      part->AddBuff({KeldBuffName::Fire, 2, 1});
      part->AddBuff({KeldBuffName::Slow, 2, 0});
    }
    Seconds(3);
    for (auto& part : monster->GetAllParts()) EXPECT_TRUE(part->BuffIcons.Empty()) << id;
    Kill(*monster);
    EXPECT_FALSE(monster->IsAlive) << id;
    Seconds(4);
    EXPECT_FALSE(monster->View) << id << " has gone down";
  }
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
}

TEST_F(BattleMonsters, WhatHasLostMuchShowsItsWounds) {
  for (const char* id : {"Dra", "GF", "Puf", "Wha", "Oct_0", "Hyd_0"}) {
    auto* monster = Meet(id);
    for (auto [loss, wounds] : {std::pair{200, 0}, {200, 1}, {300, 2}}) {
      monster->LossSta(loss);
      int seen = 0;
      for (const auto* wound : monster->View->object()->GetAllBelow<Wound>())
        seen += wound->object()->ActiveSelf();
      EXPECT_EQ(seen, wounds) << id;
    }
  }
}

// A weapon that does nothing would hide behind the monster's other one.
TEST_F(BattleMonsters, EachSkillHurtsByItself) {
  for (const char* id : {"Dra", "GF", "Puf", "Wha", "Oct_0"})
    for (size_t which = 0, count = 1; which < count; ++which) {
      TearDown();
      SetUp();
      auto* monster = Meet(id, {14, 12});
      count = monster->SkillList.size();
      const auto all = monster->SkillList;
      monster->SkillList = {all[which]};
      me->SetPos({11, 12});
      for (int second = 0; second < 40 && Lost(*me) == 0; ++second) Seconds(1);
      EXPECT_GT(Lost(*me), 0) << id << " " << which;
      monster->SkillList = all;
    }
}

TEST_F(BattleMonsters, TheyStayInTheirWatersAndLookAtTheirPrey) {
  for (const char* id : {"Dra", "GF"}) {
    SCOPED_TRACE(id);
    auto* monster = Meet(id);
    monster->SkillList.clear();  // it cannot turn while it uses them
    monster->SetPos({-3, 99});
    EXPECT_EQ(monster->GetPos(), (Vector2{0, 28.4f}));
    monster->SetPos({14, 10});
    me->SetPos({10, 10});
    Seconds(0.1f);
    EXPECT_FALSE(monster->View->IsFlip);
    me->SetPos({14, 12});
    Seconds(0.1f);
    EXPECT_TRUE(monster->View->IsFlip) << "straight above counts as right";
    EXPECT_EQ(monster->GetPos(), (Vector2{14, 10}));
  }
}

TEST_F(BattleMonsters, TentaclesShareTheDurabilityAndOutliveTheOctopus) {
  auto* octopus = Meet<KeldMonster_Octopus>("Oct_4", {14, 14});
  auto& arms = octopus->Tentacles;
  EXPECT_EQ(arms[0]->GetPos(), (Vector2{11, 14}));
  EXPECT_EQ(arms[1]->GetPos(), (Vector2{12, 11.5f}));
  EXPECT_EQ(arms[0]->myData->MaxSta, 250);
  EXPECT_EQ(arms[0]->myData->MaxSn, 250);
  me->SetPos({11, 12});
  Seconds(1.2f);
  EXPECT_EQ(Lost(*me) % 100, 0);
  EXPECT_GE(Lost(*me), 100) << "lashed";
  Kill(*arms[2]);
  EXPECT_EQ(octopus->GetAllParts().size(), 4u);
  EXPECT_TRUE(octopus->IsAlive);
  Kill(*octopus);
  Vector2 place = arms[3]->GetPos();
  Seconds(2);
  EXPECT_TRUE(arms[3]->IsAlive);
  EXPECT_FALSE(arms[3]->GetPos() == place) << "still after its prey";
}

TEST_F(BattleMonsters, AVolleyOfBubblesIsSevenAllRound) {
  me->SetPos({2, 2});
  Meet("Oct_0", {20, 20});
  Seconds(5.9f);
  auto bubbles = All<KeldBubBullet>();
  ASSERT_EQ(bubbles.size(), 7u);
  for (size_t i = 1; i < bubbles.size(); ++i)
    EXPECT_NEAR(Dot(bubbles[i]->TargetDir, bubbles[i - 1]->TargetDir), 0.7071f, 1e-3f);
  Seconds(5.8f);
  EXPECT_EQ(All<KeldBubBullet>().size(), 7u) << "the first have burst, the next volley flies";
}

TEST_F(BattleMonsters, TheSerpentHurriesAfterAWhileAndBitesWhereItsPreyWas) {
  auto* serpent = Meet<KeldMonster_Hydrophis>("Hyd_0", {25, 10});
  me->SetPos({3, 10});
  Seconds(4);
  float x = serpent->GetPos().x;
  Loop::Steps(10);
  EXPECT_NEAR(x - serpent->GetPos().x, 0.16f, 0.02f);
  Seconds(1.5f);
  x = serpent->GetPos().x;
  Loop::Steps(10);
  EXPECT_NEAR(x - serpent->GetPos().x, 0.48f, 0.05f);
  serpent->ChangeSpeed(0.5f);
  x = serpent->GetPos().x;
  Loop::Steps(10);
  EXPECT_NEAR(x - serpent->GetPos().x, 0.24f, 0.03f);

  me->SetPos(serpent->GetPos() - Vector2{1.9f, 0});
  Loop::Steps(2);
  EXPECT_FALSE(serpent->CanAttack);
  EXPECT_FLOAT_EQ(serpent->bodySpeed, KeldMonster_Hydrophis::Speed);
  me->SetPos({3, 20});
  x = serpent->GetPos().x;
  Seconds(1);
  EXPECT_EQ(Lost(*me), 0) << "escaped";
  EXPECT_EQ(serpent->GetPos().x, x) << "it rests after a bite";
  me->SetPos(serpent->GetPos() - Vector2{1.9f, 0});
  Seconds(3);
  EXPECT_EQ(Lost(*me), 100);
}

TEST_F(BattleMonsters, ACloudStrikesAndFlees) {
  auto* serpent = Meet<KeldMonster_Hydrophis>("Hyd_4", {14, 24});
  auto& cloud = *serpent->ThunderClouds[1];
  me->SetPos({10, 5});
  for (auto& other : serpent->ThunderClouds)
    if (other.get() != &cloud) Kill(*other);
  cloud.SetPos({12, 5});
  Seconds(0.6f);
  EXPECT_EQ(Lost(*me), 100);
  float near = Distance(cloud.GetPos(), me->GetPos());
  Seconds(2.5f);
  EXPECT_GT(Distance(cloud.GetPos(), me->GetPos()), near);
  EXPECT_EQ(Lost(*me), 100);
}

TEST_F(BattleMonsters, ThePufferOpensWithSixSpikes) {
  Meet("Puf", {20, 20});
  me->SetPos({4, 4});
  Seconds(0.7f);
  EXPECT_EQ(All<IceBullet>().size(), 6u);
  Seconds(5);
  EXPECT_TRUE(All<PufferBubble>().empty()) << "busy for five seconds";
  Seconds(1.2f);
  EXPECT_EQ(All<PufferBubble>().size(), 1u);
}

TEST_F(BattleMonsters, ABubbleHurtsTheShipThatItCatches) {
  Meet("Puf")->SkillList[0]->State = SkillState::On;  // no spikes
  for (int step = 0; step < 600 && Lost(*me) == 0; ++step) Loop::Steps(1);
  EXPECT_EQ(Lost(*me), 160);
  EXPECT_TRUE(All<IceBullet>().empty());
}

TEST_F(BattleMonsters, TheWhaleSingsToEverybodyAndRainsStones) {
  auto* whale = Meet("Wha", {20, 20});
  auto* far = Add({2, 26}, ShipFaction::Friend);
  whale->SkillList[0]->SkillCD = 1000;
  Seconds(18.6f);
  for (auto* ship : {me, far}) {
    EXPECT_EQ(Lost(*ship), 180);
    EXPECT_EQ(ship->State, BattleNPCState::Occupy);
  }
  whale->SkillList[0]->SkillCD = 0;
  Seconds(1);
  whale->SkillList[0]->SkillCD = 1000;
  Seconds(1);
  std::vector<Ref<EruptionBullet>> seen;
  for (int step = 0; step < 90; ++step, Loop::Steps(1))
    for (auto* stone : All<EruptionBullet>())
      if (std::find(seen.begin(), seen.end(), stone) == seen.end()) seen.push_back(stone);
  EXPECT_EQ(seen.size(), 8u);
  Seconds(2);
  EXPECT_TRUE(me->BuffDic.Has(KeldBuffName::Fire) || far->BuffDic.Has(KeldBuffName::Fire));
}

TEST_F(BattleMonsters, WaterspoutsDrawInAndLightningBallsFollow) {
  me->SetPos({8, 10});
  auto data = std::make_shared<KeldDmgData>(100.0f, 0.0f, 0, 0.0f);
  auto* wind = FishWind::CreatMe({9.4f, 10}, {1, 0}, data, ShipFaction::Enemy);
  Loop::Steps(3);
  EXPECT_GT(me->GetPos().x, 8.01f);
  me->SetPos(wind->GetPos());
  Seconds(1.1f);
  EXPECT_EQ(Lost(*me), 100);
  Seconds(11);
  EXPECT_TRUE(All<FishWind>().empty());

  int before = Lost(*me);
  me->SetPos({8, 10});
  LightingBubble::CreatMe({9.2f, 10}, data, ShipFaction::Enemy);
  Seconds(1.1f);
  EXPECT_EQ(Lost(*me), before + 100);
  Seconds(8);
  EXPECT_TRUE(All<LightingBubble>().empty());
}

TEST_F(BattleMonsters, TheDragonsEyesBurnTheNearest) {
  auto* dragon = Meet("Dra", {14, 14});
  auto& skill = static_cast<DragonSkill_Laser&>(*dragon->SkillList[1]);
  dragon->SkillList[0]->SkillCD = 1000;
  auto *near = Add({14, 10}, ShipFaction::Friend), *far = Add({2, 26}, ShipFaction::Friend);
  me->SetPos({2, 2});
  EXPECT_EQ(skill.Lasers[0]->GetPos(), (Vector2{15.5f, 14}));
  Loop::Steps(90);
  EXPECT_NEAR(skill.Lasers[0]->GetPos().y, 12.5f, 0.01f) << "a quarter, clockwise";
  Seconds(9.5f);
  EXPECT_GE(Lost(*near), 60);
  EXPECT_LE(Lost(*near), 240);
  EXPECT_EQ(Lost(*me) + Lost(*far), 0);
  Kill(*dragon);
  Seconds(0.1f);
  EXPECT_TRUE(All<DragonLaser>().empty());
}

// Also while it still rises far from the ships.
TEST_F(BattleTest, AMonsterIsInThePictureFromTheFirstMoment) {
  const KeldBattleMain& battle = Begin("mo11", 5);
  Loop::Frame();
  Loop::Frame();
  const Vector2 half = Camera::Main()->Extent() / 2;
  const Vector2 away = battle.EnemyNpcList.front()->GetPos() - battle.BattleCamera->GetPos();
  EXPECT_LT(std::abs(away.x), half.x);
  EXPECT_LT(std::abs(away.y), half.y);
}

// Two small ships beat the first monsters within the time. The first boat alone beats that of the story, with
// nobody at the skills, but no dragon.
TEST_F(BattleTest, TheFirstMonstersCanBeBeaten) {
  EXPECT_TRUE(Play("4101", 2, 1, false).won);
  TearDown();
  SetUp();
  for (const char* id : {"mo11", "mo12", "4101"}) {
    Join("2201", 2, "e1001", "8002");
    Fight fight = Play(id, 2, 1);
    EXPECT_TRUE(fight.won) << id;
    EXPECT_GT(fight.lost, 5) << id;
    TearDown();
    SetUp();
  }
  EXPECT_FALSE(Play("mo62", 15, 1).won);
}

// What the lookout calls weak is beaten with nobody at the skills, also when it has many arms.
TEST_F(BattleTest, AMonsterThatIsCalledWeakIsWeak) {
  struct Case {
    const char* monster;
    int level, shipLevel, captainLevel;
  };
  for (auto& c : {Case{"mo71", 18, 13, 28}, {"mo82", 22, 17, 31}}) {
    for (const char* captain : {"8001", "8002", "8003", "8004", "8005", "8006"})
      Join("2110", c.shipLevel, "e1004+e3004", captain, c.captainLevel);
    const float foe = KeldBattleCalculator::GetMonsterAllPower("6", c.monster, c.level);
    EXPECT_EQ(KeldSeaBattleTools::GetBattlePowerHint(KeldFleetCaculator::CalculateFleetPower(Fleet()),
                                                     CutToInt(foe)),
              "羸弱的敌人");
    EXPECT_TRUE(Play(c.monster, c.level, 1, false).won) << c.monster;
    TearDown();
    SetUp();
  }
}

}  // namespace KeldSea
