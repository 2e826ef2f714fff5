#include "game/faction/BattleTeamDispatchData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/TimeTag.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"

namespace KeldSea {

static int DaysLeft(int endDay) {
  return std::max(0, endDay - TimeTagTools::GetGameDay());
}

static float Process(int daysLeft, int days) {
  return days <= 0 ? 1 : 1 - static_cast<float>(daysLeft) / static_cast<float>(days);
}

int BattleTeamDispatchData::GetRemainDays() const {
  return DaysLeft(GetEndDay());
}
bool BattleTeamDispatchData::CheckComplete() const {
  return GetRemainDays() < 1;
}
float BattleTeamDispatchData::GetProcess() const {
  return Process(GetRemainDays(), DispatchDays);
}
std::string BattleTeamDispatchData::GetTimeStr() const {
  return ToText(GetRemainDays()) + KeldStrConfig::Day;
}

std::string BattleTeamDispatchData::ToString() const {
  return Format("{0}-{1} {2} {3}", SPort, EPort, StartDay, DispatchDays);
}

void BattleTeamDispatchData::InitFromJson(const Json& data) {
  SPort = data["sport"].AsString();
  EPort = data["eport"].AsString();
  StartDay = SavedDays(data["sday"]);
  DispatchDays = SavedDays(data["days"]);
  DispatchType = static_cast<E_DispatchType>(data["dtype"].AsInt());
}

Json BattleTeamDispatchData::SaveToJson() {
  return Json::Object({{"sport", SPort},
                       {"eport", EPort},
                       {"sday", StartDay},
                       {"days", DispatchDays},
                       {"dtype", static_cast<int>(DispatchType)}});
}

int BattleTeamSiegeData::GetRemainDays() const {
  return DaysLeft(StartDay + SiegeUseDays);
}
bool BattleTeamSiegeData::CheckComplete() const {
  return GetRemainDays() < 1;
}
float BattleTeamSiegeData::GetProcess() const {
  return Process(GetRemainDays(), SiegeUseDays);
}

void BattleTeamSiegeData::InitFromJson(const Json& data) {
  Port = data["port"].AsString();
  StartDay = SavedDays(data["sday"]);
}

Json BattleTeamSiegeData::SaveToJson() {
  return Json::Object({{"port", Port}, {"sday", StartDay}});
}

}  // namespace KeldSea
