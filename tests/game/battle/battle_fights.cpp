// Whole fights: how they go, what they cost, and what the world makes of them.
#include <cstdlib>

#include "battle/sea/ui/KeldBattleEndPanel.h"
#include "battle/sea/ui/KeldBattleHud.h"
#include "battle/sea/ui/KeldBattleMap.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "battle/sea/ui/ShipCapBtn.h"
#include "engine/ui/Canvas.h"
#include "fixtures/battle_fixture.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldPirateFleet.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

// Pirates meet the fleet at sea, and it fights them to the end; then the player is at sea again.
class BattleJourney : public BattleTest {
 protected:
  Shared<KeldNpcFleetData> FightPirates(const std::string& fleet, int sinkAtOnce) {
    Game().SetPos({71, 30});
    auto record = std::make_shared<KeldNpcFleetData>("1", fleet, "", Vector2{71, 33});
    Record().AddPirateFleet(record);
    Sail();
    for (int i = 0; i < 400 && !SeaBattleDialog::me; ++i) Loop::Steps(1);
    SeaBattleDialog::me->OnFight();
    while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
    KeldBattleMain& battle = *KeldBattleMain::Me;
    Frames(60);
    Quiet();
    battle.OnTimeContinue();
    auto& losers = sinkAtOnce > 0 ? battle.FriendNpcList : battle.EnemyNpcList;
    for (auto& unit : losers) unit->LossSta(unit->myData->CurSta);
    LookOn();
    EXPECT_TRUE(battle.battleUI->endingUI);
    Ref<KeldBattleEndPanel> panel = battle.battleUI->endingUI;
    if (panel) panel->OnOk();
    for (int i = 0; i < 2000 && !KeldSeaMain::me; ++i) Loop::Frame();
    Frames(60);
    return record;
  }
};

TEST_F(BattleJourney, BeatenPiratesAreGoneAndLeaveLoot) {
  const int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  auto pirates = FightPirates("27111", 0);
  EXPECT_TRUE(KeldSeaMain::me);
  EXPECT_TRUE(pirates->CheckDead());
  EXPECT_GT(KeldGameUtils::GetMatCount(KeldConfig::GoldID), gold);
}

TEST_F(BattleJourney, ALostBattleCostsPartOfTheFleetAndThePiratesSailOn) {
  const int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  const PairDataInt sta = Fleet().GetEdtAmount();
  auto pirates = FightPirates("27111", 1);
  EXPECT_TRUE(KeldSeaMain::me);
  EXPECT_FALSE(pirates->CheckDead());
  EXPECT_TRUE(KeldSeaMain::me->PirateFleets.empty()) << "they leave the fleet alone for a while";
  EXPECT_EQ(KeldGameUtils::GetMatCount(KeldConfig::GoldID), gold);
  EXPECT_EQ(Fleet().GetEdtAmount().Cur, sta.Cur - RoundToInt(0.4f * static_cast<float>(sta.Cur)));
}

TEST_F(BattleTest, AVictoryCostsWhatTheShipsHaveLost) {
  const std::string storm = KeldConfig::KXNpcFleetCfg[KeldConfig::StormFleet].Keys().front();
  for (const std::string& foe : {std::string("27111"), std::string("mo11"), storm}) {
    SCOPED_TRACE(foe);
    if (foe == storm) {  // for the war fleet, which then has to refit
      Game().BattleFleet->BattleTeams = {std::make_shared<KeldBattleTeamData>()};
      Join("2204", 1, "", "8002");
    }
    KeldBattleMain& battle = Begin(foe, 1);
    const auto ship = battle.myShip->myData->shipData;
    const int before = ship->EdtAmount.Cur;
    battle.OnTimeContinue();
    battle.myShip->LossSta(3);
    for (auto& unit : battle.EnemyNpcList) unit->LossSta(unit->myData->CurSta);
    LookOn();
    EXPECT_EQ(ship->EdtAmount.Cur, before - 3);
    EXPECT_TRUE(foe != storm || WarFleet()->TeamState == BattleTeamState::Recover);
    TearDown();
    SetUp();
  }
}

// Every battle of the stories can be begun, with its fleet or monster and what is said before it.
TEST_F(BattleTest, StoriesHaveTheirBattles) {
  Sail();
  for (auto& [id, row] : KeldConfig::KXStoryBattleCfg) {
    if (row.Str("playtype") == "2") continue;  // wants a war fleet in its port
    Global::Main->LoadSeaBattleScene_Task(id, Note("won"), Note("lost"));
    while (KeldBattleMain::Me) Loop::Frame();  // the one before
    while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
    for (int i = 0; i < 300 && !KeldDialog::Me; ++i) Loop::Frame();
    EXPECT_TRUE(KeldDialog::Me) << id;
    EXPECT_FALSE(KeldBattleMain::Me->EnemyNpcList.empty()) << id;
    EXPECT_TRUE(KeldBattleMain::Me->IsTaskBattle) << id;
    Quiet();
    EXPECT_EQ(LogErrorCount(), 0) << id << ": " << (LogErrors().empty() ? "" : LogErrors().front());
    ClearLogErrors();
  }
}

// The first boat beats the first pirates within the time, and not a fleet of three.
TEST_F(BattleTest, TheFirstPiratesCanBeBeaten) {
  for (unsigned seed : {1u, 2u, 3u}) {
    Fight easy = Play("27111", 1, seed);
    EXPECT_TRUE(easy.won);
    EXPECT_GT(easy.seconds, 30);
    EXPECT_LT(easy.seconds, 150);
    EXPECT_LT(easy.lost, 50);
    TearDown();
    SetUp();
  }
  EXPECT_FALSE(Play("27141", 3, 1).won);
}

// Most skills hurt only the hull: where the last sailor falls long before it does, they are in vain.
TEST_F(BattleTest, HullsGiveWayWhenTheCrewDoes) {
  for (int captain : {8002, 8004, 8006}) Join("2109", 10, "e1002+e3002", ToText(captain), 17);
  EXPECT_LT(Play("27421", 11, 1, false).spare, 25);
  TearDown();
  SetUp();
  for (int captain : {8002, 8004, 8006, 8014, 8016, 8020})
    Join("2110", 20, "e1006+e3004", ToText(captain), 40);
  EXPECT_LT(Play("4011", 17, 1, false).spare, 25);
}

TEST_F(BattleTest, AWreckThatComesHomeAfloatIsNoLoss) {
  Join("2201", 2, "", "8002");
  auto ships = Fleet().GetShipDatas();
  ships.back()->SetSta(0);
  const int before = ships.front()->EdtAmount.Cur;
  KeldBattleMain& battle = Begin("27111", 1);
  battle.OnTimeContinue();
  battle.myShip->LossSta(100);
  battle.BattleTimer = 0;
  LookOn();
  ASSERT_TRUE(battle.battleUI->endingUI);
  EXPECT_GT(ships.back()->EdtAmount.Cur, 0);
  const int lost = before - ships.front()->EdtAmount.Cur;
  EXPECT_GT(lost, 0);
  const std::string told =
      battle.battleUI->endingUI->object()->Find<Text>("root/BG/LootLoss/Need/LossText")->GetText();
  EXPECT_NE(told.find(">" + ToText(lost) + "</color>点耐久"), std::string::npos) << told;
}

TEST_F(BattleTest, AShipThatHasLostItsHandsSailsSlowerAtOnce) {
  const auto ship = Fleet().GetShipDatas().front();
  const int speed = ship->Speed, gain = KeldShipDataCalculator::CalcuShipSpeedAdd(*ship);
  KeldBattleMain& battle = Begin("27111", 1);
  battle.OnTimeContinue();
  battle.myShip->LossSailor(battle.myShip->myData->CurSn - 1);
  battle.BattleTimer = 0;
  LookOn();
  ASSERT_TRUE(ship->CheckLackSailor());
  EXPECT_LT(ship->Speed, speed);
  EXPECT_LE(KeldShipDataCalculator::CalcuShipSpeedAdd(*ship), gain) << "the fleet's screen says so";
}

// The office sends it; the last voyage had a smaller crew.
TEST_F(BattleJourney, AFleetLostInAFightFromPortComesHomeWithHalfOfItsCrew) {
  auto home = KeldGameUtils::GetMainPortData();
  home->SetBuild();
  Fleet().LossSailor(20);
  Fleet().OnExitPort();
  KeldGameEvent::EnterPort(home, false, false);
  Frames(60);
  Fleet().SetMaxSailor();
  Fleet().GetFlagShipData()->SetSta(1);
  const int crew = Fleet().GetSailorAmount().Cur;

  auto hideout = std::make_shared<KXEventData>("e7", KeldConfig::KXEventCfgDic["e7"].Keys().front());
  hideout->SetObjId(KeldConfig::KXNpcFleetCfg[KeldConfig::RobFleet].Keys().front());
  KeldGameEvent::EnterSeaEvent(hideout);
  while (!KeldBattleMain::Me || !KeldBattleMain::Me->viewMgr) Loop::Frame();
  Frames(60);
  Quiet();
  KeldBattleMain::Me->OnTimeContinue();
  KeldBattleShip& ship = *KeldBattleMain::Me->myShip;
  ship.LossSta(ship.myData->CurSta);
  LookOn();
  for (; KeldDialog::Me; Frames(1)) KeldDialog::Me->OnClick();
  Frames(300);
  EXPECT_EQ(KeldGameUtils::GetInPortId(), home->PortId);
  EXPECT_EQ(Fleet().GetSailorAmount().Cur, crew / 2);
}

TEST_F(BattleTest, MoraleIsWorthUpToSixTenths) {
  const float own = Fleet().GetFlagShipData()->FAtkRat;
  for (auto [morale, effect] : {std::pair{100, 0.0f}, {150, 0.0f}, {50, -0.3f}, {0, -0.6f}}) {
    *Fleet().MoraleAmount = {morale, 200};
    const SeaBattleFleetData fleet(Fleet());
    EXPECT_NEAR(fleet.Ships.Get(fleet.FlagShipIdx)->fAtkRat, own + effect, 1e-6f) << morale;
  }
}

// Smoke, flames and the way a hull lists are for the eye: other draws for them leave the battle as it is.
TEST_F(BattleTest, LooksDecideNothing) {
  Fight first;
  for (unsigned looks : {1u, 2u}) {
    Random::Decor().Seed(looks);
    const Fight fight = Play("27111", 1, 1);
    if (looks == 1) first = fight;
    EXPECT_EQ(fight.seconds, first.seconds);
    EXPECT_EQ(fight.lost, first.lost);
    TearDown();
    SetUp();
  }
}

TEST_F(BattleTest, TheCameraGoesOnToTheNearestShipWhenTheFlagshipHasGoneDown) {
  for (auto* captain : {"8002", "8004"}) Join("2201", 2, "e1001", captain);
  KeldBattleMain& battle = Begin("27111", 1);
  battle.OnTimeContinue();
  KeldBattleShip* flagship = battle.myShip;
  EXPECT_EQ(battle.CameraFollowShip, flagship);
  flagship->OnDead();
  battle.FriendNpcList.at(1)->SetPos({27, 27});
  Frames(20);
  EXPECT_EQ(battle.CameraFollowShip, flagship);  // it is seen going down
  Frames(300);
  EXPECT_EQ(battle.CameraFollowShip, battle.FriendNpcList.at(2).get());
}

// Seven ships against seven. Each of the captains is followed in turn, by the small button beside his face;
// the bars, the map and the faces must not hide his ship for longer than a second.
TEST_F(BattleTest, TheFollowedShipIsSeenInTheLastBattle) {
  for (int captain : {8002, 8004, 8006, 8014, 8016, 8020})
    Join("2110", 20, "e1006+e3004", ToText(captain), 40);
  Random::Game().Seed(5);
  KeldBattleMain& battle = Begin("4011", 17);
  battle.OnTimeContinue();
  auto& buttons = battle.battleUI->ShipCapIconList;
  ASSERT_GE(buttons.size(), 6u);
  std::vector<const Object*> covers{battle.battleUI->BattleHead->object()->Find("root/bg"),
                                    battle.battleUI->BattleDown->object()->Find("root/bg"),
                                    battle.battleUI->battleMap->object()->Find("root/MapRect")};
  for (auto& button : buttons) covers.push_back(button->object());
  const Rect screen{0, 0, Canvas::Width, Canvas::ScreenSize().y};
  int hidden = 0, longest = 0;
  for (int frames = 0; !battle.BattlePause; ++frames) {
    if (frames % 480 == 479)
      buttons[frames / 480 % buttons.size()]->object()->Find<Button>("CameraFollowButton")->Press();
    Loop::Frame();
    if (!battle.CameraFollowShip || !battle.CameraFollowShip->IsAlive) continue;
    const Vector2 ship = Canvas::ScreenPoint(battle.CameraFollowShip->myView->object()->Find("body"));
    constexpr Vector2 Hull{45, 35};
    const auto hides = [&](const Object* cover) {
      const Rect it = cover->Get<Element>()->WorldRect();
      return ship.x + Hull.x > it.xMin() && ship.x - Hull.x < it.xMax() && ship.y + Hull.y > it.yMin() &&
             ship.y - Hull.y < it.yMax();
    };
    const bool isOut = !screen.Contains(ship - Hull) || !screen.Contains(ship + Hull);
    hidden = isOut || std::ranges::any_of(covers, hides) ? hidden + 1 : 0;
    longest = std::max(longest, hidden);
  }
  EXPECT_LE(longest, 60) << "frames";
}

}  // namespace KeldSea
