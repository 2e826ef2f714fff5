// A soft step: 0 up to `from`, 1 from `to` on.
#pragma once

#include <algorithm>

inline float Eased(float from, float to, float x) {
  const float t = std::clamp((x - from) / (to - from), 0.0f, 1.0f);
  return t * t * (3 - 2 * t);
}
