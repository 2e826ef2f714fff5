// The shells of guns and captains' skills: what each does on its way, when it hits and when it misses.
#pragma once

#include "battle/sea/weapons/KeldBulletBases.h"
#include "core/views/SFXObject.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

// --- To a point

class KeldCannonBullet : public KeldpBulletBase {
 public:
  KeldCannonBullet() { Speed = 0.12f; }
  void OnHit(Object* object) override;
  void OnMiss(bool isOnTerrain) override;
};

// Hurts on its way down, and whoever stands where it lands.
class KeldCarronadeBullet : public KeldpBulletBase {
 public:
  KeldCarronadeBullet() { Speed = 0.2f; }
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) override;
  void OnMiss(bool isOnTerrain) override;

  SimpleCallback DropDownCb;
};

class KeldChainBullet : public KeldpBulletBase {
 public:
  KeldChainBullet() { Speed = 0.06f; }
  void OnHit(Object* object) override;
  void OnMiss(bool isOnTerrain) override;
};

class KeldFireBullet : public KeldpBulletBase {
 public:
  KeldFireBullet() { Speed = 0.08f; }
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) override;
  void OnHit(Object* object) override;
  void OnMiss(bool isOnTerrain) override;
};

class KeldFallingStone : public KeldpBulletBase {
 public:
  static constexpr float MakeSmokeGap = 0.03f;
  KeldFallingStone() { Speed = 0.2f; }
  void Init(Vector2 Pos, Vector2 TargetPos, ShipFaction faction, Data bData) override;
  void OnMiss(bool isOnTerrain) override;

  Ref<SFXObject> sfx_Range;  // marks where it will fall

 protected:
  void FixedUpdate() override;

 private:
  float Timer_ = 0;
};

// --- After a unit

class KeldHighCannonBullet : public KeldgBulletBase {
 public:
  KeldHighCannonBullet() { Speed = 0.2f; }
  void Init(Vector2 Pos, KeldBattleNpcBase* target, ShipFaction faction, Data bData) override;
  void OnHit() override;
  void OnMiss(bool isOnTerrain) override;
};

// As fast as its packet says, like all below.
class KeldBigCannonBullet : public KeldHighCannonBullet {
 public:
  void Init(Vector2 Pos, KeldBattleNpcBase* target, ShipFaction faction, Data bData) override;
};

// Spins on its way.
class KeldEggCannonBullet : public KeldBigCannonBullet {
 public:
  void Moving() override;
};

// Its explosion hurts, not its hit.
class KeldExploreCannonBullet : public KeldEggCannonBullet {
 public:
  void OnHit() override;
};

class KeldRandomCannonBullet : public KeldEggCannonBullet {
 public:
  void OnHit() override;
};

class KeldDoubleCannonBullet : public KeldEggCannonBullet {
 public:
  void OnHit() override;
};

// --- In a direction

class KeldSkillCannonBullet : public KeldDirBulletBase {
 public:
  void OnHit(Object* object) override;
};

// Ice and shock fly on through every enemy until their life ends.
class KeldSkillIceBullet : public KeldDirBulletBase {
 public:
  static constexpr float WaveTimeGap = 0.1f;
  void BulletUpdate() override;
  void OnHit(Object*) override { IsMoving = true; }

 private:
  float Timer_ = 0;
};

class KeldSkillShockBullet : public KeldDirBulletBase {
 public:
  static constexpr float WaveTimeGap = 0.1f;
  void BulletUpdate() override;
  void OnHit(Object* object) override;

 private:
  float Timer_ = 0;
};

// Strikes up to three enemies near it every second.
class KeldBallLighting : public KeldDirBulletBase {
 public:
  static constexpr const char* AnimExplode = "explode";
  static constexpr int MaxAttackC = 3;
  static constexpr float AttackCD = 1, AttackRange = 2;
  void BulletUpdate() override;
  void OnMiss(bool isOnTerrain) override;
  void Attack();

  SimpleCallback EndCb;

 private:
  void Strike_(KeldBattleNpcBase& unit);
  float AttackTimer_ = 0;
};

}  // namespace KeldSea
