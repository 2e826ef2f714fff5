// A leader of the enemy. His skill first cools down, and is then cast whenever it can be.
#pragma once

#include "battle/land/fighters/LandLeader.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class LandNpcElite : public LandLeader {
 public:
  LandNpcElite(Shared<LandNpcData> data, const std::string& CapId, const std::string& skill, Vector2 pos,
               bool faceLeft, const Rect& battleRect);
};

}  // namespace KeldSea
