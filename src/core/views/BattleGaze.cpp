#include "core/views/BattleGaze.h"

#include <algorithm>

#include "core/values/Utils.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

static constexpr float UpperBar = 150, LowerBar = 216;  // screen units
static constexpr Vector2 Hull{0.6f, 0.5f};              // half of it
static constexpr float Masts = 1.2f;                    // and the bars over them

// Where a skill or the player's finger leads the camera, the gaze goes along, so that it returns without a
// jump.
void BattleGaze::LateUpdate() {
  rig_->IsFollowing && rig_->FollowTarget == object() ? Look_() : SetPos(rig_->GetPos());
  rig_->CameraUpdatePos();  // whose own turn came before
}

float BattleGaze::Wide_() {
  return Canvas::Width / Canvas::ScreenSize().y;
}

float BattleGaze::Tall_() {
  return Canvas::ScreenSize().y / 1280;
}

void BattleGaze::Glide_(Vector2 to, float size, float calm) {
  constexpr float Spare = 1.2f;  // so much may be seen too much before it comes nearer
  constexpr float ZoomCalm = 3;  // times as calm
  Camera& camera = *rig_->Me;
  if (size_ == 0) camera.SetSize(size), SetPos(to);  // the first look
  size_ = std::clamp(size_, size, size * Spare);
  const float part = std::min(2 * Time::Delta() / calm, 1.0f);
  camera.SetSize(zoom_.Next(camera.Size(), size_, part / ZoomCalm));
  SetPos(way_.Next(GetPos(), to, part));
}

void BattleGaze::Frame_(Vector2 ship, std::vector<Seen> others, float nearest, float farthest, float calm) {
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
  const Rect& sea = rig_->WorldRect;
  const float beyond = std::max(high.y + Masts - sea.yMax(), sea.yMin() - low.y) + rig_->hightHalf;
  const Vector2 half = (high - low) / 2 + Margin;
  const float size = std::clamp(std::max({half.x / wide, half.y, beyond + Margin.y}), nearest, farthest);

  // The ship itself never leaves the picture, neither for the sake of the others nor by outrunning it. One
  // that was outside is followed only now, and approached softly.
  constexpr float ClearOfMap = 0.45f;  // of the way to the side
  constexpr float Fastest = 8;         // that a ship sails in a second
  const float seen = rig_->Me->Size(), unit = 2 * seen / Canvas::ScreenSize().y;
  const float above = UpperBar * unit + Hull.y + Masts, below = LowerBar * unit + Hull.y;
  const float reach = seen * wide - Hull.x;
  const Rect near{ship.x - reach, ship.y + above - seen, 2 * reach, 2 * seen - above - below};
  const bool wasNear = Distance(GetPos(), Utils::SetPosInRect(GetPos(), near)) <= Fastest * Time::Delta();
  const Vector2 middle = (low + high) / 2, free{size * wide * ClearOfMap, size - Margin.y};
  Glide_({std::clamp(middle.x, ship.x - free.x, ship.x + free.x),
          std::clamp(middle.y, ship.y - free.y, ship.y + free.y) + (UpperBar - LowerBar) / 2 * unit},
         size, calm);
  if (wasNear) SetPos(Utils::SetPosInRect(GetPos(), near));
}
