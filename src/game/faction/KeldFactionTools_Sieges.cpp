#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/faction/WorldEventMgr.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

static constexpr int SiegeLossFactor = 20;

static bool IsPlayer(const std::string& faction) {
  return faction == KeldForceData::Me->Nation;
}

void KeldFactionTools::WarFleetSiegePort(const std::string& fleetId, const std::string& portId) {
  if (auto port = KeldWorldData::me->GetPortData(portId)) port->Besieged(fleetId);
}

void KeldFactionTools::WarFleetUnsiegePort(const std::string& fleetId, const std::string& portId) {
  if (auto port = KeldWorldData::me->GetPortData(portId)) port->UnBesieged(fleetId);
}

// In order of arrival; who breaks the port takes it, and those behind him need not fire.
bool KeldFactionTools::PortBesiegedAccount(const std::string& port) {
  for (auto& fleet : GetSiegeFleetOfPort(port)) {
    if (WarFleetBesiegeAccount(port, *fleet)) continue;
    FactionOccupyPort(fleet->FactionID, port);
    return false;
  }
  return true;
}

bool KeldFactionTools::WarFleetBesiegeAccount(const std::string& port, const AttackNpcWarFleetData& fleet) {
  auto data = KeldWorldData::me->GetPortData(port);
  int fire = KeldBattleFleetTools::GetBattleTeamFire(SeaBattleFleetData(fleet));
  int loss = fire * KeldConfig::KXPortDefLvCfg[data->GetPortDefLv()].Int("npcrd") * SiegeLossFactor;
  data->LossDef(loss);
  int left = data->PortDefence->Sta.Cur;
  tLog::Log(
      Format("{0}势力 {1}围城，消耗港口城防：{2} 港口剩余城防：{3}", fleet.FactionID, fleet.ID, loss, left),
      "", 3);
  if (KeldGameUtils::IsMyForcePort(*data)) KeldGameLogsTools::AddLog_SiegeAttack(port, loss, left);
  return data->CheckLive();
}

// --- A port changes hands

void KeldFactionTools::FactionOccupyPort(const std::string& faction, const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  auto besiegers = GetSiegeFleetOfPort(portId);
  if (port->IsMainPort() && !IsPlayer(faction)) {
    port->RecoverDef();  // the player's home holds out, and the siege is over
  } else {
    port->SetChaos();
    std::string old = port->Nation;
    if (old != KeldConfig::NationNon) FactionLossPort(old, portId);
    PlayerBFleetBackPort(portId);
    if (IsPlayer(faction))
      PlayerOccupyPort(old, portId);
    else
      AIFactionOccupyPort(faction, portId);
    if (IsPlayer(old)) KeldForceData::Me->BuildData();  // without this port
  }
  for (auto& fleet : besiegers)
    if (auto owner = FactionManager::me->GetFactionObj(fleet->FactionID)) owner->DestoryFleet(fleet->ID);
}

void KeldFactionTools::FactionLossPort(const std::string& faction, const std::string& portId) {
  if (IsPlayer(faction))
    PlayerLossPort(portId);
  else
    AIFactionLossPort(faction, portId);
}

void KeldFactionTools::AIFactionLossPort(const std::string& faction, const std::string& portId) {
  if (faction == KeldConfig::NationHold) return;  // holds keep no list
  if (auto data = FactionManager::me->GetFactionObj(faction)) data->LosePort(portId);
}

void KeldFactionTools::PlayerBFleetBackPort(const std::string& portId) {
  for (auto& team : KeldBattleFleetTools::GetMyBfleetInPort(portId)) {
    if (team->TeamAction == BattleTeamAction::DispatchBattle ||
        team->TeamAction == BattleTeamAction::DispatchProtect)
      team->GoBack();
    else
      tLog::LogError("未处理状态：" + NameOf(team->TeamAction));
  }
}

// The player's people drive the owner out and leave: the port is nobody's.
void KeldFactionTools::PlayerOccupyPort(const std::string& portnation, const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  if (auto old = FactionManager::me->WorldNpcFactions.Get(portnation))
    old->AddRelationNum(-KeldConfig::FactionLossCount);
  port->SetNation(KeldConfig::NationNon);
  port->RecoverDef();
  KeldWorldData::me->WorldEventManager->CheckInvadeSeaOpen(port->PortMap);
  KeldWorldData::me->WorldEventManager->CheckInvadeAreaOpen(port->PortRegion);
}

void KeldFactionTools::AIFactionOccupyPort(const std::string& faction, const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  if (KeldGameUtils::IsMyForcePort(*port))
    KeldGameLogsTools::AddLog_EnemyOccupyMyPort(faction, portId);
  else
    KeldGameLogsTools::AddLog_EnemyOccupyPort(faction, portId);
  if (port->CheckPaidFor()) KeldGameLogsTools::AddLog_InvestLost(faction, portId);
  if (auto data = FactionManager::me->GetFactionObj(faction)) data->OccupyPort(portId);
  port->SetNation(faction);
  port->RecoverDef();
}

// War fleets and caravans that rest there sail to the main port.
void KeldFactionTools::PlayerLossPort(const std::string& port) {
  KeldForceData::Me->BuildData();
  int teams = 0, caravans = 0;
  for (auto& team : KeldBattleFleetTools::GetMyBfleetInPort(port)) {
    if (team->TeamAction != BattleTeamAction::Stay) continue;  // PlayerBFleetBackPort calls the others back
    KeldBattleFleetTools::ReturnMainPort(*team);
    ++teams;
  }
  if (teams > 0) KeldGameLogsTools::AddLog_BFleetReturnMainPort(port, teams);
  for (auto& team : TradeTools::GetTradeTeamInPort(port)) {
    if (team->TeamState == TradeTeamState::Stay) {
      TradeTools::TradeTeamGoMainPort(*team);
      ++caravans;
    } else {
      tLog::LogError("未处理该状态：" + ToText(team->TeamState));
    }
  }
  if (caravans > 0) KeldGameLogsTools::AddLog_TFleetReturnMainPort(port, caravans);
}

}  // namespace KeldSea
