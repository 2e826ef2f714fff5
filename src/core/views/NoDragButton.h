// A button for what can be dragged away under the finger, such as the people and houses of a town: it clicks
// when the finger lifts where it came down, and never after a drag.
#pragma once

#include "engine/ui/Touch.h"

class NoDragButton : public Widget {
 public:
  static constexpr float ErrorRange = 5;  // screen units
  SimpleCallback onClick;

 protected:
  bool TakesDrag(Vector2) const override { return true; }
  void OnTap(const Touch& touch) override {
    if (Distance(touch.at, touch.began) < ErrorRange) onClick();
  }
};
