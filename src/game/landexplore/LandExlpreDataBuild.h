// Lays out an exploration from the tables: which events, on which slots, with what loot and against whom.
// Everything is drawn here, so trying again meets the same.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"

namespace KeldSea {

class LandExploreData;

class LandExlpreDataBuild {
 public:
  using Data = Shared<LandExploreData>;
  using Id = const std::string&;
  using Ids = std::vector<std::string>;

  // Behind the village or port that is being explored; diff names its battles. None when no map fits.
  static Data BuildExploreData(Id exploreType, Id diff);
  // On the island of a sea event; sid is its row in that event's table.
  static Data BuildExploreData(Id exploreType, Id eventId, Id sid);

  // The twenty slots. No two events stand side by side; one that finds no room is left out.
  static Ids GiveEvents(const Ids& events, Id boss);
};

}  // namespace KeldSea
