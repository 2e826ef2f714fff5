// Captains' skills that heal, strengthen or guard their own side, or weaken the enemies round them.
#pragma once

#include "battle/land/captainskills/LandCastSkill.h"

namespace KeldSea {

// Does something to everybody of one side within its range, late in the cast.
class LandAreaSkill : public LandCastSkill {
 public:
  static constexpr float BuffTime = 8;

  using LandCastSkill::LandCastSkill;
  bool CanSkillStart() override { return CanCast(); }

 protected:
  void StartCast() override;
  void CastEnd() override { ReleaseAndEnd(); }
  virtual const LandArmy& Side() const;
  virtual void DoEffect();
  virtual void Affect(LandNpcBase* npc) = 0;
};

class LandCapSkill_AddHP : public LandAreaSkill {
 public:
  float healValueMod;  // of everybody's full life

  LandCapSkill_AddHP(LandNpcBase* host, float cd, float value)
      : LandAreaSkill(host, cd, 2), healValueMod(value) {}

 protected:
  void Affect(LandNpcBase* npc) override;
};

class LandCapSkill_AddHP_Pro : public LandCapSkill_AddHP {
 public:
  LandCapSkill_AddHP_Pro(LandNpcBase* host, float cd, float value) : LandCapSkill_AddHP(host, cd, value) {
    SkillRange = 4;
  }
};

// A buff and the two effects that announce it.
struct LandBlessing {
  LandBuffName name;
  float rat;
  const char *effectSFX, *iconSFX;

  void Give(LandNpcBase* npc, float seconds) const;
};

// Runs as long as its buffs last, and only then cools down.
class LandBlessingSkill : public LandAreaSkill {
 public:
  LandBlessing blessing;

 protected:
  LandBlessingSkill(LandNpcBase* host, float cd, LandBlessing what)
      : LandAreaSkill(host, cd, 4), blessing(what) {}
  void CastEnd() override { LandCast::Release(self); }
  void DoEffect() override;
  void Affect(LandNpcBase* npc) override { blessing.Give(npc, BuffTime); }
};

class LandCapSkill_AddDmg : public LandBlessingSkill {
 public:
  LandCapSkill_AddDmg(LandNpcBase* host, float cd, float atkRat)
      : LandBlessingSkill(host, cd, {LandBuffName::Atk, atkRat, "Effect_RedBuff", "BuffIcon_Atk"}) {}
};

class LandCapSkill_AddArmor : public LandBlessingSkill {
 public:
  LandCapSkill_AddArmor(LandNpcBase* host, float cd, float armRat)
      : LandBlessingSkill(host, cd, {LandBuffName::Armor, armRat, "Effect_BlueBuff", "BuffIcon_Armor"}) {}
};

// Starts only face to face with an enemy, and then reaches further.
class LandWeakeningSkill : public LandAreaSkill {
 public:
  static constexpr float StartSkillRange = 0.5f;
  float atkDownRat;

  bool CanSkillStart() override { return CanCast() && IsTargetWithin(StartSkillRange); }

 protected:
  LandWeakeningSkill(LandNpcBase* host, float cd, float value, LandBuffName buff)
      : LandAreaSkill(host, cd, 2), atkDownRat(value), buff_(buff) {}
  const LandArmy& Side() const override;
  void Affect(LandNpcBase* npc) override;

 private:
  LandBuffName buff_;
};

class LandCapSkill_DownAtk : public LandWeakeningSkill {
 public:
  LandCapSkill_DownAtk(LandNpcBase* host, float cd, float value)
      : LandWeakeningSkill(host, cd, value, LandBuffName::DownAtk) {}
};

class LandCapSkill_DownArmor : public LandWeakeningSkill {
 public:
  LandCapSkill_DownArmor(LandNpcBase* host, float cd, float value)
      : LandWeakeningSkill(host, cd, value, LandBuffName::DownArmor) {}
};

// An angel blesses the whole side, once a battle.
class LandAngelSkill : public LandCapSkillBase_Auto {
 public:
  static constexpr float buffDuration = 30;
  LandBlessing blessing;

  void StartSkill(SimpleCallback cb = {}) override;

 protected:
  LandAngelSkill(LandNpcBase* host, float cd, LandBlessing what)
      : LandCapSkillBase_Auto(host, cd, 2), blessing(what) {}

 private:
  void GenerateAngel();
  void DoEffect();
};

class LandCapSkill_AngelSpear : public LandAngelSkill {
 public:
  LandCapSkill_AngelSpear(LandNpcBase* host, float cd, float buffRat)
      : LandAngelSkill(host, cd, {LandBuffName::Atk, buffRat, "AddAtkNew", "BuffIcon_Atk"}) {}
};

class LandCapSkill_AngelShield : public LandAngelSkill {
 public:
  LandCapSkill_AngelShield(LandNpcBase* host, float cd, float buffRat)
      : LandAngelSkill(host, cd, {LandBuffName::Armor, buffRat, "Effect_BlueBuff", "BuffIcon_Armor"}) {}
};

// Nothing hurts those who stood near him, for some seconds.
class LandCapSkill_MassInvincible : public LandCastSkill {
 public:
  float skillDuration;

  LandCapSkill_MassInvincible(LandNpcBase* host, float cd, float value)
      : LandCastSkill(host, cd, 4), skillDuration(value) {}
  bool CanSkillStart() override { return CanCast(); }

 protected:
  void StartCast() override;

 private:
  void RaiseShields_();
  void Guard_(LandNpcBase* npc) const;
};

// More armour for himself, and a snowstorm round him that hurts whoever comes into it.
class LandCapSkill_IceShield : public LandDamageSkill {
 public:
  static constexpr float ArmorAdd = 0.3f, DurationTime = 5;

  LandCapSkill_IceShield(LandNpcBase* host, float cd, float value) : LandDamageSkill(host, cd, value, 2) {}
  bool CanSkillStart() override { return CanCast(); }
  void SkillEnd() override;

 protected:
  void StartCast() override { Cast("cast1", LandCast::Assist); }
  void CastEnd() override;

 private:
  Ref<KeldSFXObject> Sfx_Shield, Sfx_IceRange;
  bool armoured_ = false;
};

}  // namespace KeldSea
