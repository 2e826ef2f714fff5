// QuickStart for the first mode: a new game whose fleet can sail and fight, at once on one of its seas, in a
// port or village, or in a battle. Its story rests unless a step is named (docs/playing.md).
#pragma once

#include <string>

class FirstQuickStart {
 public:
  using Id = const std::string&;
  // Any of the three may be empty. False, and nothing has happened, when none of them is of this mode.
  static bool Start(Id sea, Id place, Id enemy, Id with);

  // The game alone, without a scene; the fleet lies before the place, or before the sea's first port.
  static void NewGame(Id sea, Id place, Id with);

 private:
  static void Give_(Id id, int count);
  static void Man_();
  static void MoveTo_(Id sea, Id place);
  static void Fight_(Id enemy);
};
