// The script's `enter` in the first mode's towns (docs/playing.md).
#pragma once

#include <string>

#include "app/dev/Helmsman.h"

class TownGuide : Helmsman {
 public:
  // Drags the town until a finger can reach the building, and taps it.
  bool Enter(const std::string& building, Events& events, std::string& why);

 private:
  void Drag_(Events& events);

  Vector2 way_;
  int step_ = 0;
};
