// Mending the whole fleet for gold, all or nothing, as the wharf's guard and a village's boatman do it.
#pragma once

#include "firstmode/port/BuildingDialog.h"
#include "firstmode/port/ChatWidget.h"

// The fleet's durability and what its repair costs.
class RepairWidget : public ChatWidget {
 public:
  static int Cost(int unitPrice);
  virtual void Show();

 protected:
  void Open_(int unitPrice, SimpleCallback onCancel, SimpleCallback onRepair);

  Child<Button> btnRepair{this, "ShipRepairButton"};
  int unitPrice_ = 0;

 private:
  Child<Text> txt_Durability{this, "InfoBG/DurabilityData"}, txt_RepairCost{this, "InfoBG/RepairCostData"};
  Child<Button> btnCancel{this, "CancelButton"};
};

class RepairDialog : public BuildingDialog {
 protected:
  using BuildingDialog::BuildingDialog;
  void RepairFleet(int unitPrice);  // the dialog ends when its message is confirmed

  Ref<RepairWidget> widget_;
};
