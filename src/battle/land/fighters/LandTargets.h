// An army as its enemies see it for one step: who stands where, from left to right. The nearest one is found
// by looking to both sides until nobody further out can be nearer, so a search meets a few and not all.
#pragma once

#include <vector>

#include "engine/base/Vector2.h"

namespace KeldSea {

class LandNpcBase;

// The battle keeps every fighter, dead ones too, as long as its scene stands; all others only point at them.
using LandArmy = std::vector<LandNpcBase*>;

struct TargetStruct {
  static constexpr float Nowhere = 9999;

  LandNpcBase* npc = nullptr;
  float dis = Nowhere;
};

class LandTargets {
 public:
  explicit LandTargets(const LandArmy& army);

  // Who has died since does not count.
  TargetStruct NearestSoldier(Vector2 from) const { return Nearest_(soldiers_, from); }
  TargetStruct NearestLeader(Vector2 from) const { return Nearest_(leaders_, from); }

 private:
  struct Place {
    Vector2 pos;
    LandNpcBase* npc;
  };
  static TargetStruct Nearest_(const std::vector<Place>& places, Vector2 from);

  std::vector<Place> soldiers_, leaders_;
};

}  // namespace KeldSea
