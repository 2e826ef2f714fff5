#include "core/views/BattleHull.h"

#include <algorithm>
#include <cstring>

#include "config/IconPaths.h"
#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "core/views/SeenApart.h"
#include "core/views/SfxManager.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"

static const MadeFrom<BattleHull> madeBattleHull{BattleHull::ResPath};

BattleHull* BattleHull::CreateMe(Object* ship, Picture* hull) {
  auto* self = StagioUtils::CreateObjBinding<BattleHull>(ResPath, ship);
  if (hull) {  // else the ship's template is missing
    self->picture_ = hull;
    self->hull_ = hull->object();
    // The smaller a ship, the larger she is drawn than at sea: there is more to see aboard.
    self->hull_->SetLocalScale(std::max(1.0f, 1.85f - 0.7f * ship->LocalScale().x));
  }
  self->side_ = Random::Decor().Range(0, 2) ? 1 : -1;
  return self;
}

void BattleHull::Push_(float heel, Vector2 thrust) {
  constexpr float Most = 160, Farthest = 1.6f;  // degrees and units a second
  heeling_ = std::clamp(heeling_ + heel, -Most, Most);
  thrust_ += thrust;
  thrust_ = thrust_ * std::min(1.0f, Farthest / std::max(thrust_.Length(), Vector2::Tiny));
}

void BattleHull::Fire(const char* flash, Vector2 muzzle, Vector2 aim) {
  SFXObject* fire = SfxManager::PlaySFX(flash, muzzle, aim, true);
  const auto* ship =
      object()->GetAbove<SeenApart>();  // none once she goes down, while her last guns still fire
  if (ship) fire->object()->Get<SeenThere>()->By = ship->Shift(muzzle);
  if (Object* bank = fire->object()->FindOptional("bank")) bank->SetActive(Clouds_());
  Push_(aim.x >= 0 ? 60 : -60, aim.Unit() * -0.65f);
}

// A broadside leaves one bank of smoke, not a heap of one from every gun.
bool BattleHull::Clouds_() {
  constexpr double Broadside = 1.5;
  if (Time::Now() < clouded_ + Broadside) return false;
  clouded_ = Time::Now();
  return true;
}

void BattleHull::Suffer(Vector2 course) {
  constexpr double Rest = 0.1;  // some weapons hit at every step
  Push_(course.x >= 0 ? -90 : 90, {0, -1});
  if (Time::Now() < struck_ + Rest) return;
  struck_ = Time::Now();
  SfxManager::PlaySFX("Planks", GetPos(), true);
}

void BattleHull::Show(int durability, int most) {
  constexpr float Smokes = 0.65f, Tears = 0.5f, Burns = 0.35f;
  constexpr float List = 11;  // degrees, shortly before she sinks
  const float left = static_cast<float>(durability) / static_cast<float>(std::max(most, 1));
  Feel_(left);
  left < Smokes ? smoke_->Emit() : smoke_->Stop();
  fire_->SetActive(left < Burns);
  if (left < Tears) Tear_();
  list_ = side_ * List * std::max(0.0f, 1 - left / Burns);
}

// A hard broadside shakes the picture, too.
void BattleHull::Feel_(float left) {
  constexpr float Hard = 0.12f, Ebbing = 0.15f;  // of the hull, and what is forgotten of it in a second
  pain_ = std::max(0.0f, pain_ - Ebbing * Time::Delta()) + std::max(0.0f, std::exchange(left_, left) - left);
  if (pain_ < Hard) return;
  pain_ = 0;
  if (Distance(Global::SeaCam->GetPos(), GetPos()) < Global::SeaCam->Me->Size())
    Global::SeaCam->Tremble(0.3f, 1);
}

// The ship shows whole sails again at each turn.
void BattleHull::Tear_() {
  const Sprite* now = picture_->GetSprite();
  if (!now || now == torn_) return;
  torn_ = now;
  if (!now->path.starts_with(Icons::ShipAtSea)) return;
  const std::string torn = "Sprite/Effect/Torn/" + now->path.substr(std::strlen(Icons::ShipAtSea));
  if (Resources::HasSprite(torn)) picture_->SetSprite(torn_ = Resources::GetSprite(torn));
}

void BattleHull::Sink() {
  Tear_();
  SfxManager::PlaySFX("Wreckage", GetPos(), true);
  KillSelf();
}

// On top of the rocking that the hull's clip sets in every frame.
void BattleHull::LateUpdate() {
  constexpr float Stiffness = 90, Damping = 5, LongestStep = 0.02f;
  if (Time::Delta() == 0) return;  // then the clip sets none
  for (float time = Time::Delta(); time > 0; time -= LongestStep) {
    const float step = std::min(time, LongestStep);
    heeling_ -= ((heel_ - list_) * Stiffness + heeling_ * Damping) * step;
    heel_ += heeling_ * step;
    thrust_ -= (aside_ * Stiffness + thrust_ * (2 * Damping)) * step;
    aside_ += thrust_ * step;
  }
  hull_->SetLocalTurn(hull_->LocalTurn() + heel_);
  hull_->SetLocalPos(hull_->LocalPos() + aside_);
}
