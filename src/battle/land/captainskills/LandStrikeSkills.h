// Captains' skills that strike whoever stands next to them.
#pragma once

#include "battle/land/captainskills/LandCastSkill.h"

namespace KeldSea {

// One heavy blow that stuns.
class LandCapSkill_MortalAtk : public LandDamageSkill {
 public:
  LandCapSkill_MortalAtk(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 0.3f) {}

 protected:
  void StartCast() override;
  void CastEnd() override { ReleaseAndEnd(); }

 private:
  void AttackEnd();
};

// One thrust.
class LandCapSkill_SimapleSpikeAtk : public LandDamageSkill {
 public:
  LandCapSkill_SimapleSpikeAtk(LandNpcBase* host, float cd, float value)
      : LandDamageSkill(host, cd, value, 0.3f) {}

 protected:
  void StartCast() override { Cast("cast1"); }
  void CastEnd() override;

 private:
  void AttackEnd();
};

// A dash of three units, which throws everybody in its way into the air.
class LandCapSkill_SpikeAtk : public LandDamageSkill {
 public:
  LandCapSkill_SpikeAtk(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 0.5f) {}
  void SkillUpdate() override;
  void SkillEnd() override;

 protected:
  void StartCast() override;

 private:
  void StartRush();
  void EndRush();

  bool isRush = false;
  Ref<KeldSFXObject> swordObj, speedObj;
};

// Lightning strikes where he stands.
class LandCapSkill_LightningBlast : public LandDamageSkill {
 public:
  LandCapSkill_LightningBlast(LandNpcBase* host, float cd, float value)
      : LandDamageSkill(host, cd, value, 0.35f) {}

 protected:
  void StartCast() override;
  void CastEnd() override { ReleaseAndEnd(); }

 private:
  void GenerateLightning();
};

// He leaps to where his target stood, and stuns all round him.
class LandCapSkill_JumpAttack : public LandDamageSkill {
 public:
  LandCapSkill_JumpAttack(LandNpcBase* host, float cd, float value)
      : LandDamageSkill(host, cd, value, 0.5f) {}
  void SkillUpdate() override;
  void SkillEnd() override;

 protected:
  void StartCast() override;
  void CastEnd() override { PrepareToJump(); }

 private:
  static constexpr float JumpTime = 0.5f, DizzLiftime = 3;
  static constexpr Vector2 highOffset{0, 1.5f};

  void PrepareToJump();
  void JumpToTarget();
  void Land_();

  bool isJumping = false;
  float jumpTimer = 0;
  Vector2 startPos, targetPos, feetStartPos, feetTargetPos;
  Ref<KeldSFXObject> sfx;
};

// He broods for a long time, and then it bursts at his feet.
class LandCapSkill_EggTime : public LandDamageSkill {
 public:
  LandCapSkill_EggTime(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 0.5f) {}

 protected:
  void StartCast() override;

 private:
  void GenerateExplosion();
};

// A whirl of blows that starts by itself; he can be hurt meanwhile. No captain knows it yet.
class LandCapSkill_Stabing : public LandCastSkill {
 public:
  explicit LandCapSkill_Stabing(LandNpcBase* host) : LandCastSkill(host, 2, 0.5f) {}
  void AutoSkill() override;
  void SkillEnd() override;

 protected:
  void StartCast() override;

 private:
  Ref<KeldSFXObject> SFX;
};

}  // namespace KeldSea
