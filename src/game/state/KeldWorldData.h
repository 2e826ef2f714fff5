// The world: every sea map with its ports, the indexes over them, the current sea, weather, factions, world
// events and encounters. Made once for a new game; after that it advances with the game day and the real
// second that the save root passes on. World-wide loops go through the maps in their order, and the ports of
// each in theirs.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

class FactionManager;
class HappyEncounterMgr;
class KXEventData;
class KeldMapData;
class KeldPortData;
class KeldWeatherData;
class WorldEventMgr;

class KeldWorldData : public DataSaveBase, public ITimeRefresh {
 public:
  using Maps = std::vector<Shared<KeldMapData>>;
  using Ports = std::vector<Shared<KeldPortData>>;

  inline static Single<KeldWorldData> me;
  Single<KeldWorldData>::Seat Seat_{me, this};

  KeldWorldData();
  explicit KeldWorldData(const Json& data);
  ~KeldWorldData() override;

  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long timeTag) override;

  std::string CurSeaId, ExplorePortId;
  int WorldDevLv = 0;
  Shared<KeldWeatherData> WeatherData;
  Shared<FactionManager> FactionMgr;
  Shared<WorldEventMgr> WorldEventManager;
  Dic<std::string, Shared<KeldMapData>> WorldMapDic;
  Dic<std::string, Maps> AreaMapsDic;
  Dic<std::string, Ports> AreaPortsDic;
  Dic<std::string, std::vector<std::string>> CopyLsDic;  // completed sea events: the highest serials of each
  Shared<HappyEncounterMgr> happyEncounterMgr;
  bool UnLockNewCopy = false;
  long long RefreshSeaTimeTag = 0, RefreshSailorTimeTag = 0;
  int RefreshFloatingTimeTag = 0, TreasureRefreshTimeTag = 0, GoodsPriceRefreshTimeTag = 0;
  int GoodsSupRefreshTimeTag = 0, TFleetRefreshTimeTag = 0;

  void GetAreaDic();  // builds the two indexes by area anew
  Shared<KeldPortData> GetPortData(const std::string& portId) const;
  Shared<KeldMapData> GetCurSeaData() const { return GetSeaById(CurSeaId); }
  Shared<KeldMapData> GetSeaById(const std::string& mapid) const;
  void SetCurSea(const std::string& seaId) { CurSeaId = seaId; }
  void SetExplorePort(const std::string& portId) { ExplorePortId = portId; }
  void SetDevLv(int devLv) { WorldDevLv = devLv; }
  std::vector<Shared<KXEventData>> GetAllEvents() const;
  bool IsVisitedMapGreatherOne() const;
  int GetAllPortCount() const;
  int GetVisitedPortCount() const;
  Ports GetVisitedPort() const;
  Ports GetBuildPorts() const;
  Ports GetAllPorts() const;
  Ports GetNationPorts(const std::string& nation, bool containMainPort) const;
  bool CheckAreaHasEnemy(const std::string& areaId) const;
  bool CheckRegionFaction(const std::string& areaId, const std::string& factionId) const;

  bool SetRecordCopy(const KXEventData& eventData);
  bool CheckCopySid(std::vector<std::string>& ls, const std::string& sid);
  void ResetUnlockNewCopy() { UnLockNewCopy = false; }

  void RefreshPirateFleetData();
  void RefreshFloatings();
  void RefreshKXEvents();
  void CheckFloatingRefresh();
  void CheckTreasureRefresh();
  void RefreshTreasure();
  void CheckGoodsPriceRefresh();
  void RefreshPortPrice();
  void CheckGoodsSupRefresh();
  void RefreshPortSup();
  int GetGoodsSupRemainDay() const;
  void CheckRefreshPortSailor();
  long long GetSailorRemainTimes() const;
  void CheckRefreshSeaData(long long timetag);
  void RefreshSeaEvents();
  long long GetRefreshSeaRemain() const;
};

}  // namespace KeldSea
