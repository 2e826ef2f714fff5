// The first mode's records, on the game's own tables.
#include "firstmode/records/Calculators.h"
#include "firstmode/world/GameUtils.h"
#include "fixtures/first_game.h"
#include "fixtures/kept_save.h"

namespace {

class FirstRecords : public FirstGame {
 protected:
  static Shared<ShipData> Join(int pos, const std::string& id = "2104") {
    auto ship = std::make_shared<ShipData>(id);
    Fleet().AddShipToBag(ship);
    Fleet().SetShipFormation(ship, pos);
    return ship;
  }
  static void Crew(int count) {
    Fleet().ChangeSailorNum(count);
    Fleet().AdjustSailor();
  }
  static CabinData& Man(const char* kind, const std::string& sailor) {
    CabinData& cabin = *Fleet().GetFlagShipData()->CabinsOf(kind).at(0);
    Fleet().HireSailor(sailor);
    Fleet().SetSailor(cabin, sailor);
    return cabin;
  }
  static Shared<GoodsData> Parcel(size_t goods, int count, int paid = 0) {
    auto parcel = std::make_shared<GoodsData>(GameConfig::GoodsCfg.Keys().at(goods), count);
    parcel->SetTotalBuyPrice(paid);
    return parcel;
  }
};

TEST(FirstCalendar, CountsDaysAndTellsYearThenMonthThenDay) {
  for (auto [days, date] :
       {std::pair{0, "235-11-23"}, {38, "235-12-31"}, {39, "236-1-1"}, {365, "236-11-23"}, {404, "237-1-1"}})
    EXPECT_TRUE(SeaDate(days).CheckDate(date)) << date;
  SeaDate date(38);
  std::string heard;
  for (auto* list : {&date.OnDayStart, &date.OnMonthStart, &date.OnYearStart})
    list->push_back(
        [&, list](int value) { heard += Format(list == &date.OnMonthStart ? "month {0} " : "{0} ", value); });
  for (int step = 0; step < 239; ++step) date.SeaDateUpdate();
  EXPECT_EQ(heard, "");
  date.SeaDateUpdate();
  EXPECT_EQ(heard, "236 month 1 1 ");
  EXPECT_EQ(date.ToString(), "236年1月1日");
}

TEST_F(FirstRecords, APlayedGameIsSavedAndLoadedAsItWas) {
  const Json fresh = Saved();
  World().SetCurSea("30015"), World().WorldDate.NextDay(), World().MyGameTask->OpenMainTask = "20003";
  World().SetWindDir(WindDirTag::Right), World().SetWindPow(7), World().WindDays = 3;
  World().SetCurFleetPos({8, 9}), World().SeasonMgr->AddRubCount();
  auto sea = World().GetCurSeaData();
  sea->SetVisited(), sea->AreaPorts.Get("32008")->Visited(), sea->AreaMonster->Killed();
  for (auto* fleets : {&sea->AreaPirate, &sea->AreaMecFleet, &sea->AreaWarFleet}) fleets->at(0)->Killed();
  sea->AreaFloating.at(0)->Looted();
  sea->FogData[0] = sea->FogData[49] = sea->FogData[50] = 1;
  auto village = sea->AreaVillages.Get("35010");
  village->Visited(), village->Plunder(), village->AddFriend(10), village->Discovery();

  Join(5), Crew(25), Man("EngCabin", "8002"), Fleet().SetFlagShip(5);
  Fleet().AddShipToBag(std::make_shared<ShipData>(std::string("2101")));
  Fleet().AddEquipToBag(std::make_shared<EquipData>("e1001"));
  Fleet().ChangeFoodSupRat(0.75f), Fleet().LoadFoodWater(5, 4), Fleet().SetHungrySailorNum();
  Fleet().LoadCargeGoods(Parcel(0, 3, 100));
  GameUtils::GetMaterials("6093,5;6701,6;6702,7;6752,8;6001,9", false);
  Fleet().JoinNation("31002"), Fleet().FleetTitle = 2, Fleet().SetInvestPort("32101");
  Fleet().DiscoverObj("3401"), Fleet().StudyTechnology("4401"), Fleet().Plunder();
  for (int card = 0; card < 11; ++card) Fleet().AddBagCard(GameConfig::CardCfg.Keys().at(card));
  Fleet().AccountCardBattle(true), Fleet().AccountCardBattle(false);
  Fleet().MainTaskComplete("20001");
  Fleet().AcceptSideTask(std::make_shared<GameTaskObj>("21011", GameTaskObj::SideTask, 0));
  Fleet().AcceptRewardTask(std::make_shared<GameTaskObj>("24001", GameTaskObj::RewardTask, 0));
  Fleet().TargetPort = "32101", Fleet().TargetVillage = "35001", Fleet().ShipViewDir = {1, 0};
  const int speed = Fleet().Speed;

  const Json save = Saved(), &world = save["world"], &before = fresh["world"];
  const auto forgotten = [](const Json& now, const Json& before) {  // what is as in a new game
    std::string keys;
    for (auto& [key, value] : now.Entries())
      if (value == before[key]) keys += key + " ";
    return keys;
  };
  const Json &seaNow = world["all_map"]["30015"], &seaBefore = before["all_map"]["30015"];
  EXPECT_EQ(forgotten(world, before), "scene ");
  EXPECT_EQ(forgotten(world["fleetdata"], before["fleetdata"]), "");
  EXPECT_EQ(forgotten(seaNow, seaBefore), "id ");
  EXPECT_THAT(seaNow["vill"]["35010"].Str("infos"), testing::StartsWith("35010;1;10;1;1"));
  EXPECT_THAT(seaNow.Str("fog"), testing::StartsWith(R"(["562949953421313","562949953421312","0")"));
  Load(save);
  EXPECT_EQ(Saved().Write(), save.Write());
  EXPECT_EQ(World().GetCurSeaData()->FogData, sea->FogData);
  EXPECT_EQ(Fleet().Speed, speed);
  EXPECT_TRUE(!Fleet().CheckPlunder() && Fleet().CheckRewardTask("24001")) << "older games lack them";
}

TEST_F(FirstRecords, AGameOfTheFirstEditionGoesOn) {
  const Json kept = KeptSave("first-mode"), &old = kept["world"], &oldFleet = old["fleetdata"];
  Load(kept);
  const Json saved = Saved(), &now = saved["world"], &fleet = now["fleetdata"];
  for (auto* record : {"date", "cseaid", "all_sailor", "gametask"})
    EXPECT_EQ(Lost(old[record], now[record]), "") << record;
  for (auto* record : {"gold", "br", "ar", "nation", "title", "mats", "ebag", "goods", "mtask", "stask",
                       "sailors", "invest", "discovery", "tech", "cardbag", "cardgroup"})
    EXPECT_EQ(Lost(oldFleet[record], fleet[record]), "") << record;
  for (int i = 0; i < static_cast<int>(oldFleet["ships"].Count()); ++i)
    for (auto* part : {"id", "lv", "cabindic", "slotdic"})  // the rest is up to the tables
      EXPECT_EQ(Lost(oldFleet["ships"][i][part], fleet["ships"][i][part]), "") << "ship " << i;
  for (int day = 0; day < 40; ++day) World().WorldDate.NextDay();
  EXPECT_NO_THROW(Load(Saved()));
}

TEST_F(FirstRecords, WhatTheTablesHaveGainedReachesAnOlderGame) {
  const Json now = Saved();
  const struct {
    const char* gained;
    void (*take)(Json& world);
  } cases[] = {
      {"technologies", [](Json& world) { world["fleetdata"]["tech"] = "{}"; }},
      {"materials", [](Json& world) { world["fleetdata"]["mats"] = "{}"; }},
      {"sailors", [](Json& world) { world["all_sailor"] = Json::Object(); }},
      {"a sea", [](Json& world) { world["all_map"].Remove("30042"); }},
      {"ports", [](Json& world) { world["all_map"]["30045"]["ports"] = Json::Object(); }},
      {"villages", [](Json& world) { world["all_map"]["30045"]["vill"] = Json::Object(); }},
      {"a monster", [](Json& world) { world["all_map"]["30045"]["monster"] = ""; }},
  };
  for (auto& c : cases) {
    Json older = now;
    c.take(older["world"]);
    EXPECT_NO_THROW(Load(older)) << c.gained;
    EXPECT_EQ(Lost(now, Saved()), "") << c.gained;
  }
  Json damaged = now;
  damaged["world"]["all_map"].Remove(World().CurSeaId);
  EXPECT_THROW(Load(damaged), ParseError) << "where the fleet is cannot be new";
}

TEST_F(FirstRecords, WhatIsKeptUnderAWrongIdIsDamagedAndNotNew) {
  const std::string save = Saved().Write();
  for (auto [record, key] : {std::pair{"a sea", R"(30042":{)"},
                             {"a port", R"(32102":{)"},
                             {"a village", R"(35001":{)"},
                             {"a sailor", R"(8002":{)"},
                             {"a technology", R"(4401\":)"},
                             {"a nation's friendship", R"(31002\":)"}}) {
    std::string damaged = save;
    ASSERT_NE(damaged.find(key), damaged.npos) << record;
    damaged.insert(damaged.rfind(key), "9");  // 30042 becomes 930042
    EXPECT_THROW(Load(Json::Parse(damaged)), ParseError) << record;
  }
}

TEST_F(FirstRecords, ADamagedSaveIsRefusedOrPlaysOnAndTheRunningGameStays) {
  ASSERT_TRUE(Fleet().StudyTechnology("4401"));
  const Json save = Saved();
  int refused = 0;
  auto attempt = [&](Json damaged) {
    const WorldData* running = &World();
    try {
      Load(damaged);
    } catch (const ParseError&) {
      ++refused;
      EXPECT_EQ(&World(), running);
      EXPECT_EQ(TechnologyEffect::TechnologyTree.Get(), &Fleet().TechnologyTree);
      return;
    }
    for (int day = 0; day < 40; ++day) World().WorldDate.NextDay();
    EXPECT_NO_THROW(Load(Saved()));
  };
  for (const char* group : {"", "fleetdata", "gametask"})
    for (auto& key : (*group ? save["world"][group] : save["world"]).Keys())
      for (const Json& value : {Json("x"), Json(-2000000000)}) {
        SCOPED_TRACE(key);
        Json damaged = save;
        (*group ? damaged["world"][group] : damaged["world"])[key] = value;
        attempt(damaged);
      }
  EXPECT_GT(refused, 60);
}

TEST_F(FirstRecords, TradeMovesPricesUntilJanuaryOrJuly) {
  PortData& port = *World().TownPort;
  const auto goods = GameConfig::GoodsCfg.Get(GameConfig::PortCfg[port.PortID].Str("sgoods"));
  PriceTable& prices = port.PricesOf(goods->goodtype);
  prices = PriceTable("1,1", false);
  EXPECT_EQ(TradeCaculator::CalculateBuyPrice(goods->id), goods->goodprice * 8 / 10);
  EXPECT_EQ(TradeCaculator::CalculateSellPrice(goods->id), goods->goodprice / 5) << "its own goods";
  const struct {
    int total;
    bool isBuy;
    float rat;
  } trades[] = {{20000, true, 1.03f}, {20001, true, 1.09f}, {100000, false, 1.03f}, {100001, true, 1.16f}};
  for (auto& trade : trades) {
    port.SetTimePrice(goods->goodtype, trade.total, trade.isBuy);
    EXPECT_NEAR(prices.timeRat, trade.rat, 1e-4) << trade.total;
  }
  EXPECT_FALSE(port.PortSupReduce(goods->id, port.supply + 1));
  EXPECT_TRUE(port.PortSupReduce(goods->id, port.supply));
  World().GetCurSeaData()->AreaPirate.at(0)->Killed();
  for (auto [before, month] : {std::pair{12, 1}, {6, 7}}) {
    port.SetTimePrice(goods->goodtype, 1, true);
    while (World().WorldDate.Month != before) World().WorldDate.NextDay();
    EXPECT_EQ(port.supply, goods->goodsupport);
    EXPECT_GT(prices.timeRat, 1);
    while (World().WorldDate.Month != month) World().WorldDate.NextDay();
    EXPECT_EQ(prices.timeRat, 1);
  }
  EXPECT_FALSE(World().GetCurSeaData()->AreaPirate.at(0)->CheckDead());
}

TEST_F(FirstRecords, TheHoldTakesThreeKindsAndKeepsWhatWasPaid) {
  for (size_t kind = 0; kind < 3; ++kind) EXPECT_TRUE(Fleet().LoadCargeGoods(Parcel(kind, 3, 100)));
  EXPECT_FALSE(Fleet().LoadCargeGoods(Parcel(3, 1)));
  EXPECT_FALSE(Fleet().LoadCargeGoods(Parcel(0, Fleet().GetEmptyCargeCount() + 1)));
  EXPECT_TRUE(Fleet().LoadCargeGoods(Parcel(1, 2, 60)));
  EXPECT_EQ(Fleet().CargeList[1]->GetUnitBuyPrice(), 32);
  EXPECT_TRUE(Fleet().TakeOutGoods(Fleet().CargeList[0]->id, 1));
  EXPECT_EQ(Fleet().CargeList[0]->TotalBuyPrice, 67);
  EXPECT_FALSE(Fleet().ChangeFoodSupRat(1)) << "the goods need room";

  auto second = Join(2);
  Fleet().LoadFoodWaterAverage(9999, 9999);
  EXPECT_EQ(Fleet().GetEmptyFoodCount(), 0);
  const int water = Fleet().WaterAmount;
  Fleet().ShipBackOfFormation(second);
  EXPECT_EQ(Fleet().WaterAmount, water / 2);
}

TEST_F(FirstRecords, CrewIsSpreadAndLostByShares) {
  auto first = Fleet().GetFlagShipData(), second = Join(2, "2116");
  const int needs[] = {FleetCalculator::GetShipNecessarySailorC(*first),
                       FleetCalculator::GetShipNecessarySailorC(*second)};
  Crew(needs[0] + needs[1] + 5);
  EXPECT_EQ(std::pair(first->CurSailorNum, second->CurSailorNum), std::pair(needs[0] + 3, needs[1] + 2));
  first->CurSailorNum = 30, second->CurSailorNum = 10;
  Fleet().BuildFleetData_();
  Fleet().ReduceSailor(4);
  EXPECT_EQ(std::pair(first->CurSailorNum, second->CurSailorNum), std::pair(27, 9));
  Fleet().CurSailorNum = 100;
  EXPECT_EQ(FleetCalculator::CalculateFoodDayLoss(), 5);
}

TEST_F(FirstRecords, TheFlagFollowsItsShipAndADockedShipIsStripped) {
  auto flag = Fleet().GetFlagShipData(), other = Join(3);
  Fleet().ExchangeShipFormation(other, flag);
  EXPECT_EQ(Fleet().FlagShipIdx, 3);
  Fleet().SetShipFormation(flag, 9);
  EXPECT_EQ(Fleet().GetFlagShipData(), flag);
  Crew(20);
  Fleet().HireSailor("8002"), Fleet().SetSailor(*other->CabinsOf("EngCabin").at(0), "8002");
  Fleet().ShipBackOfFormation(other);
  EXPECT_EQ(other->CurSailorNum, 0);
  EXPECT_FALSE(other->CabinsOf("EngCabin").at(0)->Role);
  EXPECT_EQ(Fleet().EquipBag.size(), 2u) << "deck gun and main gun";
  EXPECT_FALSE(Fleet().SetEquip(*flag->SlotsOf("ArmSlot").at(0), Fleet().EquipBag[0]));
  EXPECT_EQ(Fleet().EquipBag.size(), 2u);
  for (int i = 0; i < 20; ++i) Fleet().AddShipToBag(std::make_shared<ShipData>(std::string("2104")));
  EXPECT_EQ(Fleet().ShipsBag.size(), 16u);
}

TEST_F(FirstRecords, AnEngineersLevelsStopAtHisStarAndCountAtOnce) {
  EXPECT_EQ(Fleet().Speed, 4) << "adrift";
  Crew(99);
  CabinData& engine = Man("EngCabin", "8002");
  EXPECT_GT(Fleet().Speed, 4);
  const float before = engine.rsp;
  Fleet().SailorCacheExp();
  EXPECT_EQ(engine.Role->ExpBuffer, 2);
  engine.Role->AddExpBuffer(100'000'000);
  EXPECT_EQ(Fleet().SailorLevelUp().size(), 1u);
  EXPECT_EQ(engine.Role->lv, GameConfig::SailorRankUpCfg["1"].Int("maxlevel"));
  EXPECT_GT(engine.rsp, before);
  EXPECT_FALSE(engine.Role->AddExp(1000));
  ASSERT_TRUE(engine.Role->CanStarUp());
  engine.Role->StarUp();
  EXPECT_TRUE(engine.Role->AddExp(100'000'000));

  engine.Role->star = GameConfig::MaxSailorStar;
  engine.Level = CountOf(GameConfig::CabinCfg[engine.Type].Keys());
  Fleet().RefreshFleetData();
  const int speed = Fleet().Speed;
  engine.Role->AddExpBuffer(100'000'000);
  Fleet().SailorLevelUp();
  EXPECT_GT(Fleet().Speed, speed) << "as it will be after a load";
}

TEST_F(FirstRecords, EachCabinAsksForItsOwnTalent) {
  const struct {
    const char* kind;
    int SailorData::* talent;
    float CabinValues::* value;
  } cases[] = {{"SailorCabin", &SailorData::AttrLead, &CabinValues::fAmrRat},
               {"EngCabin", &SailorData::AttrSail, &CabinValues::rsp},
               {"CannonCabin", &SailorData::AttrCannon, &CabinValues::fAtkRat},
               {"KitchenCabin", &SailorData::AttrKnow, &CabinValues::foodRat}};
  Fleet().HireSailor("8002");
  SailorData& sailor = *Fleet().MySailors.Get("8002");
  for (auto& c : cases) {
    CabinData cabin{std::string(c.kind)};
    cabin.SetSailor(sailor.id);
    for (auto& other : cases) {
      const float before = cabin.*c.value;
      sailor.*other.talent += 50;
      cabin.RefreshData();
      EXPECT_EQ(cabin.*c.value > before, other.talent == c.talent) << c.kind << " " << other.kind;
    }
  }
}

TEST_F(FirstRecords, ATechnologyKeepsTheShareOfDurability) {
  auto ship = Fleet().GetFlagShipData();
  const int full = ship->Sta;
  ship->ReduceSta(full / 2);
  EXPECT_FALSE(Fleet().StudyTechnology("4413")) << "another comes before it";
  Fleet().TechnologyTree.Set(GameConfig::TechnologyCfg["4413"].Str("requirement"), true);
  EXPECT_TRUE(Fleet().StudyTechnology("4413"));
  EXPECT_GT(ship->Sta, full);
  EXPECT_NEAR(ship->CurSta, ship->Sta / 2, 1);
}

TEST_F(FirstRecords, FiveTasksAndTenCards) {
  auto task = [](int id) { return std::make_shared<GameTaskObj>(ToText(id), GameTaskObj::RewardTask, 0); };
  EXPECT_TRUE(Fleet().AcceptRewardTask(task(0)));
  EXPECT_FALSE(Fleet().AcceptRewardTask(task(0)));
  for (int i = 1; i <= 5; ++i) EXPECT_EQ(Fleet().AcceptSideTask(task(i)), i < 5);
  for (int i = 0; i < 22; ++i) Fleet().AddBagCard(ToText(i % 11));
  EXPECT_EQ(Fleet().CardGroup.size(), 10u);
  EXPECT_EQ(Fleet().CardBag, std::vector<std::string>{"10"});
}

}  // namespace
