#include "firstmode/port/wharf/FleetManageDialog.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/wharf/WharfPanel.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<FleetManageWeiget> madeFleetManageWeiget{FleetManageWeiget::ResPath};

void FleetManageWeiget::Init(SimpleCallback onCancel, SimpleCallback onDock, SimpleCallback onRepair) {
  btnDock->SetClick(std::move(onDock));
  Open_(GameConfig::RepairPrice, std::move(onCancel), std::move(onRepair));
}

void FleetManageWeiget::Show() {
  RepairWidget::Show();
  const std::string label = "舰队修理";
  const bool isTooDear = MyFleetData().Gold < Cost(unitPrice_);
  btnRepair->SetLabel(isTooDear ? GameUtils::GetColorStr(label, GameConfig::LackGoldCol) : label);
}

FleetManageDialog::FleetManageDialog() : RepairDialog("官兵", "1102") {
  MyFleetData().CheckShipDic();
  Say_(OneLine("nchat89"), {this, &FleetManageDialog::OpenFleetManagePanel});
}

void FleetManageDialog::OpenFleetManagePanel() {
  auto* widget = FleetManageWeiget::CreatMe(GetChatWidgetSpot());
  widget->Init({this, &FleetManageDialog::Kill}, {this, &FleetManageDialog::OpenDock},
               {this, &FleetManageDialog::RepairFleet, GameConfig::RepairPrice});
  widget_ = widget;
}

void FleetManageDialog::OpenDock() {
  tLog::Log("打开船坞界面");
  auto* dock = UIManager::CreatePanel<WharfPanel>(Global::portMain->portUI->GetUIRootTransform());
  if (!dock) return;
  dock->Init({this, &FleetManageDialog::Kill});
  dock->ShipDropEndCallBack = &OnShipDropEnd;
  dock->SetFlagShip = &SetFlagShip;
  Hide();
}

void FleetManageDialog::SetFlagShip(int pos) {
  if (MyFleetData().ShipDataDic.Has(pos)) MyFleetData().SetFlagShip(pos);
  ShowShipInfo();
}

void FleetManageDialog::OnShipDropEnd(Ship ship, Object* target) {
  if (auto* card = target->GetAbove<WharfShipWidget>())
    DropOnShip_(ship, card->Ship);
  else if (auto* slot = target->GetAbove<ShipSlotWidget>())
    DropOnPlace_(ship, slot->PosIndex);
  else if (target->GetAbove<BagShipSlotWidget>())
    DropInBag_(ship);
  ShowShipInfo();
}

bool FleetManageDialog::MustStay_(const Ship& leaving) {
  const FleetData& fleet = MyFleetData();
  const bool hasGoods = fleet.GetGoodsAmount() > 0;
  if (!hasGoods && leaving != fleet.GetFlagShipData()) return false;
  QuestDialog::CreateMe(hasGoods ? HasGoodTalk : CannotBackOffShipTalk, true, {});
  return true;
}

void FleetManageDialog::DropOnShip_(const Ship& ship, const Ship& other) {
  FleetData& fleet = MyFleetData();
  const bool sails = fleet.IsShipOnFormation(ship);
  if (ship == other || (sails != fleet.IsShipOnFormation(other) && MustStay_(sails ? ship : other))) return;
  fleet.ExchangeShipFormation(ship, other);
}

void FleetManageDialog::DropOnPlace_(const Ship& ship, int pos) {
  FleetData& fleet = MyFleetData();
  if (Ship holder = fleet.ShipDataDic.Get(pos)) return DropOnShip_(ship, holder);
  if (fleet.IsShipOnFormation(ship) || CountOf(fleet.ShipFlags) < fleet.GetMaxShipCount())
    return fleet.SetShipFormation(ship, pos);
  QuestDialog::CreateMe(MaxShipCountTalk, true, {});
}

void FleetManageDialog::DropInBag_(const Ship& ship) {
  FleetData& fleet = MyFleetData();
  if (!fleet.IsShipOnFormation(ship) || MustStay_(ship)) return;
  if (!fleet.IsShipBagFull()) return fleet.ShipBackOfFormation(ship);
  tLog::Log("背包已满，不允许下阵");
  UIManager::MessageBox("船坞已满，无法添加船只");
}
