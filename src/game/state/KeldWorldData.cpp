#include "game/state/KeldWorldData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/faction/WorldEventMgr.h"
#include "game/fleet/HappyEncounterMgr.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldMapDataGenerator.h"
#include "game/sea/KeldMapGenarator.h"
#include "game/sea/KeldWeatherData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/SavedId.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

KeldWorldData::KeldWorldData() {
  CurSeaId = KeldConfig::FirstMap;
  KeldMapGenarator generator(true);
  for (auto& [id, map] : generator.GenarateAllMaps())
    WorldMapDic.Set(id, std::make_shared<KeldMapData>(*map));
  GetAreaDic();
  if (!GetPortData(KeldConfig::MainPort)) throw ParseError("no world: its tables are missing");
  GetSeaById(KeldConfig::FirstMap)->Visited();
  for (auto id : {KeldConfig::MainPort, KeldConfig::FirstVillage}) GetPortData(id)->SetVisited();
  GetPortData(KeldConfig::FirstVillage)->SetExplored();
  RefreshPirateFleetData();
  RefreshFloatings();
  WeatherData = std::make_shared<KeldWeatherData>();
  KeldWeatherTools::RefreshWeather(*WeatherData);
  RefreshSeaTimeTag = RefreshSailorTimeTag = TimeTagTools::GetTimeTag();
  RefreshTreasure();
  TreasureRefreshTimeTag = TFleetRefreshTimeTag = TimeTagTools::GetGameSeason();
  RefreshFloatingTimeTag = GoodsPriceRefreshTimeTag = GoodsSupRefreshTimeTag =
      TimeTagTools::GetGameHalfYear();
  KeldMapDataGenerator::GeneratorSailorEvents(AreaMapsDic);
  WorldEventManager = std::make_shared<WorldEventMgr>();
  FactionMgr = std::make_shared<FactionManager>();
  happyEncounterMgr = std::make_shared<HappyEncounterMgr>();
}

KeldWorldData::KeldWorldData(const Json& data) {
  InitFromJson(data);
}

KeldWorldData::~KeldWorldData() = default;

void KeldWorldData::InitFromJson(const Json& data) {
  CurSeaId = SavedId(data["curseaid"], KeldConfig::KXMapCfg);
  WorldDevLv = data.Int("devlv", 0);
  for (auto& [id, record] : data["mapdata"].Entries())
    WorldMapDic.Set(id, std::make_shared<KeldMapData>(record));
  if (!GetPortData(KeldConfig::MainPort)) throw ParseError("no main port");
  for (auto& id : KeldConfig::KXMapCfg.Keys())
    if (!WorldMapDic.Has(id)) throw ParseError("no sea " + id);
  GetAreaDic();
  WeatherData = std::make_shared<KeldWeatherData>(data["weather"]);
  RefreshSeaTimeTag = data["refreseatime"].AsLong();
  TreasureRefreshTimeTag = data["refretreasure"].AsInt();
  int halfYear = TimeTagTools::GetGameHalfYear();
  GoodsPriceRefreshTimeTag = data.Int("regoodprice", halfYear);
  GoodsSupRefreshTimeTag = data.Int("regoodsup", halfYear);
  RefreshFloatingTimeTag = data.Int("reffloat", halfYear);
  TFleetRefreshTimeTag = data.Int("refretfleet", TimeTagTools::GetGameSeason());
  RefreshSailorTimeTag = data["refresailor"].AsLong();
  WorldEventManager = std::make_shared<WorldEventMgr>(data["worldevent"]);
  FactionMgr = std::make_shared<FactionManager>(data["faction"]);
  for (auto& [id, serials] : Json::Parse(data["copys"].AsString(), "copys").Entries())
    for (auto& sid : serials.Items()) CopyLsDic[id].push_back(sid.AsString());
  happyEncounterMgr = std::make_shared<HappyEncounterMgr>(data["encounter"]);
}

Json KeldWorldData::SaveToJson() {
  Json maps = Json::Object(), copys = Json::Object();
  for (auto& [id, map] : WorldMapDic) maps[id] = map->SaveToJson();
  for (auto& [id, serials] : CopyLsDic) {
    Json list = Json::Array();
    for (auto& sid : serials) list.Add(sid);
    copys[id] = list;
  }
  return Json::Object({{"curseaid", CurSeaId},
                       {"mapdata", maps},
                       {"weather", WeatherData->SaveToJson()},
                       {"refreseatime", RefreshSeaTimeTag},
                       {"refretreasure", TreasureRefreshTimeTag},
                       {"refretfleet", TFleetRefreshTimeTag},
                       {"reffloat", RefreshFloatingTimeTag},
                       {"refresailor", RefreshSailorTimeTag},
                       {"regoodprice", GoodsPriceRefreshTimeTag},
                       {"regoodsup", GoodsSupRefreshTimeTag},
                       {"worldevent", WorldEventManager->SaveToJson()},
                       {"faction", FactionMgr->SaveToJson()},
                       {"devlv", WorldDevLv},
                       {"copys", copys.Write()},
                       {"encounter", happyEncounterMgr->SaveToJson()}});
}

void KeldWorldData::GetAreaDic() {
  AreaMapsDic.Clear();
  AreaPortsDic.Clear();
  for (auto& [id, map] : WorldMapDic) {
    AreaMapsDic[map->AreaId].push_back(map);
    for (auto& port : map->AreaPorts) AreaPortsDic[port->PortRegion].push_back(port);
  }
}

// --- Look-ups

Shared<KeldPortData> KeldWorldData::GetPortData(const std::string& portId) const {
  if (KeldConfig::KXPortCfg.Has(portId)) {
    auto map = GetSeaById(KeldConfig::KXPortCfg[portId].Str("map"));
    return map ? map->GetPortData(portId) : nullptr;
  }
  tLog::LogError("港口ID错误:" + portId);
  return nullptr;
}

Shared<KeldMapData> KeldWorldData::GetSeaById(const std::string& mapid) const {
  auto map = WorldMapDic.Get(mapid);
  if (!map) tLog::LogError("没有初始化此地图：" + mapid);
  return map;
}

std::vector<Shared<KXEventData>> KeldWorldData::GetAllEvents() const {
  std::vector<Shared<KXEventData>> events;
  for (auto& [id, map] : WorldMapDic)
    events.insert(events.end(), map->SeaEvents.begin(), map->SeaEvents.end());
  return events;
}

bool KeldWorldData::IsVisitedMapGreatherOne() const {
  int visited = 0;
  for (auto& [id, map] : WorldMapDic) visited += map->CheckVisited();
  return visited > 1;
}

KeldWorldData::Ports KeldWorldData::GetAllPorts() const {
  Ports ports;
  for (auto& [id, map] : WorldMapDic) ports.insert(ports.end(), map->AreaPorts.begin(), map->AreaPorts.end());
  return ports;
}

template <class Test>
static KeldWorldData::Ports Only(KeldWorldData::Ports ports, Test test) {
  std::erase_if(ports, [&](auto& port) { return !test(*port); });
  return ports;
}

int KeldWorldData::GetAllPortCount() const {
  return static_cast<int>(GetAllPorts().size());
}
int KeldWorldData::GetVisitedPortCount() const {
  return static_cast<int>(GetVisitedPort().size());
}
KeldWorldData::Ports KeldWorldData::GetVisitedPort() const {
  return Only(GetAllPorts(), [](auto& port) { return port.CheckVisited(); });
}
KeldWorldData::Ports KeldWorldData::GetBuildPorts() const {
  return Only(GetAllPorts(), [](auto& port) { return port.CheckBuildComplete(); });
}
KeldWorldData::Ports KeldWorldData::GetNationPorts(const std::string& nation, bool containMainPort) const {
  return Only(GetAllPorts(),
              [&](auto& port) { return port.Nation == nation && (containMainPort || !port.IsMainPort()); });
}

bool KeldWorldData::CheckAreaHasEnemy(const std::string& areaId) const {
  auto ports = AreaPortsDic.Get(areaId);
  return std::any_of(ports.begin(), ports.end(),
                     [](auto& port) { return KeldFactionTools::CheckPlayerEnemyPort(*port); });
}

bool KeldWorldData::CheckRegionFaction(const std::string& areaId, const std::string& factionId) const {
  auto ports = AreaPortsDic.Get(areaId);
  return std::all_of(ports.begin(), ports.end(), [&](auto& port) { return port->Nation == factionId; });
}

// --- Completed sea events

bool KeldWorldData::SetRecordCopy(const KXEventData& eventData) {
  bool added = CheckCopySid(CopyLsDic[eventData.ID], eventData.Sid);
  if (added) UnLockNewCopy = true;
  return added;
}

// Each event keeps its highest serials.
bool KeldWorldData::CheckCopySid(std::vector<std::string>& ls, const std::string& sid) {
  if (std::find(ls.begin(), ls.end(), sid) != ls.end()) return false;
  ls.push_back(sid);
  if (static_cast<int>(ls.size()) > KeldConfig::MaxCopyCount) {
    std::stable_sort(ls.begin(), ls.end(), [](auto& a, auto& b) { return ParseInt(a) < ParseInt(b); });
    std::string lowest = ls.front();
    ls.erase(ls.begin());
    if (lowest == sid) return false;
  }
  KeldGameLogsTools::AddLog_RecordOfficeEvent();
  return true;
}

// --- Renewals

void KeldWorldData::RefreshPirateFleetData() {
  for (auto& [id, map] : WorldMapDic) map->RefreshPirateFleet();
}
void KeldWorldData::RefreshFloatings() {
  for (auto& [id, map] : WorldMapDic) map->RefreshFloatings();
}
void KeldWorldData::RefreshKXEvents() {
  for (auto& [id, map] : WorldMapDic) map->RecoverEvents();
}

static bool NewPeriod(int& tag, int now) {
  if (tag >= now) return false;
  tag = now;
  return true;
}

void KeldWorldData::CheckFloatingRefresh() {
  if (NewPeriod(RefreshFloatingTimeTag, TimeTagTools::GetGameHalfYear())) RefreshFloatings();
}

void KeldWorldData::CheckTreasureRefresh() {
  if (!NewPeriod(TreasureRefreshTimeTag, TimeTagTools::GetGameSeason())) return;
  RefreshTreasure();
  KeldGameLogsTools::AddLog_TreasureRefresh();
}

void KeldWorldData::RefreshTreasure() {
  KeldMapDataGenerator::RefreshAllTreasure(AreaPortsDic);
}

void KeldWorldData::CheckGoodsPriceRefresh() {
  if (!NewPeriod(GoodsPriceRefreshTimeTag, TimeTagTools::GetGameHalfYear())) return;
  RefreshPortPrice();
  KeldGameLogsTools::AddLog_PortPriceChange();
}

void KeldWorldData::RefreshPortPrice() {
  for (auto& port : GetAllPorts()) port->RefreshPriceOffset();
}

void KeldWorldData::CheckGoodsSupRefresh() {
  if (!NewPeriod(GoodsSupRefreshTimeTag, TimeTagTools::GetGameHalfYear())) return;
  RefreshPortSup();
  KeldGameLogsTools::AddLog_PortSupportChange();
}

void KeldWorldData::RefreshPortSup() {
  for (auto& port : GetAllPorts()) port->RecoverSupport();
}

int KeldWorldData::GetGoodsSupRemainDay() const {
  return TimeTagTools::GetHalfYearRemainDays();
}

void KeldWorldData::CheckRefreshPortSailor() {
  if (TimeTagTools::GetTimeTagCount(KeldConfig::TwoHour, RefreshSailorTimeTag) < 1) return;
  tLog::Log("刷新港口水手", "", 3);
  for (auto& port : GetAllPorts()) port->RefreshGotSailor();
}

long long KeldWorldData::GetSailorRemainTimes() const {
  return RefreshSailorTimeTag - TimeTagTools::GetTimeTag() + KeldConfig::TwoHour;
}

void KeldWorldData::CheckRefreshSeaData(long long) {
  if (TimeTagTools::GetTimeTagCount(KeldConfig::TwoHour, RefreshSeaTimeTag) > 0) RefreshSeaEvents();
}

// The sea that the player sails renews its events when he leaves it.
void KeldWorldData::RefreshSeaEvents() {
  bool atSea = KeldGameUtils::IsInSeaScene();
  for (auto& [id, map] : WorldMapDic) {
    if (atSea && id == CurSeaId)
      map->SetRecoverEvents();
    else
      map->RecoverEvents();
  }
}

long long KeldWorldData::GetRefreshSeaRemain() const {
  return RefreshSeaTimeTag - TimeTagTools::GetTimeTag() + KeldConfig::TwoHour;
}

// --- Time passes

void KeldWorldData::RefreshTimeData(int gameday) {
  for (auto& [id, map] : WorldMapDic) map->RefreshTimeData(gameday);
  CheckTreasureRefresh();
  CheckGoodsPriceRefresh();
  CheckGoodsSupRefresh();
  WeatherData->RefreshTimeData(gameday);
  WorldEventManager->DailyRefresh();
  FactionMgr->FactionDailyUpdate();
}

void KeldWorldData::RefreshRealTimeData(long long timeTag) {
  CheckRefreshSeaData(timeTag);
  CheckRefreshPortSailor();
  for (auto& [id, map] : WorldMapDic) map->RefreshRealTimeData(timeTag);
}

}  // namespace KeldSea
