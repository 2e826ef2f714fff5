// Captains' skills: which id makes what, when they may start, whom they hit and how hard.
#include <set>

#include "battle/sea/captainskills/KeldAuraSkills.h"
#include "battle/sea/captainskills/KeldCasterSkills.h"
#include "battle/sea/captainskills/KeldFireSkills.h"
#include "battle/sea/captainskills/KeldLightSkills.h"
#include "battle/sea/captainskills/KeldRushSkills.h"
#include "battle/sea/captainskills/KeldShotSkills.h"
#include "battle/sea/captainskills/KeldSummonSkills.h"
#include "battle/sea/units/KeldBattleRole.h"
#include "battle/sea/units/KeldBuffData.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "battle/sea/weapons/KeldCannonSkills.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "fixtures/battle_arena.h"

namespace KeldSea {

class BattleSkills : public BattleArena {
 protected:
  // Ready at once, and ticked by the flagship as in a battle.
  template <class T = KeldCapSkillBase>
  T* Learn(const std::string& id, KeldBattleShip* ship = nullptr) {
    if (!ship) ship = me;
    auto skill = KeldCapSkillMgr::CapSkill(id, ship);
    if (!skill) return nullptr;
    skill->State = SkillState::Ready;
    ship->CapSkillList = {skill};
    return dynamic_cast<T*>(skill.get());
  }
  template <class T>
  static std::vector<T*> All() {
    std::vector<T*> found;
    for (Object* object : Scenes::Tops())
      for (T* one : object->GetAllBelow<T>()) found.push_back(one);
    return found;
  }
};

TEST_F(BattleSkills, IdsNameTheSkillAndItsStrength) {
  struct {
    const char* id;
    float atk, range;
  } cases[] = {{"3801", 200, 5}, {"3804", 260, 5}, {"3808", 260, 4}, {"3812", 180, 5},
               {"3825", 220, 4}, {"3832", 100, 4}, {"3836", 440, 3}, {"3849", 540, 5},
               {"3860", 560, 4}, {"3861", 360, 5}, {"3873", 220, 3}, {"3880", 500, 5},
               {"3884", 840, 5}, {"3885", 250, 5}, {"3892", 560, 5}, {"3896", 860, 5}};
  for (auto& c : cases) {
    auto* skill = Learn(c.id);
    ASSERT_TRUE(skill && skill->Dmg) << c.id;
    EXPECT_NEAR(skill->Dmg->Atk, c.atk, 0.5f) << c.id;
    EXPECT_EQ(skill->Range, c.range) << c.id;
  }
  EXPECT_FLOAT_EQ(Learn<KeldCapSkill_MiracleLight>("3845")->recoverRat, 0.2f);
  EXPECT_EQ(Learn<KeldCapSkill_GuardLight>("3824")->SkillTime, 20);
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
  for (const char* id : {"3897", "380", "", "3800", "38o1"}) EXPECT_FALSE(Learn(id)) << id;
  EXPECT_EQ(LogErrorCount(), 5);
}

TEST_F(BattleSkills, EverySkillOfTheTableRunsItsWholeLife) {
  Add({12, 11});
  Add({12, 9}, ShipFaction::Friend);
  for (auto& [id, row] : KeldConfig::KXSkillCfg) {
    auto* skill = Learn(id);
    ASSERT_TRUE(skill) << id;
    if (row.Str("next") != "null") continue;
    ASSERT_TRUE(skill->CanSkillActive() && skill->CanSkillStart()) << id;
    int before = Lost(*foe);
    battle->StarCapSkill(*skill);
    Seconds(3);
    bool helps = dynamic_cast<KeldAuraSkillBase*>(skill) || dynamic_cast<KeldCapSkill_GodGuard*>(skill) ||
                 dynamic_cast<KeldCapSkill_MiracleLight*>(skill) || dynamic_cast<KeldCapSkill_Rush*>(skill);
    EXPECT_EQ(Lost(*foe) > before, !helps)
        << id << " " << skill->name << " (a new skill that does no harm is named in `helps`)";
    if (skill->State == SkillState::On) skill->SkillEnd();
    foe->SetPos({13, 10});
    foe->BuffDic.Clear();
    EXPECT_EQ(me->State, BattleNPCState::Move) << id;
  }
  Seconds(20);
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
}

TEST_F(BattleSkills, TheyWantATargetNearEnough) {
  for (const char* id : {"3809", "3825", "3833", "3837", "3849", "3857", "3877", "3901", "3905"}) {
    auto* skill = Learn(id);
    foe->SetPos({10 + skill->Range, 10});
    EXPECT_TRUE(skill->CanSkillStart()) << id;
    foe->SetPos({10.01f + skill->Range, 10});
    EXPECT_FALSE(skill->CanSkillStart()) << id;
  }
  auto* big = Learn("3877");
  foe->SetPos({14, 10});
  me->ChangeState(BattleNPCState::Occupy);
  EXPECT_FALSE(big->CanSkillStart()) << "busy";
  me->ChangeState(BattleNPCState::Move);
  me->myTarget = nullptr;
  EXPECT_FALSE(big->CanSkillStart());
  big->StartSkill();
  EXPECT_EQ(big->State, SkillState::NotReady) << "nothing to fire at";
  EXPECT_TRUE(Learn("3865")->CanSkillStart()) << "krakens need nobody";
}

TEST_F(BattleSkills, WithoutCannonsOnlyMagicWorks) {
  me->myData->CannonCount = 0;
  for (const char* id : {"3801", "3805", "3809", "3813", "3825", "3829", "3877"}) {
    auto* skill = Learn(id);
    EXPECT_FALSE(skill->CanSkillActive()) << id;
    EXPECT_FALSE(skill->Dmg) << id;
  }
  for (const char* id : {"3861", "3833", "3865", "3845"}) EXPECT_TRUE(Learn(id)->CanSkillActive()) << id;
}

TEST_F(BattleSkills, ThePlayersAreReadyAfterHalfTheirPauseAndEnemiesAfterAll) {
  foe->CapSkillList = me->CapSkillList = {};
  for (auto* ship : {me, foe}) ship->CapSkillList = {KeldCapSkillMgr::CapSkill("3861", ship)};
  float pause = me->CapSkillList[0]->SkillCD;
  foe->SetAIMod(MakeHeld<KeldPirateAI>(foe));
  foe->CapSkillList[0]->rat = 0;
  Seconds(pause / 2 + 0.1f);
  EXPECT_EQ(me->CapSkillList[0]->State, SkillState::Ready);
  EXPECT_EQ(foe->CapSkillList[0]->State, SkillState::NotReady);
  foe->CapSkillList[0]->rat = 1;
  Seconds(pause / 2 + 1.5f);
  EXPECT_EQ(Lost(*me), 360);
  Seconds(pause + 1.5f);
  EXPECT_EQ(Lost(*me), 360) << "one skill in a battle";
}

TEST_F(BattleSkills, AVolleyIsFifteenShellsInTheDirectionItBegan) {
  auto* volley = Learn("3829");
  volley->StartSkill();
  EXPECT_EQ(me->State, BattleNPCState::Occupy);
  foe->SetPos({10, 16});
  std::vector<Ref<KeldSkillCannonBullet>> seen;
  for (int step = 0; step < 60; ++step, Loop::Steps(1))
    for (auto* shell : All<KeldSkillCannonBullet>()) {
      EXPECT_GT(shell->TargetDir.x, 0.9f);
      if (std::find(seen.begin(), seen.end(), shell) == seen.end()) seen.push_back(shell);
    }
  EXPECT_EQ(seen.size(), 15u);
  EXPECT_EQ(volley->State, SkillState::NotReady);
  EXPECT_EQ(me->State, BattleNPCState::Move);
}

TEST_F(BattleSkills, ASheepFollowsItsTargetInAHighArc) {
  auto* skill = Learn<KeldCapSkill_SheepBomb>("3805");
  skill->StartSkill();
  Ref<KeldSheepBomb> sheep = skill->sheepBomb;
  while (!sheep->IsMoving) Loop::Steps(1);
  EXPECT_EQ(sheep->OffsetPos, (Vector2{12, 15}));
  foe->SetPos({13, 8});
  Seconds(0.5f);
  EXPECT_GT(sheep->GetPos().y, 11.5f);
  EXPECT_NEAR(sheep->object()->LocalScale().x, 1.5f, 0.05f);
  Seconds(1);
  EXPECT_FALSE(sheep);
  EXPECT_EQ(Lost(*foe), 200);

  skill->State = SkillState::Ready;
  skill->StartSkill();
  Seconds(1);
  Ref<SFXObject> mark = skill->sheepBomb->sfx_Range;
  EXPECT_TRUE(mark);
  skill->sheepBomb->KillSelf();
  Frames(2);
  EXPECT_FALSE(mark) << "its mark goes with it";
}

TEST_F(BattleSkills, FasterGunsAreOnlyLent) {
  auto gun = std::make_shared<KeldCannonData>();
  gun->CannonAtk = 100, gun->CannonFsp = 3, gun->CannonEffect = "Cannon";
  KeldBattleShip *near = Add({10, 12}, ShipFaction::Friend), *far = Add({10, 15.1f}, ShipFaction::Friend);
  std::vector<Shared<KeldAutoCannon>> guns;
  for (auto* ship : {me, near, far}) {
    guns.push_back(MakeHeld<KeldAutoCannon>(ship, gun));
    ship->SkillList = {guns.back()};
  }
  Learn("3817")->StartSkill();
  EXPECT_FLOAT_EQ(guns[0]->SkillCD, 2);
  EXPECT_FLOAT_EQ(guns[1]->SkillCD, 2);
  EXPECT_FLOAT_EQ(guns[2]->SkillCD, 3);
  Seconds(9.9f);
  EXPECT_FLOAT_EQ(guns[1]->SkillCD, 2);
  Seconds(0.3f);
  EXPECT_FLOAT_EQ(guns[1]->SkillCD, 3);

  Learn("3820")->StartSkill();
  const float quickest = guns[1]->SkillCD;
  Learn("3817")->StartSkill();
  EXPECT_FLOAT_EQ(guns[1]->SkillCD, quickest) << "a weaker skill does not slow them";

  Learn("3813")->StartSkill();
  EXPECT_FLOAT_EQ(near->myData->fAtkRat, 0.6f);
  ASSERT_TRUE(guns[1]->bulletDataList[0]->Buff);
  EXPECT_EQ(guns[1]->bulletDataList[0]->Buff->Dmg, 48) << "three tenths of 160";
  near->OnHit(KeldDmgData(Much, 0, 0, 0));
  Loop::Steps(2);
  EXPECT_NEAR(near->myData->fAtkRat, 0, 1e-6f) << "sunk ships give it back";
  me->OnHit(KeldDmgData(Much, 0, 0, 0));
  EXPECT_NEAR(me->myData->fAtkRat, 0, 1e-6f) << "the captain's end is the skill's";
}

TEST_F(BattleSkills, ShieldsTakeHalfAndTheGuardianEverything) {
  auto* friendShip = Add({10, 12}, ShipFaction::Friend);
  const KeldDmgData hit(100, 0, 0, 0);
  Learn("3821")->StartSkill();
  friendShip->OnHit(hit);
  EXPECT_EQ(Lost(*friendShip), 100) << "the light still runs";
  Seconds(1.5f);
  friendShip->OnHit(hit);
  EXPECT_EQ(Lost(*friendShip), 150);
  Seconds(9);
  friendShip->OnHit(hit);
  EXPECT_EQ(Lost(*friendShip), 250);

  float speed = friendShip->myView->ShipSpeed;
  Learn("3841")->StartSkill();
  friendShip->OnHit(hit);
  EXPECT_EQ(Lost(*friendShip), 250);
  EXPECT_FLOAT_EQ(friendShip->myView->ShipSpeed, speed * 2.5f);
  Seconds(6.2f);
  friendShip->OnHit(hit);
  EXPECT_EQ(Lost(*friendShip), 350);
  EXPECT_FLOAT_EQ(friendShip->myView->ShipSpeed, speed);
}

TEST_F(BattleSkills, HealingRoundsUpAndEndsAtTheFull) {
  auto& data = *Add({25, 25}, ShipFaction::Friend)->myData;  // however far away
  data.MaxSn = 95, data.CurSn = 10, data.MaxSta = 1000, data.CurSta = 990;
  Learn("3845")->StartSkill();
  EXPECT_EQ(data.CurSn, 29);
  EXPECT_EQ(data.CurSta, 1000);
  Learn("3846")->StartSkill();
  EXPECT_EQ(data.CurSn, 58) << "28.5 more, rounded up";
}

TEST_F(BattleSkills, TheSeaOnFireBurnsWhoSailsIn) {
  foe->SetPos({18, 18});
  auto* skill = Learn<KeldCapSkill_FireSea>("3853");
  EXPECT_EQ(skill->fireDmg->Buff->Dmg, 109) << "100 x 3.6 x 0.3 is a hair above 108";
  skill->StartSkill();
  EXPECT_EQ(me->State, BattleNPCState::Occupy);
  Seconds(1);
  EXPECT_EQ(me->State, BattleNPCState::Move);
  EXPECT_EQ(skill->fireTiles.size(), 13u);
  Seconds(1);
  foe->SetPos(skill->FirePos1[0]);
  Seconds(0.1f);
  EXPECT_TRUE(foe->BuffDic.Has(KeldBuffName::Fire));
  EXPECT_TRUE(me->BuffDic.Empty());
  Seconds(7.5f);
  EXPECT_TRUE(All<FireTile>().empty());
  EXPECT_EQ(skill->State, SkillState::NotReady);
}

TEST_F(BattleSkills, TheChainTakesTheNearestEachOnce) {
  KeldBattleShip *far = Add({23, 10}), *third = Add({19, 10}), *second = Add({16, 10});  // not in their order
  auto* skill = Learn("3857");
  skill->StartSkill();
  EXPECT_EQ(Lost(*foe), 440);
  EXPECT_EQ(Lost(*second), 0);
  Seconds(0.24f);
  EXPECT_EQ(Lost(*second), 440);
  EXPECT_EQ(Lost(*third), 0);
  Seconds(1);
  EXPECT_EQ(Lost(*third), 440);
  EXPECT_EQ(Lost(*far), 0) << "four units are too far";
  EXPECT_EQ(Lost(*foe), 440);
  EXPECT_EQ(skill->State, SkillState::NotReady);
}

TEST_F(BattleSkills, ADuellistGoesBackToHisPlaceAfterEveryBlow) {
  for (const char* id : {"8001", "8002", "8003", "8004"}) {  // one of each build
    SCOPED_TRACE(id);
    auto* captain = KeldBattleRole::CreatMe({5, 5}, id, nullptr, 0);
    auto comesBack = [&] {
      for (int i = 0; i < 300 && captain->State != BattleRoleState::Ready; ++i) Loop::Frame();
      return captain->State == BattleRoleState::Ready && std::abs(captain->GetPos().x - 5.2f) < 0.013f;
    };
    captain->SetReadyPos(5.2f);
    EXPECT_TRUE(comesBack());
    float from = captain->GetPos().x;
    captain->Attack(KeldDuelAttackType::Heavy);
    Seconds(0.4f);
    EXPECT_NEAR(captain->GetPos().x, from - 0.3f, 0.001f) << "to the left, where he looks";
    EXPECT_TRUE(comesBack());
    from = captain->GetPos().x;
    captain->OnHit();
    Seconds(0.4f);
    EXPECT_NEAR(captain->GetPos().x, from + 0.9f, 0.001f);
    EXPECT_TRUE(comesBack());
  }
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
}

TEST_F(BattleSkills, TheWhirlHitsFourTimesAndDrawsShipsIn) {
  foe->SetPos({12.9f, 10});
  auto* skill = Learn("3873");
  skill->StartSkill();
  Loop::Steps(10);
  EXPECT_NEAR(foe->GetPos().x, 12.9f - 0.2f, 0.021f);
  me->SetPos({5, 5});
  Loop::Steps(1);
  EXPECT_EQ(me->GetPos(), (Vector2{10, 10})) << "held";
  Seconds(5);
  EXPECT_EQ(Lost(*foe), 4 * 220);
}

TEST_F(BattleSkills, TheRoarStunsWhoHearsIt) {
  KeldBattleShip *above = Add({10, 12.95f}), *deaf = Add({10, 13.05f});
  foe->SetPos({10, 7.05f});
  auto* skill = Learn("3833");
  ASSERT_TRUE(skill->CanSkillStart());
  skill->StartSkill();
  EXPECT_EQ(me->State, BattleNPCState::Occupy);
  Seconds(0.5f);
  EXPECT_EQ(Lost(*foe), 320) << "as far below the ship as above it";
  EXPECT_EQ(Lost(*above), 320);
  EXPECT_EQ(foe->State, BattleNPCState::Occupy);
  EXPECT_EQ(Lost(*deaf), 0);
  Seconds(1.5f);
  EXPECT_EQ(me->State, BattleNPCState::Move);
}

TEST_F(BattleSkills, AnAngryManRoarsTwiceBeforeHeLeaves) {
  foe->SetPos({8, 10});
  Learn("3833")->StartSkill();
  Ref<KeldManRole> man = All<KeldManRole>().front();
  Seconds(1);
  man->Angry();
  Seconds(1);
  EXPECT_EQ(Lost(*foe), 2 * 320);
  EXPECT_TRUE(man->IsFlip) << "still towards his enemy";
  EXPECT_EQ(me->State, BattleNPCState::Occupy);
  Seconds(1.5f);
  EXPECT_FALSE(man);
  EXPECT_EQ(me->State, BattleNPCState::Move);
}

TEST_F(BattleSkills, TenGhostsHuntNearTheShipAndComeHome) {
  auto* far = Add({15.5f, 10});
  auto* skill = Learn("3869");
  skill->StartSkill();
  Seconds(2.5f);
  EXPECT_EQ(All<KeldGhost>().size(), 10u);
  Seconds(10);
  EXPECT_GE(Lost(*foe), 10 * 50);
  EXPECT_EQ(Lost(*far), 0);
  Seconds(12.6f);
  EXPECT_FALSE(All<KeldGhost>().empty()) << "on their way";
  Seconds(4);
  EXPECT_TRUE(All<KeldGhost>().empty());
}

TEST_F(BattleSkills, KrakensStandInARingAndLashWhoComesNear) {
  foe->SetPos({20, 20});
  Learn("3865")->StartSkill();
  auto krakens = All<KeldKraken>();
  ASSERT_EQ(krakens.size(), 5u);
  EXPECT_EQ(krakens[0]->GetPos(), (Vector2{10, 12}));
  for (auto* kraken : krakens) EXPECT_NEAR(Distance(kraken->GetPos(), me->GetPos()), 2, 1e-4f);
  Seconds(2);
  EXPECT_EQ(Lost(*foe), 0);
  foe->SetPos({10, 13});
  Seconds(1);
  EXPECT_EQ(Lost(*foe), 360);
  EXPECT_EQ(foe->State, BattleNPCState::Occupy);
  foe->SetPos({20, 20});
  Seconds(17);
  EXPECT_TRUE(All<KeldKraken>().empty());
}

TEST_F(BattleSkills, TheLuckyShotIsTwiceAsStrongAndKeepsItsStrength) {
  auto* skill = Learn("3893");
  int doubles = 0;
  for (int i = 0; i < 200; ++i) {
    skill->StartSkill();
    doubles += skill->Dmg->Atk > 600;
  }
  EXPECT_NEAR(doubles, 60, 20);
  Seconds(2);
  EXPECT_EQ(Lost(*foe), 200 * 520 + doubles * 520);
}

TEST_F(BattleSkills, TheFireSpriteCallsOnEachEnemyOnce) {
  KeldBattleShip *second = Add({15, 10}), *far = Add({25, 10});
  auto* skill = Learn<KeldCapSkill_Berserker>("3901");
  skill->StartSkill();
  EXPECT_EQ(me->State, BattleNPCState::Occupy);
  Seconds(4);
  EXPECT_EQ(Lost(*foe), 360);
  EXPECT_EQ(Lost(*second), 360);
  EXPECT_EQ(Lost(*far), 0);
  Seconds(2);
  EXPECT_FALSE(skill->Role);
  EXPECT_EQ(me->State, BattleNPCState::Move);
}

TEST_F(BattleSkills, TheFireSpriteGoesHomeWhenItsTargetSinks) {
  KeldBattleShip* second = Add({14.5f, 10});
  foe->myData->CurSta = 1;
  Learn<KeldCapSkill_Berserker>("3901")->StartSkill();
  Seconds(6);
  EXPECT_FALSE(foe->IsAlive);
  EXPECT_EQ(Lost(*second), 0);
  EXPECT_EQ(me->State, BattleNPCState::Move);
}

TEST_F(BattleSkills, ARammingShipStunsWhomItMeetsAndStops) {
  auto* skill = Learn("3905");
  skill->StartSkill();
  Seconds(0.2f);
  me->OnHit(KeldDmgData(100, 0, 0, 0));
  EXPECT_EQ(Lost(*me), 0) << "nothing stops it";
  Seconds(2);
  EXPECT_EQ(Lost(*foe), 420);
  EXPECT_TRUE(foe->BuffDic.Has(KeldBuffName::Dizz));
  EXPECT_GT(me->GetPos().x, 14);
  EXPECT_LT(me->GetPos().x, 18);
  EXPECT_FALSE(me->Invincible);
  EXPECT_FALSE(me->myView->object()->Get<RushShip>());
}

TEST_F(BattleSkills, WhatTwoCaptainsGiveLastsUntilBothHaveEnded) {
  auto* other = Add({10, 12}, ShipFaction::Friend);
  auto guns = MakeHeld<KeldAutoCannon>(me, me->myData->CannonAtRoom);
  me->SkillList = {guns};
  const float speed = me->myView->ShipSpeed, loading = guns->SkillCD = guns->orignSp = 3;
  struct {
    const char* id;
    float seconds;
    std::function<bool()> helps;
  } cases[] = {{"3841", 6, [&] { return me->Invincible && me->myView->ShipSpeed > 2 * speed; }},
               {"3817", 10, [&] { return guns->SkillCD < loading; }},
               {"3813", 10, [&] { return guns->bulletDataList[0]->Buff != nullptr; }}};
  for (auto& c : cases) {
    SCOPED_TRACE(c.id);
    Learn(c.id)->StartSkill();
    Seconds(c.seconds - 0.2f);
    Learn(c.id, other)->StartSkill();
    Seconds(c.seconds - 0.2f);
    EXPECT_TRUE(c.helps());
    Seconds(0.4f);
    EXPECT_FALSE(c.helps() || me->Invincible);
    EXPECT_EQ(me->myView->ShipSpeed, speed);
  }
}

TEST_F(BattleSkills, ASinkingCaptainLeavesNothingRunning) {
  std::set<std::string> usual{"Wreckage"};
  for (const Object* thing : Scenes::Tops()) usual.insert(thing->Name());
  for (float sinksAfter : {0.3f, 1.7f})
    for (const char* id : {"3809", "3817", "3821", "3837", "3841", "3853", "3869", "3873", "3901", "3905"}) {
      SCOPED_TRACE(id);
      auto* ship = Add({10, 8}, ShipFaction::Friend);
      ship->myTarget = foe;
      auto* skill = Learn(id, ship);
      skill->StartSkill();
      Seconds(sinksAfter);
      ship->OnHit(KeldDmgData(2.0f * Much, 0, 0, 0));
      if (std::exchange(ship->Invincible, false)) ship->OnHit(KeldDmgData(2.0f * Much, 0, 0, 0));
      EXPECT_FALSE(ship->IsAlive);
      EXPECT_EQ(skill->State, SkillState::NotReady);
      Seconds(3);
      for (const Object* thing : Scenes::Tops()) EXPECT_TRUE(usual.contains(thing->Name())) << thing->Name();
      EXPECT_FALSE(me->Invincible);
      EXPECT_EQ(me->myData->ImmuneRat, 0);
    }
  EXPECT_EQ(LogErrorCount(), 0) << ::Join(LogErrors(), "\n");
}

}  // namespace KeldSea
