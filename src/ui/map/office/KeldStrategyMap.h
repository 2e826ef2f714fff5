// The map for finding one's way, opened at once on the picture of the whole world, however little of it has
// been seen.
#pragma once

#include "ui/map/charts/KeldExploreMap.h"
#include "ui/map/charts/KeldMapView.h"

namespace KeldSea {

class KeldStrategyMap : public KeldExploreMap {
 public:
  using KeldExploreMap::KeldExploreMap;
  void InitMapView() override { MapView->InitMap(KeldMapUIState::WorldMap, ""); }
};

}  // namespace KeldSea
