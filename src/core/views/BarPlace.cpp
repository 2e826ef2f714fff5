#include "core/views/BarPlace.h"

#include <algorithm>
#include <cmath>

#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "core/views/SeenApart.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Template.h"

static const Behaviour<BarPlace> behavesBarPlace{"BarPlace", [](BarPlace&, const Values&) {}};

void BarPlace::Start() {
  for (Object* one = object()->Parent(); one && !ship_; one = one->Parent()) ship_ = one->Get<SeenApart>();
}

void BarPlace::LateUpdate() {
  constexpr float DrawnFor = 5;               // half the height that the camera sees
  constexpr float UpperBar = 215, Half = 70;  // screen units
  constexpr Vector2 Give{110, 200};           // it leaves the picture with her
  if (!ship_ || !Global::SeaCam) return;
  const float size = Global::SeaCam->Me->Size(), unit = 2 * size / Canvas::ScreenSize().y;
  Larger = size / DrawnFor / ship_->Larger;
  const Vector2 at = object()->WorldPoint(Foot), there = at + ship_->Shift(at);
  const Vector2 seen = there - Vector2{0, FreeEyes::Lower(there, unit)} - Global::SeaCam->GetPos();
  const float high = size - UpperBar * unit, wide = (Canvas::Width / 2 - Half) * unit;
  const auto inside = [unit](float at, float low, float high, float give) {
    const float in = std::clamp(at, low, high) - at;
    return in * std::clamp(2 - std::fabs(in) / (give * unit), 0.0f, 1.0f);
  };
  const Vector2 lowered = seen + Global::SeaCam->GetPos() - there;
  const float down = inside(seen.y, -size, high, Give.y);
  const float left = std::clamp(1.5f * down, std::min(-wide - seen.x, 0.0f), 0.0f);  // beside her sails
  By = (lowered + Vector2{inside(seen.x, -wide, wide, Give.x) + left, down}) / ship_->Larger;
}

static const Behaviour<FreeEyes> behavesFreeEyes{
    "FreeEyes", [](FreeEyes& eyes, const Values& values) { eyes.SetHalf(values.Pair("half")); }};

void FreeEyes::Start() {
  all_.push_back(this);
  beast_ = object()->GetAbove<SeenApart>();
}
void FreeEyes::OnDestroyed() {
  std::erase(all_, this);
}

// It follows from the place alone, and without a leap: what comes near sinks faster than its ship.
float FreeEyes::Lower(Vector2 seen, float unit) {
  constexpr Vector2 Bar{82, 16};  // half of the largest, with the medal on its left
  constexpr float Medal = 20;
  constexpr float Near = 26;
  for (const FreeEyes* eyes : all_) {
    const Vector2 at = eyes->object()->Pos();
    const Vector2 middle = eyes->beast_ ? at + eyes->beast_->Shift(at) : at;
    const Vector2 half = eyes->half_ * (eyes->beast_ ? eyes->beast_->Larger : 1) + Bar * unit;
    const Vector2 off = seen - middle;
    const auto near = [unit](float out) { return std::clamp(1 - out / (Near * unit), 0.0f, 1.0f); };
    if (off.y > -half.y)
      return (half.y + off.y) * near(off.y - half.y) * near(std::fabs(off.x - Medal * unit) - half.x);
  }
  return 0;
}
