#include "ui/fleet/KeldShipDetailWidget.h"

#include "config/KeldConfig.h"
#include "config/Table.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"
#include "game/state/KeldGameEvent.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<KeldShipDetailWidget> madeKeldShipDetailWidget{KeldShipDetailWidget::Res};

KeldShipDetailWidget* KeldShipDetailWidget::CreatMe(Object* parent, const Ship& ship) {
  auto* card = StagioUtils::CreateObjBinding<KeldShipDetailWidget>(Res, parent);
  card->RefreshShipInfo(ship);
  return card;
}

void KeldShipDetailWidget::RefreshShipInfo(const Ship& ship) {
  using Calculator = KeldShipDataCalculator;
  ShipData = ship;
  const Row& cfg = *ship->ShipCfg;
  txt_Name->SetText(cfg.Str("name"));
  txt_Type->SetText(KeldStrUtils::GetShipTypeString(ship->ID));
  txt_Info->SetText(cfg.Str("info"));
  txt_Sta->SetText(ToText(Calculator::CalculatorStaMax(*ship)));
  txt_Speed->SetText(cfg.Str("speed"));
  txt_Cannon->SetText(cfg.Str("cannon0"));
  txt_Cargo->SetText(ToText(Calculator::CalculatorCargoMax(*ship)));
  txt_Steer->SetText(cfg.Str("steer"));
  txt_Armor->SetText(cfg.Str("armor"));
  txt_Sailor->SetText(ToText(Calculator::CalculatorSailorMax(*ship)));
  txt_Time->SetText(cfg.Str("time") + KeldStrConfig::Day);
  if (ShipIcon) ShipIcon->KillSelf();
  ShipIcon = KeldSelectableShipIcon::CreatMe(iconSpot_.Get());
  ShipIcon->SetShipData(ship);
  ShipIcon->SelectCb = {this, &KeldShipDetailWidget::OnIcon_};
}

void KeldShipDetailWidget::OnIcon_(const Ship& ship) {
  KeldUIManager::HideUI();
  KeldGameEvent::EnterFleetView_Single(ship, &KeldUIManager::ShowUI);
}

}  // namespace KeldSea
