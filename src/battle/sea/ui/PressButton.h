// Calls every frame while it is held, and once when it is let go.
#pragma once

#include "engine/ui/Touch.h"

class PressButton : public Widget {
 public:
  SimpleCallback PressDownCallback, PressUpCallback;

 protected:
  void OnDown(const Touch&) override { held_ = true; }
  void OnUp(const Touch&) override {
    held_ = false;
    PressUpCallback();
  }
  void Update() override {
    if (held_) PressDownCallback();
  }

 private:
  bool held_ = false;
};
