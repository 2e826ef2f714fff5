// One of the player's captains. His skill is ready when the battle begins, and waits for its button.
#pragma once

#include "battle/land/fighters/LandLeader.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class LandNpcCaptain : public LandLeader {
 public:
  std::string Id, SkillName, SkillId;  // the last two are empty without a skill

  LandNpcCaptain(Shared<LandNpcData> data, const std::string& CapId, Vector2 pos, bool faceLeft,
                 const Rect& battleRect);

  // With so much energy at hand. True when the skill has begun; the caller then pays for it.
  bool CastCapSkill(float Pow);

 private:
  void InitCapSkills_(const std::string& CapId);
};

}  // namespace KeldSea
