// A shell that flies in a direction until it hits or its life ends; the damage record says how fast and how
// long.
#pragma once

#include "engine/base/Shared.h"
#include "firstmode/battle/shells/BulletManager.h"

class DirBulletBase : public ViewObjBase {
 public:
  virtual void Init(Vector2 Pos, Vector2 Dir, ShipFaction faction, Shared<DmgData> bData, Vector2 rota);
  virtual void Setup() {}
  virtual void BulletUpdate();
  virtual void OnLoseTarget(Collider&) {}
  virtual void OnClash(Collider& collision);
  virtual void OnHit(Object*) { KillSelf(); }  // before the damage is handed on
  virtual void OnMiss() { KillSelf(); }

  Shared<DmgData> data;
  ShipFaction myFaction = ShipFaction::MyShip;
  Vector2 TargetDir;
  float LifeCount = 0;
  bool IsMoving = true;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override { BulletUpdate(); }
  void OnTriggerEnter(Collider& collision) override { OnClash(collision); }
  void OnTriggerExit(Collider& collision) override { OnLoseTarget(collision); }
};
