// The landing party: up to six land teams, each a captain of the fleet with soldiers drawn from its sailors,
// and what they gather ashore. Its morale is the fleet's own.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class LandExploreBattleTeam {
 public:
  explicit LandExploreBattleTeam(const std::string& capId) { SetCapId(capId); }
  LandExploreBattleTeam(const std::string& capId, const std::string& solId, int lv, int count);

  std::string CapId, SoliderId;
  int SoliderLv = 0;
  std::string TeamType;  // LandSoldier or LandMonster
  PairDataInt HeadCount;

  void SetCapId(const std::string& capId);
  void ClearData() { HeadCount.SetCur(0); }
  void Reset() { HeadCount.SetCurMax(); }
  void SetTroopNum(int num) { HeadCount.SetCur(num); }
  void InitTroopNum(int num) { HeadCount = {num, num}; }
  void SetSoldier(const std::string& id) { SoliderId = id; }
};

class LandExploreTeamData : public DataSaveBase {
 public:
  using Team = Shared<LandExploreBattleTeam>;
  using Morale = Shared<PairDataInt>;
  static const int& MaxTeamCount;

  explicit LandExploreTeamData(Morale morale);
  LandExploreTeamData(const Json& data, Morale morale);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  Morale TeamMorale;
  PairDataInt TotalSailorCount;
  Dic<int, Team> BattleTeams;  // slots 1 to 6, empty ones too
  Dic<std::string, int> Mats;

  int GetSoliderCount() const;
  int GetSoliderLoss() const;  // in sailors
  PairDataInt GetSailorAmount() const;
  int GetTeamOnCount() const;
  int GetTeanCount() const { return GetTeamOnCount(); }
  std::vector<Team> GetTeamLs() const;
  std::string GetTeamCap() const;  // "null" when there is none
  void SetBattleTeams(const Dic<int, Team>& table) { BattleTeams = table; }
  void SetBattleTeam(int idx, Team team);
  Team DownTeam(int idx);
  void InitBattleTeams(std::vector<Team> teams);
  void RefreshData();
  void ClearData();
  void ClearAll();
  void ResetData();
  int AddMorale(int num) { return TeamMorale->AddCur(num); }
  void AddMats(const std::string& id, int count) { Mats[id] += count; }
  void AddSoldiersAll(int count);
};

}  // namespace KeldSea
