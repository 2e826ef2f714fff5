// The arithmetic of the first mode's sea battles: what a ship is worth, deals and takes, what captains bring
// to a duel, and how much of a battle's losses stays.
#pragma once

#include <string>

#include "firstmode/battle/records/DmgData.h"

class BattleFleetData;
class BattleShipData;
class CannonData;
class ShipData;

class BattleCalculator {
 public:
  using Ship = const BattleShipData&;
  static constexpr float MaxDmgReduceRat = 0.8f, MaxFAmmorNum = 400, MaxMAmmorNum = 300;

  static float GetBattleShiplPow(Ship ship);
  static int GetBattleFleetPow(const BattleFleetData& fleet);

  // --- Dealt
  static float GetBulletFireAtk(Ship ship, const CannonData& cannon);
  static float GetFireRange(Ship ship, const CannonData& cannon);
  static float GetAllCannonAtk(Ship ship);
  static float GetClashAttack(Ship ship);
  static DmgData GetClashDmg(Ship ship);
  static int GetMeleeSailorLoss(Ship ship);  // of the other ship, in one round

  // --- Taken
  static float GetFAmmorReduceRat(Ship ship);
  static float GetMAmmorReduceRat(Ship ship);
  static int GetFireStaReduce(Ship ship, float damage);
  static int GetClashStaReduce(Ship ship, float damage);
  // Small losses are forgiven, larger ones count in part; a ship that came in a poor state loses all.
  static void ShipLossAccount(ShipData& ship, Ship fought, const std::string& enemyType);

  // --- Duels
  static int CapHp(int lv) { return lv * 5 + 30; }
  static int CapAtk(int lead) { return lead / 3; }
  static int NpcCapLp(int leadPerLevel, int lv) { return leadPerLevel * lv; }
};
