// The player's caravans, in the slots that the command building has opened. A slot's index names its caravan.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

class KeldShipData;
class TradeLineData;
class TradeTeamData;

class TradeFleetData : public DataSaveBase, public ITimeRefresh {
 public:
  using Team = Shared<TradeTeamData>;
  inline static Single<TradeFleetData> me;

  TradeFleetData();
  explicit TradeFleetData(const Json& data);
  ~TradeFleetData() override { me.Leave(this); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long timeTag) override;

  int MaxTradeCount = 0;
  std::vector<Team> TradeTeams;  // empty slots hold none

  void SetTradeLineCount(int count);  // slots; never fewer
  void SetTeamMaxShipCount(int n);
  Team GetTradeTeam(int idx) const;
  bool SetTradeTeam(int pos, Team team);
  void RemoveTradeTeam(const TradeTeamData& team);
  std::vector<Team> GetWorkTradeFleets() const;
  bool CheckTradeLine(const std::string& port) const;  // is a run buying there?
  Shared<TradeLineData> GetTradeLine(const std::string& buyPort) const;
  std::vector<Shared<TradeLineData>> GetAllTradeLine() const;  // refuses: each caravan has its own
  std::vector<Shared<KeldShipData>> GetTradeShips() const;
  std::vector<int> GetTeamShipKeys() const;
  PairDataInt GetFleetScale() const;
  void RefreshData();
};

}  // namespace KeldSea
