// Whom skills and monsters strike: the living of the other side, in the battle's order, which decides ties.
#pragma once

#include <vector>

#include "battle/sea/units/KeldBattleNpcBase.h"

namespace KeldSea {

class KeldTargets {
 public:
  using Units = std::vector<KeldBattleNpcBase*>;
  static Units Living(ShipFaction faction);  // enemies of that side; nobody once the battle has gone
  static Units Within(ShipFaction faction, Vector2 place, float range);  // up to and with that distance
  static Units Near(ShipFaction faction, Vector2 place, float range);    // nearer than that
  static KeldBattleNpcBase* Nearest(const Units& units,
                                    Vector2 place);  // the first of several; nullptr for nobody
  static bool HasLiving(const KeldBattleNpcBase& unit) { return unit.myTarget && unit.myTarget->IsAlive; }
};

}  // namespace KeldSea
