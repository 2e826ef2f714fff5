/*
 * Keeps the caravans in a fixed row of slots and answers questions about all of them at once. An
 * emptied slot stays in the row as a null pointer, because saved runs refer to their caravan by
 * slot index. Work on the whole fleet goes through GetWorkTradeFleets, which leaves the empty
 * slots out, while access by position uses TradeTeams itself. Both constructors set the shared
 * pointer `me`, through which TradeTools reaches the fleet.
 */
#include "game/trade/TradeFleetData.h"

#include <algorithm>

#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {

TradeFleetData::TradeFleetData() {
  MaxTradeCount = KeldGameUtils::TradeFleetMaxCount();
  SetTradeLineCount(MaxTradeCount);
  me = this;
}

TradeFleetData::TradeFleetData(const Json& data) {
  TradeFleetData::InitFromJson(data);
  me = this;
}

void TradeFleetData::InitFromJson(const Json& data) {
  // The check comes before clear(), so a save without the array throws and leaves the present
  // slots as they were.
  if (!data["tradeteams"].IsArray()) throw ParseError("\"tradeteams\" is missing");
  TradeTeams.clear();
  for (auto& team : data["tradeteams"].Items())
    TradeTeams.push_back(team == Json("null") ? nullptr : std::make_shared<TradeTeamData>(team));
  MaxTradeCount = KeldGameUtils::TradeFleetMaxCount();
}

Json TradeFleetData::SaveToJson() {
  Json teams = Json::Array();
  // Empty slots are written too. If they were skipped, later caravans would move to lower indexes
  // on loading.
  for (auto& team : TradeTeams) teams.Add(team ? team->SaveToJson() : Json("null"));
  return Json::Object({{"tradeteams", std::move(teams)}});
}

void TradeFleetData::RefreshRealTimeData(long long timeTag) {
  for (auto& team : GetWorkTradeFleets()) team->RefreshRealTimeData(timeTag);
}

// --- Slots

void TradeFleetData::SetTradeLineCount(int count) {
  // An equal count has to pass: the constructor calls this with MaxTradeCount already set, and the
  // resize below then creates the slots. Growing from 2 to 4 keeps the first two caravans and adds
  // two empty slots.
  if (count < MaxTradeCount) return tLog::LogError("不可减少数量");
  MaxTradeCount = count;
  TradeTeams.resize(count);
}

void TradeFleetData::SetTeamMaxShipCount(int n) {
  for (auto& team : GetWorkTradeFleets()) team->SetMaxShipCount(n);
}

// Null has two meanings: a bad index, which is logged, or a slot that is simply empty.
TradeFleetData::Team TradeFleetData::GetTradeTeam(int idx) const {
  if (idx >= 0 && idx < static_cast<int>(TradeTeams.size())) return TradeTeams[idx];
  tLog::LogError("获取商队位置错误：" + ToText(idx));
  return nullptr;
}

bool TradeFleetData::SetTradeTeam(int pos, Team team) {
  if (pos < 0 || pos >= static_cast<int>(TradeTeams.size())) {
    LogFault("位置不正确:" + ToText(pos));
    return false;
  }
  TradeTeams[pos] = std::move(team);
  return true;
}

void TradeFleetData::RemoveTradeTeam(const TradeTeamData& team) {
  // The search compares addresses, so a copy of a caravan is not found. Clearing the slot may
  // destroy the caravan, and the caller's reference must not be used afterwards.
  auto it = std::find_if(TradeTeams.begin(), TradeTeams.end(), [&](auto& t) { return t.get() == &team; });
  if (it == TradeTeams.end()) return LogFault("该商船队不存在：" + team.CapId);
  it->reset();
}

std::vector<TradeFleetData::Team> TradeFleetData::GetWorkTradeFleets() const {
  // The copy shares the caravans but not the row, so slots may be emptied while a caller loops
  // over it. Positions differ from slots: with slots A, none, B the result is A, B, and B stands
  // at 1 instead of 2.
  auto teams = TradeTeams;
  std::erase(teams, nullptr);
  return teams;
}

// --- Runs, ships and size

static TradeFleetData::Team Buyer(const TradeFleetData& fleet, const std::string& port) {
  for (auto& team : fleet.GetWorkTradeFleets())
    if (team->TeamState == TradeTeamState::DispatchTrade && team->TradeLine &&
        team->TradeLine->BuyPort == port)
      return team;
  return nullptr;
}

bool TradeFleetData::CheckTradeLine(const std::string& port) const {
  return Buyer(*this, port) != nullptr;
}

Shared<TradeLineData> TradeFleetData::GetTradeLine(const std::string& buyPort) const {
  if (auto team = Buyer(*this, buyPort)) return team->TradeLine;
  tLog::LogError("该港口不存在商队");
  return nullptr;
}

std::vector<Shared<TradeLineData>> TradeFleetData::GetAllTradeLine() const {
  LogFault("根据商船队判断");
  return {};
}

std::vector<Shared<KeldShipData>> TradeFleetData::GetTradeShips() const {
  std::vector<Shared<KeldShipData>> ships;
  for (auto& team : GetWorkTradeFleets())
    for (auto& ship : team->GetShips()) ships.push_back(ship);
  return ships;
}

// Keys come straight from the slots, whereas GetTradeShips skips a key whose ship can't be found,
// so the two lists may differ in length.
std::vector<int> TradeFleetData::GetTeamShipKeys() const {
  std::vector<int> keys;
  for (auto& team : GetWorkTradeFleets())
    for (int key : team->GetShipKeys()) keys.push_back(key);
  return keys;
}

// With four slots, three caravans and one of them without ships, the result is 2 and 4.
PairDataInt TradeFleetData::GetFleetScale() const {
  auto teams = GetWorkTradeFleets();
  auto sailing =
      std::count_if(teams.begin(), teams.end(), [](auto& team) { return team->GetShipCount() > 0; });
  return {static_cast<int>(sailing), MaxTradeCount};
}

void TradeFleetData::RefreshData() {
  for (auto& team : GetWorkTradeFleets()) team->RefreshData();
}

}  // namespace KeldSea
