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
  const Vector2 at = object()->WorldPoint(Foot), seen = at + ship_->Shift(at) - Global::SeaCam->GetPos();
  const float high = size - UpperBar * unit, wide = (Canvas::Width / 2 - Half) * unit;
  const auto inside = [unit](float at, float low, float high, float give) {
    const float in = std::clamp(at, low, high) - at;
    return in * std::clamp(2 - std::fabs(in) / (give * unit), 0.0f, 1.0f);
  };
  By = Vector2{inside(seen.x, -wide, wide, Give.x), inside(seen.y, -size, high, Give.y)} / ship_->Larger;
}
