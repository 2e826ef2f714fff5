// A shell that follows one unit until it has caught it, or until that is gone.
#pragma once

#include "firstmode/battle/BulletManager.h"

class gBulletBase : public ViewObjBase {
 public:
  virtual void Init(Vector2 Pos, std::shared_ptr<BattleNpcBase> target, ShipFaction faction,
                    std::shared_ptr<DmgData> bData);
  virtual void OnHit() { Target->OnHit(*data); }
  virtual void OnMiss() { KillSelf(); }
  bool CheckPos() const { return Distance(GetPos(), Target->GetPos()) < 0.1f; }
  void CatchTarget();
  void Moving();

  std::shared_ptr<DmgData> data;
  std::shared_ptr<BattleNpcBase> Target;
  Vector2 Dir;
  float Speed = 0;
  ShipFaction myFaction = ShipFaction::MyShip;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override;
  bool TargetLives() const { return Target && Target->IsAlive; }
};
