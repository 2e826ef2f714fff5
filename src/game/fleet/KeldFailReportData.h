// What a lost voyage has cost, as the player is told at home.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "game/state/KeldGameEvent.h"

namespace KeldSea {

class KeldShipData;

class KeldFailReportData {
 public:
  KeldFailReportData(std::string failSea, ExploreFailedType type) : Type(type), FailSea(std::move(failSea)) {}

  ExploreFailedType Type;
  std::string FailSea;
  int SailorLoss = 0, FoodLoss = 0, ConsumeLoss = 0;
  int TreasureLoss = 0;  // in gold
  int FlagShip = 0;      // its place in the formation
  Dic<int, Shared<KeldShipData>> ShipDic;

  void SetLose(int sailor, int food, int consume, int treasure) {
    SailorLoss = sailor, FoodLoss = food, ConsumeLoss = consume, TreasureLoss = treasure;
  }
  void SetShips(const Dic<int, Shared<KeldShipData>>& ships) { ShipDic = ships; }
  void SetFlagShip(int position) { FlagShip = position; }
};

}  // namespace KeldSea
