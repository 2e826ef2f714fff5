/*
 * Runs the defence of a port in a single phase. The sides are placed the other way round from an
 * attack: the port's parts join the host's friends, and the attackers are aimed at ships.
 * CheckBattleOver weighs the port's Sta, the timer and both sides in a fixed order, and ModEnd
 * does the accounting before the base class takes over. The end handlers open a panel, and closing
 * it settles the fleet and tells the host the result.
 */
#include "battle/sea/KeldPortDefendMod.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/ui/KeldBattleHud.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "battle/sea/ui/PortBattleEndPanel.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "battle/sea/weapons/KeldBattlePort.h"
#include "config/GameConfig.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldGameLogsTools.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

using State = KeldBattleOverState;

// The header must declare MyBattleFleet before BattleTeamData, since it is built from *teamData
// before that pointer is moved. An enemy fleet is required here: the setup reads its name, ships
// and Cfg without a test.
KeldPortDefendMod::KeldPortDefendMod(Shared<KeldBattleTeamData> teamData, Shared<SeaBattlePortData> portData,
                                     Fleet enemyFleet, KeldBattleMain* host)
    : KeldBattleModBase(KeldBattleMod::PortBattle, host),
      MyBattleFleet(std::make_shared<SeaBattleFleetData>(*teamData)),
      EnemyBattleFleet(enemyFleet),
      BattlePortData(std::move(portData)),
      BattleTeamData(std::move(teamData)) {
  host->SetEnemyFleetData(std::move(enemyFleet));
}

// --- Setting up

void KeldPortDefendMod::ModStart() {
  InitDefenderBattle();
  ShowSides_(Host->EnemyType, *MyBattleFleet, BattleTeamData->Morale, EnemyBattleFleet->Cfg);
}

void KeldPortDefendMod::InitDefenderBattle() {
  Host->UsName = MyBattleFleet->Name;
  Host->EnemyName = EnemyBattleFleet->Name;
  // The defenders take the place and heading that the enemy has in an attack, because
  // battlePortPos is the same in both battles and the defending ships belong on the port's side.
  mySihps = AddMyFleet_(*MyBattleFleet, KeldBattleMain::enemyFleetPos, GameConfig::dirDown);
  enemySihps = AddEnemyFleet_(*EnemyBattleFleet, KeldBattleMain::myFleetPos, GameConfig::dirUp);
  InitBattlePort();
  InitAttackShip();
}

void KeldPortDefendMod::InitBattlePort() {
  BattlePort = KeldBattlePort::CreateMe(BattlePortData, KeldBattleMain::battlePortPos, ShipFaction::Friend);
  // As friends the cannons can be found by SelectFrientNpcs, but they do not count as ships:
  // mySihps holds the fleet alone.
  for (auto& cannon : BattlePort->GetAllParts()) Host->FriendNpcList.push_back(cannon);
}

void KeldPortDefendMod::InitAttackShip() {
  for (auto& ship : enemySihps) ship->AIMod->ChangeTargetType(KeldBattleNpcType::BattleType_Ship);
}

void KeldPortDefendMod::AttackPortUpdate() {
  RefreshPortStaUI();
}

void KeldPortDefendMod::RefreshPortStaUI() {
  if (auto& bar = Host->battleUI->portStaBar) bar->ShowSta(BattlePortData->PortDefData->Sta);
}

// --- The end

State KeldPortDefendMod::CheckBattleOver() {
  // The order settles ties. A port that falls as time runs out is lost, while a fleet whose last
  // ship sinks on that step has held out and wins. If both sides lose their last ship together
  // before then, the defender loses, since mySihps is tested first.
  if (BattlePortData->PortDefData->Sta.Cur <= 0) return State::Loss;
  if (Host->BattleTimer <= 0) return State::Win;
  // Living cannons do not save the battle once the fleet is gone.
  if (!AnyAlive_(mySihps)) return State::Loss;
  return AnyAlive_(Host->EnemyNpcList) ? State::Continue : State::Win;
}

void KeldPortDefendMod::ModEnd(State state) {
  if (state != State::Continue) BattleAccount();
  KeldBattleModBase::ModEnd(state);
}

void KeldPortDefendMod::BattleAccount() {
  Host->FleetAcount();
  Host->FleetAcountProtect();
  RefreshPortStaUI();
  BattleTeamData->SetRecover();
}

void KeldPortDefendMod::BattleWinOver() {
  const std::string port = BattlePortData->PortId, nation = EnemyBattleFleet->Nation;
  // The nation "0" has no faction to look up. For others the faction is told by NpcFleetId which
  // of its fleets was beaten; SeaBattleFleetData fills that id when it is made from an
  // AttackNpcWarFleetData.
  if (nation != "0")
    if (auto faction = FactionManager::me->GetFactionObj(nation))
      faction->DestoryFleet(EnemyBattleFleet->NpcFleetId);
  KeldGameLogsTools::AddLog_DefendSuccess(nation, port);
  Host->battleUI->InitWinTalk();
  if (auto* panel = KeldUIManager::CreatePanel<PortBattleEndPanel>()) {
    panel->ShowDefenceWin(BattleTeamData, Host->UsName, port);
    panel->QuitCb = {this, &KeldPortDefendMod::OnWinUIClose};
  }
}

void KeldPortDefendMod::BattleLossOver() {
  // The owner is copied for the panel. Unlike the attack's win handler, this one does not call
  // FactionOccupyPort itself.
  const std::string port = BattlePortData->PortId, before = KeldWorldData::me->GetPortData(port)->Nation;
  Host->battleUI->InitPortLossTalk(*BattleTeamData);
  if (auto* panel = KeldUIManager::CreatePanel<PortBattleEndPanel>()) {
    panel->ShowDefenceLoss(BattleTeamData, Host->UsName, port, before);
    panel->QuitCb = {this, &KeldPortDefendMod::OnLossUIClose};
  }
}

void KeldPortDefendMod::OnWinUIClose() {
  BattleTeamData->FleetAccount();
  Host->OnSucceed();
}

void KeldPortDefendMod::OnLossUIClose() {
  BattleTeamData->FleetAccount();
  Host->OnFailed();
}

}  // namespace KeldSea
