// Stances and shields. Their fighter starts them, once; whatever they give him they take back at their end,
// which his death brings about too.
#pragma once

#include "battle/land/fighters/LandBuffs.h"
#include "battle/land/troopskills/LandNpcSkillBase.h"

namespace KeldSea {

// More armour above half his life, more attack from there down.
class SailorBelief : public LandNpcSkillBase {
 public:
  SailorBelief(float atkUpRat, float armorUpRat, LandNpcBase* host);
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  struct Bonus {
    float rat;
    void (LandNpcData::*change)(float);
    const char* sfxKey;
    bool isOn = false;
    LandAura sfx{};
  };
  void Switch_(Bonus& bonus, bool on);

  Bonus atk_, armor_;
};

// He advances behind it for a time, and does not strike.
class ShieldSkill : public LandNpcSkillBase {
 public:
  float Duration, DmgSubRat;

  ShieldSkill(float rat, float dur, LandNpcBase* host)
      : LandNpcSkillBase(host), Duration(dur), DmgSubRat(rat) {}
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  LandAura sfxObj;
};

// A bubble that holds until he is well hurt, and then bursts on his target.
class WaterShildSkill : public LandNpcSkillBase {
 public:
  static constexpr float HoldsDownTo = 0.7f;  // of his life
  float DmgReducRat, DmgRat;

  WaterShildSkill(float rat, float dmg, LandNpcBase* host)
      : LandNpcSkillBase(host), DmgReducRat(rat), DmgRat(dmg) {}
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  LandAura sfxObj;
};

// For five seconds nothing that is shot gets through.
class PaoShildSkill : public LandNpcSkillBase {
 public:
  using LandNpcSkillBase::LandNpcSkillBase;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  LandAura sfxObj;
};

}  // namespace KeldSea
