// The player's fame rank, the tasks that lead to the next one, and the counters of deeds behind them.
#pragma once

#include <array>
#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

enum class KeldTaskState { Unread = 0, Read = 1, Finish = 2 };

class KeldChildAchData {  // one task of a rank
 public:
  explicit KeldChildAchData(const std::string& id);
  explicit KeldChildAchData(const Json& data);  // "id,done"
  Json SaveToJson() const;

  std::string Id, Type, Pid;
  int NeedNum = 0, IsDone = 0;

  bool CheckComplete() const;  // the deed is done; the player may hand it in
  bool CheckDone() const { return IsDone == 1; }
  void SetDone() { IsDone = 1; }
  std::string GetInfo() const;
};

class KeldPlayerAchieveData : public DataSaveBase, public ITimeRefresh {
 public:
  using Child = Shared<KeldChildAchData>;
  static constexpr int ForceTaskRefreshDay = 30;
  static const Dic<std::string, int> DefaultAchieveDic;
  inline static Single<KeldPlayerAchieveData> me;

  KeldPlayerAchieveData();
  explicit KeldPlayerAchieveData(const Json& data);
  ~KeldPlayerAchieveData() override { me.Leave(this); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long) override {}

  Dic<std::string, int> AchieveDic;
  std::string CurAchieve = "a0000", NextAchieve;  // ranks; "null" is none, here and below
  Dic<std::string, Child> ChildAchieveDic;
  std::string CurArchieveTask = "null";
  std::array<std::string, 3> AchieveTaskBag{"null", "null", "null"};
  KeldTaskState CurTaskState = KeldTaskState::Read;
  int IsDone = 0;
  int ForceTaskRefreshTime = 0;

  void GetNextAchieve();
  int GetCurARchieveLv() const;
  bool CheckDone() const { return IsDone == 1; }
  bool CheckComplete() const;
  void RefreshTaskBag();
  void CheckTaskRefresh(int gameday) { RefreshTimeData(gameday); }
  int ResidueRefreshDay() const;
  void SetCurAchTask(const std::string& id);
  void RemoveCurAchTask();
  void InvestCurAchTask();
  Child GetCurAchTask() const;
  bool CheckBagHasTask() const;
  std::vector<Child> GetBagTasks() const;
  void AchieveCount(const std::string& kind, int value);
  void ChangeCurTaskState(KeldTaskState state) { CurTaskState = state; }
  void Upgrade(const std::string& rank = {});  // to the next one when none is named
  void AchieveUpgradeEffect(const std::string& rank);
  PairDataInt GetAchieveDoneAmount() const;
};

}  // namespace KeldSea
