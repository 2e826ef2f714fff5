// What a battle is made of, and its formulas, over small tables of their own.
#include <gtest/gtest.h>

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldDmgData.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "config/KeldConfig.h"
#include "core/values/PairDataInt.h"
#include "game/fleet/KeldCannonData.h"
#include "game/state/KeldPortDefence.h"

namespace KeldSea {
namespace {

class SeaBattle : public testing::Test {
 protected:
  void SetUp() override {
    Put(KeldConfig::KXFleetLvCfg,
        R"({"3": {"fp": "13", "end": "415", "sn": "22", "fprange": "3", "fpsp": "2", "kper": "0.5", "deck": "29"}})");
    Put(KeldConfig::KXNpcShipCfg, R"({
      "sloop": {"resid": "sloop_pirate", "bodysize": "B", "ccount": "4", "ste": "40", "fatk": "0.85", "sta": "1.5",
                "sn": "0.6", "fprange": "40.5", "fpsp": "2.6", "famor": "12", "slot": "0"}})");
    Put(KeldConfig::KXPortDefLvCfg,
        R"({"1": {"end": "3", "fp": "16.5", "npcrd": "1"}, "2": {"end": "100", "fp": "24", "npcrd": "3"}})");
    Put(KeldConfig::KXPortDefCfg,
        R"({"d1": {"cannon1": "c1", "cannon2": "0", "cannon3": "0", "cannon4": "c1", "cannon5": "0"}})");
    Put(KeldConfig::KXPortCannonCfg, R"({"c1": {"atkrat": "1.3", "rang": "750", "fsp": "5.9", "ksrat": "0.01",
                                                "atkrat2": "0.5", "rang2": "499", "fsp2": "4", "ksrat2": "0.02"}})");
  }
  void TearDown() override {
    for (auto& [table, before] : before_) *table = before;
  }
  void Put(Table& table, const char* rows) {
    before_.emplace_back(&table, table);
    table = Table("test", Json::Parse(rows));
  }

 private:
  std::vector<std::pair<Table*, Table>> before_;
};

KeldBattleShipData Ship(int sta, int sn, int armour) {
  KeldBattleShipData ship;
  ship.MaxSta = ship.CurSta = sta;
  ship.MaxSn = ship.CurSn = sn;
  ship.Amor = armour;
  return ship;
}

TEST_F(SeaBattle, AComputerShipIsItsRowTimesItsLevel) {
  KeldBattleShipData ship("sloop", 3, false);
  EXPECT_EQ(ship.fAtk, 11);     // 13 x 0.85, cut
  EXPECT_EQ(ship.MaxSta, 622);  // 415 x 1.5
  EXPECT_EQ(ship.CurSn, 13);
  EXPECT_EQ(ship.fpRange, 121);  // 3 x 40.5
  EXPECT_EQ(ship.fpSp, 5);
  EXPECT_EQ(ship.CannonCount, 4);
  EXPECT_EQ(ship.Amor, 12);
  EXPECT_EQ(ship.ssp, 10);
  EXPECT_FLOAT_EQ(ship.CannonAtRoom->CannonRange, 1.21f);
  EXPECT_EQ(ship.CannonAtRoom->CannonKsrat, 0.5f);
  EXPECT_TRUE(ship.CannonSlot.empty());
}

TEST_F(SeaBattle, TheFlagshipHasTheCaptain) {
  Table rows("fleets", Json::Parse(R"({"1": {"name": "初弦舰队", "captain": "6154", "captainname": "弓弦大将",
    "capskill": "3817", "ship1": "sloop", "ship2": "0", "ship3": "sloop,0", "ship4": "0", "ship5": "0", "ship6": "0",
    "ship7": "0", "ship8": "0"}})"));
  SeaBattleFleetData fleet(3, rows["1"]);
  EXPECT_EQ(fleet.Ships.Keys(), (std::vector<int>{1, 3}));
  EXPECT_EQ(fleet.FlagShipIdx, -1);
  EXPECT_EQ(fleet.Nation, "0");
  EXPECT_EQ(fleet.Cap.name, "弓弦大将");
  EXPECT_FALSE(fleet.Ships.Get(1)->IsFlag);
  EXPECT_EQ(fleet.Ships.Get(1)->CapSkill, "");
  EXPECT_TRUE(fleet.Ships.Get(3)->IsFlag);
  EXPECT_EQ(fleet.Ships.Get(3)->CapSkill, "3817");
  EXPECT_EQ(fleet.Ships.Get(3)->CapId, "6154");
}

TEST_F(SeaBattle, MonstersWithLimbsAreTwiceAsStrong) {
  Tables before = KeldConfig::KXNpcFleetCfg;
  const char* row =
      R"("name": "章鱼", "fatk": "2", "sta": "1", "sn": "1", "fprange": "1", "fpsp": "1", "kper": "0.5",
                       "amr": "20")";
  KeldConfig::KXNpcFleetCfg = {
      {"2", Table("monsters", Json::Parse(std::string(R"({"a": {"id": "a", "mid": "Oct_4", )") + row +
                                          R"(}, "b": {"id": "b", "mid": "Oct_0", )" + row + "}}"))}};
  float alone = KeldBattleCalculator::GetMonsterAllPower("2", "b", 3);
  EXPECT_EQ(alone, 415 + 22 + 5 * 26 + 5 * 20);
  EXPECT_EQ(KeldBattleCalculator::GetMonsterAllPower("2", "a", 3), 2 * alone);
  SeaBattleMonsterData monster(3, KeldConfig::KXNpcFleetCfg["2"]["a"]);
  EXPECT_EQ(monster.MId, "Oct_4");
  EXPECT_EQ(monster.Data->kper, 0.25f);
  EXPECT_EQ(monster.Data->CannonAtRoom->CannonKsrat, 0);
  KeldConfig::KXNpcFleetCfg = before;
}

TEST_F(SeaBattle, HitsLoseToArmourAndImmunity) {
  using T = KeldBattleNpcType;
  struct Case {
    int armour;
    float immune, reduce, buildingAtk;
    T target, host;
    float damage;
  } cases[] = {
      {0, 0, 0, 0, T::BattleType_Ship, T::All, 100},
      {300, 0, 0, 0, T::BattleType_Ship, T::All, 50},
      {900, 0, 0, 0, T::BattleType_Ship, T::All, 40},
      {0, 0.3f, 0.2f, 0, T::BattleType_Ship, T::All, 70},
      {0, 0.3f, 0.2f, 0, T::BattleType_Ship, T::BattleType_PortCannon, 50},
      {0, 1.3f, 0, 0, T::BattleType_Ship, T::All, 20},
      {0, 1.3f, 0.3f, 0, T::BattleType_Ship, T::BattleType_PortCannon, -10},
      {0, 0, 0, 0.5f, T::BattleType_PortCannon, T::All, 150},
      {0, 0, 0, 0.5f, T::BattleType_Port, T::All, 100},
  };
  for (auto& c : cases) {
    KeldBattleShipData target = Ship(1000, 100, c.armour);
    target.ChangeImmune(c.immune);
    target.BuildingDmgReduce = c.reduce;
    KeldDmgData dmg(100, 0, 0, 0.3f);
    dmg.SetBuildingAtkRat(c.buildingAtk);
    dmg.SetHostType(c.host);
    EXPECT_NEAR(KeldBattleCalculator::GetFireStaReduce(target, c.target, dmg), c.damage, 1e-3)
        << c.armour << " " << c.immune;
  }
}

TEST_F(SeaBattle, ValuesStayWithinTheirLimits) {
  KeldBattleShipData ship = Ship(30, 5, 0);
  EXPECT_TRUE(ship.LossSta(29));
  EXPECT_FALSE(ship.LossSta(50));
  EXPECT_EQ(ship.CurSta, 0);
  ship.AddSta(99);
  EXPECT_EQ(ship.CurSta, 30);
  EXPECT_FALSE(ship.LossSn(50));
  EXPECT_EQ(ship.CurSn, 0);
  ship.AddSn(99);
  EXPECT_EQ(ship.CurSn, 5);
  ship.ImmuneRat = -0.2f;
  EXPECT_EQ(ship.GetImmune(), 0);
}

TEST_F(SeaBattle, PowerCountsHullCrewGunsAndArmour) {
  KeldBattleShipData ship = Ship(500, 100, 60);
  ship.fAtk = 20, ship.CannonCount = 4, ship.fAtkRat = 0.5f;
  EXPECT_EQ(KeldBattleCalculator::GetBattleShiplPow(ship), 1500);
}

TEST_F(SeaBattle, SmallLossesStayAndLargeOnesShrink) {
  struct {
    int max, before, after, loss;
  } cases[] = {{1000, 1000, 900, 100}, {1000, 1000, 899, 40}, {25, 25, 23, 2},
               {25, 25, 22, 1},        {35, 35, 31, 4},       {205, 20, 0, 20}};
  for (auto& c : cases)
    EXPECT_EQ(KeldBattleCalculator::BattleValueLosss("1", c.max, c.before, c.after), c.loss)
        << c.max << " " << c.after;
}

TEST_F(SeaBattle, WordsBeforeAFight) {
  struct {
    int my, enemy;
    const char* hint;
  } cases[] = {{1000, 1600, "十分强大"}, {1000, 1500, "强悍的敌人"}, {1000, 1200, "势均力敌"},
               {1000, 1000, "势均力敌"}, {1000, 800, "羸弱的敌人"},  {1000, 500, "不堪一击"},
               {0, 10, "十分强大"}};
  for (auto& c : cases) EXPECT_EQ(KeldSeaBattleTools::GetBattlePowerHint(c.my, c.enemy), c.hint) << c.enemy;
}

TEST_F(SeaBattle, ShipsStandInTwoRows) {
  struct {
    int first, place;
    Vector2 at;
  } cases[] = {{1, 1, {0, 0}}, {1, 4, {6, 0}}, {1, 5, {1, -2}}, {1, 8, {7, -2}}, {5, 1, {-1, 2}}};
  for (auto& c : cases) EXPECT_EQ(KeldSeaBattleTools::CalculatorShipPos(c.first, c.place), c.at) << c.place;
}

TEST_F(SeaBattle, APortsDefenceFollowsItsClass) {
  struct {
    const char *level, *rank;
    int sta;
  } cases[] = {{"1", "C", 3}, {"1", "S", 4}, {"2", "SS", 180}};
  for (auto& c : cases)
    EXPECT_EQ(KeldSeaBattleTools::GetPortDefData("d1", c.level, c.rank)->Sta.Max, c.sta) << c.rank;

  auto defence = KeldSeaBattleTools::GetPortDefData("d1", "1", "B");
  EXPECT_EQ(defence->PortCannons.Keys(), (std::vector<std::string>{"1", "4"}));
  auto cannon = KeldSeaBattleTools::GetBattleCannonData(defence->PortCannons.Get("4"));
  EXPECT_EQ(cannon->fAtk, 21);  // 16.5 x 1.3
  EXPECT_EQ(cannon->fpRange, 7);
  EXPECT_EQ(cannon->fpSp, 5);
  EXPECT_EQ(cannon->fAtk2, 8);
  EXPECT_EQ(cannon->fpRange2, 4);
}

}  // namespace
}  // namespace KeldSea
