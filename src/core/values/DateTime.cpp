#include "core/values/DateTime.h"

#include <chrono>

using namespace std::chrono;

static constexpr long long TicksPerDay = 86400 * DateTime::TicksPerSecond;
static constexpr int EpochDay = static_cast<int>(DateTime::UnixEpoch / TicksPerDay);

static year_month_day DateOf(long long ticks) {
  return sys_days(days(static_cast<int>(ticks / TicksPerDay) - EpochDay));
}

DateTime::DateTime(int y, int m, int d, int hour, int minute, int second) {
  long long day = sys_days(year(y) / m / d).time_since_epoch().count() + EpochDay;
  Ticks = day * TicksPerDay + (hour * 3600LL + minute * 60 + second) * TicksPerSecond;
}

int DateTime::Year() const {
  return static_cast<int>(DateOf(Ticks).year());
}
int DateTime::Month() const {
  return static_cast<int>(static_cast<unsigned>(DateOf(Ticks).month()));
}
int DateTime::Day() const {
  return static_cast<int>(static_cast<unsigned>(DateOf(Ticks).day()));
}
