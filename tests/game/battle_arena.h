// A sea battle for skills and monsters: the player's flagship and as many enemies as a test wants, all still, unarmed,
// and with durability to spare. The flagship's cannon attack is 100.
#pragma once

#include "battle/sea/units/BattleNpcMoveAIBase.h"
#include "battle/sea/units/KeldBattleNpcAIBase.h"
#include "battle_fixture.h"
#include "game/fleet/KeldCannonData.h"

namespace KeldSea {

class BattleArena : public BattleTest {
 protected:
  static constexpr int Much = 1000000;

  void SetUp() override {
    BattleTest::SetUp();
    battle = &Begin("27111", 1);
    me = battle->myShip;
    foe = static_cast<KeldBattleShip*>(battle->EnemyNpcList.front().get());
    Calm(*me, {10, 10});
    Calm(*foe, {13, 10});
    me->myTarget = foe;
    battle->OnTimeContinue();
  }

  static void Calm(KeldBattleShip& ship, Vector2 place) {
    ship.SetAIMod(nullptr);
    ship.SetMoveAIMod(nullptr);
    ship.SkillList.clear();
    ship.CapSkillList.clear();
    ship.myView->StopMoving();
    ship.SetPos(place);
    auto& data = *ship.myData;
    data.MaxSta = data.CurSta = Much, data.MaxSn = data.CurSn = Much, data.Amor = 0, data.fAtkRat = 0;
    data.CannonCount = 4;
    data.CannonAtRoom = std::make_shared<KeldCannonData>();
    data.CannonAtRoom->CannonAtk = 100;
  }

  KeldBattleShip* Add(Vector2 place, ShipFaction side = ShipFaction::Enemy) {
    auto record = std::make_shared<KeldBattleShipData>(*foe->myData);
    record->CapSkill = "", record->CannonSlot.clear();
    auto ship = KeldBattleShip::CreateMe(record, place, KeldBattleMain::BattleRect, side, {0, 1});
    Calm(*ship, place);
    (side == ShipFaction::Enemy ? battle->EnemyNpcList : battle->FriendNpcList).push_back(ship);
    return ship.get();
  }

  static int Lost(const KeldBattleNpcBase& unit) { return unit.myData->MaxSta - unit.myData->CurSta; }
  static void Seconds(float seconds) { Loop::Steps(static_cast<int>(std::lround(seconds * 50))); }

  KeldBattleMain* battle = nullptr;
  KeldBattleShip *me = nullptr, *foe = nullptr;
};

}  // namespace KeldSea
