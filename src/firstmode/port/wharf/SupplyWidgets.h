// What the wharf's keeper shows of the player's fleet before it sails.
#pragma once

#include "firstmode/port/ChatWidget.h"

// Durability, crew and stores, with the ways to change them and to leave.
class TripInfoWidget : public ChatWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Dock/DepartureInfoPanel";
  static TripInfoWidget* CreatMe(Object* father) { return CreateAtSpot<TripInfoWidget>(father); }
  using ChatWidget::Init;
  void Init(SimpleCallback onCancel, SimpleCallback onSupply, SimpleCallback onBuy, SimpleCallback onTrip);
  void Show();

 private:
  Child<Text> txt_Endurance{this, "MessageArea/EnduranceData"},
      txt_SailorNum{this, "MessageArea/SailorNumData"}, txt_WaterC{this, "MessageArea/WaterData"},
      txt_FoodsC{this, "MessageArea/FoodData"}, txt_SupplyC{this, "MessageArea/SupplyCapacityData"},
      txt_SupplyPercent{this, "MessageArea/SupplyRatioData"};
  Child<Button> btnCancel{this, "CancelButton"}, btnSupply{this, "SuppliesManageBtn"},
      btnTrip{this, "SetSailBtn"}, btnBuySupply{this, "PurchaseSuppliesBtn"};
};

// How many quarters of the hold are for food and water, and how long those would last.
class SupplyWidget : public ChatWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Dock/SuppliesManagePanel";
  static constexpr int minProp = 1, maxProp = 4;
  static SupplyWidget* CreatMe(Object* father) { return CreateAtSpot<SupplyWidget>(father); }
  using ChatWidget::Init;
  void Init(SimpleCallback_Int onConfirm);
  void Show();  // drops a choice that was not confirmed
  void Add() { Choose_(proportion + 1); }
  void Reduce() { Choose_(proportion - 1); }

 private:
  void Choose_(int quarters);

  Child<Text> txt_Water{this, "MessageArea/WaterData"}, txt_Food{this, "MessageArea/FoodData"},
      txt_SupplyC{this, "MessageArea/SupplyCapacityData"},
      txt_WarehouseC{this, "MessageArea/WarehouseCapacityData"},
      txt_TripDays{this, "WarehouseAllocationArea/SailingDaysData"},
      txt_Proportion{this, "WarehouseAllocationArea/SupplyRatioData"};
  Child<Image> img_Proportion{this, "WarehouseAllocationArea/SupplyRatioScrollBar"};
  Child<Button> btnAdd{this, "WarehouseAllocationArea/AddButton"},
      btnReduce{this, "WarehouseAllocationArea/SubtractButton"}, btnConfirm{this, "OKButton"},
      btnCancel{this, "CancelButton"};
  int proportion = minProp;
};

// Asks whether to sail.
class TripWidget : public ChatWidget {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Panel/Dock/SetSailPanel",
                              *tripHint = "舰队出海后可以航行<color=white>{0}</color>天\n确定要出航吗？";
  static TripWidget* CreatMe(Object* father) { return CreateAtSpot<TripWidget>(father); }
  using ChatWidget::Init;
  void Init(SimpleCallback onConfirm);
  void Show(int shippingDays) { txt_Info->SetText(Format(tripHint, shippingDays)); }

 private:
  Child<Text> txt_Info{this, "InfoBG/Normal"};
  Child<Button> btnConfirm{this, "OKButton"}, btnCancel{this, "CancelButton"};
};

// "12天": so long a full store of that size lasts.
std::string FullStoreDays(int capacity);
