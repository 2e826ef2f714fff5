// The ways of walking on land.
#pragma once

#include "battle/land/fighters/NpcMoveModBase.h"

namespace KeldSea {

// Leaders make way for nobody.
class MoveModCaptain : public NpcMoveModBase {
 public:
  using NpcMoveModBase::NpcMoveModBase;

 protected:
  void MoveStateNone() override { PursueWhenAbreast(); }
  void MoveStatePursue() override;
};

// Rides straight on, and pursues only when its charge is over.
class MoveModKnight : public MoveModCaptain {
 public:
  using MoveModCaptain::MoveModCaptain;

 protected:
  void MoveStateNone() override {}
};

// Steps aside for friends, and stands still within its reach.
class MoveModSailor : public NpcMoveModBase {
 public:
  using NpcMoveModBase::NpcMoveModBase;
  void OnMoveCollision(const LandNpcBase& other) override { Sidestep(other); }

 protected:
  void OnMoveStateIDLE() override;
  void OnMoveStatePURSUE() override;
  void MoveStateNone() override { PursueWhenAbreast(); }
  void MoveStateIdle() override;
  void MoveStatePursue() override;
};

// Never stands: comes as near as AwayRange, backs off beyond CloseRange, and comes again.
class MoveModRangSailor : public NpcMoveModBase {
 public:
  float AwayRange;

  MoveModRangSailor(LandNpcBase* role, float closeRange, float awayRange)
      : NpcMoveModBase(role, closeRange), AwayRange(awayRange) {}
  void OnMoveCollision(const LandNpcBase& other) override { Sidestep(other); }

 protected:
  void MoveStateNone() override;
  void MoveStatePursue() override;
  void MoveStateAway() override;
  void MoveByDir() override;
  virtual float ReturnRange() const { return CloseRange; }
  virtual Vector2 Pull() const { return {}; }  // added to both ways
};

// The same, but it keeps level with its target and backs off only a little. Nobody walks so yet.
class MoveModRangYLimitSailor : public MoveModRangSailor {
 public:
  float YLimitRange;

  MoveModRangYLimitSailor(LandNpcBase* role, float closeRange, float awayRange, float yLimitRange)
      : MoveModRangSailor(role, closeRange, awayRange), YLimitRange(yLimitRange) {}

 protected:
  float ReturnRange() const override { return 0.5f; }
  Vector2 Pull() const override;
};

}  // namespace KeldSea
