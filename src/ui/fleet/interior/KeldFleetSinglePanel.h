// Around a ship that belongs to no fleet: its figures, and what is said of it.
#pragma once

#include "config/Table.h"
#include "game/fleet/KeldShipData.h"
#include "ui/fleet/interior/InteriorPanel.h"

namespace KeldSea {

class KeldFleetSinglePanel : public InteriorPanel {
 public:
  void Init(const Shared<KeldShipData>& ship) {
    ShipData = ship;
    RefreshShow();
  }
  void RefreshShow() {
    txt_Info->SetText(ShipData->ShipCfg->Str("info"));
    ShipInfo->ShowSimpleShipInfo(*ShipData);
  }

  Shared<KeldShipData> ShipData;

 protected:
  using InteriorPanel::Init;

 private:
  Child<Text> txt_Info{this, "Down/Sheet/Info"};
};

}  // namespace KeldSea
