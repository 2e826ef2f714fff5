/*
 * Puts figures on deck, plays their clips and removes them when the clips end. The roaring man
 * also deals the damage himself, while the sprite only shows the cast. Both call EndCb as they
 * leave, and the skill that made them ends by it, so each way out has to pass through Kill_. The
 * whirlwind has no such callback; its owner ends it with Kill.
 */
#include "battle/sea/captainskills/KeldDeckRoles.h"

#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/weapons/KeldTargets.h"
#include "core/views/SfxManager.h"

namespace KeldSea {

static const MadeFrom<KeldManRole> madeMan{
    KeldManRole::Respath, {KeldManRole::DownHowl, KeldManRole::AngryAinm, KeldManRole::EndAnim}};
static const MadeFrom<KeldMagicRole> madeSprite{KeldMagicRole::Respath, {KeldMagicRole::BornAinm}};
static const MadeFrom<IceWindView> madeWind{IceWindView::ResPath, {IceWindView::anim_End}};

// --- The roaring man

KeldManRole* KeldManRole::CreatMe(Object* parent, KeldBattleShip* host, Shared<KeldDmgData> data,
                                  float range) {
  auto* self = StagioUtils::CreateObjBinding<KeldManRole>(Respath, parent);
  self->Host = host;
  self->Dmg = std::move(data);
  self->Range = range;
  self->animator_ = self->object()->GetBelow<Animator>();
  // Comes last, as Howl already needs the host and the animator.
  self->Howl();
  return self;
}

void KeldManRole::Howl() {
  animator_->Play(DownHowl);
  // HasLiving comes first because the target is read right after it. He turns only if he looks the
  // wrong way: target to the left and not flipped yet, or to the right and flipped.
  if (KeldTargets::HasLiving(*Host) && (Host->myTarget->GetPos().x < Host->GetPos().x) != IsFlip) Flip();
  DelayDo({this, &KeldManRole::MakeNoise_}, NoiseAfter);
  // Without a clip end to wait for he still leaves, so that the skill does not hang.
  if (!ActionOnAnimEnd(animator_.Get(), DownHowl, {this, &KeldManRole::PlayEndAnim_}))
    DelayDo({this, &KeldManRole::Kill_}, NoiseAfter);
}

void KeldManRole::Angry() {
  // Also drops the noise and the waves of the broken-off roar, which would otherwise mix with the
  // new one.
  object()->StopAllDelays();
  animator_->Play(AngryAinm);
  if (!ActionOnAnimEnd(animator_.Get(), AngryAinm, {this, &KeldManRole::Howl})) Howl();
}

// The waves start at 0, about 0.17 and 0.33 seconds and are for show; the damage falls once, with
// the first.
void KeldManRole::MakeNoise_() {
  for (int i = 0; i < 3; ++i)
    DelayDo({this, &KeldManRole::CreatVoiceWave_}, HowlingTime / 3 * static_cast<float>(i));
  // Round the ship, as the distance to its target is measured, and not round his mouth.
  for (auto* unit : KeldTargets::Within(Host->Faction, Host->GetPos(), Range)) unit->OnHit(*Dmg);
}

void KeldManRole::CreatVoiceWave_() {
  SfxManager::PlaySFX("ManHowl", object()->Find("HowlPos"), true)->SetLocalScale(0.5f, 0.5f);
}

void KeldManRole::PlayEndAnim_() {
  animator_->Play(EndAnim);
  if (!ActionOnAnimEnd(animator_.Get(), EndAnim, {this, &KeldManRole::Kill_})) Kill_();
}

// The callback goes first, as it belongs to the object that is removed next.
void KeldManRole::Kill_() {
  EndCb();
  KillSelf();
}

// --- The fire sprite

KeldMagicRole* KeldMagicRole::CreatMe(Object* parent) {
  auto* self = StagioUtils::CreateObjBinding<KeldMagicRole>(Respath, parent);
  auto* animator = self->object()->FindBelow<Animator>();
  SfxManager::PlaySFX("Power", self->object(), true);
  animator->Play(BornAinm);
  self->ActionOnAnimEnd(animator, BornAinm, {self, &KeldMagicRole::Kill_});
  return self;
}

void KeldMagicRole::Kill_() {
  EndCb();
  KillSelf();
}

// --- The whirlwind

IceWindView* IceWindView::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<IceWindView>(ResPath, parent);
}

void IceWindView::Kill() {
  // A second call must not start the end clip again.
  if (std::exchange(IsKill, true)) return;
  auto* animator = object()->FindBelow<Animator>();
  animator->Play(anim_End);
  if (!ActionOnAnimEnd(animator, anim_End, {this, [this] { KillSelf(); }})) KillSelf();
}

}  // namespace KeldSea
