#include "core/views/SeenApart.h"

#include <algorithm>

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
  SmoothLook::Start();
}
void SeenApart::OnDestroyed() {
  std::erase(all_, this);
}

Vector2 SeenApart::Of(const Object& unit) {
  const auto* apart = unit.Get<SeenApart>();
  return apart ? apart->Apart : Vector2{};
}

float SeenApart::Others(const Rect& place) const {
  float covered = 0;
  for (const SeenApart* other : all_) {
    if (other == this) continue;
    const Vector2 at = other->Seen_();
    const float wide = std::min(place.xMax(), at.x + other->room_) - std::max(place.x, at.x - other->room_);
    const float high = std::min(place.yMax(), at.y + other->room_) - std::max(place.y, other->Foot());
    if (wide > 0 && high > 0) covered += wide * high / (place.width * place.height);
  }
  return covered;
}

// Out of the other's room, which is flat, since the sea is seen from the side. The great do not give way.
Vector2 SeenApart::Push_(const SeenApart& other) const {
  constexpr float Flat = 0.75f;
  const float room = room_ + other.room_;
  Vector2 gap = Seen_() - other.Seen_();
  gap.y /= Flat;
  const float near = gap.Length() / room;
  if (near >= 1 || room_ > 1.5f * other.room_) return {};
  const Vector2 way = near > 0.02f ? gap.Unit() : Vector2{born_ < other.born_ ? -0.9f : 0.9f, 0.3f};
  return Vector2{way.x, way.y * Flat} * (1 - near) * room;
}

void SeenApart::LateUpdate() {
  constexpr float Haste = 5, Homesick = 0.8f, Farthest = 0.7f;
  constexpr int Lowest = 42, Levels = 13;  // between what floats and what flies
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
