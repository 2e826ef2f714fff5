#include "core/views/BarPlace.h"

#include <algorithm>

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
  constexpr float DrawnFor = 5;                           // half the height that the camera sees
  constexpr float UpperBar = 215, Half = 70, Give = 200;  // screen units
  if (!ship_ || !Global::SeaCam) return;
  const float size = Global::SeaCam->Me->Size(), unit = 2 * size / Canvas::ScreenSize().y;
  Larger = size / DrawnFor / ship_->Larger;
  const Vector2 at = object()->WorldPoint(Foot), seen = at + ship_->Shift(at) - Global::SeaCam->GetPos();
  const float high = size - UpperBar * unit, wide = (Canvas::Width / 2 - Half) * unit, give = Give * unit;
  const auto inside = [give](float at, float low, float high) {
    return std::clamp(std::clamp(at, low, high) - at, -give, give);
  };
  By = Vector2{inside(seen.x, -wide, wide), inside(seen.y, -size, high)} / ship_->Larger;
}
