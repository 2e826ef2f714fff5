#include "firstmode/battle/records/BattleCalculator.h"

#include <numeric>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/records/ShipData.h"

namespace {

float Times(float rat, int count) {
  return rat * static_cast<float>(count);
}

struct LossRule {
  float FleetLossRat, FleetLossProtect;

  int Booked(int before, int after, int most) const {
    int lost = std::max(0, before - after);
    if (before <= RoundToInt(Times(0.1f, most))) return lost;
    return lost > RoundToInt(Times(FleetLossProtect, before)) ? RoundToInt(Times(FleetLossRat, lost)) : 0;
  }
};

// Enemies that are not named cost what pirates do.
LossRule LossRuleOf(const std::string& enemyType) {
  static const Dic<std::string, LossRule> rules{{GameConfig::Merchantfleet, {0.6f, 0.1f}},
                                                {GameConfig::Warfleet, {0.5f, 0.15f}},
                                                {GameConfig::Monster, {0.3f, 0.3f}},
                                                {GameConfig::Knightfleet, {0.4f, 0.2f}},
                                                {GameConfig::Royalfleet, {0.5f, 0.5f}}};
  return rules.Get(enemyType, {0.3f, 0.25f});
}

}  // namespace

float BattleCalculator::GetBattleShiplPow(Ship ship) {
  float ram = GetClashAttack(ship), fire = Times(1 + ship.fAtkRat, ship.fAtk * ship.CannonCount);
  float pow = static_cast<float>(ship.CurSta + ship.CurSn) + ram * 6 * 5 + fire * 5;
  tLog::Log(Format("{0} + {1} + {2}*6*5 + {3}*5 = {4}", ship.CurSta, ship.CurSn, ram, fire, pow));
  return pow;
}

int BattleCalculator::GetBattleFleetPow(const BattleFleetData& fleet) {
  float pow = 0;
  for (auto& [slot, ship] : fleet.Ships) pow += GetBattleShiplPow(*ship);
  return CutToInt(pow);
}

float BattleCalculator::GetBulletFireAtk(Ship ship, const CannonData& cannon) {
  return Times(1 + ship.fAtkRat, cannon.CannonAtk);
}

float BattleCalculator::GetFireRange(Ship ship, const CannonData& cannon) {
  return cannon.CannonRange * (1 + ship.rangeRat);
}

float BattleCalculator::GetAllCannonAtk(Ship ship) {
  if (auto& rooms = ship.RoomCannonAtks) return std::accumulate(rooms->begin(), rooms->end(), 0.0f);
  return ship.CannonAtRoom ? Times(1 + ship.fAtkRat, ship.CannonCount * ship.CannonAtRoom->CannonAtk) : 0;
}

float BattleCalculator::GetClashAttack(Ship ship) {
  return Times(1 + ship.mAtkRat, ship.mAtk);
}

DmgData BattleCalculator::GetClashDmg(Ship ship) {
  return {GetClashAttack(ship), ship.kper, DmgData::Clash};
}

int BattleCalculator::GetMeleeSailorLoss(Ship ship) {
  return CutToInt(std::clamp((1 + ship.MeleeAtkRat) * (Times(0.04f, ship.CurSn) + 1), 1.0f, 42.0f));
}

float BattleCalculator::GetFAmmorReduceRat(Ship ship) {
  return std::min(static_cast<float>(ship.fAmor) / MaxFAmmorNum, MaxDmgReduceRat);
}

float BattleCalculator::GetMAmmorReduceRat(Ship ship) {
  return std::min(static_cast<float>(ship.mAmor) / MaxMAmmorNum, MaxDmgReduceRat);
}

// 1 - 0.8 lies a hair below a fifth, and the best armour would turn a hit of 100 into 19.
static int ThroughArmour(float damage, float reduceRat) {
  return CutToInt(damage * (reduceRat < BattleCalculator::MaxDmgReduceRat ? 1 - reduceRat : 0.2f));
}

int BattleCalculator::GetFireStaReduce(Ship ship, float damage) {
  return ThroughArmour(damage, GetFAmmorReduceRat(ship));
}

int BattleCalculator::GetClashStaReduce(Ship ship, float damage) {
  return ThroughArmour(damage, GetMAmmorReduceRat(ship));
}

void BattleCalculator::ShipLossAccount(ShipData& ship, Ship fought, const std::string& enemyType) {
  LossRule rule = LossRuleOf(enemyType);
  ship.ReduceSailor(rule.Booked(ship.CurSailorNum, fought.CurSn, ship.SailorAmount));
  ship.ReduceSta(rule.Booked(ship.CurSta, fought.CurSta, ship.Sta));
}
