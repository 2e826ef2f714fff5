#include "game/sea/KeldMapData.h"

#include <algorithm>
#include <cmath>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldFloatingData.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapDataGenerator.h"
#include "game/sea/KeldMapGenarator.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/SavedId.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

KeldMapData::KeldMapData(const KeldMapCfgData& map)
    : MapId(map.MapId),
      AreaIslands(map.AreaIslands),
      AreaPorts(map.AllPorts),
      EventsPos(map.KXEventsPos),
      FogData(FogCells),
      GoodPrices(map.goodPrice) {
  LoadCfg_();
  MapNation = GetMapNation();
}

KeldMapData::KeldMapData(const Json& data) : FogData(FogCells) {
  InitFromJson(data);
  LoadCfg_();
  MapNation = GetMapNation();
}

void KeldMapData::LoadCfg_() {
  auto& row = KeldConfig::KXMapCfg[MapId];
  AreaId = row.Str("area");
  TerrainID = row.Str("terrainid");
}

// --- The save

template <class T>
static void Read(const Json& list, std::vector<Shared<T>>& records) {
  for (auto& record : list.Items()) records.push_back(std::make_shared<T>(record));
}

static bool HasRow(const Tables& tables, const std::string& kind, const std::string& id) {
  auto* table = tables.Find(kind);
  return table && table->Has(id);
}

static bool IsKnown(const KeldNpcFleetData& fleet) {
  return HasRow(KeldConfig::KXNpcFleetCfg, fleet.Type, fleet.FleetId);
}

static bool IsKnown(const KeldFloatingData& floating) {
  if (floating.Type == KeldConfig::Floating_Battle)
    return HasRow(KeldConfig::KXNpcFleetCfg, KeldConfig::Piratefleet, floating.Info);
  int amount = 0;
  return floating.Type.size() == 1 && floating.Type >= KeldConfig::Floating_Gold &&
         floating.Type <= KeldConfig::Floating_Sailor && TryInt(floating.Info, amount);
}

static bool IsKnown(const KXEventData& event) {
  static const Dic<std::string, std::string> foes{{KeldConfig::SailEvent_StormIsland, KeldConfig::StormFleet},
                                                  {KeldConfig::SailEvent_Pirate, KeldConfig::RobFleet},
                                                  {KeldConfig::SailEvent_Monster, KeldConfig::EventMonster}};
  return HasRow(KeldConfig::KXEventCfgDic, event.ID, event.Sid) &&
         (!foes.Has(event.ID) || HasRow(KeldConfig::KXNpcFleetCfg, foes.Get(event.ID), event.ObjId));
}

template <class T>
static void ReadKnown(const Json& list, std::vector<Shared<T>>& records) {
  for (auto& saved : list.Items())
    if (auto record = std::make_shared<T>(saved); !LeftOut(!IsKnown(*record), saved))
      records.push_back(record);
}

template <class T, class Keep>
static Json Write(const std::vector<Shared<T>>& records, Keep keep) {
  Json list = Json::Array();
  for (auto& record : records)
    if (keep(*record)) list.Add(record->SaveToJson());
  return list;
}
static constexpr auto All = [](auto&) { return true; };

void KeldMapData::InitFromJson(const Json& data) {
  IsOpenInfo = data["oi"].AsInt();
  IsVisited = data["iv"].AsInt();
  MapId = data["id"].AsString();
  Read(data["ports"], AreaPorts);
  Read(data["islands"], AreaIslands);
  IsOpenPrice = data["opr"].AsInt();
  if (IsVisited == 1 && data.Has("nfog")) KeldGameUtils::DeSerializeFogData(data["nfog"].AsString(), FogData);
  Read(data["marks"], MapMarks);
  ReadKnown(data["pfleet"], PirateFleets);
  ReadKnown(data["float"], Floatings);
  for (auto& saved : data["events"].Items()) {
    auto event = std::make_shared<KXEventData>(saved);
    if (LeftOut(!IsKnown(*event), saved))
      EventsPos.push_back(event->Pos);
    else
      AddKXEvent(event);
  }
  for (auto& pos : data["epos"].Items()) EventsPos.push_back(ReadSeaPos(pos.AsString()));
  IsRefreshPFleet = data["rpf"].AsInt();
  IsRefreshTFleet = data["rtf"].AsInt();
  IsRefreshFloating = data["rfl"].AsInt();
  IsRecoverPFleet = data["recpf"].AsInt();
  IsRecoverKXEvents = data["rece"].AsInt();
  for (auto& price : Split(data["goodprice"].AsString(), ';')) {
    auto pair = Split(price, ',');
    if (pair.size() > 1) GoodPrices.Set(pair[0], ParseFloat(pair[1]));
  }
}

Json KeldMapData::SaveToJson() {
  Json places = Json::Array();
  for (Vector2 pos : EventsPos) places.Add(SeaPosText(pos));
  std::vector<std::string> prices;
  for (auto& [type, factor] : GoodPrices) prices.push_back(type + "," + ToText(Round(factor, 2)));

  Json data = Json::Object({{"oi", IsOpenInfo},
                            {"iv", IsVisited},
                            {"id", MapId},
                            {"ports", Write(AreaPorts, All)},
                            {"islands", Write(AreaIslands, All)},
                            {"opr", IsOpenPrice}});
  if (IsVisited == 1) data["nfog"] = KeldGameUtils::SerializeFogData(FogData);
  data["marks"] = Write(MapMarks, All);
  data["pfleet"] = Write(PirateFleets, [](auto& fleet) { return !fleet.CheckDead(); });
  data["float"] = Write(Floatings, [](auto& floating) { return !floating.CheckLooted(); });
  data["events"] = Write(SeaEvents, All);
  data["epos"] = places;
  data["rpf"] = IsRefreshPFleet;
  data["rtf"] = IsRefreshTFleet;
  data["rfl"] = IsRefreshFloating;
  data["recpf"] = IsRecoverPFleet;
  data["rece"] = IsRecoverKXEvents;
  data["goodprice"] = Join(prices, ";");
  return data;
}

void KeldMapData::RefreshTimeData(int gameday) {
  for (auto& port : AreaPorts) port->RefreshTimeData(gameday);
}
void KeldMapData::RefreshRealTimeData(long long timeTag) {
  for (auto& port : AreaPorts) port->RefreshRealTimeData(timeTag);
}

// --- Ports and nations

Shared<KeldPortData> KeldMapData::GetPortData(const std::string& portId) const {
  for (auto& port : AreaPorts)
    if (port->PortId == portId) return port;
  tLog::LogError("未找到对应港口:" + portId);
  return nullptr;
}

std::string KeldMapData::GetMapNation() const {
  auto factions = GetAreaFactions();
  return factions.size() == 1 && factions[0] != "0" ? factions[0] : "";
}

// The ports' stocks are worked out anew, though each follows its own port's nation alone.
void KeldMapData::UpdateMapNation() {
  std::string nation = GetMapNation();
  if (nation == MapNation) return;
  MapNation = nation;
  for (auto& port : AreaPorts) port->UpdateSupport();
}

std::vector<std::string> KeldMapData::GetAreaFactions() const {
  std::vector<std::string> factions;
  for (auto& port : AreaPorts)
    if (std::find(factions.begin(), factions.end(), port->Nation) == factions.end())
      factions.push_back(port->Nation);
  return factions;
}

std::vector<std::string> KeldMapData::GetFactionPorts(const std::string& factionId) const {
  std::vector<std::string> ids;
  for (auto& port : AreaPorts)
    if (port->Nation == factionId) ids.push_back(port->PortId);
  return ids;
}

PairDataInt KeldMapData::GetFactionPortsCount(const std::string& factionId) const {
  return {static_cast<int>(GetFactionPorts(factionId).size()), static_cast<int>(AreaPorts.size())};
}

std::string KeldMapData::GetRandomFactionPort(const std::string& factionid) const {
  auto ids = GetFactionPorts(factionid);
  return ids.empty() ? "" : Random::Game().OneOf(ids);
}

std::vector<Shared<KeldPortData>> KeldMapData::GetVisitedPorts() const {
  auto ports = AreaPorts;
  std::erase_if(ports, [](auto& port) { return !port->CheckVisited(); });
  return ports;
}

float KeldMapData::GetExploreRat() const {
  return static_cast<float>(std::count(FogData.begin(), FogData.end(), 1)) / static_cast<float>(FogCells);
}

int KeldMapData::GetRepuNeed() const {
  return KeldConfig::KXMapCfg[MapId].Int("frame");
}

bool KeldMapData::CheckRegionLocked(const std::string& regionId) {
  if (KeldPlayerAchieveData::me->GetCurARchieveLv() < KeldConfig::KXRegionCfg[regionId].Int("condition"))
    return true;
  std::string task = GetUnlockTask(regionId);
  return task != "0" && !KeldTaskMgr::me->IsMainTaskComplete(task);
}

std::string KeldMapData::GetUnlockRank(const std::string& regionId) {
  return KeldConfig::KXLvRankDic.Get(KeldConfig::KXRegionCfg[regionId].Str("condition"));
}

std::string KeldMapData::GetUnlockTask(const std::string& regionId) {
  return KeldConfig::KXRegionCfg[regionId].Str("task");
}

// --- Marks and events

bool KeldMapData::AddMark(const Shared<MarkData>& mark) {
  if (static_cast<int>(MapMarks.size()) >= MaxMarkCount) {
    tLog::Log("标记数量超过上限", "", 3);
    return false;
  }
  if (std::find(MapMarks.begin(), MapMarks.end(), mark) != MapMarks.end()) return false;
  MapMarks.push_back(mark);
  return true;
}

bool KeldMapData::RemoveMark(const Shared<MarkData>& mark) {
  return std::erase(MapMarks, mark) > 0;
}

void KeldMapData::AddKXEvent(const Shared<KXEventData>& event) {
  event->SetMapIdx(MapId, static_cast<int>(SeaEvents.size()));
  SeaEvents.push_back(event);
}

void KeldMapData::ClearKXEvents() {
  for (auto& event : SeaEvents) EventsPos.push_back(event->Pos);
  SeaEvents.clear();
}

// --- Contents made anew

void KeldMapData::CheckRefreshData() {
  if (IsRefreshPFleet == 1) {
    PirateFleets.clear();
    KeldMapDataGenerator::GeneratorMapPirate(KeldConfig::KXPirateSpawnCfg[MapId], *this);
    IsRefreshPFleet = 0;
    tLog::Log("刷新海盗", "刷新海盗", 3);
  }
  if (IsRefreshFloating == 1) {
    Floatings.clear();
    KeldMapDataGenerator::GeneratorMapFloating(KeldConfig::KXFloatingSpawnCfg[MapId], *this);
    IsRefreshFloating = 0;
    tLog::Log("刷新漂浮物", "刷新漂浮物", 3);
  }
  gridMap = nullptr;
  mapHeap.clear();
  if (IsRecoverKXEvents == 1) RecoverEvents();
  if (IsRecoverPFleet == 1) RecoverPirateFleet();
  if (IsOpenInfo == 1) OpenInfo();
}

void KeldMapData::RecoverEvents() {
  for (auto& event : SeaEvents)
    if (event->CheckRecoder()) event->Recover();
  IsRecoverKXEvents = 0;
}

void KeldMapData::RecoverPirateFleet() {
  for (auto& fleet : PirateFleets) fleet->Refresh();
  IsRecoverPFleet = 0;
}

void KeldMapData::OpenInfo() {
  IsOpenInfo = 1;
  for (auto& event : SeaEvents) event->SetVisited();
}

void KeldMapData::OnExitSea() {
  CheckRefreshData();
  RefreshForbidFleet();
}

void KeldMapData::RefreshForbidFleet() {
  for (auto& fleet : PirateFleets) fleet->CancelForbid();
}

void KeldMapData::RefreshTradeFleet() {
  AITradeFleets.clear();
  KeldMapDataGenerator::GeneratorMapTFleet(*this);
  IsRefreshTFleet = 0;
  tLog::Log("刷新AI商船队", "刷新AI商船队", 3);
}

void KeldMapData::BuildGridsInfo() {
  gridMap = std::make_shared<KeldGrid>();
  mapHeap = KeldGridHeap::Inner();
  KeldMapDataGenerator::UpdateMapGridsInfo(*this, mapHeap, *gridMap);
}

// --- Where ships cannot go

void KeldMapData::CreatMapObstacleGrids() {
  MapObstacle.assign(KeldGrid::Size, std::vector<bool>(KeldGrid::Size));
}

void KeldMapData::UpDateMapObstacleGrids(int row, int col, bool value) {
  if (!KeldGrid::Inside({col, row})) return tLog::LogError("下标越界");
  MapObstacle[static_cast<size_t>(row)][static_cast<size_t>(col)] = value;
}

// Rows reach one cell further than columns.
void KeldMapData::LoadMapObstacle(const Rect& rect) {
  float cell = KeldGrid::CellSize;
  int firstCol = CutToInt((rect.x - MapRect.x) / cell), firstRow = CutToInt((rect.y - MapRect.y) / cell);
  int endCol = CeilToInt((rect.xMax() - MapRect.x) / cell),
      lastRow = CeilToInt((rect.yMax() - MapRect.y) / cell);
  for (int row = firstRow; row <= lastRow; ++row)
    for (int col = firstCol; col < endCol; ++col) UpDateMapObstacleGrids(row, col, true);
}

// --- Fog

void KeldMapData::SyncFogData(const std::vector<bool>& clear) {
  if (clear.size() != FogData.size()) return tLog::LogError("迷雾数据格式不对应");
  for (size_t i = 0; i < clear.size(); ++i)
    if (clear[i]) FogData[i] = 1;
}

void KeldMapData::LoadFog(const Json& fog) {
  Json groups = Json::Parse(fog.AsString(), "fog");
  for (size_t k = 0; k < groups.Count() && k < 200; ++k) {
    long long bits = groups.Items()[k].AsLong();
    for (size_t i = 0; i < 50; ++i) FogData[50 * k + 49 - i] = static_cast<int>(bits >> i & 1);
  }
}

}  // namespace KeldSea
