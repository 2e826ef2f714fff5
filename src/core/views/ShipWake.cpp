#include "core/views/ShipWake.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/scene/Time.h"

static const MadeFrom<ShipWake> madeShipWake{ShipWake::ResPath};

ShipWake* ShipWake::CreateMe(Object* ship, float fullSpeed) {
  auto* wake = StagioUtils::CreateObjBinding<ShipWake>(ResPath, ship);
  wake->last_ = wake->GetPos();
  // As much foam on every stretch of water: a slow ship needs less at a time.
  auto foam = wake->foam_->Get();
  foam.rate *= fullSpeed / wake->fullSpeed_;
  wake->foam_->Set(foam);
  wake->fullSpeed_ = fullSpeed;
  wake->hull_ = ship->Find("body")->Get<Picture>();
  if (Object* ring = ship->FindOptional("wake")) wake->ring_ = ring->Get<Picture>();
  return wake;
}

void ShipWake::Update() {
  constexpr float Jump = 1, Inertia = 0.35f;
  ShowMirrored_();
  const Vector2 now = GetPos(), way = now - std::exchange(last_, now);
  const float time = Time::Delta();
  if (way.Length() > Jump) marks_.clear();
  if (time <= 0 || way.Length() > Jump) return;
  const float speed = std::min(way.Length() / time / fullSpeed_, 1.0f);
  strength_ += (speed - strength_) * std::min(time / Inertia, 1.0f);
  if (way.Length() > 0.002f) bow_->Face(way, {0, 1});
  bow_->SetLocalScale({0.6f + 0.4f * strength_, 0.5f + 0.5f * strength_});
  wave_->SetAlpha(strength_);
  if (ring_) ring_->SetAlpha(0.55f * (1 - strength_));
  ShowTrail_(now, time);
}

// It fades while she goes down.
void ShipWake::ShowMirrored_() {
  constexpr float Strength = 0.5f, Sunk = -0.5f;
  if (!hull_) return;
  const float sunk = std::clamp(hull_->object()->LocalPos().y / Sunk, 0.0f, 1.0f);
  // Battles show her larger, and from ahead she is as narrow as her ring.
  const Vector2 hull = hull_->object()->LocalScale();
  const float width = ring_ ? ring_->object()->LocalScale().x : 1;
  mirrored_->object()->Parent()->SetLocalScale({hull.x * width, hull.y});
  mirrored_->SetAlpha(Strength * (1 - sunk));
}

// It rounds her corners, and ends where she was a while ago, between two marks, so that it glides and never
// jumps.
void ShipWake::ShowTrail_(Vector2 now, float time) {
  constexpr float Apart = 0.1f, Whole = 1.8f, Rounding = 0.22f;
  const float Lasts = 1.05f + 0.45f * fullSpeed_;  // at sea it leads far back
  if (marks_.empty()) stern_ = now;
  stern_ += (now - stern_) * std::min(time / Rounding, 1.0f);
  for (Mark& mark : marks_) mark.age += time;
  const bool turnsBack = marks_.size() > 3 && Dot(now - stern_, marks_[0].at - marks_[3].at) < 0;
  if (turnsBack) marks_.clear();
  if (marks_.empty() || Distance(marks_.front().at, stern_) > Apart) marks_.push_front({stern_, 0});
  while (marks_.size() > 1 && marks_[marks_.size() - 2].age > Lasts) marks_.pop_back();

  const Matrix toOwn = object()->ToWorld().Inverse();
  std::vector<Vector2> points{toOwn.Point(now)};
  float length = 0;
  Mark before{now, 0};
  auto add = [&](Vector2 at) {
    const float step = Distance(before.at, at);
    if (step > 0.001f) points.push_back(toOwn.Point(at));
    length += step;
  };
  for (const Mark& mark : marks_) {
    const float part = mark.age > Lasts ? (Lasts - before.age) / (mark.age - before.age) : 1;
    add(before.at + (mark.at - before.at) * part);
    before = mark;
  }
  trail_->SetPoints(std::move(points));
  trail_->SetAlpha(std::min(length / Whole, 1.0f));
}
