// What the tables say about explorations ashore: how hard they are, how many teams the enemy has, what an
// event is.
#pragma once

#include <string>
#include <vector>

#include "config/KeldConfig.h"

class Row;

namespace KeldSea {

class LandExploreTools {
 public:
  using Id = const std::string&;

  static std::string GetMapDiff(Id mapId);   // the enemy's level behind villages
  static std::string GetPortDiff(Id mapId);  // and in the ruins of ports
  static std::string GetVillageExploreTeamCount(Id portId);
  static std::string GetPortExploreTeamCount(Id portId);
  // What is said before a landing: both of these, and the level that its captains should have.
  static std::vector<std::string> GetAdvice(Id teams, Id enemyLevel);

  static const Row& GetEvent(Id exploreType, Id eventId);
  static bool IsFight(Id etype) { return etype == KeldConfig::EventBattle || etype == KeldConfig::EventBoss; }
};

}  // namespace KeldSea
