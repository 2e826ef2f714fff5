// The shells of the first mode: what each does on its way, when it hits and when it misses.
#pragma once

#include "core/views/SFXObject.h"
#include "engine/base/Shared.h"
#include "firstmode/battle/shells/DirBulletBase.h"
#include "firstmode/battle/shells/DmgObj.h"
#include "firstmode/battle/shells/gBulletBase.h"
#include "firstmode/battle/shells/pBulletBase.h"

// --- To a point

class CannonBullet : public pBulletBase {
 public:
  CannonBullet() { Speed = 0.12f; }
  void OnHit(Object* object) override;
  void OnMiss() override;
};

class FireBullet : public pBulletBase {
 public:
  FireBullet() { Speed = 0.08f; }
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData) override;
  void OnHit(Object* object) override;
  void OnMiss() override;
};

class ChainBullet : public pBulletBase {
 public:
  ChainBullet() { Speed = 0.06f; }
  void OnHit(Object* object) override;
  void OnMiss() override;
};

// Hurts whoever stands where it lands.
class CarronadeBullet : public pBulletBase {
 public:
  CarronadeBullet() { Speed = 0.2f; }
  using pBulletBase::OnHit;
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData) override;
  void OnHit();  // only its sound
  void OnMiss() override;

  SimpleCallback DropDownCb;
};

class FallingStone : public pBulletBase {
 public:
  FallingStone() { Speed = 0.2f; }
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Shared<DmgData> bData) override;
  void OnMiss() override;

  Ref<SFXObject> sfx_Range;  // marks where it will fall

 protected:
  void FixedUpdate() override;

 private:
  float Timer_ = 0;
};

// --- After a unit

class HighCannonBullet : public gBulletBase {
 public:
  HighCannonBullet() { Speed = 0.2f; }
  void Init(Vector2 Pos, Shared<BattleNpcBase> target, ShipFaction faction, Shared<DmgData> bData) override;
  void OnHit() override;
  void OnMiss() override;
};

// --- In a direction

class SkillCannonBullet : public DirBulletBase {
 public:
  void OnHit(Object* object) override;
};

// Shock and ice fly on through every enemy until their life ends.
class SkillShockBullet : public DirBulletBase {
 public:
  void BulletUpdate() override;
  void OnHit(Object* object) override;

 private:
  float Timer_ = 0;
};

class SkillIceBullet : public DirBulletBase {
 public:
  void BulletUpdate() override;
  void OnHit(Object*) override { IsMoving = true; }

 private:
  float Timer_ = 0;
};

// Strikes up to three enemies near it every second.
class BallLighting : public DirBulletBase {
 public:
  void Setup() override;
  void BulletUpdate() override;
  void OnMiss() override { Explore(); }
  void Attack();
  void AttackTarget(BattleNpcBase& unit);
  void Explore();
  void Kill();

  SimpleCallback EndCb;

 private:
  float AttackTimer_ = 0;
  Ref<Animator> animator_;
};
