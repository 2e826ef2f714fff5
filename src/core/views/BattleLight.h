// The hour and weather in which a sea is fought on, told by the water alone: bright and hazy towards the sun,
// deep towards the viewer, with a swell, the sun's road and the shadows of clouds. The water's own picture is
// nearly white and tinted with this, so nothing more is painted.
#pragma once

#include <string>

#include "engine/base/Vector2.h"

struct BattleLight {
  static constexpr const char* Water = "Sprite/Battle/Water";
  Color far, middle, near;  // from the upper edge of the picture to the lower one
  float swell;              // how much darker its troughs are
  Color sun;                // its road; and how much of it glitters

  static const BattleLight& Of(const std::string& water);  // "fre", "ice" …
  Color At(Vector2 world, float time) const;
};
