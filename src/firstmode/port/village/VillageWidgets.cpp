#include "firstmode/port/village/VillageWidgets.h"

#include "config/GameConfig.h"
#include "firstmode/port/wharf/SupplyWidgets.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<VillageExploreWidget> madeVillageExploreWidget{VillageExploreWidget::ResPath};
static const MadeFrom<VillageRobWidget> madeVillageRobWidget{VillageRobWidget::ResPath};
static const MadeFrom<VillageRepairWidget> madeVillageRepairWidget{VillageRepairWidget::ResPath};
static const MadeFrom<VillageSupplyWidget> madeVillageSupplyWidget{VillageSupplyWidget::ResPath};
static const MadeFrom<VillageDiscoveryWidget> madeVillageDiscoveryWidget{VillageDiscoveryWidget::ResPath};

void VillageStateWidget::Open_(Shared<VillageData> village, SimpleCallback onCancel, Button& explore,
                               SimpleCallback onExplore) {
  villageData = std::move(village);
  CloseBy_(*btnCancel, std::move(onCancel));
  explore_ = &explore;
  explore.SetClick(std::move(onExplore));
  Show();
}

void VillageStateWidget::Show() {
  const bool isFound = villageData->CheckDiscoveryed();
  txt_Friend->SetText(ToText(villageData->Friend));
  txt_Explore->SetText(isFound ? GameConfig::DiscoveryCfg.Cell(villageData->dis_id, "name") : "尚未发现");
  explore_->SetInteractable(!isFound);
  if (isFound) explore_->SetLabel("已探索");
}

void VillageExploreWidget::Init(Shared<VillageData> village, SimpleCallback onCancel,
                                SimpleCallback onExplore) {
  Open_(std::move(village), std::move(onCancel), *btnExplore, std::move(onExplore));
}

void VillageRobWidget::Init(Shared<VillageData> village, SimpleCallback onCancel, SimpleCallback onRob,
                            SimpleCallback onDinner) {
  btnDinner->SetClick(std::move(onDinner));
  Open_(std::move(village), std::move(onCancel), *btnRob, std::move(onRob));
}

void VillageSupplyWidget::Init(SimpleCallback onCancel, SimpleCallback onSupply, SimpleCallback onTrip) {
  CloseBy_(*btnCancel, std::move(onCancel));
  btnSupply->SetClick(std::move(onSupply));
  btnTrip->SetClick(std::move(onTrip));
  Show();
}

void VillageSupplyWidget::Show() {
  const FleetData& fleet = MyFleetData();
  txt_WaterC->SetText(ToText(fleet.WaterAmount));
  txt_FoodsC->SetText(ToText(fleet.FoodAmount));
  txt_SupplyC->SetText(ToText(fleet.FoodSupAmount));
  txt_CargoC->SetText(ToText(fleet.GetGoodsSupAmount()));
  txt_FullSupplyTripDay->SetText(FullStoreDays(fleet.FoodSupAmount));
}

void VillageDiscoveryWidget::Init(const std::string& dis, SimpleCallback onConfirm) {
  const Row& row = GameConfig::DiscoveryCfg[dis];
  img_Icon->SetSprite(IconPath + dis);
  txt_Name->SetText(row.Str("name"));
  txt_Info->SetText(row.Str("info"));
  txt_Type->SetText(Format("{0}级{1}", row.Str("rare"), row.Str("type")));
  CloseBy_(*btn_Confirm, std::move(onConfirm));
}
