#include "core/views/Company.h"

#include <algorithm>

#include "core/Global.h"
#include "core/views/Lookout.h"
#include "core/views/SeaCamera.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Random.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Time.h"
#include "engine/ui/Element.h"
#include "engine/ui/Template.h"

static const Behaviour<Company> behavesCompany{"Company"};

float Company::alone_ = 60;

void Company::LateUpdate() {
  constexpr float Still = 0.1f, Dive = 0.5f, Calm = 0.7f;      // seconds; in the last most of a turn is made
  constexpr float Tremble = 0.015f;                            // a frame, pressed against a coast
  const auto* lookout = Global::SeaCam->Host->Get<Lookout>();  // there is none in battle
  const ShipViewObj* ship = lookout ? lookout->Ship() : nullptr;
  if (!ship) return;
  const float time = Time::Delta();
  still_ = Distance(GetPos(), ship->GetPos()) < Tremble ? still_ + time : 0;
  SetPos(ship->GetPos());
  const bool sails = still_ < Still;
  if (!who_) {
    if (sails && (alone_ -= time) <= 0) Join_(ship->CurDir);
    return;
  }
  const bool follows = sails && Dot(ahead_, ship->CurDir) > -0.5f;
  seen_ = std::clamp(seen_ + (follows ? time : -time) / Dive, 0.0f, 1.0f);
  if (seen_ <= 0) ahead_ = ship->CurDir;
  if (follows) ahead_ += (ship->CurDir - ahead_) * std::min(time / Calm, 1.0f);
  object()->Face(ahead_, {0, 1});
  object()->GetOrAdd<AlphaGroup>()->SetAlpha(seen_);
  for (Object* one : who_->Children())  // whoever flies has his shadow below him on every course
    if (Object* shadow = one->FindOptional("shadow")) shadow->SetPos(one->Pos() + Vector2{0.25f, -0.5f});
  if (who_->Get<Animator>()->StateTime() < 1) return;
  who_->SetActive(false);
  who_ = nullptr;
}

void Company::Join_(Vector2 course) {
  alone_ = Random::Decor().Range(110.0f, 190.0f);
  who_ = object()->Child(Random::Decor().Range(0, object()->ChildCount()));
  ahead_ = course;
  who_->SetActive(true);
  who_->Get<Animator>()->Play("Along");
}
