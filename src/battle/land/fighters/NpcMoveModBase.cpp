/*
 * Turns a walking state into steps: MoveStateUpdate calls the heir's hook for the current state,
 * and MoveByDir moves the host along Dir until its target is closer than CloseRange. UpdateDir and
 * Sidestep write the two directions that TurnToNextPos adds up. STROLL and OCCUPY have no hook and
 * do nothing here.
 */
#include "battle/land/fighters/NpcMoveModBase.h"

#include <utility>

#include "battle/land/fighters/LandNpcBase.h"
#include "core/values/Utils.h"

namespace KeldSea {

NpcMoveModBase::NpcMoveModBase(LandNpcBase* role, float closeRange)
    : Host(role), Dir(role->GetFaceDir()), CloseRange(closeRange) {}

void NpcMoveModBase::MoveStateUpdate() {
  switch (mState) {
    case MoveState::NONE:
      return MoveStateNone();
    case MoveState::IDLE:
      return MoveStateIdle();
    case MoveState::PURSUE:
      return MoveStatePursue();
    case MoveState::AWAY:
      return MoveStateAway();
    default:
      return;
  }
}

void NpcMoveModBase::ChangeMoveState(MoveState state) {
  // The hooks run before mState changes, so they still see the state that is being left.
  if (state == MoveState::IDLE) OnMoveStateIDLE();
  if (state == MoveState::PURSUE) OnMoveStatePURSUE();
  mState = state;
}

void NpcMoveModBase::UpdateDir() {
  // Without a target the last direction is kept.
  if (Host->CurTarget) Dir = Host->GetTargetDir().Unit();
}

void NpcMoveModBase::MoveByDir() {
  if (!Host->CurTarget) return;
  // This comes before the test of reach, so a fighter who stays where he is still turns his face
  // and uses up his sidestep.
  Vector2 next = TurnToNextPos();
  if (Host->GetTargetDir().Length() >= CloseRange) Host->SetPos(next);
}

Vector2 NpcMoveModBase::TurnToNextPos() {
  const Vector2 pos = Host->GetPos();
  // With Dir {1, 0}, a sidestep of {0, 1.6}, CurSp 0.024 and a rate of 1, the step is {0.024,
  // 0.0384}. The exchange leaves no sidestep for the next one.
  const Vector2 next = pos + (Dir + std::exchange(OffsetDir, {})) * (CurSp * Host->Data->GetSpeedRate());
  Host->SetFace(Utils::IsPosLeft(pos, next));
  return next;
}

bool NpcMoveModBase::RestsWithoutTarget() {
  if (!Host->CurTarget) Host->Idle();
  return !Host->CurTarget;
}

void NpcMoveModBase::PursueWhenAbreast() {
  // The gap in x alone counts: a target 2 across and 5 up is near enough.
  if (Host->CurTarget && std::abs(Host->GetTargetDir().x) <= PursueRange) ChangeMoveState(MoveState::PURSUE);
}

// The upper one of two friends always goes up.
void NpcMoveModBase::Sidestep(const LandNpcBase& other) {
  if (other.Faction != Host->Faction) return;
  const bool isUp = Utils::RandomRange(0, 2) == 0 || Host->GetPos().y > other.GetPos().y;
  OffsetDir = {0, isUp ? 1.6f : -1.6f};
}

}  // namespace KeldSea
