// Lightning between two objects of the sea battle, which can flash red; and the trail of a ship at full
// speed.
#pragma once

#include "core/views/ChainLighting.h"
#include "core/views/FastMoveTail.h"

namespace KeldSea {

class KeldBattleShip;

class KeldChainLighting : public ChainLighting {
 public:
  static constexpr const char* RedLighting = "ChainLightingRed";
  static KeldChainLighting* CreatMe(Object* start, Object* end);
  void PlayRed();
};

class KeldFastMoveTail : public FastMoveTail {
 public:
  static KeldFastMoveTail* CreatMe(KeldBattleShip* host, Object* parent);
};

}  // namespace KeldSea
