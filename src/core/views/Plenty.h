// How a value looks beside its bar: quiet while there is enough, warm when little is left, red when it lacks.
#pragma once

#include "engine/base/Vector2.h"

struct Plenty {
  Color bar, text;
};

inline const Plenty& PlentyOf(float share) {
  static constexpr Plenty Enough{{0.53f, 0.66f, 0.45f}, {1, 0.95f, 0.82f}},
      Few{{0.94f, 0.66f, 0.18f}, {1, 0.8f, 0.4f}}, Lacking{{0.88f, 0.32f, 0.25f}, {1, 0.6f, 0.48f}};
  return share < 0.25f ? Lacking : share < 0.5f ? Few : Enough;
}
