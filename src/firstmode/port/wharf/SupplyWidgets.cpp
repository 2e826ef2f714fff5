#include "firstmode/port/wharf/SupplyWidgets.h"

#include <algorithm>

#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<TripInfoWidget> madeTripInfoWidget{TripInfoWidget::ResPath};
static const MadeFrom<SupplyWidget> madeSupplyWidget{SupplyWidget::ResPath};
static const MadeFrom<TripWidget> madeTripWidget{TripWidget::ResPath};

std::string FullStoreDays(int capacity) {
  return Format("{0}天", FleetCalculator::CalculateMaxShippingDay(capacity / 2, capacity - capacity / 2));
}

void TripInfoWidget::Init(SimpleCallback onCancel, SimpleCallback onSupply, SimpleCallback onBuy,
                          SimpleCallback onTrip) {
  CloseBy_(*btnCancel, std::move(onCancel));
  btnSupply->SetClick(std::move(onSupply));
  btnBuySupply->SetClick(std::move(onBuy));
  btnTrip->SetClick(std::move(onTrip));
  Show();
}

void TripInfoWidget::Show() {
  const FleetData& fleet = MyFleetData();
  txt_Endurance->SetText(OutOf_(fleet.CurSta, fleet.MaxSta));
  txt_SailorNum->SetText(OutOf_(fleet.CurSailorNum, fleet.MaxSailorNum));
  txt_WaterC->SetText(OutOf_(fleet.WaterAmount, fleet.FoodSupAmount));
  txt_FoodsC->SetText(OutOf_(fleet.FoodAmount, fleet.FoodSupAmount));
  txt_SupplyC->SetText(OutOf_(fleet.FoodAmount + fleet.WaterAmount, fleet.FoodSupAmount));
  txt_SupplyPercent->SetText(Format("{0}%", fleet.FoodSupRat * 100));
}

void SupplyWidget::Init(SimpleCallback_Int onConfirm) {
  btnAdd->SetClick({this, &SupplyWidget::Add});
  btnReduce->SetClick({this, &SupplyWidget::Reduce});
  btnConfirm->SetClick({this, [this, onConfirm] { onConfirm(proportion); }});
  CloseBy_(*btnCancel);
  Show();
}

void SupplyWidget::Show() {
  const FleetData& fleet = MyFleetData();
  txt_Water->SetText(ToText(fleet.WaterAmount));
  txt_Food->SetText(ToText(fleet.FoodAmount));
  txt_SupplyC->SetText(ToText(fleet.FoodSupAmount));
  txt_WarehouseC->SetText(ToText(fleet.GetGoodsSupAmount()));
  Choose_(CutToInt(fleet.FoodSupRat * 4));
}

void SupplyWidget::Choose_(int quarters) {
  const FleetData& fleet = MyFleetData();
  proportion = std::clamp(quarters, minProp, maxProp);
  const float share = static_cast<float>(proportion) * 0.25f;
  btnConfirm->SetInteractable(share != fleet.FoodSupRat);
  img_Proportion->SetFill(share);
  txt_Proportion->SetText(Format("{0}%", proportion * 25));
  txt_TripDays->SetText(FullStoreDays(CutToInt(share * static_cast<float>(fleet.TotalCargoAmount))));
}

void TripWidget::Init(SimpleCallback onConfirm) {
  CloseBy_(*btnConfirm, std::move(onConfirm));
  CloseBy_(*btnCancel);
}
