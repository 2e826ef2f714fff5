/*
 * Fills sea maps whose islands and ports already stand with pirates, floatings, merchants,
 * treasures and events. Pirates and floatings work on the map's grid and block list, which
 * BuildGridsInfo must ready first; a placement marks its cell there, so later ones in the same run
 * keep off it. Sea events use no grid: they draw from the map's EventsPos and remove what they
 * draw, so the kinds dealt first are served first when positions run short. Merchants and
 * treasures depend only on the ports. Counts, variants and weights come as text from config rows,
 * and an error in placing one thing is logged while the rest goes on.
 */
#include "game/sea/KeldMapDataGenerator.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldFloatingData.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldPortData.h"

namespace KeldSea {

// "3;1001,1002": how many, and of which. False for "0", none.
static bool ReadSpawn(const std::string& info, int& count, std::vector<std::string>& ids) {
  // Tested before the split, since "0" has no second part and would throw below. On false, count
  // and ids are left unset, so a caller must return at once.
  if (info == "0") return false;
  auto parts = Split(info, ';');
  if (parts.size() < 2) throw ParseError("spawn: " + info);
  count = ParseInt(parts[0]);
  ids = Split(parts[1], ',');
  return true;
}

// --- What is taken

static void TakeBlock(Vector2 pos, std::vector<KeldGridHeap>& heap, KeldGrid& grid) {
  // A block taken here is marked in the grid and also leaves the list, so no pirate can be given
  // it later. A position in no listed block is logged and changes nothing; that includes a second
  // position in a block already taken.
  GridCell cell = KeldGrid::At(pos);
  auto it = std::find_if(heap.begin(), heap.end(), [&](auto& block) { return block.CheckGridInHeap(cell); });
  if (it == heap.end()) return tLog::LogError("位置错误，未在任何堆内！pos：" + SeaPosText(pos));
  it->SetHeapUsed(grid);
  heap.erase(it);
}

// Takes one cell and leaves its block in the list, so code that picks a block must still test its
// cells. A position outside the grid is passed over without a log entry.
static void TakeCell(Vector2 pos, KeldGrid& grid) {
  GridCell cell = KeldGrid::At(pos);
  if (KeldGrid::Inside(cell)) grid.SetUsed(cell);
}

// Marks what the map already holds. Islands and free event positions take their whole block, while
// fleets and floatings take a single cell. The heap passed in must still list the blocks of those
// islands and events.
void KeldMapDataGenerator::UpdateMapGridsInfo(KeldMapData& map, std::vector<KeldGridHeap>& heap,
                                              KeldGrid& grid) {
  for (auto& island : map.AreaIslands) TakeBlock(island->Pos, heap, grid);
  for (Vector2 pos : map.EventsPos) TakeBlock(pos, heap, grid);
  for (auto& fleet : map.PirateFleets) TakeCell(fleet->Pos, grid);
  for (auto& floating : map.Floatings) TakeCell(floating->Pos, grid);
}

// --- Pirates, each alone in a block of open sea

void KeldMapDataGenerator::GeneratorMapPirate(const Row& spawn, KeldMapData& map) {
  // Has to come before the first class, which needs the grid and the blocks. The four classes then
  // share them, so a block used by "b_class" is no longer there for "a_class".
  map.BuildGridsInfo();
  for (auto column : {"b_class", "a_class", "s_class", "ss_class"})
    GeneratePirateType_(spawn.Str(column), map);
}

void KeldMapDataGenerator::GeneratePirateType_(const std::string& info, KeldMapData& map) {
  int count;
  std::vector<std::string> ids;
  if (!ReadSpawn(info, count, ids)) return;
  // The picks are indices into mapHeap, one for each fleet, so the list must keep its size and
  // order until the loop is done.
  auto picks = Utils::GetRandomFromList(count, CountOf(map.mapHeap));
  for (int pick : picks) {
    auto& block = map.mapHeap[static_cast<size_t>(pick)];
    std::string fleetId = Random::Game().OneOf(ids);
    std::vector<GridCell> cells;
    // The block may hold a fleet or a floating already, as those mark only their cell, so used
    // cells are left out. Columns run up to MaxCol itself, but rows stop short: with MinRow 10 and
    // MaxRow 14, rows 10 to 13 are offered.
    for (int col = block.MinCol(); col <= block.MaxCol(); ++col)
      for (int row = block.MinRow(); row < block.MaxRow(); ++row)  // its last row stays empty
        if (!map.gridMap->Used({col, row})) cells.push_back({col, row});
    GridCell cell = Random::Game().OneOf(cells);
    map.gridMap->SetUsed(cell);
    map.AddPirateFleet(
        std::make_shared<KeldNpcFleetData>(KeldConfig::Piratefleet, fleetId, "", KeldGrid::Pos(cell)));
  }
  // Taking the blocks out inside the loop would shift the remaining indices in picks onto other
  // blocks.
  TakeOut(map.mapHeap, picks);
}

// --- Things adrift, anywhere but where something is

void KeldMapDataGenerator::GeneratorMapFloating(const Row& spawn, KeldMapData& map) {
  map.BuildGridsInfo();
  // The place in this array is the type given to the floating: "fwood" stands at 1 and becomes
  // type "1". Reordering the names would change what each column makes.
  const char* columns[] = {"fgold", "fwood", "fsilver", "fcopper", "firon", "fbattle", "ffood", "fsailor"};
  for (int type = 0; type < 8; ++type) GenerateFloatingType_(ToText(type), spawn.Str(columns[type]), map);
}

void KeldMapDataGenerator::GenerateFloatingType_(const std::string& type, const std::string& info,
                                                 KeldMapData& map) {
  int count;
  std::vector<std::string> infos;
  if (!ReadSpawn(info, count, infos)) return;
  // Gathered anew for each type, because the types before it have marked their cells in the grid
  // since. The list is not shortened while this type is placed, so pick stays a valid index.
  std::vector<GridCell> cells;
  for (int col = 0; col < KeldGrid::Size; ++col)
    for (int row = 0; row < KeldGrid::Size; ++row)
      if (!map.gridMap->Used({col, row})) cells.push_back({col, row});
  for (int pick : Utils::GetRandomFromList(count, CountOf(cells))) {
    GridCell cell = cells[static_cast<size_t>(pick)];
    map.AddFloatingData(
        std::make_shared<KeldFloatingData>(type, KeldGrid::Pos(cell), Random::Game().OneOf(infos)));
    map.gridMap->SetUsed(cell);
  }
}

// --- Merchants: three for each port, of the nation that holds the sea

Shared<NpcTradeFleetData> KeldMapDataGenerator::CreatNationTFleet(const std::string& nation) {
  // Needs a nation whose faction object exists, as the result is used directly. GeneratorMapTFleet
  // checks that before it calls.
  return FactionManager::me->GetFactionObj(nation)->SelectSettleTradeFleetData();
}

void KeldMapDataGenerator::GeneratorMapTFleet(KeldMapData& map) {
  // NationMid comes first if it holds even one port here. Otherwise the sea's own nation is used,
  // provided it passes CheckAIFourFaction; failing that, the name stays empty and no fleets are
  // made.
  std::string nation = map.CheckContaionFaction(KeldConfig::NationMid) ? KeldConfig::NationMid
                       : !map.MapNation.empty() && KeldFactionTools::CheckAIFourFaction(map.MapNation)
                           ? map.MapNation
                           : "";
  if (nation.empty()) return;
  auto faction = FactionManager::me->GetFactionObj(nation);
  // Leaving here, or just above, keeps the map's present trade fleets, since the list is replaced
  // only at the end.
  if (!faction || faction->CheckTradeBeAttacked()) return;
  int ports = CountOf(map.AreaPorts);
  std::vector<Shared<NpcTradeFleetData>> fleets;
  for (int i = 0; i < PortTFleetCount * ports; ++i) fleets.push_back(CreatNationTFleet(nation));
  for (int i = 0; i < CountOf(fleets); ++i) {
    // Dividing the index by three gives each port three departures: fleets 0 to 2 start at port 0,
    // fleets 3 to 5 at port 1. The remainder wraps the destination round the list, so with four
    // ports, start 3 and a step of 1 lead to port 0.
    int start = i / PortTFleetCount, end = (start + Utils::RandomRange(1, ports - 1)) % ports;
    fleets[static_cast<size_t>(i)]->SetPortInfo(map.AreaPorts[static_cast<size_t>(start)]->PortId,
                                                map.AreaPorts[static_cast<size_t>(end)]->PortId);
  }
  // Until now the fleets stand in order of their starting port. Shuffling before the ports were
  // set would not mix them, as the start comes from the index.
  Utils::RandomOrderLs(fleets);
  map.SetAITradeFleets(fleets);
}

// --- Treasures

void KeldMapDataGenerator::RefreshAllTreasure(const Dic<std::string, Ports>& regions) {
  for (auto& [region, ports] : regions) {
    Dic<std::string, int> weights;
    for (auto& piece : Split(KeldConfig::KXRegionCfg[region].Str("treasure"), ';')) {
      tLog::Log(piece, "", 3);
      auto pair = Split(piece, ':');
      // A piece such as "a:3" adds key a with weight 3. A piece without a colon is skipped, so a
      // bare "0" adds no weight.
      if (pair.size() > 1) weights.Set(pair[0], ParseInt(pair[1]));
    }
    RefreshAreaTreasures(ports, weights);
  }
}

void KeldMapDataGenerator::RefreshAreaTreasures(const Ports& ports, const Dic<std::string, int>& weights) {
  // A separate draw for each port, so the weights are odds and not quotas: several ports may get
  // the same type.
  for (auto& port : ports) SetPortTreasures(*port, Utils::RandomKey(weights));
}

void KeldMapDataGenerator::SetPortTreasures(KeldPortData& port, const std::string& ttype) {
  auto ids = KeldConfig::KXTreasureRankDic.Get(ttype);
  // A type without ids leaves the port with the treasure it had.
  if (!ids.empty()) port.SetTreasure(Random::Game().OneOf(ids));
}

// --- Sea events, dealt once to the maps of each region

void KeldMapDataGenerator::GeneratorSailorEvents(const Dic<std::string, Maps>& regions) {
  // Built once and lent by pointer to the calls below, as the fleets in a bank do not depend on
  // the region.
  Banks monsters = GetBankDic(KeldConfig::EventMonster), robbers = GetBankDic(KeldConfig::RobFleet),
        storms = GetBankDic(KeldConfig::StormFleet);
  for (auto& [region, maps] : regions) {
    auto& row = KeldConfig::KXRegionCfg[region];
    // Dealt first, while the maps still have all their event positions, because some of these
    // events are tied to a named map and cannot move to another.
    SetAreaMapsTrock_(maps, row.Str("trock"), row.Str("tlocal"));

    Maps calm = maps;  // the player's first sea has neither sirens nor monsters
    if (region == KeldConfig::FirstArea)
      std::erase_if(calm, [](auto& map) { return map->MapId == KeldConfig::FirstMap; });
    SetAreaEvents_(calm, KeldConfig::SailEvent_MRock, row.Str("mrock"), nullptr);
    SetAreaEvents_(maps, KeldConfig::SailEvent_Pirate, row.Str("pfleet"), &robbers);
    SetAreaEvents_(calm, KeldConfig::SailEvent_Monster, row.Str("monster"), &monsters);

    Maps stormy = maps;  // all but the region's first sheltered sea
    auto& bases = KeldConfig::AIFactionBaseMaps;
    auto sheltered = std::find_if(stormy.begin(), stormy.end(), [&](auto& map) {
      return map->MapId == KeldConfig::FirstMap ||
             std::find(bases.begin(), bases.end(), map->MapId) != bases.end();
    });
    // At most one map is dropped. A second base map in the same region can still get a storm.
    if (sheltered != stormy.end()) stormy.erase(sheltered);
    SetAreaEvents_(stormy, KeldConfig::SailEvent_StormIsland, row.Str("storm"), &storms);
  }
}

// Gives variant i to the map named at place i of tlocal, then deals the rest at random. With
// variants "a;b;c" and maps "m1;m2", m2 gets b, m1 gets a, and c goes to one of the other maps.
// The list of maps is a copy, so striking out the served ones does not touch the caller's.
void KeldMapDataGenerator::SetAreaMapsTrock_(Maps maps, const std::string& info, const std::string& tlocal) {
  auto variants = Split(info, ';');
  auto fixed = tlocal == "0" ? std::vector<std::string>{} : Split(tlocal, ';');
  // Runs from the back so that erasing variant i never shifts a lower one, which must still match
  // its map by index.
  for (int i = CountOf(fixed) - 1; i >= 0; --i) {
    auto it = std::find_if(maps.begin(), maps.end(),
                           [&](auto& map) { return map->MapId == fixed[static_cast<size_t>(i)]; });
    // If the named map is not in this region, its variant stays in the list and joins the random
    // deal below.
    if (it == maps.end() || i >= CountOf(variants)) continue;
    SetMapEvent_(**it, KeldConfig::SailEvent_TRock, variants[static_cast<size_t>(i)], nullptr);
    variants.erase(variants.begin() + i);
    maps.erase(it);
  }
  // When every variant had a fixed map, the joined text is empty and the call returns without
  // doing anything.
  SetAreaEvents_(maps, KeldConfig::SailEvent_TRock, Join(variants, ";"), nullptr);
}

void KeldMapDataGenerator::SetAreaEvents_(const Maps& maps, const std::string& eventId,
                                          const std::string& info, const Banks* bank) {
  if (info.empty() || info == "0") return;
  auto variants = Split(info, ';');
  // Asks for one map per variant. The loop follows the number of picks, so if fewer come back, the
  // last variants are not placed.
  auto picks = Utils::GetRandomFromList(CountOf(variants), CountOf(maps));
  for (size_t i = 0; i < picks.size(); ++i)
    SetMapEvent_(*maps[static_cast<size_t>(picks[i])], eventId, variants[i], bank);
}

void KeldMapDataGenerator::SetMapEvent_(KeldMapData& map, const std::string& eventId, const std::string& sid,
                                        const Banks* bank) {
  // Checked before the event is made; without a free position the variant is logged as an error
  // and dropped for this map.
  if (map.EventsPos.empty()) return tLog::LogError("事件位置不足分配");
  auto event = std::make_shared<KXEventData>(eventId, sid);
  // Kinds dealt with a null bank have no fleet behind them and keep the object id they were made
  // with.
  if (bank) event->SetObjId(SelectBankEvent(eventId, sid, *bank));
  auto place = map.EventsPos.begin() + Utils::RandomRange(0, CountOf(map.EventsPos));
  event->SetPos(*place);
  // Erased only after the position has been read through the iterator. Removing it keeps a later
  // event off the same spot.
  map.EventsPos.erase(place);
  map.AddKXEvent(event);
}

// Turns the fleet table round, from fleet to bank into bank to fleets, so that SelectBankEvent can
// find all candidates with one lookup.
KeldMapDataGenerator::Banks KeldMapDataGenerator::GetBankDic(const std::string& fleetType) {
  Banks banks;
  for (auto& [id, row] : KeldConfig::KXNpcFleetCfg[fleetType]) banks[row.Str("bank")].push_back(id);
  return banks;
}

std::string KeldMapDataGenerator::SelectBankEvent(const std::string& eventId, const std::string& sid,
                                                  const Banks& bank) {
  std::string bankId = KeldConfig::KXEventCfgDic[eventId][sid].Str("bank");
  // An event row names a bank, not a fleet, and any fleet of that bank may be drawn. If no fleet
  // has that bank, the empty id is returned and SetMapEvent_ still places the event with it.
  if (auto* fleets = bank.Find(bankId)) return Random::Game().OneOf(*fleets);
  tLog::LogError("bankId不匹配：" + bankId);
  return {};
}

}  // namespace KeldSea
