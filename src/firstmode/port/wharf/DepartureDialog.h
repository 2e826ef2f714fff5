// Making ready for sea, in a port as in a village: a full load of food and water, evening the two out, and
// the crew's warnings before the fleet leaves.
#pragma once

#include "firstmode/port/BuildingDialog.h"

class TripWidget;

class DepartureDialog : public BuildingDialog {
 public:
  static constexpr int SupplyPrice = 5, FewDays = 5;
  static constexpr const char *buyFoodsHint = "是否消耗金钱{0}\n补给食物{1}\n补给淡水{2}",
                              *lackGoodsHint = "金币不足，无法购买。";
  static constexpr const char *WaterEmptyTalk = "80231", *FoodEmptyTalk = "80232", *NoneSailorTalk = "80242",
                              *LackFoodsTalk = "80233", *LackSailorTalk = "80229", *LackStateTalk = "80230",
                              *NormalTripTalk = "80228", *AdjustFoodTalk = "25047", *FullFoodTalk = "25048",
                              *AdjustFoodsComplete = "25049";

  // Who may not leave without supplies and has nothing to sell pays what he has left, or his game ends here.
  int GetBuyGold() const;
  void OnBuyFoodsClick();
  void BuyFoods(int golds, int food, int water);
  void OnTripClick();
  void OpenTripPanel();  // a plain question in place of the warnings
  virtual void ExitPort() = 0;

 protected:
  using BuildingDialog::BuildingDialog;
  virtual void Refresh_() = 0;  // the widget that shows the stores
  virtual void OnBought_() {}   // and there is nothing to even out
  virtual bool CanSell_() const { return false; }

 private:
  bool OfferToEvenOut_();
  void OnFullFoodTalkEnd();
  void OnAdjustFoodConfirm();
  static const char* Warning_(int days);
};
