// The trips of caravans: out, on a trade run, and back.
#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

// In seconds. The least time for the halved trips below, so that a short way or an early recall
// still takes a minute.
static constexpr long long ShortestReturn = 60;

// The start is stamped here, so a trip is already running when the team receives it.
static TradeTools::Trip TripFromNow(const std::string& sport, const std::string& eport, long long seconds) {
  return std::make_shared<TradeTeamDispatchData>(sport, eport, TimeTagTools::GetTimeTag(), seconds);
}

TradeTools::Team TradeTools::GetTradeTeam(int idx) {
  return TradeFleetData::me->GetTradeTeam(idx);
}

// The port must be known, belong to the player's nation and not be under siege. An unknown id
// gives false.
bool TradeTools::CanTradeTeamStayPort(const std::string& port) {
  auto data = KeldWorldData::me->GetPortData(port);
  return data && data->Nation == KeldForceData::Me->Nation && data->WarState != PortWarState::Besieged;
}

bool TradeTools::CanTradeTeamGoHome(const TradeTeamData& team) {
  return CanTradeTeamStayPort(team.HomePort);
}

// Moves a team out from its home port. It takes the full calculated time, with neither the halving
// nor the least time of GetDispatchData.
TradeTools::Trip TradeTools::GetDispatchPortData(const TradeTeamData& team, const std::string& targetPort) {
  long long time = KeldTradeCalculator::CalculatorTradeTimes(team.HomePort, targetPort, team, true);
  return TripFromNow(team.HomePort, targetPort, time);
}

TradeTools::Trip TradeTools::GetDispatchData(const TradeTeamData& team, const std::string& sport,
                                             const std::string& eport) {
  long long time = KeldTradeCalculator::CalculatorTradeTimes(sport, eport, team, false);
  // Half the calculated time: 600 seconds become 300, while 100 would become 50 and are raised to
  // 60.
  return TripFromNow(sport, eport, std::max(ShortestReturn, time / 2));
}

// Turns a trip round from where the team is now. Of a trip of 600 seconds with 200 remaining, 400
// are travelled, so the way back takes 200. A team recalled at once has travelled nothing and gets
// the least time.
TradeTools::Trip TradeTools::GetBackData(const TradeTeamDispatchData& trip) {
  long long travelled = trip.DispatchTime - trip.GetRemainTime();
  return TripFromNow(trip.EPort, trip.SPort, std::max(ShortestReturn, travelled / 2));
}

void TradeTools::TradeTeamGoMainPort(TradeTeamData& team) {
  tLog::LogRed("商船队返回主港", 3);
  // A team with no current location is taken to start from its home port.
  const std::string& start = team.LocationPort.empty() ? team.HomePort : team.LocationPort;
  // Must be worked out before SetHomePort: start may refer to the team's own HomePort, which would
  // by then name the main port.
  long long time = KeldTradeCalculator::CalculatorTradeTimes(start, KeldConfig::MainPort, team, true);
  auto trip = TripFromNow(team.LocationPort, KeldConfig::MainPort, time);
  team.SetHomePort(KeldConfig::MainPort);
  team.SetBack(trip);
}

// Ends a dispatch that has run its time. The state is tested first, as the dispatch data is read
// only for a team that is on its way; a refused call is logged and changes nothing.
void TradeTools::DispatchOver(TradeTeamData& team) {
  if (team.TeamState != TradeTeamState::DispatchStaty) return tLog::LogError("非派遣状态");
  if (!team.DispatchData->CheckComplete()) return tLog::LogError("派遣未完成");
  team.SetStay();
}

void TradeTools::CancelDiaspatch(TradeTeamData& team) {
  if (team.TeamState != TradeTeamState::DispatchStaty)
    return tLog::LogError("该状态下不可取消派遣：" + ToText(team.TeamState));
  team.CancelDispatch();
}

// The run is completed before the team changes its state, here as in TradeBack; the two differ
// only in where the team goes next.
void TradeTools::TradeStay(TradeTeamData& team) {
  team.TradeComplete();
  team.SetStay();
}

void TradeTools::TradeBack(TradeTeamData& team) {
  team.TradeComplete();
  team.GoBack();
}

void TradeTools::AddTradeLine(TradeTeamData& team, const Trip& trip, const Line& line) {
  team.SetDispatchTrade(line, trip);
  // SetDispatchTrade returns no result, so the team's own line tells whether it was accepted. The
  // goods leave the port only after that, and a refused line costs the port nothing.
  if (team.TradeLine != line) return;  // it was not free
  if (auto port = KeldWorldData::me->GetPortData(line->BuyPort)) port->TakeOutSupport(line->Count);
}

void TradeTools::RemoveTradeLine(TradeTeamData& team) {
  team.CancelDispatchTrade();
}

}  // namespace KeldSea
