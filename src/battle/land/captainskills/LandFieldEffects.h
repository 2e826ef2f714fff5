// What captains' skills send onto the field. Each moves by itself, hurts the other side through a damage area
// of its own or of its explosion, and does not care whether its captain still lives.
#pragma once

#include "battle/land/LandDmgData.h"
#include "battle/land/views/KeldSfxManager.h"

namespace KeldSea {

class LandFieldEffect : public KeldSFXObject {
 public:
  static Object* Ground();  // what lies on it goes with the battle

 protected:
  template <class Effect>
  static Effect* Make(Vector2 pos, const LandDmgData& dmg);
  void MarkGround(Vector2 pos, Vector2 DmgRange);     // where it will come down
  void Arm(Object* area) const;                       // makes that hurt
  void Explode(const char* explodeSFX, Vector2 pos);  // and goes, with its mark

  LandDmgData myDmg{0, NpcAtkType::None, NpcFaction::Neutral, AtkEffect::None};
  Ref<KeldSFXObject> range;
};

// Hovers until it is shot, then flies along a curve.
class ThunderBallSFX : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/ThunderBall";
  static ThunderBallSFX* CreateMe(float angle, float speed, Vector2 oPos, Vector2 tPos,
                                  const LandDmgData& dmg);
  void Shoot() { isShoot = true; }

 protected:
  void FixedUpdate() override;

 private:
  Vector2 startPos, offsetPos, targetPos;
  bool isShoot = false;
  float timer = 0, moveTime = 0;
};

class FallingBomb : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/FallingBomb";
  static FallingBomb* CreateMe(Vector2 tPos, const LandDmgData& dmg);

 protected:
  void FixedUpdate() override;

 private:
  Vector2 targetPos;
};

class BombardmentBullet : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/BomBullet";
  static BombardmentBullet* CreatMe(Vector2 pos, const LandDmgData& landDmg);

 private:
  void OnLanded_();
};

class ThrowBombSFX : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/ThrowBomb";
  static ThrowBombSFX* CreateMe(Vector2 oPos, Vector2 tPos, const LandDmgData& dmg);

 protected:
  void FixedUpdate() override;

 private:
  Vector2 startPos, offsetPos, targetPos;
  float length = 0, distance = 0;
};

// A meteor. Its blast carries both packets; the ground burns on with the second.
class FallingStronSFX : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/Metero_FallingStone";
  static FallingStronSFX* CreatMe(Vector2 oPos, Vector2 tPos, Vector2 dmgRange, const LandDmgData& stoneDmg,
                                  const LandDmgData& fireDmg);

 protected:
  void FixedUpdate() override;

 private:
  void OnHit();

  bool isExplode = false;
  float lastDis_ = INFINITY, smokeTimer = 0;
  Vector2 Dir, TargetPos, DmgRange;
  LandDmgData FireDmg = myDmg;
};

class KeldFireTile : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/Trailing_Fire";
  static KeldFireTile* CreatMe(Vector2 pos, const LandDmgData& dmg);
  void GoOut() { EndWith("Trailing_Fire3"); }

 private:
  Child<Object> cut{this, "body/cut"};
};

// Swims straight on, and leaps at the first enemy or after two seconds.
class SharkAttackSFX : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/SharkAtk_Shark";
  static SharkAttackSFX* CreatMe(Vector2 origin, Vector2 direction, const LandDmgData& dmg);

 protected:
  void FixedUpdate() override;

 private:
  void SharkAttack();

  Child<Object> cut{this, "cut"};
  bool isAtack = false;
  Vector2 MoveDir;
};

class WindBreathStromSFX : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/WindBreath_Strom";
  static WindBreathStromSFX* CreateMe(Vector2 pos, const LandDmgData& dmg, float lifetime);

 private:
  void OnShowAnimEnd(float lifetime);
  void StromEnd() { EndWith("End"); }

  Child<Object> cut{this, "cut"};
};

// Drifts to the right, whoever called it.
class TornadoSFX : public LandFieldEffect {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/Tornado";
  static constexpr float MoveSp = 0.8f, MoveTime = 2.5f;
  static TornadoSFX* CreateMe(Vector2 pos, const LandDmgData& dmg);

 protected:
  void FixedUpdate() override;

 private:
  Child<Object> cut{this, "cut"};
  float timer = 0;
  Vector2 StartPos;
};

}  // namespace KeldSea
