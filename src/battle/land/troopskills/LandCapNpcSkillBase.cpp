/*
 * Adds a sound to the start of a skill and, for the automatic kind, a flag that makes
 * CanSkillStart refuse after the first cast. The base's SkillUpdate calls AutoSkill right after
 * the cooldown, so the cast can come in the very step that makes it ready.
 */
#include "battle/land/troopskills/LandCapNpcSkillBase.h"

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/fighters/NpcMoveModBase.h"
#include "core/GameMain.h"
#include "core/Global.h"

namespace KeldSea {

void LandCapNpcSkillBase::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  Global::Main->soundMgr->PlaySound(SoundKey::KXLandSkill);
}

void LandCapSkillBase_Auto::AutoSkill() {
  if (CanSkillStart()) StartSkill();
}

bool LandCapSkillBase_Auto::CanSkillStart() {
  return !IsDone && self->MoveMod->mState == MoveState::PURSUE && isSkillReady();
}

void LandCapSkillBase_Auto::StartSkill(SimpleCallback cb) {
  LandCapNpcSkillBase::StartSkill(std::move(cb));
  // Reset does not touch this flag, so a fresh cooldown brings no second cast.
  IsDone = true;
}

}  // namespace KeldSea
