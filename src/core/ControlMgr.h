// The few questions that scenes ask about the finger: pressed, lifted, where, and how far it was dragged.
// They answer also when a panel took the touch; ask StagioUtils::IsClickUI about that.
#pragma once

#include "engine/base/Vector2.h"

class ControlMgr {
 public:
  bool On = true;  // off: no drags

  ControlMgr();
  ~ControlMgr();
  bool GetPressDown() const;
  bool GetPressUp() const;
  bool GetClick();        // lifted within 0.1 s; ask in every frame
  Vector2 GetDeltaPos();  // since the last question within this press, in screen units
  Vector2 GetTouchPos() const;
  void SetON(bool on) { On = on; }

 private:
  float clickTimer_ = 0;
};
