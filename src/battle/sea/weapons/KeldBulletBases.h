// The four ways in which shells fly. Their kinds say what happens when they hit and miss; monsters and skills
// derive their own. Speeds are world units a step.
#pragma once

#include "battle/sea/weapons/KeldBulletManager.h"
#include "engine/base/Callback.h"
#include "engine/base/Shared.h"

namespace KeldSea {

// Straight on, until it touches an enemy or its packet's LifeTime is over.
class KeldDirBulletBase : public ViewObjBase {
 public:
  using Data = Shared<KeldDmgData>;
  virtual void Init(Vector2 Pos, Vector2 Dir, ShipFaction faction, Data bData, Vector2 rota);
  virtual void Setup() {}
  virtual void BulletUpdate();
  virtual void OnLoseTarget(Collider&) {}
  virtual void OnClash(Collider& contact);
  virtual void OnHit(Object*) { KillSelf(); }  // before the damage is handed on
  virtual void OnMiss(bool /*isOnTerrain*/) { KillSelf(); }

  Data data;
  ShipFaction myFaction = ShipFaction::MyShip;
  Vector2 TargetDir;
  float LifeCount = 0;
  bool IsMoving = true;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override { BulletUpdate(); }
  void OnTriggerEnter(Collider& contact) override { OnClash(contact); }
  void OnTriggerExit(Collider& contact) override { OnLoseTarget(contact); }
};

// To a point. It misses when it has passed it; on its way it touches whoever is there.
class KeldpBulletBase : public ViewObjBase {
 public:
  using Data = Shared<KeldDmgData>;
  virtual void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData);
  virtual void UpdatePos() { SetPos(GetPos() + Dir * Speed); }
  virtual void OnHit(Object*) { HitCb(); }  // before the damage is handed on
  virtual void OnMiss(bool /*isOnTerrain*/) { MissCb(); }

  Data data;
  ShipFaction myFaction = ShipFaction::MyShip;
  Vector2 Target, Dir;
  float Speed = 0;
  SimpleCallback HitCb, MissCb;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override;
  void OnTriggerEnter(Collider& contact) override;

 private:
  float lastDis_ = 0;
};

// After a unit, until it has caught it or that is dead.
class KeldgBulletBase : public ViewObjBase {
 public:
  using Data = Shared<KeldDmgData>;
  virtual void Init(Vector2 Pos, KeldBattleNpcBase* target, ShipFaction faction, Data bData);
  virtual void Moving();
  virtual void CheckPos();
  virtual void OnHit();
  virtual void OnMiss(bool /*isOnTerrain*/) { KillSelf(); }
  bool TargetLives() const;

  Data data;
  ShipFaction myFaction = ShipFaction::MyShip;
  KeldBattleNpcBase* Target = nullptr;
  float Speed = 0;
  Vector2 Dir;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override { CheckPos(); }
};

// Turns towards a unit, by at most RotateSpeed degrees a step.
class KeldgTraceBulletBase : public ViewObjBase {
 public:
  using Data = Shared<KeldDmgData>;
  virtual void Init(Vector2 Pos, Vector2 sDir, KeldBattleNpcBase* target, ShipFaction faction, Data bData);
  virtual void Moving();
  virtual void RotateBullet(Vector2 dir) { SetRotation(dir); }
  virtual void CheckPos();
  virtual void OnHit();
  virtual void OnMiss(bool /*isOnTerrain*/) { Kill(); }
  virtual void Kill();
  bool TargetLives() const;

  float minDis = 0.3f;
  Data data;
  ShipFaction myFaction = ShipFaction::MyShip;
  KeldBattleNpcBase* Target = nullptr;
  float Speed = 0, RotateSpeed = 2, Timer = 0;
  Vector2 Dir;
  bool IsAlive = true;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override { CheckPos(); }
};

}  // namespace KeldSea
