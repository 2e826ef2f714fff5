#include "core/views/BattleGaze.h"

#include <algorithm>

#include "core/values/Utils.h"
#include "core/views/BattleLight.h"
#include "core/views/SeaTerrianManager.h"
#include "core/views/StagioUtils.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

static constexpr float UpperBar = 150, LowerBar = 216;  // screen units
static constexpr float Buttons = 300;                   // the captains' reach so high
static constexpr Vector2 Hull{1.1f, 0.6f};              // half of it, and some water beside it
static constexpr float Masts = 1.2f;                    // and the bars over them
static constexpr float Fastest = 8;                     // that a ship sails in a second

// Where a skill or the player's finger leads the camera, the gaze goes along, so that it returns without a
// jump.
void BattleGaze::LateUpdate() {
  rig_->IsFollowing && rig_->FollowTarget == object() ? Look_() : SetPos(rig_->GetPos());
  rig_->CameraUpdatePos();  // whose own turn came before
}

void BattleGaze::LightUp(SeaTerrianManager& sea, const std::string& water) {
  light_ = &BattleLight::Of(water);
  sea.Shine(*light_);
}

float BattleGaze::Wide_() {
  return Canvas::Width / Canvas::ScreenSize().y;
}

float BattleGaze::Tall_() {
  return Canvas::ScreenSize().y / 1280;
}

void BattleGaze::Glide_(Vector2 to, float size, float calm) {
  Camera& camera = *rig_->Me;
  if (!std::exchange(looked_, true)) {
    camera.SetSize(size), SetPos(to);
    over_ = StagioUtils::CreateObj("Prefab/SFX/OverBattle", object());
    over_->Find<Picture>("sun")->SetColor(light_ ? light_->sun : Color{1, 1, 1, 0});
  }
  const float part = std::min(2 * Time::Delta() / calm, 1.0f);
  const float zoomCalm = size > camera.Size() ? 0.8f : 1.6f;  // whoever sails off is not lost
  camera.SetSize(zoom_.Next(camera.Size(), size, std::min(part / zoomCalm, 1.0f)));
  SetPos(way_.Next(GetPos(), to, part));
  constexpr float DrawnFor = 4.2f;
  over_->SetLocalScale(camera.Size() / DrawnFor);
}

// Those that circle each other part again at once, and still have the room that they needed a moment ago.
float BattleGaze::Steady_(float size, float melee) {
  constexpr float Round = 4;  // seconds
  if ((age_ += Time::Delta()) > Round) age_ = 0, before_ = std::exchange(lately_, 0);
  lately_ = std::max(lately_, std::min(size, melee));
  return std::max({size, lately_, before_});
}

// So far they will all have sailed on. In a long chase the camera does not fall behind.
Vector2 BattleGaze::Ahead_(Vector2 middle, float seconds) {
  constexpr float Lasting = 3;
  const float time = Time::Delta();
  const Vector2 way = middle - std::exchange(middle_, middle);
  if (time > 0 && way.Length() < Fastest * time)
    drift_ += (way / time - drift_) * std::min(time / Lasting, 1.0f);
  return drift_ * seconds;
}

void BattleGaze::Frame_(Vector2 ship, std::vector<Seen> others, float nearest, float farthest, float calm) {
  constexpr float Throng = 0.85f;  // no farther for the sake of those beside the foe
  constexpr size_t Few = 5;
  const float wide = Wide_(), seen = looked_ ? rig_->Me->Size() : farthest;
  const float height = Canvas::ScreenSize().y, unit = 2 * seen / height;
  const Vector2 most = Vector2{farthest * wide - Margin.x, farthest - Margin.y} * 2 * Throng;
  std::ranges::stable_sort(others, {}, &Seen::distance);
  Vector2 low = ship, high = ship;
  std::erase_if(others, [&](const Seen& one) {
    const Vector2 lower{std::min(low.x, one.low.x), std::min(low.y, one.low.y)};
    const Vector2 higher{std::max(high.x, one.high.x), std::max(high.y, one.high.y)};
    if (one.distance > 0 && (higher.x - lower.x > most.x || higher.y - lower.y > most.y)) return true;
    low = lower, high = higher;
    return false;
  });
  const Vector2 fight = (low + high) / 2;
  BattleLight::Heart += (fight - BattleLight::Heart) * (looked_ ? std::min(Time::Delta() / calm, 1.0f) : 1);
  // The camera keeps off the sea's edge, so what happens there is seen from farther away.
  constexpr float Free = 0.68f;  // of the height, between the bars
  const Rect& sea = rig_->WorldRect;
  const float beyond = std::max(high.y + Masts - sea.yMax(), sea.yMin() - low.y) + rig_->hightHalf;
  // Whoever would lie behind the small map is seen below it.
  const auto map = [unit](float aside) {
    constexpr float Begins = 110, Whole = 200, Depth = 190;  // screen units
    return Depth * unit * std::clamp((aside / unit - Begins) / (Whole - Begins), 0.0f, 1.0f);
  };
  const float center = (low.x + high.x) / 2;
  for (const Seen& one : others) high.y = std::max(high.y, one.high.y + map(one.high.x - center));

  const float room = std::max(
      {((high.x - low.x) / 2 + Margin.x) / wide, ((high.y - low.y) / 2 + Masts) / Free, beyond / Free});
  const float size =
      Steady_(std::clamp(room, nearest, farthest), others.size() > Few ? farthest : 1.25f * nearest);

  // The ship itself never leaves the picture, neither for the sake of the others nor by outrunning it. One
  // that was outside is followed only now, and approached softly.
  constexpr float Slack = 0.3f;
  const auto places = [&](float size, float slack) {
    const float above = size * (1 - UpperBar / height * 2) - Hull.y - Masts + slack;
    const float below = size * (1 - Buttons / height * 2) - Hull.y + slack;
    const float aside = size * wide - Hull.x + slack;
    return Rect{ship.x - aside, ship.y - above, 2 * aside, above + below};
  };
  const Rect near = places(seen, Slack);
  holds_ = holds_ && Distance(GetPos(), Utils::SetPosInRect(GetPos(), near)) <= Fastest * Time::Delta();
  const Vector2 middle{center, (low.y + high.y) / 2 + (UpperBar - LowerBar) / 2 * unit};
  const Vector2 to = Utils::SetPosInRect(middle, places(size, 0));
  Glide_(to + Ahead_(to, calm), size, calm);
  const Vector2 held = Utils::SetPosInRect(GetPos(), near);
  if (holds_) SetPos(held);
  holds_ = GetPos() == held;
}
