#include "ui/fleet/interior/KeldFleetInfoWidget.h"

#include "config/Table.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataCalculator.h"

namespace KeldSea {

static const MadeFrom<KeldFleetInfoWidget> madeKeldFleetInfoWidget{KeldFleetInfoWidget::Res};

KeldFleetInfoWidget* KeldFleetInfoWidget::CreatMe(Object* parent) {
  auto* widget = StagioUtils::CreateObjBinding<KeldFleetInfoWidget>(Res, parent);
  widget->btn_Zoom->SetClick({widget, &KeldFleetInfoWidget::ChangeFold});
  widget->SwitchView();
  return widget;
}

void KeldFleetInfoWidget::ChangeFold() {
  IsUnFold = !IsUnFold;
  SwitchView();
}

void KeldFleetInfoWidget::SwitchView() {
  ts_InfoBoard->SetActive(IsUnFold);
  img_Arrow->SetLocalScale({IsUnFold ? -1.0f : 1.0f, 1});
}

void KeldFleetInfoWidget::ShowRow_(const char* row, const std::string& value, const std::string& gain) {
  Object* line = rows_->Find(row);
  line->Find<Text>("num")->SetText(value);
  line->Find<Text>("add")->SetText(gain);
}

void KeldFleetInfoWidget::ShowShipInfo(const KeldShipData& ship) {
  using Calculator = KeldShipDataCalculator;
  auto gain = [](int add) { return add >= 1 ? Format("+{0}", add) : ""; };
  txt_ShipName->SetText(ship.ShipCfg->Str("name"));
  txt_Level->SetText(Format(LvStr, ship.Level));
  ShowRow_("Sta", ship.EdtAmount.ToString(), gain(Calculator::CalcuShipStaAdd(ship)));
  ShowRow_("Cannon", Format("{0}({1})", Calculator::GetShipCannonAtk(ship), ship.CannonCount),
           gain(Calculator::CalcuShipFatkAdd(ship)));
  ShowRow_("Speed", ToText(ship.Speed), gain(Calculator::CalcuShipSpeedAdd(ship)));
  ShowRow_("Cargo", ToText(ship.CargoAmmount.Max), gain(Calculator::CalcuShipCargoAdd(ship)));
  ShowRow_("Sailor", ship.SailorAmount.ToString(), gain(Calculator::CalcuShipSailorAdd(ship)));
  ShowRow_("Armor", ToText(ship.Ammor), gain(Calculator::CalcuShipAmmorAdd(ship)));
  float steer = Calculator::CalcuShipSteerAdd(ship);
  ShowRow_("Steer", Format("{0:0}", ship.Steer), steer > 0 ? Format("+{0:0}", steer) : "");
  go_LackSailor->SetActive(ship.CheckLackSailor());
}

void KeldFleetInfoWidget::ShowSimpleShipInfo(const KeldShipData& ship) {
  ShowShipInfo(ship);
  txt_Speed->SetText(ToText(KeldShipDataCalculator::CalculatorSpeedMax(ship)));
  go_LackSailor->SetActive(false);
}

}  // namespace KeldSea
