#include "battle/sea/KeldFleetBattleMods.h"

#include <algorithm>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldDropManager.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "config/GameConfig.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"

namespace KeldSea {

using State = KeldBattleOverState;

// Asked after the battle, it tells how much of that the ships have lost. One that came with nothing and was
// lifted to its least has lost nothing.
static auto LossOf(const KeldBattleUI::Ships& ships, PairDataInt KeldShipData::* what) {
  std::vector<int> before;
  for (auto& ship : ships) before.push_back(((*ship).*what).Cur);
  return [=] {
    int lost = 0;
    for (size_t i = 0; i < ships.size(); ++i) lost += std::max(0, before[i] - ((*ships[i]).*what).Cur);
    return lost;
  };
}

// What the exploring fleet keeps of its losses. A fleet that is exhausted by them is lost, and its voyage
// ends.
static void ExploreLoss(KeldBattleMain* host) {
  const auto ships = MyFleet().GetShipDatas();
  const auto sta = LossOf(ships, &KeldShipData::EdtAmount),
             sailors = LossOf(ships, &KeldShipData::SailorAmount);
  host->FleetAcount();
  if (MyFleet().CheckFaild())
    return KeldGameEvent::ExploreFailed(KeldWorldData::me->CurSeaId, ExploreFailedType::BattleFailed);
  host->FleetAcountProtect();
  host->battleUI->ShowBattleLoss(ships, sta(), sailors(), host->OnFailed);
  host->battleUI->InitLossTalk();
}

// --- The exploring fleet against a fleet

KeldFleetBattleMod::KeldFleetBattleMod(KeldBattleMain* host, Fleet enemyFleet)
    : KeldBattleModBase(KeldBattleMod::FleetBattle, host),
      MyBattleFleet(std::make_shared<SeaBattleFleetData>(MyFleet())),
      EnemyBattleFleet(enemyFleet) {
  host->SetEnemyFleetData(enemyFleet);
}

void KeldFleetBattleMod::ModStart() {
  Host->UsName = MyBattleFleet->Name;
  Host->EnemyName = EnemyBattleFleet->Name;
  AddMyFleet_(*MyBattleFleet, KeldBattleMain::myFleetPos, GameConfig::dirUp);
  AddEnemyFleet_(*EnemyBattleFleet, KeldBattleMain::enemyFleetPos, GameConfig::dirDown);
  ShowSides_(Host->EnemyType, *MyBattleFleet, *MyFleet().MoraleAmount, EnemyBattleFleet->Cfg);
}

static State FleetsOver(const KeldBattleMain& host, bool enemyLives, bool friendLives) {
  if (host.BattleTimer <= 0) return State::Loss;
  if (!enemyLives) return State::Win;
  return friendLives ? State::Continue : State::Loss;
}

State KeldFleetBattleMod::CheckBattleOver() {
  return FleetsOver(*Host, AnyAlive_(Host->EnemyNpcList), AnyAlive_(Host->FriendNpcList));
}

void KeldFleetBattleMod::BattleWinOver() {
  auto loot = KeldDropManager::GetFleetDrop(Host->EnemyType, EnemyBattleFleet->Lv);
  Host->FleetAcount();
  Host->FleetAcountProtect();
  KeldGameUtils::GetMats(loot, true);
  Host->battleUI->ShowBattleWin(MyFleet().GetShipDatas(), loot, Host->OnSucceed);
}

void KeldFleetBattleMod::BattleLossOver() {
  ExploreLoss(Host);
}

// --- A war fleet against a fleet

KeldWarFleetBattleMod::KeldWarFleetBattleMod(KeldBattleMain* host, Team teamData, Fleet enemyFleet)
    : KeldBattleModBase(KeldBattleMod::FleetBattle, host),
      MyBattleFleet(std::make_shared<SeaBattleFleetData>(*teamData)),
      EnemyBattleFleet(enemyFleet),
      BattleTeamData(std::move(teamData)) {
  host->SetEnemyFleetData(enemyFleet);
}

void KeldWarFleetBattleMod::ModStart() {
  Host->UsName = MyBattleFleet->Name;
  Host->EnemyName = EnemyBattleFleet->Name;
  AddMyFleet_(*MyBattleFleet, KeldBattleMain::myFleetPos, GameConfig::dirUp);
  AddEnemyFleet_(*EnemyBattleFleet, KeldBattleMain::enemyFleetPos, GameConfig::dirDown);
  ShowSides_(Host->EnemyType, *MyBattleFleet, BattleTeamData->Morale, EnemyBattleFleet->Cfg);
}

State KeldWarFleetBattleMod::CheckBattleOver() {
  return FleetsOver(*Host, AnyAlive_(Host->EnemyNpcList), AnyAlive_(Host->FriendNpcList));
}

void KeldWarFleetBattleMod::ModEnd(State state) {
  if (state != State::Continue) BattleAccount();
  KeldBattleModBase::ModEnd(state);
}

void KeldWarFleetBattleMod::BattleAccount() {
  BattleTeamData->SetRecover();
}

void KeldWarFleetBattleMod::BattleWinOver() {
  Host->FleetAcount();
  Host->FleetAcountProtect();
  Host->battleUI->ShowBattleWin_BattleTeam(BattleTeamData->GetShipDatas(), {}, BattleTeamData,
                                           Host->OnSucceed);
  Host->battleUI->InitBattleWinTalk(*BattleTeamData);
}

void KeldWarFleetBattleMod::BattleLossOver() {
  const auto ships = BattleTeamData->GetShipDatas();
  const auto sta = LossOf(ships, &KeldShipData::EdtAmount),
             sailors = LossOf(ships, &KeldShipData::SailorAmount);
  Host->FleetAcount();
  Host->FleetAcountProtect();
  Host->battleUI->ShowBattleLoss_BattleTeam(ships, sta(), sailors(), BattleTeamData, Host->OnFailed);
  Host->battleUI->InitPortLossTalk(*BattleTeamData);
}

// --- The exploring fleet against a monster

SeaMonsterBattleMod::SeaMonsterBattleMod(KeldBattleMain* host, Shared<SeaBattleMonsterData> monsterData)
    : KeldBattleModBase(KeldBattleMod::MonsterBattle, host),
      MyBattleFleet(std::make_shared<SeaBattleFleetData>(MyFleet())),
      MonsterData(std::move(monsterData)) {}

void SeaMonsterBattleMod::ModStart() {
  Host->UsName = MyBattleFleet->Name;
  Host->EnemyName = MonsterData->Name;
  AddMyFleet_(*MyBattleFleet, KeldBattleMain::myFleetPos, GameConfig::dirUp);
  InitMonster();
  ShowSides_(Host->EnemyType, *MyBattleFleet, *MyFleet().MoraleAmount, MonsterData->Cfg);
}

void SeaMonsterBattleMod::InitMonster() {
  const Rect sea = KeldBattleMain::BattleRect;
  Monster = KeldMonsterMgr::CreateBattleMonster(*MonsterData, sea.Center(), sea, ShipFaction::Enemy);
  if (!Monster) return;
  for (auto& part : Monster->GetAllParts()) Host->EnemyNpcList.push_back(part);
}

State SeaMonsterBattleMod::CheckBattleOver() {
  if (!Monster) return State::Loss;  // an unknown one: nobody has won against it
  return FleetsOver(*Host, Monster->IsAlive, AnyAlive_(Host->FriendNpcList));
}

void SeaMonsterBattleMod::BattleWinOver() {
  Host->FleetAcount();
  Host->FleetAcountProtect();
  Host->battleUI->ShowBattleWin(MyFleet().GetShipDatas(), {}, Host->OnSucceed);
}

void SeaMonsterBattleMod::BattleLossOver() {
  ExploreLoss(Host);
}

}  // namespace KeldSea
