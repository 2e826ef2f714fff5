// The skills of captains and elites, which are heard when they begin. An automatic one casts itself, once a
// battle and for nothing, as soon as it is ready while its fighter pursues somebody.
#pragma once

#include "battle/land/troopskills/LandNpcSkillBase.h"

namespace KeldSea {

class LandCapNpcSkillBase : public LandNpcSkillBase {
 public:
  using LandNpcSkillBase::LandNpcSkillBase;
  void StartSkill(SimpleCallback cb = {}) override;
};

class LandCapSkillBase_Auto : public LandCapNpcSkillBase {
 public:
  bool IsDone = false;

  using LandCapNpcSkillBase::LandCapNpcSkillBase;
  void AutoSkill() override;
  bool CanSkillStart() override;
  void StartSkill(SimpleCallback cb = {}) override;
};

}  // namespace KeldSea
