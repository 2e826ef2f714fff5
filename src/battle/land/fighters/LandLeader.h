// What captains and elites share: a plain blow, a bar that follows every change of their life, and at most
// one skill of the captains' table.
#pragma once

#include "battle/land/fighters/LandNpcBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class LandCapNpcSkillBase;
class LandHpBarWeidget;

class LandLeader : public LandNpcBase {
 public:
  Ref<LandHpBarWeidget> HpBar;
  LandCapNpcSkillBase* CapSkill = nullptr;  // also the last of its SkillList

  void AutoCastSkill() override;

 protected:
  LandLeader(Shared<LandNpcData> data, LandRoleType roleType, const std::string& id, Vector2 pos,
             bool faceLeft, const Rect& battleRect);
  ~LandLeader() override;

  void LearnCapSkill(const std::string& skillId);  // "0": none
  void OnHpChanged() override;
};

}  // namespace KeldSea
