// What kind of sea battle it is: who stands where, when it is over, and what that means for the world. The
// battle's main makes one, starts it, asks it every step, and tells it the result once.
#pragma once

#include <memory>

#include "battle/sea/KeldBattleOverState.h"
#include "core/values/PairDataInt.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class KeldBattleMain;
class KeldBattleNpcBase;
class KeldBattleShip;
class KeldBattleTeamData;
class SeaBattleFleetData;

enum class KeldBattleMod {
  FleetBattle = 0,
  MonsterBattle = 1,
  PortBattle = 2,
  TaskFleetBattle = 3,
  TaskMonsterBattle = 4
};

class KeldBattleModBase : public Held {
 public:
  using Fleet = Shared<SeaBattleFleetData>;
  using Ships = std::vector<Shared<KeldBattleNpcBase>>;
  KeldBattleModBase(KeldBattleMod mod, KeldBattleMain* host) : Mod(mod), Host(host) {}

  KeldBattleMod Mod;
  KeldBattleMain* Host;

  virtual void ModStart() {}
  virtual void ModEnd(KeldBattleOverState state);  // logs it and runs the ending that fits
  virtual void ModUpdate() {}
  virtual KeldBattleOverState CheckBattleOver();  // lost when the time is up
  virtual void BattleWinOver() {}
  virtual void BattleLossOver() {}
  virtual const KeldBattleTeamData* WarFleet() const { return nullptr; }  // the player's, if one fights

 protected:
  // The player's ships, in formation from `place`; the flagship is the one the camera follows. Ships without
  // sailors or durability are sunk at once. All join FriendNpcList and are answered.
  Ships AddMyFleet_(const SeaBattleFleetData& fleet, Vector2 place, Vector2 heading);
  Ships AddEnemyFleet_(const SeaBattleFleetData& fleet, Vector2 place, Vector2 heading);
  static bool AnyAlive_(const Ships& units);
  // Both sides' screens, once all units stand; and the energy that the player's ships bring.
  void ShowSides_(const std::string& enemyType, const SeaBattleFleetData& mine, const PairDataInt& morale,
                  const Row* enemy);
};

}  // namespace KeldSea
