#include "battle/land/fighters/LandNpcElite.h"

#include "battle/land/views/LandRoleView.h"

namespace KeldSea {

LandNpcElite::LandNpcElite(Shared<LandNpcData> data, const std::string& CapId, const std::string& skill,
                           Vector2 pos, bool faceLeft, const Rect& battleRect)
    : LandLeader(std::move(data), LandRoleType::Elite, CapId, pos, faceLeft, battleRect) {
  LearnCapSkill(skill);
}

}  // namespace KeldSea
