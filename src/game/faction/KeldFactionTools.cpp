#include "game/faction/KeldFactionTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionCalculator.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

static bool IsAmong(const KeldFactionTools::Ids& list, const std::string& id) {
  return std::find(list.begin(), list.end(), id) != list.end();
}

// --- Ports for the AIs to choose

template <class Test>
static std::string FirstPort(const std::string& mapId, const KeldFactionTools::Ids& taken, bool checkChaos,
                             Test test) {
  for (auto& port : KeldWorldData::me->GetSeaById(mapId)->AreaPorts)
    if (test(port->Nation) && !(checkChaos && port->CheckDisorder()) && !IsAmong(taken, port->PortId))
      return port->PortId;
  return "";
}

std::string KeldFactionTools::SelectOtherFactionPort(const std::string& myFaction, const std::string& mapId,
                                                     const Ids& targetPorts, bool checkChaos) {
  return FirstPort(mapId, targetPorts, checkChaos, [&](auto& nation) { return nation != myFaction; });
}

std::string KeldFactionTools::SelectFactionPort(const std::string& faction, const std::string& mapId,
                                                const Ids& targetPorts, bool checkChaos) {
  return FirstPort(mapId, targetPorts, checkChaos, [&](auto& nation) { return nation == faction; });
}

bool KeldFactionTools::CheckPortHasBeenAttacking(const std::string& port) {
  return CheckAIAttacking(port) || KeldBattleFleetTools::PortHasAttackingFleet(port);
}

bool KeldFactionTools::CheckAIAttacking(const std::string& port) {
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions)
    if (IsAmong(faction->AI->GetCurTargetPortList(), port)) return true;
  return false;
}

// --- War fleets of computer nations

KeldFactionTools::Fleet KeldFactionTools::GetWarFleetById(const std::string& fleetId) {
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions)
    if (auto fleet = faction->LiveWarFleet.Get(fleetId)) return fleet;
  return nullptr;
}

KeldFactionTools::Fleets KeldFactionTools::GetAllNpcFactionFleet() {
  Fleets fleets;
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions)
    for (auto& [fleetId, fleet] : faction->LiveWarFleet) fleets.push_back(fleet);
  return fleets;
}

// Those besieging a port of the sea.
static bool Besieges(const AttackNpcWarFleetData& fleet, const std::string& sea) {
  std::string port = KeldFactionTools::GetBFleetLocatePort(fleet);
  return !port.empty() && KeldGameUtils::GetPortMapId(port) == sea;
}

KeldFactionTools::Fleets KeldFactionTools::GetPirateFleetInMap(const std::string& MapId) {
  auto fleets = GetAllNpcFactionFleet();
  std::erase_if(fleets, [&](auto& fleet) {
    if (!CheckBattleTeamOnTheWay(*fleet)) return !Besieges(*fleet, MapId);
    return fleet->DispatchData->SPort == "0" ||
           (GetBfleetStartMap(*fleet) != MapId && GetBFleetEndMap(*fleet) != MapId);
  });
  return fleets;
}

KeldFactionTools::Fleets KeldFactionTools::GetPirateFleetToMap(const std::string& MapId) {
  auto fleets = GetAllNpcFactionFleet();
  std::erase_if(fleets, [&](auto& fleet) { return !Besieges(*fleet, MapId); });
  return fleets;
}

KeldFactionTools::Fleets KeldFactionTools::GetSiegeFleetOfPort(const std::string& portId) {
  Fleets fleets;
  auto port = KeldWorldData::me->GetPortData(portId);
  if (!port || port->WarState != PortWarState::Besieged) return fleets;
  for (auto& id : port->BesiegeData->BesiegeFleets)
    if (auto fleet = GetWarFleetById(id)) fleets.push_back(fleet);
  return fleets;
}

bool KeldFactionTools::CheckBattleTeamOnTheWay(const AttackNpcWarFleetData& fleetData) {
  return fleetData.State == BattleTeamAction::DispatchBattle;
}

std::string KeldFactionTools::GetBfleetStartMap(const AttackNpcWarFleetData& fleetData) {
  return KeldBattleFleetTools::GetStartPosMapId(*fleetData.DispatchData);
}
Vector2 KeldFactionTools::GetBFleetStartPos(const AttackNpcWarFleetData& fleetData) {
  bool fromAfar = fleetData.DispatchData->SPort == "0";
  return fromAfar ? Vector2{} : KeldBattleFleetTools::GetStartPosMapPos(*fleetData.DispatchData);
}
std::string KeldFactionTools::GetBFleetEndMap(const AttackNpcWarFleetData& fleetData) {
  return KeldBattleFleetTools::GetEndPosMapId(*fleetData.DispatchData);
}
Vector2 KeldFactionTools::GetBFleetEndPos(const AttackNpcWarFleetData& fleetData) {
  return KeldBattleFleetTools::GetEndPosMapPos(*fleetData.DispatchData);
}
std::string KeldFactionTools::GetBFleetLocatePort(const AttackNpcWarFleetData& fleetData) {
  return fleetData.State == BattleTeamAction::Siege ? fleetData.SiegePort : "";
}

// --- Relations

bool KeldFactionTools::CheckNpcFaction(const std::string& factionId) {
  return factionId != KeldConfig::NationNon && factionId != KeldForceData::Me->Nation;
}

bool KeldFactionTools::CheckAIFourFaction(const std::string& faction) {
  return CheckNpcFaction(faction) &&
         KeldConfig::KXFactionCfg[faction].Str("ftype") == FactionManager::FactionType_AI;
}

FactionFriend KeldFactionTools::GetPlayerFactionFriend(const std::string& faction) {
  if (!CheckNpcFaction(faction)) return FactionFriend::Friend;
  return KeldFactionCalculator::GetFriendByNum(FactionManager::me->GetFactionForPlayerFriend(faction));
}

bool KeldFactionTools::CheckPlayerEnemyPort(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  return port && CheckPlayerEnemyPort(*port);
}
bool KeldFactionTools::CheckPlayerEnemyPort(const KeldPortData& portData) {
  return GetPlayerFactionFriend(portData.Nation) == FactionFriend::Enemy;
}

// --- Value, colour and icon

int KeldFactionTools::GetFactionValue(const std::string& faction) {
  if (faction == KeldConfig::NationNon) {
    tLog::LogRed("无势力没有势力值");
    return 0;
  }
  if (!CheckNpcFaction(faction))
    return CalculatorFactionValue(KeldWorldData::me->GetNationPorts(faction, false));
  auto data = FactionManager::me->GetFactionObj(faction);
  return data ? CalculatorFactionValue(data->OwnPorts) : 0;
}

int KeldFactionTools::CalculatorFactionValue(const Ports& ports) {
  int sum = 0;
  for (auto& port : ports) sum += KeldConfig::PortForceValueDic.Get(port->PortClass);
  return sum;
}

int KeldFactionTools::CalculatorFactionValue(const Ids& ports) {
  int sum = 0;
  for (auto& id : ports) sum += KeldConfig::PortForceValueDic.Get(KeldConfig::KXPortCfg[id].Str("class"));
  return sum;
}

Color KeldFactionTools::GetFationColor(const std::string& factinoId) {
  if (factinoId == KeldConfig::NationNon) return StagioUtils::ParseColor(KeldConfig::NoNtionColor);
  if (!CheckNpcFaction(factinoId)) return StagioUtils::ParseColor(KeldConfig::PlayerColor);
  return StagioUtils::ParseColor(KeldConfig::KXFactionCfg[factinoId].Str("color"));
}

// Those who hold ports there, or nobody. Holds don't count.
KeldFactionTools::Ids KeldFactionTools::GetMapFactions(const std::string& mapId) {
  auto factions = KeldWorldData::me->GetSeaById(mapId)->GetAreaFactions();
  std::erase_if(factions, [](auto& id) {
    return id == KeldConfig::NationNon ||
           !IsAmong({"0", "1", "2", "3"}, KeldConfig::KXFactionCfg[id].Str("ftype"));
  });
  if (factions.empty()) factions = {KeldConfig::NationNon};
  return factions;
}

// The mean of theirs.
Color KeldFactionTools::GetMapFactionColor(const std::string& mapId) {
  const auto factions = GetMapFactions(mapId);
  Color mean{0, 0, 0, 1};
  float weight = 1 / static_cast<float>(factions.size());
  for (auto& id : factions) {
    Color color = GetFationColor(id);
    mean.r += color.r * weight;
    mean.g += color.g * weight;
    mean.b += color.b * weight;
  }
  return mean;
}

std::string KeldFactionTools::GetFactoinIcon(const std::string& factinoId) {
  return factinoId == KeldConfig::NationNon ? "0" : KeldConfig::KXFactionCfg[factinoId].Str("icon");
}

// --- How strong the world is

const Row& KeldFactionTools::GetDevRow(int dlv) {
  auto* row = KeldConfig::KXFactionDevDiffCfg.Find(ToText(dlv));
  return row ? *row : KeldConfig::KXFactionDevDiffCfg[ToText(KeldConfig::KXFactionMaxDiffDev)];
}

int KeldFactionTools::GetDiffLvByDev(int dlv) {
  return GetDevRow(dlv).Int("diff");
}

void KeldFactionTools::ChangeFationsRoundLitmit(int limit) {
  for (auto& faction : FactionManager::me->SelectFactionsByType(FactionManager::FactionType_AI))
    faction->ChangeRoundActionLimit(limit);
}

void KeldFactionTools::ChangeAIFactionDev(int lv, bool forceChange) {
  float dev = static_cast<float>(lv);
  for (auto& faction : FactionManager::me->SelectFactionsByType(FactionManager::FactionType_AI))
    if (forceChange || faction->DevelopLv < dev) faction->ChangeDevLv(dev);
}

}  // namespace KeldSea
