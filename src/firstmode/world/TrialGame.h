// A new game of the first mode for trying things out: its fleet can sail and fight, lies where it is wanted,
// and owns what is asked for (docs/playing.md). Its story rests unless a step is named. No scene is loaded.
#pragma once

#include <string>

class TrialGame {
 public:
  using Id = const std::string&;
  // Before that port or village of the sea; without one, before its first port.
  static void Begin(Id sea, Id place, Id with);
  // The running game goes on as if the story had been played through that step: with what the steps give and
  // ask for, before the step's port.
  static void Inherit(Id step);

 private:
  static void Give_(Id id, int count);
  static void Man_();
  static void MoveTo_(Id sea, Id place);
};
