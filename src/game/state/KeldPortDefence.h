// What a port holds in war: its defence with stamina and cannons, and the siege that lies before it. The
// port's own war rules are in KeldPortData_War.cpp.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "core/values/TimeTag.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

enum class PortWarState { Normal = 0, Besieged = 1, Chaos = 2 };

class KeldPortCannonData : public DataSaveBase {
 public:
  KeldPortCannonData(std::string id, int lv, float fatk) : Lv(lv), Id(std::move(id)), FAtk(fatk) {}
  explicit KeldPortCannonData(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  int Lv = 0;
  std::string Id;
  float FAtk = 0;
};

class KeldPortDefData : public DataSaveBase {
 public:
  KeldPortDefData(std::string id, int sta) : Id(std::move(id)), Sta(sta, sta) {}
  explicit KeldPortDefData(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  Dic<std::string, Shared<KeldPortCannonData>> PortCannons;  // by position "1" to "5"
  std::string Id;
  PairDataInt Sta;

  void SetPortCannon(const std::string& position, Shared<KeldPortCannonData> cannon);
  PairDataInt GetCannonCount() const;
  void ReduceSta(int loss) { Sta.AddCur(-loss); }
  void RecoverSta() { Sta.SetCurMax(); }
};

class PortBesiegeData : public DayProcessData {
 public:
  PortBesiegeData(int startDay, int useDays) : DayProcessData(startDay, useDays) {}
  explicit PortBesiegeData(const Json& data) : DayProcessData(0, 0) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::vector<std::string> BesiegeFleets;  // in order of arrival

  void AddBesiegeFleet(const std::string& fleetId);
  void RemoveBesiegeFleet(const std::string& fleetId);
  bool CheckkBesiegeFleet() const { return !BesiegeFleets.empty(); }
};

}  // namespace KeldSea
