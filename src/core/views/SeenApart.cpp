#include "core/views/SeenApart.h"

#include <algorithm>
#include <cmath>

#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "core/views/ShipViewObj.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Time.h"
#include "engine/ui/Template.h"

static const Behaviour<SeenApart> behavesSeenApart{
    "SeenApart",
    [](SeenApart& one, const Values& values) { one.SetRoom(values.Number("room"), values.Number("foot")); }};

void SeenApart::Start() {
  static int births = 0;
  born_ = ++births;
  all_.push_back(this);
  ship_ = object()->Get<ShipViewObj>();
  SmoothLook::Start();
}
void SeenApart::OnDestroyed() {
  std::erase(all_, this);
}

Vector2 SeenApart::Place(const Object& unit) {
  const auto* apart = unit.Get<SeenApart>();
  return apart ? apart->Seen_() : unit.Pos();
}

Vector2 SeenApart::Shift(Vector2 place) const {
  return Apart + (place - object()->WorldPoint(Foot)) * (Larger - 1);
}

// Each draws the water round it along, the nearest most.
Vector2 SeenApart::ShiftNear(Vector2 place) {
  constexpr float Still = 0.8f, Touching = 0.01f;  // of the open sea; squares of distances
  Vector2 shift;
  float sum = 1 / Still;
  for (const SeenApart* one : all_) {
    const float pull = 1 / (Touching + (place - one->object()->Pos()).SqrLength());
    shift += one->Shift(place) * pull, sum += pull;
  }
  return shift / sum;
}

// Ships are long from the side and high from ahead, with the bars over their masts.
Vector2 SeenApart::Half_() const {
  constexpr float Flat = 0.75f;  // the sea is seen from the side
  if (!ship_) return Vector2{room_, room_ * Flat} * Larger;
  const float side = std::fabs(ship_->ShownDir().x);
  return Vector2{0.55f + 0.65f * side, 1.25f - 0.25f * side} * room_ * Larger;
}

// Out of the other's room, by the shorter way. The great do not give way.
Vector2 SeenApart::Push_(const SeenApart& other) const {
  if (room_ > 1.5f * other.room_) return {};
  const Vector2 room = Half_() + other.Half_(), gap = Seen_() - other.Seen_();
  const Vector2 part{gap.x / room.x, gap.y / room.y};
  const float near = part.Length();
  if (near >= 1) return {};
  const Vector2 way = near > 0.02f ? Vector2{part.x / room.x, part.y / room.y}.Unit()
                                   : Vector2{born_ < other.born_ ? -0.9f : 0.9f, 0.3f};
  return way * (1 - near) * std::min(room.x, room.y);
}

void SeenApart::LateUpdate() {
  constexpr float Haste = 5, Homesick = 0.5f, Farthest = 1.2f;
  constexpr int Lowest = 42, Levels = 13;  // between what floats and what flies
  if (hasRoom_ && Global::SeaCam) {
    constexpr float Usual = 3.8f, Rise = 0.14f, Least = 0.85f, Most = 1.35f;
    Larger = std::clamp(1 + (Global::SeaCam->Me->Size() - Usual) * Rise, Least, Most);
    Foot = {0, -foot_ / object()->WorldScale().y};
  }
  Vector2 push;
  size_t farther = 0;
  const float foot = Seen_().y - foot_;
  for (const SeenApart* other : all_) {
    if (other == this) continue;
    push += Push_(*other);
    farther += other->Seen_().y - other->foot_ > foot;
  }
  Apart += (push * Haste - Apart * Homesick) * std::min(Time::Delta(), 0.05f);
  Apart = Apart * std::min(1.0f, Farthest / std::max(Apart.Length(), Vector2::Tiny));
  SmoothLook::LateUpdate();
  if (auto* group = object()->Get<SortingGroup>())
    group->SetOrder(Lowest + static_cast<int>(farther * Levels / all_.size()));
}

void SeenBetween::LateUpdate() {
  Apart = SeenApart::ShiftNear(object()->Pos());
  SmoothLook::LateUpdate();
}

void SeenThere::Start() {
  if (!object()->GetAbove<SeenApart>() && By == Vector2{}) By = SeenApart::ShiftNear(object()->Pos());
}

void SeenWith::Mark(Object& mark, Vector2 place, const Object& unit) {
  mark.SetPos(place);
  mark.GetOrAdd<SeenWith>()->unit_ = unit.Get<SeenApart>();
}

void SeenWith::LateUpdate() {
  Apart = unit_ ? unit_->Shift(object()->Pos()) : Vector2{};
  Larger = unit_ ? unit_->Larger : 1;
  SmoothLook::LateUpdate();
}
