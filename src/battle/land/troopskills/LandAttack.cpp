/*
 * Ties an attack to its swing: StartSkill marks the skill as running, puts the fighter into his
 * attack, hands SkillEnd to Attacking as its callback and leaves the rest to OnSwing. The helpers
 * further down build damage and chances for the heirs.
 */
#include "battle/land/troopskills/LandAttack.h"

#include "battle/land/fighters/LandNpcBase.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"

namespace KeldSea {

bool LandAttack::CanSkillStart() {
  return isSkillReady() && self->State != NpcState::OCCUPY && IsTargetWithin(SkillRange);
}

void LandAttack::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->Attack();
  self->Attacking({this, &LandAttack::SkillEnd});
  OnSwing();
}

void LandAttack::SkillEnd() {
  if (!IsOn()) return;
  LandNpcSkillBase::SkillEnd();
  // If something else has taken him out of ATTACK meanwhile, the idle clip must not replace what
  // he shows now.
  if (self->State == NpcState::ATTACK) self->PlayAnim(self->Anim_Idle);
}

LandDmgData LandAttack::RangePacket(float rat, AtkEffect effect) const {
  LandDmgData dmg = Packet(rat, effect);
  dmg.SetAtkType(LandAtkType::Range);
  return dmg;
}

LandDmgData LandAttack::WithBuff(LandDmgData dmg, const LandBuffData& buff) {
  // The buff is copied into an object of its own, so the caller may pass a temporary.
  dmg.SetBuff(std::make_shared<LandBuffData>(buff));
  return dmg;
}

int LandAttack::ShareOfAtk(float rat) const {
  // An attack of 12 and a rat of 0.2 give 2.4, which becomes 2.
  return RoundToInt(self->Data->GetAtk() * rat);
}
bool LandAttack::Chance(float rat) {
  return Utils::RandomRealBool(rat);
}

}  // namespace KeldSea
