// The editor of the exploring fleet, in port only.
#pragma once

#include "engine/base/Shared.h"
#include "ui/fleet/FleetEditorPanel.h"

namespace KeldSea {

class ExploreFleetData;

class ExploreFleetMgrPanel : public FleetEditorPanel {
 public:
  void InitInPort(const Shared<ExploreFleetData>& fleet);
  void InitNotInPort(const Shared<ExploreFleetData>& fleet);  // it will not be shown
  void RefreshShow();

  Shared<ExploreFleetData> FleetData;

 protected:
  const char* ShipType_() const override { return "0"; }
  Ships FleetShips_() const override;
  std::vector<int> FleetKeys_() const override;
  int MaxShips_() const override;
  Ship FlagShip_() const override;
  void SetFlagShip_(int shipKey) override;
  Dic<int, int> Formation_() const override;
  int FlagShipPos_() const override;
  void SetFormation_(int flagship, const Dic<int, int>& positions) override;
  int StockSailor_() const override;
  void SetStockSailor_(int count) override;
  bool IsCapFull_() const override;
  bool RecoverCounts_() const override { return false; }
  void Join_(int shipKey) override;
  bool CanLeave_(const Ship& ship) override;
  void Leave_(int shipKey) override;
  void EnterView_(SimpleCallback quit) override;
};

}  // namespace KeldSea
