// The rules of a sea battle: hits, what lies on a ship, guns, steering, energy, and who has won.
#include "battle/sea/KeldBattleModBase.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/units/BattleNpcMoveAIBase.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "battle/sea/units/KeldBuffs.h"
#include "battle/sea/weapons/KeldBullets.h"
#include "battle/sea/weapons/KeldCannonSkills.h"
#include "config/GameConfig.h"
#include "engine/scene/Time.h"
#include "fixtures/battle_fixture.h"
#include "game/fleet/KeldCannonData.h"

namespace KeldSea {

// One ship of each side that neither steers nor fires, three units apart, with 100 durability, 50 sailors, no
// armour.
class BattleRules : public BattleTest {
 protected:
  void SetUp() override {
    BattleTest::SetUp();
    battle = &Begin("27111", 1);
    me = battle->myShip;
    foe = static_cast<KeldBattleShip*>(battle->EnemyNpcList.front().get());
    Vector2 place{10, 10};
    for (auto* ship : {me, foe}) {
      ship->SetAIMod(nullptr);
      ship->SetMoveAIMod(nullptr);
      ship->SkillList.clear();
      ship->CapSkillList.clear();
      ship->myView->StopMoving();
      ship->SetPos(place);
      place.x += 3;
      auto& data = *ship->myData;
      data.MaxSta = data.CurSta = 100, data.MaxSn = data.CurSn = 50, data.Amor = 0, data.fAtkRat = 0;
    }
    battle->OnTimeContinue();
  }
  static KeldDmgData Hit(float atk, float kills = 0) { return {atk, kills, 0, 0.3f}; }
  static void Seconds(float seconds) { Loop::Steps(static_cast<int>(std::lround(seconds * 50))); }

  KeldBattleMain* battle = nullptr;
  KeldBattleShip *me = nullptr, *foe = nullptr;
};

TEST_F(BattleRules, HitsCostDurabilityAndSailors) {
  foe->OnHit(Hit(40, 0.25f));
  EXPECT_EQ(foe->myData->CurSta, 60);
  EXPECT_EQ(foe->myData->CurSn, 40);
  foe->myData->Amor = 300;  // halves it
  foe->OnHit(Hit(40, 0.25f));
  EXPECT_EQ(foe->myData->CurSta, 40);
  EXPECT_EQ(foe->myData->CurSn, 35) << "of what is left of the hit";

  foe->SetInvinvible(true);
  foe->OnHit(Hit(40));
  EXPECT_EQ(foe->myData->CurSta, 40);
  foe->SetInvinvible(false);
  foe->myData->Amor = 0;
  foe->SetLockLife(true);
  foe->OnHit(Hit(40));  // would be its end
  EXPECT_EQ(foe->myData->CurSta, 40);
  foe->OnHit(Hit(39));
  EXPECT_EQ(foe->myData->CurSta, 1);
  foe->SetLockLife(false);

  battle->SetBattlePause(true);
  foe->OnHit(Hit(40));
  EXPECT_TRUE(foe->IsAlive);
  battle->SetBattlePause(false);
  foe->OnHit(Hit(40, 2));  // both at once: sinks once
  EXPECT_FALSE(foe->IsAlive);
  foe->OnHit(Hit(40));
  foe->ChangeState(BattleNPCState::Move);
  EXPECT_EQ(foe->State, BattleNPCState::Die);
  Seconds(1.5f);
  foe->LossSailor(1);  // or she would begin to sink anew
  Seconds(1.5f);
  EXPECT_FALSE(foe->myView);
  EXPECT_EQ(LogErrorCount(), 0);
}

TEST_F(BattleRules, ElementsMarkAndTheNextHitsHarder) {
  KeldDmgData first = Hit(10), second = Hit(10);
  first.SetElement("1"), second.SetElement("2");
  foe->OnHit(first);
  EXPECT_EQ(foe->myData->CurSta, 90);
  foe->OnHit(second);
  EXPECT_EQ(foe->myData->CurSta, 75) << "half as much again";
  EXPECT_EQ(foe->ElementBuff->Element, "2");
}

TEST_F(BattleRules, FireBurnsEverySecondAndIsRenewed) {
  foe->AddBuff({KeldBuffName::Fire, 5, 12});
  Seconds(1.1f);
  EXPECT_EQ(foe->myData->CurSta, 88);
  foe->AddBuff({KeldBuffName::Fire, 2, 3});
  EXPECT_EQ(foe->BuffIcons.Count(), 1u);
  Seconds(4);
  EXPECT_EQ(foe->myData->CurSta, 82) << "two burns of the second fire";
  EXPECT_TRUE(foe->BuffDic.Empty());
  EXPECT_TRUE(foe->BuffIcons.Empty());
}

TEST_F(BattleRules, StunnedShipsNeitherSailNorFireAndGoOnAfterwards) {
  KeldAutoCannon broadside(foe, foe->myData->CannonAtRoom);
  broadside.State = SkillState::Ready;
  foe->myTarget = me;
  foe->myView->SetSailDir(GameConfig::dirUp);
  foe->myView->SetMove();
  const Vector2 place = foe->GetPos();
  foe->AddBuff({KeldBuffName::Dizz, 1, 0});
  Seconds(0.9f);
  EXPECT_EQ(foe->GetPos(), place);
  EXPECT_FALSE(broadside.CanSkillStart());
  Seconds(0.5f);
  EXPECT_FALSE(foe->GetPos() == place);
  EXPECT_TRUE(broadside.CanSkillStart());

  foe->AddBuff({KeldBuffName::Slow, 1, 0});
  EXPECT_FLOAT_EQ(foe->myView->ShipSpeed, 0.008f);
  Seconds(1.2f);
  EXPECT_FLOAT_EQ(foe->myView->ShipSpeed, 0.016f);
}

TEST_F(BattleRules, BroadsidesWantTheirTargetAbeamAndInRange) {
  auto gun = std::make_shared<KeldCannonData>();
  gun->CannonAtk = 10, gun->CannonRange = 3, gun->CannonFsp = 0, gun->CannonEffect = "Cannon";
  me->myData->CannonCount = 3;
  KeldAutoCannon broadside(me, gun);
  broadside.CoolDownUpdate();
  EXPECT_FALSE(broadside.CanSkillStart()) << "no target";
  me->myTarget = foe;
  me->myView->SetSailDir(GameConfig::dirUp);
  EXPECT_TRUE(broadside.CanSkillStart()) << "exactly in range";
  me->myView->SetSailDir(GameConfig::dirRight);
  EXPECT_FALSE(broadside.CanSkillStart()) << "ahead";
  me->myView->SetSailDir(GameConfig::dirLeft);
  EXPECT_FALSE(broadside.CanSkillStart()) << "astern";
  me->myView->SetSailDir(GameConfig::dirRightUp);
  EXPECT_TRUE(broadside.CanSkillStart());
  foe->SetPos({13.1f, 10});
  EXPECT_FALSE(broadside.CanSkillStart());

  foe->SetPos({12, 10});
  broadside.AddBuff(KeldBuffName::Fire, 5, 0.3f);
  EXPECT_EQ(broadside.bulletDataList.at(0)->Buff->Dmg, 3);
  broadside.RemoveBuff();
  me->myView->SetSailDir(GameConfig::dirRight);
  EXPECT_EQ(me->myView->CannonPosDic.Get(1), (Vector2{0.3f, 0}));
  broadside.StartSkill();
  EXPECT_EQ(broadside.State, SkillState::NotReady);
  Seconds(2);
  EXPECT_EQ(me->myView->FireIdx, 4) << "three guns have fired";
  EXPECT_LT(foe->myData->CurSta, 100);
}

TEST_F(BattleRules, ShellsAreMadeByTheirOwnTableOnly) {
  auto data = std::make_shared<KeldDmgData>(7.0f, 0.0f, 0, 0.3f);
  data->Speed = 0.1f, data->LifeTime = 2;
  ExpectFault("没有这个子弹的Key：CannonBullet");
  EXPECT_FALSE(KeldBulletManager::CreateGBullet<KeldHighCannonBullet>("CannonBullet", data, {}, foe,
                                                                      ShipFaction::MyShip));

  // Shock passes through and hits once; a shell of the foe's own side does nothing.
  KeldBulletManager::CreateDirBullet<KeldSkillShockBullet>("SkillShockBullet", data, {11, 10}, {1, 0},
                                                           ShipFaction::Friend, {1, 0});
  KeldBulletManager::CreatePBullet<KeldCannonBullet>("CannonBullet", data, {15, 10}, {11, 10},
                                                     ShipFaction::Enemy);
  Seconds(1.5f);
  EXPECT_EQ(foe->myData->CurSta, 93);
  // One that follows gives up on the dead.
  Ref<KeldHighCannonBullet> shell = KeldBulletManager::CreateGBullet<KeldHighCannonBullet>(
      "HighCannonBullet", data, {13, 13}, foe, ShipFaction::Friend);
  foe->OnDead();
  Loop::Steps(2);
  EXPECT_FALSE(shell);
}

TEST_F(BattleRules, ShipsTurnTowardsTheirTargetInSteps) {
  me->myTarget = foe;
  me->myData->ste = 40;  // a turn every 23 steps
  me->SetPos({10, 3});
  foe->SetPos({10, 20});
  me->myView->SetSailDir(GameConfig::dirDown);
  me->SetMoveAIMod(MakeHeld<BattleShipMoveAI_Cannon>(me));
  me->myView->SetMove();
  Seconds(1.2f);
  EXPECT_LT(Dot(me->myView->CurDir, GameConfig::dirUp), 0);
  Seconds(6.8f);
  EXPECT_GT(Dot(me->myView->CurDir, GameConfig::dirUp), 0.5f);
  EXPECT_GT(me->GetPos().y, 3);
}

TEST_F(BattleRules, EnergyComesWithTimeAndIsSpentWhole) {
  const int before = battle->Pow.Cur;
  Seconds(3.1f);
  EXPECT_EQ(battle->Pow.Cur, before + 3);
  EXPECT_FALSE(battle->UsePow(battle->Pow.Cur + 1));
  EXPECT_TRUE(battle->UsePow(battle->Pow.Cur));
  EXPECT_EQ(battle->Pow.Cur, 0);
  battle->AddBattleEnergy(200);
  Seconds(1.1f);
  EXPECT_EQ(battle->Pow.Cur, 200) << "time brings no more than a hundred";
  battle->AddBattleEnergy(2000);
  EXPECT_EQ(battle->Pow.Cur, 1000);

  EXPECT_EQ(KeldBattleMain::GetSpeedName(), "x2");
  EXPECT_FLOAT_EQ(battle->SwitchTimer(), 1.5f);
  EXPECT_FLOAT_EQ(battle->SwitchTimer(), 2.5f);
}

TEST_F(BattleRules, WhoeverStillFloatsHasWon) {
  auto result = [this] { return battle->BattleModMgr->CheckBattleOver(); };
  EXPECT_EQ(result(), KeldBattleOverState::Continue);
  battle->BattleTimer = 0;
  EXPECT_EQ(result(), KeldBattleOverState::Loss);
  battle->BattleTimer = 10;
  me->OnDead();
  EXPECT_EQ(result(), KeldBattleOverState::Loss);
  foe->OnDead();
  EXPECT_EQ(result(), KeldBattleOverState::Win) << "both in the same step";
}

TEST_F(BattleRules, PanelsHoldTheBattleButNeverReviveAFinishedOne) {
  battle->OnTimePause();
  const float time = battle->BattleTimer;
  Frames(30);
  EXPECT_EQ(battle->BattleTimer, time);
  battle->OnTimeContinue();
  foe->OnDead();
  Loop::Steps(1);
  EXPECT_TRUE(battle->BattlePause);
  battle->OnTimeContinue();  // the last talk has closed
  Frames(10);
  EXPECT_TRUE(battle->BattlePause);
  EXPECT_EQ(Time::Scale(Time::Player), 1);
  EXPECT_EQ(told, "");
}

TEST(BattleTools, Sides) {
  using F = ShipFaction;
  EXPECT_TRUE(KeldSeaBattleTools::CheckEnemyFactoin(F::Friend, F::Enemy));
  EXPECT_FALSE(KeldSeaBattleTools::CheckEnemyFactoin(F::Friend, F::MyShip));
  EXPECT_FALSE(KeldSeaBattleTools::CheckEnemyFactoin(F::Neutral, F::Enemy));
  EXPECT_TRUE(KeldSeaBattleTools::CheckEnemyTag(F::Enemy, "MyShip"));
  EXPECT_FALSE(KeldSeaBattleTools::CheckEnemyTag(F::Enemy, "enemy"));
  EXPECT_FALSE(KeldSeaBattleTools::CheckEnemyTag(F::MyShip, "Untagged"));
}

}  // namespace KeldSea
