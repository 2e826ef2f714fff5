/*
 * Runs a summoned kraken from its birth clip to its death clip. CreatMe arms the hurting part and
 * the end of its life, and FixedUpdate plays the attack clip when an enemy is near and the strike
 * is ready, without dealing damage itself.
 */
#include "battle/sea/captainskills/KeldKraken.h"

#include "battle/sea/weapons/KeldDmgObj.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/views/SfxManager.h"
#include "engine/scene/Time.h"

namespace KeldSea {

static const MadeFrom<KeldKraken> madeKeldKraken{
    KeldKraken::ResPos,
    {KeldKraken::AnimBorn, KeldKraken::AnimAtack, KeldKraken::AnimIdle, KeldKraken::AnimDie}};

KeldKraken* KeldKraken::CreatMe(Shared<KeldDmgData> data, ShipFaction faction, Vector2 pos) {
  auto* self = StagioUtils::CreateObjBinding<KeldKraken>(ResPos);
  self->SetPos(pos);
  self->Faction = faction;
  self->animator_ = self->object()->GetBelow<Animator>();
  self->animator_->Play(AnimBorn);
  self->ActionOnAnimEnd(self->animator_.Get(), AnimBorn, {self, [self] { self->isCoolDown = true; }});
  // LifeTime must be read here, before data is moved into the damage object below.
  self->DelayDo({self, &KeldKraken::Kill}, data->LifeTime);
  KeldDmgObj::BlindSfx(self->object()->Find("Cut"), faction, std::move(data))->HitCb = [](Object* hit) {
    SfxManager::PlaySFX("WoodChip", hit, true);
  };
  return self;
}

void KeldKraken::FixedUpdate() {
  if (IsDying) return;
  if (isCoolDown) {
    if (KeldTargets::Near(Faction, GetPos(), AtkRange).empty()) return;
    animator_->Play(AnimAtack);
    isCoolDown = false;
    CDTimer = 0;
    return;
  }
  CDTimer += Time::Step;
  if (CDTimer > AtkCD) isCoolDown = true;
}

void KeldKraken::Kill() {
  // Set first, so that FixedUpdate cannot start an attack over the dying clip.
  IsDying = true;
  animator_->Play(AnimDie);
  if (!ActionOnAnimEnd(animator_.Get(), AnimDie, {this, [this] { KillSelf(); }})) KillSelf();
}

}  // namespace KeldSea
