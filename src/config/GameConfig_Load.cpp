// Reads the first mode's tables and derives the indexes from them.
#include <algorithm>

#include "config/EachRow.h"
#include "config/GameConfig.h"
#include "config/SeaFiles.h"
#include "core/tLog.h"
#include "core/values/StringExtend.h"

// If a cell does not parse, the error leaves the constructor before the record is stored. The
// goods are then absent from GoodsCfg, although their row is still in GoodsJsonCfg.
GoodsCfg::GoodsCfg(const Row& data)
    : id(data.Str("id")),
      good(data.Str("good")),
      level(data.Str("level")),
      goodtype(data.Str("goodtype")),
      goodtypename(data.Str("goodtypename")),
      goodprice(data.Int("goodprice")),
      goodsupport(data.Int("goodsupport")),
      goodsoos(data.Int("goodsoos")) {}

// Each helper loads the tables its indexes come from, so the helpers do not depend on one
// another's order. They also empty or replace their indexes first, so a second call rebuilds them
// instead of adding to old entries.
void GameConfig::LoadConfig() {
  LoadRoleAvatars_();
  SailorCfg = LoadJsonDictionary_("sailor");
  LoadNpcChatCfg_();
  PortNpcCfg = LoadJsonDictionary_("portnpc");
  TechnologyCfg = LoadJsonDictionary_("science");
  LoadMapCfg_();
  SeaFiles::Load();
  LoadPortCfg_();
  LoadGoodsCfg_();
  NPCTalkCfg = LoadJsonDictionary_("npctalk");
  ShipCfg = LoadJsonDictionary_("Ship/ship");
  LoadCabinCfg_();
  AutoSkillCfg = LoadJsonDictionary_("autoskill");
  SkillCfg = LoadJsonDictionary_("skill");
  MateCfg = LoadJsonDictionary_("mates");
  LoadShipUpgradeCfg_();
  LoadNpcFleetCfg_();
  NpcShipCfg = LoadJsonDictionary_("npcship");
  FleetLvCfg = LoadJsonDictionary_("fleetlv");
  SailorLvUpCfg = LoadJsonDictionary_("sailorlvup");
  SailorRankUpCfg = LoadJsonDictionary_("sailorrankup");
  EquipCfg = LoadJsonDictionary_("equip");
  EquipEffecCfg = LoadJsonDictionary_("equipeffec");
  EquipCannon = LoadJsonDictionary_("cannoneffec");
  TerreinCfg = LoadJsonDictionary_("terrein");
  DiscoveryCfg = LoadJsonDictionary_("discovery");
  VillageCfg = LoadJsonDictionary_("village");
  IndoorNpcCfg = LoadJsonDictionary_("indoornpc");
  MainTaskCfg = LoadJsonDictionary_("story");
  LoadSideTaskCfg_();
  TaskTalkCfg = LoadJsonDictionary_("talk");
  TaskBattleCfg = LoadJsonDictionary_("storybattle");
  ProlootCfg = LoadJsonDictionary_("proloot");
  LoadDropCfg_();
  MonsterCfg = LoadJsonDictionary_("monster");
  LoadPrestCfg_();
  Delivery = LoadJsonDictionary_("delivery");
  CountryCfg = LoadJsonDictionary_("country");
  SailEventCfg = LoadJsonDictionary_("history");
  FleetSkillCfg = LoadJsonDictionary_("fleetsizeskills");
  LoadCardCfg_();
  NpcdeckCfg = LoadJsonDictionary_("npcdeck");
  LoadWagerCfg_();
  CardSkillCfg = LoadJsonDictionary_("cardskill");
  RewardTaskCfg = LoadJsonDictionary_("rewardstory");
}

void GameConfig::LoadRoleAvatars_() {
  RoleAvatars.Clear();
  // The five files fill one index, so an id must not occur in two of them.
  for (auto* name : {"soldier", "skin", "girl", "short", "fat"})
    Each(LoadJsonDictionary_(name), [](auto& id, auto& row) { RoleAvatars.Set(id, row.Texts("part")); });
}

void GameConfig::LoadNpcChatCfg_() {
  NpcChatCfg.Clear();
  // Cells that read exactly "null" are dropped: "a", "null", "b" becomes "a", "b". A chat with
  // nothing else keeps its entry, with an empty list, so callers must expect one.
  Each(LoadJsonDictionary_("npcchat"),
       [](auto& id, auto& row) { NpcChatCfg.Set(id, WithoutNull(row.Texts("message"))); });
}

void GameConfig::LoadMapCfg_() {
  MapCfg = LoadJsonDictionary_("map");
  MapPartCfg.Clear();
  VillageMapDic.Clear();
  Each(MapCfg, [](auto& id, auto& row) {
    MapPartCfg.Set(row.Str("part"), id);
    // "0" means no village here; without this exit a village "0" would enter the index. It leaves
    // only this row, and the part above is already stored.
    if (row.Str("villageid") == "0") return;
    // One sea can list several villages: "7,9" gives two entries that both lead to this id.
    for (auto& village : Split(row.Str("villageid"), ',')) VillageMapDic.Set(village, id);
  });
}

void GameConfig::LoadPortCfg_() {
  PortCfg = LoadJsonDictionary_("port");
  PortMapCfg.Clear();
  Each(PortCfg, [](auto& id, auto& row) { PortMapCfg.Set(id, row.Str("area")); });
}

void GameConfig::LoadGoodsCfg_() {
  GoodsJsonCfg = LoadJsonDictionary_("goods");
  GoodsCfg.Clear();
  Each(GoodsJsonCfg, [](auto& id, auto& row) { GoodsCfg.Set(id, std::make_shared<::GoodsCfg>(row)); });
}

void GameConfig::LoadCabinCfg_() {
  // The keys are fixed here, so a file that fails to load leaves its cabin type with an empty
  // table, not without an entry.
  CabinCfg = {{SailorCabin, LoadJsonDictionary_("Ship/sailorroom")},
              {CapCabin, LoadJsonDictionary_("Ship/captain")},
              {CannonCabin, LoadJsonDictionary_("Ship/cannonroom")},
              {CargoCabin, LoadJsonDictionary_("Ship/warehouse")},
              {KitchenCabin, LoadJsonDictionary_("Ship/kitchen")},
              {EngCabin, LoadJsonDictionary_("Ship/engineroom")}};
}

void GameConfig::LoadShipUpgradeCfg_() {
  // The ranks are entered before any row is read, because the lookup below takes only ranks it
  // finds here; a row with another one is logged and dropped.
  ShipUpgradCfg = {{"C", {}}, {"B", {}}, {"A", {}}, {"S", {}}, {"SS", {}}};
  Each(LoadJsonDictionary_("Ship/upgradego"), [](auto&, auto& row) {
    auto* rows = ShipUpgradCfg.Find(row.Str("rank"));
    if (!rows) return tLog::LogError("升级表读取错误,rank:" + row.Str("rank"));
    // The level stays text, so the row for rank B and level 3 is found under "B" and then "3".
    rows->Set(row.Str("shiplv"), row);
  });
}

void GameConfig::LoadNpcFleetCfg_() {
  // Held in locals because each serves two fleet types: pirates also stand for Floatingfleet,
  // monsters also for TaskMonster.
  Table pirates = LoadJsonDictionary_("pfleet"), monsters = LoadJsonDictionary_("monster");
  // Treasurefleet, Knightfleet and Bountyfleet get no table here, so a lookup by fleet type must
  // allow for finding none.
  NpcFleetCfg = {{Piratefleet, pirates},
                 {Merchantfleet, LoadJsonDictionary_("mfleet")},
                 {Warfleet, LoadJsonDictionary_("wfleet")},
                 {Royalfleet, LoadJsonDictionary_("rfleet")},
                 {Taskfleet, LoadJsonDictionary_("sfleet")},
                 {Monster, monsters},
                 {TaskMonster, monsters},
                 {Floatingfleet, pirates}};
}

void GameConfig::LoadSideTaskCfg_() {
  SideTaskCfg = LoadJsonDictionary_("sidestory");
  SideTaskTree.Clear();
  Each(SideTaskCfg, [](auto& id, auto& row) {
    // "0" means the task follows no story. Otherwise [] makes the list at the first task of a
    // story and later ones join it in table order.
    if (row.Str("leadstory") != "0") SideTaskTree[row.Str("leadstory")].push_back(id);
  });
}

void GameConfig::LoadDropCfg_() {
  DropCfg.Clear();
  Each(LoadJsonDictionary_("drop"),
       [](auto& id, auto& row) { DropCfg.Set(id, WithoutNull(row.Texts("drop"))); });
}

void GameConfig::LoadPrestCfg_() {
  PrestCfg.Clear();
  // Set back before the loop, or a reload with fewer levels would keep the old maximum.
  MaxTitleLevel = 0;
  Each(LoadJsonDictionary_("prestige"), [](auto&, auto& row) {
    // Keyed by the row's lv as a number, not by its id. The maximum is taken over all rows, so
    // they may come in any order: 1, 3, 2 gives 3.
    PrestCfg.Set(row.Int("lv"), row);
    MaxTitleLevel = std::max(MaxTitleLevel, row.Int("lv"));
  });
}

void GameConfig::LoadCardCfg_() {
  CardCfg = LoadJsonDictionary_("card");
  AreaCardMap.Clear();
  // The first card of an area creates the area's map. Each port there holds one card id, so two
  // cards must not share both area and port.
  Each(CardCfg, [](auto& id, auto& row) { AreaCardMap[row.Str("area")].Set(row.Str("port"), id); });
}

void GameConfig::LoadWagerCfg_() {
  WagerCfg.Clear();
  // The key is the port named in the row; the row's own id is not used.
  Each(LoadJsonDictionary_("wager"), [](auto&, auto& row) { WagerCfg.Set(row.Str("port"), row); });
}
