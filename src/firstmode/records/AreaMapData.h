// One sea of the first mode: what its file places on it, and what a game has changed there. The sea map draws
// from it.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "firstmode/records/MapRecords.h"
#include "firstmode/records/PortData.h"

class AreaMapData {
 public:
  using Fleets = std::vector<Shared<NpcFleetData>>;
  static constexpr Rect MapRect{0, 0, 142, 142};
  static constexpr size_t FogCells = 10000;

  explicit AreaMapData(const Json& mapData);
  AreaMapData(const Json& mapData, const Json& saveData);
  Json SaveToJson() const;

  bool CheckVisited() const { return IsVisited == 1; }
  void SetVisited() { IsVisited = 1; }
  void LoadFog(const Json& fog);
  void SyncFogData(const std::vector<bool>& isClear);  // cells never close again

  void CreatMapGrids();
  void UpDateMapGrids(int row, int col, bool value);
  void LoadMapObstacle(const Rect& rect);
  Vector2 GetMapCenterPos() const { return {MapRect.width / 2, MapRect.height / 2}; }

  Shared<PortData> UpdatePortPos(const std::string& pid, Vector2 pos, Vector2 epos, Vector2 dpos);
  Shared<VillageData> UpdataVillagePos(const std::string& vid, Vector2 pos);
  const Dic<std::string, Shared<PortData>>& GetAreaPorts() const { return AreaPorts; }
  const Dic<std::string, Shared<VillageData>>& GetAreaVillages() const { return AreaVillages; }

  std::vector<std::vector<bool>> MapGrids;  // by row and column; true under an island
  int IsVisited = 0;
  std::string MapId, TerrainID, AreaDiff;
  std::vector<Shared<IslandData>> AreaIslands;
  Dic<std::string, Shared<PortData>> AreaPorts;
  Dic<std::string, Shared<VillageData>> AreaVillages;
  std::vector<Shared<FloatingData>> AreaFloating;
  Fleets AreaPirate, AreaMecFleet, AreaWarFleet;
  Shared<MapMonsterData> AreaMonster;
  std::vector<int> FogData = std::vector<int>(FogCells);  // 1 explored

 private:
  void ReadIslands_(const Json& mapData);
  void AddPlaces_();  // the islands' ports and villages that the game does not have yet
  std::string PackFog_() const;
};
