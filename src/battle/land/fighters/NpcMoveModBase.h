// Where a fighter walks while its own state is MOVE. It marches straight at the place where it first saw its
// target, pursues it once that is near, and stops within its reach. Speeds are units a step.
#pragma once

#include "engine/base/Vector2.h"

namespace KeldSea {

class LandNpcBase;

enum class MoveState { NONE = 0, IDLE = 1, PURSUE = 2, AWAY = 3, STROLL = 4, OCCUPY = 5 };

class NpcMoveModBase {
 public:
  static constexpr float Speed = 0.024f, PursueRange = 3;

  LandNpcBase* Host;
  MoveState mState = MoveState::NONE;
  Vector2 Dir, OffsetDir;  // the latter is a sidestep, for the next step only
  float CurSp = Speed, CloseRange;

  NpcMoveModBase(LandNpcBase* role, float closeRange);
  virtual ~NpcMoveModBase() = default;

  void MoveStateUpdate();
  void MoveModUpdate() { MoveByDir(); }
  void ChangeMoveState(MoveState state);
  void UpdateDir();
  virtual void OnMoveCollision(const LandNpcBase& /*other*/) {}

 protected:
  virtual void OnMoveStateIDLE() {}
  virtual void OnMoveStatePURSUE() {}
  virtual void MoveStateNone() {}
  virtual void MoveStateIdle() {}
  virtual void MoveStatePursue() {}
  virtual void MoveStateAway() {}
  virtual void MoveByDir();

  bool RestsWithoutTarget();
  void PursueWhenAbreast();
  void Sidestep(const LandNpcBase& other);
  Vector2 TurnToNextPos();
};

}  // namespace KeldSea
