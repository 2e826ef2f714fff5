// Every cannon, captain's skill and monster of the first mode does its own damage, on the real battle.
#include <numeric>

#include "firstmode/battle/shells/Bullets.h"
#include "firstmode/world/GameUtils.h"
#include "fixtures/first_battle.h"

using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class FirstArms : public FirstBattle {
 protected:
  // Guns of 100 in all and a ram of 10.
  static void Arm(BattleShip& ship) {
    ship.myData->RoomCannonAtks = {{60, 40}};
    ship.myData->CannonCount = 2;
    ship.myData->mAtk = 10;
    ship.myData->fAtkRat = ship.myData->rangeRat = 0;
  }
  static SkillBase& Mount(const std::string& gear, const std::string& slot) {
    Me().SkillList = {CannonData(slot, GameConfig::EquipCannon[gear]).GetCannonSkill(Me())};
    Me().SkillList[0]->State = SkillState::Ready;
    return *Me().SkillList[0];
  }
  static std::optional<BuffName> BuffOn(const BattleNpcBase& unit) {
    return unit.BuffDic.Empty() ? std::nullopt : std::optional(unit.BuffDic.Keys()[0]);
  }
  static int Sum(const std::vector<int>& wounds) { return std::accumulate(wounds.begin(), wounds.end(), 0); }
};

}  // namespace

TEST_F(FirstArms, EachCannonHurtsInItsOwnWayAndOnlyTwoNeedTheBroadside) {
  struct Case {
    std::string gear, slot;
    std::vector<int> wounds;  // of one shot
    bool firesAhead;
    std::optional<BuffName> buff = {};
  };
  auto shot = [](const char* gear) { return CannonData("", GameConfig::EquipCannon[gear]).CannonAtk; };
  for (const Case& gun : std::vector<Case>{
           {"e1001", "Cannon", {60, 40}, false},
           {"e1032", "DeckSlot", {shot("e1032")}, false},
           {"e1011", "DeckSlot", {shot("e1011")}, true},
           {"e1012", "DeckSlot", {shot("e1012")}, true},
           {"e1013", "DeckSlot", {shot("e1013")}, true, BuffName::Slow},
           {"e1014", "DeckSlot", {shot("e1014"), shot("e1014") / 10}, true, BuffName::Fire},
           {"e1015", "DeckSlot", {shot("e1015"), shot("e1015")}, true}}) {  // the shell, then its burst
    SCOPED_TRACE(gun.gear);
    Arena({1, 0});
    Arm(Me());
    Foe().myView->SetLocalScale(1.2f, 3);  // no ball is scattered past it
    Foe().SetPos(Centre + Vector2{1.7f, 0});
    SkillBase& cannon = Mount(gun.gear, gun.slot);
    EXPECT_EQ(Wounds(Foe(), 2), gun.wounds);
    EXPECT_EQ(BuffOn(Foe()), gun.buff);
    EXPECT_LT(Foe().myData->CurSn, Plenty);

    cannon.State = SkillState::Ready;
    for (float ahead : {1.8f, -1.8f}) {
      Foe().SetPos(Centre + Vector2{0, ahead});
      EXPECT_EQ(cannon.CanSkillStart(), gun.firesAhead) << ahead;
    }
    Foe().SetPos(Centre + Vector2{5, 0});
    EXPECT_FALSE(cannon.CanSkillStart());
    Foe().SetPos(Centre + Vector2{1.8f, 0});
    Me().ChangeState(BattleNPCState::Occupy);
    EXPECT_FALSE(cannon.CanSkillStart());
  }
}

// Both sides: the player's flagship opens the large ones in slow motion, the enemy does not.
TEST_F(FirstArms, EachAttackingSkillDealsItsOwnDamageAndEnds) {
  struct Case {
    std::string id;
    int wound, least, most;  // how often it is dealt
    float seconds;
    std::optional<BuffName> buff = {};
    float distance = 2;
  };
  const std::vector<Case> cases{
      {"3801", 100, 1, 1, 2},
      {"3802", 100, 1, 1, 3},
      {"3808", 120, 2, 2, 4},  // one flash on its way, then the ball itself
      {"3809", 40, 5, 15, 2},
      {"3810", 40, 1, 1, 2.5f, BuffName::Dizz},
      {"3812", 40, 1, 1, 2, BuffName::Dizz},
      {"3815", 30, 1, 24, 8},
      {"3816", 9, 6, 14, 15.5f, {}, 1.1f},
      {"3817", 50, 1, 1, 4},
      {"3818", 40, 1, 1, 2, BuffName::Freeze},
      {"3819", 60, 6, 12, 18.5f, BuffName::Slow},
      {"3820", 16, 30, 125, 26},
  };
  for (bool mine : {true, false})
    for (const Case& c : cases) {
      SCOPED_TRACE(c.id + (mine ? " of the player" : " of the enemy"));
      Arena({c.distance, 0});
      BattleShip &caster = mine ? Me() : Foe(), &victim = mine ? Foe() : Me();
      Arm(caster);
      Me().SetClashable(false);
      if (c.id == "3815" || c.id == "3816") victim.myView->SetLocalScale(1.6f, 8);  // these fall by chance
      CapSkillBase& skill = Teach(caster, c.id);
      ASSERT_TRUE(skill.CanSkillStart());
      skill.StartSkill();
      auto wounds = Wounds(victim, c.seconds);
      EXPECT_EQ(Sum(wounds) % c.wound, 0) << testing::PrintToString(wounds);
      EXPECT_THAT(Sum(wounds) / c.wound, testing::AllOf(testing::Ge(c.least), testing::Le(c.most)));
      EXPECT_EQ(BuffOn(victim), c.buff);
      EXPECT_EQ(caster.myData->CurSta, Plenty);
      EXPECT_EQ(skill.State, SkillState::NotReady);
      EXPECT_EQ(caster.State, BattleNPCState::Move);
      EXPECT_FALSE(caster.Invincible);
      EXPECT_EQ(Time::Scale(), 1);
    }
}

TEST_F(FirstArms, ShieldsLastTheirTimeAndCoverWhomTheyShould) {
  struct Case {
    std::string id;
    float seconds, speed;
    bool coversAll;
  };
  NewGame(GameConfig::FirstMap, "2103");
  for (const Case& c :
       std::vector<Case>{{"3803", 8, 2, false}, {"3807", 8.9f, 1, false}, {"3813", 15, 2.5f, true}}) {
    SCOPED_TRACE(c.id);
    BattleShip& other = *Arena({5, 0}).FriendShipList.at(0);
    Me().myData->ssp = 10;
    Me().ChangeSpeed(1);
    Teach(Me(), c.id).StartSkill();
    Seconds(c.seconds - 0.2f);
    for (BattleShip* ship : {&Me(), &other, &Foe()}) ship->OnHit({100, 1, DmgData::Cannon});
    EXPECT_EQ(Me().myData->CurSta + Me().myData->CurSn, 2 * Plenty);
    EXPECT_EQ(other.myData->CurSta == Plenty, c.coversAll);
    EXPECT_EQ(Foe().myData->CurSta, Plenty - 100);
    EXPECT_FLOAT_EQ(Me().myView->ShipSpeed, 0.024f * c.speed);
    EXPECT_EQ(Me().myData->mAtkRat, c.id == "3803" ? 1 : 0);
    Seconds(0.4f);
    EXPECT_FALSE(Me().Invincible || other.Invincible);
    EXPECT_FLOAT_EQ(Me().myView->ShipSpeed, 0.024f);
    EXPECT_EQ(Me().myData->mAtkRat, 0);
  }
}

TEST_F(FirstArms, ADashLeavesTheShieldsUpAndTheirSpeed) {
  Arena({5, 0});
  Me().myData->ssp = 10;
  Me().ChangeSpeed(1);
  Teach(Me(), "3813").StartSkill();
  Teach(Me(), "3803").StartSkill();
  Seconds(14.8f);
  EXPECT_TRUE(Me().Invincible);
  EXPECT_FLOAT_EQ(Me().myView->ShipSpeed, 0.024f * 2.5f);
  Seconds(0.4f);
  EXPECT_FALSE(Me().Invincible);
  EXPECT_FLOAT_EQ(Me().myView->ShipSpeed, 0.024f);
}

TEST_F(FirstArms, BroadsidesAreFasterOrBurnForTenSecondsAndHealingStopsAtTheTop) {
  Arena({1.7f, 0});
  Arm(Me());
  Foe().myView->SetLocalScale(1.2f, 3);
  SkillBase& guns = Mount("e1001", "Cannon");
  Teach(Me(), "3806").StartSkill();
  Teach(Me(), "3805").StartSkill();
  EXPECT_NEAR(guns.SkillCD, 2, 1e-4);
  EXPECT_THAT(Wounds(Foe(), 1.9f), ElementsAre(60, 40, 12));
  Seconds(8);
  EXPECT_NEAR(guns.SkillCD, 2, 1e-4);
  EXPECT_EQ(BuffOn(Foe()), BuffName::Fire);
  Seconds(7);
  EXPECT_EQ(guns.SkillCD, 3);
  EXPECT_EQ(BuffOn(Foe()), std::nullopt);

  BattleShipData& data = *Me().myData;
  data.MaxSn = 101, data.CurSn = 1, data.CurSta = Plenty - 5;
  Teach(Me(), "3814").StartSkill();
  EXPECT_EQ(data.CurSn, 17);
  EXPECT_EQ(data.CurSta, Plenty);
}

TEST_F(FirstArms, SkillsWaitForGunsReachAndSilence) {
  Arena({4.5f, 0});
  EXPECT_FALSE(CapSkillMgr::CapSkill("3804", Me()));
  CapSkillBase &fans = Teach(Me(), "3809"), &shock = Teach(Me(), "3801");
  EXPECT_FALSE(fans.CanSkillStart());
  EXPECT_TRUE(shock.CanSkillStart());
  Foe().SetPos(Centre + Vector2{3, 0});
  Me().ChangeState(BattleNPCState::Occupy);
  EXPECT_TRUE(fans.CanSkillStart());
  EXPECT_FALSE(shock.CanSkillStart());
  Battle().SetCapSkillOn(true);
  EXPECT_FALSE(fans.CanSkillStart());

  Me().myData->CannonCount = 0;
  CapSkillBase& gunless = Teach(Me(), "3819");
  gunless.Reset();
  Seconds(1);
  EXPECT_EQ(gunless.CDTimer, 0);
}

TEST_F(FirstArms, TheWarriorStrikesFiveAtMostAndEndsOnceWhenHisVictimSinks) {
  BattleMain& battle = Arena({2, 0}, "9507");
  Arm(Me());
  for (size_t i = 1; i < 7; ++i) Foe(i).SetPos(Centre + Vector2{2, 0.3f * static_cast<float>(i)});
  CapSkillBase& skill = Teach(Me(), "3817");
  skill.StartSkill();
  Seconds(8);
  std::vector<int> lost;
  for (auto& ship : battle.EnemyShipList) lost.push_back(Plenty - ship->myData->CurSta);
  EXPECT_THAT(lost, ElementsAre(50, 50, 50, 50, 50, 0, 0));

  Foe().myData->CurSta = 1;
  skill.StartSkill();
  Seconds(4);
  EXPECT_FALSE(Foe().IsAlive);
  EXPECT_EQ(Foe(1).myData->CurSta, Plenty - 50);
  EXPECT_EQ(skill.State, SkillState::NotReady);
}

TEST_F(FirstArms, BallLightningStrikesTheFirstThreeInRange) {
  BattleMain& battle = Arena({0, 1}, "9507");
  for (size_t i = 1; i < 5; ++i) Foe(i).SetPos(Centre + Vector2{0, 1});
  GameUtils::KillBattleNpc(Foe());
  auto flash = std::make_shared<DmgData>(7.0f, 0.0f, DmgData::Cannon);
  flash->LifeTime = 1.2f;
  Ref<BallLighting> ball = BulletManager::CreateDirBullet<BallLighting>(
      "BallLighting", flash, Centre - Vector2{0, 0.8f}, {1, 0}, ShipFaction::MyShip);
  Seconds(2);  // its life ends, then its clip
  std::vector<int> lost;
  for (auto& ship : battle.EnemyShipList) lost.push_back(Plenty - ship->myData->CurSta);
  EXPECT_THAT(lost, ElementsAre(Plenty, 7, 7, 7, 0, 0, 0));
  EXPECT_FALSE(ball);
}

TEST_F(FirstArms, NoSkillRaisesItsSunkenShipOrHurtsAfterIt) {
  for (auto& [id, row] : GameConfig::SkillCfg) {
    SCOPED_TRACE(id);
    Arena({2.5f, 0}, "8402");
    Arm(Foe());
    CapSkillBase& skill = Teach(Foe(), id);
    skill.StartSkill();
    Loop::Steps(2);
    Foe().Invincible = false;
    GameUtils::KillBattleNpc(Foe());
    Seconds(3.5f);
    EXPECT_EQ(Foe().State, BattleNPCState::Die);
    EXPECT_NE(skill.State, SkillState::On);
    EXPECT_FALSE(Foe().Invincible || Foe(1).Invincible);
    if (id != "3819") {  // krakens stay
      EXPECT_THAT(Wounds(Me(), 3), IsEmpty());
    }
  }
}

// --- Monsters

TEST_F(FirstArms, TheSerpentSpeedsUpBitesWhereTheShipWasAndRests) {
  BattleNpcBase& serpent = *Arena({}, "8802").monster;
  auto pace = [&] {
    Vector2 from = serpent.GetPos();
    Loop::Steps(1);
    return Distance(from, serpent.GetPos());
  };
  Seconds(1);
  EXPECT_NEAR(pace(), 0.016f, 1e-4);
  Seconds(4.1f);
  EXPECT_NEAR(pace(), 0.048f, 1e-4);
  EXPECT_THAT(Wounds(Me(), 3), ElementsAre(serpent.myData->fAtk));
  EXPECT_LT(Me().myData->CurSn, Plenty);
  EXPECT_EQ(pace(), 0);

  while (serpent.GetMainViewObj()->object()->Find<Animator>("Body")->StateName() != "SnakeAttack")
    Loop::Steps(1);
  Me().SetPos(Centre - Vector2{2, 2});
  EXPECT_THAT(Wounds(Me(), 1.5f), IsEmpty());
}

TEST_F(FirstArms, CloudsAndTentaclesStrikeForThemselvesAndNeedNotDie) {
  for (const char* monster : {"8804", "8803"}) {
    SCOPED_TRACE(monster);
    BattleMain& battle = Arena({}, monster);
    auto parts = battle.monster->GetAllParts();
    ASSERT_EQ(parts.size(), 5u);
    EXPECT_EQ(parts[1]->myData->MaxSn, parts[0]->myData->MaxSta / 4);
    for (size_t other : {0, 2, 3, 4}) parts[other]->ChangeState(BattleNPCState::Occupy);
    BattleNpcBase& part = *parts[1];
    part.SetPos(Centre + Vector2{2.1f, 0});
    EXPECT_THAT(Wounds(Me(), 1.8f), ElementsAre(part.myData->fAtk));
    EXPECT_EQ(Me().myData->CurSn, Plenty);
    EXPECT_EQ(part.myData->CurSta, part.myData->MaxSta) << "its blow is no ramming";

    GameUtils::KillBattleNpc(part);
    EXPECT_EQ(battle.monster->GetAllParts().size(), 4u);
    Seconds(1.5f);
    GameUtils::KillBattleNpc(*battle.monster);
    Seconds(2);
    EXPECT_TRUE(BySight::Shows("BattleEndingUI/root/WinInfo"));
  }
}

TEST_F(FirstArms, TheOctopusSpitsSevenBubblesAndCanBeRammed) {
  BattleNpcBase& octopus = *Arena({}, "8801").monster;
  Seconds(6);
  EXPECT_EQ(std::ranges::count(Scenes::Tops(), "Bubble_Bullet", &Object::Name), 7);

  Me().SetPos(octopus.GetPos());
  EXPECT_THAT(Wounds(octopus, 0.1f), ElementsAre(Me().myData->mAtk));
  EXPECT_EQ(Me().myData->CurSta, Plenty - octopus.myData->mAtk);
  auto wounds = Wounds(Me(), 6);
  EXPECT_GE(wounds.size(), 7u);
  EXPECT_THAT(wounds, Each(octopus.myData->fAtk));
}
