// What captains' skills share. While a captain casts he does nothing else and nothing hurts him; a skill's
// own steps are delays on his figure or on its effects, and end with those.
#pragma once

#include <string>

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/troopskills/LandCapNpcSkillBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "config/KeldConfig.h"

namespace KeldSea {

class LandCast {
 public:
  static constexpr const char *Power = "Conjure_Power", *Assist = "Conjure_Assist";  // circles at his feet

  static void Begin(LandNpcBase* caster, const std::string& anim, SimpleCallback animEnd);
  static void Release(LandNpcBase* caster);

  // Effects that go along with a fighter and end by themselves.
  static KeldSFXObject* OnFigure(const std::string& sfxKey, LandNpcBase* npc, Vector2 offset = {});
  static void AtFeet(const std::string& sfxKey, LandNpcBase* npc);
  static void ShowIcon(const std::string& sfxKey, LandNpcBase* npc);  // a captain's tells it for his troop

  static AngelSFX* CallAngel(LandNpcBase* caster, const std::string& anim, float above);
  static LandArmy LivingAround(const LandArmy& army, Vector2 pos, float range);
};

// Starts when its fighter's target is within its range.
class LandCastSkill : public LandCapNpcSkillBase {
 public:
  using LandCapNpcSkillBase::LandCapNpcSkillBase;
  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillStart() override { return CanCast() && IsTargetWithin(SkillRange); }

 protected:
  virtual void StartCast() = 0;
  virtual void CastEnd() { LandCast::Release(self); }

  bool CanCast() const { return self->IsAlive && isSkillReady(); }
  void Cast(const std::string& anim, const char* circle = LandCast::Power);  // CastEnd follows the clip
  void ReleaseAndEnd();
  SimpleCallback Ending() { return {this, &LandCastSkill::SkillEnd}; }
  Vector2 Feet() const { return self->GetFeetSpot()->Pos(); }
};

// Its value is the number of its fighter's attacks that one hit is worth.
class LandDamageSkill : public LandCastSkill {
 public:
  float dmgMod;

 protected:
  LandDamageSkill(LandNpcBase* host, float cd, float value, float range)
      : LandCastSkill(host, cd, range), dmgMod(value) {}
  LandDmgData Damage(const std::string& element = KeldConfig::Element_None,
                     AtkEffect effect = AtkEffect::None) const;
  static LandDmgData Bringing(LandDmgData dmg, LandBuffName buff, float seconds, int eachTick = 0);
};

}  // namespace KeldSea
