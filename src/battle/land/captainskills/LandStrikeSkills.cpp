/*
 * Plays out the blows a captain deals at close quarters, as chains of timed steps. StartCast
 * begins an animation and queues the next step with Later, and that step strikes, shows effects or
 * queues another. Time passes between the steps, so several of them ask again whether the host or
 * his target still lives. The dash and the leap also move the host by hand in SkillUpdate, as long
 * as isRush or isJumping is set. What a skill changed on its host, such as his collision, his
 * state or an effect he carries, is put back in SkillEnd.
 */
#include "battle/land/captainskills/LandStrikeSkills.h"

#include <algorithm>

#include "battle/land/CutObj.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "engine/scene/Time.h"

namespace KeldSea {

// --- Single blows

void LandCapSkill_MortalAtk::StartCast() {
  Cast("cast2");
  self->RoleObj->LeapAmongFoes(1.4f);
  Later(1, {this, &LandCapSkill_MortalAtk::AttackEnd});
}

void LandCapSkill_MortalAtk::AttackEnd() {
  // A second has gone by since the cast began, so the target may have died. The blow falls on
  // whoever is CurTarget now, not on the one he had at the start.
  if (!self->HasLivingTarget()) return;
  auto* light = LandCast::OnFigure("SwordLight", self);
  light->SetScale({0.5f, 0.5f});
  light->FlipX(!self->RoleObj->IsFlip);
  self->CurTarget->OnHit(Bringing(Damage(), LandBuffName::Dizz, 3), self->GetPos());
}

void LandCapSkill_SimapleSpikeAtk::CastEnd() {
  self->PlayAnim("cast_3");
  self->RoleObj->LeapAmongFoes(0.8f);
  Later(0.3f, {this, &LandCapSkill_SimapleSpikeAtk::AttackEnd});
}

void LandCapSkill_SimapleSpikeAtk::AttackEnd() {
  if (self->HasLivingTarget()) {
    // A target straight above or below him has x = 0 and counts as standing on the left.
    KeldSfxManager::PlaySFX("MortalAtk", self->CurTarget->GetPos(), true)->FlipX(self->GetTargetDir().x <= 0);
    self->CurTarget->OnHit(Damage(), self->GetPos());
  }
  // Stands outside the test on purpose: with the target gone there is no blow, but the host must
  // still be released and the skill ended.
  ReleaseAndEnd();
}

// --- The dash

void LandCapSkill_SpikeAtk::StartCast() {
  LandCast::Begin(self, "atk", {});
  Later(0.25f, {this, &LandCapSkill_SpikeAtk::StartRush});
}

void LandCapSkill_SpikeAtk::StartRush() {
  if (!self->IsAlive) return;
  // Position and facing are copied now for the lightning, which appears 0.2 seconds later. By then
  // he has run 0.2 * 7 = 1.4 units, and the flash must stay where the dash began.
  const Vector2 from = self->GetPos();
  const float facing = self->GetFaceDir().x;
  Later(0.2f, [=] { KeldSfxManager::PlaySFX("Lighting", from, true)->FlipX(facing < 0); });
  isRush = true;
  self->RoleObj->LeapAmongFoes(0.9f);
  self->RoleObj->SetCollisionState(false);
  swordObj = KeldSfxManager::PlayHarmful("SpikeAtk_SwordLight", from,
                                         Damage(KeldConfig::Element_Wind, AtkEffect::KnockUp));
  // A negative x mirrors the picture. The speed trail below takes the opposite sign, so the two
  // are mirrored against each other.
  swordObj->SetScale({facing, 1.5f});
  speedObj = KeldSfxManager::PlaySFX("SpikeAtk_Speed", from, true);
  speedObj->SetScale({-facing, 1});
  Later(0.43f, {this, &LandCapSkill_SpikeAtk::EndRush});
}

void LandCapSkill_SpikeAtk::SkillUpdate() {
  LandDamageSkill::SkillUpdate();
  if (!isRush) return;
  // Seven units a second for the 0.43 seconds until EndRush make 7 * 0.43, about 3 units. Change
  // the speed or that delay and the length of the dash changes with it.
  const Vector2 to = self->GetPos() + self->GetFaceDir() * 7 * Time::Step;
  self->SetPos(to);
  swordObj->SetPos(to);
  speedObj->SetPos(to);
}

void LandCapSkill_SpikeAtk::EndRush() {
  isRush = false;
  // He stands for another 0.2 seconds before the skill ends, and his collision stays off until
  // then.
  Later(0.2f, Ending());
}

void LandCapSkill_SpikeAtk::SkillEnd() {
  if (!IsOn()) return;
  LandDamageSkill::SkillEnd();
  swordObj = speedObj = nullptr;
  LandCast::Release(self);
  // StartRush switched this off. Without this line he would stay without collision after the dash.
  self->RoleObj->SetCollisionState(true);
}

// --- At his own feet

void LandCapSkill_LightningBlast::StartCast() {
  Cast("cast_storm");
  self->RoleObj->LeapAmongFoes(1.6f);
  Later(1, {this, &LandCapSkill_LightningBlast::GenerateLightning});
}

void LandCapSkill_LightningBlast::GenerateLightning() {
  if (!self->IsAlive) return;
  KeldSfxManager::PlayHarmful("LightningBlast_1", Feet(), Damage());
  // Only for the eye: the damage went out with the first effect, a tenth of a second earlier.
  Later(0.1f, {this, [this] { KeldSfxManager::PlaySFX("LightningBlast_2", Feet(), true); }});
}

void LandCapSkill_EggTime::StartCast() {
  Cast("cast_egg", nullptr);
  Later(2.5f, {this, &LandCapSkill_EggTime::GenerateExplosion});
  // Queued after the explosion but comes before it: the power effect at 1.47 seconds, the burst at
  // 2.5.
  Later(1.47f, {this, [this] { LandCast::AtFeet(LandCast::Power, self); }});
}

void LandCapSkill_EggTime::GenerateExplosion() {
  // The end hangs on the explosion's effect, not on a timer, so the skill lasts as long as that
  // effect plays.
  if (self->IsAlive) KeldSfxManager::PlayHarmful("EggTime_Explo", Feet(), Damage())->SetEndCallback(Ending());
}

// --- The leap

void LandCapSkill_JumpAttack::StartCast() {
  startPos = self->GetPos();
  // Fixed once, here. A target that walks off during the wind-up or the flight is not followed,
  // and he lands on the old spot.
  targetPos = self->CurTarget->GetPos();
  feetStartPos = Feet();
  feetTargetPos = self->CurTarget->GetFeetSpot()->Pos();
  isJumping = false;
  Cast("cast1");
}

void LandCapSkill_JumpAttack::PrepareToJump() {
  // The skill may have ended during the wind-up. Without this test he would still take off.
  if (!IsOn()) return;
  jumpTimer = 0;
  isJumping = true;
  self->PlayAnim("cast_jump");
  self->RoleObj->LeapAmongFoes(JumpTime + 0.8f);
  sfx = LandCast::OnFigure("JumpAttack_ZuseEffect", self);
  sfx->SetScale(self->GetFeetSpot()->LocalScale());
}

void LandCapSkill_JumpAttack::SkillUpdate() {
  LandDamageSkill::SkillUpdate();
  if (isJumping) JumpToTarget();
}

void LandCapSkill_JumpAttack::JumpToTarget() {
  jumpTimer += Time::Step;
  // Held at 1, so that a last step which overshoots JumpTime ends on the target spot and not
  // beyond it. After 0.25 of the 0.5 seconds t is 0.5.
  const float t = std::min(1.0f, jumpTimer / JumpTime);
  // The middle point is lifted 1.5 above the halfway mark, which bends the path into an arc: from
  // (0, 0) to (4, 0) it is (2, 1.5).
  const Vector2 p = Utils::GetBezier(startPos, (startPos + targetPos) / 2 + highOffset, targetPos, t);
  self->SetPos(p);
  // The shadow shares the body's x, but its y runs straight from the old feet to the new ones, so
  // it stays on the ground while he is in the air.
  self->RoleObj->GetShadow()->SetPos({p.x, feetStartPos.y + t * (feetTargetPos.y - feetStartPos.y)});
  if (p == targetPos) Land_();
  if (t > 0.5f) self->PlayAnim("cast_jump2");
}

void LandCapSkill_JumpAttack::Land_() {
  isJumping = false;
  // During the flight the shadow was placed by hand; now it goes back under his feet.
  self->RoleObj->GetShadow()->SetPos(Feet());
  KeldSfxManager::PlaySFX("JumpAttack_LandSFX2", Feet(), true);
  KeldSfxManager::PlayHarmful("JumpAttack_LandSFX1", Feet(),
                              Bringing(Damage(), LandBuffName::Dizz, DizzLiftime));
  ReleaseAndEnd();
}

void LandCapSkill_JumpAttack::SkillEnd() {
  if (!IsOn()) return;
  LandDamageSkill::SkillEnd();
  // There is no effect yet if the skill ended before he left the ground.
  if (sfx) sfx->Kill();
}

// --- The whirl

void LandCapSkill_Stabing::AutoSkill() {
  if (CanSkillStart()) StartSkill();
}

void LandCapSkill_Stabing::StartCast() {
  self->ChangeState(NpcState::OCCUPY);
  SFX = StagioUtils::CreateObjBinding<KeldSFXObject>("Prefab/KeldSeaMod/SFX/FX_ComboSword",
                                                     self->RoleObj->object());
  // The blade is a child of the effect's prefab and does a fixed 10 damage, as this skill takes no
  // value from its maker.
  CutObj::BlendSFX(SFX->object()->Find("body/cut"),
                   {10, self->Data->NpcType, self->Faction, AtkEffect::None});
  self->PlayAnim("special");
  Later(1.5f, Ending());
}

void LandCapSkill_Stabing::SkillEnd() {
  if (!IsOn()) return;
  if (SFX) SFX->Kill();
  LandCastSkill::SkillEnd();
  // Frees him from the OCCUPY state set in StartCast.
  self->Idle();
}

}  // namespace KeldSea
