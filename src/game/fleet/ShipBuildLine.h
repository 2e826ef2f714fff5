// The shipyard's queue: numbered places that each hold one ship or piece of equipment in the making. A job is
// done when its time has passed on the server's clock, also while the game was closed, and waits there to be
// collected.
#pragma once

#include <memory>
#include <string>

#include "core/values/DataSaveBase.h"
#include "core/values/TimeTag.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

class ShipBuildData : public DataSaveBase, public ITimeRefresh {
 public:
  static constexpr const char* BuildType_Ship = "0";
  static constexpr const char* BuildType_Equip = "1";

  static Shared<ShipBuildData> CreatShipBuildData(const std::string& shipId,
                                                  int buildingTime);  // minutes
  static Shared<ShipBuildData> CreatEquipBuildData(const std::string& equipId, int buildingTime);
  explicit ShipBuildData(const Json& data) { ShipBuildData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long) override { RefreshIsComplete(); }

  std::string ShipId, EquipId, BuildType;
  long long BuildingTime = 0;     // seconds
  RealTimeTag_Int IsComplete{0};  // its tag is the start

  bool CheckComplete() const { return IsComplete.Value == 1; }
  void RefreshIsComplete();
  long long GetRestTime() const;
  float GetBuildProcess() const;  // 0 to 1

 private:
  friend class ShipBuildLine;
  ShipBuildData(const char* type, int minutes);
  long long Rest_() const;
};

class ShipBuildLine : public DataSaveBase, public ITimeRefresh {
 public:
  using Job = Shared<ShipBuildData>;
  inline static Single<ShipBuildLine> me;

  ShipBuildLine() { me = this; }
  explicit ShipBuildLine(const Json& data);
  ~ShipBuildLine() override { me.Leave(this); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long timeTag) override;

  int MaxCount = 0;
  Dic<int, Job> ShipBuildingLs;                           // by place, from 0
  Dic<std::string, int> ShipBuildCount, EquipBuildCount;  // ever collected

  void SetBuilidngMaxCount(int count) { MaxCount = count; }
  bool CheckCanbuild() const { return static_cast<int>(ShipBuildingLs.Count()) < MaxCount; }
  bool CheckIsBuilding() const { return !ShipBuildingLs.Empty(); }
  bool CheckCanReceive() const;
  int GetEmptyPos() const;  // -1 when there is none
  void AddShip(int pos, const Job& job);
  Job GainShip(int pos);
  bool RemoveShip(int pos);
  void ShipBuildAccount(const std::string& shipId, int count) { ShipBuildCount[shipId] += count; }
  void EquipBuildAccount(const std::string& equipId, int count) { EquipBuildCount[equipId] += count; }
  int GetShipBuildCount(const std::string& shipId) const { return ShipBuildCount.Get(shipId); }
  int GetEquipBuildCount(const std::string& equipId) const { return EquipBuildCount.Get(equipId); }
  Job GetLastLineData() const;  // the one that is done first
};

}  // namespace KeldSea
