/*
 * Makes two effects from their resources: each factory creates the object with its component
 * bound, then runs Init before the caller gets the pointer.
 */
#include "battle/sea/weapons/KeldChainLighting.h"

#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "core/views/StagioUtils.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

KeldChainLighting* KeldChainLighting::CreatMe(Object* start, Object* end) {
  auto* self = StagioUtils::CreateObjBinding<KeldChainLighting>(ResPath);
  self->Init(start, end);
  return self;
}

void KeldChainLighting::PlayRed() {
  // Without an Animator below this object the call does nothing.
  if (auto* anim = object()->GetBelow<Animator>()) anim->Play(RedLighting);
}

KeldFastMoveTail* KeldFastMoveTail::CreatMe(KeldBattleShip* host, Object* parent) {
  auto* self = StagioUtils::CreateObjBinding<KeldFastMoveTail>(ResPath, parent);
  self->Init(host->myView.Get());
  return self;
}

}  // namespace KeldSea
