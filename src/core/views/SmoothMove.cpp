#include "core/views/SmoothMove.h"

#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"

void SmoothMove::Update() {
  if (std::exchange(ahead_, false) && object()->Pos() == seen_) object()->SetPos(true_);
}

void SmoothMove::FixedUpdate() {
  constexpr float Jump = 0.5f;  // further in one step: it was set there
  Vector2 now = object()->Pos();
  way_ = now - at_;
  if (way_.Length() > Jump) way_ = {};
  at_ = now;
}

void SmoothMove::LateUpdate() {
  if (Loop::Headless() || way_ == Vector2{}) return;
  true_ = object()->Pos();
  object()->SetPos(true_ + way_ * (Time::SinceStep() / Time::Step));
  seen_ = object()->Pos();
  ahead_ = true;
}
