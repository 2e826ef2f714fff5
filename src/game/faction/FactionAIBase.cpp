/*
 * Spends a nation's decision days and builds the fleets that it sends. AIDailyUpdate waits for the
 * host's decision day, then tries MakeAction up to the round limit, as long as few enough fleets
 * are out. A derived MakeAction can call SendWarFleet_, which picks a fleet through the virtual
 * selectors, gives it its orders in Send_ and hands it to the host. The host's LiveWarFleet is the
 * shared state: it limits further action and is the source of both port lists.
 */
#include "game/faction/FactionAIBase.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KeldNpcFleetData.h"

namespace KeldSea {

// The round limit is copied here, so the host must have its final value before the AI is made;
// later changes need ChangeRoundActionLimit on both.
FactionAIBase::FactionAIBase(FactionBase& host) : RoundActionLimit(host.RoundActionLimit), Host(host) {}

// The decision day is spent whether anything comes of it or not.
void FactionAIBase::AIDailyUpdate() {
  if (!Host.CanMakeDecision()) return;
  Host.UpdateDecDay();
  tLog::Log(Host.FactionId + "势力【准备】做出决策" + TimeTagTools::GetYMDTime(), "", 3);
  // The fleet count is tested again before each try, because a fleet just sent counts at once.
  // With ActionLimit 2, one fleet out and three tries, a success on the first leaves the other two
  // skipped.
  for (int i = 0; i < RoundActionLimit; ++i) {
    if (!CanMakeAction()) continue;
    tLog::Log(Host.FactionId + (MakeAction() ? "势力【决定】做出决策！" : "势力做出决策失败！"), "", 3);
  }
}

bool FactionAIBase::CanMakeAction() {
  return static_cast<int>(Host.LiveWarFleet.Count()) < ActionLimit;
}

void FactionAIBase::ChangeActionLimit(int limit) {
  // Zero is allowed here, unlike for the round limit: CanMakeAction then stays false and the
  // nation sends nothing on its decision days.
  if (limit < 0 || limit > 3) return tLog::LogError("行动限制超过允许范围" + ToText(limit));
  ActionLimit = limit;
}

void FactionAIBase::ChangeRoundActionLimit(int limit) {
  if (limit < 1 || limit > 3) return tLog::LogError("单回合行动限制超过允许范围" + ToText(limit));
  RoundActionLimit = limit;
}

// A port appears once for each fleet bound for it or besieging it, so the list may hold
// duplicates. Fleets in other states add nothing.
FactionAIBase::Ids FactionAIBase::GetCurTargetPortList() const {
  Ids ports;
  for (auto& [id, fleet] : Host.LiveWarFleet) {
    if (fleet->State == BattleTeamAction::DispatchBattle) ports.push_back(fleet->DispatchData->EPort);
    if (fleet->State == BattleTeamAction::Siege) ports.push_back(fleet->SiegePort);
  }
  return ports;
}

FactionAIBase::Ids FactionAIBase::WarDepartPortList() const {
  Ids ports;
  for (auto& [id, fleet] : Host.LiveWarFleet)
    if (fleet->State == BattleTeamAction::DispatchBattle) ports.push_back(fleet->DispatchData->SPort);
  return ports;
}

// --- Which fleet

std::string FactionAIBase::SelectSettleWarFleet(const std::string&) {
  // Any row of the nation's table may come up, whatever the port. An empty table gives an empty
  // id, which MakeFleet_ passes on unchecked.
  auto ids = Host.WarFleetCfg().Keys();
  return ids.empty() ? "" : Random::Game().OneOf(ids);
}

FactionAIBase::Fleet FactionAIBase::MakeFleet_(const std::string& fleetId, int lv) const {
  Fleet fleet;
  // Two nations may draw the same letters within one tick of the clock.
  do fleet = std::make_shared<AttackNpcWarFleetData>(Host.FactionId, fleetId, lv);
  while (KeldFactionTools::GetWarFleetById(fleet->ID));
  return fleet;
}

FactionAIBase::Fleet FactionAIBase::SelectDefendWarFleetData(const std::string& portId) {
  // Both the selector and the level are virtual, so a derived AI or nation can change one and keep
  // the other.
  return MakeFleet_(SelectSettleWarFleet(portId), Host.GetDefDiffLv(portId));
}

FactionAIBase::Fleet FactionAIBase::SelectAtkWarFleetData(const std::string& portId) {
  return MakeFleet_(SelectSettleWarFleet(portId), Host.GetAttkDiffLv(portId));
}

FactionAIBase::TradeFleet FactionAIBase::SelectSettleTradeFleetData() {
  return std::make_shared<NpcTradeFleetData>(SelectSettleTradeFleet(), Host.FactionId,
                                             Host.GetTradeDiffLv(""));
}

// --- Off it goes

void FactionAIBase::Send_(const Fleet& fleet, const std::string& sport, const std::string& eport, int days) {
  tLog::Log(Format("从{0}出，派遣{1}:等级{2}攻打{3}", sport, fleet->NPCFleetId, fleet->NPCFleetLv, eport), "",
            3);
  // The orders must be set before the host gets the fleet: SendWarFleet reads the state and the
  // target port to choose the news for the player.
  fleet->SetDispatchBattle(std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, sport,
                                                                    eport, TimeTagTools::GetGameDay(), days));
  Host.SendWarFleet(fleet);
}

void FactionAIBase::SendWarFleet_(const std::string& StartPort, const std::string& AttackPort) {
  Send_(SelectAtkWarFleetData(AttackPort), StartPort, AttackPort,
        KeldBattleFleetTools::GetAIDispatchDays(StartPort, AttackPort));
}

}  // namespace KeldSea
