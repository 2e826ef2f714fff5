/*
 * Answers what a war fleet's trip needs to know: how long it takes, what its two ends are called
 * and where they lie, and whether the fleet can still act on arrival. Durations start from the
 * distance between two seas on the map and are shortened by the captains aboard. A trip's target
 * key is read as a port or a sea event according to its DispatchType. KeldBattleTeamData asks the
 * arrival checks once a trip's days are over, because a port or event can change while the fleet
 * sails.
 */
#include <algorithm>
#include <cmath>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

// Straight-line distance from the map offset: an offset of 3 and 4 gives 5.
float KeldBattleFleetTools::GetBattleDis(const std::string& sea0, const std::string& sea1) {
  GridPos way = KeldGameUtils::GetMapCoordDis(sea0, sea1);
  return std::sqrt(static_cast<float>(way.x * way.x + way.y * way.y));
}

// Even a trip within one sea takes 8 days, and distance 5 takes 5 * 5 + 8 = 33.
int KeldBattleFleetTools::GetDispatchDaysByDis(float dis) {
  return RoundToInt(dis * 5 + 8);
}

// Computer fleets get the plain duration, with neither the captains' reduction nor the
// MinDispatchDay floor.
int KeldBattleFleetTools::GetAIDispatchDays(const std::string& sport, const std::string& eport) {
  return GetDispatchDaysByDis(
      GetBattleDis(KeldGameUtils::GetPortMapId(sport), KeldGameUtils::GetPortMapId(eport)));
}

// The floor comes after the reduction, so strong captains can't bring a trip below MinDispatchDay.
// A 33-day way with 6 days saved takes 27, unless the floor is higher.
int KeldBattleFleetTools::TeamDays_(const KeldBattleTeamData& team, const std::string& sport,
                                    const std::string& sea) {
  int days = GetDispatchDaysByDis(GetBattleDis(KeldGameUtils::GetPortMapId(sport), sea));
  return std::max(MinDispatchDay, days - GetBattleTeamTimeReduce(team));
}

int KeldBattleFleetTools::GetDispatchDays(const KeldBattleTeamData& team, const std::string& sport,
                                          const std::string& eport) {
  return TeamDays_(team, sport, KeldGameUtils::GetPortMapId(eport));
}

int KeldBattleFleetTools::GetEventDispatchDays(const KeldBattleTeamData& team, const std::string& sport,
                                               const std::string& eventKey) {
  auto event = KeldSeaEventsTools::GetEventDataByMapIdx(eventKey);
  return TeamDays_(team, sport, event ? event->GetMapId() : "");
}

// Captains add up here: two who save 2 and 3 days save 5 together, where GetBattleTeamHostReduce
// would count 3.
int KeldBattleFleetTools::GetBattleTeamTimeReduce(const KeldBattleTeamData& team) {
  int days = 0;
  for (auto& cap : team.GetCaps()) days += KeldAbilityCalculator::GetBattleTimeReduce(cap);
  tLog::Log("战舰队派遣时间缩短：" + ToText(days), "", 3);
  return days;
}

// The best of them counts.
int KeldBattleFleetTools::GetBattleTeamHostReduce(const KeldBattleTeamData& team) {
  int days = 0;
  for (auto& cap : team.GetCaps()) days = std::max(days, KeldAbilityCalculator::GetBattleHostTimeReduce(cap));
  return days;
}

// Half of the days that it has been under way.
Shared<BattleTeamDispatchData> KeldBattleFleetTools::GetBackData(const BattleTeamDispatchData& trip) {
  // With 13 of 33 days left, 20 are travelled and the way back takes 10; a fleet recalled on its
  // first day still needs 1. The ends are swapped and the type is always a port, so after a sea
  // event SPort holds the event's key.
  int travelled = trip.DispatchDays - trip.GetRemainDays();
  return std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, trip.EPort, trip.SPort,
                                                  TimeTagTools::GetGameDay(), std::max(1, travelled / 2));
}

// --- Both ends of a trip. A start beyond the sea has neither name nor place.

static std::string SeaOf(const std::string& port) {
  auto* row = KeldConfig::KXPortCfg.Find(port);
  return row ? row->Str("map") : "";
}
static std::string PortNameOrNone(const std::string& port) {
  auto data = KeldWorldData::me->GetPortData(port);
  return data ? data->Name : "";
}
static Vector2 PosOf(const std::string& port) {
  auto data = KeldWorldData::me->GetPortData(port);
  return data ? data->Pos : Vector2{};
}

// What the target is: a port or a sea event.
template <class OfPort, class OfEvent>
static auto OfTarget(const BattleTeamDispatchData& trip, OfPort ofPort, OfEvent ofEvent)
    -> decltype(ofPort("")) {
  // The return type is that of ofPort, so what ofEvent gives must convert to it. A wrong type or
  // an event that can't be found yields that type's empty value.
  if (trip.DispatchType == E_DispatchType::DispatchPort) return ofPort(trip.EPort);
  if (trip.DispatchType != E_DispatchType::DispatchSeaEvent) {
    tLog::LogError("错误的派遣类型");
    return {};
  }
  auto event = KeldSeaEventsTools::GetEventDataByMapIdx(trip.EPort);
  if (!event) return {};
  return ofEvent(*event);
}

std::string KeldBattleFleetTools::GetStartPosMapId(const BattleTeamDispatchData& trip) {
  return SeaOf(trip.SPort);
}
std::string KeldBattleFleetTools::GetStartPosName(const BattleTeamDispatchData& trip) {
  return PortNameOrNone(trip.SPort);
}
Vector2 KeldBattleFleetTools::GetStartPosMapPos(const BattleTeamDispatchData& trip) {
  return PosOf(trip.SPort);
}

std::string KeldBattleFleetTools::GetEndPosMapId(const BattleTeamDispatchData& trip) {
  return OfTarget(trip, SeaOf, [](auto& event) { return event.GetMapId(); });
}
std::string KeldBattleFleetTools::GetEndPosName(const BattleTeamDispatchData& trip) {
  return OfTarget(trip, PortNameOrNone,
                  [](auto& event) { return KeldSeaEventsTools::GetEventName(event.ID); });
}
Vector2 KeldBattleFleetTools::GetEndPosMapPos(const BattleTeamDispatchData& trip) {
  return OfTarget(trip, PosOf, [](auto& event) { return event.Pos; });
}

// --- On arrival

bool KeldBattleFleetTools::CanBattleTeamGoHome(const KeldBattleTeamData& team) {
  return CanPortStay(team.HomePort);
}
// Also decides whether a home port still counts as home, so losing the port to another force
// affects both a transfer and a return.
bool KeldBattleFleetTools::CanPortStay(const std::string& port) {
  return KeldGameUtils::IsMyForcePort(port);
}

bool KeldBattleFleetTools::CanPortBattle(const std::string& port) {
  auto data = KeldWorldData::me->GetPortData(port);
  return data && KeldFactionTools::CheckNpcFaction(data->Nation) && !data->CheckDisorder();
}

// Also one that has joined the player since the fleet was sent.
bool KeldBattleFleetTools::CanPortProtect(const std::string& port) {
  auto data = KeldWorldData::me->GetPortData(port);
  return data && !KeldFactionTools::CheckPlayerEnemyPort(*data);
}

// Asked again on each day the fleet waits at the event, so this turning false is what sends it
// back.
bool KeldBattleFleetTools::CanKXEventBattle(const std::string& eventKey) {
  auto event = KeldSeaEventsTools::GetEventDataByMapIdx(eventKey);
  return event && event->ID == KeldConfig::SailEvent_StormIsland && !event->CheckIsDone();
}

}  // namespace KeldSea
