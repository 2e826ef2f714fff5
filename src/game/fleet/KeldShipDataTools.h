// Rules that work on ships from outside: where a ship serves, levels and building with their costs, repairs,
// selling, sharing a crew among ships, and the order of lists.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/fleet/KeldShipDataCalculator.h"

namespace KeldSea {

class KeldShipData;

class KeldShipDataTools {
 public:
  using Ship = Shared<KeldShipData>;
  using Ships = std::vector<Ship>;
  static const Dic<std::string, std::string> ShipTypeAchieveDic;  // ship type -> kind of achievement

  // --- Where a ship serves: by its key; places count from 1, -1 is nowhere.
  static bool CheckShipInExploreFleet(int key);
  static int CheckShipInTradeFleetPos(int key);
  static int CheckShipInBattleFleetPos(int key);
  static Ships GetShipsFromKey(const std::vector<int>& keys);

  // --- Levels
  static bool CheckShipUpMats(int shipLv);
  static void UseShipUpNeed(int shipLv);
  static void ShipLevelUp(const Ship& ship);

  // --- Building
  static Dic<std::string, int> GetShipBuildMats(const std::string& shipId);
  static std::vector<std::string> GetAllBuildShip();
  static std::vector<std::string> GetBuildTypeShip(const std::string& type);
  static std::vector<std::string> GetNewShips(int lv);  // what a shipyard offers first at this level
  static std::vector<std::string> GetAllShips(int lv);
  static bool CheckShipUnlock(const std::string& shipId, int shipyardLv);
  static bool CheckShipBuildLv(const std::string& shipId, int lv);
  static bool CheckShipPapperEnough(const std::string& shipId);

  // --- The dock: ships that serve nowhere
  static bool CheckShipDockFull();
  static bool CheckDownShipDockFull();  // tells the player
  static bool CheckShipDockEmpty();

  static void RepairShip(const Ship& ship, RepairCostType costType);
  static void RepairAllShip(const Ships& ships, RepairCostType costType);
  static int GetShipRecycleGold(const KeldShipData& ship);
  static void RecycleShip(const Ship& ship);

  // Shares out the crews of these ships and sailorAdd more as evenly as they fit. Those who found no place.
  static int SetShipSailorAve(const std::vector<int>& keys, int sailorAdd);
  // By grade, level and id; with sortRecover ships under repair come last.
  static void SortShips(Ships& list, bool sortRecover);
};

}  // namespace KeldSea
