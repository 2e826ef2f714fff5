#include "core/values/TimeTag.h"

#include <algorithm>

#include "core/values/TimeTagTools.h"

namespace KeldSea {

void DayProcessData::InitFromJson(const Json& data) {
  StartDay = data["sday"].AsInt();
  UseDays = data["use"].AsInt();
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
