#include "firstmode/port/wharf/SupplyDialog.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/tLog.h"
#include "firstmode/port/PortBuildBase.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/wharf/RepairDialog.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "ui/framework/UIManager.h"

// With nothing but a wreck, too little gold to mend it and nothing to sell, the player could never leave.
static bool IsStranded() {
  const FleetData& fleet = MyFleetData();
  return fleet.CurSta == 0 && fleet.Gold < RepairWidget::Cost(GameConfig::RepairPrice) &&
         fleet.GetGoodsAmount() == 0 && fleet.ShipsBag.empty();
}

// Nor could he where he is hated: the tavern is closed, and nobody buys his goods. So the crew is shared out,
// each ship finds at least one hand on the pier, and a wreck is kept afloat.
static void MakeFitToLeave() {
  FleetData& fleet = MyFleetData();
  const auto isEmpty = [](const auto& ship) { return ship->CurSailorNum == 0; };
  if (PortBuildBase::CheckNation() && !IsStranded()) return;
  for (const auto& ship : fleet.ShipFlags) ship->CurSta = std::max(1, ship->CurSta);
  fleet.RefreshFleetData();
  if (std::ranges::none_of(fleet.ShipFlags, isEmpty)) return;
  fleet.ChangeSailorNum(std::max(0, CountOf(fleet.ShipFlags) - fleet.CurSailorNum));
  fleet.AdjustSailor();
}

SupplyDialog::SupplyDialog() : DepartureDialog("码头管理员", "1202") {
  MakeFitToLeave();
  ShowShipInfo();
  Say_(OneLine("nchat85"), {this, &SupplyDialog::OpenTripInfoPanel});
}

void SupplyDialog::OpenTripInfoPanel() {
  tripInfowidget = TripInfoWidget::CreatMe(GetChatWidgetSpot());
  tripInfowidget->Init({this, &SupplyDialog::Kill}, {this, &SupplyDialog::OpenSupplyPanel},
                       {this, &SupplyDialog::OnBuyFoodsClick}, {this, &SupplyDialog::OnTripClick});
  Say_(OneLine("nchat87"));
}

void SupplyDialog::OpenSupplyPanel() {
  supplyWeidget = SupplyWidget::CreatMe(GetChatWidgetSpot());
  supplyWeidget->Init({this, &SupplyDialog::OnSupplyClick});
}

void SupplyDialog::OnSupplyClick(int quarters) {
  tLog::Log(quarters);
  UIManager::MessageBoxChoice(ThrowAwayHint,
                              {this, &SupplyDialog::UpdateProportion, static_cast<float>(quarters) * 0.25f},
                              {supplyWeidget.Get(), &SupplyWidget::Show});
}

void SupplyDialog::UpdateProportion(float target) {
  if (!MyFleetData().ChangeFoodSupRat(target)) return void(UIManager::MessageBox(ToMuchGoodsHint));
  supplyWeidget->Show();
  Refresh_();
  ShowShipInfo();
}

void SupplyDialog::ThrowAwayFoods(int /*quarters*/) {
  tLog::Log("丢弃水和食物");
  supplyWeidget->Show();
}

// Where the player is hated, neither the market nor the tavern is open to him.
bool SupplyDialog::CanSell_() const {
  return MyFleetData().GetGoodsAmount() > 0 && PortBuildBase::CheckNation();
}

void SupplyDialog::ExitPort() {
  Kill();
  for (const auto& ship : MyFleetData().ShipFlags)
    if (ship->CurSailorNum == 0 || ship->CurSta == 0)
      return void(QuestDialog::CreateMe(ship->CurSailorNum == 0 ? FlagShipSailorEmpty : FlagShipStateEmpty,
                                        true, {}));
  if (GameTaskMgr::CheckCanExitPort()) Global::Main->GameEvent->ExitPort(Global::portMain->PortData);
}
