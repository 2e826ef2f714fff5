#include "core/views/SeaSurface.h"

#include <algorithm>

#include "core/views/BattleLight.h"
#include "core/views/OneOf.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Time.h"
#include "engine/ui/Template.h"

static const Behaviour<SeaSurface> behavesSeaSurface{
    "SeaSurface", [](SeaSurface& sea, const Values& values) {
      if (values.Has("sprite")) sea.SetSprite(values.Word("sprite"));
      sea.Swell = values.Number("swell", sea.Swell);
      sea.Patches = values.Number("patches", sea.Patches);
      sea.SetSize(values.Pair("size"));
      sea.SetDrawingLayer(values.Word("layer", "Background"));
      sea.SetOrder(values.Whole("order"));
    }};

// What lies far below moves with the water above it, and is drawn at half its size, as nothing down there is
// sharp.   behaviours: {Sunken: {sprite: Sprite/Environment/InWater/galleon}}
static const Behaviour<SeaSurface> behavesSunken{
    "Sunken", [](SeaSurface& sea, const Values& values) {
      constexpr float Larger = 2;
      sea.SetSprite(values.Word("sprite"));
      const Sprite& picture = *sea.GetSprite();
      sea.SetSize(Vector2{picture.width, picture.height} * (Larger / 100));
      sea.SetScale(Larger);
      sea.Swell = 0.07f, sea.Patches = 0;
      sea.SetDrawingLayer("Background");
      sea.SetOrder(-4);  // over the banks of sand: some of it swims
    }};

void SeaSurface::Update() {
  time_ = static_cast<float>(Time::Now());
  eye_ = Camera::Main()->object()->Pos();
  constexpr float Glide = 1.5f;
  sun_ = sun_ < 0 ? Sun : sun_ + (Sun - sun_) * std::min(Time::Delta() / Glide, 1.0f);
}

Surface::Corner SeaSurface::At(Vector2 p) const {
  if (p.y < Open.x || p.y > Open.y) return {{}, {0, 0, 0, 0}};
  // Three long waves that cross each other; none has a length that fits into a tile.
  float a = p.x * 0.9f + p.y * 0.55f + time_ * 0.7f, b = p.x * 0.35f - p.y * 1.3f + time_ * 0.9f;
  const Vector2 shift{Swell * (std::sin(a) + 0.6f * std::sin(b)),
                      Swell * 0.7f * (std::cos(b) + 0.6f * std::sin(a * 1.3f))};
  const Color& tint = GetColor();
  if (Patches <= 0) return {shift, tint.WithAlpha(1)};

  // Where it is deep it is darker and bluer. A swell runs over it, and the shadows of clouds wander.
  const float deep = 0.5f + 0.5f * std::sin(p.x * 0.23f + 1.7f * std::sin(p.y * 0.11f)) *
                                std::sin(p.y * 0.31f + 1.3f * std::sin(p.x * 0.17f));
  if (Light) {
    const Color hour = Light->At(p, time_);
    const float light = 1 - Patches * deep;
    return {shift, {tint.r * hour.r * light, tint.g * hour.g * light, tint.b * hour.b, 1}};
  }
  // Broad rollers with a steep and bright upper side, and a dark hollow below.
  const float roll = p.x * 0.24f + p.y * 1.25f + 0.9f * std::sin(p.x * 0.42f - time_ * 0.2f) + time_ * 0.8f;
  const float crest = std::sin(roll) - 0.4f * std::sin(2 * roll);
  const float x = p.x + time_ * 0.16f, y = p.y - time_ * 0.05f;
  const float shade = Eased(
      0.5f, 1.3f,
      std::sin(x * 0.52f + 1.1f * std::sin(y * 0.61f)) + std::sin(y * 0.83f + 1.4f * std::sin(x * 0.37f)));
  // The sun's way over the water always leads to the one who looks.
  const float aside = (p.x - eye_.x) + SunSlant * (p.y - eye_.y);
  const float sun = sun_ * std::exp(-aside * aside * 0.3f) * (1 - 0.7f * shade);

  // It is brightest round the ship, and all that is far from her lies in a deeper blue.
  const float far = Eased(2.2f, 6.5f, Distance(p, eye_));

  const float light = std::min(
      0.85f - Patches * 0.5f * deep + 0.17f * crest - 0.13f * shade + 0.22f * sun - 0.2f * far, 1.0f);
  const float warm = light + (1 - light) * 0.5f * sun;
  // Broad stretches of royal blue over the deeps, and of green where sand lies not far below; no two seas
  // have them in the same places.
  const Vector2 own = p + Vector2{7.3f, 4.1f} * static_cast<float>(OneOf::Sea % 100);
  const float ground = std::sin(own.x * 0.19f + 1.9f * std::sin(own.y * 0.12f) + 2) +
                       std::sin(own.y * 0.24f + 1.4f * std::sin(own.x * 0.16f + 1));
  const float abyss = Patches * Eased(0.3f, 1.5f, -ground), sand = Patches * Eased(0.5f, 1.5f, ground);
  return {shift,
          {tint.r * std::min(light * warm * (1 - 1.9f * abyss + 1.7f * sand), 1.0f),
           tint.g * std::min(light * (1 - 0.9f * abyss + 0.7f * sand), 1.0f),
           tint.b * (0.45f + 0.55f * light) * (1 - 0.3f * sand), 1}};
}
