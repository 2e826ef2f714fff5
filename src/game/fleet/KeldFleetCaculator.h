// Formulas of the exploring fleet: what it eats, how fast it sails with this wind, how strong it is, and what
// a lost voyage costs.
#pragma once

#include <vector>

#include "config/KeldConfig.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class ExploreFleetData;

class KeldFleetCaculator {
 public:
  static constexpr float MaxFoodSaveRat = 0.8f, MaxFloatingAddRat = 0.8f;

  static int CalculateDayFoodLoss(int sailorNum, float foodSaveRat);
  static float CalculateFleetFoodSaveRat(const ExploreFleetData& fleetData);
  static int CalculateMaxShippingDay(const ExploreFleetData& fleetData);  // how long the food lasts
  static int CalFleetMoralAddDay();                                       // days until morale rises by one
  static float CalFleetFloatingAdd();
  static int GetMaxSailorCount();
  static int GetHalfSailorCount() { return GetMaxSailorCount() / 2; }

  static int CalculatorFleetSpeed(const std::vector<int>& shipList);
  static Vector2 CalculateSailSpeed();  // by which the fleet moves
  static int GetSailRealSpeed();        // as the player reads it

  static int CalculateFleetPower(const ExploreFleetData& fleetData);
  static bool CheckThreaten(int myPow, int enemyPow) {
    return static_cast<float>(myPow) * 0.5f > static_cast<float>(enemyPow);
  }
  static int GetTeamUnlockLv(int shipNum);  // of the command building; -1 beyond eight ships

  static float FailedPunishStaRat() { return 0.5f; }
  static float FailedPunishSailRat() { return 0.5f; }
  static float GetPirateEscapeRat() { return KeldConfig::EscapeRat; }
  static float GetPortNavDis() { return KeldConfig::PortArrowDis; }
};

}  // namespace KeldSea
