// The wharf's guard: he repairs, and he opens the dock and decides what a ship that is dropped there may do.
#pragma once

#include "firstmode/port/wharf/RepairDialog.h"

class ShipData;

class FleetManageWeiget : public RepairWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Dock/FleetManagePanel";
  static FleetManageWeiget* CreatMe(Object* father) { return CreateAtSpot<FleetManageWeiget>(father); }
  using RepairWidget::Init;
  void Init(SimpleCallback onCancel, SimpleCallback onDock, SimpleCallback onRepair);
  void Show() override;

 private:
  Child<Button> btnDock{this, "DockButton"};
};

class FleetManageDialog : public RepairDialog {
 public:
  using Ship = Shared<ShipData>;
  static constexpr const char *CannotBackOffShipTalk = "25019", *MaxShipCountTalk = "25078",
                              *HasGoodTalk = "25096";
  FleetManageDialog();

 private:
  void OpenFleetManagePanel();
  void OpenDock();
  static void SetFlagShip(int pos);
  static void OnShipDropEnd(Ship ship, Object* target);
  static void DropOnShip_(const Ship& ship, const Ship& other);
  static void DropOnPlace_(const Ship& ship, int pos);
  static void DropInBag_(const Ship& ship);
  static bool MustStay_(const Ship& leaving);  // in the formation; says why
};
