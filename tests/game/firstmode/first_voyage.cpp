// The first mode's sea map: the fleet's day, what it finds and meets, and the screens of the voyage.
#include "core/values/Utils.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/screens/explore/FloatingDropPanel.h"
#include "firstmode/screens/explore/NpcFleetInfoPanel.h"
#include "firstmode/sea/ExploreViewMgr.h"
#include "firstmode/sea/Floating.h"
#include "firstmode/sea/FloatingViewObj.h"
#include "firstmode/sea/MecNpcFleet.h"
#include "firstmode/sea/PirateNpcFleet.h"
#include "firstmode/sea/SeaMonster.h"
#include "firstmode/world/GameUtils.h"
#include "fixtures/first_sea.h"
#include "net/accounts/SaveMgr.h"

namespace {

using BySight::Reads, BySight::Shows, BySight::Tap;

class FirstVoyage : public FirstSea {
 protected:
  static constexpr Vector2 OpenWater{100, 76};
  static constexpr const char *Left = "FloatingObjectsPanel/Button (1)",
                              *Right = "FloatingObjectsPanel/Button (2)",
                              *Yes = "PromptPanel02/DetermineButton", *No = "PromptPanel02/CancelButton";
  static void Days(int days) { Loop::Steps(days * SeaDate::DayOfFrame); }
  static void FishUp(const char* type) {
    Record().AreaFloating = {std::make_shared<FloatingData>(type, OpenWater, "8401")};
    World().SetCurFleetPos(OpenWater + Vector2{3, 0});
    if (Global::exploreMain) Sea().myShip->SetPos(World().CurFleetPos);
    Sail();
    PutShip(OpenWater);
  }
};

TEST_F(FirstVoyage, ANewGameLiesBeforeItsPortAndTheMapRemembers) {
  NewGame();
  World().SetCurFleetPos({});
  Sail();
  EXPECT_EQ(Sea().myShip->GetPos(), Record().AreaPorts.Get("32102")->ExitPos);
  EXPECT_FALSE(QuestDialog::Instance);

  PutShip(OpenWater);
  Sea().myShip->fleetView->ChangeDirection(GameConfig::dirLeft);
  Record().AreaPirate[0]->Killed();
  Record().AreaMecFleet[0]->Killed();
  Record().AreaFloating[0]->Looted();
  Sail();
  Seconds(12);
  EXPECT_EQ(Sea().myShip->GetPos(), OpenWater);
  EXPECT_EQ(Sea().myShip->fleetView->CurDir, GameConfig::dirLeft);
  EXPECT_EQ(Record().FogData[WarFogManager::ColorBufferIdx(70, 54)], 1);
  EXPECT_EQ(Record().FogData[WarFogManager::ColorBufferIdx(72, 54)], 0);
  EXPECT_EQ(Sea().PirateFleet.size(), Record().AreaPirate.size() - 1);
  EXPECT_EQ(Sea().MecFleets.size(), Record().AreaMecFleet.size() - 1);
  EXPECT_EQ(Sea().viewMgr->FloatingObjs.size(), Record().AreaFloating.size() - 1);
  EXPECT_EQ(World().WorldDate.OnDayStart.size(), 2u) << "the fleet of the last map eats no more";
}

TEST_F(FirstVoyage, TheWindDrivesOnlyAShipUnderSailAndAPauseStopsAll) {
  NewGame();
  Sail();
  PutShip(OpenWater);
  World().SetWindDir(WindDirTag::Right), World().SetWindPow(3);
  Days(1);
  EXPECT_EQ(Sea().myShip->GetPos(), OpenWater);
  EXPECT_FLOAT_EQ(Seen::ByPath("WindPowerIcon")[0]->LocalTurn(), -90);
  MecNpcFleet& merchants = *Sea().MecFleets.at(0);
  BySight::Await([&] { return merchants.State == MecNpcFleet::Sailing; });

  auto& ship = *Sea().myShip->fleetView;
  for (auto [heading, share] :
       {std::pair{GameConfig::dirLeft, -3}, {GameConfig::dirUp, 0}, {GameConfig::dirRight, 3}}) {
    ship.ChangeDirection(heading);
    Seconds(0.3f);
    GameUtils::RefreshFleetInfo();  // as each new day does
    EXPECT_EQ(Reads("SpeedInfo/Data"), Format("{0}节", Fleet().Speed + share));
  }
  ship.SetMove();
  Loop::Steps(10);
  EXPECT_NEAR(ship.GetPos().x - OpenWater.x, 0.06f * static_cast<float>(Fleet().Speed + 3), 1e-3f);

  const int days = World().WorldDate.GameLastDays;
  Tap("StopMovingBtn");
  const Vector2 there = ship.GetPos(), theirs = merchants.GetPos();
  Days(2);
  EXPECT_EQ(World().WorldDate.GameLastDays, days);
  EXPECT_EQ(merchants.GetPos(), theirs);
  EXPECT_TRUE(Hear("80243"));
  Days(1);
  EXPECT_EQ(World().WorldDate.GameLastDays, days + 1);
  EXPECT_NEAR(ship.GetPos().x, there.x, 0.3f) << "it waits for the next tap";
}

TEST_F(FirstVoyage, SuppliesRunOutAndATenthOfTheCrewLeavesEachDay) {
  NewGame(GameConfig::FirstMap, "2104;6601,-5");
  Sail();
  ASSERT_EQ(Fleet().CurSailorNum, 95);
  Fleet().FoodAmount = 6 * FleetCalculator::CalculateFoodDayLoss();
  Days(1);
  EXPECT_TRUE(Hear("80220"));
  EXPECT_TRUE(Shows("Notice_Bg"));
  Days(5);
  EXPECT_TRUE(Hear("80219"));
  EXPECT_EQ(Fleet().CurSailorNum, 95);
  Days(2);
  EXPECT_EQ(Fleet().CurSailorNum, 75);
  Fleet().FoodAmount = 40;
  Days(1);
  EXPECT_EQ(Fleet().CurSailorNum, 75);
  EXPECT_EQ(Fleet().HungerySailorNum, 0);
  Fleet().WaterAmount = 0;
  Days(1);
  EXPECT_TRUE(Hear("80219"));
  Days(1);
  EXPECT_EQ(Fleet().CurSailorNum, 67) << "thirst is no better";
}

TEST_F(FirstVoyage, PortsAreFoundOnceAndAskedAboutOnlyWhileTheSeaRuns) {
  NewGame();
  auto port = Record().AreaPorts.Get("32102");
  port->IsVisited = 0;
  World().SetCurFleetPos(port->Pos - Vector2{0, 1.4f});
  Sail();
  Seconds(0.4f);
  EXPECT_FALSE(Shows(Yes)) << "not in the first second";
  EXPECT_TRUE(Hear("25053"));
  Seconds(0.4f);
  EXPECT_FALSE(Hear("25053")) << "once";
  EXPECT_EQ(Fleet().AdventureReputation, 200);
  EXPECT_EQ(Reads("TotalPrestigeData"), "200");

  PutShip(OpenWater), Seconds(1.1f);
  Sea().TimeOut();
  PutShip(port->Pos - Vector2{0, 1.4f});
  EXPECT_FALSE(Shows(Yes));
  PutShip(OpenWater), Sea().TimeIn();
  PutShip(port->Pos - Vector2{0, 1.4f});
  EXPECT_EQ(Reads("PromptPanel02/Info"), "是否要在【起锚镇】停靠");

  for (auto& [id, sailor] : Fleet().MySailors) sailor->AddExpBuffer(id == "8002" ? 100000 : 0);
  Tap(Yes);
  EXPECT_EQ(Reads("sailor0/Name"), "叮当");
  EXPECT_TRUE(Shows("sailor0/StarInfo"));
  EXPECT_FALSE(Shows("sailor1"));
  EXPECT_EQ(Fleet().AdventureReputation, 200);
}

TEST_F(FirstVoyage, TheEdgeLeadsOnOnlyWhereThereIsASeaAndTheReputationForIt) {
  NewGame();
  Sail();
  Seconds(2.1f);
  PutShip({40, 141.5f});
  Tap(Yes);
  EXPECT_TRUE(Hear("25056"));
  EXPECT_EQ(World().CurSeaId, "30041");

  Fleet().AddBattleReputation(5000);
  Fleet().SetPortNavigation("32102");
  Tap(Yes);  // asked again two seconds later
  BySight::Await([] { return static_cast<bool>(QuestDialog::Instance); });
  EXPECT_EQ(World().CurSeaId, "30045");
  EXPECT_EQ(Sea().myShip->GetPos(), (Vector2{40, 0.6f}));
  EXPECT_EQ(Sea().myShip->fleetView->NavTarget, (Vector2{0, -10000}));
  EXPECT_TRUE(Hear("80245"));
  EXPECT_EQ(Fleet().AdventureReputation, 2000);
  Seconds(3);
  EXPECT_FALSE(Sea().isPause) << "it has arrived far enough from the edge";

  NewGame("30015");
  Sail();
  Seconds(2.1f);
  PutShip({0.4f, 40});
  EXPECT_TRUE(Hear("25055"));
  EXPECT_FALSE(Sea().isPause);
}

TEST_F(FirstVoyage, NobodySeesTheIslandBeforeTheLastBattleAndEverybodyAfterIt) {
  NewGame("30055");  // an older game may lie there already, and finds the way out
  World().MyGameTask->OpenMainTask = "20406";
  Fleet().AdventureReputation = GameConfig::MaxAdvReoutation;
  Fleet().BattleReputation = GameConfig::MaxBattleReoutation;
  Sail();
  Seconds(2.1f);
  PutShip({40, 0.5f});
  Tap(Yes);
  BySight::Await([] { return World().CurSeaId == "30054" && QuestDialog::Instance; });
  EXPECT_TRUE(Hear("80250")) << "who arrives is told of its monster";

  PutShip({40, 141.5f});
  Tap(Yes);
  EXPECT_TRUE(Hear("25052"));
  EXPECT_EQ(World().CurSeaId, "30054");

  World().MyGameTask->OpenMainTask = "20407";
  Fleet().BattleReputation = 30000;  // with the rest, what the story alone has brought by then
  Tap(Yes);
  BySight::Await([] { return World().CurSeaId == "30055"; });
}

// --- Other fleets

TEST_F(FirstVoyage, PiratesChaseWithinFiveAndGoHomeAtTwenty) {
  NewGame();
  Sail();
  PirateNpcFleet& pirates = *Sea().PirateFleet[1];
  const Vector2 post = pirates.OriginalPos;
  PutShip(post - Vector2{5.1f, 0});
  EXPECT_EQ(pirates.State, PirateNpcFleet::Waiting);
  Fleet().BattleReputation = pirates.BattleRepu + 100001;
  PutShip(post - Vector2{4.9f, 0});
  EXPECT_EQ(pirates.State, PirateNpcFleet::Waiting);
  --Fleet().BattleReputation;
  Loop::Steps(1);
  EXPECT_TRUE(Hear("25100"));
  PutShip(post - Vector2{19.9f, 0}), Seconds(2);
  EXPECT_TRUE(Shows("little_sea_Red"));
  PutShip(post - Vector2{20.1f, 0}), Seconds(3);
  EXPECT_FALSE(Shows("little_sea_Red"));
  EXPECT_EQ(pirates.State, PirateNpcFleet::Waiting);
  EXPECT_LT(Distance(pirates.GetPos(), post), 0.21f);
}

TEST_F(FirstVoyage, PiratesWhoWereEscapedLeaveNothingBehind) {
  NewGame();
  Sail();
  PutShip(Sea().PirateFleet[0]->GetPos() - Vector2{4, 0});
  EXPECT_TRUE(Hear("25100"));
  Fleet().BattleReputation = 250000;  // the others do not chase, and are run into
  PutShip(Sea().PirateFleet[0]->GetPos());
  EXPECT_TRUE(Hear("25169"));
  EXPECT_EQ(Sea().myShip->follower, 0);
  EXPECT_EQ(Sea().PirateFleet.size(), 2u);
  EXPECT_TRUE(Record().AreaPirate[0]->CheckDead());

  PutShip(Sea().PirateFleet[0]->GetPos());
  EXPECT_EQ(Sea().PirateFleet.size(), 2u) << "one encounter at a time";
  PutShip(OpenWater);

  uint32_t lucky = 0;
  do Random::Game().Seed(++lucky);
  while (!Utils::RandomRealBool(GameConfig::EscapeRat));
  Random::Game().Seed(lucky);
  Tap("NoBtn");
  EXPECT_TRUE(Hear("25170"));
  EXPECT_FALSE(Sea().isPause);
  EXPECT_FALSE(Sea().myShip->isMeetPirate);
}

TEST_F(FirstVoyage, MerchantsShuttleAndAreAttackedOnlyFromClose) {
  NewGame();
  Sail();
  Seconds(1.5f);
  ASSERT_EQ(Sea().MecFleets.size(), 1u);
  MecNpcFleet& merchants = *Sea().MecFleets[0];
  for (const char* port : {"32101", "32102"}) {
    Fleet().FoodAmount = Fleet().WaterAmount = 60;
    EXPECT_TRUE(BySight::Await([&] {
      return Distance(merchants.GetPos(), Record().AreaPorts.Get(port)->Pos) < 1.3f;
    })) << port;
  }
  BySight::Await([&] { return merchants.GetPos().x > 76; });

  Record().AreaFloating.clear();
  for (auto& thing : Sea().viewMgr->FloatingObjs) thing->KillSelf();
  for (auto [away, canFight] : {std::pair{3.0f, false}, {1.0f, true}}) {
    PutShip(merchants.GetPos() - Vector2{0, away});
    Tap("ObservationBtn");
    EXPECT_TRUE(Hear("25020"));
    EXPECT_EQ(Reads("ShipInfo0/ShipType/AllowCombat"), canFight ? "(可交战)" : "");
    Tap("ShipInfo0");
    EXPECT_EQ(Reads("ShipNationData"), "自由联盟");
    EXPECT_EQ(BySight::Usable("Fight") != nullptr, canFight);
    if (canFight) break;
    Tap("ObservedVesselInfoPanel/CancelButton"), Tap("MarineObservationPanel/CancelButton");
    EXPECT_FALSE(Sea().isPause);
  }
  Fleet().JoinNation("31004");
  Tap("Fight");
  EXPECT_TRUE(Hear("25068"));
  Fleet().JoinNation("31002");
  Tap("Fight");
  EXPECT_EQ(Reads("PromptPanel02/Info"),
            "是否打劫此舰队？战胜该舰队会获得【东之国】的贡献度，同时减少【自由联盟】的贡献度");
  Tap(No);
  EXPECT_FALSE(merchants.fleetData->CheckDead());

  uint32_t avenged = 0;  // by the guardians of the seas, who come in their place
  do Random::Game().Seed(++avenged);
  while (!Utils::RandomRealBool(0.1f));
  Tap("Fight");
  Random::Game().Seed(avenged);
  Tap(Yes);
  ASSERT_TRUE(BySight::Await([] { return static_cast<bool>(Global::battleMain); }));
  EXPECT_EQ(Global::battleMain->FleetId, GameConfig::JusticeFleetId);
}

TEST_F(FirstVoyage, AMerchantWhoseHarbourIsLandlockedRestsAtItsMouth) {
  NewGame();
  Sail();
  PortData home = *Record().AreaPorts.Get("32102");
  home.Pos = Record().AreaIslands.front()->Pos;  // the middle of its island
  auto merchant = MakeHeld<MecNpcFleet>(Record().AreaMecFleet.at(0), home, *Record().AreaPorts.Get("32101"),
                                        Record().MapGrids);
  EXPECT_EQ(merchant->GetPos(), home.DirPos);
}

TEST_F(FirstVoyage, AMonsterIsGoneAsSoonAsItIsTouched) {
  NewGame("30045");
  Sail();
  PutShip(Record().AreaMonster->Pos);
  EXPECT_TRUE(Record().AreaMonster->CheckDead());
  EXPECT_TRUE(BySight::Await([] { return static_cast<bool>(Global::battleMain); }));
  EXPECT_FALSE(Global::exploreMain);
  Sail();
  EXPECT_FALSE(Sea().Monster);
}

TEST(FirstVoyageThreat, GoesByTheShareOfThePlayersPower) {
  for (auto [mine, its, word] : {std::tuple{1000, 1501, "十分强大"},
                                 {1000, 1500, "势均力敌"},
                                 {1000, 501, "势均力敌"},
                                 {1000, 500, "不堪一击"},
                                 {0, 1, "十分强大"},
                                 {0, 0, "不堪一击"}})
    EXPECT_STREQ(NpcFleetInfoPanel::GetRankHint(mine, its), word) << mine << " against " << its;
}

// --- Things adrift

TEST_F(FirstVoyage, FindsArePaidOnConfirmingAndTripledOnceInHalfAYear) {
  NewGame(GameConfig::FirstMap, "6092,-30;6091,-30");
  FishUp("SS");
  EXPECT_TRUE(Record().AreaFloating[0]->IsLooted);
  EXPECT_FALSE(BySight::Usable(Left));
  Tap(Right);
  const int gold = ParseInt(Reads("Material0/Text").substr(1));
  EXPECT_TRUE(gold == 500 || gold == 1000 || gold == 2000 || gold == 5000) << gold;
  Tap(Left), Tap(Yes);
  EXPECT_EQ(Fleet().Gold, 0);
  Tap(Right);
  EXPECT_EQ(Fleet().Gold, 3 * gold);
  EXPECT_FALSE(Sea().isPause);

  FishUp("D");
  Tap(Right);
  EXPECT_FALSE(BySight::Usable(Left));
  EXPECT_EQ(Reads("ButtonInfo (1)"), "等待1月或者7月刷新");
  const int food = Fleet().FoodAmount, water = Fleet().WaterAmount,
            each = ParseInt(Reads("Material1/Text").substr(1));
  Tap(Right);
  EXPECT_TRUE(each >= 3 && each <= 13) << each;
  EXPECT_EQ(Fleet().FoodAmount - food, each);
  EXPECT_EQ(Fleet().WaterAmount - water, each);
  for (int month : {2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 1}) {
    World().OnMonthEnd(month);
    EXPECT_EQ(Fleet().CheckPlunder(), month == 7 || month == 1) << month;
    if (month == 7) Fleet().Plunder();
  }
}

TEST_F(FirstVoyage, AnEmptyBoxCannotBePlundered) {
  NewGame();
  FishUp("C");
  Tap(Right);
  EXPECT_TRUE(BySight::Usable(Left));
  Floating::CurFloating->FloatingUI->ShowMats("");
  EXPECT_FALSE(BySight::Usable(Left));
  EXPECT_FALSE(Shows("Material0"));
}

TEST_F(FirstVoyage, MoreOfABarrelIsOfferedOnlyWhereItFindsRoom) {
  NewGame();
  int each = 0;
  auto isOffered = [&](int room) {
    Fleet().FoodAmount = Fleet().FoodSupAmount - Fleet().WaterAmount - room;
    FishUp("D");
    Random::Game().Seed(1);
    Tap(Right);
    each = ParseInt(Reads("Material1/Text").substr(1));
    const bool isIt = BySight::Usable(Left);
    Tap(Right);
    return isIt;
  };
  EXPECT_FALSE(isOffered(0));
  EXPECT_TRUE(isOffered(2 * each + 1));
  EXPECT_FALSE(isOffered(2 * each));
}

TEST_F(FirstVoyage, ATrapEndsWithPiratesAndARobberyCanBeLeft) {
  NewGame();
  FishUp("A");
  Tap(Left);
  EXPECT_NE(Reads("Area (2)/TextData").find("财物"), std::string::npos);
  Tap(Right);
  EXPECT_FALSE(Sea().isPause);

  FishUp("S");
  Tap(Right), Tap(Right);
  EXPECT_TRUE(Hear("25169"));
  EXPECT_EQ(Sea().myShip->PirateId, "8401");
  EXPECT_TRUE(Sea().isPause);
}

// --- What waits in the queue, and lists

TEST_F(FirstVoyage, TalksComeOneAfterTheOtherAndTheSeasonPaysWhenItsPaperIsClosed) {
  NewGame(GameConfig::FirstMap, "31001");
  Sail();
  Fleet().SetInvestPort("32102");
  World().SeasonMgr->CheckMonster("8801");
  World().SeasonMgr->CheckDiscovery("3401");
  ExploreUI& ui = *Sea().exploreUI;
  ui.ShowTalk("80220"), ui.OpenSeaonReportTalk();
  EXPECT_TRUE(Hear("80220"));
  EXPECT_TRUE(Sea().isPause);
  EXPECT_TRUE(Hear("25066"));
  EXPECT_NE(Reads("InfoData").find("会指路的螃蟹"), std::string::npos);
  const std::string yield = Split(GameConfig::PortCfg["32102"].Str("repay1"), ',').at(1);  // of 6001
  Tap("ViewBtn");
  EXPECT_EQ(Reads("InvestmentPanel/MaterialList/Material0/Text"), "x" + yield);
  Tap("InvestmentPanel/Button (2)");
  EXPECT_EQ(Fleet().Gold, 0);
  Tap("OKBtn");
  EXPECT_EQ(Fleet().Gold, 500);
  EXPECT_EQ(Fleet().MatesBag.Get("6001"), ParseInt(yield));
  EXPECT_EQ(World().SeasonMgr->SeasonDiscovery, "");
  EXPECT_EQ(ui.UIDeepth, 0);
  EXPECT_FALSE(Sea().isPause);
}

TEST_F(FirstVoyage, TheSeasonPaysBeforeWhatComesWithIt) {
  NewGame("30045");
  auto comesWithIt = [&](const char* what, Vector2 pos, auto isThere) {
    SCOPED_TRACE(what);
    Fleet().Gold = 0;
    Sea().myShip->SetPos(OpenWater + Vector2{3, 0});
    Seconds(2.1f);
    auto& newDay = World().WorldDate.OnDayStart;
    newDay.emplace_back([pos](int) {
      Sea().exploreUI->OpenSeaonReportTalk();
      Sea().myShip->SetPos(pos);
      Sea().sailTimer = 1;
    });
    Days(1);
    newDay.pop_back();
    for (int i = 0; i < 10; ++i) Loop::Frame(0.1f);
    ASSERT_TRUE(Global::exploreMain);
    EXPECT_FALSE(isThere());
    EXPECT_TRUE(Hear("25066"));
    Tap("OKBtn");
    EXPECT_GT(Fleet().Gold, 0);
    EXPECT_TRUE(BySight::Await(isThere));
  };
  Fleet().BattleReputation = 250000;  // pirates do not chase, and are run into
  Record().AreaFloating = {std::make_shared<FloatingData>("A", OpenWater, "8401")};
  Sail();
  comesWithIt("flotsam", OpenWater, [] { return BySight::Usable(Left) != nullptr; });
  Tap(Left), Tap(Right);
  auto village = Record().AreaVillages.Values().at(0);
  village->Visited();
  comesWithIt("a village", village->Pos - Vector2{0, 1.4f}, [] { return Shows(Yes); });
  Tap(No);
  auto port = Record().AreaPorts.Values().at(1);
  ASSERT_FALSE(port->CheckVisited());
  comesWithIt("a port that nobody knew", port->Pos - Vector2{0, 2.5f}, [&] { return port->CheckVisited(); });
  EXPECT_TRUE(Hear("80246"));
  comesWithIt("the next sea", {40, 141.5f}, [] { return Shows(Yes); });
  Tap(No);
  comesWithIt("pirates", Sea().PirateFleet[0]->GetPos(), [] { return Sea().myShip->isMeetPirate; });
  Sail();
  comesWithIt("a monster", Record().AreaMonster->Pos, [] { return static_cast<bool>(Global::battleMain); });
}

TEST_F(FirstVoyage, TheStorySpeaksBeforeWhatLiesWhereTheFleetArrives) {
  NewGame();
  Record().AreaFloating = {std::make_shared<FloatingData>("A", OpenWater, "8401")};
  World().SetCurFleetPos(OpenWater);
  Global::Main->LoadExploreScene([] { Sea().exploreUI->ShowTalk("80220"); }, {});
  EXPECT_TRUE(BySight::Await([] { return static_cast<bool>(QuestDialog::Instance); }));
  EXPECT_FALSE(Shows(Left));
  EXPECT_TRUE(Hear("80220"));
  EXPECT_TRUE(BySight::Await([] { return Shows(Left); }));
}

TEST_F(FirstVoyage, WhatStillWaitsGoesWithTheSea) {
  NewGame();
  Sail();
  Sea().exploreUI->ShowTalk("80220");
  auto event = std::make_shared<int>();
  std::weak_ptr<int> kept = event;
  Sea().exploreUI->AddUIEvent([event = std::move(event)](SimpleCallback) {});
  Sail();
  EXPECT_TRUE(kept.expired()) << "it would hold the screens that it waits for";
}

TEST_F(FirstVoyage, NineSailorsFillTwoPages) {
  NewGame();
  Sail();
  auto all = World().AllSailorDic.Values();
  bool entered = false;
  Sea().exploreUI->OpenSailorLvUpPanel({all.begin(), all.begin() + 9}, [&] { entered = true; });
  EXPECT_TRUE(Shows("sailor7") && !Shows("PageLeftBtn"));
  Tap("PageRightBtn");
  EXPECT_EQ(Reads("sailor0/Name"), all[8]->cfg.name);
  EXPECT_TRUE(!Shows("sailor1") && !Shows("PageRightBtn") && Shows("PageLeftBtn"));
  Tap("EnterButton");
  EXPECT_TRUE(entered);
}

// --- The flow

TEST_F(FirstVoyage, PortsSaveOnAJourneysFirstVisitAndThenOnEveryThird) {
  NewGame();
  Sail();
  const auto arrive = [] { return BySight::Await([] { return !Global::Main->IsSwitching(); }); };
  SaveMgr::IsOffline = true;
  std::string saved;
  for (int visit = 1; visit <= 8; ++visit) {
    if (visit == 8) Global::Main->StartNewGame(), arrive();
    SaveMgr::miniJson = {};
    Global::Main->GameEvent->EnterPort(Record().AreaPorts.Get("32102")), arrive();
    if (SaveMgr::miniJson.Has("0")) saved += ToText(visit);
  }
  SaveMgr::IsOffline = false, SaveMgr::miniJson = {};
  EXPECT_EQ(saved, "1478") << "the last one is a new journey's";
}

TEST_F(FirstVoyage, OnlyAVictoryIsOfferedToTheStoryAndCountedForTheSeason) {
  NewGame(GameConfig::FirstMap, "20008");  // the next step waits for any pirates to be beaten
  Sail();
  GameEventManager& flow = *Global::Main->GameEvent;
  auto comeBack = [&](auto exit, const char* type, const char* id) {
    bool isBack = false;
    (flow.*exit)(type, id, [&] { isBack = true; });
    return BySight::Await([&] { return isBack; }) && Sea().isPause;
  };
  EXPECT_FALSE(comeBack(&GameEventManager::ExitBattleLoss, "1", "8401"));
  EXPECT_FALSE(comeBack(&GameEventManager::ExitBattleLoss, "2", "8501"));
  EXPECT_FALSE(comeBack(&GameEventManager::ExitBattleWin, "2", "8501"));
  EXPECT_FALSE(comeBack(&GameEventManager::ExitBattleWin, "5", "8801"));
  EXPECT_EQ(World().SeasonMgr->RubMecFleetC, 1);
  EXPECT_EQ(World().SeasonMgr->SeasonMonster, "8801");

  EXPECT_TRUE(comeBack(&GameEventManager::ExitBattleWin, "1", "8401"));
  while (BySight::TapAny({"background_btn"})) {
  }
  EXPECT_EQ(World().MyGameTask->OpenMainTask, "20010");
  EXPECT_FALSE(Sea().isPause);
}

TEST_F(FirstVoyage, TheStoryMayWaitBeforeAPort) {
  NewGame("30042", "2104;20009");
  Sail();
  for (auto [port, waits] : {std::pair{"32105", false}, {"32104", true}}) {
    Global::Main->GameEvent->ExitPort(Record().AreaPorts.Get(port));
    for (int i = 0; i < 20; ++i) Loop::Frame(0.1f);
    EXPECT_EQ(Sea().isPause, waits) << port;
  }
  auto port = Record().AreaPorts.Get("32104");
  port->IsVisited = 0;
  World().SetCurFleetPos(port->ExitPos);
  Global::Main->GameEvent->ExitPort(port);
  for (int i = 0; i < 20; ++i) Loop::Frame(0.1f);
  EXPECT_FALSE(Shows(Yes)) << "the look-out speaks first";
  EXPECT_TRUE(Hear("80246"));
  Seconds(0.4f);
  EXPECT_TRUE(Shows(Yes));
}

// --- Maps

TEST_F(FirstVoyage, TheChartShowsWhatIsKnownAndSetsTheTarget) {
  NewGame();
  auto north = World().WorldMapDic.Get("30045");
  north->SetVisited();
  Fleet().FoodAmount = 1;
  Sail();
  for (bool isAlive : {true, false}) {
    north->AreaMonster->IsDead = !isAlive;
    EXPECT_TRUE(Shows("NoticeArea/Notice_Bg"));
    Tap("FunctionArea/MapBtn");
    EXPECT_FALSE(Shows("NoticeArea/Notice_Bg")) << "it would lie on the advice";
    EXPECT_TRUE(Shows("Orign/MarkWidget"));
    Tap("ToggleBtn");
    EXPECT_FALSE(Shows("MapContent/5/2,3"));
    EXPECT_EQ(Reads("ExplorationAreaData"), "2/25");
    Tap("MapContent/5/3,4");
    EXPECT_FALSE(Shows("Orign/MarkWidget") || Shows("SpecialtyData"));
    EXPECT_EQ(Shows("SeaMonsterWidget"), isAlive);
    Tap("PortWidget/Button");
    if (isAlive) Tap(No), Tap("QuitBtn");
  }
  Tap(Yes);
  EXPECT_EQ(Fleet().TargetPort, "32110");
  EXPECT_EQ(Reads("NavigationDestination"), "再想想港");
  EXPECT_FALSE(Sea().isPause || Shows("QuitBtn"));
  Tap("CancelNavigation");
  EXPECT_EQ(Fleet().TargetPort, "");
}

// A mistake in one of the 25 files or their templates shows as a fault.
TEST_F(FirstVoyage, EverySeaCanBeSailedAndCharted) {
  for (auto& id : GameConfig::MapCfg.Keys()) {
    NewGame(id);
    Sail();
    for (auto& record : Record().AreaMecFleet) {
      auto &home = *Record().AreaPorts.Get(record->BornPort),
           &target = *Record().AreaPorts.Get(record->TargetPort);
      EXPECT_GT(MakeHeld<MecNpcFleet>(record, home, target, Record().MapGrids)->Path.size(), 2u) << id;
    }
    EXPECT_EQ(static_cast<bool>(Sea().Monster), static_cast<bool>(Record().AreaMonster)) << id;
    Tap("FunctionArea/MapBtn");
    EXPECT_EQ(Seen::ByPath("PortWidget").size(), Record().AreaPorts.Count()) << id;
  }
}

}  // namespace
