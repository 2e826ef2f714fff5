#include "core/views/BattleLight.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Dic.h"
#include "engine/draw/Camera.h"

const BattleLight& BattleLight::Of(const std::string& water) {
  static constexpr Color White{1, 1, 1, 1};
  static const BattleLight morning{White, {0.42f, 0.6f, 0.8f, 1}, 0.26f, {1, 0.97f, 0.82f, 0.6f}},
      noon{White, {0.4f, 0.66f, 0.82f, 1}, 0.24f, {1, 1, 0.94f, 0.65f}},
      evening{{1, 0.9f, 0.84f, 1}, {0.5f, 0.52f, 0.74f, 1}, 0.26f, {1, 0.76f, 0.4f, 0.75f}},
      frost{White, {0.52f, 0.66f, 0.82f, 1}, 0.2f, {1, 1, 1, 0.5f}},
      gloom{{0.96f, 0.98f, 1, 1}, {0.56f, 0.64f, 0.78f, 1}, 0.32f, {0.8f, 0.9f, 1, 0.2f}};
  static const Dic<std::string, const BattleLight*> lights{
      {"wld", &noon},      {"palm", &noon},   {"coral", &evening}, {"gold", &evening},
      {"river", &evening}, {"jpn", &evening}, {"ice", &frost},     {"floe", &frost},
      {"mist", &gloom},    {"storm", &gloom}, {"dark", &gloom}};
  return *lights.Get(water, &morning);
}

Color BattleLight::At(Vector2 p, float time) const {
  const Camera& camera = *Camera::Main();
  const float up = std::clamp(0.5f + (p.y - camera.object()->Pos().y) / (2 * camera.Size()), 0.0f, 1.0f);
  // Long rollers, which others cross, so that none is as high from end to end.
  const float roller =
      std::sin(0.5f * p.x + 1.6f * p.y + 0.7f * std::sin(0.6f * p.x - 0.3f * time) - 0.9f * time);
  const float cross = std::sin(1.1f * p.x - 0.5f * p.y + 0.5f * time);
  const float light = 1 - swell * (0.5f - 0.5f * roller * (0.65f + 0.35f * cross));
  const auto mix = [&](float low, float high) { return (low + (high - low) * up) * light; };
  return {mix(near.r, far.r), mix(near.g, far.g), mix(near.b, far.b), 1};
}
