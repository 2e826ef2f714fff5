#include "battle/land/troopskills/LandShields.h"

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/fighters/NpcMoveModBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "battle/land/views/LandRoleView.h"

namespace KeldSea {

// --- The guard's belief

SailorBelief::SailorBelief(float atkUpRat, float armorUpRat, LandNpcBase* host)
    : LandNpcSkillBase(host),
      atk_{atkUpRat, &LandNpcData::ChangeAtkRat, "AtkBuff"},
      armor_{armorUpRat, &LandNpcData::ChangeArmorRat, "ArmorBuff"} {
  NoCoolDown = true;
}

void SailorBelief::SkillUpdate() {
  if (!IsOn()) return;
  const bool isHale = self->Data->HP.GetRealRat() > 0.5f;
  Switch_(armor_, isHale);
  Switch_(atk_, !isHale);
}

void SailorBelief::SkillEnd() {
  if (!IsOn()) return;
  LandNpcSkillBase::SkillEnd();
  Switch_(armor_, false);
  Switch_(atk_, false);
}

void SailorBelief::Switch_(Bonus& bonus, bool on) {
  if (std::exchange(bonus.isOn, on) == on) return;
  (*self->Data.*bonus.change)(on ? bonus.rat : -bonus.rat);
  if (on)
    bonus.sfx.ShowAtFeet(*self, bonus.sfxKey);
  else
    bonus.sfx.FadeOut("BuffEnd");
}

// --- The pot lid

void ShieldSkill::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->PlayAnim("cast");
  self->Data->ChangeImmune(DmgSubRat);
  Later(Duration, {this, &ShieldSkill::SkillEnd});
  self->ChangeState(NpcState::OCCUPY);
  sfxObj.Show(*self, "ZuseEffect");
  sfxObj->SetScale(Vector2{0.4f, 0.4f});
}

void ShieldSkill::SkillUpdate() {
  LandNpcSkillBase::SkillUpdate();
  if (!IsOn()) return;
  self->MoveMod->UpdateDir();
  self->MoveMod->MoveModUpdate();
}

void ShieldSkill::SkillEnd() {
  if (!IsOn()) return;
  self->SetInvincible(false);
  self->Data->ChangeImmune(-DmgSubRat);
  sfxObj.Kill();
  self->Idle();
  LandNpcSkillBase::SkillEnd();
}

// --- The bubble

void WaterShildSkill::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->Data->ChangeImmune(DmgReducRat);
  sfxObj.Show(*self, "RushHolo");
}

void WaterShildSkill::SkillUpdate() {
  LandNpcSkillBase::SkillUpdate();
  if (IsOn() && self->Data->HP.GetRealRat() < HoldsDownTo) SkillEnd();
}

void WaterShildSkill::SkillEnd() {
  if (!IsOn()) return;
  LandNpcSkillBase::SkillEnd();  // first: the burst may break another bubble, which bursts back
  self->Data->ChangeImmune(-DmgReducRat);
  sfxObj.Kill();
  if (self->Data->HP.Cur > 0)
    KeldSfxManager::PlaySFX("ThunderBall_Explode", self->GetRoleObj(), true)->SetScale(0.6f);
  if (self->HasLivingTarget()) self->CurTarget->OnHit(Packet(DmgRat), self->GetPos());
}

// --- The crab's shell

void PaoShildSkill::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->SetImmuneRange();
  sfxObj.ShowAsShield(*self, "ShieldUp");
  if (!self->RoleObj->IsFlip) sfxObj->Flip();
  Later(5, {this, &PaoShildSkill::SkillEnd});
}

void PaoShildSkill::SkillEnd() {
  if (!IsOn()) return;
  sfxObj.FadeOut("ShieldOver");
  self->ResetImmuneRange();
  LandNpcSkillBase::SkillEnd();
}

}  // namespace KeldSea
