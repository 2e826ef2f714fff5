/*
 * Runs a skill's cooldown: while it is NotReady, steps add up in CDTimer until they reach SkillCD
 * and it becomes Ready.
 */
#include "battle/sea/weapons/KeldSkillBase.h"

#include "engine/scene/Time.h"

namespace KeldSea {

void KeldSkillBase::Init(KeldBattleNpcBase* host) {
  self = host;
  State = SkillState::NotReady;
}

void KeldSkillBase::SkillUpdate() {
  CoolDownUpdate();
  // Comes after the cooldown, so a skill can start in the very step that makes it ready.
  AutoSkill();
}

void KeldSkillBase::CoolDownUpdate() {
  if (State != SkillState::NotReady) return;
  CDTimer += Time::Step;
  if (CDTimer + 1e-4f < SkillCD) return;  // steps do not add up exactly
  State = SkillState::Ready;
  CDTimer = 0;
}

void KeldSkillBase::Reset() {
  State = SkillState::NotReady;
  CDTimer = 0;
}

}  // namespace KeldSea
