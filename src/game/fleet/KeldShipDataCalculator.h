// Formulas of a ship: growth by level, the cost of repairs, its gun's attack, and what captain and equipment
// add over a bare ship of the same hull and level.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldShipData;

enum class RepairCostType { Consume = 0, GoldWood = 1, GoldIron = 2 };

class KeldShipDataCalculator {
 public:
  using Ships = std::vector<Shared<KeldShipData>>;

  static int GetSpeedLvAdd(const std::string& shipId, int lv);
  static float GetFAtkRatLvAdd(const std::string& shipId, int lv);
  static int CalculatorStaMax(const KeldShipData& ship);
  static int CalculatorSailorMax(const KeldShipData& ship);
  static int CalculatorCargoMax(const KeldShipData& ship);
  static int CalculatorSpeedMax(const KeldShipData& ship);

  // Materials for one point of durability, for `sta` points, and the points that the player can pay.
  static Dic<std::string, float> CalRepairShipUnitCost(RepairCostType costType);
  static Dic<std::string, int> CalRepairShipCost(RepairCostType type, int sta);
  static int CalRepairMaxSta(RepairCostType costType);
  static int CalculatorNeedRepairSta(const KeldShipData& ship);
  static int CalculatorAllNeedRepairSta(const Ships& ships);

  static int GetShipCannonAtk(const KeldShipData& ship);

  static int CalcuShipStaAdd(const KeldShipData& ship);
  static int CalcuShipSailorAdd(const KeldShipData& ship);
  static int CalcuShipFatkAdd(const KeldShipData& ship);
  static int CalcuShipCargoAdd(const KeldShipData& ship);
  static int CalcuShipSpeedAdd(const KeldShipData& ship);
  static int CalcuShipAmmorAdd(const KeldShipData& ship);
  static float CalcuShipSteerAdd(const KeldShipData& ship);
};

}  // namespace KeldSea
