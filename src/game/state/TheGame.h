// Short ways to what most rules begin with. Each throws while no game is running.
#pragma once

#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

inline KeldPlayerGameData& Game() {
  return *KeldPlayerGameData::Me;
}
inline KeldWorldData& World() {
  return *KeldWorldData::me;
}
inline ExploreFleetData& MyFleet() {
  return *Game().FleetData;
}
inline GachaMgr& Gacha() {
  return *Game().Gacha;
}

}  // namespace KeldSea
