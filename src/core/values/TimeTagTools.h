// Reads the calendar and the server clock, and counts the periods that have passed since a stored tag.
#pragma once

#include <string>

#include "core/values/DateTime.h"

namespace KeldSea {

class TimeTagTools {
 public:
  // The real time of all rules: the device's clock until the server clock takes its place.
  static inline DateTime (*Clock)() = nullptr;

  // The calendar.
  static int GetGameDay();
  static std::string GetTargetDate(int addDay);  // 300年1月6日
  static int GetDTime();
  static std::string GetMDTime();           // month,day
  static std::string GetYMDTime();          // year,month,day
  static std::string GetYMDTime_History();  // year-month-day
  static int GetGameYear();
  static int GetGameMonth();  // running numbers, as the next two
  static int GetGameSeason();
  static int GetGameHalfYear();
  static int GetSeasonOfYear();  // 1 from March to May, 4 from December to February
  static int GetMonthRemainDays();
  static int GetSeasonRemainDays();
  static int GetHalfYearRemainDays();
  static long long GetTimeTag();  // the clock's second that the calendar saw last

  // Whole periods of `gap` seconds since myTag, which moves on by as many and keeps the rest.
  static long long GetTimeTagCount(int gap, long long& myTag);
  // Multiples of `gap` seconds passed since myTag, which becomes now.
  static long long GetIntTimeTagCount(int gap, long long& myTag);
  // Seconds to the next multiple; a whole gap when now is one.
  static long long GetIntPointTimeRemain(long long timeGap);

  static long long GetCenterTime_Second();
  static long long GetDate_Second(DateTime date) {
    return (date.Ticks - DateTime::UnixEpoch) / DateTime::TicksPerSecond;
  }
  static DateTime TimeTagToDateTime(long long timeTag) {
    return DateTime(timeTag * DateTime::TicksPerSecond + DateTime::UnixEpoch);
  }
};

}  // namespace KeldSea
