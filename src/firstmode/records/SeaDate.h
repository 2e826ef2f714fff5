// The first mode's calendar: years of 365 days, and 240 steps at sea to a day. Only the days since the start
// are saved; the date follows from them.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/base/Callback.h"

class SeaDate {
 public:
  static constexpr std::array<int, 13> MonthDays{0, 31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
  static constexpr int DayOfFrame = 240;

  explicit SeaDate(int lastDay = 0);
  SeaDate(int day, int month, int year) : Day(day), Month(month), Year(year) {}

  void SeaDateUpdate();  // one step
  void NextDay();
  void StartDayCount(bool on) { DayCountOn = on; }
  std::string ToString() const;
  bool CheckDate(const std::string& Date) const;  // "235-11-23"

  bool DayCountOn = true;
  int DayCount = 0, GameLastDays = 0;
  int Day = 0, Month = 0, Year = 0;
  // Run in the order of subscribing: the year's first, then the month's, then the day's.
  std::vector<SimpleCallback_Int> OnDayStart, OnMonthStart, OnYearStart;

 private:
  void TurnPage_();
};
