// One sea of the world: its ports and islands, who and what is on it, the fog, prices, marks, and flags that
// ask for contents to be made anew when the player next comes or goes. The sailing scene plays on the map the
// fleet is on.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/sea/KeldGrid.h"

namespace KeldSea {

class KXEventData;
class KeldFloatingData;
class KeldIslandData;
class KeldNpcFleetData;
class KeldPortData;
class MarkData;
class NpcTradeFleetData;
struct KeldMapCfgData;

class KeldMapData : public DataSaveBase, public ITimeRefresh {
 public:
  static constexpr int MaxMarkCount = 8, FogCells = 10000;
  static constexpr Rect MapRect{0, 0, 142, 142};

  explicit KeldMapData(const KeldMapCfgData& map);
  explicit KeldMapData(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long timeTag) override;

  std::vector<std::vector<bool>> MapObstacle;  // row, column; true is blocked; made when the sea is entered
  int IsVisited = 0, IsOpenInfo = 0, IsOpenPrice = 0;
  std::string MapId, AreaId, TerrainID, MapNation;
  std::vector<Shared<KeldIslandData>> AreaIslands;
  std::vector<Shared<KeldPortData>> AreaPorts;
  std::vector<Shared<MarkData>> MapMarks;
  Shared<MarkData> NavMark;
  std::vector<Shared<KeldNpcFleetData>> PirateFleets;
  std::vector<Shared<NpcTradeFleetData>> AITradeFleets;
  std::vector<Shared<KeldFloatingData>> Floatings;
  std::vector<Vector2> EventsPos;
  std::vector<Shared<KXEventData>> SeaEvents;
  std::vector<int> FogData;  // 1: uncovered
  Dic<std::string, float> GoodPrices;
  Shared<KeldGrid> gridMap;  // only while contents are made
  std::vector<KeldGridHeap> mapHeap;
  int IsRefreshPFleet = 0, IsRefreshFloating = 0, IsRefreshTFleet = 0, IsRecoverPFleet = 0,
      IsRecoverKXEvents = 0;

  Shared<KeldPortData> GetPortData(const std::string& portId) const;
  std::string GetMapNation() const;
  void UpdateMapNation();
  std::vector<std::string> GetAreaFactions() const;
  std::vector<std::string> GetFactionPorts(const std::string& factionId) const;
  PairDataInt GetFactionPortsCount(const std::string& factionId) const;
  bool CheckContaionFaction(const std::string& factionId) const {
    return !GetFactionPorts(factionId).empty();
  }
  std::string GetRandomFactionPort(const std::string& factionid) const;
  std::vector<Shared<KeldPortData>> GetVisitedPorts() const;
  float GetExploreRat() const;
  int GetRepuNeed() const;
  bool CheckVisited() const { return IsVisited == 1; }
  bool CheckOpenInfo() const { return IsOpenInfo == 1; }
  bool CheckOpenPrice() const { return IsOpenPrice == 1; }
  void Visited() { IsVisited = 1; }
  void OpenPriceInfo() { IsOpenPrice = 1; }
  bool CheckLocked() const { return CheckRegionLocked(AreaId); }
  static bool CheckRegionLocked(const std::string& regionId);
  static std::string GetUnlockRank(const std::string& regionId);
  static std::string GetUnlockTask(const std::string& regionId);

  void SetGoodsPrice(const Dic<std::string, float>& prices) { GoodPrices = prices; }
  void SetAITradeFleets(std::vector<Shared<NpcTradeFleetData>> fleets) { AITradeFleets = std::move(fleets); }
  void SetNavMark(Shared<MarkData> mark) { NavMark = std::move(mark); }
  bool AddMark(const Shared<MarkData>& mark);
  bool RemoveMark(const Shared<MarkData>& mark);
  void AddPirateFleet(Shared<KeldNpcFleetData> fleet) { PirateFleets.push_back(std::move(fleet)); }
  void AddFloatingData(Shared<KeldFloatingData> floating) { Floatings.push_back(std::move(floating)); }
  void AddKXEvent(const Shared<KXEventData>& event);
  void ClearKXEvents();

  void RefreshPirateFleet() { IsRefreshPFleet = 1; }
  void RefreshFloatings() { IsRefreshFloating = 1; }
  void SetRecoverPirateFleet() { IsRecoverPFleet = 1; }
  void SetRecoverEvents() { IsRecoverKXEvents = 1; }
  void CheckRefreshData();
  void RecoverEvents();
  void RecoverPirateFleet();
  void OpenInfo();
  void OnExitSea();
  void RefreshForbidFleet();
  void RefreshTradeFleet();

  void CreatMapObstacleGrids();
  void UpDateMapObstacleGrids(int row, int col, bool value);
  void LoadMapObstacle(const Rect& rect);
  // One value per cell of the fog's picture: true where it is clear. Cells are never covered again.
  void SyncFogData(const std::vector<bool>& clear);
  void LoadFog(const Json& fog);  // an older form: 50 cells a number
  void BuildGridsInfo();

 private:
  void LoadCfg_();
};

}  // namespace KeldSea
