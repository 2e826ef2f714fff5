// A date with its time of day, without a time zone, counted in ticks of 100 ns since 0001-01-01.
#pragma once

#include <compare>

struct DateTime {
  static constexpr long long TicksPerSecond = 10000000, UnixEpoch = 621355968000000000;

  long long Ticks = 0;

  DateTime() = default;
  explicit constexpr DateTime(long long ticks) : Ticks(ticks) {}
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

  int Year() const;
  int Month() const;
  int Day() const;
  int Hour() const { return static_cast<int>(Ticks / (3600 * TicksPerSecond) % 24); }
  int Minute() const { return static_cast<int>(Ticks / (60 * TicksPerSecond) % 60); }
  int Second() const { return static_cast<int>(Ticks / TicksPerSecond % 60); }
  DateTime AddSeconds(long long seconds) const { return DateTime(Ticks + seconds * TicksPerSecond); }

  friend auto operator<=>(const DateTime&, const DateTime&) = default;
};
