#include "core/views/Company.h"

#include <algorithm>

#include "core/Global.h"
#include "core/views/Lookout.h"
#include "core/views/SeaCamera.h"
#include "core/views/ShipViewObj.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Time.h"
#include "engine/ui/Template.h"

static const Behaviour<Company> behavesCompany{"Company"};

void Company::LateUpdate() {
  constexpr float Calm = 0.7f;  // seconds in which most of a turn is made
  if (!ship_) return Join_();
  if (object()->Get<Animator>()->StateTime() >= 1) return KillSelf();
  ahead_ += (ship_->CurDir - ahead_) * std::min(Time::Delta() / Calm, 1.0f);
  pod_->Face(ahead_, {0, 1});
}

void Company::Join_() {
  constexpr float Near = 4;
  const auto* lookout = Global::SeaCam->Host->Get<Lookout>();  // there is none in battle
  ShipViewObj* ship = lookout ? lookout->Ship() : nullptr;
  if (!ship || !ship->IsMoving || Distance(GetPos(), ship->GetPos()) > Near) return;
  if (ship->object()->GetBelow<Company>()) return;  // others came first
  ship_ = ship;
  ahead_ = ship->CurDir;
  object()->SetParent(ship->object(), false);
  SetLocalPos({0, 0});
  object()->Get<Animator>()->Play("Along");
}
