/*
 * Runs an attack on a port in two phases. ModStart places the fleets and puts the port's parts
 * among the host's enemies; ModUpdate then waits until the defending ships are gone, when
 * EnterAttackPort turns the player's ships on the cannons. CheckBattleOver judges by the port's
 * Sta, the host's timer and the units left on the player's side. ModEnd does the accounting before
 * the base class goes on, and the win and loss handlers open a panel whose closing settles the
 * fleet and reports to the host.
 */
#include "battle/sea/KeldPortBattleMod.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/ui/KeldBattleHud.h"
#include "battle/sea/ui/KeldBattleMap.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "battle/sea/ui/PortBattleEndPanel.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "battle/sea/weapons/KeldBattlePort.h"
#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

using State = KeldBattleOverState;

// Members are initialised in the order the header declares them, so MyBattleFleet must stay above
// BattleTeamData there: it is built from *teamData, which the last initialiser moves away.
// enemyFleet is copied first and moved to the host afterwards, so both hold the same fleet.
KeldPortBattleMod::KeldPortBattleMod(Shared<KeldBattleTeamData> teamData, Shared<SeaBattlePortData> portData,
                                     Fleet enemyFleet, KeldBattleMain* host)
    : KeldBattleModBase(KeldBattleMod::PortBattle, host),
      MyBattleFleet(std::make_shared<SeaBattleFleetData>(*teamData)),
      EnemyBattleFleet(enemyFleet),
      BattlePortData(std::move(portData)),
      BattleTeamData(std::move(teamData)) {
  host->SetEnemyFleetData(std::move(enemyFleet));
}

// --- Setting up

void KeldPortBattleMod::ModStart() {
  InitOffenseBattle();
  ShowSides_(KeldConfig::BattleFleet, *MyBattleFleet, BattleTeamData->Morale,
             EnemyBattleFleet ? EnemyBattleFleet->Cfg : nullptr);
}

void KeldPortBattleMod::InitOffenseBattle() {
  Host->UsName = MyBattleFleet->Name;
  Host->EnemyName = "敌方战舰队";
  mySihps = AddMyFleet_(*MyBattleFleet, KeldBattleMain::myFleetPos, GameConfig::dirUp);
  // Without a defending fleet enemySihps stays empty, and the first AttackFleetUpdate goes on to
  // the port.
  if (EnemyBattleFleet)
    enemySihps = AddEnemyFleet_(*EnemyBattleFleet, KeldBattleMain::enemyFleetPos, GameConfig::dirDown);
  InitBattlePort();
  InitAttackShip();
}

void KeldPortBattleMod::InitBattlePort() {
  BattlePort = KeldBattlePort::CreateMe(BattlePortData, KeldBattleMain::battlePortPos, ShipFaction::Enemy);
  for (auto& cannon : BattlePort->GetAllParts()) Host->EnemyNpcList.push_back(cannon);
}

// A ship may have no AIMod here; it is passed over.
static void Aim(const KeldBattleModBase::Ships& ships, KeldBattleNpcType type) {
  for (auto& ship : ships)
    if (ship->AIMod) ship->AIMod->ChangeTargetType(type);
}

void KeldPortBattleMod::InitAttackShip() {
  Aim(mySihps, KeldBattleNpcType::BattleType_Ship);
}

// --- Two parts: the ships, then the walls

void KeldPortBattleMod::ModUpdate() {
  BattleState == PortBattleState::AttackFleet ? AttackFleetUpdate() : AttackPortUpdate();
}

void KeldPortBattleMod::AttackFleetUpdate() {
  // Looks at enemySihps and not at Host->EnemyNpcList, because the port's cannons stand in that
  // list from the start and would hold up the second phase.
  if (!AnyAlive_(enemySihps)) EnterAttackPort();
}

void KeldPortBattleMod::AttackPortUpdate() {
  RefreshPortStaUI();
}

void KeldPortBattleMod::EnterAttackPort() {
  // Set first, so that the next ModUpdate takes the port branch and this change of phase happens
  // once.
  BattleState = PortBattleState::AttackPort;
  Aim(mySihps, KeldBattleNpcType::BattleType_PortCannon);
  Host->battleUI->RefreshData();
  static constexpr Vector2 Town{-1, 0.9f};  // from the port's place, which is beyond the corner
  if (auto& map = Host->battleUI->battleMap; !map->IsHide) map->OnMapClick();  // it would cover the town
  Host->GlanceAt(KeldBattleMain::battlePortPos + Town);
  KeldUIManager::CreatKeldDialog(KeldGameUtils::GetBattleTeamTlakLs(EnterAtkPortTalk, *BattleTeamData),
                                 {this, &KeldPortBattleMod::EnterAtkPortTalkEnd});
}

void KeldPortBattleMod::EnterAtkPortTalkEnd() {
  Host->battleUI->ShowPortStaBar();
  RefreshPortStaUI();
}

void KeldPortBattleMod::RefreshPortStaUI() {
  // CheckBattleOver comes here in the ship phase too, before ShowPortStaBar has run, so the bar
  // may be missing.
  if (auto& bar = Host->battleUI->portStaBar) bar->ShowSta(BattlePortData->PortDefData->Sta);
}

// --- The end

State KeldPortBattleMod::CheckBattleOver() {
  RefreshPortStaUI();  // the last shot has been counted since the step began
  // Tested before the losses: a port that falls on the step when time runs out, or when the last
  // attacker sinks, is still won.
  if (BattlePortData->PortDefData->Sta.Cur <= 0) return State::Win;
  // Kept in a member because BattleLossOver needs to know later why the battle was lost.
  IsTimeOutLoss = Host->BattleTimer <= 0;
  return IsTimeOutLoss || !AnyAlive_(Host->FriendNpcList) ? State::Loss : State::Continue;
}

void KeldPortBattleMod::ModEnd(State state) {
  // Has to come before the port changes hands: BattleAccount reads port->Nation to find who was
  // attacked, and BattleWinOver gives the port to the player's nation.
  if (state != State::Continue) BattleAccount();
  KeldBattleModBase::ModEnd(state);
}

void KeldPortBattleMod::BattleAccount() {
  Host->FleetAcount();
  Host->FleetAcountProtect();
  RefreshPortStaUI();
  BattleTeamData->SetRecover();
  auto port = KeldWorldData::me->GetPortData(BattlePortData->PortId);
  // A battle that ended among the ships does not put the port into recovery. One that reached the
  // walls does, and GetEnemyPortFleet sends no fleet from a recovering port.
  if (BattleState == PortBattleState::AttackPort) port->SetDefRecover();
  if (port->Nation == "0") return;
  if (auto faction = FactionManager::me->GetFactionObj(port->Nation)) faction->SetAttacked();
  tLog::LogRed(port->Nation + "势力受到了玩家攻击");
}

void KeldPortBattleMod::BattleWinOver() {
  // Both are copies. FactionOccupyPort changes the port's owner below, and the panel still has to
  // be given the earlier one.
  const std::string port = BattlePortData->PortId, before = KeldWorldData::me->GetPortData(port)->Nation;
  BattleTeamData->GoBack();
  KeldFactionTools::FactionOccupyPort(MyBattleFleet->Nation, port);
  Host->battleUI->InitBattleWinTalk(*BattleTeamData);
  if (auto* panel = KeldUIManager::CreatePanel<PortBattleEndPanel>()) {
    panel->ShowAtkWin(BattleTeamData, Host->UsName, port, before, false);
    panel->QuitCb = {this, &KeldPortBattleMod::OnWinUIClose};
  }
}

void KeldPortBattleMod::BattleLossOver() {
  // A fleet that ran out of time is not sent back. IsTimeOutLoss is also true if the last unit
  // fell on that same step, so time takes precedence over sinking.
  if (!IsTimeOutLoss) BattleTeamData->GoBack();
  Host->battleUI->InitPortLossTalk(*BattleTeamData);
  if (auto* panel = KeldUIManager::CreatePanel<PortBattleEndPanel>()) {
    panel->ShowAtkLoss(BattleTeamData, Host->UsName, BattlePortData->PortId);
    panel->QuitCb = {this, &KeldPortBattleMod::OnLossUIClose};
  }
}

void KeldPortBattleMod::OnWinUIClose() {
  BattleTeamData->FleetAccount();
  Host->OnSucceed();
}

void KeldPortBattleMod::OnLossUIClose() {
  BattleTeamData->FleetAccount();
  Host->OnFailed();
}

}  // namespace KeldSea
