// A fighter's everyday attack. With a target in reach he turns to it and swings; the skill runs as long as
// that clip. What leaves his hand meanwhile is the heir's business.
#pragma once

#include "battle/land/troopskills/LandNpcSkillBase.h"

namespace KeldSea {

class LandAttack : public LandNpcSkillBase {
 public:
  bool CanSkillStart() override;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 protected:
  LandAttack(LandNpcBase* host, float range, float cd = 0.5f) : LandNpcSkillBase(host, cd, range) {}

  virtual void OnSwing() = 0;
  LandDmgData RangePacket(float rat = 1, AtkEffect effect = AtkEffect::None) const;
  static LandDmgData WithBuff(LandDmgData dmg, const LandBuffData& buff);
  int ShareOfAtk(float rat) const;
  static bool Chance(float rat);
};

}  // namespace KeldSea
