/*
 * Flies a sheep from the deck to its target and sets off a blast there. The birth clip hands over
 * to Shoot, which fixes the start, height and duration of the arc; FixedUpdate then carries it
 * along until the time is up and calls Bomb. If the target dies on the way, the flight goes on to
 * its last known place.
 */
#include "battle/sea/captainskills/KeldSheepBomb.h"

#include "battle/sea/units/KeldBattleNpcBase.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static const MadeFrom<KeldSheepBomb> madeKeldSheepBomb{KeldSheepBomb::Respath,
                                                       {KeldSheepBomb::AnimBorn, KeldSheepBomb::AnimFLy}};

KeldSheepBomb* KeldSheepBomb::CreatMe(Object* parent, KeldBattleNpcBase* target, ShipFaction faction,
                                      Shared<KeldDmgData> data) {
  auto* self = StagioUtils::CreateObjBinding<KeldSheepBomb>(Respath, parent);
  self->Target = target;
  self->Faction = faction;
  self->Dmg = std::move(data);
  self->TargetPos = target->GetPos();
  self->animator_ = self->object()->GetBelow<Animator>();
  self->animator_->Play(AnimBorn);
  // If no action can be tied to the clip's end, the flight begins at once.
  if (!self->ActionOnAnimEnd(self->animator_.Get(), AnimBorn, {self, &KeldSheepBomb::Shoot})) self->Shoot();
  return self;
}

void KeldSheepBomb::Shoot() {
  OnShoot();
  OrignPos = GetPos();
  if (Target->IsAlive) TargetPos = Target->GetPos();
  LifeTime = Dmg->LifeTime;
  sfx_Range = SfxManager::PlaySFX("StoneRange", TargetPos, false);
  // The middle point lies 5 above the target and 1 back towards the start: for a flight from x 0
  // to x 3 it is at x 2.
  OffsetPos = TargetPos + Vector2{TargetPos.x < OrignPos.x ? 1.0f : -1.0f, 5};
  IsMoving = true;
  animator_->Play(AnimFLy);
  SfxManager::PlaySFX("FireCannonFire", OrignPos, OffsetPos - OrignPos, true);
}

// It comes nearer to whoever looks down on it, and goes away again.
void KeldSheepBomb::FixedUpdate() {
  if (!IsMoving) return;
  if (Target->IsAlive) TargetPos = Target->GetPos();
  // Grows from 1 to 1.5 at half way and shrinks back; shares of 0.25 and 0.75 both give 1.25.
  float share = Timer / LifeTime, size = 1 + (share < 0.5f ? share : 1 - share);
  SetPos(Utils::GetBezier(OrignPos, OffsetPos, TargetPos, share));
  SetLocalScale(size, size);
  Timer += Time::Step;
  if (Timer < LifeTime - 1e-4f) return;
  IsMoving = false;
  Bomb();
}

void KeldSheepBomb::Bomb() {
  Object* cut = SfxManager::PlaySFX("CarrondExplo", TargetPos, true)->object()->Find("cut");
  KeldDmgObj::BlindSfx(cut, Faction, Dmg)->HitCb = {this, &KeldSheepBomb::OnHit};
  KillSelf();
}

void KeldSheepBomb::OnHit(Object* hit) {
  SfxManager::PlaySFX("CannonExplo", hit->Pos(), true)->SetScale(Vector2{0.7f, 0.7f});
}

// Also when its ship sinks under it.
void KeldSheepBomb::OnDestroyed() {
  if (sfx_Range) sfx_Range->Kill();
}

}  // namespace KeldSea
