// What the calendar brings at sea: dated events, and four times a year the report of the season's best deeds
// and its income.
#pragma once

#include <array>
#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Json.h"

class SailEventMgr {
 public:
  static void CheckSailEvent(int day);

 private:
  static void Show_(const std::string& eventId);  // on the sea's screen
};

class SeasonReportMgr {
 public:
  using Rewards = Dic<std::string, int>;
  static constexpr int TriggerDay = 5;
  static constexpr std::array<int, 4> TriggerMonth{1, 4, 7, 10};
  static const Dic<std::string, std::string> NationRewardMap;  // to the column of a port's return

  SeasonReportMgr() = default;
  explicit SeasonReportMgr(const Json& save);
  Json SaveToJson() const;

  static void CheckSeason(int day);
  void CheckDiscovery(const std::string& discovery);
  void CheckMonster(const std::string& monster);
  void AddRubCount() { ++RubMecFleetC; }
  void RefreshData() { *this = {}; }

  static Rewards GetFleetInvestReward();
  static void GetPortInvestReward(Rewards& RewardDic, const std::string& port);

  std::string SeasonDiscovery, SeasonMonster;  // the rarest of this season
  int RubMecFleetC = 0;                        // merchants robbed

 private:
  static void Show_();  // on the sea's screen
};
