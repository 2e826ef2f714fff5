// The wharf's keeper. Beside supplies and departure he shares out the hold between supplies and goods, and he
// keeps back a fleet whose ships cannot sail or whose story is not done here.
#pragma once

#include "firstmode/port/wharf/DepartureDialog.h"
#include "firstmode/port/wharf/SupplyWidgets.h"
#include "firstmode/records/WorldData.h"

class SupplyDialog : public DepartureDialog {
 public:
  static constexpr const char *ToMuchGoodsHint = "货物太多！\n请先前往市场出售后再分配补给比例。",
                              *ThrowAwayHint = "调整补给比例将会丢弃\n 所有食物和淡水 \n是否继续？";
  static constexpr const char *FlagShipStateEmpty = "25054", *FlagShipSailorEmpty = "80218";

  SupplyDialog();
  void ExitPort() override;
  void ThrowAwayFoods(int quarters);

 private:
  void OpenTripInfoPanel();
  void OpenSupplyPanel();
  void OnSupplyClick(int quarters);
  void UpdateProportion(float target);
  void Refresh_() override { tripInfowidget->Show(); }
  bool CanSell_() const override;
  void OnBought_() override { Say_(OneLine("nchat86")); }

  Ref<TripInfoWidget> tripInfowidget;
  Ref<SupplyWidget> supplyWeidget;
};
