// The first mode's world: calendar, wind, seas, sailors, tasks and the player's fleet, with what happens to
// them day by day. Everybody reaches it as Global::GameWorldData, which names it only once it is whole.
#pragma once

#include <string>
#include <vector>

#include "core/Global.h"
#include "core/values/WindDirTag.h"
#include "firstmode/records/AreaMapData.h"
#include "firstmode/records/FleetData.h"
#include "firstmode/records/GameTaskMgr.h"
#include "firstmode/records/SeaDate.h"
#include "firstmode/records/SeasonReportMgr.h"

class WorldData {
 public:
  WorldData();
  explicit WorldData(const Json& saveData);  // throws ParseError, naming the damaged record
  ~WorldData() { Global::GameWorldData.Leave(this); }
  WorldData(const WorldData&) = delete;
  Json SaveToJson() const;
  Json SaveMini() const;

  Shared<AreaMapData> GetCurSeaData() const { return WorldMapDic.Get(CurSeaId); }
  Shared<PortData> GetPortData(const std::string& mapId, const std::string& portId) const;  // or none
  std::vector<Shared<AreaMapData>> GetCurSeaAreaMaps() const;  // the seas of this region

  // --- Time passes. The numbers are those of the day, month and year that begin.
  void OnDayEnd(int Day);
  void WindOnDayEnd(int day);
  void OnMonthEnd(int Month);
  void OnYearEnd(int /*year*/) { RefreshWorldData(); }
  void RefreshWorldData();  // beaten fleets and monsters return
  void InitWind();
  void SetWindDir(WindDirTag dir) { CurWindDir = dir; }
  void SetWindPow(int wpow) { CurWindPow = wpow; }

  // --- Where the fleet is
  void SetCurSea(const std::string& seaId) { CurSeaId = seaId; }
  void SetCurFleetPos(Vector2 fleetPos) { CurFleetPos = fleetPos; }
  Vector2 GetCurMapGridIdx() const;
  Vector2 GetExitPortPos() const;
  void OnEnterPort(const PortData& portData);
  void OnEnterVillage(const VillageData& villageData);
  void OnExploreExit() { SyncFogData(); }
  void OnEnterBattle() {}
  void OnExitPort() {}
  // From the open sea map (sea/ExploreMain.cpp).
  void UpdateCurFleetPos();
  void SyncFogData();

  std::string CurSeaId;
  WindDirTag CurWindDir = WindDirTag::Null;
  int CurWindPow = 0, WindDays = 0;
  SeaDate WorldDate;
  Vector2 CurFleetPos;
  Shared<FleetData> MyFleetData;
  Shared<GameTaskMgr> MyGameTask;
  Shared<SeasonReportMgr> SeasonMgr;
  SailorDic AllSailorDic;
  Dic<std::string, Shared<AreaMapData>> WorldMapDic;
  Shared<PortData> TownPort;  // whose town is open; the town sets and clears it

 private:
  void BuildData_();
  void GenAreanPortExData_();
  static void ExPortData_(PortData& pData, const FleetData::Ids& AreaShip, const FleetData::Ids& AreaEquip);
  void RegisterTimerEvent();
  Json SceneRecord_() const;
};

// The player's fleet of the running game.
inline FleetData& MyFleetData() {
  return *Global::GameWorldData->MyFleetData;
}
