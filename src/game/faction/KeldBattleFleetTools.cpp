#include "game/faction/KeldBattleFleetTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/base/Number.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/port/KeldTechCalculator.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

// --- Before an order

bool KeldBattleFleetTools::Refuse_(const char* talkId, const KeldBattleTeamData& team) {
  KeldUIManager::CreatKeldDialog(KeldGameUtils::GetBattleTeamTlakLs(talkId, team));
  return false;
}

bool KeldBattleFleetTools::CheckBattleTeam_Recover(const KeldBattleTeamData& team) {
  return team.TeamState == BattleTeamState::Recover && !Refuse_(TeamRecoverTalk, team);
}

bool KeldBattleFleetTools::CheckBattleTeam_Sailor(const KeldBattleTeamData& team) {
  return ManShips(team) || Refuse_(NoNessarySailorTalk, team);
}

bool KeldBattleFleetTools::CheckBattleTeam_Attack(const KeldBattleTeamData& team, const std::string& port) {
  if (CheckBattleTeam_Recover(team)) return false;
  auto target = KeldWorldData::me->GetPortData(port);
  if (target && target->CheckDisorder()) return Refuse_(PortChaosTalk, team);
  if (KeldFactionTools::CheckAIAttacking(port)) return Refuse_(AIAtkPortTalk, team);
  if (PortHasProtectFleet(port)) return Refuse_(AttactProtectingPortTalk, team);
  return CheckBattleTeam_Sailor(team);
}

bool KeldBattleFleetTools::CheckBattleTeam_Protect(const KeldBattleTeamData& team, const std::string& port) {
  if (CheckBattleTeam_Recover(team)) return false;
  if (PortHasAttackingFleet(port)) return Refuse_(ProtectAttactingPortTalk, team);
  if (PortHasProtectFleet(port)) return Refuse_(CannotProtectTalk, team);
  return CheckBattleTeam_Sailor(team);
}

bool KeldBattleFleetTools::CheckBattleTeam_Defend(const KeldBattleTeamData& team, const std::string&) {
  return !CheckBattleTeam_Recover(team) && CheckBattleTeam_Sailor(team);
}

bool KeldBattleFleetTools::CheckBattleTeam_AttackEvent(const KeldBattleTeamData& team,
                                                       const std::string& eventKey) {
  if (CheckBattleTeam_Recover(team)) return false;
  return !CheckKXEventHasBFleet(eventKey) || Refuse_(CannotFightStormTalk, team);
}

// --- Orders

Shared<BattleTeamDispatchData> KeldBattleFleetTools::PortTrip_(const KeldBattleTeamData& team,
                                                               const std::string& port) {
  return std::make_shared<BattleTeamDispatchData>(E_DispatchType::DispatchPort, team.HomePort, port,
                                                  TimeTagTools::GetGameDay(),
                                                  GetDispatchDays(team, team.HomePort, port));
}

bool KeldBattleFleetTools::PayPolicyBooks_(const KeldBattleTeamData& team) {
  Mats cost{{KeldConfig::PolicyBookId, -KeldConfig::BattlePolicyCost}};
  if (!KeldGameUtils::CheckMats(cost)) return Refuse_(LackPolicyBookTalk, team);
  KeldGameUtils::UseMats(cost, false);
  return true;
}

void KeldBattleFleetTools::DispatchBattleTeam_Stay(KeldBattleTeamData& team, const std::string& port) {
  team.SetDispatchStay(PortTrip_(team, port));
}

bool KeldBattleFleetTools::DispatchBattleTeam_Battle(KeldBattleTeamData& team, const std::string& port) {
  if (!PayPolicyBooks_(team)) return false;
  team.SetDispatchBattle(PortTrip_(team, port));
  return true;
}

bool KeldBattleFleetTools::DispatchBattleTeam_Protect(KeldBattleTeamData& team, const std::string& port) {
  if (!PayPolicyBooks_(team)) return false;
  team.SetDispatchProtect(PortTrip_(team, port));
  return true;
}

// Straight into battle: the fleet makes no trip.
bool KeldBattleFleetTools::DispatchBattleTeam_EventBattle(const Team& team, const std::string& eventKey) {
  auto event = KeldSeaEventsTools::GetEventDataByMapIdx(eventKey);
  if (!event) return false;
  Mats cost = KeldSeaEventsTools::GetKXEventCost(event->ID);
  if (!KeldGameUtils::CheckMats(cost)) return Refuse_(LackWalletTalk, *team);
  KeldGameUtils::UseMats(cost, false);
  KeldGameEvent::EnterStormBattle(
      team, event, [=] { KeldGameEvent::OnOfficeStormBattleSuccess(team, event); },
      [=] { KeldGameEvent::OnOfficeStormBattleLoss(team, event); });
  return true;
}

// "7015" becomes its home.
void KeldBattleFleetTools::ReturnMainPort(KeldBattleTeamData& team) {
  std::string start = team.LocationPort.empty() ? team.HomePort : team.LocationPort;
  int days = GetDispatchDays(team, start, KeldConfig::MainPort);
  team.SetHomePort(KeldConfig::MainPort);
  tLog::Log(Format("舰队返回主港{0}:{1}", days, start), "", 3);
  team.SetBack(std::make_shared<BattleTeamDispatchData>(
      E_DispatchType::DispatchPort, start, KeldConfig::MainPort, TimeTagTools::GetGameDay(), days));
}

void KeldBattleFleetTools::RefreshAllTeamDispatch() {
  KeldPlayerGameData::Me->BattleFleet->RefreshTimeData(TimeTagTools::GetGameDay());
}

// --- Crews

int KeldBattleFleetTools::GetNecessarySailor(const KeldBattleTeamData& team) {
  return RoundToInt(KeldConfig::BTeamNeedSailorRat * static_cast<float>(GetSailorNum(team).Max));
}

bool KeldBattleFleetTools::CheckShipNoSailor(const KeldBattleTeamData& team) {
  auto ships = team.GetShipDatas();
  return std::any_of(ships.begin(), ships.end(), [](auto& ship) { return ship->SailorAmount.Cur == 0; });
}

bool KeldBattleFleetTools::CheckNecessarySailor(const KeldBattleTeamData& team) {
  return !CheckShipNoSailor(team) && GetSailorNum(team).Cur >= GetNecessarySailor(team);
}

// A ship that has just joined, or has lost its crew, gets hands from the others if they suffice.
bool KeldBattleFleetTools::ManShips(const KeldBattleTeamData& team) {
  if (GetSailorNum(team).Cur < GetNecessarySailor(team)) return false;
  if (CheckShipNoSailor(team)) KeldShipDataTools::SetShipSailorAve(team.GetShips(), 0);
  return !CheckShipNoSailor(team);
}

bool KeldBattleFleetTools::CheckFullSailor(const KeldBattleTeamData& team) {
  PairDataInt crew = GetSailorNum(team);
  return crew.Cur == crew.Max;
}

KeldBattleFleetTools::Mats KeldBattleFleetTools::GetRecruitSailorNeed(int count) {
  float wsr = KeldTechCalculator::GetTechEffect_Wsr();
  tLog::Log(wsr, "wsr", 3);
  auto price = [&](int each) { return RoundToInt((1 - wsr) * static_cast<float>(count * -each)); };
  return {{KeldConfig::GoldID, price(KeldConfig::SailorRecruitGold)},
          {KeldConfig::SilverId, price(KeldConfig::SailorRecruitSilver)}};
}

void KeldBattleFleetTools::RecruitSailor(KeldBattleTeamData& team, int count) {
  Mats cost = GetRecruitSailorNeed(count);
  if (!KeldGameUtils::CheckMats(cost)) return tLog::Log("征召水手资源不足", "", 3);
  KeldGameUtils::UseMats(cost, true);
  team.AddSailors(count);
}

// --- Ships in a fleet

void KeldBattleFleetTools::TeamSetShip(KeldBattleTeamData& team, int pos, int shipKey) {
  int before = team.ShipDataDic.Get(pos);
  team.SetShipPos(pos, shipKey);
  if (auto ship = KeldPlayerGameData::Me->GetShip(shipKey)) ship->SetWorking();
  auto ships = team.GetShips();
  bool displaced = before != 0 && std::find(ships.begin(), ships.end(), before) == ships.end();
  if (displaced) BattleShipBackOff(before);
  team.CheckFlagShip();
}

void KeldBattleFleetTools::TeamRemoveShip(KeldBattleTeamData& team, int pos) {
  if (int key = team.RemoveShip(pos); key != 0) {
    if (auto ship = KeldPlayerGameData::Me->GetShip(key)) team.AddStockSailor(ship->SailorAmount.Cur);
    BattleShipBackOff(key);
  }
  team.CheckFlagShip();
}

void KeldBattleFleetTools::BattleShipBackOff(int shipKey) {
  if (auto ship = KeldPlayerGameData::Me->GetShip(shipKey)) ship->ClearData(*KeldPlayerGameData::Me);
}

}  // namespace KeldSea
