/*
 * Casts the captains' skills that work on a whole group or on the host himself. An area skill
 * waits for a moment in its cast, gathers the living fighters of Side within SkillRange and hands
 * them one by one to Affect; subclasses swap the side, the effect or the time of ending. The angel
 * skills and the mass shield first call an angel, and its delay sets off the effect. Skills that
 * leave something lasting behind release their host early but stay on until it is due to end.
 */
#include "battle/land/captainskills/LandSupportSkills.h"

#include "battle/land/CutObj.h"
#include "battle/land/views/LandRoleView.h"
#include "core/tLog.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

void LandAreaSkill::StartCast() {
  Cast("cast1", LandCast::Assist);
  // Who is in range is settled when this fires, not when the cast starts: one who walks in during
  // these 0.8 seconds is reached, one who walks out is not.
  Later(0.8f, {this, &LandAreaSkill::DoEffect});
}

const LandArmy& LandAreaSkill::Side() const {
  return KeldGameUtils::GetLandBattleFactionList(self->Faction);
}

void LandAreaSkill::DoEffect() {
  for (LandNpcBase* npc : LandCast::LivingAround(Side(), self->GetPos(), SkillRange)) Affect(npc);
}

void LandCapSkill_AddHP::Affect(LandNpcBase* npc) {
  // The cast drops the fraction: 0.15 of 333 full life is 49.95 and heals 49.
  npc->AddHp(static_cast<int>(healValueMod * static_cast<float>(npc->Data->HP.Max)));
  LandCast::AtFeet("Treatment", npc);
}

void LandBlessing::Give(LandNpcBase* npc, float seconds) const {
  npc->AddBuff({name, seconds, rat, 0});
  LandCast::AtFeet(effectSFX, npc);
  LandCast::ShowIcon(iconSFX, npc);
}

void LandBlessingSkill::DoEffect() {
  LandAreaSkill::DoEffect();
  // Counted from the moment the buffs are given, so that skill and buffs run the same 8 seconds.
  Later(BuffTime, Ending());
}

const LandArmy& LandWeakeningSkill::Side() const {
  return KeldGameUtils::GetLandBattleOppositeList(self->Faction);
}

void LandWeakeningSkill::Affect(LandNpcBase* npc) {
  LandCast::AtFeet("Effect_RedBuff", npc);
  // The ratio may be given as a plain positive number: the lowering buffs turn 0.3 into -0.3
  // themselves.
  npc->AddBuff({buff_, BuffTime, atkDownRat, 0});
}

// --- Angels

void LandAngelSkill::StartSkill(SimpleCallback cb) {
  LandCapSkillBase_Auto::StartSkill(std::move(cb));
  // Only the host is released when the animation ends. The skill itself stays on until SkillEnd,
  // queued in GenerateAngel.
  LandCast::Begin(self, "cast1", {this, [this] { LandCast::Release(self); }});
  LandCast::AtFeet(LandCast::Assist, self);
  LandCast::AtFeet("BrightStarRange", self);
  Later(0.16f, {this, &LandAngelSkill::GenerateAngel});
}

void LandAngelSkill::GenerateAngel() {
  LandCast::CallAngel(self, "Angel_GuardianOfTheLight", 0.4f)
      ->DelayDo({this, &LandAngelSkill::DoEffect}, 0.75f);
  // Runs from the angel's call, not from the blessing, which follows 0.75 seconds later.
  Later(buffDuration, {this, &LandAngelSkill::SkillEnd});
}

void LandAngelSkill::DoEffect() {
  // No range here: the whole army is walked, so the dead have to be left out by hand.
  for (LandNpcBase* npc : KeldGameUtils::GetLandBattleFactionList(self->Faction))
    if (npc->IsAlive) blessing.Give(npc, buffDuration);
}

static constexpr float ShieldRises = 0.5f;  // seconds before it holds

void LandCapSkill_MassInvincible::StartCast() {
  Cast("cast1", LandCast::Assist);
  Later(0.16f, {this, [this] {
                  LandCast::CallAngel(self, "Angel_GodGuard", 0.8f)
                      ->DelayDo({this, &LandCapSkill_MassInvincible::RaiseShields_}, 0.5f);
                }});
}

void LandCapSkill_MassInvincible::RaiseShields_() {
  const LandArmy& side = KeldGameUtils::GetLandBattleFactionList(self->Faction);
  for (LandNpcBase* npc : LandCast::LivingAround(side, self->GetPos(), SkillRange)) Guard_(npc);
  Later(skillDuration + ShieldRises, Ending());
}

void LandCapSkill_MassInvincible::Guard_(LandNpcBase* npc) const {
  auto* shield = KeldSfxManager::PlaySFX("Holy_Shield", npc->RoleObj->object(), false);
  shield->FlipX(npc->RoleObj->FaceLeft);
  shield->PlayAnim("Holy_Shield_Start");
  // With a skillDuration of 4, he is invincible from 0.5 to 4.5 seconds, and the shield's closing
  // clip starts at 4.5 too. Keep the three delays in step.
  shield->DelayDo({shield, [shield] { shield->EndWith("Holy_Shield_End"); }}, skillDuration + ShieldRises);
  // Both switches hang on the guarded fighter's own figure, not on the caster's skill.
  npc->RoleObj->DelayDo({npc, &LandNpcBase::SetInvincible, true}, ShieldRises);
  npc->RoleObj->DelayDo({npc, &LandNpcBase::SetInvincible, false}, ShieldRises + skillDuration);
}

// --- Ice

void LandCapSkill_IceShield::CastEnd() {
  tLog::Log("冰霜护盾结束");
  LandCast::Release(self);
  if (!IsOn()) return;  // he fell meanwhile: no storm round the dead
  Sfx_Shield = KeldSfxManager::PlaySFX("Ice_Shield", self->RoleObj->object(), false);
  Sfx_IceRange = KeldSfxManager::PlaySFX("Ice_Storm", self->RoleObj->object(), false);
  Sfx_IceRange->SetScale({0.5f, 0.5f});
  CutObj::BlendSFX(Sfx_IceRange->object()->Find("body/cut"), Damage());
  self->Data->ChangeArmorRat(ArmorAdd);
  // Remembers that the armour was really given, since SkillEnd can also come before the cast is
  // through.
  armoured_ = true;
  LandCast::ShowIcon("BuffIcon_Armor", self);
  Later(DurationTime, Ending());
}

void LandCapSkill_IceShield::SkillEnd() {
  if (!IsOn()) return;
  LandDamageSkill::SkillEnd();
  // Reads the flag and clears it in one go, so the armour is taken off once for each time it was
  // given. If the skill ended during the cast, there is no armour to take back and no effect to
  // close.
  if (!std::exchange(armoured_, false)) return;
  self->Data->ChangeArmorRat(-ArmorAdd);
  Sfx_Shield->EndWith("Ice_Shield_End");
  Sfx_IceRange->EndWith("End");
}

}  // namespace KeldSea
