// Puts the world's caravans and war fleets on a map, that of a sea or of the world: with their route, or
// where they lie.
#pragma once

#include <memory>

#include "ui/map/charts/FleetLineView.h"

namespace KeldSea {

class AttackNpcWarFleetData;
class KeldBattleTeamData;
class TradeTeamData;

struct MapFleets {
  using Line = std::shared_ptr<MapFleetLineBase>;
  template <class Map, class Fleet>
  static Line Show(Map& map, const std::shared_ptr<Fleet>& fleet);
};

}  // namespace KeldSea
