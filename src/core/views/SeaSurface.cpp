#include "core/views/SeaSurface.h"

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
      sea.SetOrder(-6);
    }};

void SeaSurface::Update() {
  time_ = static_cast<float>(Time::Now());
}

Surface::Corner SeaSurface::At(Vector2 p) const {
  // Three long waves that cross each other; none has a length that fits into a tile.
  float a = p.x * 0.9f + p.y * 0.55f + time_ * 0.7f, b = p.x * 0.35f - p.y * 1.3f + time_ * 0.9f;
  const Vector2 shift{Swell * (std::sin(a) + 0.6f * std::sin(b)),
                      Swell * 0.7f * (std::cos(b) + 0.6f * std::sin(a * 1.3f))};
  float patch = std::sin(p.x * 0.23f + 1.7f * std::sin(p.y * 0.11f)) *
                std::sin(p.y * 0.31f + 1.3f * std::sin(p.x * 0.17f));
  float light = 1 - Patches * (0.5f + 0.5f * patch);
  const Color& tint = GetColor();
  return {shift, {tint.r * light * light, tint.g * light, tint.b * (0.5f + 0.5f * light), 1}};
}
