// Merchants and the nations' war fleets: they sail to and fro between two ports of their sea, round its
// islands, and rest a while at each end. They touch nothing; the player meets them through his glass.
#pragma once

#include <vector>

#include "core/paths/AStarFindPath.h"
#include "firstmode/sea/NpcFleet.h"

class MecNpcFleet : public NpcFleet {
 public:
  static constexpr float TriggerRadius = 1.2f;
  MecNpcFleet(Shared<NpcFleetData> data, const PortData& home, const PortData& target,
              const AStarFindPath::Grid& land);

  void NpcFleetUpdate() override;

  enum { Resting, Sailing } State = Resting;
  Vector2 OriginalPos;
  std::vector<Vector2> Path, PathStack;  // what is left of the way, the next turn last

 private:
  void StartSleep_();
  void StartMoving_();
  void Moving_();

  float Timer = 0, SleepTime = 0;
};
