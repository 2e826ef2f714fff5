// Two skills for elites, who start whatever says that it can start. No elite of the tables has them.
#pragma once

#include "battle/land/fighters/LandBuffs.h"
#include "battle/land/troopskills/LandNpcSkillBase.h"

namespace KeldSea {

// Five seconds of dancing; once a second the friends next to him strike harder.
class LandEliteSKill_Dance : public LandNpcSkillBase {
 public:
  explicit LandEliteSKill_Dance(LandNpcBase* host) : LandNpcSkillBase(host, 5) {}
  bool CanSkillStart() override;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillUpdate() override;
  void SkillEnd() override;

 private:
  LandAura DanceRangeSfx, DanceSmoke;
  float Timer = 0;
};

// Two bites to the left, once he is below half his life.
class LandEliteSkill_WolfBite : public LandNpcSkillBase {
 public:
  static constexpr Vector2 OffSet0{-0.768f, 0.2655f}, OffSet1{-0.999f, -0.0615f};

  explicit LandEliteSkill_WolfBite(LandNpcBase* host) : LandNpcSkillBase(host, 10, 1.5f) {}
  bool CanSkillStart() override;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  void Bite_(Vector2 offset, const LandDmgData& dmg);
};

}  // namespace KeldSea
