// A building of a port: its level, whether it can be used, and an upgrade that runs in real time. The level
// rises only when the player collects the finished upgrade. The command building's levels open fleets and
// other buildings; the shipyard has its build queue.
#pragma once

#include <memory>
#include <string>

#include "core/values/DataSaveBase.h"
#include "core/values/TimeTag.h"
#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class ShipBuildLine;

class BuildingDataBase : public DataSaveBase, public ITimeRefresh {
 public:
  explicit BuildingDataBase(const std::string& id);
  BuildingDataBase(const std::string& id, const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long) override { RefreshBuildingOver(); }
  virtual void RefreshData() {}
  virtual void LevelUp();

  std::string ID;
  int Lv = 0;  // 0: locked
  int Enable = 0;
  RealTimeTag_Int IsBuilding{0};  // its tag is the start
  int IsBuildingOver = 0;
  long long BuildTime = 0;  // seconds

  bool IsEnable() const { return Enable == 1; }
  void SetEnable(bool on) { Enable = on; }
  void SetBuild(int minutes);
  bool CheckIsBuilding() const { return IsBuilding.Value == 1; }
  bool CheckBuildComplete() const { return GetBuildRemainTimes() <= 0; }
  long long GetBuildRemainTimes() const;
  float GetBuildProcess() const;  // 0 to 1
  void RefreshBuildingOver();
  void BuildComplete();
  void SetRepaire();
  bool CanLevelUp() const;
  void CheatLevelUp() { LevelUp(); }
};

class BuildingData_Command : public BuildingDataBase {
 public:
  using BuildingDataBase::BuildingDataBase;
  void LevelUp() override;
};

class BuildingData_Shipyard : public BuildingDataBase {
 public:
  explicit BuildingData_Shipyard(const std::string& id);
  BuildingData_Shipyard(const std::string& id, const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long timeTag) override;
  void LevelUp() override;

  Shared<ShipBuildLine> BuildLine;

 private:
  void SetLines_();
};

}  // namespace KeldSea
