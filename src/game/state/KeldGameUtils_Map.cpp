#include <algorithm>
#include <cstdlib>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

constexpr float SeaSize = 142;

const GridPos KeldGameUtils::MapDirs[8] = {{1, 0}, {0, 1},  {-1, 0}, {0, -1},
                                           {1, 1}, {1, -1}, {-1, 1}, {-1, -1}};

// Six cells a character, from "0" on.
std::string KeldGameUtils::SerializeFogData(const std::vector<int>& cells) {
  std::string text((cells.size() + 5) / 6, '0');
  for (size_t i = 0; i < cells.size(); ++i)
    if (cells[i]) text[i / 6] = Fog_IntToChar(Fog_CharToInt(text[i / 6]) + (1 << i % 6));
  return text;
}

std::vector<int>& KeldGameUtils::DeSerializeFogData(const std::string& text, std::vector<int>& cells) {
  for (size_t i = 0; i < cells.size(); ++i)
    cells[i] = i / 6 < text.size() ? Fog_CharToInt(text[i / 6]) >> i % 6 & 1 : 0;
  return cells;
}

int KeldGameUtils::GetMapDis(GridPos pos0, GridPos pos1) {
  return std::max(std::abs(pos0.x - pos1.x), std::abs(pos0.y - pos1.y));
}

int KeldGameUtils::GetMapDis(const std::string& map0, const std::string& map1) {
  return GetMapDis(KeldConfig::MapPosDic.Get(map0), KeldConfig::MapPosDic.Get(map1));
}

GridPos KeldGameUtils::GetMapCoordDis(const std::string& sea0, const std::string& sea1) {
  GridPos a = KeldConfig::MapPosDic.Get(sea0), b = KeldConfig::MapPosDic.Get(sea1);
  return {b.x - a.x, b.y - a.y};
}

GridPos KeldGameUtils::GetPortCoordDis(const std::string& port0, const std::string& port1) {
  return GetMapCoordDis(GetPortMapId(port0), GetPortMapId(port1));
}

std::string KeldGameUtils::GetDirAdjoinMap(const std::string& map, GridPos dir) {
  GridPos p = KeldConfig::MapPosDic.Get(map);
  return KeldConfig::PosMapDic.Get({p.x + dir.x, p.y + dir.y});
}

std::vector<std::string> KeldGameUtils::GetAdjoinMap(const std::string& mapId, bool containSelf) {
  std::vector<std::string> maps;
  if (containSelf) maps.push_back(mapId);
  for (GridPos dir : MapDirs)
    if (auto next = GetDirAdjoinMap(mapId, dir); !next.empty()) maps.push_back(next);
  return maps;
}

std::string KeldGameUtils::GetDirRegionId(const std::string& regionId, GridPos dir) {
  for (auto& [pos, id] : KeldConfig::RegionPosDic)
    if (id == regionId) return KeldConfig::RegionPosDic.Get({pos.x + dir.x, pos.y + dir.y});
  return {};
}

std::vector<std::string> KeldGameUtils::GetAroundRegion(const std::string& rid) {
  std::vector<std::string> regions{rid};
  for (GridPos dir : MapDirs)
    if (auto next = GetDirRegionId(rid, dir); !next.empty()) regions.push_back(next);
  return regions;
}

std::vector<std::string> KeldGameUtils::GetAroundMapByDis(const std::string& mapId, int dis,
                                                          bool containSelf) {
  std::vector<std::string> maps;
  for (auto& [id, pos] : KeldConfig::MapPosDic)
    if ((containSelf || id != mapId) && GetMapDis(mapId, id) <= dis) maps.push_back(id);
  return maps;
}

Vector2 KeldGameUtils::GetSeaPlaceDis(Vector2 pos0, const std::string& map0, Vector2 pos1,
                                      const std::string& map1) {
  GridPos d = GetMapCoordDis(map0, map1);
  return pos1 - pos0 + Vector2{SeaSize * static_cast<float>(d.x), SeaSize * static_cast<float>(d.y)};
}

std::vector<std::string> KeldGameUtils::GetPortCrossMap(const std::string& SPort, const std::string& EPort) {
  return {GetPortMapId(SPort), GetPortMapId(EPort)};
}

std::string KeldGameUtils::GetSeaPlaceMap(const std::string& placeId, SeaPlaceType placeType) {
  if (placeType == SeaPlaceType::Port) return GetPortMapId(placeId);
  if (placeType == SeaPlaceType::SeaEvent) return Split(placeId, '-')[0];
  tLog::Log("未处理该类型", "", 3);
  return {};
}

Vector2 KeldGameUtils::GetSeaPlacePos(const std::string& placeId, SeaPlaceType placeType) {
  if (placeType == SeaPlaceType::Port) {
    auto port = KeldWorldData::me->GetPortData(placeId);
    return port ? port->Pos : Vector2{};
  }
  if (placeType == SeaPlaceType::SeaEvent) {
    auto event = KeldSeaEventsTools::GetEventDataByMapIdx(placeId);
    return event ? event->Pos : Vector2{};
  }
  tLog::Log("未处理该类型", "", 3);
  return {};
}

static Shared<KeldPortData> PortOfScene() {
  return KeldGameUtils::IsInPort() ? KeldWorldData::me->GetPortData(KeldGameUtils::GetInPortId()) : nullptr;
}

bool KeldGameUtils::IsInForcePort() {
  auto port = PortOfScene();
  return port && port->Nation == KeldForceData::Me->Nation;
}

bool KeldGameUtils::IsInFriendPort() {
  auto port = PortOfScene();
  return port && port->GetFriend() == FactionFriend::Friend;
}

bool KeldGameUtils::IsInMainPort() {
  return GetInPortId() == KeldConfig::MainPort;
}

bool KeldGameUtils::IsMyNationSea(const std::string& mapId) {
  auto sea = KeldWorldData::me->GetSeaById(mapId);
  return sea && IsMyNationSea(*sea);
}

bool KeldGameUtils::IsMyNationSea(const KeldMapData& mapData) {
  return mapData.MapNation == KeldForceData::Me->Nation;
}

static Vector2 NinthPos(int index, float side) {
  int column = index % 3, row = index / 3;
  return {static_cast<float>(column) * side, static_cast<float>(row) * side};
}

Vector2 KeldGameUtils::SeaOfAreaPos(const std::string& seaId) {
  return NinthPos(KeldConfig::KXMapCfg[seaId].Int("part"), 142);
}

Vector2 KeldGameUtils::AreaOfWorldPos(const std::string& area) {
  return NinthPos(ParseInt(Split(area, '_').back()) - 1, 3 * 142);
}

}  // namespace KeldSea
