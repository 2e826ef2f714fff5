// The first mode's battle: hits, helm, touching, pauses, the duel, and what every end brings.
#include "core/views/SeaCamera.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/battle/records/DropManager.h"
#include "firstmode/battle/ui/BattleUI.h"
#include "firstmode/battle/ui/OneOnOnePanel.h"
#include "firstmode/world/GameUtils.h"
#include "fixtures/first_battle.h"

using namespace BySight;

namespace {

class FirstRules : public FirstBattle {
 protected:
  static void Touch(BattleShip& ship) {
    ship.SetPos(Centre + Vector2{5, 0});
    Loop::Steps(1);
    ship.SetPos(Centre + Vector2{0.5f, 0});
    Loop::Steps(1);
  }
  static void SinkAll() {
    for (auto& unit : Battle().Opponents(ShipFaction::MyShip)) GameUtils::KillBattleNpc(*unit);
    Seconds(1);
    EXPECT_FALSE(QuestDialog::Instance || Shows("BattleEndingUI") || Shows("GameoverUI"))
        << "she still sinks";
    Seconds(1);
  }
  static void Challenge() {
    Me().myData->MeleeRat = Me().myData->OneOnOneRat = 1;
    Touch(*Battle().enemyFlagShip);
    ReadTalk();
  }
};

}  // namespace

TEST_F(FirstRules, FleetsRiseToTheirSeaUnlessTheStoryOrAPortSendsThem) {
  NewGame("30024");
  BattleFleetData pirates("8402", GameConfig::Piratefleet);
  EXPECT_EQ(pirates.Cap.lv, 12);
  EXPECT_EQ(pirates.Cap.hp, 90);
  EXPECT_EQ(pirates.Cap.atk, 32);
  EXPECT_EQ(pirates.Ships.Keys(), (std::vector<int>{2, 5}));
  EXPECT_TRUE(pirates.Ships.Get(5)->IsFlag);
  EXPECT_EQ(BattleFleetData("8901", GameConfig::Taskfleet).Cap.lv, 3);
  World().SetCurSea("30025");  // of level 14
  EXPECT_EQ(BattleFleetData("8701", GameConfig::Royalfleet).Cap.lv, 13);
  EXPECT_EQ(BattleMain::CalculatorShipPos_(1, 7), (Vector2{3, 2}));
  EXPECT_EQ(BattleMain::CalculatorShipPos_(7, 1), (Vector2{-3, -2}));
}

TEST_F(FirstRules, HitsGoThroughArmourAndKillOnce) {
  struct Case {
    DmgData hit;
    int armour, sta, sailors;
  };
  Arena({5, 0}, "8402");
  BattleShipData& data = *Foe().myData;
  for (const Case& c : std::vector<Case>{{{100, 0.25f, DmgData::Cannon}, 200, 50, 12},
                                         {{100, 0, DmgData::Cannon}, 400, 20, 0},
                                         {{100, 0.3f, DmgData::Clash}, 150, 50, 15},
                                         {{3.5f, 0, DmgData::Sailors}, 0, 0, 4},
                                         {{0.9f, 5, DmgData::Cannon}, 0, 0, 0}}) {
    data.CurSta = data.CurSn = Plenty;
    data.fAmor = data.mAmor = 0;
    (c.hit.Type == DmgData::Clash ? data.mAmor : data.fAmor) = c.armour;
    Foe().OnHit(c.hit);
    EXPECT_EQ(std::pair(Plenty - data.CurSta, Plenty - data.CurSn), std::pair(c.sta, c.sailors));
  }

  Foe().AddBuff({BuffName::Dizz, 0.1f});
  DmgData last(Plenty, 0, DmgData::Sailors);
  last.SetBuff({BuffName::Fire, 5, 1});
  Foe().OnHit(last);
  EXPECT_FALSE(Foe().BuffDic.Has(BuffName::Fire));
  Seconds(1.5f);
  Foe().LossSailor(1);  // or she would begin to sink anew
  Seconds(1.5f);
  EXPECT_EQ(Foe().State, BattleNPCState::Die);
  EXPECT_FALSE(Foe().myView);
  EXPECT_EQ(Foe().GetPos(), (Centre + Vector2{5, 0}));
}

TEST_F(FirstRules, BuffsRestartInsteadOfAddingUp) {
  Arena({5, 0});
  Foe().myData->ssp = 11;
  for (int i = 0; i < 2; ++i) {
    Foe().AddBuff({BuffName::Slow, 2});
    Foe().AddBuff({BuffName::Freeze, 2});
    Seconds(1.5f);
    EXPECT_FLOAT_EQ(Foe().myView->ShipSpeed, 6 * 0.0024f);
    EXPECT_EQ(Foe().State, BattleNPCState::Occupy);
  }
  Seconds(0.6f);
  EXPECT_FLOAT_EQ(Foe().myView->ShipSpeed, 11 * 0.0024f);
  EXPECT_EQ(Foe().State, BattleNPCState::Move);
  EXPECT_TRUE(Foe().BuffDic.Empty());
}

TEST_F(FirstRules, TheCameraComesNearToThoseWhoFightAndShowsTheFoeToWhoeverSteers) {
  BattleMain& battle = Arena({4, 0});
  const auto isSeen = [&] {
    const Vector2 half = Camera::Main()->Extent() / 2, away = Foe().GetPos() - battle.BattleCamera->GetPos();
    return std::abs(away.x) < half.x && std::abs(away.y) < half.y;
  };
  const auto sizeAt = [&](Vector2 aside) {
    Foe().SetPos(Me().GetPos() + aside);
    Seconds(15);
    EXPECT_TRUE(isSeen());
    return Camera::Main()->Size();
  };
  const float near = sizeAt({1, 0}), far = sizeAt({5, 0});
  EXPECT_LT(near, 0.8f * far);
  EXPECT_NEAR(sizeAt({1, 0}), near, 0.1f);
  Tap("AIToggleBtn");
  EXPECT_GT(sizeAt({1, 0}), near);
  sizeAt({5, 0});
}

TEST_F(FirstRules, TheHelmTurnsInStepsAndTheSettingsAreRemembered) {
  BattleMain& battle = Begin("8401");
  EXPECT_TRUE(battle.CheckAIOn());
  EXPECT_EQ(Time::Scale(), 2);
  Tap("AIToggleBtn");
  Tap("TimeScaleBtn");
  float& rudder = battle.battleUI->SailDegree;
  for (float degree : {40.0f, 0.0f, 40.0f}) rudder = degree, Loop::Steps(20);
  EXPECT_EQ(Me().myView->CurDir, GameConfig::dirUp) << "a centred rudder forgets";
  Loop::Steps(3);
  EXPECT_EQ(Me().myView->CurDir, GameConfig::dirRightUp);

  EXPECT_FALSE(Begin("8401").CheckAIOn());
  EXPECT_EQ(Time::Scale(), 1);
}

TEST_F(FirstRules, ShipsRamEveryTwoSecondsOrFightHandToHandButWrecksDoNeither) {
  Arena({5, 0}, "8402");
  BattleShipData &mine = *Me().myData, &theirs = *Foe().myData;
  mine.MeleeRat = -1;
  Touch(Foe());
  Seconds(1.9f);
  Touch(Foe());
  EXPECT_EQ(Plenty - mine.CurSta, theirs.mAtk);
  EXPECT_EQ(Plenty - theirs.CurSta, mine.mAtk);

  Seconds(2.1f);
  mine.MeleeRat = 1, mine.MeleeAtkRat = 0, mine.CurSn = 110, theirs.CurSn = 60;
  Touch(Foe());
  Seconds(2.5f);
  EXPECT_EQ(Foe().State, BattleNPCState::Occupy);
  EXPECT_EQ(std::pair(mine.CurSn, theirs.CurSn), std::pair(104, 50));
  Seconds(0.7f);
  EXPECT_EQ(Me().State, BattleNPCState::Move);

  mine.OneOnOneRat = 1;
  GameUtils::KillBattleNpc(*Battle().enemyFlagShip);
  Touch(*Battle().enemyFlagShip);
  EXPECT_FALSE(Battle().HasOneOnOne);
  EXPECT_EQ(Me().State, BattleNPCState::Move);
}

TEST_F(FirstRules, AnEnemyCaptainSpeaksOnceAndTimeStandsMeanwhile) {
  Arena({5, 0});
  Foe().SetAIMod(std::make_shared<PirateAI>(Foe()));
  CapSkillBase& skill = Teach(Foe(), "3803");
  skill.rat = 1;
  Loop::Steps(1);
  EXPECT_EQ(Time::Scale(), 0);
  EXPECT_EQ(skill.State, SkillState::Ready);
  ReadTalk();
  EXPECT_TRUE(Foe().Invincible);
  Seconds(9);
  skill.State = SkillState::Ready;
  Loop::Steps(1);
  EXPECT_EQ(skill.State, SkillState::NotReady);
}

TEST_F(FirstRules, NothingHurtsDuringTheHelpAndNothingReopensAnEndedBattle) {
  BattleMain& battle = Arena({2, 0});
  Teach(Foe(), "3820").StartSkill();
  Tap("HelpBtn");
  const float clock = battle.BattleTimer;
  EXPECT_THAT(Wounds(Me(), 5), testing::IsEmpty());
  EXPECT_EQ(battle.BattleTimer, clock);
  Tap("HelpPanel/OKButton");
  EXPECT_THAT(Wounds(Me(), 5), testing::Not(testing::IsEmpty()));

  Me().myData->CurSta = 100;
  SinkAll();
  const int booked = Fleet().CurSta;
  EXPECT_EQ(booked, 700 - 180);
  battle.battleUI->ShowHelpPanel();
  battle.SetBattlePause(BattlePauser::End, false);
  Seconds(3);
  EXPECT_FALSE(Shows("HelpPanel"));
  EXPECT_EQ(Fleet().CurSta, booked);
}

TEST_F(FirstRules, ADuelSinksTheLosersShipAndADrawNobodys) {
  EXPECT_EQ(OneOnOnePanel::IsLeftWin(DuelAttackType::Light, DuelAttackType::Heavy), 1);
  EXPECT_EQ(OneOnOnePanel::IsLeftWin(DuelAttackType::Mid, DuelAttackType::Light), 1);
  EXPECT_EQ(OneOnOnePanel::IsLeftWin(DuelAttackType::Mid, DuelAttackType::Heavy), -1);
  for (int result : {1, 0, -1}) {
    SCOPED_TRACE(result);
    Random::Game().Seed(2);
    BattleMain& battle = Arena({5, 0}, "8402");
    Challenge();
    Tap("YesBtn");
    battle.OneOnOneMain->Left.Data.atk = result > 0 ? 1000 : 0;
    battle.OneOnOneMain->Right.Data.atk = result < 0 ? 1000 : 0;
    int blows = 0;
    for (; battle.OneOnOneMain; Loop::Frame()) blows += TapAny({"AttackMBtn"});
    EXPECT_TRUE(result == 0 ? blows == 5 : blows <= 5) << blows;
    EXPECT_EQ(battle.enemyFlagShip->IsAlive, result != 1);
    EXPECT_EQ(Me().IsAlive, result != -1);
  }
}

TEST_F(FirstRules, ABeatenDuellistTakesTheWholeBlowAndEqualsHalfOfIt) {
  BattleMain& battle = Arena({5, 0}, "8402");
  Challenge();
  Tap("YesBtn");
  Random::Game().Seed(3);  // the enemy strikes every blow once
  battle.OneOnOneMain->Left.Data.atk = 20;
  battle.OneOnOneMain->Right.Data.atk = 10;
  std::vector<std::pair<int, int>> losses;
  for (int mine = 0, theirs = 0; auto &duel = battle.OneOnOneMain; Loop::Frame(), TapAny({"AttackMBtn"})) {
    losses.emplace_back(mine - duel->Left.Data.hp, theirs - duel->Right.Data.hp);
    mine = duel->Left.Data.hp, theirs = duel->Right.Data.hp;
  }
  EXPECT_THAT(losses, testing::IsSupersetOf({std::pair{0, 20}, {5, 10}, {10, 0}}));
}

TEST_F(FirstRules, ADeclinedDuelIsNotOfferedAgain) {
  Arena({5, 0});
  Challenge();
  Tap("NoBtn");
  Touch(Foe());
  EXPECT_FALSE(Battle().BattlePause());
  EXPECT_EQ(Me().State, BattleNPCState::Occupy);
}

TEST_F(FirstRules, SmallLossesAreForgivenAndPoorShipsLoseAll) {
  struct Case {
    const char* enemyType;
    int before, after, kept, crew;
  };
  ShipData& ship = *Fleet().GetFlagShipData();
  for (const Case& c : std::vector<Case>{{"1", 700, 525, 700, 28},
                                         {"1", 700, 500, 640, 28},
                                         {"2", 700, 600, 640, 16},
                                         {"8", 700, 350, 700, 20},
                                         {"3", 700, 0, 350, 20},
                                         {"1", 70, 60, 60, 28}}) {
    ship.CurSta = c.before, ship.CurSailorNum = 40;
    BattleShipData fought(Fleet().GetFlagShipData(), true);
    fought.CurSta = c.after, fought.CurSn = 0;
    BattleCalculator::ShipLossAccount(ship, fought, c.enemyType);
    EXPECT_EQ(ship.CurSta, c.kept) << c.enemyType << " " << c.after;
    EXPECT_EQ(ship.CurSailorNum, c.crew) << c.enemyType;
  }
}

TEST_F(FirstRules, SomeDefeatsEndTheGame) {
  struct Case {
    std::string enemy, type;
    bool isTheEnd;
    int durability = 700;
  };
  for (const Case& c : std::vector<Case>{{"8401", "1", false},
                                         {"8401", "1", true, 60},
                                         {"8541", "2", true},
                                         {"8801", "", true},
                                         {"9501", "", true},
                                         {"9506", "", true}}) {
    SCOPED_TRACE(c.enemy);
    NewGame();
    Fleet().GetFlagShipData()->CurSta = c.durability;
    Begin(c.enemy, c.type);
    GameUtils::KillBattleNpc(Me());
    SinkAll();
    EXPECT_EQ(Shows("GameoverUI"), c.isTheEnd);
    EXPECT_EQ(Shows("BattleEndingUI/root/LossInfo"), !c.isTheEnd);
  }
}

TEST_F(FirstRules, TheStoryPaysItsLootButAllowsNoPlunder) {
  Begin("9501");
  SinkAll();
  ReadTalk();
  EXPECT_FALSE(Usable("PlunderBtn"));
  Tap("DetermineBtn");
  ASSERT_TRUE(Await([&] { return told == "won"; }));
  EXPECT_EQ(Fleet().Gold, 3700);
  EXPECT_EQ(Fleet().MatesBag.Get("6001"), 3);
  EXPECT_EQ(Time::Scale(), 1);
  EXPECT_FALSE(Global::battleMain);
}

TEST_F(FirstRules, ALentFleetHasNoClockNoControlsAndNoLoot) {
  BattleMain& battle = Begin("9506");
  battle.BattleTimer = 0;
  Seconds(1);
  EXPECT_FALSE(battle.IsOver());
  EXPECT_FALSE(Shows("BattleDown"));
  SinkAll();
  ReadTalk();
  EXPECT_TRUE(Await([] { return static_cast<bool>(Global::exploreMain); }));
  EXPECT_EQ(Fleet().Gold, 0);
}

TEST_F(FirstRules, WhoWinsTheKingsBattleIsPaidOnArrival) {
  GameTaskMgr::GetGifts_(GameConfig::MainTaskCfg["20404"].Str("gift"));
  Opened();
  SinkAll();
  ReadTalk();
  EXPECT_TRUE(Await([] { return static_cast<bool>(Global::exploreMain) && Fleet().Gold; }));
  EXPECT_EQ(Fleet().Gold, 300000);
  EXPECT_EQ(Fleet().MatesBag.Get("6021"), 10);
  EXPECT_EQ(Fleet().MatesBag.Get("6022"), 8);
}

TEST_F(FirstRules, ALentFleetFightsAMonsterByItself) {
  for (const char* monster : {"8904", "8910"}) {
    SCOPED_TRACE(monster);
    const Json row = Json::Object({{"playfleet", "8956"}, {"enemyType", "11"}, {"enemyfleet", monster}});
    GameConfig::TaskBattleCfg = Table("storybattle", Json::Object({{"lent", row}}));
    BattleMain& battle = Begin("lent");
    EXPECT_EQ(battle.Mod, BattleMod::TaskMonsterBattle);
    Me().SetInvinvible(true);
    battle.monster->myData->CurSta = 1;
    Fight();
    Seconds(2);
    EXPECT_FALSE(battle.monster->IsAlive);
    EXPECT_FALSE(Shows("BattleEndingUI"));
    ReadTalk();
    EXPECT_TRUE(Await([] { return static_cast<bool>(Global::exploreMain); }));
    EXPECT_EQ(Fleet().Gold, 0);
  }
  GameConfig::LoadConfig();
}

TEST_F(FirstRules, EveryLargeSkillGivesBackTheScreenTheCameraAndTheSpeed) {
  Arena({1, 0});  // the camera is as near as it comes
  Loop::Frame(0.1f);
  const float size = Camera::Main()->Size();
  for (const char* id : {"3807", "3810", "3813", "3815", "3816", "3817"}) {
    SCOPED_TRACE(id);
    CapSkillBase& skill = Teach(Me(), id);
    skill.StartSkill();
    EXPECT_TRUE(Await([] { return Time::Scale() < 1 && Shows("SFX_FullStart") && !Shows("BattleDown"); }));
    ASSERT_TRUE(Await([&] { return skill.State != SkillState::On && Time::Scale() == 1; }));
    Loop::Frame(0.1f);
    EXPECT_FALSE(Shows("SFX_FullStart") || Shows("SFX_FullLoop"));
    EXPECT_TRUE(Shows("BattleDown"));
    EXPECT_FLOAT_EQ(Camera::Main()->Size(), size);
    EXPECT_EQ(Me().State, BattleNPCState::Move);
  }
}

TEST_F(FirstRules, ABattleCanBeLeftWhileEverySkillIsUnderWay) {
  for (const char* enemy : {"8402", "8805", "8803"}) {
    SCOPED_TRACE(enemy);
    BattleMain& battle = Arena({2, 0}, enemy);
    if (battle.monster) Me().SetPos(battle.monster->GetPos() - Vector2{0, 2.5f});
    Seconds(5.1f);
    const std::weak_ptr<BattleShipData> record = Me().myData, theirs = Me().myTarget->myData;
    for (auto& ship :
         battle.monster ? battle.MySide() : BattleMain::Ships{battle.myShip, battle.EnemyShipList[0]})
      for (const std::string& id : GameConfig::SkillCfg.Keys())
        if (auto skill = CapSkillMgr::CapSkill(id, *ship))
          ship->CapSkillList.emplace_back(skill)->StartSkill();
    Loop::Frame(0.1f);
    Global::Main->LoadLoginScene();
    EXPECT_TRUE(Await([] { return !Global::battleMain && Time::Scale() == 1; }));
    EXPECT_TRUE(record.expired() && theirs.expired()) << "something still holds a unit";
  }
}

TEST_F(FirstRules, EveryFleetOfTheTablesHasAFlagshipACaptainToDuelAndLoot) {
  BattleMain& battle = Arena({5, 0});
  for (auto& [type, fleets] : GameConfig::NpcFleetCfg) {
    if (type == GameConfig::Monster || type == GameConfig::TaskMonster) continue;
    for (const std::string& id : fleets.Keys()) {
      SCOPED_TRACE(type + " " + id);
      const BattleFleetData fleet(id, type);
      EXPECT_EQ(std::ranges::count_if(fleet.Ships.Values(), [](auto& ship) { return ship->IsFlag; }), 1);
      auto* duel = UIManager::CreatePanel<OneOnOnePanel>(battle.battleUI->RootUIObj.Get());
      duel->Init_(*Me().GetCapData(), fleet.Cap, {});
      EXPECT_GT(duel->Right.Data.atk, 0);
      duel->Kill();
      Loop::Frame();
      EXPECT_TRUE(id == "8956" || !DropManager::GetFleetDrop(id, type).Empty());  // that one is lent
    }
  }
}

TEST_F(FirstRules, NationsRememberWhoWasBeaten) {
  using Mats = DropManager::Mats;
  EXPECT_EQ(DropManager::GetFriendDrop("8501", "2"), (Mats{{"6754", -420}}));
  Fleet().JoinNation(GameConfig::NationJpn);
  EXPECT_EQ(DropManager::GetFriendDrop("8501", "2"), (Mats{{"6754", -420}, {"6752", 84}}));
  EXPECT_EQ(DropManager::GetFriendDrop("8502", "2"), (Mats{{"6752", 84}}));
  EXPECT_EQ(DropManager::GetFriendDrop("8601", "3"), (Mats{{"6754", -560}, {"6752", 560}}));
  EXPECT_EQ(DropManager::GetFriendDrop("8401", "1"), Mats());

  PortData port(std::string("32009"));
  port.SetNation(GameConfig::NationFre);
  const int honor = GameConfig::PortCfg["32009"].Int("capturehonor");
  EXPECT_EQ(DropManager::GetAttackPortFriend(port), (Mats{{"6754", -honor}, {"6752", honor}}));
}

TEST_F(FirstRules, BeyondThreeMaterialsOnlyCertainOnesAreFound) {
  GameConfig::DropCfg["9045"] = {"6011,1,9999",  "6001,1,10000", "6093,5,9999",
                                 "6001,2,10000", "6002,1,10000", "6003,1,10000"};
  EXPECT_EQ(DropManager::GetFleetDrop("8901", GameConfig::Taskfleet),
            (DropManager::Mats{{"6001", 3}, {"6002", 1}, {"6003", 1}, {"6093", 5}}));
  GameConfig::LoadConfig();
}
