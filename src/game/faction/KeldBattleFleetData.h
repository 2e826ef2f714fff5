// The player's war fleets, in the slots that the command building has opened.
#pragma once

#include <memory>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleTeamData;

class KeldBattleFleetData : public DataSaveBase, public ITimeRefresh {
 public:
  using Team = Shared<KeldBattleTeamData>;

  KeldBattleFleetData() { InitDefault(); }
  explicit KeldBattleFleetData(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long) override {}

  int MaxBattleCount = 0;
  std::vector<Team> BattleTeams;  // one place a slot, empty ones too

  void InitDefault();
  void SetBattleTeamCount(int count);
  void SetBattleTeam(int pos, Team team);
  void ReomveTeam(const KeldBattleTeamData& team);
  std::vector<Team> AliveBattleTeams() const;
  PairDataInt GetFleetScale() const;
  void SetMaxShipCount(int count);
  void ChangeMaxMorale(int max);
  void RefreshData();
};

}  // namespace KeldSea
