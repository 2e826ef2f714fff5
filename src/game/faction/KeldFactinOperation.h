// After a won port battle: the reward for a nation that has lost everything, once for each.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Dic.h"

namespace KeldSea {

class KeldFactinOperation {
 public:
  static const std::vector<std::string> RewardFactions;

  // Opens PortBattleRewardPanel with a text, the materials, and what follows when it closes; false when it
  // can't.
  // `ending` names the picture of how it was won.
  static bool ShowReward(const std::string& info, const Dic<std::string, int>& mats, SimpleCallback closed,
                         const std::string& ending);

  // False when there is nothing to give; else the callback runs when the reward panel closes.
  static bool CheckFactionLossReward(SimpleCallback callback);
};

}  // namespace KeldSea
