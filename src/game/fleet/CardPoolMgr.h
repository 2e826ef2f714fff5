// Rewards from a pool: fragments of a random sailor of a rarity, or a number of some item. Nothing draws
// from one yet.
#pragma once

#include <string>

namespace KeldSea {

enum class PoolRewardType { RewardType_Sailor = 0, RewardType_Prop = 1 };

struct PoolRewardData {
  PoolRewardType RewardType;
  std::string Id;
  int Count = 0;

  std::string ToString() const;
};

class CardPoolMgr {
 public:
  static PoolRewardData CreatReward_Sailor(int count, const std::string& rare);
  static PoolRewardData CreatReward_Prop(int count, const std::string& id);
};

}  // namespace KeldSea
