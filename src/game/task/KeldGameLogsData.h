// The player's diary: the last fifty events of the world and of the player's fleets, oldest first. Some are
// also shown once as a tip. Texts come from the diary table; an entry keeps what fills their placeholders.
#pragma once

#include <deque>
#include <memory>
#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldLogData : public DataSaveBase {
 public:
  KeldLogData(std::string id, std::string date, std::string intro, std::string info)
      : ID(std::move(id)), Date(std::move(date)), Intro(std::move(intro)), Info(std::move(info)) {}
  explicit KeldLogData(const Json& data) { KeldLogData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string ID, Date;     // year,month,day
  std::string Intro, Info;  // arguments, joined by ","
  bool IsWhite = false;     // stripe of the list
  int HaveRead = 0;

  std::string GetDateStr() const;
  std::string GetTitleInfo() const;
  std::string GetIntroInfo() const;
  std::string GetDetailInfo() const;
  bool CheckPop() const;
  void SetRead() { HaveRead = 1; }
  bool CheckRead() const { return HaveRead == 1; }
  void SetIsWhite(bool white) { IsWhite = white; }
};

class KeldGameLogsData : public DataSaveBase, public ITimeRefresh {
 public:
  using Entry = Shared<KeldLogData>;
  static constexpr size_t MaxLogCount = 50;

  KeldGameLogsData() = default;
  explicit KeldGameLogsData(const Json& data) { KeldGameLogsData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long) override {}

  std::deque<Entry> GameLogs;
  bool IsWhite = false;
  Entry PopLogData;

  void AddLog(const Entry& entry);
  void SetPopLogData(const Entry& entry);
  Entry PopTipsData();
  void ReadAllLogs();
  bool CheckHasUnReadLog() const;
  bool CheckEmpty() const { return GameLogs.empty(); }
  void ClearAllLog() { GameLogs.clear(); }
};

}  // namespace KeldSea
