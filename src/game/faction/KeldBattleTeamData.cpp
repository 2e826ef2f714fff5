/*
 * Keeps one war fleet of the player: its ship slots, flagship, sailors, morale, and the trip it is
 * on. An order sets TeamAction together with DispatchData, and RefreshTimeData then moves the
 * fleet on day by day according to that action. When the trip's days are over, the target is
 * checked again through KeldBattleFleetTools, and the fleet either settles, stands ready or turns
 * back. The day handlers read DispatchData without a test, so an action other than Stay or Siege
 * needs a trip. Ships are held as keys and looked up in the player's save data.
 */
#include "game/faction/KeldBattleTeamData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldTechCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/SavedId.h"
#include "game/task/KeldGameLogsTools.h"

namespace KeldSea {

using Action = BattleTeamAction;

std::string NameOf(BattleTeamAction action) {
  switch (action) {
    case Action::Stay:
      return "Stay";
    case Action::DispatchStaty:
      return "DispatchStaty";
    case Action::DispatchBattle:
      return "DispatchBattle";
    case Action::DispatchProtect:
      return "DispatchProtect";
    case Action::Back:
      return "Back";
    case Action::Siege:
      return "Siege";
  }
  // Reached by a number without a name, which a cast from a save can produce; it is shown as the
  // number itself.
  return ToText(static_cast<int>(action));
}

KeldBattleTeamData::KeldBattleTeamData()
    : MaxShipCount(KeldGameUtils::FleetShipMaxCount()),
      Morale(KeldConfig::MaxMorale, KeldConfig::MaxMorale),
      HomePort(KeldConfig::MainPort),
      LocationPort(KeldConfig::MainPort) {
  // Every slot gets an entry, even when empty, because the search for a free slot only walks
  // entries that exist.
  for (int pos = 1; pos <= KeldConfig::MaxFleetShipNum; ++pos) ShipDataDic.Set(pos, 0);
  ChangeMoraleMax(Morale.Max + CutToInt(KeldTechCalculator::GetTechEffect_Mor()));
}

// Delegating first means the slots and defaults are in place before the save overwrites them, so
// entries missing from "ships" stay empty.
KeldBattleTeamData::KeldBattleTeamData(const Json& data) : KeldBattleTeamData() {
  KeldBattleTeamData::InitFromJson(data);
}

void KeldBattleTeamData::InitFromJson(const Json& data) {
  FlagShipIdx = data["flag"].AsInt();
  for (auto& [pos, key] : data["ships"].Entries()) ShipDataDic.Set(ParseInt(pos), key.AsInt());
  // The player's ships must be loaded before the fleets, or a valid key would be rejected here.
  for (int key : GetShips())
    if (!KeldPlayerGameData::Me->AllMyShips.Has(key)) throw ParseError("no ship " + ToText(key));
  HomePort = SavedId(data["port"], KeldConfig::KXPortCfg);
  LocationPort = data.Str("lport", HomePort);
  TeamAction = static_cast<Action>(data["state"].AsInt());
  if (data["dispatch"].IsObject()) DispatchData = std::make_shared<BattleTeamDispatchData>(data["dispatch"]);
  Morale = PairDataInt(data["morale"].AsString());
  MoraleTimeTag = data["mortime"].AsInt();
  IsDispatchReady = data["dready"].AsInt();
  TeamState = static_cast<BattleTeamState>(data.Int("tstate"));
  if (data["recover"].IsObject()) RecoverData = std::make_shared<DayProcessData>(data["recover"]);
  // The daily refresh dereferences DispatchData for a fleet under way, so a save without a trip is
  // refused here and not on the next game day.
  if (TeamAction != Action::Stay && !DispatchData) throw ParseError("war fleet without a trip");
  if (TeamAction != Action::Stay && GetShips().empty())
    throw ParseError("war fleet under way without a ship");
}

// MaxShipCount isn't written; a loaded fleet takes it from the constructor. "recover" is left out
// when there is nothing to refit, and the reader accepts "dispatch" only as an object, so a
// staying fleet loads without a trip.
Json KeldBattleTeamData::SaveToJson() {
  Json ships = Json::Object();
  for (auto& [pos, key] : ShipDataDic) ships[ToText(pos)] = key;
  Json data = Json::Object({{"flag", FlagShipIdx},
                            {"ships", ships},
                            {"port", HomePort},
                            {"lport", LocationPort},
                            {"state", static_cast<int>(TeamAction)},
                            {"dispatch", DispatchData ? DispatchData->SaveToJson() : Json("null")},
                            {"recruit", "null"},
                            {"morale", Morale.SaveToJson()},
                            {"mortime", MoraleTimeTag},
                            {"dready", IsDispatchReady},
                            {"tstate", static_cast<int>(TeamState)}});
  if (RecoverData) data["recover"] = RecoverData->SaveToJson();
  return data;
}

// --- Ships

int KeldBattleTeamData::GetShipCount() const {
  // Counts hulls with something left, not filled slots: five ships of which one is at 0 give 4
  // here, while GetShips still lists five keys.
  auto ships = GetShipDatas();
  return static_cast<int>(
      std::count_if(ships.begin(), ships.end(), [](auto& ship) { return ship->EdtAmount.Cur > 0; }));
}

bool KeldBattleTeamData::CheckShipCount() const {
  if (GetShipCount() <= MaxShipCount) return true;
  tLog::LogError("船只规模已超上限");
  return false;
}

std::vector<int> KeldBattleTeamData::GetShips() const {
  std::vector<int> keys;
  for (auto& [pos, key] : ShipDataDic)
    if (key != 0) keys.push_back(key);
  return keys;
}

std::vector<Shared<KeldShipData>> KeldBattleTeamData::GetShipDatas() const {
  std::vector<Shared<KeldShipData>> ships;
  for (int key : GetShips())
    if (auto ship = KeldPlayerGameData::Me->GetShip(key)) ships.push_back(ship);
  return ships;
}

std::vector<std::string> KeldBattleTeamData::GetCaps() const {
  std::vector<std::string> caps;
  for (auto& ship : GetShipDatas())
    if (ship->CheckCap()) caps.push_back(ship->Cap);
  return caps;
}

int KeldBattleTeamData::GetShipPos(int shipKey) const {
  for (auto& [pos, key] : ShipDataDic)
    if (key == shipKey) return pos;
  tLog::Log("该战舰不在队伍中", "", 3);
  return -1;
}

int KeldBattleTeamData::GetEmptyShipPos() const {
  for (auto& [pos, key] : ShipDataDic)
    if (key == 0) return pos;
  return -1;
}

// Takes a free slot and leaves the flag alone, so a first ship becomes flagship only through
// SetFlagShip or CheckFlagShip.
bool KeldBattleTeamData::AddShip(int shipKey) {
  if (shipKey == 0) {
    tLog::LogError("不可添加空");
    return false;
  }
  int pos = GetEmptyShipPos();
  if (pos == -1) return false;
  ShipDataDic.Set(pos, shipKey);
  return true;
}

// The slot is set to 0 and not erased, so it can be filled again. If it held the flagship,
// FlagShipIdx points to an empty slot until CheckFlagShip runs.
int KeldBattleTeamData::RemoveShip(int pos) {
  int key = ShipDataDic.Get(pos);
  if (key != 0) ShipDataDic.Set(pos, 0);
  return key;
}

int KeldBattleTeamData::SetShipPos(int pos, int shipKey) {
  if (shipKey == 0) {
    tLog::LogError("不可以设置空");
    return 0;
  }
  // Both are read before anything is written. With A in slot 2 and B in slot 5, moving A to 5 puts
  // B in 2 and returns 0; a ship from outside put in slot 5 would push B out and return B's key.
  int old = GetShipPos(shipKey), displaced = ShipDataDic.Get(pos);
  if (old != -1) {  // two ships of this fleet change places, and the flag goes with its ship
    ShipDataDic.Set(old, displaced);
    if (old == FlagShipIdx)
      FlagShipIdx = pos;
    else if (pos == FlagShipIdx)
      FlagShipIdx = old;
    displaced = 0;
  }
  ShipDataDic.Set(pos, shipKey);
  return CheckShipCount() ? displaced : 0;
}

void KeldBattleTeamData::SetFlagShip(int pos) {
  if (ShipDataDic.Get(pos) == 0) return tLog::LogError("该位置没有战舰，不可设置旗舰:" + ToText(pos));
  FlagShipIdx = pos;
}

// A flag on a filled slot stays. Otherwise it passes to the first filled slot met, or becomes -1
// when no slot holds a ship.
void KeldBattleTeamData::CheckFlagShip() {
  if (ShipDataDic.Get(FlagShipIdx) != 0) return;
  FlagShipIdx = -1;
  for (auto& [pos, key] : ShipDataDic)
    if (key != 0 && FlagShipIdx == -1) FlagShipIdx = pos;
}

Shared<KeldShipData> KeldBattleTeamData::GetFlagShipData() const {
  int key = ShipDataDic.Get(FlagShipIdx);
  return key == 0 ? nullptr : KeldPlayerGameData::Me->GetShip(key);
}

std::string KeldBattleTeamData::GetFleetCap() const {
  if (FlagShipIdx == -1) tLog::Log("当前没有设置旗舰", "", 3);
  auto flagship = GetFlagShipData();
  return flagship ? flagship->Cap : "";
}

void KeldBattleTeamData::RefreshData() {
  for (auto& ship : GetShipDatas()) ship->BuildData();
}

void KeldBattleTeamData::FleetAccount() {
  // CheckEmpty looks at floating ships, so a fleet whose slots hold only sunk ones is removed too.
  if (CheckEmpty())
    KeldPlayerGameData::Me->BattleFleet->ReomveTeam(*this);
  else
    CheckFlagShip();
}

// --- Sailors

// Dealt evenly, as far as each ship has room.
void KeldBattleTeamData::AddSailors(int count) {
  PairDataInt crew = KeldBattleFleetTools::GetSailorNum(*this);
  // Past this line there is more room than sailors, which lets the loop below end with everyone
  // placed.
  if (count >= crew.GetGap()) return SetMaxSailor();
  auto ships = GetShipDatas();
  while (count > 0) {
    // Ten sailors for three roomy ships go out as 3, 3 and 3; the next round's share would be 1 /
    // 3 = 0, so it is raised to 1 and the first ship takes the last one. Full ships leave their
    // part for another round.
    int share = std::max(1, count / static_cast<int>(ships.size()));
    for (auto& ship : ships) {
      count -= ship->AddSailor(std::min(share, count));
      if (count == 0) break;
    }
  }
  RefreshData();
}

void KeldBattleTeamData::SetMaxSailor() {
  for (auto& ship : GetShipDatas()) ship->SailorAmount.SetCurMax();
  RefreshData();
}

// --- Orders

void KeldBattleTeamData::ChangeActionState(BattleTeamAction action) {
  switch (action) {
    case Action::DispatchStaty:
    case Action::DispatchBattle:
    case Action::DispatchProtect:
      if (TeamAction != Action::Stay) return tLog::LogError("该状态下不可派遣：" + NameOf(TeamAction));
      break;
    case Action::Stay:
    case Action::Back:
      break;
    default:
      return LogFault("未处理该状态：" + NameOf(action));
  }
  TeamAction = action;
}

// A transfer costs no morale, so unlike Depart_ this leaves MoraleTimeTag as it is.
void KeldBattleTeamData::SetDispatchStay(const Trip& trip) {
  ChangeActionState(Action::DispatchStaty);
  DispatchData = trip;
  LocationPort = "";
}

void KeldBattleTeamData::SetDispatchBattle(const Trip& trip) {
  Depart_(Action::DispatchBattle, trip);
}
void KeldBattleTeamData::SetDispatchProtect(const Trip& trip) {
  Depart_(Action::DispatchProtect, trip);
}

void KeldBattleTeamData::Depart_(BattleTeamAction action, const Trip& trip) {
  ChangeActionState(action);
  DispatchData = trip;
  // Morale is charged from today on; an older tag would also charge the days spent in port.
  MoraleTimeTag = TimeTagTools::GetGameDay();
  LocationPort = "";
  // Left at 1 from an earlier trip, this would make the daily refresh skip the new arrival.
  IsDispatchReady = 0;
}

void KeldBattleTeamData::SetBack(const Trip& trip) {
  DispatchData = trip;
  LocationPort = "";
  ChangeActionState(Action::Back);
}

// The target becomes the new home. EPort has to be read before the trip is dropped, and morale
// isn't refilled as it is in GoHome.
void KeldBattleTeamData::OnDispatchStayComplete() {
  ChangeActionState(Action::Stay);
  HomePort = LocationPort = DispatchData->EPort;
  DispatchData = nullptr;
}

// Serves the cancel orders as well as failed arrivals. A lost home is tested first, since a way
// back to it would be pointless; otherwise the return trip is worked out from the current one
// before SetBack replaces it.
void KeldBattleTeamData::GoBack() {
  if (!KeldBattleFleetTools::CanBattleTeamGoHome(*this)) return KeldBattleFleetTools::ReturnMainPort(*this);
  if (!DispatchData) return;  // at home already
  SetBack(KeldBattleFleetTools::GetBackData(*DispatchData));
  KeldGameLogsTools::AddLog_BFleetBack(*this);
}

// Ends a trip at the home port with full morale. Only a returning or attacking fleet is let
// through.
void KeldBattleTeamData::GoHome() {
  if (TeamAction != Action::Back && TeamAction != Action::DispatchBattle)
    return tLog::LogError("该状态不可回家：" + NameOf(TeamAction));
  Morale.SetCurMax();
  DispatchData = nullptr;
  LocationPort = HomePort;
  ChangeActionState(Action::Stay);
}

void KeldBattleTeamData::GoBackComplete() {
  // Logged first, while the trip is still set; GoHome clears it.
  KeldGameLogsTools::AddLog_BFleetBackOver(*this);
  GoHome();
}

void KeldBattleTeamData::SetRecover() {
  TeamState = BattleTeamState::Recover;
  // Only the best captain shortens the refit. With 10 base days, 4 saved and a minimum of 7,
  // max(6, 7) gives 7.
  int days = KeldConfig::BFleetRecoverDays - KeldBattleFleetTools::GetBattleTeamHostReduce(*this);
  RecoverData = std::make_shared<DayProcessData>(TimeTagTools::GetGameDay(),
                                                 std::max(days, KeldConfig::BFleetRecoverMinDays));
}

// --- A day passes

void KeldBattleTeamData::RefreshTimeData(int) {
  RefreshRecover_();
  switch (TeamAction) {
    case Action::DispatchStaty:
      return RefreshDispatchStay_();
    case Action::DispatchBattle:
      return RefreshDispatchBattle_();
    case Action::DispatchProtect:
      return RefreshDispatchProtect_();
    case Action::Back:
      return RefreshGoBack_();
    case Action::Stay:
    case Action::Siege:
      return;
  }
}

void KeldBattleTeamData::RefreshRecover_() {
  // A fleet marked as refitting but without RecoverData counts as finished and returns to Normal.
  if (TeamState != BattleTeamState::Recover || (RecoverData && !RecoverData->CheckComplete())) return;
  TeamState = BattleTeamState::Normal;
  RecoverData = nullptr;
}

void KeldBattleTeamData::RefreshDispatchStay_() {
  if (!DispatchData->CheckComplete()) return;
  if (!KeldBattleFleetTools::CanPortStay(DispatchData->EPort)) return GoBack();
  KeldGameLogsTools::AddLog_BFleetDispatchReady(*this);
  OnDispatchStayComplete();
}

void KeldBattleTeamData::RefreshDispatchBattle_() {
  // Must come before the arrival check, because GoBack replaces the trip whose end day limits the
  // charge.
  RefreshMorale_();
  switch (DispatchData->DispatchType) {
    case E_DispatchType::DispatchPort:
      return RefreshDispatchBattlePort_();
    case E_DispatchType::DispatchSeaEvent:
      return RefreshDispatchBattleEvent_();
  }
  tLog::LogError("未处理该类型：" + ToText(static_cast<int>(DispatchData->DispatchType)));
}

void KeldBattleTeamData::RefreshDispatchBattlePort_() {
  // The ready flag lets the arrival happen once; from then on the port isn't checked again here.
  if (IsDispatchReady == 1 || !DispatchData->CheckComplete()) return;
  if (!KeldBattleFleetTools::CanPortBattle(DispatchData->EPort)) return GoBack();
  IsDispatchReady = 1;
  LocationPort = DispatchData->EPort;
  KeldGameLogsTools::AddLog_BFleetAtkReady(*this);
}

// No ready flag is set for an event, so the check repeats daily and the fleet waits until the
// event can't be fought any more.
void KeldBattleTeamData::RefreshDispatchBattleEvent_() {
  if (DispatchData->CheckComplete() && !KeldBattleFleetTools::CanKXEventBattle(DispatchData->EPort)) GoBack();
}

void KeldBattleTeamData::RefreshDispatchProtect_() {
  RefreshMorale_();
  if (IsDispatchReady == 1 || !DispatchData->CheckComplete()) return;
  if (!KeldBattleFleetTools::CanPortProtect(DispatchData->EPort)) return GoBack();
  IsDispatchReady = 1;
  tLog::Log("战舰队到达保护目的地:" + DispatchData->EPort, "", 3);
  LocationPort = DispatchData->EPort;
}

void KeldBattleTeamData::RefreshGoBack_() {
  if (!DispatchData->CheckComplete()) return;
  // Set before the home check, so the fleet is already at its home port when ReturnMainPort takes
  // over.
  LocationPort = HomePort;
  if (!KeldBattleFleetTools::CanBattleTeamGoHome(*this)) return KeldBattleFleetTools::ReturnMainPort(*this);
  GoBackComplete();
}

// Each day on the way costs morale, none while the fleet waits at its target.
void KeldBattleTeamData::RefreshMorale_() {
  int day = std::min(TimeTagTools::GetGameDay(), DispatchData->GetEndDay());
  tLog::Log(Morale.ToString(), "Morale", 3);
  // The difference is negative or zero, so this subtracts. Tag 100, today 103, end day 102 and a
  // loss of 2 give (100 - 102) * 2 = -4; the tag then becomes 102, and later days cost 0.
  Morale.AddCur((MoraleTimeTag - day) * KeldConfig::BFleetLossMorale);
  MoraleTimeTag = day;
}

}  // namespace KeldSea
