// Seasons: on the 5th of months 1, 4, 7 and 10 the season is closed, and a snapshot of the nations' strength,
// the player's ports and trade becomes the season report.
#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldSeasonData : public DataSaveBase {
 public:
  KeldSeasonData() = default;
  explicit KeldSeasonData(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string Date;
  int Stage = 0, ForceValue = 0, ForcePort = 0, TradeCount = 0;
  Dic<std::string, int> NPCForceDic;
  std::string CommentId = "0";
};

class KeldSeasonMgr : public DataSaveBase, public ITimeRefresh {
 public:
  static const std::vector<std::string> SeasonReportDate;

  KeldSeasonMgr() = default;
  explicit KeldSeasonMgr(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override { RefreshSeason(); }
  void RefreshRealTimeData(long long) override {}

  int CurStage = 1;
  Shared<KeldSeasonData> LastSeasonData, CurSeasonData;
  int MyTradeCount = 0;

  void RefreshSeason();
  void AddTradeCount(int count) { MyTradeCount += count; }
  void ClearTradeCount() { MyTradeCount = 0; }
  void SetCurSeasonData(Shared<KeldSeasonData> data) {
    LastSeasonData = std::exchange(CurSeasonData, std::move(data));
    ++CurStage;
  }
};

class KeldSeasonTools {
 public:
  static constexpr const char* ShowSeasonReportTalk = "30074";
  inline static bool OpenSeaReport = true;
  static const std::vector<std::string> ForCountryNations;

  static Shared<KeldSeasonData> GetCurSeasonData();
  static void SeasonAccount();
  static void AddForceTradeCount(int count);
  static void ShowSeasonReport(bool playSound, SimpleCallback cb = {});
};

}  // namespace KeldSea
