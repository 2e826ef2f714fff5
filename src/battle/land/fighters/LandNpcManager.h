// Makes the fighters of a land battle, with the values of their level. They stand idle, as friends without
// rank; the battle says what else they are.
#pragma once

#include <string>

#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class LandNpcBase;

class LandNpcManager {
 public:
  using Npc = Shared<LandNpcBase>;
  using Text = const std::string&;

  static Npc CreateCaptain(Text CapId, Vector2 pos, bool isFaceLeft, const Rect& battleRect);
  static Npc CreateElite(Text eliteId, Text skill, int lv, Vector2 pos, bool isFaceLeft,
                         const Rect& battleRect);
  // None, and an error line, for an id without a class. Monsters do not care who leads them.
  static Npc CreateTroop(Text capId, Text troopId, int lv, Vector2 pos, bool isFaceLeft,
                         const Rect& battleRect);

  // The template of a troop's figure, as LandRoleView takes it; empty when there is none.
  static std::string GetTroopRes(Text troopId);
};

}  // namespace KeldSea
