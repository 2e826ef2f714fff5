#include "game/landexplore/LandExploreTools.h"

#include "config/KeldConfig.h"

namespace KeldSea {

std::string LandExploreTools::GetMapDiff(Id mapId) {
  return KeldConfig::KXDiffCfg[mapId].Str("landlv");
}

std::string LandExploreTools::GetPortDiff(Id mapId) {
  return KeldConfig::KXDiffCfg[mapId].Str("elitlv");
}

std::string LandExploreTools::GetVillageExploreTeamCount(Id portId) {
  return KeldConfig::KXPortCfg[portId].Str("landclass").substr(0, 1);
}

std::string LandExploreTools::GetPortExploreTeamCount(Id portId) {
  return KeldConfig::KXPortCfg[portId].Str("eliteland").substr(0, 1);
}

const Row& LandExploreTools::GetEvent(Id exploreType, Id eventId) {
  return KeldConfig::KXLandEventsCfg[exploreType][eventId];
}

}  // namespace KeldSea
