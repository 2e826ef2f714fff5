#include "firstmode/port/workshop/ShipBuildingDialog.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "firstmode/port/workshop/ShipPanels.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<FleetInfoWidget> madeFleetInfoWidget{FleetInfoWidget::ResPath};

ShipBuildingDialog::ShipBuildingDialog(SimpleCallback onExit)
    : WorkshopDialog("造船厂老板", "1207", std::move(onExit)) {
  Say_(OneLine("nchat100"), {this, &ShipBuildingDialog::OpenFleetInfo});
}

void ShipBuildingDialog::OpenFleetInfo() {
  fleetInfoWidget = FleetInfoWidget::CreatMe(MyFleetData(), *this);
}

void ShipBuildingDialog::ShowCounts_() {
  fleetInfoWidget->Show(MyFleetData());
}

void ShipBuildingDialog::OpenShipbuildingPanel() {
  OpenList_<ShipProductionPanel>(Global::GameWorldData->TownPort->buildShips,
                                 SimpleCallback_String(this, &ShipBuildingDialog::BuildShip));
}

void ShipBuildingDialog::BuildShip(const std::string& shipId) {
  if (MyFleetData().IsShipBagFull()) {
    UIManager::MessageBox(CannotBuildShipHint);
    return;
  }
  Offer_(
      Format(BuildShipHint, GameConfig::ShipCfg[shipId].Str("name")), WorkshopCost::OfShip(shipId),
      [shipId] { MyFleetData().AddShipToBag(std::make_shared<ShipData>(shipId)); }, ShipBuildCompleteTalk);
}

void ShipBuildingDialog::OpenShipSellPanel() {
  if (MyFleetData().ShipsBag.empty())
    UIManager::MessageBox(NoShipHint);
  else
    OpenList_<SellShipPanel>(MyFleetData().ShipsBag,
                             SellShipPanel::ShipCallback(this, &ShipBuildingDialog::OnSellShipClick));
}

// Tells her level, too, since there may be two of one name; behind the question the list still shows her.
void ShipBuildingDialog::OnSellShipClick(Shared<ShipData> shipData) {
  const std::string ship = Format("{0}（lv{1}）", shipData->ShipCfg.Str("name"), shipData->Level);
  const SimpleCallback first = {list_->object()->Get<SellShipPanel>(), &SellShipPanel::ChooseFirst};
  const auto sell = [this, first, shipData] { first(), SellShipConfirm(shipData); };
  UIManager::MessageBoxChoice(Format(SellShipHint, ship), {this, sell}, first);
}

void ShipBuildingDialog::SellShipConfirm(Shared<ShipData> shipData) {
  FleetData& fleet = MyFleetData();
  const int price = shipData->ShipCfg.Int("price");
  fleet.RemoveShipOutBag(shipData);
  fleet.AddGold(price);
  SetGolds();
  Talks talks = Talk(SellShipTalk);
  talks.at(1) = talks.at(1).GetMessageFormat({ToText(price)});
  QuestDialog::CreateMe(talks, true, {});
  if (!fleet.ShipsBag.empty()) return showList_();
  list_->Kill();
  Kill();
}

FleetInfoWidget* FleetInfoWidget::CreatMe(const FleetData& fleetData, ShipBuildingDialog& father) {
  auto* card = CreateAtSpot<FleetInfoWidget>(father.GetChatWidgetSpot());
  card->btnCancel->SetClick({&father, &ShipBuildingDialog::Kill});
  card->btnBuild->SetClick({&father, &ShipBuildingDialog::OpenShipbuildingPanel});
  card->btnSell->SetClick({&father, &ShipBuildingDialog::OpenShipSellPanel});
  card->Show(fleetData);
  return card;
}

void FleetInfoWidget::Show(const FleetData& fleetData) {
  txt_StoreNum->SetText(Format("{0}艘", CountOf(fleetData.ShipsBag)));
  txt_EnterNum->SetText(Format("{0}艘", CountOf(fleetData.ShipFlags)));
  Dic<std::string, int> counts;
  for (auto& ship : fleetData.AllShips()) ++counts[ship->ShipCfg.Str("rank")];
  for (auto& [rank, order] : GameConfig::RankDic)
    ranks_->Find<Text>(rank + "LvNumData")->SetText(Format("{0}艘", counts.Get(rank)));
}
