// Small tables for the tests of ships, sailors and fleets, and a calendar whose clock the test sets.
#pragma once

#include <gtest/gtest.h>

#include "config/KeldConfig.h"
#include "core/TimeTagTools.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "game/state/KeldSeaDate.h"

namespace KeldSea {

inline Table Rows(const char* name, const char* json) {
  return Table(name, Json::Parse(json, name));
}

class FleetTables : public testing::Test {
 protected:
  void SetUp() override {
    KeldConfig::KXShipCfg = Rows("kxship", R"({
      "2101": {"id": "2101", "name": "小船", "type": "0", "rank": "C", "troom": "2", "cannon0": "2", "DeckSlot": "1",
               "ArmSlot": "1", "speed": "20", "splv": "0.5", "steer": "30", "armor": "10", "atkrat": "0", "atklv": "0.1",
               "sta": "100", "stalv": "10", "sailorc": "40", "saillv": "0", "cargo": "101", "cargolv": "4", "maxlv": "3",
               "build": "0", "blv": "1", "gold": "1000", "wood": "20", "copper": "0", "iron": "0", "silver": "0"},
      "2102": {"id": "2102", "name": "货船", "type": "1", "rank": "B", "troom": "0", "cannon0": "0", "DeckSlot": "0",
               "ArmSlot": "0", "speed": "10", "splv": "0", "steer": "20", "armor": "5", "atkrat": "0", "atklv": "0",
               "sta": "200", "stalv": "0", "sailorc": "10", "saillv": "0", "cargo": "400", "cargolv": "0", "maxlv": "9",
               "build": "1", "blv": "2", "gold": "3000", "wood": "0", "copper": "0", "iron": "5", "silver": "0"}
    })");
    KeldConfig::EquipCfg = Rows("kxequip", R"({
      "e1032": {"id": "e1032", "e_name": "旧炮", "e_type": "Cannon", "e_rank": "C", "e_lv": "1", "e_price": "10", "e_costres": "0", "e_invitaion": "0"},
      "e1001": {"id": "e1001", "e_name": "新炮", "e_type": "Cannon", "e_rank": "A", "e_lv": "1", "e_price": "75", "e_costres": "6102,35", "e_invitaion": "0"},
      "e2001": {"id": "e2001", "e_name": "甲板炮", "e_type": "DeckSlot", "e_rank": "B", "e_lv": "2", "e_price": "100", "e_costres": "0", "e_invitaion": "0"},
      "e3001": {"id": "e3001", "e_name": "装甲", "e_type": "ArmSlot", "e_rank": "C", "e_lv": "1", "e_price": "100", "e_costres": "0", "e_invitaion": "0"}
    })");
    KeldConfig::EquipCannon = Rows("kxcannoneffec", R"({
      "e1032": {"id": "e1032", "effect": "Cannon", "atk": "10", "rang": "300", "fsp": "4", "ksrat": "0.03"},
      "e1001": {"id": "e1001", "effect": "Boom", "atk": "25", "rang": "250", "fsp": "3.5", "ksrat": "0.1"},
      "e2001": {"id": "e2001", "effect": "Cannon", "atk": "5", "rang": "100", "fsp": "2", "ksrat": "0"}
    })");
    KeldConfig::EquipEffecCfg =
        Rows("kxequipeffec", R"({"e3001": {"atype": "amr", "attr": "14.9", "attr2": "0"}})");
    KeldConfig::KXAbiCfg = Rows("kxability", R"({
      "es1":  {"name": "听风", "class": "1", "effect": "es",  "ptype": "p", "lvrat": "0.002", "b1rat": "0.05", "b2rat": "0.07", "b3rat": "0.1"},
      "sta1": {"name": "修补", "class": "1", "effect": "sta", "ptype": "p", "lvrat": "0",     "b1rat": "0.2",  "b2rat": "0.3",  "b3rat": "0.4"},
      "esr1": {"name": "歌声", "class": "1", "effect": "esr", "ptype": "天", "lvrat": "0",    "b1rat": "2.5",  "b2rat": "2",    "b3rat": "1"},
      "tbp1": {"name": "砍价", "class": "3", "effect": "tbp", "ptype": "p", "lvrat": "0",     "b1rat": "0.1",  "b2rat": "0.2",  "b3rat": "0.3"}
    })");
    KeldConfig::KXSkillCfg = Rows(
        "kxskill", R"({"s1": {"name": "齐射", "next": "s2"}, "s2": {"name": "齐射二", "next": "null"}})");
    KeldConfig::KXLandSoldierCfg = Rows("landsoldier", R"({"t1": {"name": "水手", "next": "null"}})");
    KeldConfig::KXSailorCfg = Rows("kxsailor", R"({
      "8070": {"name": "阿海", "icon": "8070", "info": "", "avatar": "a", "rare": "S", "abi1": "es1", "abi2": "0", "abi3": "sta1",
               "seaskill": "s1", "landskill": "0", "landtroop": "t1"},
      "8071": {"name": "阿商", "icon": "8071", "info": "", "avatar": "b", "rare": "B", "abi1": "tbp1", "abi2": "esr1", "abi3": "esr1",
               "seaskill": "0", "landskill": "0", "landtroop": "t1"}
    })");
    KeldConfig::KXSailorLevelUpDic = Rows(
        "kxlevelup",
        R"({"1": {"book": "2", "water": "null"}, "2": {"book": "null", "water": "3"}, "3": {"book": "4", "water": "1"}})");
    KeldConfig::KXSailorRankUpDic =
        Rows("kxrankup", R"({"1": {"needs": "2013,1"}, "2": {"needs": "2015,8"}, "3": {"needs": "2013,9"}})");
    KeldConfig::KXSailorAbiUpDic = Rows(
        "kxabilityup", R"({"1": {"needs": "2011,4"}, "2": {"needs": "2012,5"}, "3": {"needs": "2011,6"}})");
    KeldConfig::KXSailorSkillUpDic =
        Rows("kxskillup", R"({"1": {"needs": "2015,6"}, "2": {"needs": "2015,7"}})");
    KeldConfig::SailorLvStarDic = {{1, 20}, {2, 30}, {3, 40}, {4, 45}, {5, 50}};
    KeldConfig::SailorStarUpLvDic = {{1, 1}, {2, 3}, {3, 10}, {4, 20}, {5, 30}};
    KeldConfig::SailorAbiLvNeedDic = {{1, 1}, {2, 2}, {3, 5}};
    KeldConfig::SailorSkillLvNeedDic = {{1, 1}, {2, 2}};
    KeldConfig::KXMatesCfg = Rows("KXMates", R"({
      "1014": {"name": "胡萝卜", "maxcount": "1000"}, "2011": {"name": "B", "maxcount": "50"}, "2012": {"name": "A", "maxcount": "50"},
      "2013": {"name": "S", "maxcount": "50"}, "2014": {"name": "SS", "maxcount": "50"}, "2015": {"name": "碎片", "maxcount": "600"}
    })");
    KeldConfig::MaxSailorFragCount = 600;

    Now = 1000;
    TimeTagTools::Clock = [] { return TimeTagTools::TimeTagToDateTime(Now); };
    Date = MakeHeld<KeldSeaDate>(0);
    Random::Game().Seed(1);
    ClearLogErrors();
  }
  void TearDown() override {
    TimeTagTools::Clock = nullptr;
    ClearLogErrors();
  }

  void SetTime(long long second) {
    Now = second;
    Date->UpdateClock();
  }

  static inline long long Now = 0;
  std::shared_ptr<KeldSeaDate> Date;
};

}  // namespace KeldSea
