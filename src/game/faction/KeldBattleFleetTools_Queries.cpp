#include <algorithm>

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KXEventData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

using Action = BattleTeamAction;
using Tools = KeldBattleFleetTools;

// --- The player's fleets

template <class Test>
static Tools::Teams Select(Test test) {
  auto teams = KeldPlayerGameData::Me->BattleFleet->AliveBattleTeams();
  std::erase_if(teams, [&](auto& team) { return !test(*team); });
  return teams;
}

Tools::Teams Tools::GetWorkeableFleets() {
  return Select(CheckBattleTeamWorkable);
}

bool Tools::CheckBattleTeamWorkable(const KeldBattleTeamData& team) {
  return !team.CheckEmpty() && CheckFullCap(team);
}

bool Tools::CheckFullCap(const KeldBattleTeamData& team) {
  auto ships = team.GetShipDatas();
  return std::all_of(ships.begin(), ships.end(), [](auto& ship) { return ship->CheckCap(); });
}

static bool Goes(const KeldBattleTeamData& team, Action action, E_DispatchType type,
                 const std::string& target) {
  auto& trip = team.DispatchData;
  return team.TeamAction == action && trip && trip->DispatchType == type && trip->EPort == target &&
         Tools::CheckBattleTeamWorkable(team);
}

static bool AnyGoes(Action action, E_DispatchType type, const std::string& target) {
  return !Select([&](auto& team) { return Goes(team, action, type, target); }).empty();
}

bool Tools::PortHasProtectFleet(const std::string& port) {
  return AnyGoes(Action::DispatchProtect, E_DispatchType::DispatchPort, port);
}
bool Tools::PortHasAttackingFleet(const std::string& port) {
  return AnyGoes(Action::DispatchBattle, E_DispatchType::DispatchPort, port);
}
bool Tools::CheckKXEventHasBFleet(const std::string& eventKey) {
  return AnyGoes(Action::DispatchBattle, E_DispatchType::DispatchSeaEvent, eventKey);
}

Tools::Teams Tools::GetMyBfleetInPort(const std::string& port) {
  return Select([&](auto& team) { return team.LocationPort == port; });
}

bool Tools::CheckPortHaskWorkableBFleet(const std::string& port) {
  auto teams = GetMyBfleetInPort(port);
  return std::any_of(teams.begin(), teams.end(), [](auto& team) {
    return team->TeamAction == Action::Stay && CheckBattleTeamWorkable(*team);
  });
}

bool Tools::CheckHasFreeBFleet() {
  return !Select(CanBattleTeamEditor).empty();
}
bool Tools::CheckBFleetFree(const Team& team) {
  return team && CanBattleTeamEditor(*team);
}
bool Tools::CanBattleTeamEditor(const KeldBattleTeamData& team) {
  return team.TeamAction == Action::Stay;
}

Tools::Teams Tools::SelectOfficeBattleTeams() {
  return Select(CheckOfficeBattleTeam);
}
bool Tools::CheckOfficeBattleTeam(const KeldBattleTeamData& team) {
  return team.TeamAction == Action::Stay && team.TeamState == BattleTeamState::Normal;
}

bool Tools::CheckBattleTeamOnTheWay(const KeldBattleTeamData& team) {
  return team.TeamAction == Action::DispatchStaty || team.TeamAction == Action::DispatchBattle ||
         team.TeamAction == Action::DispatchProtect;
}

bool Tools::CheckBattleTeamAtkMap(const KeldBattleTeamData& team, const std::string& seaId) {
  if (team.LocationPort.empty()) return false;
  auto seas = KeldGameUtils::GetAdjoinMap(KeldGameUtils::GetPortMapId(team.LocationPort), true);
  return std::find(seas.begin(), seas.end(), seaId) != seas.end();
}

Tools::Teams Tools::GetBattleTeamInMap(const std::string& seaId) {
  return Select([&](auto& team) {
    if (team.CheckEmpty()) return false;
    if (CheckBattleTeamOnTheWay(team))
      return GetStartPosMapId(*team.DispatchData) == seaId || GetEndPosMapId(*team.DispatchData) == seaId;
    return team.TeamAction != Action::Siege && KeldGameUtils::GetPortMapId(team.HomePort) == seaId;
  });
}

Tools::Teams Tools::GetBattleTeamInWorld() {
  return Select([](auto& team) {
    return !team.CheckEmpty() && CheckBattleTeamOnTheWay(team) &&
           GetStartPosMapId(*team.DispatchData) != GetEndPosMapId(*team.DispatchData);
  });
}

// --- Strength

PairDataInt Tools::GetStaNum(const KeldBattleTeamData& team) {
  PairDataInt sum;
  for (auto& ship : team.GetShipDatas()) sum = sum + ship->EdtAmount;
  return sum;
}

PairDataInt Tools::GetSailorNum(const KeldBattleTeamData& team) {
  PairDataInt sum;
  for (auto& ship : team.GetShipDatas()) sum = sum + ship->SailorAmount;
  return sum;
}

PairDataInt Tools::GetStaNum(const SeaBattleFleetData& fleet) {
  PairDataInt sum;
  for (auto& [pos, ship] : fleet.Ships)
    if (ship) sum = sum + PairDataInt(ship->CurSta, ship->MaxSta);
  return sum;
}

PairDataInt Tools::GetSailorNum(const SeaBattleFleetData& fleet) {
  PairDataInt sum;
  for (auto& [pos, ship] : fleet.Ships)
    if (ship) sum = sum + PairDataInt(ship->CurSn, ship->MaxSn);
  return sum;
}

int Tools::GetBattleTeamPower(const KeldBattleTeamData& team) {
  return KeldBattleCalculator::GetBattleFleetPow(SeaBattleFleetData(team));
}

int Tools::GetBattleTeamFire(const SeaBattleFleetData& fleet) {
  int fp = KeldConfig::KXFleetLvCfg[ToText(fleet.Lv)].Int("fp");
  int fire = fleet.GetShipCount() * fp;
  tLog::Log(Format("Fire{0} = {1} * {2}", fire, fleet.GetShipCount(), fp), "", 3);
  return fire;
}

// --- Words

std::string Tools::GetBattleTeamName(const KeldBattleTeamData& team) {
  return GeteBattleTeamCapName(team) + "舰队";
}

std::string Tools::GeteBattleTeamCapName(const KeldBattleTeamData& team) {
  std::string cap = team.GetFleetCap();
  return cap.empty() ? "无指挥官" : KeldConfig::KXSailorCfg[cap].Str("name");
}

std::string Tools::GetPortSelectInfo(const std::string& port, const KeldBattleTeamData& team) {
  auto data = KeldWorldData::me->GetPortData(port);
  if (!data || data->Nation == KeldConfig::NationNon) return "";
  if (port == team.HomePort) return "<color=#F5E700>起始港</color>";
  if (KeldGameUtils::IsMyForcePort(*data)) return "<color=#09F800>同盟港</color>";
  if (KeldFactionTools::CheckPlayerEnemyPort(*data)) return "<color=#F80000>敌对港</color>";
  return "<color=#F800DB>友好港</color>";
}

std::string Tools::GetEventSelectInfo(const KXEventData& event) {
  bool open = event.ID == KeldConfig::SailEvent_StormIsland && !event.CheckIsDone();
  return open ? "<color=#F80000>可攻打</color>" : "";
}

int Tools::GetBattleTeamUnlockLv(int count) {
  if (count > KeldConfig::MaxBattleTeamCount) {
    LogFault("超出最大战舰队数量：" + ToText(count));
    return -1;
  }
  auto& levels = KeldConfig::KXBuildingInfoCfg["kxb_001"];
  int last = static_cast<int>(levels.Count());
  for (int lv = 1; lv <= last; ++lv)
    if (levels[ToText(lv)].Int("wfleet") >= count) return lv;
  return last;
}

}  // namespace KeldSea
