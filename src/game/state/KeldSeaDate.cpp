#include "game/state/KeldSeaDate.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/StringExtend.h"
#include "core/values/TimeTag.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"

namespace KeldSea {

const int KeldSeaDate::MonthDays[13] = {0, 31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};

std::string HMDDate::ToString() const {
  return Format("{0}年{1}月{2}日", Year, Month, Day);
}

bool HMDDate::CheckDate(const std::string& date) const {
  return Format("{0}-{1}-{2}", Year, Month, Day) == date;
}

KeldSeaDate::KeldSeaDate(int lastDay) {
  Init_(lastDay);
}

KeldSeaDate::KeldSeaDate(const Json& data) {
  InitFromJson(data);
}
KeldSeaDate::~KeldSeaDate() = default;

void KeldSeaDate::Init_(int lastDay) {
  TimeTag = TimeTagTools::GetCenterTime_Second();
  GameLastDays = lastDay;
  GetHMD(lastDay, HMD);
}

void KeldSeaDate::InitFromJson(const Json& data) {
  Init_(SavedDays(data["day"]));
}

Json KeldSeaDate::SaveToJson() {
  return Json::Object({{"day", GameLastDays}});
}

void KeldSeaDate::GetHMD(int curday, HMDDate& hmd) {
  auto begin = Split(KeldConfig::KeldWorldBeginDate, ',');
  hmd.Year = StringExtend::PInt(begin.at(0)) + curday / 365;
  hmd.Month = StringExtend::PInt(begin.at(1));
  hmd.Day = StringExtend::PInt(begin.at(2));
  for (int left = curday % 365; left > 0; --left) {
    if (++hmd.Day <= MonthDays[hmd.Month]) continue;
    hmd.Day = 1;
    if (++hmd.Month > 12) hmd.Month = 1, ++hmd.Year;
  }
}

void KeldSeaDate::NextDay() {
  JumpDays(1);
}

void KeldSeaDate::JumpDays(int days) {
  JumpToDay(GameLastDays + days);
}

void KeldSeaDate::JumpToDay(int targetDay) {
  GameLastDays = targetDay;
  GetHMD(GameLastDays, HMD);
  CallbackInvoke();
}

bool KeldSeaDate::GameDayUpdate() {
  if (!DayCountOn) return false;
  DayTimer_ += Time::Step;
  if (DayTimer_ < DayLong) return false;
  int days = static_cast<int>(DayTimer_ / DayLong);
  DayTimer_ = std::fmod(DayTimer_, static_cast<float>(DayLong));
  JumpDays(days);
  return true;
}

void KeldSeaDate::SeaDateUpdate() {
  TimeTagUpdate();
}

void KeldSeaDate::TimeTagUpdate() {
  TimeTagTimer_ += Time::UnscaledStep();
  if (TimeTagTimer_ < 1) return;
  TimeTagTimer_ -= std::floor(TimeTagTimer_);
  UpdateClock();
}

void KeldSeaDate::UpdateClock() {
  long long now = TimeTagTools::GetCenterTime_Second();
  if (now == TimeTag) return;
  TimeTag = now;
  CallbackInvoke_Real();
}

int KeldSeaDate::GetMonthRemainDays() const {
  return MonthDays[HMD.Month] - HMD.Day + 1;
}

static int DaysUntilEndOf(int lastMonth, const HMDDate& date) {
  int days = 1 - date.Day;
  for (int m = date.Month; m <= lastMonth; ++m) days += KeldSeaDate::MonthDays[m];
  return days;
}

int KeldSeaDate::GetSeasonRemainDays() const {
  return DaysUntilEndOf((HMD.Month + 2) / 3 * 3, HMD);
}

int KeldSeaDate::GetHalfYearRemainDays() const {
  return DaysUntilEndOf(HMD.Month <= 6 ? 6 : 12, HMD);
}

// --- Who is told

template <class C>
static bool Register(std::vector<C>& list, const C& callback) {
  if (std::find(list.begin(), list.end(), callback) != list.end()) {
    LogFault("重复注册：KeldSeaDate");
    return false;
  }
  list.push_back(callback);
  return true;
}

template <class C>
static bool UnRegister(std::vector<C>& list, const C& callback) {
  auto it = std::find(list.begin(), list.end(), callback);
  if (it == list.end()) {
    LogFault("没有注册过这个回调：KeldSeaDate");
    return false;
  }
  list.erase(it);
  return true;
}

// One that fails is logged and the next goes on; one whose screen has closed is skipped.
template <class C, class... A>
static void Tell(const std::vector<C>& list, A... args) {
  for (auto& callback : std::vector<C>(list))
    if (callback && !callback.Gone()) Loop::Guard([&] { callback(args...); }, "the calendar's refresh");
}

bool KeldSeaDate::RegisterRefreshDataCb(const SimpleCallback_Int& c) {
  return Register(OnDataRefresh_, c);
}
bool KeldSeaDate::RegisterRefreshDataCb_Real(const SimpleCallback_Long& c) {
  return Register(OnDataRefresh_Real_, c);
}
bool KeldSeaDate::RegisterRefreshCb(const SimpleCallback& c) {
  return Register(AfterDataRefresh_, c);
}
bool KeldSeaDate::RegisterRefreshCb_Real(const SimpleCallback& c) {
  return Register(AfterDataRefresh_Real_, c);
}
bool KeldSeaDate::UnRegisterRefreshDataCb(const SimpleCallback_Int& c) {
  return UnRegister(OnDataRefresh_, c);
}
bool KeldSeaDate::UnRegisterRefreshDataCb_Real(const SimpleCallback_Long& c) {
  return UnRegister(OnDataRefresh_Real_, c);
}
bool KeldSeaDate::UnRegisterRefreshCb(const SimpleCallback& c) {
  return UnRegister(AfterDataRefresh_, c);
}
bool KeldSeaDate::UnRegisterRefreshCb_Real(const SimpleCallback& c) {
  return UnRegister(AfterDataRefresh_Real_, c);
}

void KeldSeaDate::CallbackInvoke() {
  Tell(OnDataRefresh_, GameLastDays);
  Tell(AfterDataRefresh_);
}

void KeldSeaDate::CallbackInvoke_Real() {
  Tell(OnDataRefresh_Real_, TimeTag);
  Tell(AfterDataRefresh_Real_);
}

}  // namespace KeldSea
