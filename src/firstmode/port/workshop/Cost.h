// What something made in a workshop costs, as the tables write it: gold, and materials ("6001,9;6002,5").
#pragma once

#include <string>
#include <utility>
#include <vector>

class ShipData;

struct WorkshopCost {
  static WorkshopCost OfShip(const std::string& shipId);
  static WorkshopCost OfEquip(const std::string& equipId);
  static WorkshopCost OfLevelUp(const ShipData& ship);  // which is not at its highest level

  WorkshopCost(int price, const std::string& list);
  // Takes all of it from the player's fleet; or nothing, and says what is lacking.
  bool Pay() const;

  int gold;
  std::vector<std::pair<std::string, int>> materials;
};
