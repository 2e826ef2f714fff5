// The chronicle of the world: events with a fixed date, which the player is told of when the day has come.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"

class Row;

namespace KeldSea {

class KeldHistoryData {
 public:
  KeldHistoryData(const std::string& id, const Row& row);
  explicit KeldHistoryData(const Row& tip) : Cfg(&tip) {}  // of a world event, without a date

  std::string Id, Date;  // "300-7-1"
  const Row* Cfg;
};

class KeldHistoryMgr : public ITimeRefresh {
 public:
  static inline bool OpenHistoryUI = true;

  KeldHistoryMgr();
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long) override {}

  Dic<std::string, KeldHistoryData> DateHistoryDic;
};

class KeldHistoryTools {
 public:
  static void TriggerHistoryEvent(const KeldHistoryData& history);
  static void ShowHistoryEventUI(const KeldHistoryData& history);  // a line, the panel, a line
  static void CreatHistoryPanel(const KeldHistoryData& history);
};

}  // namespace KeldSea
