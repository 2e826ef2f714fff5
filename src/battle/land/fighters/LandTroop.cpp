/*
 * Decides which skill a fighter starts: the plain troop its main attack, the shooter one of two
 * attacks by distance, the specialist an extra skill on its cue. Both heirs run the base update
 * first and then judge by the target it leaves them. The attacks must be set, as FightWith does
 * for the main one, before AutoCastSkill runs.
 */
#include "battle/land/fighters/LandTroop.h"

#include "battle/land/troopskills/LandNpcSkillBase.h"
#include "battle/land/views/LandRoleView.h"

namespace KeldSea {

LandTroop::LandTroop(const LandTroopSetup& setup)
    : LandNpcBase(setup.data, LandRoleType::Simple, setup.Res, setup.pos, setup.faceLeft, setup.battleRect) {}

void LandTroop::AutoCastSkill() {
  if (mainAttack->CanSkillStart()) mainAttack->StartSkill();
}

Vector2 LandTroop::GetBulletSpot() const {
  // The offset is mirrored with the face: 0.4 ahead becomes -0.4 in x when the facing is -1, and
  // the height stays.
  return GetPos() + Vector2{GetFaceDir().x * BulletOffset.x, BulletOffset.y};
}

// --- Shooters

void LandShooter::NpcUpdate(const LandTargets& OpSideList) {
  LandTroop::NpcUpdate(OpSideList);
  // Equal means that the weapon already fits. At a distance of 0.25 with isInMelee false, false ==
  // true fails and the change goes on.
  if (!HasLivingTarget() || isInMelee == (GetTargetDistance() <= MeleeRange)) return;
  isInMelee = !isInMelee;
  Anim_Atk = isInMelee ? Anim_Melee : Anim_Shoot;
  if (State != NpcState::OCCUPY) Idle();  // changing weapons frees nobody who is frozen or stunned
}

void LandShooter::AutoCastSkill() {
  LandNpcSkillBase* attack = isInMelee ? simpleAttack : mainAttack;
  if (attack->CanSkillStart()) attack->StartSkill();
}

// --- Once a battle

void LandSpecialist::ChargeWithin(float range, LandNpcSkillBase* skill) {
  UseWithin(range, skill);
  isCharge_ = true;
}

void LandSpecialist::UseWithin(float range, LandNpcSkillBase* skill) {
  special_ = skill;
  cueRange_ = range;
}

void LandSpecialist::NpcUpdate(const LandTargets& OpSideList) {
  LandTroop::NpcUpdate(OpSideList);
  if (!special_ || !IsCue_()) return;
  SimpleCallback onEnd;
  if (isCharge_) onEnd = {this, &LandSpecialist::OnChargeEnd_};
  // The pointer is emptied before the skill starts, so later steps find none and cannot start it
  // again.
  std::exchange(special_, nullptr)->StartSkill(std::move(onEnd));
}

bool LandSpecialist::IsCue_() const {
  // With a range set, distance alone decides, and readiness is not asked.
  if (cueRange_ > 0) return GetTargetDistance() <= cueRange_;
  return IsAlive && MoveMod->mState == MoveState::PURSUE &&
         (special_->NoCoolDown || special_->CanSkillStart());
}

void LandSpecialist::OnChargeEnd_() {
  // The end of a skill also comes when its fighter dies, and the dead must not walk on.
  if (State == NpcState::DIE) return;
  Move();
  MoveMod->ChangeMoveState(MoveState::PURSUE);
}

}  // namespace KeldSea
