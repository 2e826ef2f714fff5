/*
 * Lays out the seas of a new world and later redraws their prices and the goods of their ports.
 * The constructor indexes the config and, if asked, makes the ports and one record for each map;
 * GenarateAreaMapData then fills a record with prices, port islands, rocks and event positions.
 * These steps share the record's block list, and each takes out what it used, so the order decides
 * who chooses first. Ports are held by shared pointer, so a change made through a map record is
 * seen by whoever else holds the port. The refresh calls work on the maps in play instead and
 * borrow only the config indexes.
 */
#include "game/sea/KeldMapGenarator.h"

#include <algorithm>

#include "battle/sea/KeldSeaBattleTools.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/scene/Resources.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"

namespace KeldSea {

static const std::vector<std::string> P_IslandType = {"island_b_01", "island_b_02", "island_b_03"};
static const std::vector<std::string> RockType = {"rock_01", "rock_02", "rock_03"};

// Draws one entry and removes it, so repeated calls use each entry once. The value is copied
// before the erase, which makes the iterator invalid. An empty list throws.
template <class T>
static T TakeOne(std::vector<T>& list) {
  if (list.empty()) throw ParseError("nothing to choose from");
  auto one = list.begin() + Utils::RandomRange(0, CountOf(list));
  T taken = *one;
  list.erase(one);
  return taken;
}

// With false only the indexes are filled and MapCfg stays empty, which is enough for redrawing
// trade but not for GenerateMap.
KeldMapGenarator::KeldMapGenarator(bool generatMap) {
  LoadConfig_();
  if (generatMap) InitMapDatas_();
}

void KeldMapGenarator::LoadConfig_() {
  // These three tables turn config rows round for lookup: goods by kind, kinds by level and
  // discoveries by region.
  for (auto& [id, row] : KeldConfig::KXGoodsCfg) GoodsGiveDic_[row.Str("goodtype")].push_back(id);
  for (auto& [id, row] : KeldConfig::KXGoodsTypeCfg) GoodsTypeLvDic_[row.Str("lv")].push_back(id);
  for (auto& [id, row] : KeldConfig::KXDiscoveryCfg) DiscoveryAreaDic_[row.Str("area")].push_back(id);
}

void KeldMapGenarator::InitMapDatas_() {
  Dic<std::string, std::vector<Shared<KeldPortData>>> regions;
  // Touching the key makes an empty list, so a region without ports has an entry too.
  for (auto& [id, row] : KeldConfig::KXRegionCfg) regions[id];
  // All ports must exist before the maps are built, since each map gathers its own from the list
  // of its region.
  for (auto& [id, row] : KeldConfig::KXPortCfg) {
    auto port = std::make_shared<KeldPortData>(id);
    SetPortDefInfo(*port);
    regions[row.Str("area")].push_back(port);
  }
  for (auto& [id, row] : KeldConfig::KXMapCfg) {
    auto map = std::make_shared<KeldMapCfgData>();
    map->MapId = id;
    map->AreaId = row.Str("area");
    map->RockNum = row.Int("sislandnum");
    for (auto& port : regions[map->AreaId]) {
      if (port->PortMap != id) continue;
      map->AllPorts.push_back(port);
      // Each port adds to exactly one of the two counts, so their sum equals the size of AllPorts.
      // GenaratePortIslands_ relies on this and makes no islands if it does not hold.
      ++(port->PortClass == "C" ? map->sPortNum : map->nPortNum);
    }
    MapCfg.Set(id, map);
  }
  for (auto& [region, ports] : regions) {
    auto discoveries = DiscoveryAreaDic_.Get(region);
    // Discovery i goes to the port at picks[i]. If there are fewer picks than discoveries, the
    // last ones are not given out, and ports that were not picked get none here.
    auto picks = Utils::GetRandomFromList(CountOf(discoveries), CountOf(ports));
    for (size_t i = 0; i < picks.size(); ++i)
      ports[static_cast<size_t>(picks[i])]->SetDiscovery(discoveries[i]);
  }
}

// Fills the records in place and returns the generator's own table by reference, so the generator
// must outlive its use.
KeldMapGenarator::Maps& KeldMapGenarator::GenarateAllMaps() {
  for (auto& id : MapCfg.Keys()) GenarateAreaMapData(id);
  return MapCfg;
}

Shared<KeldMapCfgData> KeldMapGenarator::GenerateMap(const std::string& mid) {
  if (MapCfg.Has(mid)) return GenarateAreaMapData(mid);
  tLog::LogError("生成地图错误，没有这个地图id：" + mid);
  return nullptr;
}

Shared<KeldMapCfgData> KeldMapGenarator::GenarateAreaMapData(const std::string& cfgId) {
  auto map = MapCfg.Get(cfgId);
  if (!map) {
    tLog::LogError("配置表中没有这个地图ID:" + cfgId);
    return nullptr;
  }
  // Starts from the full set of inner blocks, which the steps below use up. Prices must come
  // before the islands, because the profit port is given the MostProfitGoodsType chosen there.
  // Ports choose their blocks before rocks, and event positions get what is left.
  map->mapHeap = KeldGridHeap::Inner();
  GenarateGoodPrice_(*map);
  GenaratePortIslands_(*map);
  GenarateRocks_(*map);
  GenerateEventPos_(*map);
  return map;
}

// One kind of goods is cheap here, one is dear.
void KeldMapGenarator::GenarateGoodPrice_(KeldMapCfgData& cfg) {
  auto& row = KeldConfig::KXMapCfg[cfg.MapId];
  float cheap = Utils::RandomRange(KeldConfig::GoodPriceMinRat, 0.8f, 2),
        dear = Utils::RandomRange(1.2f, KeldConfig::GoodPriceMaxRat, 2);
  auto rest = KeldConfig::KXGoodsTypeCfg.Keys();
  auto pool = rest;
  // On a map marked for profit the cheap kind must be of one of the levels listed in "goods";
  // elsewhere it may be any kind. The dear kind is always drawn from all that remain.
  if (row.Int("profit") != 0) pool = GoodsTypeLvDic_.Get(Random::Game().OneOf(Split(row.Str("goods"), ',')));

  cfg.goodPrice.Clear();
  cfg.MostProfitGoodsType = Random::Game().OneOf(pool);
  // The cheap kind leaves the list before the dear one is drawn, so the two can never be the same.
  // What then remains gets a factor close to 1, between 0.9 and 1.1.
  std::erase(rest, cfg.MostProfitGoodsType);
  cfg.goodPrice.Set(cfg.MostProfitGoodsType, cheap);
  cfg.goodPrice.Set(TakeOne(rest), dear);
  for (auto& type : rest) cfg.goodPrice.Set(type, Utils::RandomRange(0.9f, 1.1f, 2));
}

// Beside the home port's island, where the fleet departs.
static void SetPlayerStart(const std::string& model, Vector2 island) {
  std::string path = KeldMapGenarator::IslandResPath + model;
  tLog::Log(path, "IslandResPath", 3);
  Vector2 offset = Resources::ChildPlace(path, "body/DeparturePos");
  // Moves the start one unit beyond the departure point, away from the island: an offset y of 3
  // becomes 4, and -3 becomes -4. The result is kept in KeldConfig, not in the map record.
  KeldConfig::PlayerStartPos = island + offset + Vector2{0, offset.y > 0 ? 1.0f : -1.0f};
}

void KeldMapGenarator::GenaratePortIslands_(KeldMapCfgData& cfg) {
  int count = cfg.nPortNum + cfg.sPortNum;
  if (count != CountOf(cfg.AllPorts))
    return tLog::LogError(
        Format("港口数量与岛屿数量不符({0}::{1}:{2})", cfg.MapId, CountOf(cfg.AllPorts), count));
  if (count == 0) return;
  auto picks = Utils::GetRandomFromList(count, CountOf(cfg.mapHeap));
  auto remaining = cfg.AllPorts;
  // Chosen before the loop, which empties remaining as it hands out the ports.
  auto profitPort = Random::Game().OneOf(remaining);
  int profit = KeldConfig::KXMapCfg[cfg.MapId].Int("profit");
  for (int pick : picks) {
    auto& block = cfg.mapHeap[static_cast<size_t>(pick)];
    block.SetHeapUsed(cfg.gridMap);
    auto island = std::make_shared<KeldIslandData>(Random::Game().OneOf(P_IslandType), block.Center());
    // Blocks and ports are both drawn at random, so the order of ports in the config does not show
    // in where they lie.
    auto port = TakeOne(remaining);
    port->UpdatePortPos(island->Pos.x, island->Pos.y);
    if (port->IsMainPort()) SetPlayerStart(island->Look(cfg.AreaIslands), island->Pos);
    SetPortTradeInfo(*port, profit == 1 && port == profitPort, cfg.MostProfitGoodsType);
    island->SetPortData(port->PortId);
    cfg.AreaIslands.push_back(island);
  }
  // Comes after the loop because picks holds indices into this list. Rocks and event positions
  // then choose only from the other blocks.
  TakeOut(cfg.mapHeap, picks);
}

// Same steps as for port islands, but no port is attached. Rocks join the same AreaIslands list,
// so code that walks it must expect islands without a port.
void KeldMapGenarator::GenarateRocks_(KeldMapCfgData& cfg) {
  auto picks = Utils::GetRandomFromList(cfg.RockNum, CountOf(cfg.mapHeap));
  for (int pick : picks) {
    auto& block = cfg.mapHeap[static_cast<size_t>(pick)];
    block.SetHeapUsed(cfg.gridMap);
    cfg.AreaIslands.push_back(
        std::make_shared<KeldIslandData>(Random::Game().OneOf(RockType), block.Center()));
  }
  TakeOut(cfg.mapHeap, picks);
}

void KeldMapGenarator::GenerateEventPos_(KeldMapCfgData& cfg) {
  auto picks = Utils::GetRandomFromList(EventPosCount, CountOf(cfg.mapHeap));
  // Stores the positions from the highest block index down instead of in the order drawn. Only the
  // centres are kept: unlike islands and rocks, these blocks are not marked in the grid.
  std::sort(picks.rbegin(), picks.rend());
  for (int pick : picks) cfg.KXEventsPos.push_back(cfg.mapHeap[static_cast<size_t>(pick)].Center());
  TakeOut(cfg.mapHeap, picks);
}

void KeldMapGenarator::SetPortTradeInfo(KeldPortData& port, int ProfitType, std::string type) {
  float own = GetGoodPriceOffset();
  // With 0 the type passed in is ignored, and a kind is drawn from a random level among those the
  // port's map lists. Otherwise the caller's cheap kind stands.
  if (ProfitType == 0)
    type = Random::Game().OneOf(GoodsTypeLvDic_.Get(
        Random::Game().OneOf(Split(KeldConfig::KXMapCfg[port.PortMap].Str("goods"), ','))));
  std::string rank = Utils::RandomKey(KeldConfig::GoodClassDic);
  if (port.IsMainPort()) rank = std::string(KeldConfig::MainPortGoodClass);
  // This is a copy, so removing the goods of other ranks leaves the index whole for the next port.
  auto goods = GoodsGiveDic_.Get(type);
  std::erase_if(goods, [&](auto& id) { return KeldConfig::KXGoodsCfg[id].Str("class") != rank; });
  std::string speciality = Random::Game().OneOf(goods);
  // The first village is tested first and has a fixed 1.2, a main port has 0.8, and other ports
  // keep their own draw between 0.8 and 1.2.
  float factor = port.PortId == KeldConfig::FirstVillage ? 1.2f : port.IsMainPort() ? 0.8f : own;
  auto& goodtype = KeldConfig::KXGoodsCfg[speciality].Str("goodtype");
  port.SetGoodsInfo(speciality, factor, KeldTradeCalculator::PortGoodsMaxSupport_Cfg(goodtype));
}

void KeldMapGenarator::SetPortDefInfo(KeldPortData& port) {
  // Looks up by region, then by class, so the port must already know both. The defence level comes
  // from the port's map, so ports of one sea share it.
  auto ids = KeldConfig::BattlePortDic.Get(port.PortRegion).Get(port.PortClass);
  std::string id = Random::Game().OneOf(ids);
  port.SetPortDef(KeldSeaBattleTools::GetPortDefData(id, KeldConfig::KXDiffCfg[port.PortMap].Str("deflv"),
                                                     port.PortClass));
}

float KeldMapGenarator::GetGoodPriceOffset() {
  return Utils::RandomRange(0.8f, 1.2f, 2);
}

void KeldMapGenarator::RefreshAllTradeInfos() {
  // Made without maps, as new ports would have nothing to do with those in play. One generator
  // serves all maps, so the config is indexed once.
  KeldMapGenarator generator(false);
  for (auto& [id, map] : KeldWorldData::me->WorldMapDic) RefreshMapTradeInfos(*map, generator);
}

void KeldMapGenarator::RefreshMapTradeInfos(KeldMapData& map, KeldMapGenarator& generator) {
  int profit = KeldConfig::KXMapCfg[map.MapId].Int("profit");
  // A throwaway record: GenarateGoodPrice_ reads only its MapId and writes the prices and the
  // cheap kind, both used below.
  KeldMapCfgData prices;
  prices.MapId = map.MapId;
  generator.GenarateGoodPrice_(prices);
  map.SetGoodsPrice(prices.goodPrice);
  // The prices are already set by now, so a sea without ports still gets new ones.
  if (map.AreaPorts.empty()) return;
  auto profitPort = Random::Game().OneOf(map.AreaPorts);
  for (auto& port : map.AreaPorts) {
    const bool isCheap = profit == 1 && port == profitPort;
    if (isCheap) tLog::LogGreen("设置廉价品 类型" + prices.MostProfitGoodsType + " 港口：" + port->PortId, 3);
    generator.SetPortTradeInfo(*port, isCheap, prices.MostProfitGoodsType);
    // Follows SetPortTradeInfo, which has just given the port its new goods and their maximum.
    port->UpdateSupport();
  }
}

}  // namespace KeldSea
