#include "firstmode/records/SeaDate.h"

#include "config/GameConfig.h"
#include "engine/base/Number.h"

SeaDate::SeaDate(int lastDay) : GameLastDays(lastDay) {
  auto begin = Split(GameConfig::DateWorldBegin, ',');
  Year = ParseInt(begin[0]) + lastDay / 365;
  Month = ParseInt(begin[1]);
  Day = ParseInt(begin[2]);
  for (int i = 0; i < lastDay % 365; ++i) TurnPage_();
}

void SeaDate::TurnPage_() {
  if (++Day <= MonthDays.at(static_cast<size_t>(Month))) return;
  Day = 1;
  if (++Month <= 12) return;
  Month = 1;
  ++Year;
}

void SeaDate::SeaDateUpdate() {
  if (!DayCountOn || ++DayCount < DayOfFrame) return;
  DayCount = 0;
  NextDay();
}

void SeaDate::NextDay() {
  auto tell = [](std::vector<SimpleCallback_Int> subscribers, int value) {  // a copy: they may leave
    for (auto& subscriber : subscribers) RunGuarded([&] { subscriber(value); }, "the calendar");
  };
  ++GameLastDays;
  TurnPage_();
  if (Day == 1 && Month == 1) tell(OnYearStart, Year);
  if (Day == 1) tell(OnMonthStart, Month);
  tell(OnDayStart, Day);
}

std::string SeaDate::ToString() const {
  return Format("{0}年{1}月{2}日", Year, Month, Day);
}

bool SeaDate::CheckDate(const std::string& Date) const {
  return Format("{0}-{1}-{2}", Year, Month, Day) == Date;
}
