// The window, or the picture that stands for it without one.
#pragma once

#include "engine/base/Vector2.h"

class Window {
 public:
  static Vector2 Pixels();
  // The screen in screen units: 720 x 1280 always fit; taller screens gain height, wider ones width. The game
  // is never higher than 1600, which leaves room above it on the tallest.
  static Vector2 Units();
  static float RoomAbove();
  static float PixelsPerUnit();
  static void SetPixels(int width, int height);  // without a window, and for tests
  static void SetTyping(const Rect& field);      // in screen units; an input method shows its choices there
};
