#include "core/views/Lookout.h"

#include <algorithm>

#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/SeaCamera.h"
#include "core/views/ShipViewObj.h"
#include "engine/scene/Time.h"

Lookout* Lookout::CreateMe(ShipViewObj* ship) {
  auto* lookout = Object::Make("Lookout")->Add<Lookout>();
  lookout->ship_ = ship;
  lookout->SetPos(ship->GetPos());
  return lookout;
}

void Lookout::LateUpdate() {
  if (!ship_) return;
  constexpr float Calm = 0.9f;  // seconds in which most of a turn is made
  constexpr Vector2 Ahead{1, 1.5f};
  Vector2 aim = ship_->IsMoving ? Utils::ScaleVector2(ship_->CurDir, Ahead) : Vector2{};
  ahead_ += (aim - ahead_) * std::min(Time::Delta() / Calm, 1.0f);
  SetPos(ship_->GetPos() + ahead_);
  Global::SeaCam->CameraUpdatePos();  // whose own turn came before
}
