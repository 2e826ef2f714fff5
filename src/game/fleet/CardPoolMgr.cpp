/*
 * Makes pool rewards and puts them into words; a sailor's reward carries his table id, from which
 * ToString looks up name and rarity.
 */
#include "game/fleet/CardPoolMgr.h"

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"

namespace KeldSea {

std::string PoolRewardData::ToString() const {
  if (RewardType == PoolRewardType::RewardType_Prop) return Format("获得道具: {0} x{1}", Id, Count);
  auto& sailor = KeldConfig::KXSailorCfg[Id];
  return Format("获得人物碎片: {0}  品质：{1}  x{2}", sailor.Str("name"), sailor.Str("rare"), Count);
}

PoolRewardData CardPoolMgr::CreatReward_Sailor(int count, const std::string& rare) {
  // A rarity without sailors throws, as there would be nothing to pick from.
  auto ids = KeldConfig::KXSailorRankDic.Get(rare);
  if (ids.empty()) throw ParseError("no sailor of rarity \"" + rare + '"');
  return {PoolRewardType::RewardType_Sailor, Random::Game().OneOf(ids), count};
}

PoolRewardData CardPoolMgr::CreatReward_Prop(int count, const std::string& id) {
  return {PoolRewardType::RewardType_Prop, id, count};
}

}  // namespace KeldSea
