// Its object, with all that hangs on it, is seen a little beside where it is. Only the drawing knows.
// What it leaves in the world, such as smoke, begins there and stays.
#pragma once

#include "engine/scene/Component.h"

class Aside : public Component {
 public:
  Vector2 By;
};
