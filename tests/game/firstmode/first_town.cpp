// The first mode's towns and villages on their real scenes: view, buildings, people, market, wharf and chief.
#include "fixtures/first_town.h"

#include "engine/draw/Camera.h"
#include "engine/service/Settings.h"
#include "engine/ui/DragCard.h"
#include "firstmode/port/PortBuildBase.h"
#include "firstmode/port/RewardNpc.h"
#include "firstmode/port/market/MarketDialog.h"
#include "firstmode/port/village/VillageDialogs.h"
#include "firstmode/port/wharf/WharfPanel.h"
#include "firstmode/records/Calculators.h"

using BySight::Reads, BySight::Shows, BySight::Tap;

namespace {

constexpr const char *Confirm = "PromptPanel02/DetermineButton", *Noted = "PromptPanel01/DetermineButton";

// --- The town

TEST_F(FirstTown, EveryPlanHasItsBuildingsWithinReachAndItsPeople) {
  for (const char* port :
       {"32101", "32106", "32103", "32104", "32102", "32001", "32002", "32003", "32009", "32008", "32181",
        "32182", "32183", "32187", "32145", "32146", "32151", "32152", "32041", "32042", "32043", "32048"}) {
    SCOPED_TRACE(port);
    Visit(port);
    const Row& row = Town().PortRow();
    const bool isLarge = row.Str("porttypeid").ends_with("L1"), teaches = row.Str("tskill") != "null";
    EXPECT_EQ(CountOf(Town().BuildList), 6 + isLarge + teaches + (row.Str("main") == "1"));
    EXPECT_EQ(CountOf(Town().NpcList), 7 + (row.Str("office") != "0"));
    EXPECT_EQ(Shows(Format("EmptyBuilding_{0}", ParseInt(port) % 3)), !teaches);
    EXPECT_EQ(World().TownPort, Town().PortData);
    EXPECT_NE(Town().PortObj->object()->Find("ground")->Get<Picture>()->GetSprite(), Resources::Missing())
        << "a town that lies the other way round needs a ground of its own";

    const Vector2 start = Town().PortObj->GetPos();
    Town().SetPortScale();
    EXPECT_EQ(Town().PortObj->GetPos(), start) << "the first drag would jump";
    for (auto& building : Town().BuildList) {
      const Vector2 door = building->object()->Find("body/Canvas/Button")->Pos() - start;
      Town().PortObj->SetPos(-door);
      Town().SetPortScale();
      EXPECT_TRUE(Seen::Usable(building->object()->Find("body/Canvas/Button"))) << building->BuildId;
      Town().PortObj->SetPos(start);
    }
  }
}

TEST_F(FirstTown, TheZoomIsRememberedAndRoomsAreAlwaysSeenFromNear) {
  Visit("32102");
  EXPECT_EQ(Camera::Main()->Size(), 9);
  Tap("PortScaleBtn");
  Visit("32101");
  EXPECT_EQ(Camera::Main()->Size(), 12);
  Open("Market");
  EXPECT_EQ(Camera::Main()->Size(), 9);
  EXPECT_FALSE(Shows("PortInfoPanel"));
  Tap("QuitBtn");
  EXPECT_EQ(Camera::Main()->Size(), 12);
  EXPECT_TRUE(Shows("PortInfoPanel"));
  Tap("PortScaleBtn");
  EXPECT_EQ(Settings::GetFloat(PortMain::PortScaleKey), 1);
}

TEST_F(FirstTown, TheNamesInARoomAreAwayWhileSomebodySpeaks) {
  Visit("32102");
  Open("Pub");
  const auto shown = [] { return Seen::ByPath("PubIndoor/UI").at(0)->Get<AlphaGroup>()->Alpha(); };
  EXPECT_EQ(shown(), 1);
  Tap("CardBtn");  // a story talk: he has no hand
  EXPECT_EQ(shown(), 0);
  while (QuestDialog::Instance) QuestDialog::Instance->OnClick(), Loop::Frame();
  EXPECT_EQ(shown(), 1);
  SpeakTo("BossBtn");
  EXPECT_EQ(shown(), 0);
  Tap("CancelButton");
  Loop::Frame();
  EXPECT_EQ(shown(), 1);
}

TEST_F(FirstTown, WhateverLiesOverTheTownFreezesItUntilItCloses) {
  Visit("32102", "20001");
  const std::pair<const char*, const char*> ways[] = {
      {"MapOnPortBtn", "Widgets/MapOnPortBtn"}, {"information", "QuitBtn"},
      {"MainStoryBtn", "CloseButton"},          {"SideStoryBtn", "CloseButton"},
      {"Save/body/Canvas/Button", "QuitBtn"},   {"cat/Canvas/Button", "TalkChoice_1/YesBtn"}};
  Town().PortObj->SetPos({-2, 2});
  for (auto [open, close] : ways) {
    SCOPED_TRACE(open);
    Tap(open);
    Listen();
    const Vector2 guard = Town().NpcList[0]->GetLocalPos();
    Loop::Frame();
    EXPECT_EQ(Town().NpcList[0]->GetLocalPos(), guard);
    Tap(close);
    Loop::Frame();
    EXPECT_NE(Town().NpcList[0]->GetLocalPos(), guard);
    EXPECT_EQ(Town().portUI->UIDeepth, 0);
  }
}

TEST_F(FirstTown, QueuedTalksFollowEachOther) {
  Visit("32102");
  Town().portUI->ShowTalk("25077");
  Town().portUI->ShowTalk("25095");
  EXPECT_TRUE(Hear("25077"));
  EXPECT_TRUE(Town().Freaze);
  EXPECT_TRUE(Hear("25095"));
  EXPECT_FALSE(Town().Freaze);
}

TEST_F(FirstTown, AHatedPlayerFindsFiveDoorsClosed) {
  Visit("32009");
  Fleet().NationFriend["31004"] = -3001;
  for (const char* building : {"Market", "Pub", "Transfer", "College", "Workshop"}) {
    Open(building);
    EXPECT_TRUE(Hear("25077")) << building;
    EXPECT_FALSE(Town().Freaze);
  }
  Open("Wharf");
  EXPECT_TRUE(Town().isInBuiding);
  Tap("QuitBtn");
  Fleet().NationFriend["31004"] = -3000;
  Open("Market");
  EXPECT_TRUE(Town().isInBuiding);
}

TEST_F(FirstTown, TheAgentOffersWaitsForHisGoodsAndTakesThem) {
  Visit("32101");  // wants 60 of 5001
  const char* agent = "rewardman/Canvas/Button";
  EXPECT_TRUE(Shows("mission1"));
  Tap(agent), Hear("25103"), Tap("NoBtn");
  EXPECT_TRUE(Fleet().RewardTasks.empty());
  Tap(agent), Hear("25103"), Tap("YesBtn");
  EXPECT_TRUE(Fleet().CheckRewardTask("24002"));
  EXPECT_FALSE(Shows("mission1") || Shows("mission2"));
  Tap(agent);
  EXPECT_TRUE(Hear("25104"));

  Fleet().LoadCargeGoods(std::make_shared<GoodsData>("5001", 70));
  Open("Market"), SpeakTo("ChairManButton"), Tap("SellButton"),
      Tap("SellGoodsPanel/GoodsList/GoodsPostion01");
  EXPECT_EQ(Reads("PromptPanel02/Info"), Format(MarketDialog::PromisedHint, "咸鱼"));
  EXPECT_FALSE(Shows("ConfirmToSellPanel"));
  Tap("PromptPanel02/CancelButton"), Tap("SellGoodsPanel/CancelButton"), Tap("CancelButton"), Tap("QuitBtn");
  EXPECT_TRUE(Shows("mission2"));
  Tap(agent);
  EXPECT_TRUE(Hear("25105"));
  EXPECT_EQ(Fleet().GetGoodsAmount(), 10);
  EXPECT_EQ(Fleet().Gold, 9200);
  EXPECT_FALSE(Shows("mission2") || Town().Freaze);
}

// --- The market

class FirstMarket : public FirstTown {
 protected:
  static void MeetChairman(const std::string& port, const std::string& with) {
    Visit(port, with), Open("Market"), SpeakTo("ChairManButton");
  }
  static void Buy(const char* share) {
    Tap("LocalSpecialtyInfoPanel/GoodsList/GoodsPostion01"), Tap(share), Tap("DetermineButton");
  }
  static void SellFirst() {
    Tap("SellGoodsPanel/GoodsList/GoodsPostion01"), Tap("ConfirmToSellPanel/SellButton");
  }
};

TEST_F(FirstMarket, APurchasePaysOnceAlsoWhenItJoinsAParcelAndTheLastOneEndsTheDialog) {
  MeetChairman("32102", "6093,50000;5006,10");
  Tap("CancelButton");
  Port().supply = 7;
  SpeakTo("ChairManButton");
  const int price = TradeCaculator::CalculateBuyPrice("5006");
  Tap("GoodsPostion01");
  EXPECT_EQ(Reads("25PercentButton") + Reads("50PercentButton") + Reads("100PercentButton"), "1份3份7份");
  Tap("50PercentButton");
  const Ref<Button> confirm = Seen::ByPath("DetermineButton").at(0)->Get<Button>();
  confirm->Press(), confirm->Press();
  EXPECT_EQ(Fleet().Gold, 50000 - 3 * price);
  EXPECT_EQ(Fleet().CargeList.at(0)->Count, 13);
  EXPECT_EQ(Fleet().CargeList.at(0)->TotalBuyPrice, 3 * price);
  EXPECT_EQ(Port().supply, 4);
  Buy("100PercentButton");
  EXPECT_EQ(Port().supply, 0);
  EXPECT_FALSE(NpcChat::Me);
}

TEST_F(FirstMarket, RefusalsTakeNothing) {
  const struct {
    const char* with;
    int stock;
    std::vector<std::string> talks;
  } cases[] = {{"6093,0", 0, {"80210", "80211"}},
               {"6093,5;5001,130", 9, {"80205", "80206"}},
               {"6093,900;5001,130", 9, {"80207", "80208"}},
               {"6093,900;5001,1;5002,1;5003,1", 9, {"80209"}}};
  for (auto& one : cases) {
    Visit("32102", one.with);
    Port().supply = one.stock;
    const std::string before = Fleet().SaveToJson().Write();
    Open("Market"), SpeakTo("ChairManButton"), Tap("GoodsPostion01");
    EXPECT_TRUE(HearOneOf(one.talks)) << one.with;
    EXPECT_EQ(Fleet().SaveToJson().Write(), before);
    Tap("CancelButton"), Tap("QuitBtn");
    EXPECT_FALSE(Town().Freaze);
  }
}

TEST_F(FirstMarket, OnlyTheWantedGoodsStillTheWant) {
  MeetChairman("32102", "5003,40;5001,30");  // it lacks 5001
  const int want = Port().lcount, first = Fleet().CargeList[0]->GetTotalPrice();
  Tap("SellButton");
  Tap("SellGoodsPanel/GoodsList/GoodsPostion01");
  EXPECT_FALSE(BySight::Usable("SellGoodsPanel/GoodsList/GoodsPostion02"));
  Tap("ConfirmToSellPanel/SellButton");
  EXPECT_EQ(Fleet().Gold, first);
  EXPECT_EQ(Port().lcount, want);
  const int second = Fleet().CargeList.at(0)->GetTotalPrice();
  SellFirst();
  EXPECT_EQ(Fleet().Gold, first + second);
  EXPECT_EQ(Port().lcount, want - 30);
  EXPECT_FALSE(Shows("SellGoodsPanel") || IsPressable("SellButton"));
}

TEST_F(FirstMarket, GoodsThatCostNothingAreLimitedByTheHoldAlone) {
  MeetChairman("32102", "");
  Port().PricesOf(GameConfig::GoodsJsonCfg["5006"].Str("goodtype")).buyRat = 0;
  const int room = Fleet().GetEmptyCargeCount();
  Buy("100PercentButton");
  EXPECT_EQ(Fleet().GetGoodsAmount(), room);
}

TEST_F(FirstMarket, BargainingNeedsAHandOfCardsAndAWinTakesFifteenPercentOff) {
  Visit("32102", "6093,50000"), Open("Market");
  auto dialog = MakeHeld<MarketDialog>("1203", SimpleCallback());
  Listen(), Tap("GoodsPostion01"), Tap("25PercentButton"), Tap("BargainButton");
  EXPECT_TRUE(Hear("25088"));
  dialog->CardBattleEnd(CardBattleState::Draw);
  EXPECT_TRUE(Hear("25085"));
  EXPECT_FALSE(Shows("ConfirmPurchasePanel"));

  Tap("25PercentButton");
  const int full = Fleet().GetEmptyCargeCount() / 4 * TradeCaculator::CalculateBuyPrice("5006");
  dialog->CardBattleEnd(CardBattleState::Win);
  EXPECT_TRUE(Hear("25086"));
  EXPECT_FALSE(IsPressable("BargainButton"));
  Tap("DetermineButton");
  EXPECT_EQ(50000 - Fleet().Gold, (full * 85 + 99) / 100);
}

TEST_F(FirstMarket, TheVendorServesRankAndNation) {
  Visit("32102"), Open("Market");
  EXPECT_FALSE(Shows("VenDorButton"));
  Visit("32009", "6093,900000;31002"), Open("Market");
  Fleet().FleetTitle = 5;
  Tap("VenDorButton");
  EXPECT_TRUE(Hear("25098"));
  Fleet().FleetTitle = 6;
  Tap("VenDorButton");
  EXPECT_TRUE(Hear("25099"));
  EXPECT_FALSE(NpcChat::Me);

  Fleet().JoinNation("31004");
  Port().hsupply = 8;
  const int stock = Port().supply, price = TradeCaculator::CalculateBlackBuyPrice("5037");
  SpeakTo("VenDorButton");
  EXPECT_EQ(Reads("BuyGoodsPanel/Title"), "黑市商品");
  Tap("50PercentButton");
  EXPECT_FALSE(IsPressable("BargainButton"));
  Tap("DetermineButton");
  EXPECT_EQ(Fleet().Gold, 900000 - 4 * price);
  EXPECT_EQ(Reads("SupplyData"), "4");
  Tap("100PercentButton"), Tap("DetermineButton");
  EXPECT_TRUE(Fleet().CheckCargeGoods("5037", 8));
  EXPECT_EQ(Port().supply, stock);
  EXPECT_FALSE(NpcChat::Me);
}

// --- The wharf

class FirstWharf : public FirstTown {
 protected:
  static void Meet(const char* button) { Open("Wharf"), SpeakTo(button); }
  static void Store(int food, int water) { Fleet().FoodAmount = food, Fleet().WaterAmount = water; }
  static void Drop(const std::string& from, const std::string& on) {
    Object* card = Seen::ByPath(from + "/ShipPos/WgarfShipWidget").at(0);
    card->Get<DragCard>()->dropped(card, Seen::ByPath(on).at(0));
    Loop::Frame();
  }
};

TEST_F(FirstWharf, SuppliesComeAsAWholeLoadAndCanBeEvenedOut) {
  Visit("32102", "6093,34");
  Store(100, 23);  // of 130
  Meet("SailBtn");
  Tap("PurchaseSuppliesBtn"), Tap(Confirm);
  EXPECT_EQ(Reads("PromptPanel01/Info"), "金币不足，无法购买。");
  EXPECT_EQ(Fleet().GetEmptyFoodCount(), 7);
  Fleet().Gold = 35;
  Tap(Noted), Tap("PurchaseSuppliesBtn"), Tap(Confirm);
  EXPECT_EQ(Fleet().Gold, 0);
  EXPECT_TRUE(Hear("25047"));
  Tap("NoBtn");
  EXPECT_EQ(Reads("FoodData") + " " + Reads("WaterData"), "104/130 26/130");
  Tap("PurchaseSuppliesBtn");
  EXPECT_TRUE(Hear("25048") && Hear("25047"));
  Tap("YesBtn");
  EXPECT_TRUE(Hear("25049"));
  EXPECT_EQ(Reads("FoodData") + " " + Reads("WaterData"), "65/130 65/130");
}

TEST_F(FirstWharf, WhoCannotLeaveOrSellGetsHisSuppliesForWhatHeHasLeft) {
  Visit("32102", "6093,34;5006,1");
  Store(0, 20);
  Meet("SailBtn");
  auto buy = [] { Tap("PurchaseSuppliesBtn"), Tap(Confirm); };
  buy();  // he has a bale to sell
  EXPECT_EQ(Reads("PromptPanel01/Info"), "金币不足，无法购买。");
  Fleet().CargeList.clear();
  Store(3, 20);
  Tap(Noted), buy();  // he may leave
  EXPECT_EQ(Fleet().Gold, 34);
  Store(1, 20);
  Tap(Noted), buy();
  EXPECT_EQ(Fleet().Gold, 0);
  EXPECT_EQ(Fleet().GetEmptyFoodCount(), 0);
  EXPECT_GT(Fleet().FoodAmount, 0);
  EXPECT_TRUE(Hear("25047"));
  Tap("NoBtn");
}

TEST_F(FirstWharf, ANewShareThrowsTheSuppliesAwayButNeverTheGoods) {
  Visit("32102", "5006,100");
  Meet("SailBtn"), Tap("SuppliesManageBtn");
  EXPECT_FALSE(IsPressable("OKButton") || BySight::Usable("SetSailBtn"));
  Tap("AddButton"), Tap("OKButton"), Tap(Confirm);
  EXPECT_TRUE(Reads("PromptPanel01/Info").starts_with("货物太多"));
  EXPECT_EQ(Fleet().FoodAmount, 65);
  Tap(Noted);
  for (int i = 0; i < 3; ++i) Tap("SubtractButton");
  EXPECT_EQ(Reads("WarehouseAllocationArea/SupplyRatioData"), "25%");
  Tap("OKButton"), Tap(Confirm), Tap("SuppliesManagePanel/CancelButton");
  EXPECT_EQ(Reads("SupplyCapacityData") + " " + Reads("SupplyRatioData"), "0/65 25%");
}

TEST_F(FirstWharf, WarningsComeInTheirOrderAndAnUnfitShipStays) {
  Visit("32102", "2102");
  Meet("SailBtn");
  ShipData& second = *Fleet().ShipFlags.at(1);
  auto says = [](const char* talk, bool asks) {
    Tap("SetSailBtn");
    EXPECT_TRUE(Hear(talk)) << talk;
    ASSERT_EQ(Shows("NoBtn"), asks) << talk;
    if (asks) Tap("NoBtn");
  };
  const int daily = FleetCalculator::CalculateFoodDayLoss(), crew = second.CurSailorNum;
  Store(0, 0), says("80231", false);
  Store(0, 9), says("80232", false);
  Store(6 * daily, 6 * daily - 1), says("80233", true);
  Store(6 * daily, 6 * daily), says("80228", true);
  second.ReduceSta(second.Sta), Fleet().BuildFleetData_(), says("80230", true);
  second.CurSailorNum = 0, says("80229", true);

  for (const char* stays : {"80218", "25054"}) {
    Tap("SetSailBtn"), Hear("80229"), Tap("YesBtn");
    EXPECT_TRUE(Hear(stays));
    second.CurSailorNum = crew;
    SpeakTo("SailBtn");
  }
  EXPECT_TRUE(Global::portMain);
  Fleet().RepairFleet();
  Tap("SetSailBtn"), Hear("80228"), Tap("YesBtn");
  EXPECT_TRUE(BySight::Await([] { return Global::exploreMain && !Global::portMain; }));
  EXPECT_FALSE(World().TownPort);
}

// Neither market nor tavern serves him.
TEST_F(FirstWharf, WhoIsHatedCanLeaveWithGoodsEmptyShipsAndWrecks) {
  for (auto [first, second] : {std::pair{40, 0}, {1, 0}, {0, 0}}) {
    Visit("32009", "6093,34;5006,1;2102");
    Fleet().NationFriend["31004"] = -3001;
    Fleet().ShipFlags[0]->CurSailorNum = first, Fleet().ShipFlags[1]->CurSailorNum = second;
    Fleet().ShipFlags[1]->ReduceSta(Fleet().ShipFlags[1]->Sta), Fleet().BuildFleetData_();
    Store(0, 20);
    Meet("SailBtn"), Tap("PurchaseSuppliesBtn"), Tap(Confirm);
    EXPECT_EQ(Fleet().Gold, 0);
    EXPECT_TRUE(Hear("25047"));
    Tap("NoBtn"), Tap("SetSailBtn"), HearOneOf({"80229", "80230"}), Tap("YesBtn");
    EXPECT_TRUE(BySight::Await([] { return Global::exploreMain && !Global::portMain; })) << first;
    EXPECT_EQ(Fleet().CurSailorNum, std::max(2, first));
  }
}

// Whoever sells his last sound ship for less than the repair of a bigger one.
TEST_F(FirstWharf, AWreckMayLeaveOnceNothingIsLeftToMendItWith) {
  Visit("32102", "5006,1");
  Fleet().ShipFlags[0]->ReduceSta(Fleet().MaxSta), Fleet().BuildFleetData_();
  Fleet().Gold = Fleet().MaxSta * GameConfig::RepairPrice - 1;
  const auto setSail = [] { Tap("SetSailBtn"), Hear("80230"), Tap("YesBtn"); };
  Meet("SailBtn"), setSail();
  EXPECT_TRUE(Hear("25054"));  // he has a bale to sell
  Fleet().CargeList.clear();
  SpeakTo("SailBtn"), setSail();
  EXPECT_TRUE(BySight::Await([] { return Global::exploreMain && !Global::portMain; }));
}

TEST_F(FirstWharf, RepairIsAllOrNothing) {
  Visit("32102", "6093,184");
  Fleet().ShipFlags[0]->ReduceSta(37), Fleet().BuildFleetData_();
  Meet("GuardBtn");
  EXPECT_EQ(Reads("RepairCostData"), "185");
  EXPECT_FALSE(IsPressable("ShipRepairButton"));
  Fleet().Gold = 185;
  Tap("CancelButton"), SpeakTo("GuardBtn"), Tap("ShipRepairButton"), Tap(Noted);
  EXPECT_EQ(Fleet().Gold, 0);
  EXPECT_EQ(Fleet().CurSta, Fleet().MaxSta);
  EXPECT_FALSE(NpcChat::Me);
}

TEST_F(FirstWharf, TheDockKeepsFlagshipAndCargoInTheFormation) {
  Visit("32102", "2102;5006,10");
  const auto flagship = Fleet().ShipFlags[0], second = Fleet().ShipFlags[1];
  for (int i = 0; i < 5; ++i) Fleet().AddShipToBag(std::make_shared<ShipData>("2103"));
  const auto spare = Fleet().ShipsBag[0];
  Meet("GuardBtn"), Tap("DockButton");
  auto refused = [&](const char* from, const char* on, const char* talk) {
    const std::string before = Fleet().SaveToJson().Write();
    Drop(from, on);
    EXPECT_TRUE(talk ? Hear(talk) : !QuestDialog::Instance) << from << " on " << on;
    EXPECT_EQ(Fleet().SaveToJson().Write(), before) << from << " on " << on;
  };
  refused("slot1/ShipSlot", "pos0/BagShipSlot", "25096");
  refused("pos0/BagShipSlot", "slot1/ShipSlot", "25096");  // the place's edge counts as its ship
  refused("slot1/ShipSlot", "slot1/ShipSlot", nullptr);
  Fleet().CargeList.clear();
  refused("slot0/ShipSlot", "pos0/BagShipSlot", "25019");
  refused("pos0/BagShipSlot", "slot0/ShipSlot", "25019");

  Drop("slot0/ShipSlot", "slot4/ShipSlot");
  EXPECT_EQ(Fleet().FlagShipIdx, 5);
  Tap("SelectFlagshipButton");  // nothing is chosen after a drop
  EXPECT_EQ(Fleet().GetFlagShipData(), flagship);
  Drop("pos0/BagShipSlot", "slot1/ShipSlot/ShipPos/WgarfShipWidget");
  EXPECT_EQ(Fleet().ShipDataDic.Get(2), spare);
  EXPECT_EQ(Fleet().ShipsBag.back(), second);
  Tap("slot1/ShipSlot/ShipPos/WgarfShipWidget"), Tap("SelectFlagshipButton");
  EXPECT_EQ(Fleet().GetFlagShipData(), spare);
  EXPECT_TRUE(Shows("slot1/ShipSlot/ShipPos/WgarfShipWidget/FlagshipMark/FlagshipMark"));

  for (int pos = 6; CountOf(Fleet().ShipFlags) < Fleet().GetMaxShipCount(); ++pos)
    Drop("pos0/BagShipSlot", Format("slot{0}/ShipSlot", pos - 1));
  refused("pos0/BagShipSlot", "slot0/ShipSlot", "25078");
  while (!Fleet().IsShipBagFull()) Fleet().AddShipToBag(std::make_shared<ShipData>("2103"));
  refused("slot4/ShipSlot", "pos0/BagShipSlot", nullptr);
  EXPECT_EQ(Reads("PromptPanel01/Info"), "船坞已满，无法添加船只");
  Tap(Noted);
  for (int page = 0; page < 3; ++page) Tap("RightPageButton");
  EXPECT_EQ(Seen::ByPath("BagShipSlot/ShipPos/WgarfShipWidget").size(), 1u);
  EXPECT_FALSE(Shows("RightPageButton"));
}

TEST_F(FirstWharf, TheFlagshipsButtonTakesTheNamedShipOrSaysWhyNot) {
  Visit("32102", "2102");
  Fleet().AddShipToBag(std::make_shared<ShipData>("2103"));
  const auto first = Fleet().ShipFlags[0], second = Fleet().ShipFlags[1];
  Meet("GuardBtn"), Tap("DockButton");
  const auto choose = [](const char* ship, const Shared<ShipData>& flagship, bool isExplained) {
    if (ship) Tap(ship + std::string("/ShipPos/WgarfShipWidget"));
    const std::string named = Reads("ShipInfo/ShipName");
    Tap("SelectFlagshipButton");
    EXPECT_EQ(Fleet().GetFlagShipData(), flagship) << named;
    EXPECT_EQ(Shows("PromptPanel01"), isExplained) << named;
    if (isExplained) Tap(Noted);
  };
  choose(nullptr, first, false);  // it is already
  choose("pos0/BagShipSlot", first, true);
  choose("slot1/ShipSlot", second, false);
  Tap("slot0/ShipSlot/ShipPos/WgarfShipWidget");
  choose("pos0/BagShipSlot", second, true);  // while the first one's place is lit
  Drop("slot0/ShipSlot", "slot4/ShipSlot");
  choose(nullptr, second, true);
  choose("slot4/ShipSlot", first, false);
  choose(nullptr, first, false);
}

// --- Villages

class FirstVillage : public FirstTown {
 protected:
  static VillageMain& Village() { return *Global::villageMain; }
  static VillageData& Place() { return *Village().villageData; }
  static void MeetChief() { Tap("VillageHeadHouse/body/Canvas/Button"), Listen(); }
  static void Dine() { Tap("DinnerButton"), Tap(Confirm); }
};

TEST_F(FirstVillage, BothBuildingsAreInTheFirstViewOfEveryLand) {
  for (const char* village : {"35001", "35006", "35011", "35016", "35021"}) {
    Visit(village);
    EXPECT_TRUE(BySight::Usable("Wharf/body/Canvas/Button")) << village;
    EXPECT_TRUE(BySight::Usable("VillageHeadHouse/body/Canvas/Button")) << village;
    Village().NpcList.at(1)->OnClick();
    EXPECT_TRUE(Village().Freaze);
    Listen(), Tap("YesBtn"), Loop::Frame();
    EXPECT_FALSE(Village().Freaze);
  }
}

TEST_F(FirstVillage, DinnersCostTwentyFoodAndStopAtFullFriendship) {
  Visit("35013");  // its discovery is of the rarest
  for (const char* technology : {"4432", "4435", "4438"}) Fleet().TechnologyTree.Set(technology, true);
  Place().Friend = 70;
  MeetChief(), Dine();
  EXPECT_TRUE(HearOneOf({"25036", "25037", "25038"}));
  EXPECT_EQ(Reads("FriendlinessData"), "95");
  Tap("RobButton");
  EXPECT_TRUE(Hear("25030"));
  EXPECT_FALSE(Village().Freaze || Fleet().IsDiscover(Place().dis_id));

  Fleet().FoodAmount = 40;
  MeetChief(), Dine(), Hear("25036"), Dine();
  EXPECT_TRUE(Hear("25039"));
  EXPECT_EQ(Place().Friend, 100);
  EXPECT_EQ(Fleet().FoodAmount, 0);
  Fleet().FoodAmount = 19;
  MeetChief(), Dine();
  EXPECT_EQ(Reads("PromptPanel01/Info"), "食物不足，无法宴请！");
  EXPECT_EQ(Fleet().FoodAmount, 19);
  Tap(Noted), Tap("RobButton");
  EXPECT_TRUE(Hear("25031") && Fleet().IsDiscover(Place().dis_id));
}

TEST_F(FirstVillage, BoatmanVillagerAndPlunderWorkWhenTheyAreCalled) {
  Visit("35001", "6093,37");
  Fleet().ShipFlags[0]->ReduceSta(37), Fleet().BuildFleetData_();
  Village().OpenRepairDialog(), Listen(), Tap("ShipRepairButton"), Tap(Noted);
  EXPECT_EQ(Fleet().Gold, 0);
  EXPECT_EQ(Fleet().CurSta, Fleet().MaxSta);
  Village().OpenExploreDialog("1200"), Listen(), Tap("ExploreButton"), Hear("25031"), Tap("DetermineButton");
  EXPECT_TRUE(Place().CheckDiscoveryed() && !Village().Freaze);

  Fleet().FoodAmount = 60, Fleet().WaterAmount = 61;  // nine are free
  MakeHeld<VillageRobDialog>(SimpleCallback())->RobClick(), Tap(Confirm);
  EXPECT_TRUE(HearOneOf({"25032", "25033", "25034"}));
  EXPECT_EQ(Fleet().CurSailorNum, 37);  // a quarter of 50, rounded up
  EXPECT_EQ(Fleet().FoodAmount, 65);
  EXPECT_EQ(Fleet().WaterAmount, 65);
  MakeHeld<VillageRobDialog>(SimpleCallback())->RobClick(), Tap(Confirm);
  EXPECT_TRUE(Hear("25035"));
  EXPECT_EQ(Fleet().CurSailorNum, 37);
}

}  // namespace
