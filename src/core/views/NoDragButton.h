// A button for what can be dragged away under the finger, such as the people and houses of a town: it clicks
// after a tap, and never once the finger has moved.
#pragma once

#include "engine/ui/Touch.h"

class NoDragButton : public Widget {
 public:
  SimpleCallback onClick;

 protected:
  bool TakesDrag(Vector2) const override { return true; }
  void OnTap(const Touch&) override { onClick(); }
};
