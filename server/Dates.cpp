#include "Dates.h"

#include <chrono>
#include <ctime>
#include <vector>

#include "engine/base/Number.h"

std::string DateNow() {
  return DateAt(std::time(nullptr) + 8 * 3600);
}

std::string DateAt(long long seconds) {
  const std::time_t time = seconds;
  std::tm t{};
  gmtime_r(&time, &t);
  return Format("{0}-{1}-{2}-{3}-{4}-{5}", t.tm_year + 1900, t.tm_mon + 1, t.tm_mday, t.tm_hour, t.tm_min,
                t.tm_sec);
}

long long SecondsOf(const std::string& date) {
  std::vector<int> part;
  for (auto& piece : Split(date, '-')) part.push_back(ParseInt(piece));
  if (part.size() != 6) throw ParseError("not a date: " + date);
  using namespace std::chrono;
  year_month_day day{year(part[0]), month(static_cast<unsigned>(part[1])),
                     std::chrono::day(static_cast<unsigned>(part[2]))};
  if (!day.ok()) throw ParseError("not a date: " + date);
  return sys_days(day).time_since_epoch().count() * 86400LL + part[3] * 3600 + part[4] * 60 + part[5];
}

long long SecondsBetween(const std::string& from, const std::string& to) {
  return SecondsOf(to) - SecondsOf(from);
}
