// The exploring fleet in a new game, with the world as it is written.
#include <gtest/gtest.h>

#include "config/KeldConfig.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldFailReportData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/sea/KeldWeatherData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/TreasureData.h"

namespace KeldSea {
namespace {

class Fleet : public testing::Test {
 protected:
  static void SetUpTestSuite() { KeldConfig::LoadKeldConfigs(); }
  void SetUp() override {
    Random::Game().Seed(7);
    Json roles = Json::Object({{"carrot", 0}, {"wallet", 30}, {"policy", 30}});
    for (auto& [key, essence] : KeldPlayerRoleData::EssSaveDic) roles[key] = 0;
    for (auto& [id, row] : KeldConfig::KXSailorCfg)
      roles["allrole"].Add(Json::Object({{"cid", id}, {"num", 0}, {"own", 0}}));
    KeldPlayerGameData::New(roles);
    KeldWorldData::me->WeatherData->SeaWeather = KeldSeaWeatherCfg::Sunny;
    ClearLogErrors();
  }
  void TearDown() override {
    KeldPlayerGameData::Close();
    ClearLogErrors();
  }

  static KeldPlayerGameData& Game() { return *KeldPlayerGameData::Me; }
  static ExploreFleetData& Mine() { return *Game().FleetData; }
  static Shared<KeldShipData> ShipAt(int pos) { return Game().GetShip(Mine().ShipDataDic.Get(pos)); }
  // A further ship in the formation, with so many sailors of so many: each level has room for one more.
  static Shared<KeldShipData> Add(int sailors, int room, float sta = 1) {
    auto& row = KeldConfig::KXShipCfg["2101"];
    auto ship = std::make_shared<KeldShipData>("2101", 1 + (room - row.Int("sailorc")) / row.Int("saillv"));
    int key = Game().AddShip(ship);
    Mine().FleetMaxCount = 8;
    Mine().SetShipFormation(key, Mine().GetEmptyShipPos());
    EXPECT_EQ(ship->SailorAmount.Max, room);
    ship->SailorAmount.SetCur(sailors);
    ship->EdtAmount.SetCur(RoundToInt(sta * static_cast<float>(ship->EdtAmount.Max)));
    return ship;
  }
  // Only ships made by the test.
  static void Clear() {
    for (int key : Mine().GetShips()) Mine().ShipBackOfFormation(key);
    Mine().ClearStockSailor();
  }
};

TEST_F(Fleet, ANewGameHasOneReadyShip) {
  EXPECT_EQ(Mine().GetShipOnCount(), 1);
  EXPECT_EQ(ShipAt(1)->ID, "2101");
  EXPECT_EQ(Mine().GetFleetCap(), "8070");
  EXPECT_EQ(Mine().Caps, std::vector<std::string>{"8070"});
  EXPECT_EQ(Game().GetMySailorData("8070")->allotData->AllotType, SailorAllotType::ExploreFleet);
  EXPECT_TRUE(Mine().CheckSailorFull());
  EXPECT_EQ(Mine().MoraleAmount->Cur, 100);
  int cargo = Mine().GetCargoAmount().Max;
  EXPECT_EQ(Mine().SupAmount.Max, RoundToInt(0.25f * static_cast<float>(cargo)));
  EXPECT_EQ(Mine().SupAmount.Max + Mine().FoodAmount.Max, cargo);
  EXPECT_EQ(Mine().FoodAmount.GetGap() + Mine().SupAmount.GetGap(), 0);

  Json saved = Json::Parse(Mine().SaveToJson().Write());
  EXPECT_EQ(ExploreFleetData(saved).SaveToJson().Write(), saved.Write());
}

TEST_F(Fleet, TheFlagshipStaysTheSameShip) {
  int first = Mine().GetShips()[0];
  Mine().SetShipFormation(first, 4);
  EXPECT_EQ(Mine().FlagShipIdx, 4);
  int second = Game().GetShipKey(Add(1, 30).get());
  EXPECT_EQ(Mine().GetShipFormationPos(second), 1);
  Mine().SetShipFormation(first, 1);  // they change places
  EXPECT_EQ(Mine().FlagShipIdx, 1);
  EXPECT_EQ(Mine().GetShipFormationPos(second), 4);

  int docked = Game().AddShip(std::make_shared<KeldShipData>("2101"));
  Mine().ExchangeShipFormation(docked, first);
  EXPECT_EQ(Mine().GetFlagShipData(), Game().GetShip(docked));
  EXPECT_FALSE(Game().GetShip(first)->CheckWorking());
  EXPECT_FALSE(Game().GetMySailorData("8070")->CheckOccupy());
  EXPECT_EQ(Mine().GetFleetName(), "无舰长舰队");

  Mine().ShipBackOfFormation(docked);
  Mine().CheckRefreshFlagShip();
  EXPECT_EQ(Mine().FlagShipIdx, 4);
  Mine().ShipBackOfFormation(second);
  Mine().CheckRefreshFlagShip();
  EXPECT_EQ(Mine().FlagShipIdx, -1);
}

TEST_F(Fleet, SailorsAreSharedOutAndLostInProportion) {
  Clear();
  auto a = Add(0, 100), b = Add(0, 100), c = Add(0, 100);
  Mine().AddSailors(5);
  EXPECT_EQ(a->SailorAmount.Cur + 10 * b->SailorAmount.Cur + 100 * c->SailorAmount.Cur, 122);

  a->SailorAmount.SetCur(30), b->SailorAmount.SetCur(30), c->SailorAmount.SetCur(40);
  int before[] = {30, 30, 40}, after[3], i = 0;
  Mine().LossSailor(10);
  for (auto& ship : {a, b, c}) after[i] = before[i] - ship->SailorAmount.Cur, ++i;
  EXPECT_EQ(after[0] * 100 + after[1] * 10 + after[2], 334);

  for (auto& ship : {a, b, c}) ship->RemoveAllSailor();
  Mine().LossSailor(10);  // nobody is left to lose
  EXPECT_EQ(Mine().GetSailorAmount().Cur, 0);
  EXPECT_TRUE(Mine().CheckFaild());
}

TEST_F(Fleet, DamageIsSpreadByWhatShipsHaveLeft) {
  Clear();
  auto whole = Add(1, 24), half = Add(1, 24, 0.5f), wreck = Add(1, 24, 0);
  const int most = whole->EdtAmount.Cur, some = half->EdtAmount.Cur;
  Mine().LossSta(30);
  EXPECT_EQ(most - whole->EdtAmount.Cur, 20);
  EXPECT_EQ(some - half->EdtAmount.Cur, 10);
  Mine().LossSta(most + some);
  EXPECT_EQ(Mine().GetEdtAmount().Cur, 0);
}

TEST_F(Fleet, SuppliesAndFoodShareTheHold) {
  ShipAt(1)->CargoAmmount = {0, 101};
  EXPECT_FALSE(Mine().ChangeFoodSupRat(0.8f));
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"辎重比配置错误"});
  EXPECT_TRUE(Mine().ChangeFoodSupRat(0.5f));
  EXPECT_EQ(Mine().SupAmount.ToString() + " " + Mine().FoodAmount.ToString(), "0/50 0/51");
}

TEST_F(Fleet, TreasuresFillTheFirstRoom) {
  auto ship = ShipAt(1), next = Add(1, 24);
  ship->TRoom = next->TRoom = 1;
  auto crown = std::make_shared<TreasureData>("9001", 60, "7015"),
       ring = std::make_shared<TreasureData>("9002", 30, "");
  for (auto& treasure : {crown, ring}) Mine().AddTreasure(treasure);
  EXPECT_EQ(ship->GetTreasurePrice(), 60);
  EXPECT_TRUE(Mine().CheckTeasureFull());
  Mine().AddTreasure(ring);
  Mine().RemoveTreasure(crown);
  Mine().RemoveTreasure(crown);
  EXPECT_EQ(LogErrors(), (std::vector<std::string>{"探险队珍宝已满，不可获得珍宝", "探险队中没有此珍宝"}));
}

TEST_F(Fleet, EatsEverySailingDay) {
  EXPECT_EQ(KeldFleetCaculator::CalculateDayFoodLoss(100, 0.2f), 4);
  EXPECT_EQ(KeldFleetCaculator::CalculateDayFoodLoss(100, 0.8f), 2);
  KeldWorldData::me->WeatherData->SeaWeather = KeldSeaWeatherCfg::Dry;
  EXPECT_EQ(KeldFleetCaculator::CalculateDayFoodLoss(100, 0.2f), 8);
  KeldWorldData::me->WeatherData->SeaWeather = KeldSeaWeatherCfg::Sunny;

  Clear();
  auto ship = Add(100, 100);
  ship->FoodSaveRat = 0.2f;
  Mine().Caps = {"8070"};  // who cheers nobody up
  Mine().FoodAmount = {10, 10};
  EXPECT_EQ(KeldFleetCaculator::CalculateMaxShippingDay(Mine()), 3);
  Mine().RefreshDayLoss();
  EXPECT_EQ(Mine().FoodAmount.Cur, 6);
  EXPECT_EQ(Mine().MoraleAmount->Cur, 99);
  Mine().FoodAmount.SetCur(0);
  Mine().RefreshDayLoss();
  EXPECT_TRUE(Mine().IsFamine);
  EXPECT_EQ(Mine().GetSailorAmount().Cur, 90);
}

TEST_F(Fleet, ALostVoyageEndsAtHome) {
  Clear();
  auto a = Add(30, 100, 0.1f), b = Add(31, 100, 0.9f);
  Mine().OnExitPort();
  EXPECT_EQ(Mine().StartSailorCount, 61);
  b->AddTreasure(std::make_shared<TreasureData>("9001", 60, ""));
  Mine().FoodAmount.SetCurMax(), Mine().SupAmount.SetCurMax(), Mine().AddMorale(-30);
  KeldFailReportData report("8005", ExploreFailedType::ExploreFailed);
  Mine().DissolveFleet(report);
  EXPECT_EQ(Mine().GetSailorAmount().Cur, 30);
  EXPECT_EQ(report.SailorLoss, 31);
  EXPECT_EQ(report.TreasureLoss, 60);
  EXPECT_TRUE(Mine().GetTreasures().empty());
  EXPECT_EQ(report.ShipDic.Count(), 2u);
  EXPECT_EQ(Mine().FoodAmount.Cur + Mine().SupAmount.Cur, 0);
  EXPECT_EQ(Mine().MoraleAmount->GetGap(), 0);
  EXPECT_NEAR(a->EdtAmount.GetRealRat(), 0.2f, 0.01f);
  EXPECT_NEAR(b->EdtAmount.GetRealRat(), 0.4f, 0.01f);
}

TEST_F(Fleet, CrewsAreSpreadEvenly) {
  auto small = Add(0, 24), large = Add(0, 100), other = Add(0, 100);
  std::vector<int> keys;
  for (auto& ship : {small, large, other}) keys.push_back(Game().GetShipKey(ship.get()));
  EXPECT_EQ(KeldShipDataTools::SetShipSailorAve(keys, 90), 0);
  EXPECT_EQ(small->SailorAmount.Cur, 24);
  EXPECT_EQ(large->SailorAmount.Cur, 33);
  EXPECT_EQ(other->SailorAmount.Cur, 33);
  EXPECT_EQ(KeldShipDataTools::SetShipSailorAve(keys, 200), 66);
  EXPECT_EQ(KeldShipDataTools::SetShipSailorAve({}, 7), 7);
}

TEST_F(Fleet, ShipsAreSortedByGradeLevelAndId) {
  auto make = [](const char* id, int level, bool recovers) {
    auto ship = std::make_shared<KeldShipData>(id, level);
    ship->IsRecover = recovers;
    return ship;
  };
  std::string high;
  for (auto& [id, row] : KeldConfig::KXShipCfg)
    if (row.Str("rank") == "SS") high = id;
  KeldShipDataTools::Ships list{make("2101", 1, false), make("2101", 2, false), make(high.c_str(), 1, true),
                                make("2106", 1, false)};
  auto expected = list;
  KeldShipDataTools::SortShips(list, true);
  EXPECT_EQ(list, (KeldShipDataTools::Ships{expected[1], expected[3], expected[0], expected[2]}));
  KeldShipDataTools::SortShips(list, false);
  EXPECT_EQ(list[0], expected[2]);
}

TEST_F(Fleet, RepairsSpendWhatThereIs) {
  auto ship = ShipAt(1);
  ship->EdtAmount = {0, 100};
  Mine().SupAmount = {7, 100};
  KeldShipDataTools::RepairShip(ship, RepairCostType::Consume);
  EXPECT_EQ(ship->EdtAmount.Cur, 70);
  EXPECT_EQ(Mine().SupAmount.Cur, 0);
}

TEST_F(Fleet, WhatIsSoldIsGoneOnce) {
  auto piece = std::make_shared<KeldEquipData>("e1001");
  Game().AddEquipToBag(piece);
  int gold = KeldGameUtils::GetMatCount("6601");
  KeldEquipTools::DestoryEquip(piece);
  KeldEquipTools::DestoryEquip(piece);
  EXPECT_EQ(KeldGameUtils::GetMatCount("6601") - gold, KeldEquipTools::GetEquipRecycleGold("e1001"));
  auto ship = std::make_shared<KeldShipData>("2101");
  Game().AddShip(ship);
  gold = KeldGameUtils::GetMatCount("6601");
  KeldShipDataTools::RecycleShip(ship);
  KeldShipDataTools::RecycleShip(ship);
  EXPECT_EQ(KeldGameUtils::GetMatCount("6601") - gold, KeldShipDataTools::GetShipRecycleGold(*ship));
}

}  // namespace
}  // namespace KeldSea
