// Any land battle of the tables without the story that leads there, fought by the party that a player may
// well have by then. For the quick start, and for trying the enemies' numbers.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Callback.h"

namespace KeldSea {

class LandTrial {
 public:
  std::string BattleId, ExploreType;  // the latter is empty for the battle of a task
  int Level = 1;                      // of both sides; at first that of its step, or of its task
  int Teams = 1;                      // as many as the tables expect of the player
  bool IsBoss = false;

  explicit LandTrial(const std::string& battleId);  // throws when no table has it

  // The captains join the fleet, each with a ship and a full team, at this level and with the grades it
  // allows. Without names, they are those whom the story brings.
  void Muster(std::vector<std::string> captains = {}) const;
  // When its result is closed, the fleet pays for the fallen and the scene before it comes back.
  void Enter() const;
};

}  // namespace KeldSea
