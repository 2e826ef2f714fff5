#include "core/views/BattleLight.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Dic.h"
#include "engine/draw/Camera.h"

const BattleLight& BattleLight::Of(const std::string& water) {
  static constexpr auto paint = [](unsigned rgb, float alpha = 1) {
    const auto part = [rgb](int shift) { return static_cast<float>(rgb >> shift & 0xff) / 255; };
    return Color{part(16), part(8), part(0), alpha};
  };
  static const Dic<std::string, BattleLight> lights{
      // Calm forenoons.
      {"fre", {paint(0xd2f4dc), paint(0x3fa9cc), paint(0x114a86), 0.3f, paint(0xffe3a0, 0.7f)}},
      {"god", {paint(0xfff0c8), paint(0x5fb4d8), paint(0x2456a0), 0.24f, paint(0xfff0b8, 0.8f)}},
      // Noons over sand.
      {"wld", {paint(0xc2f8dc), paint(0x2fb4b4), paint(0x0b5a80), 0.27f, paint(0xfff4c4, 0.65f)}},
      {"palm", {paint(0xd8fadc), paint(0x3cc4bc), paint(0x0d6488), 0.24f, paint(0xfff4c4, 0.7f)}},
      // Evenings: rose, gold, and a river's green before the sun is gone.
      {"coral", {paint(0xffc0a4), paint(0x9482bc), paint(0x2c3f86), 0.3f, paint(0xffc088, 0.8f)}},
      {"gold", {paint(0xffd48a), paint(0x8c94a8), paint(0x29507c), 0.3f, paint(0xffd070, 0.9f)}},
      {"river", {paint(0xf4e2a0), paint(0x6ca694), paint(0x1d5468), 0.28f, paint(0xffe08c, 0.7f)}},
      {"jpn", {paint(0xffd0c0), paint(0x7ea0c8), paint(0x274c8c), 0.28f, paint(0xffd8b0, 0.7f)}},
      // Winter light.
      {"ice", {paint(0xf2fafa), paint(0x8cc2d8), paint(0x2f6c9c), 0.24f, paint(0xfffaf0, 0.5f)}},
      {"floe", {paint(0xf6ecf2), paint(0x94b4d4), paint(0x3c6498), 0.24f, paint(0xfff0e4, 0.5f)}},
      // No sun.
      {"mist", {paint(0xd2dcd8), paint(0x84a2a8), paint(0x3c6474), 0.3f, paint(0xe4ece8, 0.2f)}},
      {"storm", {paint(0xb0c4cc), paint(0x5c8094), paint(0x1c3c56), 0.42f, paint(0xd2dce0, 0.2f)}},
      {"dark", {paint(0xb4b8d4), paint(0x666c98), paint(0x242c5c), 0.36f, paint(0xc8d0f0, 0.3f)}}};
  return *lights.Find(lights.Has(water) ? water : "fre");
}

// One light and one place to look: it comes in above, on the left, and lies on the water where they fight.
// Towards the edges the sea is deep and calm; there the clouds' shadows go by, and sand shimmers from below.
Color BattleLight::At(Vector2 p, float time) const {
  constexpr float Shadow = 0.26f, Glare = 0.45f;
  constexpr Vector2 Pool{-0.04f, 0.12f}, PoolSize{0.42f, 0.6f};  // of half the height
  constexpr float RoadAt = -0.2f, RoadWide = 0.2f;
  const Camera& camera = *Camera::Main();
  const Vector2 seen = (p - camera.object()->Pos()) / camera.Size();
  const float up = std::clamp(0.5f + 0.5f * seen.y, 0.0f, 1.0f);
  const Vector2 off{(seen.x - Pool.x) / PoolSize.x, (seen.y - Pool.y) / PoolSize.y};
  const float pool = std::exp(-Dot(off, off));
  // Long rollers, which others cross, so that none is as high from end to end.
  const float roller =
      std::sin(0.5f * p.x + 1.6f * p.y + 0.7f * std::sin(0.6f * p.x - 0.3f * time) - 0.9f * time);
  const float cross = std::sin(1.1f * p.x - 0.5f * p.y + 0.5f * time);
  const float wave = 0.5f + 0.5f * roller * (0.65f + 0.35f * cross);
  const float x = p.x + 0.25f * time, y = p.y - 0.06f * time;
  const float clouds =
      std::sin(0.45f * x + 1.1f * std::sin(0.5f * y)) + std::sin(0.7f * y + 1.4f * std::sin(0.33f * x));
  const float shade = std::clamp(1.2f * clouds - 0.6f, 0.0f, 1.0f) * (1 - 0.8f * pool);
  const float sand = std::clamp(std::sin(0.37f * p.x + 1.9f * std::sin(0.23f * p.y)) +
                                    std::sin(0.41f * p.y + 1.6f * std::sin(0.29f * p.x)) - 0.5f,
                                0.0f, 1.0f);
  const float aside = (seen.x - RoadAt) / (RoadWide * (1.7f - 0.7f * up));
  const float road = std::exp(-aside * aside) * up * (1 - shade) * (0.3f + 0.6f * wave);

  const float lit = 0.04f + 0.62f * pool + 0.34f * up * up * up + 0.2f * sand * (1 - pool);
  const float light = (0.86f + 0.2f * pool - swell * (1 - wave)) * (1 - Shadow * shade);
  const auto mix = [&](float low, float mid, float high, float gold) {
    const float water = lit < 0.5f ? low + (mid - low) * 2 * lit : mid + (high - mid) * (2 * lit - 1);
    return std::min(water * light + Glare * gold * road, 1.0f);
  };
  return {mix(near.r, middle.r, far.r, sun.r), mix(near.g, middle.g, far.g, sun.g),
          mix(near.b, middle.b, far.b, sun.b), 1};
}
