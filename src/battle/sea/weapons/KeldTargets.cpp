/*
 * Narrows the battle's units down to targets: Living drops the dead, Within and Near filter its
 * list by distance, and Nearest picks one from a list the caller passes in. The lists hold plain
 * pointers that keep no unit alive, so use them at once and do not store them.
 */
#include "battle/sea/weapons/KeldTargets.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldSeaBattleTools.h"

namespace KeldSea {

KeldTargets::Units KeldTargets::Living(ShipFaction faction) {
  Units living;
  if (!KeldBattleMain::Me) return living;
  for (auto& unit : KeldSeaBattleTools::SelectEnemyNpcs(faction))
    if (unit->IsAlive) living.push_back(unit.get());
  return living;
}

KeldTargets::Units KeldTargets::Within(ShipFaction faction, Vector2 place, float range) {
  Units units = Living(faction);
  std::erase_if(units, [&](auto* unit) { return Distance(unit->GetPos(), place) > range; });
  return units;
}

KeldTargets::Units KeldTargets::Near(ShipFaction faction, Vector2 place, float range) {
  Units units = Living(faction);
  std::erase_if(units, [&](auto* unit) { return Distance(unit->GetPos(), place) >= range; });
  return units;
}

KeldBattleNpcBase* KeldTargets::Nearest(const Units& units, Vector2 place) {
  KeldBattleNpcBase* nearest = nullptr;
  float least = 0;
  for (auto* unit : units) {
    float distance = Distance(unit->GetPos(), place);
    // Only a strictly nearer unit takes over: with distances 5, 3, 3 the second one stays.
    if (nearest && distance >= least) continue;
    nearest = unit;
    least = distance;
  }
  return nearest;
}

}  // namespace KeldSea
