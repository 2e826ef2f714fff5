/*
 * Keeps the cycle of a skill: NotReady while CDTimer fills, Ready, On from StartSkill, and
 * NotReady again from SkillEnd. SkillUpdate drives it once a step and gives AutoSkill its chance
 * after the cooldown. Heirs that override these methods have to call them here, or the state does
 * not move on.
 */
#include "battle/land/troopskills/LandNpcSkillBase.h"

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/LandRoleView.h"
#include "core/tLog.h"
#include "engine/scene/Time.h"

namespace KeldSea {

void LandNpcSkillBase::SkillUpdate() {
  CoolDownUpdate();
  AutoSkill();
}

void LandNpcSkillBase::CoolDownUpdate() {
  // Time counts in NotReady alone, so the cooldown begins when the skill ends and not when it
  // starts.
  if (NoCoolDown || State != SkillState::NotReady) return;
  CDTimer += Time::Step;
  if (CDTimer < SkillCD) return;
  State = SkillState::Ready;
  CDTimer = 0;
}

void LandNpcSkillBase::StartSkill(SimpleCallback cb) {
  callback = std::move(cb);
  State = SkillState::On;
}

void LandNpcSkillBase::SkillEnd() {
  // A second end is logged and dropped, so the callback does not run twice.
  if (!IsOn()) return tLog::Log("技能并未发动");
  State = SkillState::NotReady;
  // State and callback are cleared before the call, so the callback may start this skill again
  // without its new state being overwritten.
  std::exchange(callback, {})();
}

void LandNpcSkillBase::Reset() {
  // A running skill is put back without SkillEnd, so its callback is not called.
  CDTimer = 0;
  State = SkillState::NotReady;
}

LandDmgData LandNpcSkillBase::Packet(float rat, AtkEffect effect) const {
  return {self->Data->GetAtk() * rat, self->Data->NpcType, self->Faction, effect};
}

bool LandNpcSkillBase::IsTargetWithin(float range) const {
  return self->GetTargetDistance() <= range;
}

void LandNpcSkillBase::Later(float seconds, SimpleCallback action) {
  // Without a figure there is nothing to keep the delay, and the action is dropped.
  if (self->RoleObj) self->RoleObj->DelayDo(std::move(action), seconds);
}

}  // namespace KeldSea
