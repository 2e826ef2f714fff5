#include "game/faction/ForceFactionAI.h"

#include <algorithm>
#include <cmath>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/faction/FactionManager.h"
#include "game/faction/ForceFaction.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldFactionCalculator.h"
#include "game/faction/KeldFactionTools.h"
#include "game/faction/PirateFaction.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

template <class T>
static bool HoldsPort(const std::vector<T>& list, const T& item) {
  return std::find(list.begin(), list.end(), item) != list.end();
}

// The higher threat stands first.
static int ByThreat(float threat0, float threat1) {
  return threat0 > threat1 ? -1 : threat0 < threat1 ? 1 : 0;
}

// --- What both have in common

bool ExpandingAI::ActIn_(const std::string& region) {
  std::string sea = SelectSeaToAction_(region);
  if (sea.empty()) return false;
  std::string port = SelectPortToAttack_(sea);
  if (port.empty()) return false;
  std::string start = SelectPortToDepart_(port);
  if (start.empty()) return false;
  SendWarFleet_(start, port);
  return true;
}

std::string ExpandingAI::SelectSeaToAction_(const std::string& RegionId) {
  auto seas = SelectCanActionSea_(RegionId);
  if (seas.empty()) {
    tLog::Log("AI势力：没找到合适的小海域", "", 3);
    return "";
  }
  std::string sea = BaseSea_();
  if (!HoldsPort(seas, sea)) {
    std::stable_sort(seas.begin(), seas.end(), [&](auto& a, auto& b) { return SeaThreatSort(a, b) < 0; });
    sea = seas.front();
  }
  tLog::Log("选择了Map:" + sea, "", 3);
  return sea;
}

// Seas that it holds a port in or next to.
ExpandingAI::Ids ExpandingAI::SelectCanActionSea_(const std::string& RegionId) {
  auto has = [&](const std::string& sea) {
    return KeldWorldData::me->GetSeaById(sea)->CheckContaionFaction(Host.FactionId);
  };
  Ids seas;
  for (auto& map : KeldWorldData::me->AreaMapsDic.Get(RegionId)) {
    if (map->MapNation == Host.FactionId) continue;
    auto around = KeldGameUtils::GetAdjoinMap(map->MapId, true);
    if (std::any_of(around.begin(), around.end(), has) && CheckAccessMap(map->MapId))
      seas.push_back(map->MapId);
  }
  return seas;
}

bool ExpandingAI::CheckAccessMap(const std::string& mapId) {
  auto& ports = KeldWorldData::me->GetSeaById(mapId)->AreaPorts;
  return std::any_of(ports.begin(), ports.end(), [&](auto& port) { return CheckAccessPort(*port); });
}

int ExpandingAI::SeaThreatSort(const std::string& sea0, const std::string& sea1) {
  return ByThreat(GetMapThreatOfForce(sea0, Host.FactionId), GetMapThreatOfForce(sea1, Host.FactionId));
}

float ExpandingAI::GetMapThreatOfForce(const std::string& mapId, const std::string& faction) {
  float threat = 0;
  for (auto& port : KeldWorldData::me->GetSeaById(mapId)->AreaPorts)
    threat = std::max(threat, GetPortThreatOfForce(*port, faction));
  return threat * std::pow(ShareWeight_(), KeldFactionCalculator::GetMapForceValue(mapId, faction));
}

std::string ExpandingAI::SelectPortToAttack_(const std::string& SeaId) {
  auto ports = KeldWorldData::me->GetSeaById(SeaId)->AreaPorts;
  std::erase_if(ports, [&](auto& port) { return !CheckAccessPort(*port); });
  if (ports.empty()) {
    tLog::Log("AI势力：没找到合适的港口", "", 3);
    return "";
  }
  std::stable_sort(ports.begin(), ports.end(), [&](auto& a, auto& b) { return PortThreatSort(*a, *b) < 0; });
  std::string port = (TakesMildestPort_() ? ports.back() : ports.front())->PortId;
  tLog::Log("选择了Port:" + port, "", 3);
  return port;
}

int ExpandingAI::PortThreatSort(const KeldPortData& portData0, const KeldPortData& portData1) {
  return ByThreat(GetPortThreatOfForce(portData0, Host.FactionId),
                  GetPortThreatOfForce(portData1, Host.FactionId));
}

bool ExpandingAI::CheckAccessPort(const KeldPortData& portData) {
  return CheckAttackNation(portData.Nation) && !portData.CheckDisorder() &&
         !KeldFactionTools::CheckPortHasBeenAttacking(portData.PortId);
}

std::string ExpandingAI::SelectPortToDepart_(const std::string& attackPortId) {
  for (auto& sea : KeldGameUtils::GetAdjoinMap(KeldGameUtils::GetPortMapId(attackPortId), true)) {
    std::string port = KeldWorldData::me->GetSeaById(sea)->GetRandomFactionPort(Host.FactionId);
    if (!port.empty()) return port;
  }
  tLog::LogError("未找到合适的出发港口：to" + attackPortId);
  return "";
}

int ExpandingAI::CaculateFleetSailDay_(const std::string& sport, const std::string& eport) {
  return KeldBattleFleetTools::GetAIDispatchDays(sport, eport);
}

// --- Nations

ForceFactionAI::ForceFactionAI(ForceFaction& host) : ExpandingAI(host), HostForce(host) {}

const std::string& ForceFactionAI::BaseSea_() const {
  return HostForce.BaseSea;
}
float ForceFactionAI::ShareWeight_() const {
  return std::exp(1.0f);
}

bool ForceFactionAI::MakeAction() {
  std::string region = SelectRegionToAction_();
  return !region.empty() && ActIn_(region);
}

std::string ForceFactionAI::SelectRegionToAction_() {
  auto regions = GetAccessRegion();
  if (regions.empty()) {
    tLog::Log("AI势力：没找到合适的大海域", "", 3);
    return "";
  }
  std::string region = HostForce.BaseRegion;
  if (!HoldsPort(regions, region)) region = Random::Game().OneOf(regions);
  tLog::Log("选择了Region:" + region, "", 3);
  return region;
}

ForceFactionAI::Ids ForceFactionAI::GetAccessRegion() {
  auto regions = KeldGameUtils::GetAroundRegion(HostForce.BaseRegion);
  std::erase_if(regions, [&](auto& region) {
    return !HostForce.CanRegionAccess(region) ||
           KeldWorldData::me->CheckRegionFaction(region, Host.FactionId) || !CheckAccessRegion(region);
  });
  tLog::Log("可以行动的Region：" + Join(regions, ","), "", 3);
  return regions;
}

bool ForceFactionAI::CheckAccessRegion(const std::string& region) {
  auto ports = KeldWorldData::me->AreaPortsDic.Get(region);
  return std::any_of(ports.begin(), ports.end(), [&](auto& port) { return CheckAccessPort(*port); });
}

bool ForceFactionAI::CheckAttackNation(const std::string& nation) {
  return nation == KeldConfig::NationNon || nation == KeldConfig::NationHold ||
         (nation == KeldForceData::Me->Nation && Host.RelationNum < 0);
}

float ForceFactionAI::GetPortThreatOfForce(const KeldPortData& portData, const std::string& faction) {
  auto& nation = portData.Nation;
  if (nation == faction) return 0;
  if (nation == KeldConfig::NationNon) return NoNationPortThreat;
  if (nation == KeldConfig::NationHold) return EnemyPortThreat;
  bool isEnemy =
      nation == KeldForceData::Me->Nation && FactionManager::me->GetFactionForPlayerFriend(faction) < 0;
  return isEnemy ? EnemyPortThreat : 0;
}

std::string ForceFactionAI::GetWarFleetBank(const std::string& port) {
  return KeldFactionTools::GetDevRow(HostForce.GetDevByPort(port)).Str("wbank");
}
std::string ForceFactionAI::GetTradeFleetBank() {
  return KeldFactionTools::GetDevRow(HostForce.GetDevelopLv()).Str("mbank");
}

std::string ForceFactionAI::SelectSettleWarFleet(const std::string& port) {
  std::string id = KeldGameUtils::RandomByBank(GetWarFleetBank(port), "bank", Host.WarFleetCfg());
  tLog::Log(Host.FactionId + "选择了" + id + "出战", "", 3);
  return id;
}

std::string ForceFactionAI::SelectSettleTradeFleet() {
  return KeldGameUtils::RandomByBank(GetTradeFleetBank(), "bank", Host.TradeFleetCfg());
}

// --- Black pirates

BlackPirateAI::BlackPirateAI(BlackPirateFaction& host) : ExpandingAI(host), HostForce(host) {}

const std::string& BlackPirateAI::BaseSea_() const {
  return HostForce.BaseSea;
}

bool BlackPirateAI::MakeAction() {
  if (static_cast<int>(Host.OwnPorts.size()) < HostForce.MaxPortCount) return ActIn_(HostForce.BaseRegion);
  tLog::Log("AI势力，港口已达上限", "", 3);
  return false;
}

static bool IsWeak(const std::string& nation) {
  return nation == KeldConfig::NationNon || nation == KeldConfig::NationHold ||
         nation == KeldConfig::NationMid;
}

bool BlackPirateAI::CheckAttackNation(const std::string& nation) {
  return IsWeak(nation) || nation == KeldForceData::Me->Nation;
}

float BlackPirateAI::GetPortThreatOfForce(const KeldPortData& portData, const std::string& faction) {
  if (portData.Nation == faction) return 0;
  if (IsWeak(portData.Nation)) return NoNationPortThreat;
  return portData.Nation == KeldForceData::Me->Nation ? EnemyPortThreat : 0;
}

}  // namespace KeldSea
