// Puts the world's caravans and war fleets on a map, that of a sea or of the world: with their route, or
// where they lie.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/map/charts/FleetLineView.h"

namespace KeldSea {

class AttackNpcWarFleetData;
class KeldBattleTeamData;
class TradeTeamData;

struct MapFleets {
  using Line = Shared<MapFleetLineBase>;
  template <class Map, class Fleet>
  static Line Show(Map& map, const Shared<Fleet>& fleet);
};

}  // namespace KeldSea
