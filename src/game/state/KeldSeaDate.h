// The game calendar. It keeps two clocks: the game day (15 seconds of fixed-step time, counted only where the
// sea, port and village loops ask for it) and the server clock's second, read about once a second in every
// scene. Each change goes to those who registered: records through the save root, then screens and scene
// mains.
#pragma once

#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Callback.h"
#include "engine/base/Single.h"

namespace KeldSea {

struct HMDDate {
  int Day = 0, Month = 0, Year = 0;

  std::string ToString() const;                   // 300年1月6日
  bool CheckDate(const std::string& date) const;  // "300-1-6"
};

class KeldSeaDate : public DataSaveBase, public Held {
 public:
  static constexpr int DayLong = 15;  // seconds a game day
  static const int MonthDays[13];     // by number; every year has 365 days

  inline static Single<KeldSeaDate> Me;
  Single<KeldSeaDate>::Seat Seat_{Me, this};

  explicit KeldSeaDate(int lastDay);
  explicit KeldSeaDate(const Json& data);
  ~KeldSeaDate() override;

  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  std::string ToString() const { return HMD.ToString(); }

  long long TimeTag = 0;  // the server clock's second
  bool DayCountOn = true;
  int GameLastDays = 0;  // day 0 is 300-1-6
  HMDDate HMD;

  static void GetHMD(int curday, HMDDate& hmd);
  void NextDay();
  void JumpDays(int days);
  void JumpToDay(int targetDay);
  int GetTargetDay(int days) const { return GameLastDays + days; }
  bool GameDayUpdate();  // one step of the day clock
  void SeaDateUpdate();  // the calendar loop, every fixed step
  void TimeTagUpdate();
  void UpdateClock();
  void StartDayCount(bool on) { DayCountOn = on; }

  int GetMonthRemainDays() const;  // today counts, here and below
  int GetSeasonRemainDays() const;
  int GetHalfYearRemainDays() const;

  // One entry per callback; a change while they run takes effect the next time.
  bool RegisterRefreshDataCb(const SimpleCallback_Int& callback);
  bool RegisterRefreshDataCb_Real(const SimpleCallback_Long& callback);
  bool RegisterRefreshCb(const SimpleCallback& callback);
  bool RegisterRefreshCb_Real(const SimpleCallback& callback);
  bool UnRegisterRefreshDataCb(const SimpleCallback_Int& callback);
  bool UnRegisterRefreshDataCb_Real(const SimpleCallback_Long& callback);
  bool UnRegisterRefreshCb(const SimpleCallback& callback);
  bool UnRegisterRefreshCb_Real(const SimpleCallback& callback);
  void CallbackInvoke();
  void CallbackInvoke_Real();

 private:
  void Init_(int lastDay);

  float DayTimer_ = 0, TimeTagTimer_ = 0;
  std::vector<SimpleCallback_Int> OnDataRefresh_;
  std::vector<SimpleCallback> AfterDataRefresh_, AfterDataRefresh_Real_;
  std::vector<SimpleCallback_Long> OnDataRefresh_Real_;
};

}  // namespace KeldSea
