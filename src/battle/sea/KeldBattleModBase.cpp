#include "battle/sea/KeldBattleModBase.h"

#include <algorithm>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "battle/sea/units/KeldBattleShip.h"

namespace KeldSea {

void KeldBattleModBase::ModEnd(KeldBattleOverState state) {
  if (state == KeldBattleOverState::Continue) return;
  bool won = state == KeldBattleOverState::Win;
  tLog::Log(won ? "战斗胜利" : "战斗失败");
  won ? BattleWinOver() : BattleLossOver();
}

KeldBattleOverState KeldBattleModBase::CheckBattleOver() {
  return Host->BattleTimer <= 0 ? KeldBattleOverState::Loss : KeldBattleOverState::Continue;
}

KeldBattleModBase::Ships KeldBattleModBase::AddMyFleet_(const SeaBattleFleetData& fleet, Vector2 place,
                                                        Vector2 heading) {
  Ships ships;
  for (auto& [slot, record] : fleet.Ships) {
    auto ship = KeldBattleShip::CreateMe(record, place + KeldSeaBattleTools::CalculatorShipPos(1, slot),
                                         KeldBattleMain::BattleRect, ShipFaction::Friend, heading);
    ship->SetAIMod(MakeHeld<KeldAllianceAI>(ship.get()));
    if (slot == fleet.FlagShipIdx) {
      ship->SetFaction(ShipFaction::MyShip);
      Host->SetMyFlagShip(ship.get());
    }
    Host->FriendNpcList.push_back(ship);
    ships.push_back(ship);
    if (record->CurSn == 0 || record->CurSta == 0) ship->OnDead();
  }
  return ships;
}

KeldBattleModBase::Ships KeldBattleModBase::AddEnemyFleet_(const SeaBattleFleetData& fleet, Vector2 place,
                                                           Vector2 heading) {
  Ships ships;
  for (auto& [slot, record] : fleet.Ships) {
    auto ship = KeldBattleShip::CreateMe(record, place + KeldSeaBattleTools::CalculatorShipPos(1, slot),
                                         KeldBattleMain::BattleRect, ShipFaction::Enemy, heading);
    ship->SetAIMod(MakeHeld<KeldPirateAI>(ship.get()));
    Host->EnemyNpcList.push_back(ship);
    ships.push_back(ship);
  }
  return ships;
}

void KeldBattleModBase::ShowSides_(const std::string& enemyType, const SeaBattleFleetData& mine,
                                   const PairDataInt& morale, const Row* enemy) {
  Host->SetMorale(morale, {100, 100});
  Host->battleUI = MakeHeld<KeldBattleUI>(enemyType, enemy);
  Host->battleUI->InitUI();
  Host->battleUI->SetPortBattleMod();
  Host->AddBattleEnergy(KeldSeaBattleTools::GetFleetEnergyPow(mine));
}

bool KeldBattleModBase::AnyAlive_(const Ships& units) {
  return std::any_of(units.begin(), units.end(), [](auto& unit) { return unit->IsAlive; });
}

}  // namespace KeldSea
