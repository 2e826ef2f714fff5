// The script's `sail`, `steer`, `hunt` and `reach` on the first mode's seas (docs/playing.md). It keeps clear
// of land, pirates, monsters and traps, hears out whoever talks, takes what it fishes up, and declines what
// it is asked.
#pragma once

#include "app/dev/Helmsman.h"
#include "engine/script/Script.h"

class IslandViewObj;

class FirstAutopilot : protected Helmsman {
 public:
  static bool IsWanted();  // a scene of the first mode is open
  static bool Sail(const Script::Command& command, Events& events, std::string& why);

 protected:
  static const IslandViewObj* IslandOf_(const std::string& place);  // of the open sea, or none

 private:
  bool Sail_(const Script::Command& command, Events& events, std::string& why);
  void Answer_(bool isDocking, Events& events);
  void Plan_(Vector2 goal, const IslandViewObj* harbour, bool isWary);

  std::vector<Vector2> way_;
  double planned_ = -100;
  Vector2 goal_;
};
