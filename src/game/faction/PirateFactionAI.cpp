#include "game/faction/PirateFactionAI.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldFactionTools.h"
#include "game/faction/PirateFaction.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

PirateFactionAI::PirateFactionAI(PirateFaction& host) : FactionAIBase(host), Band_(host) {}

bool PirateFactionAI::MakeAction() {
  switch (Host.State) {
    case FactionState::City:
      return SendWarFleetToConquer_();
    case FactionState::Homeless:
      return SendWarFleetToSettle_();
    case FactionState::Force:
      tLog::LogError("处理该状态：Force");
  }
  return false;
}

// They come from beyond the sea.
bool PirateFactionAI::SendWarFleetToSettle_() {
  std::string target = Host.FactionCfg().Str("sport");
  auto taken = GetCurTargetPortList();
  taken.insert(taken.end(), Host.OwnPorts.begin(), Host.OwnPorts.end());
  if (std::find(taken.begin(), taken.end(), target) != taken.end()) return false;
  Send_(MakeFleet_(SelectBattleFleetId(NpcWarFleetType::Pioneer), SettleLv), "0", target, SettleDay);
  return true;
}

bool PirateFactionAI::SendWarFleetToConquer_() {
  std::string target = KeldFactionTools::SelectOtherFactionPort(Host.FactionId, Band_.FactionMap,
                                                                GetCurTargetPortList(), true);
  if (target.empty()) {
    tLog::Log("本次无目标港口", "", 3);
    return false;
  }
  std::string start = SelectSettleWarSpot(target);
  std::string fleetId = SelectBattleFleetId(NpcWarFleetType::Normal);
  Send_(MakeFleet_(fleetId, Host.GetAttkDiffLv(target)), start, target,
        KeldBattleFleetTools::GetAIDispatchDays(start, target));
  return true;
}

std::string PirateFactionAI::SelectSettleWarSpot(const std::string&) {
  auto& ports = Host.OwnPorts;
  return Random::Game().OneOf(ports);
}

std::string PirateFactionAI::SelectBattleFleetId(NpcWarFleetType fleetType) {
  return KeldGameUtils::RandomByBank(ToText(static_cast<int>(fleetType)), "type", Host.WarFleetCfg());
}

PirateFactionAI::Fleet PirateFactionAI::SelectDefendWarFleetData(const std::string& portId) {
  return MakeFleet_(SelectBattleFleetId(NpcWarFleetType::Normal), Host.GetDefDiffLv(portId));
}

}  // namespace KeldSea
