// QuickStart for the first mode: a TrialGame, at once on one of its seas, in a port or village, or in a
// battle.
#pragma once

#include <string>

class FirstQuickStart {
 public:
  using Id = const std::string&;
  // Any of the three may be empty. False, and nothing has happened, when none of them is of this mode.
  static bool Start(Id sea, Id place, Id enemy, Id with);

 private:
  static void Fight_(Id enemy);
};
