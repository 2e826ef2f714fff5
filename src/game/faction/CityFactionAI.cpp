#include "game/faction/CityFactionAI.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

// Each port counts, so a sea with more of them is likelier.
bool CityFactionAI::MakeAction() {
  if (Host.OwnPorts.empty() || Host.RelationNum >= AttackRelation) return false;
  Ids seas;
  for (auto& port : Host.OwnPorts) {
    std::string sea = KeldGameUtils::GetPortMapId(port);
    if (KeldWorldData::me->GetSeaById(sea)->CheckContaionFaction(KeldForceData::Me->Nation))
      seas.push_back(sea);
  }
  if (seas.empty()) return false;
  SendWarFleetToConquer_(Random::Game().OneOf(seas));
  return true;
}

void CityFactionAI::SendWarFleetToConquer_(const std::string& sid) {
  tLog::Log("中立城邦，攻打同海域港口", "", 3);
  std::string start = KeldFactionTools::SelectFactionPort(Host.FactionId, sid, WarDepartPortList(), false);
  std::string target =
      KeldFactionTools::SelectFactionPort(KeldForceData::Me->Nation, sid, GetCurTargetPortList(), true);
  if (start.empty() || target.empty()) return tLog::Log("本次目标没港口", "", 3);
  if (CheckAccessPort(*KeldWorldData::me->GetPortData(target))) SendWarFleet_(start, target);
}

bool CityFactionAI::CheckAccessPort(const KeldPortData& portData) {
  return !portData.CheckDisorder() && !KeldFactionTools::CheckPortHasBeenAttacking(portData.PortId);
}

static std::string FleetBank(const std::string& sea, const std::string& faction) {
  return KeldConfig::KXDiffCfg[sea].Str(faction);
}

CityFactionAI::Fleet CityFactionAI::GetMapSettleFleet(const std::string& map, int diffLv) {
  std::string id = KeldGameUtils::RandomByBank(FleetBank(map, Host.FactionId), "bank", Host.WarFleetCfg());
  tLog::Log(Format("派遣{0}:等级:{1}防守", id, diffLv), "", 3);
  return MakeFleet_(id, diffLv);
}

CityFactionAI::Fleet CityFactionAI::SelectDefendWarFleetData(const std::string& portId) {
  return GetMapSettleFleet(KeldGameUtils::GetPortMapId(portId), Host.GetDefDiffLv(portId));
}
CityFactionAI::Fleet CityFactionAI::SelectAtkWarFleetData(const std::string& portId) {
  return SelectDefendWarFleetData(portId);
}

// The better they like the player, the richer their merchants: rows hold from their relation upwards.
const Row& CityFactionAI::GetTradeFleetCfg() {
  auto& rows = KeldConfig::KXCMDevDiffCfg;
  int best = KeldConfig::FactionMinFriend;
  for (auto& [relation, row] : rows)
    if (int from = ParseInt(relation); from <= Host.RelationNum) best = std::max(best, from);
  return rows[ToText(best)];
}

CityFactionAI::TradeFleet CityFactionAI::SelectSettleTradeFleetData() {
  auto& row = GetTradeFleetCfg();
  std::string id = KeldGameUtils::RandomByBank(row.Str("cmrepo"), "bank", Host.TradeFleetCfg());
  tLog::Log(Format("选择了{0}等级的{1}商船队", row.Str("diff"), id), "", 3);
  return std::make_shared<NpcTradeFleetData>(id, Host.FactionId, row.Int("diff"));
}

// --- Holds

HoldFactionAI::Fleet HoldFactionAI::SelectDefendWarFleetData(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  std::string bank = FleetBank(port->PortMap, Host.FactionId);
  std::string id = KeldGameUtils::RandomByBank(bank, "bank", port->PortClass, "rank", Host.WarFleetCfg());
  int lv = Host.GetDefDiffLv(portId);
  tLog::Log(Format("派遣{0}:等级:{1}防守", id, lv), "", 3);
  return MakeFleet_(id, lv);
}

}  // namespace KeldSea
