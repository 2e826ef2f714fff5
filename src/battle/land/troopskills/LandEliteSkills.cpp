/*
 * Runs two skills that hold their fighter in OCCUPY from StartSkill to SkillEnd. The dance does
 * its work in SkillUpdate, beat by beat, and a delay ends it. The bite plans both blows at the
 * start, and the end of its clip ends it. Since CanSkillStart refuses a fighter in OCCUPY, neither
 * skill breaks into something that already holds him.
 */
#include "battle/land/troopskills/LandEliteSkills.h"

#include "battle/land/CutObj.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "core/tLog.h"
#include "engine/scene/Time.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

// --- The dance

bool LandEliteSKill_Dance::CanSkillStart() {
  // No target is asked for, as the dance serves friends and can start with no enemy near.
  return isSkillReady() && self->State != NpcState::OCCUPY;
}

void LandEliteSKill_Dance::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->ChangeState(NpcState::OCCUPY);
  Later(5, {this, &LandEliteSKill_Dance::SkillEnd});
  self->PlayAnim("special");
  tLog::Log("开始技能");
  Timer = 5;  // the first beat comes at once
  DanceRangeSfx.ShowAtFeet(*self, "DanceRange");
  DanceSmoke.ShowAtFeet(*self, "DanceLight");
}

void LandEliteSKill_Dance::SkillUpdate() {
  LandNpcSkillBase::SkillUpdate();
  // IsOn is tested first, so the timer stands still outside the dance. The 5 set at the start is
  // already past 1, which is why the first step gives a beat.
  if (!IsOn() || (Timer += Time::Step) < 1) return;
  // What ran over 1 is dropped, so a beat falls on the first step that brings the sum to a full
  // second.
  Timer = 0;
  for (LandNpcBase* ally : KeldGameUtils::GetLandBattleFactionList(self->Faction))
    if (ally != self && Distance(ally->GetPos(), self->GetPos()) < 1)
      ally->AddBuff({LandBuffName::Atk, 2, 0.5f, 0});
}

void LandEliteSKill_Dance::SkillEnd() {
  if (!IsOn()) return;
  LandNpcSkillBase::SkillEnd();
  self->Idle();
  // Both effects go here, so they vanish as well when the dance is cut short.
  DanceRangeSfx.Kill();
  DanceSmoke.Kill();
  tLog::Log("结束技能");
}

// --- The bite

bool LandEliteSkill_WolfBite::CanSkillStart() {
  // At exactly half his life he does not bite yet.
  return isSkillReady() && self->State != NpcState::OCCUPY && IsTargetWithin(SkillRange) &&
         self->Data->HP.GetRealRat() < 0.5f;
}

void LandEliteSkill_WolfBite::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->ChangeState(NpcState::OCCUPY);
  self->SetInvincible(true);
  self->PlayAnim("atk_2", {this, &LandEliteSkill_WolfBite::SkillEnd});
  // Both packets are made now, so a change of his attack between the first bite and the second
  // makes no difference.
  Later(0.1f, {this, &LandEliteSkill_WolfBite::Bite_, OffSet0, Packet(1.5f)});
  Later(0.25f, {this, &LandEliteSkill_WolfBite::Bite_, OffSet1, Packet(1.5f)});
}

void LandEliteSkill_WolfBite::Bite_(Vector2 offset, const LandDmgData& dmg) {
  CutObj::BlendSFX(KeldSfxManager::PlaySFX("WolfBit", self->GetPos() + offset, true)->object()->Find("cut"),
                   dmg);
}

void LandEliteSkill_WolfBite::SkillEnd() {
  // Invincibility is lifted below this check, once for each run of the skill.
  if (!IsOn()) return;
  LandNpcSkillBase::SkillEnd();
  self->SetInvincible(false);
  self->Idle();
  tLog::Log("结束技能");
}

}  // namespace KeldSea
