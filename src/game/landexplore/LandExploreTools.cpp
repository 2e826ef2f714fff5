/*
 * Looks up difficulty, team counts and events in the config tables and works out the advice given
 * before a landing.
 */
#include "game/landexplore/LandExploreTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"

namespace KeldSea {

std::string LandExploreTools::GetMapDiff(Id mapId) {
  return KeldConfig::KXDiffCfg[mapId].Str("landlv");
}

std::string LandExploreTools::GetPortDiff(Id mapId) {
  return KeldConfig::KXDiffCfg[mapId].Str("elitlv");
}

// Just the first character of the field is used, so the count must be a single digit there. An
// empty field gives an empty text.
std::string LandExploreTools::GetVillageExploreTeamCount(Id portId) {
  return KeldConfig::KXPortCfg[portId].Str("landclass").substr(0, 1);
}

std::string LandExploreTools::GetPortExploreTeamCount(Id portId) {
  return KeldConfig::KXPortCfg[portId].Str("eliteland").substr(0, 1);
}

std::vector<std::string> LandExploreTools::GetAdvice(Id teams, Id enemyLevel) {
  // One level is added per enemy team: level 10 with 3 teams advises 13, unless SailorMaxLv is
  // lower.
  const int level = ParseInt(enemyLevel) + ParseInt(teams);
  return {teams, enemyLevel, ToText(std::min(level, KeldConfig::SailorMaxLv))};
}

const Row& LandExploreTools::GetEvent(Id exploreType, Id eventId) {
  return KeldConfig::KXLandEventsCfg[exploreType][eventId];
}

}  // namespace KeldSea
