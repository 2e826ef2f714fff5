// Prices of what a fleet buys in a port, a port's supply of sailors, and what investments, new buildings of
// villages and higher market levels need.
#pragma once

#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

class KeldPortData;

class KeldPortCalculator {
 public:
  using Mats = Dic<std::string, int>;

  static int CalculateSailorPrice(const KeldPortData& port, int count);
  static int CalculateFoodPrice(const KeldPortData& port, int count);
  static Mats CalculateConsumPrice(const KeldPortData& port, int count);
  static int CalculatePortSailorSupply(const std::string& portClass);

  static std::string GetPortInvestNeed(const KeldPortData& port);  // "6601,500;6101,20"
  static void UsePortInvestNeed(const KeldPortData& port);
  static std::string GetVillageBuildNeed(const KeldPortData& port) { return GetPortInvestNeed(port); }
  static void UseVillageBuildNeed(const KeldPortData& port) { UsePortInvestNeed(port); }

  // To reach a market level: the cost, and the level that the governor's office must have.
  static Mats GetTradeUpgradeNeed(int tradeLv);
  static int GetTradeUpgradeCmdNeed(int tradeLv);
};

}  // namespace KeldSea
