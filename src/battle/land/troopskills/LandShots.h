// Attacks that send something on its way. Arrows and their like leave for the place where the target stood,
// whoever has died meanwhile; spells chase their target, and are not cast once either is dead.
#pragma once

#include "battle/land/troopskills/LandAttack.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

// --- At a place

class LandShot : public LandAttack {
 protected:
  static constexpr float LaunchDelay = 0.2f;
  using LandAttack::LandAttack;

  template <class Create>
  void Launch(Create create, Vector2 aim, const LandDmgData& dmg);
  static Vector2 Scatter(float most);  // on each axis
};

class ArcherShoot : public LandShot {
 public:
  explicit ArcherShoot(LandNpcBase* host) : LandShot(host, 3) {}

 protected:
  void OnSwing() override;
};

// Javelins are as sharp as they were when the battle began.
class JavelinShoot : public LandShot {
 public:
  LandDmgData myDmg;
  explicit JavelinShoot(LandNpcBase* host) : LandShot(host, 2.5f), myDmg(RangePacket()) {}

 protected:
  void OnSwing() override;
};

class CrossbowShoot : public LandShot {
 public:
  explicit CrossbowShoot(LandNpcBase* host) : LandShot(host, 1.5f, 1) {}

 protected:
  void OnSwing() override;
};

// Some of the arrows burn.
class FireArrowShoot : public LandShot {
 public:
  float FireRat, FireDuration, DmgRat;
  FireArrowShoot(float rat, float dur, float dmg, LandNpcBase* host)
      : LandShot(host, 3), FireRat(rat), FireDuration(dur), DmgRat(dmg) {}

 protected:
  void OnSwing() override;

 private:
  void Shoot_(Vector2 targetPos);
};

// Seldom, and it hurts all who stand in the blast.
class ThrowFireBall : public LandShot {
 public:
  float DmgRat;
  ThrowFireBall(float dmgRat, LandNpcBase* host);

  static float RandomCD();
  static Vector2 GetTargetPos(const LandNpcBase& fighter);

 protected:
  void OnSwing() override;
};

// --- At somebody

class LandSpell : public LandAttack {
 public:
  static constexpr float AttackDelay = 0.25f, SFXDelay = 0.3f;

 protected:
  LandSpell(LandNpcBase* host, const char* glow, float range = 2.2f) : LandAttack(host, range), glow_(glow) {}
  void OnSwing() override;
  void CastAfterGlow();  // the other order
  virtual void Cast(LandNpcBase* target) = 0;

 private:
  void CastIfAlive_();
  const char* glow_;  // the effect at the hand
};

class MagicAttack : public LandSpell {
 public:
  explicit MagicAttack(LandNpcBase* host) : LandSpell(host, "MagicLight") {}

 protected:
  void Cast(LandNpcBase* target) override;
};

// May raise a tornado at the target too.
class CallWindAttack : public LandSpell {
 public:
  static constexpr int MostWinds = 3;
  static inline int WindCount = 0;  // of the whole battle
  float EffectRat, DmgRat;
  CallWindAttack(float rat, float dmgRat, LandNpcBase* host)
      : LandSpell(host, "MagicWindBallSpwan"), EffectRat(rat), DmgRat(dmgRat) {}

 protected:
  void OnSwing() override;
  void Cast(LandNpcBase* target) override;
};

// May be a stroke of lightning instead.
class WaterBallAttack : public LandSpell {
 public:
  float ThunderRat, DmgRat;
  WaterBallAttack(float thunderRat, float dmgRat, LandNpcBase* host)
      : LandSpell(host, "MagicBallSpwan"), ThunderRat(thunderRat), DmgRat(dmgRat) {}

 protected:
  void Cast(LandNpcBase* target) override;
};

// Its ball may burst. No soldier casts this or the next one yet.
class MasterAttack : public LandSpell {
 public:
  float EffectRat, DmgRat;
  MasterAttack(float rat, float dmgRat, LandNpcBase* host)
      : LandSpell(host, "MagicPsychicBallSpwan", 2), EffectRat(rat), DmgRat(dmgRat) {}

 protected:
  void OnSwing() override { CastAfterGlow(); }
  void Cast(LandNpcBase* target) override;
};

class MagicExplodeAttack : public LandSpell {
 public:
  explicit MagicExplodeAttack(LandNpcBase* host) : LandSpell(host, "MagicLight", 2) {}
  void CreatMagicBall(LandNpcBase* target, const LandDmgData& dmg);

 protected:
  void OnSwing() override { CastAfterGlow(); }
  void Cast(LandNpcBase* target) override { CreatMagicBall(target, Packet()); }
};

}  // namespace KeldSea
