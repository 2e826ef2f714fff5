// Fighters do not push each other, so a dozen of both sides may stand on one spot. This spreads out how they
// are seen: each figure is drawn a little beside its place, until friends leave each other room and enemies
// stand face to face. No rule of the battle knows.
#pragma once

#include "battle/land/LandDmgData.h"
#include "battle/land/fighters/LandTargets.h"

namespace KeldSea {

class LandCrowd {
 public:
  // Again and again, since each time they only shuffle a little. The fewer came to this battle, the larger
  // they are seen.
  static void Spread(const LandArmy& fighters, size_t came);

  // How far beside his place he is seen who stands, or shoots, exactly there; and the enemy next to there.
  static Vector2 AsideAt(Vector2 spot);
  static Vector2 AsideOfFoe(Vector2 place, NpcFaction side);
};

}  // namespace KeldSea
