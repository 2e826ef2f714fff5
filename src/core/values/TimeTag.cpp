#include "core/values/TimeTag.h"

#include <algorithm>

#include "core/values/TimeTagTools.h"

namespace KeldSea {

int SavedDays(const Json& saved) {
  constexpr int Most = 100'000'000;
  const int days = saved.AsInt();
  if (days < -Most || days > Most) throw ParseError("not a day of any game: " + saved.AsString());
  return days;
}

void DayProcessData::InitFromJson(const Json& data) {
  StartDay = SavedDays(data["sday"]);
  UseDays = SavedDays(data["use"]);
}

Json DayProcessData::SaveToJson() {
  return Json::Object({{"sday", StartDay}, {"use", UseDays}});
}

bool DayProcessData::CheckComplete() const {
  return StartDay + UseDays - TimeTagTools::GetGameDay() < 1;
}

int DayProcessData::GetRemainDays() const {
  return std::max(0, StartDay + UseDays - TimeTagTools::GetGameDay());
}

float DayProcessData::GetProcess() const {
  return 1 - static_cast<float>(GetRemainDays()) / static_cast<float>(UseDays);
}

void DayProcessData::UpdateSDay() {
  StartDay = TimeTagTools::GetGameDay();
}

}  // namespace KeldSea
