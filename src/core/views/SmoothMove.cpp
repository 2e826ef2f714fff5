#include "core/views/SmoothMove.h"

#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "engine/ui/Template.h"

static const Behaviour<SmoothLook> behavesSmoothLook{"SmoothLook"};

// Of one step.
static Vector2 WayFrom(Vector2& at, Vector2 now, int steps = 1) {
  constexpr float Jump = 0.5f;  // further: it was set there
  const Vector2 way = (now - std::exchange(at, now)) / static_cast<float>(steps);
  return way.Length() > Jump ? Vector2{} : way;
}

void SmoothMove::Update() {
  if (std::exchange(ahead_, false) && object()->Pos() == seen_) object()->SetPos(true_);
}

void SmoothMove::FixedUpdate() {
  way_ = WayFrom(at_, object()->Pos());
}

void SmoothMove::LateUpdate() {
  if (Loop::Headless() || way_ == Vector2{}) return;
  true_ = object()->Pos();
  object()->SetPos(true_ + way_ * (Time::SinceStep() / Time::Step));
  seen_ = object()->Pos();
  ahead_ = true;
}

Vector2 SmoothLook::Seen() {
  SmoothLook::LateUpdate();  // the camera's comes first
  return object()->Pos() + (By - Apart);
}

void SmoothLook::LateUpdate() {
  if (steps_) way_ = WayFrom(at_, object()->LocalPos(), std::exchange(steps_, 0));
  By = Apart;
  if (Loop::Headless()) return;
  const Vector2 behind = way_ * (Time::SinceStep() / Time::Step - 1);
  const Object* carrier = object()->Parent();
  By += carrier ? carrier->ToWorld().Vector(behind) : behind;
}
