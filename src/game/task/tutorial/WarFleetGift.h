// What the lesson of the war fleets gives: the pirates' den on the chart, two captains, and a fleet of two
// ships with its crew. Each part is given once, however often it is asked for.
#pragma once

#include <array>
#include <cstddef>

namespace KeldSea {

class WarFleetGift {
 public:
  static constexpr std::array<const char*, 2> Captains{"8020", "8048"};
  static constexpr const char* Ship = "2204";

  static void ChartDen();
  const char* GiveNextCaptain();  // nullptr when both have come
  // A captain who has a post already keeps it, and a free sailor takes his ship; without one it stays in the
  // dock. False when the fleet has got no ship.
  bool FormFleet();
  void GiveRest();  // without the lesson, crew included

 private:
  size_t captainsGiven_ = 0;
  bool isFormed_ = false;
};

}  // namespace KeldSea
