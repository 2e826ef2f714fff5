#include "battle/land/fighters/LandMoveMods.h"

#include "battle/land/fighters/LandNpcBase.h"

namespace KeldSea {

void MoveModCaptain::MoveStatePursue() {
  if (!RestsWithoutTarget()) UpdateDir();
}

// --- Soldiers

void MoveModSailor::OnMoveStateIDLE() {
  Host->PlayAnim(Host->Anim_Idle);
}
void MoveModSailor::OnMoveStatePURSUE() {
  Host->PlayAnim(Host->Anim_Run);
}

void MoveModSailor::MoveStateIdle() {
  if (!RestsWithoutTarget() && Host->GetTargetDistance() > CloseRange) ChangeMoveState(MoveState::PURSUE);
}

void MoveModSailor::MoveStatePursue() {
  if (RestsWithoutTarget()) return;
  if (Host->GetTargetDistance() <= CloseRange)
    ChangeMoveState(MoveState::IDLE);
  else
    UpdateDir();
}

// --- Keeping a distance

void MoveModRangSailor::MoveStateNone() {
  if (Host->GetTargetDistance() <= PursueRange) ChangeMoveState(MoveState::PURSUE);
}

void MoveModRangSailor::MoveStatePursue() {
  if (RestsWithoutTarget()) return;
  if (Host->GetTargetDistance() <= AwayRange)
    ChangeMoveState(MoveState::AWAY);
  else
    Dir = (Host->GetTargetDir() + Pull()).Unit();
}

void MoveModRangSailor::MoveStateAway() {
  if (RestsWithoutTarget()) return;
  if (Host->GetTargetDistance() > ReturnRange())
    ChangeMoveState(MoveState::PURSUE);
  else
    Dir = (Pull() - Host->GetTargetDir()).Unit();
}

void MoveModRangSailor::MoveByDir() {
  if (Host->CurTarget) Host->SetPos(TurnToNextPos());
}

Vector2 MoveModRangYLimitSailor::Pull() const {
  const float dy = Host->GetTargetDir().y;
  return {0, std::abs(dy) > YLimitRange ? dy : 0};
}

}  // namespace KeldSea
