// What must hold before a task's event counts.
#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/port/BuildingDataBase.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldTaskObjBase.h"
#include "game/trade/TradeFleetData.h"

namespace KeldSea {

using Ports = std::vector<Shared<KeldPortData>>;

// The cast brings the count to int, the type the row's numbers have, so that the comparisons below
// stay signed.
static int CountHeldBy(const Ports& ports, const std::string& nation) {
  return static_cast<int>(
      std::count_if(ports.begin(), ports.end(), [&](auto& port) { return port->Nation == nation; }));
}

static int MineOf(const Ports& ports) {
  return CountHeldBy(ports, KeldForceData::Me->Nation);
}

// Nothing when there is no such area or sea.
static std::optional<Ports> AreaPorts(const std::string& areaId) {
  // Asked before Get, so an unknown area comes back as nothing and not as an empty list. The
  // difference matters: every check below fails on nothing, but no ports at all can satisfy "all
  // of them" or "none of theirs".
  if (!KeldWorldData::me->AreaMapsDic.Has(areaId)) return {};
  return KeldWorldData::me->AreaPortsDic.Get(areaId);
}

// Follows the same rule as AreaPorts: an unknown sea gives nothing, a known one a copy of its port
// list.
static std::optional<Ports> SeaPorts(const std::string& seaId) {
  auto sea = KeldWorldData::me->GetSeaById(seaId);
  return sea ? std::optional(sea->AreaPorts) : std::nullopt;
}

// All conditions must hold, and the first that fails ends the check: "1,6601,500;2,3" needs both
// the gold and the three ships. An empty text or "0" sets no condition, but the default one is
// asked even then.
bool KeldTaskObjBase::CheckConditions() {
  if (!CheckDefaultCondition()) return false;
  std::string conditions = GetConditions();
  if (conditions.empty() || conditions == "0") return true;
  auto all = Split(conditions, ';');
  return std::all_of(all.begin(), all.end(), [&](auto& condition) { return CheckCondition(condition); });
}

// Without a ship in the fleet no event counts for the task, whatever its row says.
bool KeldTaskObjBase::CheckDefaultCondition() {
  return !KeldPlayerGameData::Me->FleetData->IsEmpty();
}

bool KeldTaskObjBase::CheckCondition(Text condition) {
  auto fields = Split(condition, ',');
  // Fields the row leaves out read as empty text, so no case has to check the length first.
  auto text = [&](size_t at) -> std::string { return at < fields.size() ? fields[at] : ""; };
  auto number = [&](size_t at) { return ParseInt(text(at)); };
  // "7,a02" has two fields and asks for all ports of the area; "7,a02,3" asks for at least three.
  // The same holds for seas.
  bool isAll = fields.size() == 2;  // of the ports, instead of a count
  switch (static_cast<TaskCondionType>(number(0))) {
    case TaskCondionType::HaveMats:
      return CheckCondionMats(text(1), number(2));
    case TaskCondionType::ExploreFleet:
      return CheckExploreFleetCount(number(1));
    case TaskCondionType::AreaPirate:
      return CheckAreaPirateEmpty(text(1));
    case TaskCondionType::PortCondion:
      return CheckPortCondtion(text(1), text(2));
    case TaskCondionType::TradeFleet:
      return CheckTradeFleetCount(number(1));
    case TaskCondionType::BuildingLv:
      return CheckBuildingLv(text(1), number(2));
    case TaskCondionType::AreaNationPort:
      return isAll ? CheckAreaAllNationPort(text(1)) : CheckAreaNationPort(text(1), number(2));
    case TaskCondionType::NationLoss:
      return CheckNatoinLoss(text(1));
    case TaskCondionType::SeaNationPort:
      return isAll ? CheckSeaAllNationPort(text(1)) : CheckSeaNationPort(text(1), number(2));
    case TaskCondionType::AIFaction:
      return CheckAIFaction(text(1), text(2));
    case TaskCondionType::AIFactionNotInArea:
      return CheckAIFactionNotInArea(text(1), text(2));
    case TaskCondionType::Date:
      return CheckTriggerDate(text(1), number(2));
  }
  // Reached only by a type without a case above. False keeps the task from completing on a
  // condition nobody has checked.
  tLog::LogError("未处理该情况：" + fields[0]);
  return false;
}

bool KeldTaskObjBase::CheckCondionMats(Text matId, int count) {
  // CheckMat is given the amount as a change, so a need of 500 is asked as a loss of 500.
  return KeldGameUtils::CheckMat(matId, -count);
}

bool KeldTaskObjBase::CheckExploreFleetCount(int count) {
  return KeldPlayerGameData::Me->FleetData->GetShipOnCount() >= count;
}

bool KeldTaskObjBase::CheckTradeFleetCount(int count) {
  // Without the cast, count would be converted to unsigned for the comparison, and a negative one
  // would become huge.
  return static_cast<int>(KeldPlayerGameData::Me->TradeFleet->GetWorkTradeFleets().size()) >= count;
}

bool KeldTaskObjBase::CheckNatoinLoss(Text factionId) {
  return FactionManager::me->CheckLossFaction(factionId);
}

bool KeldTaskObjBase::CheckAIFaction(Text factionId, Text mode) {
  // The mode is checked before the faction is looked up, so a wrong one is logged even if the
  // faction does not exist. After this, anything but "W" can only be "N".
  if (mode != "W" && mode != "N") {
    tLog::LogError("未处理该状态");
    return false;
  }
  auto faction = FactionManager::me->GetFactionObj(factionId);
  return faction && faction->WarState == (mode == "W" ? FactionWarState::War : FactionWarState::Normal);
}

bool KeldTaskObjBase::CheckAIFactionNotInArea(Text areaId, Text factionId) {
  auto ports = AreaPorts(areaId);
  // An unknown faction holds no ports and would pass the count of 0; the look into the config
  // table makes a mistyped id fail.
  return ports && KeldConfig::KXFactionCfg.Has(factionId) && CountHeldBy(*ports, factionId) == 0;
}

// Compares one unit for equality, not "from then on": "12,M,6" holds during the sixth month of any
// year and fails again in the seventh. To pin down a single day, a row needs one condition each
// for Y, M and D.
bool KeldTaskObjBase::CheckTriggerDate(Text unit, int value) {
  auto& today = KeldSeaDate::Me->HMD;
  if (unit == "Y") return today.Year == value;
  if (unit == "M") return today.Month == value;
  if (unit == "D") return today.Day == value;
  tLog::LogError("未处理该类型：" + unit);
  return false;
}

// Looks at the port the player is in at the moment, not at one named by the row. With no such port
// or building the answer is false; otherwise lv is the least level that will do.
bool KeldTaskObjBase::CheckBuildingLv(Text bid, int lv) {
  auto port = KeldWorldData::me->GetPortData(KeldGameUtils::GetInPortId());
  auto building = port ? port->GetBuilding(bid) : nullptr;
  return building && building->Lv >= lv;
}

// Counts ports of the player's own nation, and having more than count is fine too.
bool KeldTaskObjBase::CheckSeaNationPort(Text seaId, int count) {
  auto ports = SeaPorts(seaId);
  return ports && MineOf(*ports) >= count;
}

bool KeldTaskObjBase::CheckSeaAllNationPort(Text seaId) {
  auto ports = SeaPorts(seaId);
  // A known sea without ports passes, as 0 equals 0; an unknown one fails. CheckAreaAllNationPort
  // works the same way.
  return ports && MineOf(*ports) == static_cast<int>(ports->size());
}

bool KeldTaskObjBase::CheckAreaNationPort(Text areaId, int count) {
  auto ports = AreaPorts(areaId);
  return ports && MineOf(*ports) >= count;
}

bool KeldTaskObjBase::CheckAreaAllNationPort(Text areaId) {
  auto ports = AreaPorts(areaId);
  return ports && MineOf(*ports) == static_cast<int>(ports->size());
}

bool KeldTaskObjBase::CheckAreaPirateEmpty(Text areaId) {
  // The result of the enemy check is negated, so an unknown area could otherwise pass as one
  // without enemies; Has makes it fail.
  return KeldWorldData::me->AreaMapsDic.Has(areaId) && !KeldWorldData::me->CheckAreaHasEnemy(areaId);
}

// "F" wants the port held by the player's nation, "B" leaves the answer to the battle fleets, and
// "NP" only rules out enemy ports, so it asks for less than "F". Any other mode is logged and
// fails.
bool KeldTaskObjBase::CheckPortCondtion(Text portId, Text mode) {
  if (mode == "F") {
    auto port = KeldWorldData::me->GetPortData(portId);
    return port && port->Nation == KeldForceData::Me->Nation;
  }
  if (mode == "B") return KeldBattleFleetTools::CheckPortHaskWorkableBFleet(portId);
  if (mode == "NP") return !KeldFactionTools::CheckPlayerEnemyPort(portId);
  tLog::LogError("未处理该状态：" + mode);
  return false;
}

}  // namespace KeldSea
