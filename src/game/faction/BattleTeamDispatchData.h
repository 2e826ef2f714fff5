// A war fleet's way from a start to a target, counted in game days. War fleets never sail the sea map: a trip
// is made once, never changed, and its owner notices at a day change that it is over.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"

namespace KeldSea {

enum class E_DispatchType { DispatchPort = 1, DispatchSeaEvent = 2 };

class BattleTeamDispatchData : public DataSaveBase {
 public:
  BattleTeamDispatchData(E_DispatchType type, std::string sport, std::string eport, int startday, int days)
      : SPort(std::move(sport)),
        EPort(std::move(eport)),
        StartDay(startday),
        DispatchDays(days),
        DispatchType(type) {}
  explicit BattleTeamDispatchData(const Json& data) { BattleTeamDispatchData::InitFromJson(data); }
  virtual std::string ToString() const;
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string SPort;  // a port, or "0" for a fleet from beyond the sea
  std::string EPort;  // a port, or a sea event's place, "8005-2"
  int StartDay = 0, DispatchDays = 0;
  E_DispatchType DispatchType = E_DispatchType::DispatchPort;

  int GetEndDay() const { return StartDay + DispatchDays; }
  int GetRemainDays() const;
  bool CheckComplete() const;
  float GetProcess() const;        // 0 at the start, 1 at the end
  std::string GetTimeStr() const;  // 4天
};

// One fleet's siege of a port. No siege is kept here yet.
class BattleTeamSiegeData : public DataSaveBase {
 public:
  static constexpr int SiegeUseDays = 10;

  BattleTeamSiegeData(std::string port, int sday) : Port(std::move(port)), StartDay(sday) {}
  explicit BattleTeamSiegeData(const Json& data) { BattleTeamSiegeData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string Port;
  int StartDay = 0;

  bool CheckComplete() const;
  int GetRemainDays() const;
  float GetProcess() const;
};

}  // namespace KeldSea
