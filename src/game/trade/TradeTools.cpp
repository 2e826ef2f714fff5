/*
 * Applies the rules that need more than one record: a caravan together with its ships, captain,
 * port or fleet. TradeTeamData changes only its own slots and captain id, so the functions here
 * also mark the ships and sailors as busy or free. Questions about where caravans are go through
 * Ends, which turns the state into a pair of ports. The lists returned are filtered copies, so the
 * fleet's slots aren't touched.
 */
#include "game/trade/TradeTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {

using Teams = std::vector<TradeTools::Team>;

static Teams WorkingTeams() {
  return TradeFleetData::me->GetWorkTradeFleets();
}

// --- How many

int TradeTools::GetTradeTeamUnlockLv(int n) {
  if (n > KeldConfig::MaxTradeTeamCount) {
    LogFault("超出最大商船队数量：" + ToText(n));
    return -1;
  }
  auto& levels = KeldConfig::KXBuildingInfoCfg["kxb_001"];
  int highest = static_cast<int>(levels.Count());
  // The first level that opens enough caravans wins. If levels 1 to 3 allow 1, 1 and 2, then n = 2
  // gives 3. Levels must be numbered from "1" without gaps; when none is enough, the highest is
  // returned.
  for (int level = 1; level <= highest; ++level)
    if (levels[ToText(level)].Int("tfleet") >= n) return level;
  return highest;
}

bool TradeTools::CheckTradeTeamWorkable(const TradeTeamData& team) {
  return !team.CapId.empty() && team.GetShipCount() != 0;
}

int TradeTools::GetWorkableTeamCount() {
  auto teams = WorkingTeams();
  return static_cast<int>(
      std::count_if(teams.begin(), teams.end(), [](auto& team) { return CheckTradeTeamWorkable(*team); }));
}

// Walks the slots themselves, empty ones included, because a position in WorkingTeams would not be
// the slot index.
int TradeTools::GetTradeTeamPos(const TradeTeamData& team) {
  auto& teams = TradeFleetData::me->TradeTeams;
  for (size_t i = 0; i < teams.size(); ++i)
    if (teams[i].get() == &team) return static_cast<int>(i);
  LogFault("商船队不在列表中：" + team.CapId);
  return -1;
}

// --- Ports

static KeldPortData& Port(const std::string& id) {
  auto port = KeldWorldData::me->GetPortData(id);
  // An unknown port throws, so callers can use the reference without a test.
  if (!port) throw ParseError("no port \"" + id + '"');
  return *port;
}

bool TradeTools::CheckTradePortSafe(const std::string& port) {
  return !KeldFactionTools::CheckPlayerEnemyPort(port) && Port(port).WarState != PortWarState::Besieged;
}

bool TradeTools::CheckPortTradeConditon(const std::string& port) {
  auto& data = Port(port);
  if (!CheckTradePortSafe(port) || !data.CheckVisited()) return false;
  // A port that is built up is judged by its friendship, any but Enemy being accepted. One that
  // isn't must have been fully explored instead.
  return data.CheckBuildComplete() ? data.GetFriend() != FactionFriend::Enemy : data.CheckExploreComplete();
}

// A port serves one buying run at a time, which is why TradeFleetData can look a run up by its
// buying port alone.
bool TradeTools::CheckPortSetTrade(const std::string& port) {
  return CheckPortTradeConditon(port) && !TradeFleetData::me->CheckTradeLine(port);
}

bool TradeTools::CanPortStayTrade(const std::string& port) {
  return KeldGameUtils::IsMyForcePort(port);
}

bool TradeTools::CheckPortDispatch(const std::string& port, const TradeTeamData& team) {
  return port != team.HomePort && KeldGameUtils::IsMyForcePort(port);
}

// --- Ships and captain

static void SetWorking(int shipKey, bool on) {
  // Key 0 means no ship and is passed over, so results of SetShip and RemoveShip can be handed in
  // directly.
  auto ship = shipKey != 0 ? KeldPlayerGameData::Me->GetShip(shipKey) : nullptr;
  if (ship) on ? ship->SetWorking() : ship->CancelWorking();
}

void TradeTools::TeamSetShip(TradeTeamData& team, int slot, int shipKey) {
  // SetShip returns 0 when two ships of the same caravan change places, so neither is released;
  // both are still in use.
  int leaving = team.SetShip(slot, shipKey);
  SetWorking(shipKey, true);
  SetWorking(leaving, false);
}

void TradeTools::TeamRemoveShip(TradeTeamData& team, int slot) {
  SetWorking(team.RemoveShip(slot), false);
}

void TradeTools::TeamRemoveCap(TradeTeamData& team) {
  if (team.CapId.empty()) return;
  // The sailor is found through the captain's id, so he must be freed before the id is cleared.
  // The id is cleared even if the player no longer has him.
  if (auto sailor = KeldPlayerGameData::Me->GetMySailorData(team.CapId)) sailor->CancelOccupy();
  team.SetCap("");
}

void TradeTools::TeamSetCap(TradeTeamData& team, const std::string& capId) {
  // Releasing comes first. If the same captain is set again, he is freed and then occupied; the
  // other way round he would end up free.
  TeamRemoveCap(team);
  if (capId.empty()) return;
  if (auto sailor = KeldPlayerGameData::Me->GetMySailorData(capId))
    sailor->SetOccupy(std::make_shared<SailorAllotData>(SailorAllotType::TradeFleet));
  team.SetCap(capId);
}

void TradeTools::TradeTeamDisslove(TradeTeamData& team) {
  TeamRemoveCap(team);
  for (int slot : team.GetShipsPos()) TeamRemoveShip(team, slot);  // or nobody could use them again
  // Must come last: emptying the slot may destroy the caravan that `team` refers to. The loop
  // above runs over a copied list of slots, so removing ships doesn't disturb it.
  TradeFleetData::me->RemoveTradeTeam(team);
}

// --- Where they are

static std::string MapOf(const std::string& port) {
  return KeldGameUtils::GetPortMapId(port);
}

Teams TradeTools::GetTradeTeamInPort(const std::string& port) {
  auto teams = WorkingTeams();
  // LocationPort is empty during a trip, so a travelling caravan is in no port until a refresh
  // sees it arrive.
  std::erase_if(teams, [&](auto& team) { return team->LocationPort != port; });
  return teams;
}

// The ends of the trip or run that the caravan is on; empty at home and on the way back.
static std::vector<std::string> Ends(const TradeTeamData& team) {
  // A result that isn't empty has exactly two ports, so callers may read both. The trip and the
  // run are used untested here, as the states promise them.
  if (team.TeamState == TradeTeamState::DispatchStaty)
    return {team.DispatchData->SPort, team.DispatchData->EPort};
  if (team.TeamState == TradeTeamState::DispatchTrade)
    return {team.TradeLine->BuyPort, team.TradeLine->SellPort};
  return {};
}

// A run between two maps is listed in both. A caravan at home or on its way back counts for the
// map of its home port, and one without ships for none.
Teams TradeTools::GetTradeTeamInMap(const std::string& mapId) {
  auto teams = WorkingTeams();
  std::erase_if(teams, [&](auto& team) {
    auto ports = Ends(*team);
    if (ports.empty()) ports = {team->HomePort};
    return team->GetShipCount() == 0 ||
           std::none_of(ports.begin(), ports.end(), [&](auto& p) { return MapOf(p) == mapId; });
  });
  return teams;
}

// Keeps only caravans whose two ends lie on different maps; a trip within one map doesn't show in
// the world.
Teams TradeTools::GetTradeTeamInWorld() {
  auto teams = WorkingTeams();
  std::erase_if(teams, [](auto& team) {
    auto ports = Ends(*team);
    return team->GetShipCount() == 0 || ports.empty() || MapOf(ports[0]) == MapOf(ports[1]);
  });
  return teams;
}

// The way back doesn't count, though the caravan has a trip then, because Ends gives nothing for
// it.
bool TradeTools::CheckTeamOnTheWay(const TradeTeamData& team) {
  return !Ends(team).empty();
}

std::string TradeTools::GetTeamStartPort(const TradeTeamData& team) {
  auto ports = Ends(team);
  if (ports.empty()) tLog::LogError("当前未非派遣状态");
  return ports.empty() ? "" : ports[0];
}

std::string TradeTools::GetTeamEndPort(const TradeTeamData& team) {
  auto ports = Ends(team);
  if (ports.empty()) tLog::LogError("当前为非派遣状态");
  return ports.empty() ? "" : ports[1];
}

}  // namespace KeldSea
