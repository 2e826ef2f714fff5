// A game that lives without a screen. Each day passes with the real seconds that belong to it, as fast as the
// machine allows, a steward plays the player's part, and each season brings a mail as the server sends them.
//
// The clock of all rules is the simulation's own, so the same seed gives the same world.
#pragma once

#include <optional>

#include "app/dev/simulation/Steward.h"
#include "core/values/DateTime.h"
#include "net/accounts/KeldMailData.h"

namespace KeldSea {

class Simulation {
 public:
  explicit Simulation(unsigned seed);     // a new game
  explicit Simulation(const Json& game);  // one that has been handed on (Legacy.h)
  ~Simulation();
  Simulation(const Simulation&) = delete;
  Simulation& operator=(const Simulation&) = delete;

  void Day(const Restraint& restraint = {});
  static long long Now() { return now_; }  // seconds since 1970
  std::optional<KeldMailData> Mail;        // that came today

 private:
  // Players play in the evening, here for half a game year; until the next one only the server's clock moves.
  static constexpr int EveningDays = 182, Night = 23 * 3600;

  void Begin_(long long now);
  void Post_();

  static inline long long now_ = 0;
  DateTime (*clock_)();  // the one before
};

}  // namespace KeldSea
