#include "firstmode/records/AreaMapData.h"

#include "config/WorldMapConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "firstmode/records/SaveTexts.h"

static constexpr size_t FogGroup = 50;  // cells in one saved number

template <class T>
static void Place(std::vector<Shared<T>>& records, const Json& mapData, const char* key) {
  for (const Json& entry : SaveTexts::Items(mapData, key)) records.push_back(std::make_shared<T>(entry));
}

// As many of the file's entries as the save has flags.
template <class T>
static void Place(std::vector<Shared<T>>& records, const Json& mapData, const char* key,
                  const std::string& flags) {
  for (const std::string& flag : SaveTexts::Ids(flags))
    records.push_back(std::make_shared<T>(mapData[key][CountOf(records)], ParseInt(flag)));
}

template <class T, class Flag>
static std::string FlagsOf(const std::vector<Shared<T>>& records, Flag flag) {
  std::vector<std::string> flags;
  for (auto& record : records) flags.push_back(ToText((*record).*flag));
  return Join(flags, ",");
}

void AreaMapData::ReadIslands_(const Json& mapData) {
  MapId = SaveTexts::Str(mapData, "id");
  TerrainID = SaveTexts::Str(mapData, "terrain");
  AreaDiff = SaveTexts::Str(mapData, "diff");
  Place(AreaIslands, mapData, "island");
}

void AreaMapData::AddPlaces_() {
  for (auto& island : AreaIslands) {
    if (island->PortId != "null") AreaPorts.Add(island->PortId, std::make_shared<PortData>(island->PortId));
    if (island->VilliageId != "null")
      AreaVillages.Add(island->VilliageId, std::make_shared<VillageData>(island->VilliageId));
  }
}

AreaMapData::AreaMapData(const Json& mapData) {
  ReadIslands_(mapData);
  AddPlaces_();
  Place(AreaFloating, mapData, "floating");
  Place(AreaPirate, mapData, "pirate");
  Place(AreaMecFleet, mapData, "mecfleet");
  Place(AreaWarFleet, mapData, "comfleet");
  if (SaveTexts::Str(mapData, "monster") != "null")
    AreaMonster = std::make_shared<MapMonsterData>(mapData["monster"]);
}

AreaMapData::AreaMapData(const Json& mapData, const Json& saveData)
    : IsVisited(SaveTexts::Int(saveData, "visited")) {
  ReadIslands_(mapData);
  for (auto& [id, record] : SaveTexts::Entries(saveData, "ports"))
    if (AreaPorts.Set(id, std::make_shared<PortData>(record))->PortID != id)
      throw ParseError("port " + id + " is another");
  for (auto& [id, record] : SaveTexts::Entries(saveData, "vill"))
    if (AreaVillages.Set(id, std::make_shared<VillageData>(record))->vid != id)
      throw ParseError("village " + id + " is another");
  AddPlaces_();
  Place(AreaFloating, mapData, "floating", SaveTexts::Str(saveData, "floating"));
  Place(AreaPirate, mapData, "pirate", SaveTexts::Str(saveData, "pirate"));
  Place(AreaMecFleet, mapData, "mecfleet", SaveTexts::Str(saveData, "mec"));
  Place(AreaWarFleet, mapData, "comfleet", SaveTexts::Str(saveData, "war"));
  if (SaveTexts::Str(mapData, "monster") != "null") {
    const std::string flag = SaveTexts::Str(saveData, "monster");  // empty when the sea had none
    AreaMonster = std::make_shared<MapMonsterData>(mapData["monster"], flag.empty() ? 0 : ParseInt(flag));
  }
  if (CheckVisited()) LoadFog(SaveTexts::Needed(saveData, "fog"));
}

Json AreaMapData::SaveToJson() const {
  Json record = Json::Object({{"id", MapId},
                              {"visited", IsVisited},
                              {"ports", SaveTexts::SaveMap(AreaPorts)},
                              {"vill", SaveTexts::SaveMap(AreaVillages)},
                              {"floating", FlagsOf(AreaFloating, &FloatingData::IsLooted)},
                              {"pirate", FlagsOf(AreaPirate, &NpcFleetData::IsDead)},
                              {"mec", FlagsOf(AreaMecFleet, &NpcFleetData::IsDead)},
                              {"war", FlagsOf(AreaWarFleet, &NpcFleetData::IsDead)},
                              {"monster", AreaMonster ? ToText(AreaMonster->IsDead) : ""}});
  if (CheckVisited()) record["fog"] = PackFog_();
  return record;
}

// --- Fog: the first cell of a group is its highest bit

std::string AreaMapData::PackFog_() const {
  std::vector<std::string> groups;
  for (size_t first = 0; first < FogCells; first += FogGroup) {
    long long bits = 0;
    for (size_t i = 0; i < FogGroup; ++i) bits = bits << 1 | FogData[first + i];
    groups.push_back(ToText(bits));
  }
  return SaveTexts::WriteList(groups);
}

void AreaMapData::LoadFog(const Json& fog) {
  const Json groups = Json::Parse(fog.AsString(), "fog");
  for (size_t first = 0; first < FogCells; first += FogGroup) {
    const long long bits = groups[static_cast<int>(first / FogGroup)].AsLong();
    for (size_t i = 0; i < FogGroup; ++i) FogData[first + i] = bits >> (FogGroup - 1 - i) & 1;
  }
}

void AreaMapData::SyncFogData(const std::vector<bool>& isClear) {
  if (isClear.size() != FogCells) return tLog::LogError("迷雾数据格式不对应");
  for (size_t i = 0; i < FogCells; ++i)
    if (isClear[i]) FogData[i] = 1;
}

// --- Islands

void AreaMapData::CreatMapGrids() {
  MapGrids.assign(WorldMapConfig::AreaMapSize, std::vector<bool>(WorldMapConfig::AreaMapSize));
}

void AreaMapData::UpDateMapGrids(int row, int col, bool value) {
  if (std::min(row, col) < 0 || std::max(row, col) >= CountOf(MapGrids)) return tLog::LogError("下标越界");
  MapGrids[static_cast<size_t>(row)][static_cast<size_t>(col)] = value;
}

void AreaMapData::LoadMapObstacle(const Rect& rect) {
  constexpr float Cell = WorldMapConfig::GridPixSize;
  const int endCol = CeilToInt((rect.width + rect.x - MapRect.x) / Cell);
  const int lastRow = CeilToInt((rect.height + rect.y - MapRect.y) / Cell);
  for (int row = CutToInt((rect.y - MapRect.y) / Cell); row <= lastRow; ++row)
    for (int col = CutToInt((rect.x - MapRect.x) / Cell); col < endCol; ++col) UpDateMapGrids(row, col, true);
}

Shared<PortData> AreaMapData::UpdatePortPos(const std::string& pid, Vector2 pos, Vector2 epos, Vector2 dpos) {
  auto port = AreaPorts.Get(pid);
  port->UpdatePortPos(pos);
  port->UpdateExitPos(epos);
  port->UpdateDirPos(dpos);
  return port;
}

Shared<VillageData> AreaMapData::UpdataVillagePos(const std::string& vid, Vector2 pos) {
  auto village = AreaVillages.Get(vid);
  village->UpdatePos(pos);
  return village;
}
