#include "fixtures/fleet_tables.h"
#include "fixtures/new_game.h"
#include "game/fleet/KeldElementCalculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/fleet/ShipBuildLine.h"

namespace KeldSea {
namespace {

using Ships = FleetTables;

Shared<KeldEquipData> Piece(const char* id) {
  return std::make_shared<KeldEquipData>(id);
}

TEST_F(Ships, ANewShipIsSoundAndEmpty) {
  KeldShipData ship("2101");
  EXPECT_EQ(ship.EdtAmount.ToString(), "100/100");
  EXPECT_EQ(ship.SailorAmount.ToString(), "0/40");
  EXPECT_EQ(ship.CargoAmmount.ToString(), "0/101");
  EXPECT_FALSE(ship.CheckAlive());
  EXPECT_EQ(ship.SlotDic.Keys(), (std::vector<std::string>{"DeckSlot", "ArmSlot", "Cannon"}));
  EXPECT_EQ(ship.GetMainCannonData()->Id, "e1032");
  EXPECT_EQ(KeldShipData("2102").GetMainCannonData(), nullptr);
  EXPECT_THROW(KeldShipData("9999"), ParseError);
}

TEST_F(Ships, TheDefaultCannonNeverLeavesItsSlot) {
  KeldShipData ship("2101");
  auto slot = ship.GetCannonSlotData();
  EXPECT_EQ(ship.RemoveEquip(slot), nullptr);
  EXPECT_EQ(ship.SetEquip(slot, Piece("e1001")), nullptr);
  EXPECT_EQ(KeldShipDataCalculator::GetShipCannonAtk(ship), 25);
  EXPECT_EQ(ship.RemoveEquip(slot)->Id, "e1001");
  EXPECT_EQ(slot->Equip->Id, "e1032");

  EXPECT_EQ(ship.SetEquip(slot, Piece("e3001")), nullptr);
  EXPECT_EQ(slot->Equip->Id, "e1032");
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"装备类型不适合，eide3001:Cannon"});

  auto arm = ship.SlotDic["ArmSlot"][0];
  ship.SetEquip(arm, Piece("e3001"));
  EXPECT_EQ(ship.Ammor, 24);  // 14.9 is cut
}

TEST_F(Ships, GrowsWithItsLevel) {
  KeldShipData ship("2101");
  ship.SetSailorCount(40);
  ship.SetSta(50);
  ship.LevelUp();
  ship.LevelUp();
  EXPECT_EQ(ship.EdtAmount.ToString(), "60/120");  // keeps its share
  EXPECT_EQ(ship.CargoAmmount.Max, 109);
  EXPECT_EQ(ship.Speed, 21);
  EXPECT_FLOAT_EQ(ship.FAtkRat, 0.2f);
  ship.LevelUp();
  EXPECT_EQ(ship.Level, 3);
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"不可升级！当前等级：3"});
  EXPECT_EQ(KeldShipDataCalculator::GetSpeedLvAdd("2101", 4), 2);  // 1.5
  EXPECT_EQ(KeldShipDataCalculator::GetSpeedLvAdd("2101", 6), 2);  // 2.5
}

TEST_F(NewGame, ACaptainsAbilityRaisesOnlyTheShipsItIsFor) {
  using Ship = const KeldShipData&;
  const struct {
    const char* effect;
    bool explorer, warship;
    float (*value)(Ship);
  } cases[] = {{"es", true, false, [](Ship ship) -> float { return ship.Speed; }},
               {"efr", true, false, [](Ship ship) { return ship.FoodSaveRat; }},
               {"ec", true, false, [](Ship ship) -> float { return ship.CargoAmmount.Max; }},
               {"ba", false, true, [](Ship ship) { return ship.BuildingAtkRat; }},
               {"bwr", false, true, [](Ship ship) { return ship.BuildingDmgReduce; }},
               {"fa", true, true, [](Ship ship) { return ship.FAtkRat; }},
               {"mm", true, true, [](Ship ship) -> float { return ship.Ammor; }},
               {"sta", true, true, [](Ship ship) -> float { return ship.EdtAmount.Max; }},
               {"sc", true, true, [](Ship ship) -> float { return ship.SailorAmount.Max; }},
               {"me", true, true, [](Ship ship) -> float { return ship.SeaBattleEnergy; }},
               {"ms", true, true, [](Ship ship) { return ship.rangeRat; }}};
  for (auto& c : cases) {
    JoinWith("8070", "1", c.effect, "1");
    for (auto [id, suits] : {std::pair{"2101", c.explorer}, {"2201", c.warship}, {"2301", false}}) {
      KeldShipData ship(id);
      ship.SetSailorCount(ship.SailorAmount.Max);
      ship.BuildData();
      const float before = c.value(ship);
      ship.SetCap("8070");
      EXPECT_EQ(c.value(ship) > before, suits) << c.effect << " on " << id;
    }
  }
}

TEST_F(Ships, TooFewHandsSlowIt) {
  KeldShipData ship("2101");
  for (auto [crew, speed] : {std::pair{0, 5}, {29, 14}, {30, 20}, {40, 20}}) {
    ship.SetSailorCount(crew);
    ship.BuildData();
    EXPECT_EQ(ship.Speed, speed) << crew;
  }
}

TEST_F(Ships, CrewsGainAndLoseWhatThereIs) {
  KeldShipData ship("2101");
  EXPECT_EQ(ship.AddSailor(50), 40);
  EXPECT_EQ(ship.LossSailor(36), 36);
  EXPECT_EQ(ship.LossSailor(10), 4);
  EXPECT_EQ(ship.SailorAmount.Cur, 0);
}

TEST_F(Ships, RefitsForThirtyDays) {
  KeldShipData ship("2101");
  Date->JumpToDay(100);
  ship.SetRecover();
  Date->JumpToDay(129);
  ship.RefreshTimeData(129);
  EXPECT_TRUE(ship.CheckRecover());
  EXPECT_EQ(ship.GetRecoverRemain(), 1);
  Date->JumpToDay(130);
  ship.RefreshTimeData(130);
  EXPECT_FALSE(ship.CheckRecover());
}

TEST_F(Ships, ComesBackFromASaveAsItWas) {
  KeldShipData ship("2101", 2);
  ship.SetEquip(ship.GetCannonSlotData(), Piece("e1001"));
  ship.SetEquip(ship.SlotDic["DeckSlot"][0], Piece("e2001"));
  ship.SetSailorCount(33);
  ship.SetSta(70);
  Date->JumpToDay(100);
  ship.SetRecover();
  Json saved = ship.SaveToJson();
  KeldShipData loaded(Json::Parse(saved.Write()));
  EXPECT_EQ(loaded.SaveToJson().Write(), saved.Write());
  EXPECT_EQ(loaded.GetCannonSlotData()->Equip->Id + loaded.SlotDic["DeckSlot"][0]->Equip->Id, "e1001e2001");
  EXPECT_EQ(loaded.Level, 2);
  EXPECT_TRUE(loaded.CheckRecover());
  EXPECT_EQ(loaded.GetRecoverRemain(), 30);

  // An old save knows neither levels nor slots, and a smaller hull.
  KeldShipData old(Json::Parse(
      R"({"id":"2101","cap":"","work":0,"edt":"25,50","sailor":"3,40","cargo":"0,101","treas":[]})"));
  EXPECT_EQ(old.Level, 1);
  EXPECT_EQ(old.EdtAmount.ToString(), "50/100");
  EXPECT_EQ(old.GetMainCannonData()->Id, "e1032");
}

TEST_F(Ships, GainsAreCountedOverABareShip) {
  KeldShipData ship("2101");
  ship.SetEquip(ship.GetCannonSlotData(), Piece("e1001"));
  ship.SetEquip(ship.SlotDic["ArmSlot"][0], Piece("e3001"));
  EXPECT_EQ(KeldShipDataCalculator::CalcuShipFatkAdd(ship), 15);
  EXPECT_EQ(KeldShipDataCalculator::CalcuShipAmmorAdd(ship), 14);
  EXPECT_EQ(KeldShipDataCalculator::CalcuShipSpeedAdd(ship), 0);
}

TEST_F(Ships, RepairsArePricedByThePoint) {
  for (auto [sta, supplies] : {std::pair{5, 0}, {15, 2}, {25, 2}, {70, 7}})
    EXPECT_EQ(KeldShipDataCalculator::CalRepairShipCost(RepairCostType::Consume, sta).Get("6003"), supplies);
  EXPECT_EQ(KeldShipDataCalculator::CalRepairShipCost(RepairCostType::GoldWood, 2),
            (Dic<std::string, int>{{"6601", 300}, {"6101", 16}}));
}

TEST_F(Ships, ElementsFollowEachOther) {
  for (auto [first, next] : {std::pair{"1", "2"}, {"2", "3"}, {"3", "4"}, {"4", "1"}})
    EXPECT_EQ(KeldElementCalculator::CalDmgRat(first, next), 1.5f) << first;
  EXPECT_EQ(KeldElementCalculator::CalDmgRat("2", "1"), 1);
  EXPECT_EQ(KeldElementCalculator::CalDmgRat("0", "1"), 1);
}

TEST_F(Ships, AreBuiltInRealTime) {
  ShipBuildLine line;
  EXPECT_EQ(line.SaveToJson()["ships"].AsString(), "null");
  line.SetBuilidngMaxCount(2);
  auto ship = ShipBuildData::CreatShipBuildData("2101", 30);
  line.AddShip(0, ship);
  line.AddShip(line.GetEmptyPos(), ShipBuildData::CreatEquipBuildData("e1001", 60));
  EXPECT_FALSE(line.CheckCanbuild());
  EXPECT_EQ(line.GetEmptyPos(), -1);
  EXPECT_EQ(line.GetLastLineData(), ship);

  SetTime(1900);
  EXPECT_EQ(ship->GetBuildProcess(), 0.5f);
  EXPECT_EQ(line.GainShip(0), nullptr);
  SetTime(2800);
  EXPECT_FALSE(line.CheckCanReceive());  // the next refresh finds it
  line.RefreshRealTimeData(2800);
  EXPECT_TRUE(line.CheckCanReceive());
  EXPECT_FALSE(line.RemoveShip(0));

  ShipBuildLine loaded(Json::Parse(line.SaveToJson().Write()));
  EXPECT_EQ(loaded.SaveToJson(), line.SaveToJson());
  EXPECT_EQ(loaded.GainShip(0)->ShipId, "2101");
  EXPECT_EQ(loaded.GetShipBuildCount("2101"), 1);
  EXPECT_EQ(loaded.GetEquipBuildCount("e1001"), 0);
  EXPECT_TRUE(loaded.RemoveShip(1));
  EXPECT_FALSE(loaded.RemoveShip(1));
}

}  // namespace
}  // namespace KeldSea
