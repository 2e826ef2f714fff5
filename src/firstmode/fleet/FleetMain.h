// Runs the first mode's look into the ships: the ship that is cut open, and the screen around it. It also
// knows where each sailor serves, and so every change of place goes through it.
#pragma once

#include <string>

#include "core/scenes/FleetScene.h"
#include "firstmode/fleet/ShipBodyView.h"

class FleetUI;

class FleetMain : public FleetMainBase {
 public:
  FleetMain();
  ~FleetMain() override;
  void Open();
  void InitData();
  void MainUpdate() override { FleetView->ViewUpdate(); }
  void OnDestroy() override;

  // He leaves the cabin that he had, and whoever was in this one is left without.
  void PutSailor(const std::string& sailor, const Shared<CabinData>& cabin, const Shared<ShipData>& ship);
  void TakeOutSailor(std::string sailor);  // nothing happens to one who has no cabin

  Shared<ShipBodyView> FleetView;
  Shared<FleetUI> fleetUI;
  Dic<std::string, Shared<CabinData>> SailorCabinMap;
  Dic<std::string, int> SailorShipMap;  // the index in the fleet's ShipFlags

 private:
  void Forget_(const std::string& sailor);
};
