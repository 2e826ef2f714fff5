// A game that lives without a screen. Each day passes with the real seconds that belong to it, as fast as the machine
// allows; a steward plays the player's part, and a chronicle tells what a reader would like to know.
//
// The clock of all rules is the simulation's own, so the same seed gives the same world.
#pragma once

#include <memory>

#include "core/DateTime.h"

namespace KeldSea {

class Simulation {
 public:
  explicit Simulation(unsigned seed);
  ~Simulation();
  Simulation(const Simulation&) = delete;
  Simulation& operator=(const Simulation&) = delete;

  void Day();

 private:
  static inline long long now_ = 0;
  DateTime (*clock_)();  // the one before
};

}  // namespace KeldSea
