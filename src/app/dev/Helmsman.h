// The finger of a script that plays by itself: it taps at a human pace, and steers a ship by tapping beside
// it.
#pragma once

#include <vector>

#include "engine/scene/Passes.h"

class ShipViewObj;

class Helmsman {
 protected:
  using Events = std::vector<RawInput>;
  bool Lift_(Events& events);  // true while a tap is being finished
  bool Tap_(Vector2 screen, Events& events);
  bool TapAny_(std::initializer_list<const char*> paths, Events& events);  // false when none can be pressed
  void Steer_(const ShipViewObj& ship, Vector2 to, Events& events);

  double tapped_ = -100;

 private:
  bool down_ = false;
  Vector2 finger_;
};
