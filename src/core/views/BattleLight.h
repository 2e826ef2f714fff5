// The hour and weather in which a sea is fought on. The water lies brighter towards the sun, deeper towards
// the viewer, and has a swell; it is the water's own picture that is tinted, so nothing more is painted.
#pragma once

#include <string>

#include "engine/base/Vector2.h"

struct BattleLight {
  Color far, near;  // over the water, from the upper edge of the picture to the lower one
  float swell;      // how much darker its troughs are
  Color sun;        // on the water

  static const BattleLight& Of(const std::string& water);  // "fre", "ice" …
  Color At(Vector2 world, float time) const;
};
