#include "firstmode/port/wharf/RepairDialog.h"

#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"

int RepairWidget::Cost(int unitPrice) {
  return (MyFleetData().MaxSta - MyFleetData().CurSta) * unitPrice;
}

void RepairWidget::Open_(int unitPrice, SimpleCallback onCancel, SimpleCallback onRepair) {
  unitPrice_ = unitPrice;
  CloseBy_(*btnCancel, std::move(onCancel));
  btnRepair->SetClick(std::move(onRepair));
  Show();
}

void RepairWidget::Show() {
  const FleetData& fleet = MyFleetData();
  const int cost = Cost(unitPrice_);
  txt_Durability->SetText(OutOf_(fleet.CurSta, fleet.MaxSta));
  txt_RepairCost->SetText(ToText(cost));
  btnRepair->SetInteractable(cost != 0 && fleet.Gold >= cost);
}

void RepairDialog::RepairFleet(int unitPrice) {
  FleetData& fleet = MyFleetData();
  const bool isPaid = fleet.UseGold(RepairWidget::Cost(unitPrice)) >= 0;
  UIManager::MessageBox(isPaid ? "修理成功！" : "金币不足", {this, &RepairDialog::Kill});
  if (!isPaid) return;
  fleet.RepairFleet();
  SetGolds();
  ShowShipInfo();
  widget_->Show();
}
