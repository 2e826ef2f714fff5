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
      {"fre", {paint(0xdcf8dc), paint(0x46b2d4), paint(0x104888), 0.3f, paint(0xffe3a0, 0.7f)}},
      {"god", {paint(0xfff2c0), paint(0x7cc0e0), paint(0x2050a4), 0.24f, paint(0xfff0b0, 0.9f)}},
      // Noons over sand.
      {"wld", {paint(0xcafae0), paint(0x2cbcb8), paint(0x085a84), 0.27f, paint(0xfff4c4, 0.65f)}},
      {"palm", {paint(0xe4fcd8), paint(0x4cd0bc), paint(0x0c6c90), 0.24f, paint(0xfff4c4, 0.7f)}},
      // Evenings: rose, gold, a river's green, and the sky of spring.
      {"coral", {paint(0xffc8a0), paint(0xc088b4), paint(0x2c3c90), 0.3f, paint(0xffc088, 0.8f)}},
      {"gold", {paint(0xffe29a), paint(0x6ca4ac), paint(0x163c70), 0.3f, paint(0xffd070, 0.9f)}},
      {"river", {paint(0xf8ecac), paint(0x58b094), paint(0x0c5062), 0.28f, paint(0xffe08c, 0.7f)}},
      {"jpn", {paint(0xffd8c8), paint(0x90b0d8), paint(0x244c94), 0.28f, paint(0xffd8b0, 0.7f)}},
      // Winter light.
      {"ice", {paint(0xf6fcfc), paint(0xa0d4e4), paint(0x2c74a8), 0.24f, paint(0xfffaf0, 0.5f)}},
      {"floe", {paint(0xffecec), paint(0xb4c0e0), paint(0x3c66a0), 0.24f, paint(0xfff0e4, 0.5f)}},
      // No sun.
      {"mist", {paint(0xdce4e0), paint(0x9cb8b8), paint(0x46707e), 0.28f, paint(0xe4ece8, 0.2f)}},
      {"storm", {paint(0xb8ccc8), paint(0x5c888e), paint(0x143450), 0.42f, paint(0xd2dce0, 0.2f)}},
      {"dark", {paint(0xc0bce4), paint(0x7474ac), paint(0x20285c), 0.36f, paint(0xc8d0f0, 0.3f)}}};
  return *lights.Find(lights.Has(water) ? water : "fre");
}

// One light and one place to look: it comes in above, on the left, and lies on the water where they fight.
// Towards the edges the sea is deep and calm; there the clouds' shadows go by, and sand shimmers from below.
Color BattleLight::At(Vector2 p, float time) const {
  constexpr float Shadow = 0.26f, Glare = 0.36f;
  constexpr Vector2 Pool{0.45f, 0.62f}, Farthest{0.25f, 0.45f};  // of half the height
  constexpr float RoadAt = -0.3f, RoadWide = 0.2f;               // it leads from there to the fight
  const Camera& camera = *Camera::Main();
  const Vector2 seen = (p - camera.object()->Pos()) / camera.Size();
  const float up = std::clamp(0.5f + 0.5f * seen.y, 0.0f, 1.0f);
  const Vector2 place = (Heart - camera.object()->Pos()) / camera.Size();
  const Vector2 heart{std::clamp(place.x, -Farthest.x, Farthest.x),
                      std::clamp(place.y, -Farthest.y, Farthest.y)};
  const Vector2 off{(seen.x - heart.x) / Pool.x, (seen.y - heart.y) / Pool.y};
  const float pool = std::exp(-Dot(off, off));
  // Long rollers, which others cross, so that none is as high from end to end; the nearer, the higher.
  const float phase = 0.9f * p.x + 2.2f * p.y + 0.9f * std::sin(0.55f * p.x - 0.3f * time) - 0.9f * time;
  const float cross = std::sin(1.1f * p.x - 0.5f * p.y + 0.5f * time);
  const float roller = (std::sin(phase) + 0.3f * std::sin(2 * phase + 1)) / 1.2f;
  const float wave = 0.5f + 0.5f * roller * (0.65f + 0.35f * cross), height = 1.5f - up;
  const float x = p.x + 0.25f * time, y = p.y - 0.06f * time;
  const float clouds =
      std::sin(0.45f * x + 1.1f * std::sin(0.5f * y)) + std::sin(0.7f * y + 1.4f * std::sin(0.33f * x));
  const float shade = std::clamp(1.2f * clouds - 0.6f, 0.0f, 1.0f) * (1 - 0.8f * pool);
  const float sand = std::clamp(std::sin(0.37f * p.x + 1.9f * std::sin(0.23f * p.y)) +
                                    std::sin(0.41f * p.y + 1.6f * std::sin(0.29f * p.x)) - 0.5f,
                                0.0f, 1.0f);
  const float away = std::clamp((seen.y - heart.y) / (1 - heart.y), 0.0f, 1.0f);
  const float aside = (seen.x - heart.x - (RoadAt - heart.x) * away) / (RoadWide * (1.7f - 0.7f * up));
  const float road = std::exp(-aside * aside) * up * (1 - shade) * (0.3f + 0.6f * wave);

  const float lit = 0.04f + 0.72f * pool + 0.3f * up * up * up + 0.2f * sand * (1 - pool);
  const float light = (0.86f + 0.2f * pool + 0.12f * height * wave * wave - swell * height * (1 - wave)) *
                      (1 - Shadow * shade);
  const auto mix = [&](float low, float mid, float high, float gold) {
    const float water = lit < 0.5f ? low + (mid - low) * 2 * lit : mid + (high - mid) * (2 * lit - 1);
    return std::min(water * light + Glare * gold * road, 1.0f);
  };
  return {mix(near.r, middle.r, far.r, sun.r), mix(near.g, middle.g, far.g, sun.g),
          mix(near.b, middle.b, far.b, sun.b), 1};
}
