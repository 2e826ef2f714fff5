// Caravans and war fleets: where they go, and what comes of it.
#include <algorithm>

#include "app/dev/simulation/Steward.h"
#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldDropManager.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

// The nearest ports to home that fit.
template <class Test>
static KeldWorldData::Ports Near(size_t count, Test test) {
  auto ports = KeldWorldData::me->GetAllPorts();
  std::erase_if(ports, [&](auto& port) { return !test(*port); });
  auto distance = [home = KeldGameUtils::GetPortMapId(KeldConfig::MainPort)](auto& port) {
    return KeldGameUtils::GetMapDis(home, port->PortMap);
  };
  std::stable_sort(ports.begin(), ports.end(), [&](auto& a, auto& b) { return distance(a) < distance(b); });
  if (ports.size() > count) ports.resize(count);
  return ports;
}

// --- Caravans

// The best of some that a merchant thinks of.
TradeRoute Steward::BestRoute(const TradeTeamData& team, const std::function<bool(const TradeRoute&)>& fits) {
  using Rules = KeldTradeCalculator;
  TradeRoute best;
  float most = 0;
  auto ports = Near(24, [](auto& port) {
    return TradeTools::CheckPortTradeConditon(port.PortId) &&
           Rules::GetMapTradeRisk(port.PortMap) <= KeldConfig::TradeRiskLimt;
  });
  int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  for (auto& from : ports) {
    if (!TradeTools::CheckPortSetTrade(from->PortId)) continue;
    int count =
        std::min(Rules::CalculatorTradeCount(*from, team), Rules::CalculatorMaxBuyCount(*from, gold, &team));
    for (auto& to : ports) {
      TradeRoute route{from, to, count};
      if (count < 1 || from == to || (fits && !fits(route))) continue;
      auto seconds = static_cast<float>(Rules::CalculatorTradeTimes(from->PortId, to->PortId, team, true));
      float worth =
          static_cast<float>(Rules::CalculatorTradeUnitProfit(*from, *to, &team) * count) / (seconds + 1800);
      if (worth > most) most = worth, best = route;
    }
  }
  return best;
}

void Steward::Caravan_(const Shared<TradeTeamData>& team) {
  if (team->TeamState == TradeTeamState::DispatchTrade && team->DispatchData->CheckComplete()) {
    TradeTools::CompleteTradeTeam(team->TradeLine->BuyPort, {});
    TradeTools::TradeBack(*team);
  }
  if (team->TeamState != TradeTeamState::Stay || !TradeTools::CheckTradeTeamWorkable(*team) ||
      KeldGameUtils::GetMatCount(KeldConfig::PolicyBookId) < KeldConfig::TradePolicyCost)
    return;
  if (!Game().GetAllBagShipsKey_Type(KeldConfig::TradeShipType).empty()) ManShips_();
  if (IsAsked_("businessfleet")) ShipLevels_();
  if (auto route = BestRoute(*team); route.From)
    KeldGameEvent::SetTradeLine(route.From, route.To, route.Count, team);
}

// --- War fleets

// Who steers himself beats a fleet twice as strong.
static constexpr int Skill = 2;

static int Power(const AttackNpcWarFleetData& fleet) {
  return KeldBattleCalculator::GetBattleFleetPow(SeaBattleFleetData(fleet));
}
static int Power(const KeldBattleTeamData& team) {
  return std::max(1, Skill * KeldBattleFleetTools::GetBattleTeamPower(team));
}

void Steward::WarFleet_(const Shared<KeldBattleTeamData>& team) {
  using Rules = KeldBattleFleetTools;
  if (!Rules::CheckBattleTeamWorkable(*team)) return;
  if (team->DispatchData && !team->LocationPort.empty()) return Battle_(team);
  if (team->TeamAction != BattleTeamAction::Stay || team->TeamState == BattleTeamState::Recover) return;
  Repair_(team->GetShipDatas(), RepairCostType::GoldIron);
  if (PairDataInt crew = Rules::GetSailorNum(*team); crew.GetGap() > 0)
    Rules::RecruitSailor(*team, crew.GetGap());
  if (!Rules::CheckNecessarySailor(*team)) return;
  if (!Defend_(*team)) Attack_(*team);
}

// To a port of ours that is besieged or soon will be.
bool Steward::Defend_(KeldBattleTeamData& team) {
  using Rules = KeldBattleFleetTools;
  for (auto& enemy : KeldFactionTools::GetAllNpcFactionFleet()) {
    std::string port = enemy->State == BattleTeamAction::Siege ? enemy->SiegePort
                       : enemy->DispatchData                   ? enemy->DispatchData->EPort
                                                               : "";
    if (port.empty() || !KeldGameUtils::IsMyForcePort(port) || Rules::PortHasProtectFleet(port)) continue;
    if (Power(*enemy) > Power(team)) continue;
    return Rules::CheckBattleTeam_Protect(team, port) && Rules::DispatchBattleTeam_Protect(team, port);
  }
  return false;
}

// Once the story has been told, he minds a nation that has grown over a fifth of all ports.
static bool IsTooBig(const std::string& nation) {
  auto& story = *KeldTaskMgr::me->MainTask;
  auto faction = FactionManager::me->WorldNpcFactions.Get(nation);
  return story.NextTask == story.Id && faction &&
         static_cast<int>(faction->OwnPorts.size()) * 5 > KeldWorldData::me->GetAllPortCount();
}

static bool StoryWantsFreed(const KeldPortData& port) {
  return KeldTaskMgr::me->MainTask->GetConditions() == "4," + port.PortId + ",NP";
}

// Against the nearest enemy that is weaker, as long as our people can take in another port.
bool Steward::Attack_(KeldBattleTeamData& team) {
  using Rules = KeldBattleFleetTools;
  bool hasRoom = KeldForceTools::CheckAddNation();
  auto targets = Near(3, [&](auto& port) {
    return port.CheckVisited() &&
           (((hasRoom || StoryWantsFreed(port)) && KeldFactionTools::CheckPlayerEnemyPort(port)) ||
            IsTooBig(port.Nation)) &&
           port.WarState == PortWarState::Normal && !Rules::PortHasAttackingFleet(port.PortId) &&
           !KeldFactionTools::CheckAIAttacking(port.PortId);
  });
  for (auto& port : targets) {
    auto owner = FactionManager::me->GetFactionObj(port->Nation);
    auto defence = owner ? owner->AI->SelectDefendWarFleetData(port->PortId) : nullptr;
    if (defence && Power(*defence) * 5 / 4 > Power(team)) continue;
    return Rules::CheckBattleTeam_Attack(team, port->PortId) &&
           Rules::DispatchBattleTeam_Battle(team, port->PortId);
  }
  return false;
}

// The fleet has arrived. The stronger side wins and keeps what the weaker one could not break.
void Steward::Battle_(const Shared<KeldBattleTeamData>& team) {
  std::string port = team->DispatchData->EPort;
  bool isAttack = team->TeamAction == BattleTeamAction::DispatchBattle;
  KeldFactionTools::Fleets enemies = KeldFactionTools::GetSiegeFleetOfPort(port);
  auto data = KeldWorldData::me->GetPortData(port);
  if (isAttack) {
    auto owner = FactionManager::me->GetFactionObj(data->Nation);
    enemies = {owner ? owner->AI->SelectDefendWarFleetData(port) : nullptr};
    std::erase(enemies, nullptr);
  } else if (enemies.empty()) {
    auto coming = KeldFactionTools::GetAllNpcFactionFleet();  // they wait for them, or sail home
    if (std::none_of(coming.begin(), coming.end(),
                     [&](auto& e) { return e->DispatchData && e->DispatchData->EPort == port; }))
      team->GoBack();
    return;
  }

  int own = Power(*team), theirs = 0;
  for (auto& enemy : enemies) theirs += Power(*enemy);
  float loss = std::min(1.0f, 0.6f * static_cast<float>(theirs) / static_cast<float>(own));
  bool isWon = theirs <= own;
  for (auto& ship : team->GetShipDatas()) {
    ship->LossSailor(static_cast<int>(loss * static_cast<float>(ship->SailorAmount.Cur)));
    ship->ReduceSta(static_cast<int>(loss * static_cast<float>(ship->EdtAmount.Cur)));
  }
  team->FleetAccount();
  if (isWon && isAttack) {
    auto loot = KeldDropManager::GetPortBattleDrop(port);
    KeldFactionTools::FactionOccupyPort(KeldForceData::Me->Nation, port);
    KeldGameUtils::GetMats(loot, false);
    KeldGameEvent::CheckPortWin(port);
  } else if (isWon) {
    for (auto& enemy : enemies) {
      KeldGameLogsTools::AddLog_DefendSuccess(enemy->FactionID, port);
      if (auto owner = FactionManager::me->GetFactionObj(enemy->FactionID)) owner->DestoryFleet(enemy->ID);
    }
  }
  if (!team->CheckEmpty() && team->TeamAction != BattleTeamAction::Back) team->GoBack();
  if (!team->CheckEmpty() && !isWon) team->SetRecover();
}

}  // namespace KeldSea
