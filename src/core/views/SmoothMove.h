// Smooth sailing: what moves by fixed steps is drawn between two of them, a little ahead of its last one. Its
// place in the rules stays that of the steps. Without a window it does nothing.
#pragma once

#include "engine/scene/Component.h"

class SmoothMove : public Component {
 protected:
  void Start() override { at_ = object()->Pos(); }
  void Update() override;
  void FixedUpdate() override;
  void LateUpdate() override;

 private:
  Vector2 at_, way_;     // after the last step, and how far that went
  Vector2 true_, seen_;  // its place, and where it is drawn
  bool ahead_ = false;
};
