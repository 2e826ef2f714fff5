/*
 * Moves a caravan between staying, travelling, trading and coming back, and keeps its ships in
 * numbered slots. The Set methods change the state together with the trip and the location, which
 * belong together. RefreshRealTimeData notices when a trip's time is up: an outward trip then
 * waits in its state for another call, while a way back ends by itself. Loading refuses a caravan
 * whose state lacks the trip, ship or run it needs, because TradeTools reads these without testing
 * them.
 */
#include "game/trade/TradeTeamData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/SavedId.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

std::string ToText(TradeTeamState state) {
  switch (state) {
    case TradeTeamState::Stay:
      return "Stay";
    case TradeTeamState::DispatchStaty:
      return "DispatchStaty";
    case TradeTeamState::DispatchTrade:
      return "DispatchTrade";
    case TradeTeamState::Back:
      return "Back";
  }
  // Loading casts a saved number to the enum unchecked, so a value without a name can arrive here.
  // The cast to int picks the number version of ToText, not this function again.
  return ToText(static_cast<int>(state));
}

// --- A trip

void TradeTeamDispatchData::InitFromJson(const Json& data) {
  SPort = SavedIdOrNone(data["sport"], KeldConfig::KXPortCfg);
  EPort = SavedIdOrNone(data["eport"], KeldConfig::KXPortCfg);
  StartTime = data["st"].AsLong();
  DispatchTime = data["dt"].AsLong();
}

Json TradeTeamDispatchData::SaveToJson() {
  return Json::Object({{"sport", SPort}, {"eport", EPort}, {"st", StartTime}, {"dt", DispatchTime}});
}

// Clamped at zero, because CheckComplete compares with exactly 0 and a trip may be long over when
// it is looked at.
long long TradeTeamDispatchData::GetRemainTime() const {
  return std::max(0LL, GetEndTime() - TimeTagTools::GetTimeTag());
}

// A trip of 600 seconds that began at 1000 ends at 1600. At 1450 there are 150 left, so this gives
// 1 - 150/600 = 0.75.
float TradeTeamDispatchData::GetProcess() const {
  return 1 - static_cast<float>(GetRemainTime()) / static_cast<float>(DispatchTime);
}

std::string TradeTeamDispatchData::GetTimeStr() const {
  return LongExtend::ToHMS(GetRemainTime());
}
std::string TradeTeamDispatchData::ToString() const {
  return Format("{0}-{1} {2} {3}", SPort, EPort, StartTime, DispatchTime);
}

// --- New and saved

static Dic<int, int> EmptySlots() {
  // Slots count from 1. Every slot needs an entry from the start, since SetShip refuses a slot
  // that the table doesn't have.
  Dic<int, int> slots;
  for (int slot = 1; slot <= KeldConfig::MaxFleetShipNum; ++slot) slots.Set(slot, 0);
  return slots;
}

// Only this constructor gives the caravan a home. One made with a captain's id has empty ports
// until the caller sets them.
TradeTeamData::TradeTeamData() : TradeTeamData(std::string()) {
  HomePort = LocationPort = KeldConfig::MainPort;
}

TradeTeamData::TradeTeamData(const std::string& capId)
    : MaxShipCount(KeldGameUtils::FleetShipMaxCount()), CapId(capId), TradeShipsDic(EmptySlots()) {}

template <class T>
static Shared<T> Read(const Json& data) {
  // The text "null" is what Write puts down for a missing record, so it must be read back as none.
  return data.IsNull() || data == Json("null") ? nullptr : std::make_shared<T>(data);
}

template <class T>
static Json Write(const Shared<T>& record) {
  return record ? record->SaveToJson() : Json("null");
}

static bool IsKnown(const TradeLineInfoData& run) {
  return KeldConfig::KXPortCfg.Has(run.BuyPort) && KeldConfig::KXPortCfg.Has(run.SellPort) &&
         KeldConfig::KXGoodsCfg.Has(run.Goods);
}

void TradeTeamData::InitFromJson(const Json& data) {
  MaxShipCount = KeldGameUtils::FleetShipMaxCount();
  CapId = SavedIdOrNone(data["cap"], KeldConfig::KXSailorCfg);
  // The slots are laid out empty first, so those that the save doesn't mention still exist.
  TradeShipsDic = EmptySlots();
  for (auto& [slot, key] : data["ships"].Entries()) TradeShipsDic.Set(ParseInt(slot), key.AsInt());
  // The player's ships must be loaded before the caravans, or each filled slot would fail here.
  for (int key : GetShipKeys())
    if (!KeldPlayerGameData::Me->AllMyShips.Has(key)) throw ParseError("no ship " + ToText(key));
  HomePort = SavedId(data["home"], KeldConfig::KXPortCfg);
  LocationPort = data.Str("lport", HomePort);
  TeamState = static_cast<TradeTeamState>(data["state"].AsInt());
  LastTradeLine = Read<TradeLineInfoData>(data["last"]);
  // An unknown port or goods id in the last run can cost only the summary, where a broken trip or
  // run below stops the load.
  if (LastTradeLine && LeftOut(!IsKnown(*LastTradeLine), data["last"])) LastTradeLine = nullptr;
  DispatchData = Read<TradeTeamDispatchData>(data["dispatch"]);
  TradeLine = Read<TradeLineData>(data["tradeline"]);
  // EPort is where the caravan arrives and, after SetStay, lives. A trip without it would leave
  // the caravan nowhere.
  if (TeamState != TradeTeamState::Stay && (!DispatchData || DispatchData->EPort.empty()))
    throw ParseError("caravan without a trip");
  if (TeamState != TradeTeamState::Stay && GetShipKeys().empty())
    throw ParseError("caravan under way without a ship");
  if (TeamState == TradeTeamState::DispatchTrade && !TradeLine) throw ParseError("caravan without its trade");
}

// MaxShipCount is not written, because loading takes it anew from KeldGameUtils.
Json TradeTeamData::SaveToJson() {
  Json ships = Json::Object();
  for (auto& [slot, key] : TradeShipsDic) ships[ToText(slot)] = key;
  return Json::Object({{"cap", CapId},
                       {"last", Write(LastTradeLine)},
                       {"ships", std::move(ships)},
                       {"dispatch", Write(DispatchData)},
                       {"state", static_cast<int>(TeamState)},
                       {"home", HomePort},
                       {"lport", LocationPort},
                       {"tradeline", Write(TradeLine)}});
}

// --- Ships

std::vector<int> TradeTeamData::GetShipsPos() const {
  std::vector<int> slots;
  for (auto& [slot, key] : TradeShipsDic)
    if (key != 0) slots.push_back(slot);
  return slots;
}

std::vector<int> TradeTeamData::GetShipKeys() const {
  std::vector<int> keys;
  for (int slot : GetShipsPos()) keys.push_back(TradeShipsDic.Get(slot));
  return keys;
}

std::vector<TradeTeamData::Ship> TradeTeamData::GetShips() const {
  std::vector<Ship> ships;
  for (int key : GetShipKeys())
    if (auto ship = KeldPlayerGameData::Me->GetShip(key)) ships.push_back(ship);
  return ships;
}

// Sunk ships still fill their slots, so they are taken off: five filled slots and two sunk ships
// give 3.
int TradeTeamData::GetShipCount() const {
  return static_cast<int>(GetShipsPos().size()) - static_cast<int>(SinkShips.size());
}

int TradeTeamData::GetShipPos(int shipKey) const {
  for (int slot : GetShipsPos())
    if (TradeShipsDic.Get(slot) == shipKey) return slot;
  return -1;
}

// Looks only for a free slot and doesn't ask whether MaxShipCount is already reached.
int TradeTeamData::GetEmptyShipPos() const {
  for (auto& [slot, key] : TradeShipsDic)
    if (key == 0) return slot;
  return -1;
}

// With ship 7 in slot 1 and ship 9 in slot 2, putting 9 into slot 1 moves 7 to slot 2 and returns
// 0, as nobody left. Were 9 new to the caravan, 7 would be returned and the caller would have to
// release it.
int TradeTeamData::SetShip(int slot, int shipKey) {
  if (!TradeShipsDic.Has(slot)) {
    LogFault("位置不正确：" + ToText(slot));
    return 0;
  }
  int leaving = TradeShipsDic.Get(slot);
  // A ship that isn't here gives -1 and real slots begin at 1, so the test also covers key 0,
  // which is never found.
  if (int former = GetShipPos(shipKey); former > 0) {  // they change places
    TradeShipsDic.Set(former, leaving);
    leaving = 0;
  }
  TradeShipsDic.Set(slot, shipKey);
  // Going over the limit is only logged; the ship keeps its slot.
  if (GetShipCount() > MaxShipCount) tLog::LogError("上阵船只数超出上限");
  return leaving;
}

int TradeTeamData::RemoveShip(int slot) {
  int key = TradeShipsDic.Get(slot);
  // Without the test, a wrong number would add a slot to the table.
  if (TradeShipsDic.Has(slot)) TradeShipsDic.Set(slot, 0);
  return key;
}

int TradeTeamData::GetCapacity() const {
  int sum = 0;
  for (auto& ship : GetShips()) sum += ship->CargoAmmount.Max;
  return sum;
}

int TradeTeamData::GetSpeed() const {
  int sum = 0;
  for (auto& ship : GetShips()) sum += ship->Speed;
  // Whole-number division: two ships of speed 10 and 15, none sunk, give 12. An empty caravan
  // gives 0, which avoids dividing by zero.
  return GetShipCount() > 0 ? sum / GetShipCount() : 0;
}

std::string TradeTeamData::GetTeamName() const {
  return CapId.empty() ? "未配置舰队" : KeldConfig::KXSailorCfg[CapId].Str("name");
}

// The summary is a record of its own, so it outlives TradeLine when TradeComplete drops that.
void TradeTeamData::SetLastTradeLine(const TradeLineData& line) {
  LastTradeLine = std::make_shared<TradeLineInfoData>(line);
}

void TradeTeamData::RefreshData() {
  for (auto& ship : GetShips()) ship->BuildData();
}

// --- What it does

bool TradeTeamData::ChangeState(TradeTeamState state) {
  // Only the two outward states have a condition: the caravan must be staying. Stay and Back are
  // accepted from any state.
  bool isOut = state == TradeTeamState::DispatchStaty || state == TradeTeamState::DispatchTrade;
  if (isOut && TeamState != TradeTeamState::Stay) {
    tLog::LogError("该状态不可派遣：" + ToText(TeamState));
    return false;
  }
  if (!isOut && state != TradeTeamState::Stay && state != TradeTeamState::Back) {
    LogFault("未处理该状态：" + ToText(state));
    return false;
  }
  TeamState = state;
  return true;
}

void TradeTeamData::SetDispatchStay(Trip trip) {
  // The state is tried first, so a refused dispatch leaves the present trip and location
  // untouched.
  if (!ChangeState(TradeTeamState::DispatchStaty)) return;
  DispatchData = std::move(trip);
  LocationPort.clear();
}

void TradeTeamData::SetDispatchTrade(Line line, Trip trip) {
  if (!ChangeState(TradeTeamState::DispatchTrade)) return;
  DispatchData = std::move(trip);
  TradeLine = std::move(line);
  LocationPort.clear();
}

void TradeTeamData::SetStay() {
  // The destination becomes the new home. It has to be read before the trip is dropped below;
  // without a trip the old home remains.
  if (DispatchData) HomePort = LocationPort = DispatchData->EPort;
  ChangeState(TradeTeamState::Stay);
  DispatchData = nullptr;
}

void TradeTeamData::SetBack(Trip trip) {
  ChangeState(TradeTeamState::Back);
  DispatchData = std::move(trip);
  LocationPort.clear();
}

void TradeTeamData::GoHome() {
  if (TeamState == TradeTeamState::Back) {
    DispatchData = nullptr;
    ChangeState(TradeTeamState::Stay);
  } else {
    tLog::LogError("该状态不可回家：" + ToText(TeamState));
  }
  // Runs in both cases, so the caravan is placed at home even when the state was wrong and an
  // error was logged.
  LocationPort = HomePort;
}

void TradeTeamData::GoBack() {
  // Without a trip there is nothing to work the way back out from, and a home port that can't be
  // stayed at is no goal. Both cases go to the main port.
  if (!DispatchData || !TradeTools::CanTradeTeamStayPort(HomePort))
    return TradeTools::TradeTeamGoMainPort(*this);
  SetBack(TradeTools::GetBackData(*DispatchData));
  KeldGameLogsTools::AddLog_TradeBack(*this);
}

void TradeTeamData::CancelDispatchTrade() {
  // Dropping the run frees its buying port, since CheckTradeLine counts only caravans that have
  // one.
  TradeLine = nullptr;
  GoBack();
}

void TradeTeamData::RefreshRealTimeData(long long) {
  // The time passed in is ignored; CheckComplete asks TimeTagTools for the current time.
  if (TeamState == TradeTeamState::Stay || !DispatchData || !DispatchData->CheckComplete()) return;
  if (TeamState != TradeTeamState::Back) {
    // State and trip stay as they are, so this repeats at each refresh and sets the same port
    // until the player decides.
    LocationPort = DispatchData->EPort;  // the rest is the player's choice
    return;
  }
  LocationPort = HomePort;
  KeldGameLogsTools::AddLog_TradeBackOver(*this);
  // GoHome changes the state to Stay, so the next refresh leaves at the top and the return isn't
  // logged twice.
  if (TradeTools::CanTradeTeamGoHome(*this))
    GoHome();
  else
    TradeTools::TradeTeamGoMainPort(*this);
}

}  // namespace KeldSea
