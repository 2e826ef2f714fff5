// A caravan: up to eight ships and a captain that live at a home port. It stays there, travels to another
// port of the player, or makes a trade run; trips take real time, and what comes after a trip is the player's
// choice. The rules above the record are in TradeTools.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldShipData;
class TradeLineData;
class TradeLineInfoData;

enum class TradeTeamState { Stay = 0, DispatchStaty = 1, DispatchTrade = 2, Back = 3 };
std::string ToText(TradeTeamState state);  // its name, as the log says it

class TradeTeamDispatchData : public DataSaveBase {  // one trip
 public:
  TradeTeamDispatchData(std::string sport, std::string eport, long long startTime, long long dispatchTime)
      : SPort(std::move(sport)), EPort(std::move(eport)), StartTime(startTime), DispatchTime(dispatchTime) {}
  explicit TradeTeamDispatchData(const Json& data) { TradeTeamDispatchData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string SPort, EPort;  // the first is empty for a trip that began at sea
  long long StartTime = 0, DispatchTime = 0;

  long long GetRemainTime() const;
  bool CheckComplete() const { return GetRemainTime() == 0; }
  float GetProcess() const;
  long long GetEndTime() const { return StartTime + DispatchTime; }
  std::string GetTimeStr() const;
  std::string ToString() const;
};

class TradeTeamData : public DataSaveBase, public ITimeRefresh {
 public:
  using Ship = Shared<KeldShipData>;
  using Trip = Shared<TradeTeamDispatchData>;
  using Line = Shared<TradeLineData>;

  TradeTeamData();
  explicit TradeTeamData(const std::string& capId);
  explicit TradeTeamData(const Json& data) { TradeTeamData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long timeTag) override;

  int MaxShipCount = 0;
  std::string HomePort, LocationPort;  // the latter is empty on the way
  TradeTeamState TeamState = TradeTeamState::Stay;
  Trip DispatchData;
  std::string CapId;
  Dic<int, int> TradeShipsDic;  // slot 1 to 8 -> ship key, 0 for none
  std::vector<int> SinkShips;
  Shared<TradeLineInfoData> LastTradeLine;
  Line TradeLine;  // of the run under way

  int GetShipCount() const;
  std::vector<Ship> GetShips() const;
  std::vector<int> GetShipKeys() const;
  std::vector<int> GetShipsPos() const;
  int GetShipPos(int shipKey) const;  // -1 when it is not here
  int GetEmptyShipPos() const;
  int SetShip(int slot, int shipKey);  // the key of the ship that had to leave, or 0
  int RemoveShip(int slot);
  int GetCapacity() const;
  int GetSpeed() const;
  void SetCap(const std::string& id) { CapId = id; }
  void SetHomePort(const std::string& port) { HomePort = port; }
  void SetMaxShipCount(int n) { MaxShipCount = n; }
  void SetShipSink(const std::vector<int>& list) { SinkShips = list; }
  bool IsEmpty() const { return CapId.empty() && GetShipCount() < 1; }
  std::string GetTeamName() const;
  void SetLastTradeLine(const TradeLineData& line);
  void RefreshData();

  bool ChangeState(TradeTeamState state);  // false, and nothing changes, when it may not
  void SetDispatchStay(Trip trip);
  void SetDispatchTrade(Line line, Trip trip);
  void SetStay();  // where the trip ended
  void SetBack(Trip trip);
  void GoBack();
  void GoHome();  // the way back is over
  void CancelDispatch() { GoBack(); }
  void CancelDispatchTrade();
  void TradeComplete() { TradeLine = nullptr; }
  void GoBackComplete() { GoHome(); }
};

}  // namespace KeldSea
