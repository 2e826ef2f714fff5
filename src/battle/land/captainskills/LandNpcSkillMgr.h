// Makes the skill of a captain or an elite from its id. Four ids in a row are the four grades of one class.
#pragma once

#include <string>

#include "engine/base/Shared.h"

namespace KeldSea {

class LandCapNpcSkillBase;
class LandNpcBase;

class LandNpcSkillMgr {
 public:
  // None, and an error line, for an unknown id. Its type, cost and state are left to the caller.
  static Shared<LandCapNpcSkillBase> GenarateSkill(const std::string& skillId, float skillCd,
                                                   LandNpcBase* host);
};

}  // namespace KeldSea
