#include "core/views/SeeThrough.h"

#include <algorithm>

#include "engine/draw/Camera.h"
#include "engine/scene/Time.h"
#include "engine/ui/Element.h"

bool SeeThrough::Covers_(const Object& thing) const {
  constexpr float Around = 50, Above = 120;  // its middle: a captain's face hangs there
  const Rect mine = object()->element()->WorldRect();
  const Vector2 at = Camera::Main()->WorldToScreen(thing.Pos());
  return at.x > mine.x - Around && at.x < mine.xMax() + Around && at.y > mine.y - Above &&
         at.y < mine.yMax() + Around;
}

void SeeThrough::LateUpdate() {
  constexpr float Pale = 0.3f, Seconds = 0.2f;
  const bool covers = std::ranges::any_of(watched_, [this](auto& thing) { return thing && Covers_(*thing); });
  auto* all = object()->GetOrAdd<AlphaGroup>();
  const float wanted = covers ? Pale : 1, part = std::min(Time::UnscaledDelta() / Seconds, 1.0f);
  all->SetAlpha(all->Alpha() + (wanted - all->Alpha()) * part);
}
