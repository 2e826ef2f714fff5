// The formulas of the sea battle: what a hit does, how strong fleets are, what morale is worth, and how much
// of a battle's losses the player's ships keep.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

class PairDataInt;
class KeldBattleShipData;
class KeldCannonData;
class KeldDmgData;
class KeldShipData;
class SeaBattleFleetData;
enum class KeldBattleNpcType;

class KeldBattleCalculator {
 public:
  static constexpr float MaxDmgReduceRat = 0.6f;
  static constexpr int MaxAmmorNum = 600, LvGoldCost = 3000;
  static const Dic<std::string, int> RandDiffDic;

  // --- Hits and shots
  static float GetFireStaReduce(const KeldBattleShipData& target, KeldBattleNpcType targetType,
                                const KeldDmgData& dmg);
  static float GetBulletFireAtk(const KeldBattleShipData& shooter, const KeldCannonData& cannon);
  static float GetShipCannonAtk(const KeldBattleShipData& ship);
  static float GetFireRange(const KeldBattleShipData& shooter, const KeldCannonData& cannon);
  static float GetFAmmorReduceRat(const KeldBattleShipData& ship);
  static float GetMAmmorReduceRat(const KeldBattleShipData& ship) { return GetFAmmorReduceRat(ship); }
  static float GetMoraleRat(const PairDataInt& morale);
  static float GetMoraleEffectRat(const PairDataInt& morale);  // 0 at full morale, -0.6 at none

  // --- Strength
  static float GetBattleShiplPow(const KeldBattleShipData& ship);
  static int GetBattleFleetPow(const SeaBattleFleetData& fleet);
  static float GetBattleShipFire(const KeldBattleShipData& ship);
  static int GetBattleFleetFire(const SeaBattleFleetData& fleet);
  static float GetMonsterObjPower(const KeldBattleShipData& monster);
  static float GetMonsterAllPower(const std::string& fleetClass, const std::string& monsterId, int lv);
  static int GetBattleFleetSta(const SeaBattleFleetData& fleet);
  static int GetBattleFleetSailors(const SeaBattleFleetData& fleet);

  // --- Levels and prices
  static int CalculatorShipLv(const std::string& seaId);
  static int CalculatorPirateCost(int battleLv) { return battleLv * LvGoldCost; }
  static int GetMaxShipLv_Rank(int lv, const std::string& rank) { return lv + RandDiffDic.Get(rank); }
  static int CapHp(int lv) { return 30 + 5 * lv; }
  static int NpcCapLp(int value, int lv) { return value * lv; }
  static int CapAtk(int value) { return value / 3; }

  // --- After the battle
  static void ShipBattleAccount(KeldShipData& ship, const KeldBattleShipData& battle);
  static void ShipStaAccount(KeldShipData& ship, const KeldBattleShipData& battle);
  static void ShipSailorAccount(KeldShipData& ship, const KeldBattleShipData& battle);
  static int BattleValueLosss(const std::string& shipType, int max, int before, int after);
  static void ShipBattleProtect(KeldShipData& ship);
  static void ShipSailorProtectAccount(KeldShipData& ship);
  static void ShipStaProtectAccount(KeldShipData& ship);
};

}  // namespace KeldSea
