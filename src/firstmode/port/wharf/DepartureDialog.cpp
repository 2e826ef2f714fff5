#include "firstmode/port/wharf/DepartureDialog.h"

#include <algorithm>

#include "core/tLog.h"
#include "firstmode/port/wharf/SupplyWidgets.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"

int DepartureDialog::GetBuyGold() const {
  const FleetData& fleet = MyFleetData();
  const int price = fleet.GetEmptyFoodCount() * SupplyPrice;
  const bool mayLeave = FleetCalculator::CalculateMaxShippingDay() > 0;
  return mayLeave || CanSell_() ? price : std::min(price, fleet.Gold);
}

void DepartureDialog::OnBuyFoodsClick() {
  const int room = MyFleetData().GetEmptyFoodCount(), water = room / 2, food = room - water;
  if (room <= 0) return Interrupt_(Talk(FullFoodTalk), {this, &DepartureDialog::OnFullFoodTalkEnd});
  UIManager::MessageBoxChoice(Format(buyFoodsHint, GetBuyGold(), food, water),
                              {this, &DepartureDialog::BuyFoods, GetBuyGold(), food, water});
}

void DepartureDialog::BuyFoods(int golds, int food, int water) {
  tLog::Log("买水和食物");
  FleetData& fleet = MyFleetData();
  if (fleet.Gold < golds) return void(UIManager::MessageBox(lackGoodsHint));
  if (!fleet.LoadFoodWater(food, water))
    return tLog::LogError(Format("food:{0} - water:{1}-{2}", food, water, fleet.FoodSupAmount));
  fleet.UseGold(golds);
  ShowShipInfo();
  SetGolds();
  Refresh_();
  if (!OfferToEvenOut_()) OnBought_();
}

void DepartureDialog::OnFullFoodTalkEnd() {
  Refresh_();
  OfferToEvenOut_();
}

bool DepartureDialog::OfferToEvenOut_() {
  const int moreFood = MyFleetData().FoodAmount - MyFleetData().WaterAmount;
  if (std::abs(moreFood) <= 1) return false;
  Ask_(Talk(AdjustFoodTalk, moreFood < 0 ? Texts{"水", "食物"} : Texts{"食物", "水"}),
       {this, &DepartureDialog::OnAdjustFoodConfirm});
  return true;
}

void DepartureDialog::OnAdjustFoodConfirm() {
  MyFleetData().AdjustFood();
  ShowShipInfo();
  Refresh_();
  Interrupt_(Talk(AdjustFoodsComplete));
}

void DepartureDialog::OnTripClick() {
  const FleetData& fleet = MyFleetData();
  if (fleet.WaterAmount == 0) return Interrupt_(Talk(WaterEmptyTalk));
  if (fleet.FoodAmount == 0) return Interrupt_(Talk(FoodEmptyTalk));
  if (fleet.CurSailorNum == 0) return Interrupt_(Talk(NoneSailorTalk));
  const int days = FleetCalculator::CalculateMaxShippingDay();
  Ask_(Talk(Warning_(days), {ToText(days)}), {this, &DepartureDialog::ExitPort});
}

const char* DepartureDialog::Warning_(int days) {
  const FleetData& fleet = MyFleetData();
  auto isShortHanded = [](auto& ship) {
    return ship->CurSailorNum < FleetCalculator::GetShipNecessarySailorC(*ship);
  };
  if (days <= FewDays) return LackFoodsTalk;
  if (std::ranges::any_of(fleet.ShipFlags, isShortHanded)) return LackSailorTalk;
  return fleet.CurSta < fleet.MaxSta ? LackStateTalk : NormalTripTalk;
}

void DepartureDialog::OpenTripPanel() {
  tLog::Log("点击出航 ");
  auto* widget = TripWidget::CreatMe(GetChatWidgetSpot());
  widget->Init({this, &DepartureDialog::ExitPort});
  widget->Show(FleetCalculator::CalculateMaxShippingDay());
}
