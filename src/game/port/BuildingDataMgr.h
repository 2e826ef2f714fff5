// Makes the right kind of record for a building, and opens what a new level of the command building brings.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Json.h"
#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

class BuildingDataBase;

class BuildingDataMgr {
 public:
  using Building = Shared<BuildingDataBase>;

  static Building CreatBuilding(const std::string& bid);
  static Building CreatBuilding(const std::string& bid, const Json& bData);
  static Building CreatBuilding(const Json& bData);

  static void UnlockBuildingFuncs(const Row& lvdata);
  static void UnlockBuildingFunc(const std::string& key, const std::string& info);
  static void UnlockMainPortBuildings(const Row& data);
};

}  // namespace KeldSea
