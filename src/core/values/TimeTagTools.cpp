#include "core/values/TimeTagTools.h"

#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "game/state/KeldSeaDate.h"
#include "net/transport/NetMessager.h"

namespace KeldSea {

static const HMDDate& Today() {
  return KeldSeaDate::Me->HMD;
}

int TimeTagTools::GetGameDay() {
  return KeldSeaDate::Me->GameLastDays;
}

std::string TimeTagTools::GetTargetDate(int addDay) {
  HMDDate date;
  KeldSeaDate::GetHMD(GetGameDay() + addDay, date);
  return date.ToString();
}

int TimeTagTools::GetDTime() {
  return Today().Day;
}
std::string TimeTagTools::GetMDTime() {
  return Format("{0},{1}", Today().Month, Today().Day);
}
std::string TimeTagTools::GetYMDTime() {
  return Format("{0},{1},{2}", Today().Year, Today().Month, Today().Day);
}
std::string TimeTagTools::GetYMDTime_History() {
  return Format("{0}-{1}-{2}", Today().Year, Today().Month, Today().Day);
}
int TimeTagTools::GetGameYear() {
  return Today().Year;
}
int TimeTagTools::GetGameMonth() {
  return Today().Month + 12 * Today().Year;
}
int TimeTagTools::GetGameSeason() {
  return (GetGameMonth() - 1) / 3;
}
int TimeTagTools::GetGameHalfYear() {
  return (GetGameMonth() - 1) / 6;
}
int TimeTagTools::GetSeasonOfYear() {
  return Today().Month < 3 ? 4 : Today().Month / 3;
}
int TimeTagTools::GetMonthRemainDays() {
  return KeldSeaDate::Me->GetMonthRemainDays();
}
int TimeTagTools::GetSeasonRemainDays() {
  return KeldSeaDate::Me->GetSeasonRemainDays();
}
int TimeTagTools::GetHalfYearRemainDays() {
  return KeldSeaDate::Me->GetHalfYearRemainDays();
}
long long TimeTagTools::GetTimeTag() {
  return KeldSeaDate::Me->TimeTag;
}

// On test channels a tag from the future is set back to now; elsewhere nothing counts until its time comes.
static bool MendsFutureTags() {
  return NetMessager::SUB_CHANNEL == "DEV" || NetMessager::SUB_CHANNEL == "STA";
}

long long TimeTagTools::GetTimeTagCount(int gap, long long& myTag) {
  long long now = GetTimeTag();
  if (now < myTag && MendsFutureTags()) myTag = now;
  if (now <= myTag || now - myTag < gap) return 0;
  long long count = (now - myTag) / gap;
  myTag += count * gap;
  return count;
}

long long TimeTagTools::GetIntTimeTagCount(int gap, long long& myTag) {
  long long now = GetTimeTag();
  if (now < myTag) {
    if (!MendsFutureTags()) return 0;
    myTag = now;
  }
  long long count = now / gap - myTag / gap;
  if (count > 0) myTag = now;
  return count;
}

long long TimeTagTools::GetIntPointTimeRemain(long long timeGap) {
  long long now = GetTimeTag();
  return timeGap * (now / timeGap + 1) - now;
}

long long TimeTagTools::GetCenterTime_Second() {
  return GetDate_Second(Clock ? Clock() : DateTime(Time::Ticks()));
}

}  // namespace KeldSea
