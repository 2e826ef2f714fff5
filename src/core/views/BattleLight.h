// The hour and weather in which a sea is fought on, told by the water alone: bright where they fight and hazy
// towards the sun, deep all round, with a swell, the sun's road and the shadows of clouds. The water's own
// picture is nearly white and tinted with this, so nothing more is painted.
#pragma once

#include <string>

#include "engine/base/Vector2.h"

struct BattleLight {
  static constexpr const char* Water = "Sprite/Battle/Water";
  Color far, middle, near;  // towards the sun, where they fight, and round them
  float swell;              // how much darker its troughs are
  Color sun;                // its road; and how much of it glitters

  static inline Vector2 Heart;  // of the fight

  static const BattleLight& Of(const std::string& water);  // "fre", "ice" …
  Color At(Vector2 world, float time) const;
};
