// Smooth sailing: what moves by fixed steps is drawn between two of them, a little ahead of its last one. Its
// place in the rules stays that of the steps. Without a window it does nothing.
#pragma once

#include "engine/draw/Aside.h"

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

// The same for the drawing alone, since in battle shells and cameras ask for places at any time: it is seen
// on its way to where the last step has put it.
class SmoothLook : public Aside {
 public:
  Vector2 Apart;   // so far beside its way
  Vector2 Seen();  // on its way, for the camera that follows it

 protected:
  void Start() override { at_ = object()->LocalPos(); }
  void FixedUpdate() override { ++steps_; }
  void LateUpdate() override;

 private:
  Vector2 at_, way_;  // on what carries it
  int steps_ = 0;     // since the last frame
};
