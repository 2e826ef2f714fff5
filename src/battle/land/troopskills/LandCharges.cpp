/*
 * Carries a fighter forward by setting his position step by step while his state is OCCUPY. The
 * skills change him in StartSkill, move him in SkillUpdate and take the changes back in SkillEnd.
 * The leap ends when it reaches its goal, the two charges when a delay set through Later runs out.
 * That delayed call may find the skill already ended, which is why SkillEnd asks IsOn first.
 */
#include "battle/land/troopskills/LandCharges.h"

#include <algorithm>

#include "battle/land/CutObj.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/fighters/NpcMoveModBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "battle/land/views/LandRoleView.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"

namespace KeldSea {

// --- The leap

void JumpAttack::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->ChangeState(NpcState::OCCUPY);
  self->PlayAnim("rush");
  self->SetInvincible(true);
  jumpDir = self->GetFaceDir();
  startPos = self->GetPos();
  targetPos = startPos + jumpDir * SkillRange;
  // The middle point of the curve, halfway along and raised. From {0, 0} with a facing of {1, 0}
  // and a range of 4 it is {2, 1.5}, and the goal is {4, 0}.
  offsetPos = startPos + jumpDir * 0.5f * SkillRange + highOffset;
  feetStartPos = self->GetFeetSpot()->Pos();
  dirPos = {};
}

void JumpAttack::SkillUpdate() {
  LandNpcSkillBase::SkillUpdate();
  if (!IsOn()) return;
  // The squared length of dirPos is the progress along the curve, so the leap starts slowly and
  // gathers speed. With a facing of length 1 it is 0.25 after 25 steps and 1 after about 50.
  dirPos += jumpDir * 0.02f;
  // The cap at 1 keeps the last step from passing the goal, which the comparison below waits for.
  const Vector2 pos = Utils::GetBezier(startPos, offsetPos, targetPos, std::min(dirPos.SqrLength(), 1.0f));
  self->SetPos(pos);
  // The shadow follows him in x but stays at the height where his feet left the ground.
  self->RoleObj->GetShadow()->SetPos({self->GetPos().x, feetStartPos.y});
  if (pos == targetPos) SkillEnd();
}

void JumpAttack::SkillEnd() {
  if (!IsOn()) return;
  self->RoleObj->GetShadow()->SetPos(self->GetFeetSpot()->Pos());
  LandNpcSkillBase::SkillEnd();
  self->Idle();
  self->SetInvincible(false);
}

// --- The knight's charge

static const MadeFrom<KnightRushSfxObj> madeKnightRush{KnightRushSfxObj::Res};

KnightRushSfxObj* KnightRushSfxObj::CreateMe(Object* parent, const LandDmgData& dmg) {
  auto* box = StagioUtils::CreateObjBinding<KnightRushSfxObj>(Res, parent);
  box->SetLocalPos(0, 0);
  CutObj::BlendSFX(box->cut_.Get(), dmg);
  return box;
}

void KnightRushSkill::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  // The damage is worked out here, so the blow keeps the attack he had at the start.
  Sfx = KnightRushSfxObj::CreateMe(self->GetRoleObj(), Packet(DmgRat, AtkEffect::Knockback));
  self->ChangeState(NpcState::OCCUPY);
  self->PlayAnim("rush");
  // Lent for the length of the charge: SkillEnd gives back the same amount, and its IsOn check
  // keeps that from happening twice.
  self->Data->ChangeMissRat(MissRat);
  Later(3, {this, &KnightRushSkill::SkillEnd});
  // Taken once, so later changes of CurSp do not touch a running charge. A CurSp of 0.024 gives
  // 0.036 a step.
  RushSp = self->MoveMod->CurSp * 1.5f;
}

void KnightRushSkill::SkillUpdate() {
  LandNpcSkillBase::SkillUpdate();
  // No reach is tested, so he runs on past his target.
  if (IsOn()) self->SetPos(self->GetPos() + self->GetFaceDir() * RushSp);
}

void KnightRushSkill::SkillEnd() {
  if (!IsOn()) return;
  self->Data->ChangeMissRat(-MissRat);
  Sfx->KillSelf();
  // Idle has to come before the base's SkillEnd, whose callback may set him walking again, as that
  // of ChargeWithin does.
  self->Idle();
  LandNpcSkillBase::SkillEnd();
}

// --- The lobster's

void LobsterRushSkill::StartSkill(SimpleCallback cb) {
  LandNpcSkillBase::StartSkill(std::move(cb));
  self->ChangeState(NpcState::OCCUPY);
  self->SetInvincible(true);
  // The wind-up: he is already invincible but stands still until Spring_ opens the movement. With
  // the 0.4 seconds set there, the whole skill takes about 0.6.
  Later(0.2f, {this, &LobsterRushSkill::Spring_});
}

void LobsterRushSkill::Spring_() {
  // The skill may have ended during the wind-up, and then neither the blow nor the movement may
  // follow.
  if (!IsOn()) return;
  auto* light = KeldSfxManager::PlaySFX("SpikeAtk_SwordLight", self->GetRoleObj(), true);
  if (!self->RoleObj->IsFlip) light->Flip();
  light->SetScale(0.5f);
  CutObj::BlendSFX(light->object()->Find("cut"), Packet(DmgRat, AtkEffect::Knockback));
  Later(0.4f, {this, &LobsterRushSkill::SkillEnd});
  self->PlayAnim("atk");
  IsOpenMove = true;
}

void LobsterRushSkill::SkillUpdate() {
  LandNpcSkillBase::SkillUpdate();
  if (IsOn() && IsOpenMove) self->SetPos(self->GetPos() + self->GetFaceDir() * RushSp);
}

void LobsterRushSkill::SkillEnd() {
  if (!IsOn()) return;
  self->Idle();
  self->SetInvincible(false);
  LandNpcSkillBase::SkillEnd();
}

}  // namespace KeldSea
