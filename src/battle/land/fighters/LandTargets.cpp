/*
 * Sorts an army's living fighters by x, soldiers and leaders apart, then answers a search with a
 * binary search and a walk outward from the asker's place. Positions are those of the moment of
 * building, while life is asked for anew.
 */
#include "battle/land/fighters/LandTargets.h"

#include <algorithm>

#include "battle/land/fighters/LandNpcBase.h"

namespace KeldSea {

LandTargets::LandTargets(const LandArmy& army) {
  for (LandNpcBase* npc : army)
    if (npc->IsAlive)
      (npc->NpcClass == LandNpcClass::leader ? leaders_ : soldiers_).push_back({npc->GetPos(), npc});
  for (auto* places : {&soldiers_, &leaders_})
    std::stable_sort(places->begin(), places->end(), [](auto& a, auto& b) { return a.pos.x < b.pos.x; });
}

TargetStruct LandTargets::Nearest_(const std::vector<Place>& places, Vector2 from) {
  // With nobody found, npc stays null and dis stays 9999.
  TargetStruct nearest;
  auto lookAt = [&](const Place& place) {
    // The gap in x is never more than the full distance, so it can end this side: with a best of
    // 2, a place 2.5 away in x stops it, and those beyond lie no nearer.
    if (std::abs(place.pos.x - from.x) >= nearest.dis) return false;
    float dis = Distance(place.pos, from);
    if (dis < nearest.dis && place.npc->IsAlive) nearest = {place.npc, dis};
    return true;
  };
  auto right =
      std::partition_point(places.begin(), places.end(), [=](auto& place) { return place.pos.x < from.x; });
  auto left = std::make_reverse_iterator(right);
  for (bool goesOn = true; goesOn;) {
    goesOn = false;
    if (right != places.end() && lookAt(*right)) ++right, goesOn = true;
    if (left != places.rend() && lookAt(*left)) ++left, goesOn = true;
  }
  return nearest;
}

}  // namespace KeldSea
