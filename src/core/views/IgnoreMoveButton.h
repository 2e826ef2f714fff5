// A button for what can also be dragged over: it clicks only when the finger rested as it lifted. Templates
// name it as a behaviour (IgnoreMoveButton: {moveDelta: 0.01}).
#pragma once

#include "engine/ui/Touch.h"

class IgnoreMoveButton : public Widget {
 public:
  float moveDelta = 0.01f;  // shorter movements in the last frame count as rest
  SimpleCallback onClick;

 protected:
  void OnUp(const Touch& touch) override;
};
