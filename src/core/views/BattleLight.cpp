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
  static const BattleLight  //
      morning{paint(0xc4f0e2), paint(0x44aed0), paint(0x1861a4), 0.3f, paint(0xffe3a0, 0.7f)},
      noon{paint(0xaef6e6), paint(0x34bcc0), paint(0x10749a), 0.27f, paint(0xfff4c4, 0.65f)},
      evening{paint(0xffc49a), paint(0x8f8fc0), paint(0x31509a), 0.3f, paint(0xffcf70, 0.8f)},
      frost{paint(0xecfafc), paint(0x96cade), paint(0x4184b2), 0.24f, paint(0xfffaf0, 0.5f)},
      gloom{paint(0xb4c8d0), paint(0x66899e), paint(0x284c68), 0.38f, paint(0xd2dce0, 0.2f)};
  static const Dic<std::string, const BattleLight*> lights{
      {"wld", &noon},      {"palm", &noon},   {"coral", &evening}, {"gold", &evening},
      {"river", &evening}, {"jpn", &evening}, {"ice", &frost},     {"floe", &frost},
      {"mist", &gloom},    {"storm", &gloom}, {"dark", &gloom}};
  return *lights.Get(water, &morning);
}

Color BattleLight::At(Vector2 p, float time) const {
  constexpr float Shadow = 0.2f, Glare = 0.5f;
  constexpr float RoadAt = -0.2f, RoadWide = 0.2f;  // of half the height
  const Camera& camera = *Camera::Main();
  const Vector2 seen = (p - camera.object()->Pos()) / camera.Size();
  const float up = std::clamp(0.5f + 0.5f * seen.y, 0.0f, 1.0f);
  // Long rollers, which others cross, so that none is as high from end to end.
  const float roller =
      std::sin(0.5f * p.x + 1.6f * p.y + 0.7f * std::sin(0.6f * p.x - 0.3f * time) - 0.9f * time);
  const float cross = std::sin(1.1f * p.x - 0.5f * p.y + 0.5f * time);
  const float wave = 0.5f + 0.5f * roller * (0.65f + 0.35f * cross);
  // Clouds go by, and where they are the sun has no road.
  const float x = p.x + 0.25f * time, y = p.y - 0.06f * time;
  const float clouds =
      std::sin(0.45f * x + 1.1f * std::sin(0.5f * y)) + std::sin(0.7f * y + 1.4f * std::sin(0.33f * x));
  const float shade = std::clamp(1.2f * clouds - 0.6f, 0.0f, 1.0f);
  const float aside = (seen.x - RoadAt) / (RoadWide * (1.7f - 0.7f * up));
  const float road = std::exp(-aside * aside) * up * (1 - shade) * (0.3f + 0.6f * wave);

  const float light = (1 - swell * (1 - wave)) * (1 - Shadow * shade);
  const auto mix = [&](float low, float mid, float high, float lit) {
    const float water = up < 0.5f ? low + (mid - low) * 2 * up : mid + (high - mid) * (2 * up - 1);
    return std::min(water * light + Glare * lit * road, 1.0f);
  };
  return {mix(near.r, middle.r, far.r, sun.r), mix(near.g, middle.g, far.g, sun.g),
          mix(near.b, middle.b, far.b, sun.b), 1};
}
