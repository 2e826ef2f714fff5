/*
 * Computes figures from a ship without changing it. The growth functions supply the
 * level-dependent values for KeldShipData::BuildData, while the gain functions at the end build a
 * second, bare ship and subtract its values. Building that ship runs the growth functions again,
 * so they must not call the gain functions, or the calls would never end. The gains read values
 * the given ship already holds, so it must have been rebuilt after its last change.
 */
#include "game/fleet/KeldShipDataCalculator.h"

#include <algorithm>
#include <limits>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldTechCalculator.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static int Grown(const KeldShipData& ship, const char* base, const char* perLevel) {
  // Level 1 is the plain hull: base 100 and 10 per level give 140 at level 5.
  return ship.ShipCfg->Int(base) + ship.ShipCfg->Int(perLevel) * (ship.Level - 1);
}

int KeldShipDataCalculator::GetSpeedLvAdd(const std::string& shipId, int lv) {
  // Growth may be a fraction and is rounded only after multiplying: 0.4 per level gives 1.2, so 1,
  // at level 4.
  return RoundToInt(KeldConfig::KXShipCfg[shipId].Float("splv") * static_cast<float>(lv - 1));
}

float KeldShipDataCalculator::GetFAtkRatLvAdd(const std::string& shipId, int lv) {
  auto& row = KeldConfig::KXShipCfg[shipId];
  // Includes the hull's own ratio, so level 1 yields "atkrat" and not 0.
  return row.Float("atkrat") + row.Float("atklv") * static_cast<float>(lv - 1);
}

int KeldShipDataCalculator::CalculatorStaMax(const KeldShipData& ship) {
  return Grown(ship, "sta", "stalv");
}
int KeldShipDataCalculator::CalculatorSailorMax(const KeldShipData& ship) {
  return Grown(ship, "sailorc", "saillv");
}
int KeldShipDataCalculator::CalculatorCargoMax(const KeldShipData& ship) {
  return Grown(ship, "cargo", "cargolv");
}
int KeldShipDataCalculator::CalculatorSpeedMax(const KeldShipData& ship) {
  return ship.ShipCfg->Int("speed") + GetSpeedLvAdd(ship.ID, ship.Level);
}

// --- Repairs

Dic<std::string, float> KeldShipDataCalculator::CalRepairShipUnitCost(RepairCostType costType) {
  switch (costType) {
    case RepairCostType::Consume:
      return {{KeldConfig::ConsumeID, 0.1f}};
    case RepairCostType::GoldWood: {
      // Technology lowers the price of all materials alike: an effect of 0.2 leaves 0.8 of it.
      float rest = 1 - KeldTechCalculator::GetTechEffect_Afix();
      return {{KeldConfig::GoldID, rest * KeldConfig::EShipRepairCost_Gold},
              {KeldConfig::WoodId, rest * KeldConfig::EShipRepairCost_Wood}};
    }
    case RepairCostType::GoldIron: {
      float rest = 1 - KeldTechCalculator::GetTechEffect_Wfix();
      return {{KeldConfig::GoldID, rest * KeldConfig::WShipRepairCost_Gold},
              {KeldConfig::IronId, rest * KeldConfig::WShipRepairCost_Iron},
              {KeldConfig::SilverId, rest * KeldConfig::WShipRepairCost_Silver}};
    }
  }
  return {};
}

Dic<std::string, int> KeldShipDataCalculator::CalRepairShipCost(RepairCostType type, int sta) {
  Dic<std::string, int> cost;
  for (auto& [mat, unit] : CalRepairShipUnitCost(type))
    cost.Set(mat, RoundToInt(static_cast<float>(sta) * unit));
  return cost;
}

int KeldShipDataCalculator::CalRepairMaxSta(RepairCostType costType) {
  // The scarcest material decides: 100 at 0.5 a point pay for 200, 90 at 1.5 only for 60, so the
  // result is 60.
  int most = std::numeric_limits<int>::max();
  for (auto& [mat, unit] : CalRepairShipUnitCost(costType))
    most = std::min(most, FloorToInt(static_cast<float>(KeldGameUtils::GetMatCount(mat)) / unit));
  return most;
}

int KeldShipDataCalculator::CalculatorNeedRepairSta(const KeldShipData& ship) {
  return ship.EdtAmount.GetGap();
}

int KeldShipDataCalculator::CalculatorAllNeedRepairSta(const Ships& ships) {
  int sum = 0;
  for (auto& ship : ships) sum += CalculatorNeedRepairSta(*ship);
  return sum;
}

// --- Attack and gains

int KeldShipDataCalculator::GetShipCannonAtk(const KeldShipData& ship) {
  auto cannon = ship.GetMainCannonData();
  // Without a cannon the attack is 0, whatever the ratio.
  return cannon ? RoundToInt(static_cast<float>(cannon->CannonAtk) * (1 + ship.FAtkRat)) : 0;
}

static KeldShipData Bare(const KeldShipData& ship) {
  // Has no captain, equipment or crew, but its constructor applies technology, which therefore
  // cancels out in the differences below.
  return KeldShipData(ship.ID, ship.Level);
}

int KeldShipDataCalculator::CalcuShipStaAdd(const KeldShipData& ship) {
  return ship.EdtAmount.Max - Bare(ship).EdtAmount.Max;
}
int KeldShipDataCalculator::CalcuShipSailorAdd(const KeldShipData& ship) {
  return ship.SailorAmount.Max - Bare(ship).SailorAmount.Max;
}
int KeldShipDataCalculator::CalcuShipFatkAdd(const KeldShipData& ship) {
  // The bare ship has no cannon and counts as 0, so this equals the whole attack.
  return GetShipCannonAtk(ship) - GetShipCannonAtk(Bare(ship));
}
int KeldShipDataCalculator::CalcuShipCargoAdd(const KeldShipData& ship) {
  return ship.CargoAmmount.Max - Bare(ship).CargoAmmount.Max;
}
int KeldShipDataCalculator::CalcuShipSpeedAdd(const KeldShipData& ship) {
  KeldShipData bare = Bare(ship);
  bare.AddSailor(ship.SailorAmount.Cur);  // so that too few hands slow both alike
  // The constructor worked out the speed with no crew, and AddSailor doesn't renew it.
  bare.BuildData();
  return ship.Speed - bare.Speed;
}
int KeldShipDataCalculator::CalcuShipAmmorAdd(const KeldShipData& ship) {
  return ship.Ammor - Bare(ship).Ammor;
}
float KeldShipDataCalculator::CalcuShipSteerAdd(const KeldShipData& ship) {
  return ship.Steer - Bare(ship).Steer;
}

}  // namespace KeldSea
