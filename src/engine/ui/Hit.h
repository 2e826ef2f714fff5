// What lies under a point of the screen.
#pragma once

#include <vector>

#include "engine/scene/Component.h"

class Camera;

struct Hit {
  Object* object = nullptr;
  Camera* camera = nullptr;  // none on the screen
  explicit operator bool() const { return object != nullptr; }

  // Topmost first: screens by order, then what elements lie in the world, then sprites that hear touches.
  static std::vector<Hit> All(Vector2 screen);
  static Hit First(Vector2 screen);
};
