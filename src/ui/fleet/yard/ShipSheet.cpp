#include "ui/fleet/yard/ShipSheet.h"

#include "config/Table.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "ui/fleet/KeldCommonShipIcon.h"

namespace KeldSea {

void ShipSheet::Init() {
  ShipIcon = KeldCommonShipIcon::CreatMe(iconSpot_.Get());
}

void ShipSheet::SetData(const Shared<KeldShipData>& ship) {
  using Calculator = KeldShipDataCalculator;
  ShipData = ship;
  ShipIcon->RefreshData(ship);
  const Row& cfg = *ship->ShipCfg;
  introText->SetText(cfg.Str("info"));
  etaText->SetText(ToText(Calculator::CalculatorStaMax(*ship)));
  sailorText->SetText(ToText(Calculator::CalculatorSailorMax(*ship)));
  cargoText->SetText(ToText(Calculator::CalculatorCargoMax(*ship)));
  speedText->SetText(ToText(Calculator::CalculatorSpeedMax(*ship)));
  cannonText->SetText(cfg.Str("cannon0") + "门");
  armorText->SetText(cfg.Str("armor"));
  slotText->SetText(cfg.Str("DeckSlot"));
  armorSlotText->SetText(cfg.Str("ArmSlot"));
}

}  // namespace KeldSea
