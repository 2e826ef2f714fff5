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
  if (Object* ring = ship->FindOptional("wake")) wake->ring_ = ring->Get<Picture>();
  return wake;
}

void ShipWake::Update() {
  constexpr float Jump = 1, Inertia = 0.35f;
  const Vector2 now = GetPos(), way = now - std::exchange(last_, now);
  const float time = Time::Delta();
  if (time <= 0 || way.Length() > Jump) return;
  const float speed = std::min(way.Length() / time / fullSpeed_, 1.0f);
  strength_ += (speed - strength_) * std::min(time / Inertia, 1.0f);
  if (way.Length() > 0.002f) bow_->Face(way, {0, 1});
  bow_->SetLocalScale({0.6f + 0.4f * strength_, 0.5f + 0.5f * strength_});
  wave_->SetAlpha(strength_);
  if (ring_) ring_->SetAlpha(0.55f * (1 - strength_));
}
