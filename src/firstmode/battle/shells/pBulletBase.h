// A shell that flies straight to a point. It misses when it has passed it; on the way it touches whoever is
// there.
#pragma once

#include "engine/base/Shared.h"
#include "firstmode/battle/shells/BulletManager.h"

class pBulletBase : public ViewObjBase {
 public:
  virtual void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData);
  virtual void OnHit(Object*) { HitCb(); }  // before the damage is handed on
  virtual void OnMiss() { MissCb(); }
  void UpdatePos() { SetPos(GetPos() + Dir * Speed); }

  Shared<DmgData> data;
  Vector2 Target, Dir;
  float Speed = 0;  // units a step, set by its heirs
  ShipFaction myFaction = ShipFaction::MyShip;
  SimpleCallback HitCb, MissCb;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override;
  void OnTriggerEnter(Collider& collision) override;

 private:
  float lastDis_ = 0;
};
