// A nation's merchants: they sail between two ports of the sea, around the islands, and rest at each end.
#pragma once

#include <vector>

#include "engine/base/Shared.h"
#include "game/sea/scene/KeldNpcFleet.h"

namespace KeldSea {

class KeldNpcTradeFleet : public KeldNpcFleet {
 public:
  static constexpr float TriggerRadius = 1.2f, MySpeed = 6;
  enum { Resting = 0, Moving = 1 };

  // From port to port; the approach points are where its way around the islands begins and ends.
  static Shared<KeldNpcTradeFleet> CreateMe(Vector2 start, Vector2 target, Vector2 startDir,
                                            Vector2 targetDir, Shared<KeldNpcFleetData> data);
  using KeldNpcFleet::KeldNpcFleet;

  Vector2 OriginalPos, TargetPos;
  int State = Resting;
  std::vector<Vector2> Path, PathStack;  // the stack's last point is the next to reach
  float Timer = 0, SleepTime = 0;

  void NpcFleetUpdate() override;

 private:
  void FindWay_(Vector2 start, Vector2 startDir, Vector2 targetDir);
  void StartSleep_();
  void StartMoving_();
};

}  // namespace KeldSea
