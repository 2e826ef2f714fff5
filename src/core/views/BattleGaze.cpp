#include "core/views/BattleGaze.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

static constexpr float UpperBar = 150, LowerBar = 216;  // screen units
static constexpr Vector2 Hull{0.6f, 0.5f};              // half of it
static constexpr float Masts = 1.2f;                    // and the bars over them

float BattleGaze::Wide_() {
  return Canvas::Width / Canvas::ScreenSize().y;
}

float BattleGaze::Tall_() {
  return Canvas::ScreenSize().y / 1280;
}

float BattleGaze::Part_(float calm) {
  return std::min(Time::Delta() / calm, 1.0f);
}

void BattleGaze::Zoom_(float size) {
  camera_->SetSize(camera_->Size() + (size - camera_->Size()) * Part_(Calm));
}

void BattleGaze::Frame_(Vector2 ship, std::vector<Seen> others, float nearest, float farthest,
                        const Rect& reached, float calm) {
  const float wide = Wide_();
  const Vector2 most = Vector2{farthest * wide - Margin.x, farthest - Margin.y} * 2;
  std::ranges::stable_sort(others, {}, &Seen::distance);
  Vector2 low = ship, high = ship;
  for (const Seen& one : others) {
    const Vector2 lower{std::min(low.x, one.low.x), std::min(low.y, one.low.y)};
    const Vector2 higher{std::max(high.x, one.high.x), std::max(high.y, one.high.y)};
    if (one.distance > 0 && (higher.x - lower.x > most.x || higher.y - lower.y > most.y)) continue;
    low = lower, high = higher;
  }
  // The camera keeps off the sea's edge, so what happens there is seen from farther away.
  const float beyond = std::max(high.y + Masts - reached.yMax(), reached.yMin() - low.y);
  const Vector2 half = (high - low) / 2 + Margin;
  const float size = std::clamp(std::max({half.x / wide, half.y, beyond + Margin.y}), nearest, farthest);
  Zoom_(size);

  // The ship itself never leaves the picture, neither for the sake of the others nor by outrunning it.
  constexpr float ClearOfMap = 0.45f;  // of the way to the side
  const Vector2 free{size * wide * ClearOfMap, size - Margin.y};
  const float unit = 2 * camera_->Size() / Canvas::ScreenSize().y;
  const float above = UpperBar * unit + Hull.y + Masts, below = LowerBar * unit + Hull.y;
  const Vector2 middle = (low + high) / 2, aim{std::clamp(middle.x, ship.x - free.x, ship.x + free.x),
                                               std::clamp(middle.y, ship.y - free.y, ship.y + free.y) +
                                                   (UpperBar - LowerBar) / 2 * unit};
  const float behind = std::max(0.0f, std::abs(ship.x - GetPos().x) - free.x);
  const Vector2 glided = GetPos() + (aim - GetPos()) * std::min(Part_(calm) * (1 + 3 * behind), 1.0f);
  const float reach = camera_->Size() * wide - Hull.x;
  SetPos(std::clamp(glided.x, ship.x - reach, ship.x + reach),
         std::clamp(glided.y, ship.y + above - camera_->Size(), ship.y + camera_->Size() - below));
}
