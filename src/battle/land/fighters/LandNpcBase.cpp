#include "battle/land/fighters/LandNpcBase.h"

#include "battle/land/fighters/LandBuffBase.h"
#include "battle/land/fighters/NpcMoveModBase.h"
#include "battle/land/troopskills/LandNpcSkillBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "battle/land/views/LandRoleView.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

namespace KeldSea {

LandNpcBase::LandNpcBase(Shared<LandNpcData> data, LandRoleType roleType, const std::string& Res, Vector2 pos,
                         bool faceLeft, const Rect& battleRect)
    : Data(std::move(data)),
      RoleObj(LandRoleView::CreateMe(roleType, Res, pos, this)),
      BattleRect(battleRect),
      lastPos_(pos) {
  SetFace(faceLeft);
}

LandNpcBase::~LandNpcBase() {
  if (RoleObj) RoleObj->Host = nullptr;
}

// --- Each step

void LandNpcBase::NpcUpdate(const LandTargets& OpSideList) {
  ChooseTarget(OpSideList);
  for (auto& skill : SkillList) skill->SkillUpdate();
  CheckStatus_();
  if (CanAutoCastSkill()) AutoCastSkill();
  UpdateBuffs_();
  if (State != NpcState::MOVE) return;
  MoveMod->MoveStateUpdate();
  MoveMod->MoveModUpdate();
}

void LandNpcBase::ChooseTarget(const LandTargets& OpSideList) {
  if (!IsAlive || State == NpcState::ATTACK) return;
  SetTarget(CurTarget && !CurTarget->IsAlive ? nullptr : ChooseClosetEnemy(OpSideList));
}

// Everybody prefers his equal, unless only one of the other rank is near.
LandNpcBase* LandNpcBase::ChooseClosetEnemy(const LandTargets& OpSideList) const {
  TargetStruct equal = OpSideList.NearestSoldier(GetPos()), other = OpSideList.NearestLeader(GetPos());
  if (NpcClass == LandNpcClass::leader) std::swap(equal, other);
  if (equal.dis < TargetRange) return equal.npc;
  return other.dis < TargetRange || !equal.npc ? other.npc : equal.npc;
}

void LandNpcBase::SetTarget(LandNpcBase* target) {
  if (std::exchange(CurTarget, target) != target) MoveMod->UpdateDir();
}

void LandNpcBase::CheckStatus_() {
  if (State == NpcState::ATTACK && GetTargetDistance() > MoveMod->CloseRange)
    Idle();
  else if (State == NpcState::NONE && HasLivingTarget())
    Move();
}

// --- The figure

Object* LandNpcBase::GetRoleObj() const {
  return IsAlive && RoleObj ? RoleObj->object() : nullptr;
}
bool LandNpcBase::IsDeleted() const {
  return !RoleObj;
}
Vector2 LandNpcBase::GetPos() const {
  return RoleObj ? RoleObj->GetPos() : lastPos_;
}
void LandNpcBase::SetPos(Vector2 pos) {
  RoleObj->SetPos(StagioUtils::CheckPosInRect(BattleRect, pos, 0));
}
Vector2 LandNpcBase::GetFaceDir() const {
  return RoleObj->GetFaceDir();
}
void LandNpcBase::SetFace(bool isLeft) {
  RoleObj->SetFace(isLeft);
}
Object* LandNpcBase::GetFeetSpot() const {
  return RoleObj->GetFeetSpot();
}

// Nothing interrupts dying: a skill that ends later would make the dead stand up.
void LandNpcBase::PlayAnim(const std::string& clip, SimpleCallback EndCb) {
  if (RoleObj && State != NpcState::DIE) RoleObj->PlayAnim(clip, std::move(EndCb));
}

void LandNpcBase::Kill() {
  if (!RoleObj) return;
  lastPos_ = GetPos();
  RoleObj->KillSelf();
  RoleObj = nullptr;
}

// --- The target

float LandNpcBase::GetTargetDistance() const {
  return HasLivingTarget() ? Distance(GetPos(), CurTarget->GetPos()) : TargetStruct::Nowhere;
}

Vector2 LandNpcBase::GetTargetDir() const {
  return IsAlive && CurTarget ? CurTarget->GetPos() - GetPos() : Vector2{};
}

// --- States

bool LandNpcBase::ChangeState(NpcState state) {
  if (state == State || State == NpcState::DIE) return false;
  switch (state) {
    case NpcState::NONE:
      State = state;
      OnNone();
      return true;
    case NpcState::MOVE:
      if (State != NpcState::NONE) return false;
      State = state;
      OnMove();
      return true;
    case NpcState::ATTACK:
      if (State == NpcState::OCCUPY) return false;
      [[fallthrough]];
    case NpcState::OCCUPY:
      State = state;
      return true;
    case NpcState::DIE:
      OnDie();
      State = state;
      return true;
  }
  LogFault("没处理这个npc状态：" + ToText(static_cast<int>(state)));
  return false;
}

void LandNpcBase::Attacking(SimpleCallback cb) {
  SetFace(GetTargetDir().x <= 0);
  PlayAnim(Anim_Atk, std::move(cb));
}

void LandNpcBase::OnNone() {
  PlayAnim(Anim_Idle);
}
void LandNpcBase::OnMove() {
  PlayAnim(Anim_Run);
}

void LandNpcBase::OnDie() {
  KnockBackTween.Kill();
  for (auto& skill : SkillList)
    if (skill->IsOn()) skill->SkillEnd();
  for (auto& [name, buff] : BuffDic) buff->OnRemove();
  IsAlive = false;
  RoleObj->SetCollisionState(false);  // after the skills: the end of a dash switches it on
  PlayAnim(Anim_Die, {this, &LandNpcBase::Kill});
  KeldSfxManager::PlaySFX("DeathSfx", GetPos(), true);
  RoleObj->DestoryShadow();
}

}  // namespace KeldSea
