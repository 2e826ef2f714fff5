// Captains' skills that send something onto the field. They aim where their target stood when they began;
// what they sent lives on its own (LandFieldEffects.h).
#pragma once

#include "battle/land/captainskills/LandCastSkill.h"

namespace KeldSea {

// Three balls of lightning gather behind him and start together.
class LandCapSkill_ThunderBall : public LandDamageSkill {
 public:
  LandCapSkill_ThunderBall(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}

 protected:
  void StartCast() override;
  void CastEnd() override { ReleaseAndEnd(); }

 private:
  void GenerateThunderBall(int count);

  Vector2 targetPos;
};

// A bomb from above.
class LandCapSkill_Bomb : public LandDamageSkill {
 public:
  LandCapSkill_Bomb(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}

 protected:
  void StartCast() override;

 private:
  void GenerateBomb(Vector2 targetPos);
};

// Five shells from the ship.
class LandCapSkill_Bombardment : public LandDamageSkill {
 public:
  LandCapSkill_Bombardment(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}

 protected:
  void StartCast() override;

 private:
  static constexpr int MaxBulletCount = 5;
  static constexpr float GapTime = 0.3f, BomRang = 0.5f;

  void GenerateBullet(int count, Vector2 TargetPos, const LandDmgData& myDmg);
};

// Eight burning stones over the whole depth of the field.
class LandCapSkill_Meteor : public LandDamageSkill {
 public:
  LandCapSkill_Meteor(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}

 protected:
  void StartCast() override;

 private:
  static constexpr int meteorCount = 8;
  static constexpr float buffTime = 3, buffDmgRat = 0.2f, fireDmgMod = 0.05f, meteorIntervalI = 0.25f;
  static constexpr Vector2 meteorRange{2, 3.2f}, dmgRange{1, 0.8f}, posOffset{-5, 7};

  void GenerateStone(int count);

  Vector2 hitPos;
  float DirX = 1;
};

// A shark swims through the ground and freezes whom it bites.
class LandCapSkill_SharkAttack : public LandDamageSkill {
 public:
  LandCapSkill_SharkAttack(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}

 protected:
  void StartCast() override;

 private:
  static constexpr float FrezzBuffTime = 3;

  void GenerateShark();
};

// Two rows of spikes grow towards his target.
class LandCapSkill_SpikeWeed : public LandDamageSkill {
 public:
  LandCapSkill_SpikeWeed(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}

 protected:
  void StartCast() override;
  void CastEnd() override { ReleaseAndEnd(); }

 private:
  void CreatSpikeWeeds(bool toLeft, const LandDmgData& myDmg);
};

// A bomb thrown by hand.
class LandCapSkill_ThrowBomb : public LandDamageSkill {
 public:
  LandCapSkill_ThrowBomb(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}

 protected:
  void StartCast() override;

 private:
  void GenerateBomb(Vector2 StartPos, Vector2 EndPos);
};

// A storm where he stands, which pushes enemies out of it.
class LandCapSkill_WindBreath : public LandDamageSkill {
 public:
  LandCapSkill_WindBreath(LandNpcBase* host, float cd, float value)
      : LandDamageSkill(host, cd, value, 0.5f) {}

 protected:
  void StartCast() override;
};

// A tornado before him.
class LandCapSkill_WindHowled : public LandDamageSkill {
 public:
  LandCapSkill_WindHowled(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 1) {}

 protected:
  void StartCast() override;

 private:
  void GenerateTornado();
};

// Is heard, and does nothing more; nobody learns it.
class LandCapSkill_FireBall : public LandCapNpcSkillBase {
 public:
  using LandCapNpcSkillBase::LandCapNpcSkillBase;
};

}  // namespace KeldSea
