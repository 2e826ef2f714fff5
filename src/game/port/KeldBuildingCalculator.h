// The rules of buildings: which can be unlocked and raised, what a level costs, and what ports and mines
// yield a day.
#pragma once

#include <string>

#include "engine/base/Dic.h"

namespace KeldSea {

struct PortBuildingCfg {
  static constexpr const char *BuildingCommand = "kxb_001", *BuildingCollege = "kxb_002",
                              *BuildingShipyard = "kxb_003", *BuildingPub = "kxb_004",
                              *BuildingGovernment = "kxb_005", *BuildingWharf = "kxb_006",
                              *BuildingMarket = "kxb_009", *BuildingMine = "kxb_011",
                              *BuildingPalace = "kxb_012", *BuildingTransfer = "kxb_013";

  explicit PortBuildingCfg(const std::string& id);
  std::string ID, Repair;
};

class KeldBuildingCalculator {
 public:
  static std::string CommandUnlcokBuildingLv(const std::string& bid);  // empty when no level unlocks it
  static bool CheckBuildingUnlock(const std::string& portID, const std::string& buildID);
  static bool CheckBuildingLevelUp(const std::string& buildID, int buildLv);
  static Dic<std::string, int> GetBuildMatsCost(const std::string& buildId, int lv);
  static int GetBuildingLevelMax(const std::string& id);
  static float GetGoldProduct(const std::string& rank);
  static float GetMineProduct(const std::string& lv, const std::string& mineType);
};

}  // namespace KeldSea
