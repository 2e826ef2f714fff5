// A button for what can also be dragged over: it clicks only when the finger rested as it lifted. Templates
// name it as a behaviour (IgnoreMoveButton: {moveDelta: 0.01}).
#pragma once

#include "engine/ui/Widgets.h"

class IgnoreMoveButton : public Widget {
 public:
  float moveDelta = 0.01f;  // shorter movements in the last frame count as rest
  SimpleCallback onClick;

 protected:
  void OnUp(const Touch& touch) override;
};

// A whole button, with looks and sound, that clicks only when the finger lifts where it came down. Templates
// name it as a behaviour in place of `button`.
class ForbidDragPutton : public Button {
 public:
  static constexpr float ErrorRange = 5;  // screen units

 protected:
  void OnUp(const Touch& touch) override;
  void OnTap(const Touch&) override {}  // OnUp has clicked
};
