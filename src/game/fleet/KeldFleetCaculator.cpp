/*
 * Works out the numbers of a fleet at sea from its ships, its captains and the current weather.
 * The food formulas build on each other: the ships' saving rates go into the daily loss, and that
 * loss divides the stock to give the days left. The two sailing speeds share the weather-adjusted
 * speed and the wind, one as a vector for movement and one as a single number. Nothing here
 * changes the fleet.
 */
#include "game/fleet/KeldFleetCaculator.h"

#include <algorithm>
#include <limits>

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleShipData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"

namespace KeldSea {

static const KeldWeatherData& Weather() {
  return *KeldWorldData::me->WeatherData;
}

// --- Food, morale and salvage

int KeldFleetCaculator::CalculateDayFoodLoss(int sailorNum, float foodSaveRat) {
  // With 50 sailors and a saving rate of 0.2 this is 50 * 0.04 * 1.0 = 2 before the weather
  // factor. A rate at the cap of 0.8 still leaves a factor of 0.4.
  float loss = static_cast<float>(sailorNum) * 0.04f * (1.2f - foodSaveRat) *
               KeldWeatherTools::GetFoodRatEffect(Weather().SeaWeather);
  tLog::Log("每日水粮消耗数值：" + ToText(loss), "", 3);
  return CeilToInt(loss);
}

float KeldFleetCaculator::CalculateFleetFoodSaveRat(const ExploreFleetData& fleetData) {
  float sum = 0;
  for (auto& ship : fleetData.GetShipDatas()) sum += ship->FoodSaveRat;
  return std::min(sum, MaxFoodSaveRat);
}

int KeldFleetCaculator::CalculateMaxShippingDay(const ExploreFleetData& fleetData) {
  int sailors = fleetData.GetSailorAmount().Cur;
  // Also keeps a crew that eats nothing away from the division below.
  if (sailors < 1) return 0;
  float foodSaveRat = CalculateFleetFoodSaveRat(fleetData);
  int foodLossDay = CalculateDayFoodLoss(sailors, foodSaveRat);
  tLog::Log(foodSaveRat, "foodSaveRat", 3);
  tLog::Log(foodLossDay, "foodLossDay", 3);
  return CeilToInt(static_cast<float>(fleetData.FoodAmount.Cur) / static_cast<float>(foodLossDay));
}

int KeldFleetCaculator::CalFleetMoralAddDay() {
  int least = std::numeric_limits<int>::max();
  for (auto& captain : MyFleet().GetCapsData())
    if (int days = KeldAbilityCalculator::GetMoralAddDay(*captain); days != 0) least = std::min(least, days);
  // Captains whose value is 0 do not count. If none is left, the result is the largest int, so
  // callers must not add to it.
  return least;
}

float KeldFleetCaculator::CalFleetFloatingAdd() {
  float best = 0;
  for (auto& captain : MyFleet().GetCapsData())
    best = std::max(best, KeldAbilityCalculator::GetFloatingAddRat(*captain));
  return std::min(best, MaxFloatingAddRat);
}

int KeldFleetCaculator::GetMaxSailorCount() {
  return MyFleet().GetSailorAmount().Max;
}

// --- Speed

int KeldFleetCaculator::CalculatorFleetSpeed(const std::vector<int>& shipList) {
  if (shipList.empty()) return 0;
  int sum = 0;
  for (int key : shipList)
    if (auto ship = KeldPlayerGameData::Me->GetShip(key)) sum += ship->Speed;
  // Keys without a ship add no speed but still count in the divisor: speeds 10 and 20 with one
  // unknown key give 30 / 3 = 10.
  return RoundToInt(static_cast<float>(sum) / static_cast<float>(shipList.size()));
}

static int SpeedWithWeather() {
  return MyFleet().GetFleetSpeed() + KeldWeatherTools::GetFleetSpeedEffect(Weather().SeaWeather);
}

static Vector2 Wind() {
  return KeldConfig::WindDirDic.Get(Weather().WindDir) * static_cast<float>(Weather().WindPow);
}

// The fleet's view stores its heading in the record with every step.
Vector2 KeldFleetCaculator::CalculateSailSpeed() {
  return MyFleet().ShipViewDir * static_cast<float>(SpeedWithWeather()) + Wind();
}

int KeldFleetCaculator::GetSailRealSpeed() {
  // Only the part of the wind along the heading counts: a wind vector of length 3 adds 3 along it,
  // 0 across it and -3 against it. Unit() keeps the length of the heading out of the result.
  return SpeedWithWeather() + RoundToInt(Dot(MyFleet().ShipViewDir.Unit(), Wind()));
}

// --- Strength and size

int KeldFleetCaculator::CalculateFleetPower(const ExploreFleetData& fleetData) {
  float power = 0;
  for (auto& ship : fleetData.GetShipDatas())
    power += KeldBattleCalculator::GetBattleShiplPow(KeldBattleShipData(ship, false));
  return CutToInt(power);
}

int KeldFleetCaculator::GetTeamUnlockLv(int shipNum) {
  if (shipNum > KeldConfig::MaxFleetShipNum) {
    LogFault("超出最大探险队数量：" + ToText(shipNum));
    return -1;
  }
  auto& levels = KeldConfig::KXBuildingInfoCfg["kxb_001"];
  int highest = static_cast<int>(levels.Count());
  for (int level = 1; level <= highest; ++level)
    if (levels[ToText(level)].Int("efleet") >= shipNum) return level;
  // No level allows that many ships, so the highest one is the answer.
  return highest;
}

}  // namespace KeldSea
