/*
 * Pays out one fallen nation per call, the first in list order whose reward is due, then shows the
 * materials given.
 */
#include "game/faction/KeldFactinOperation.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "game/faction/FactionManager.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

const std::vector<std::string> KeldFactinOperation::RewardFactions = {
    KeldConfig::NationPirate, KeldConfig::NationBlack, KeldConfig::NationFish};

bool KeldFactinOperation::CheckFactionLossReward(SimpleCallback callback) {
  auto& factions = *FactionManager::me;
  auto lost = std::find_if(RewardFactions.begin(), RewardFactions.end(),
                           [&](auto& id) { return factions.CheckLossFactionReward(id); });
  if (lost == RewardFactions.end()) return false;
  factions.GainFactionReward(*lost);
  auto& row = KeldConfig::KXFactionCfg[*lost];
  auto mats = KeldGameUtils::GetMatsDic(row.Str("drop"));
  KeldGameUtils::GetMats(mats, false);
  // A panel that didn't open can't call back on closing, so the callback runs at once and the
  // caller's flow goes on.
  if (!ShowReward(row.Str("lossinfo"), mats, callback, "taken")) callback();
  return true;
}

}  // namespace KeldSea
