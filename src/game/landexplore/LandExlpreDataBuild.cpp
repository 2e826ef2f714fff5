/*
 * Draws a map row, its events and their order, then gives each filled slot its loot and enemies.
 * Both builders end in LayOut: a village or port takes its map and drops from separate tables,
 * while an island row serves as both. SelectLandEvents picks the ids, GiveEvents spreads them over
 * the slots, and FillSlot completes them one by one. The area comes from the current sea in
 * KeldWorldData, so that must be set first. A missing map gives a null result, but an empty list
 * to draw from throws.
 */
#include "game/landexplore/LandExlpreDataBuild.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "game/landexplore/LandExploreData.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {
namespace {

using LandIds = LandExlpreDataBuild::Ids;
using LandLists = Dic<std::string, LandIds>;

// Kinds that are not listed here keep the slot's default drop of "0", which means no loot.
const Dic<std::string, std::string> DropColumns{
    {KeldConfig::EventGood, "gdrop"}, {KeldConfig::EventBattle, "bdrop"}, {KeldConfig::EventChoice, "cdrop"}};

// Throws on an empty list, so a gap in the tables stops the build instead of leaving a slot with
// an empty id.
std::string DrawOne(const LandIds& list, const std::string& what) {
  if (list.empty()) throw ParseError("nothing to draw for " + what);
  return Random::Game().OneOf(list);
}

std::string AreaOfSea() {
  return KeldConfig::KXMapCfg[KeldWorldData::me->CurSeaId].Str("area");
}

// Area and utype must match for every exploration. The normal kind must also match the class of
// the explored port, and only then is the port's row read. The result points into the config
// table.
const Row* SelectLandMap(const std::string& area, const std::string& utype) {
  bool byClass = utype == KeldConfig::Land_NormalUType;
  std::string portClass = byClass ? KeldConfig::KXPortCfg[KeldWorldData::me->ExplorePortId].Str("class") : "";
  LandIds maps;
  for (auto& [id, map] : KeldConfig::KXLandMapCfg)
    if (map.Str("area") == area && map.Str("utype") == utype && (!byClass || map.Str("class") == portClass))
      maps.push_back(id);
  if (maps.empty()) {
    tLog::LogError("没找到合适的陆地关卡配置");
    return nullptr;
  }
  std::string id = DrawOne(maps, area);
  tLog::Log("选择地图：" + id);
  return &KeldConfig::KXLandMapCfg[id];
}

// By kind. The same event may come twice.
LandLists SelectLandEvents(const Row& map, const std::string& type, const std::string& area) {
  LandLists candidates, drawn;
  // An event without an area counts as belonging to this one, and "0" fits all areas.
  for (auto& [id, event] : KeldConfig::KXLandEventsCfg[type])
    if (std::string where = event.Str("area", area); where == area || where == "0")
      candidates[event.Str("etype")].push_back(id);
  // The map's column named after the kind says how many to draw, and a missing column means none.
  // The boss is fixed at one, which is why LayOut can take the front of its list. A kind that is
  // asked for but has no candidates throws.
  for (std::string kind : {KeldConfig::EventGood, KeldConfig::EventBad, KeldConfig::EventBattle,
                           KeldConfig::EventBoss, KeldConfig::EventChoice, KeldConfig::EventTrade})
    for (int left = kind == KeldConfig::EventBoss ? 1 : map.Int(kind, 0); left > 0; --left)
      drawn[kind].push_back(DrawOne(candidates[kind], kind));
  return drawn;
}

// By the kind of event that they serve, followed by their level or bank.
LandLists GetEventBattDic(const std::string& type) {
  const Table* bank = KeldConfig::KXLandBattleCfg.Find(type);
  LandLists battles;
  if (!bank) {
    tLog::LogError("未处理该类型：" + type);
    return battles;
  }
  // The key joins kind and level, or kind and bank outside normal exploration: kind "x" with level
  // "3" is filed under "x3". LayOut builds the same key to look battles up, so both sides must
  // change together.
  const char* level = type == KeldConfig::NormalExplore ? "level" : "bank";
  for (auto& [id, battle] : *bank) battles[battle.Str("type") + battle.Str(level)].push_back(id);
  return battles;
}

// Loot and battle are independent: a battle event gets both, a boss only enemies. A drop row
// without the column is logged and leaves "0", whereas a fight without a matching battle throws.
void FillSlot(LandEventNode& slot, const std::string& kind, const Row& drops, const LandIds& battles) {
  if (const std::string* column = DropColumns.Find(kind)) {
    if (drops.Has(*column))
      slot.eventDrop = DrawOne(drops.Texts(*column), *column);
    else
      tLog::Log("不存在该key" + kind);
  }
  if (LandExploreTools::IsFight(kind)) slot.eventBattle = DrawOne(battles, kind);
}

LandExlpreDataBuild::Data LayOut(const std::string& type, const Row& map, const Row& drops,
                                 const std::string& level) {
  LandLists drawn = SelectLandEvents(map, type, AreaOfSea());
  LandIds events;
  // The boss is passed to GiveEvents separately, because its slot is fixed and must not be drawn
  // among the others.
  for (auto& [kind, ids] : drawn)
    if (kind != KeldConfig::EventBoss) events.insert(events.end(), ids.begin(), ids.end());
  LandIds slots = LandExlpreDataBuild::GiveEvents(events, drawn[KeldConfig::EventBoss].front());
  LandLists battles = GetEventBattDic(type);

  // The data keeps a reference to map, so the row has to outlive it; both callers pass rows of the
  // config tables.
  auto data = std::make_shared<LandExploreData>(type, map);
  for (int i = 0; i < LandExploreData::EventCount; ++i) {
    LandEventNode& slot = data->SetEvent(i, slots[i]);
    if (slot.IsEmpty()) continue;
    // GiveEvents returns bare ids, so the kind is read from the table again.
    const std::string& kind = LandExploreTools::GetEvent(type, slot.landEvent).Str("etype");
    FillSlot(slot, kind, drops, battles[kind + level]);
  }
  return data;
}

}  // namespace

LandExlpreDataBuild::Data LandExlpreDataBuild::BuildExploreData(Id exploreType, Id diff) {
  tLog::Log("exploreType:" + exploreType + "-diff:" + diff);
  const Row* map = SelectLandMap(AreaOfSea(), exploreType);
  if (!map) return nullptr;
  const Row& drops = KeldConfig::KXVLandDropCfg[KeldWorldData::me->CurSeaId];
  for (auto& [kind, column] : DropColumns) tLog::Log(Join(drops.Texts(column), " "), "data[dropKey]");
  return LayOut(exploreType, *map, drops, diff);
}

// The island's bank takes the place of diff as the second half of the battle key.
LandExlpreDataBuild::Data LandExlpreDataBuild::BuildExploreData(Id exploreType, Id eventId, Id sid) {
  const Row& island = KeldConfig::KXEventCfgDic[eventId][sid];
  tLog::Log(island.Str("info"), "eventCfg");
  return LayOut(exploreType, island, island, island.Str("bank"));
}

// From the boss backwards: each event gets an equal block of the way and a place in it.
LandExlpreDataBuild::Ids LandExlpreDataBuild::GiveEvents(const Ids& events, Id boss) {
  // Two slots are reserved: the boss and the empty start. With 5 events the remaining 18 give
  // blocks of width 3 and 3 spare slots; with 4 they give width 4 and 2 spare.
  constexpr int between = LandExploreData::EventCount - 2;
  const int count = static_cast<int>(events.size());
  if (count < 1 || count > between) throw ParseError("a landing cannot hold " + ToText(count) + " events");
  const int width = between / count, spare = between - width * count;

  Ids slots{boss};
  for (int index : Utils::GetRandomFromList(count, count)) {
    int place = Utils::RandomRange(0, width);
    for (int j = 0; j < width; ++j) {
      // If the slot before holds an event or the boss, the place moves one further. At the last
      // position of a block this pushes it past the end, and the event is dropped.
      if (j == place && slots.back() != LandEventNode::None) ++place;
      slots.push_back(j == place ? events[index] : LandEventNode::None);
    }
  }
  tLog::Log(spare, ToText(static_cast<int>(slots.size())));
  // The list still begins with the boss, so the + 1 keeps the insertions behind it. They are empty
  // slots and cannot bring two events together.
  for (int gap : Utils::GetRandomFromList(spare, static_cast<int>(slots.size()) - 2))
    slots.insert(slots.begin() + gap + 1, LandEventNode::None);
  // This becomes slot 0 after the reversal and the boss becomes the last. LayOut indexes all
  // twenty entries, so the total must stay EventCount.
  slots.push_back(LandEventNode::None);
  std::reverse(slots.begin(), slots.end());
  return slots;
}

}  // namespace KeldSea
