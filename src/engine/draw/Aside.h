// Its object, with all that hangs on it, is seen a little beside where it is, larger, or turned round. Only
// the drawing knows. What it leaves in the world, such as smoke, begins there and stays.
#pragma once

#include "engine/scene/Component.h"

class Aside : public Component {
 public:
  Vector2 By;
  float Larger = 1;
  bool Turned = false;  // left and right are seen the other way round
  Vector2 Foot;         // of the object's own points the one that stays when it is seen larger or turned
};
