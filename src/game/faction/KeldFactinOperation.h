// After a won port battle: the reward for a nation that has lost everything, once for each.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Callback.h"

namespace KeldSea {

class KeldFactinOperation {
 public:
  static const std::vector<std::string> RewardFactions;

  // False when there is nothing to give; else the callback runs when the reward panel closes.
  static bool CheckFactionLossReward(SimpleCallback callback);
};

}  // namespace KeldSea
