// A shell that follows one unit until it has caught it, or until that is gone.
#pragma once

#include "engine/base/Shared.h"
#include "firstmode/battle/shells/BulletManager.h"

class gBulletBase : public ViewObjBase {
 public:
  virtual void Init(Vector2 Pos, Shared<BattleNpcBase> target, ShipFaction faction, Shared<DmgData> bData);
  virtual void OnHit() { Target->OnHit(*data); }
  virtual void OnMiss() { KillSelf(); }
  bool CheckPos() const { return Distance(GetPos(), Target->GetPos()) < 0.1f; }
  void CatchTarget();
  void Moving();

  Shared<DmgData> data;
  Shared<BattleNpcBase> Target;
  Vector2 Dir;
  float Speed = 0;
  ShipFaction myFaction = ShipFaction::MyShip;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override;
  bool TargetLives() const { return Target && Target->IsAlive; }
};
