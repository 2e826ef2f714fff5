// The office's chart: the whole world with the sea events that can be played again. A tap on one hands it to
// the game's flow, and entering it closes the chart.
#pragma once

#include "ui/map/charts/KeldMapBase.h"

namespace KeldSea {

class KeldOfficeMap : public KeldMapBase {
 public:
  using KeldMapBase::KeldMapBase;

  void CreatMapView() override;
  void InitMapView() override {}  // it has no sea to show
  void OnClickOfficeEvent(const Event& eventData) override;
};

}  // namespace KeldSea
