#include "firstmode/port/workshop/EquipmentBuildingDialog.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "firstmode/port/workshop/EquipmentProductionPanel.h"
#include "firstmode/port/workshop/ShipPanels.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<EquipmentBuildWidget> madeEquipmentBuildWidget{EquipmentBuildWidget::ResPath};

EquipmentBuildingDialog::EquipmentBuildingDialog(SimpleCallback onExit)
    : WorkshopDialog("工人", "1131", std::move(onExit)) {
  Say_(OneLine("nchat102"), {this, &EquipmentBuildingDialog::OpenEquipmentInfo});
}

void EquipmentBuildingDialog::OpenEquipmentInfo() {
  equipmentInfo = EquipmentBuildWidget::CreatMe(MyFleetData(), *this);
}

void EquipmentBuildingDialog::ShowCounts_() {
  equipmentInfo->Show(MyFleetData());
}

void EquipmentBuildingDialog::OpenEquipBuildingPanel() {
  auto& equips = Global::GameWorldData->TownPort->buildEquips;
  std::ranges::sort(equips);
  OpenList_<EquipmentProductionPanel>(
      equips, SimpleCallback_String(this, &EquipmentBuildingDialog::OnBuildEquipClick));
}

void EquipmentBuildingDialog::OnBuildEquipClick(const std::string& equipId) {
  Offer_(
      Format(BuildEquipHint, GameConfig::EquipCfg[equipId].Str("e_name")), WorkshopCost::OfEquip(equipId),
      [equipId] { MyFleetData().AddEquipToBag(std::make_shared<EquipData>(equipId)); }, BuildEquipEndTalk);
}

void EquipmentBuildingDialog::OpenShipLvUpPanel() {
  const FleetData& fleet = MyFleetData();
  OpenList_<ShipUpgradePanel>(fleet.GetShipFlag(fleet.GetFlagShipData()), fleet.ShipFlags,
                              ShipUpgradePanel::ShipCallback(this, &EquipmentBuildingDialog::ShipLvUp));
}

void EquipmentBuildingDialog::ShipLvUp(Shared<ShipData> ship) {
  if (!ship->CanShipLvUp()) return;
  Offer_(
      Format(BuildShipHint, ship->ShipCfg.Str("name")), WorkshopCost::OfLevelUp(*ship),
      [ship] { MyFleetData().UpgradeShip(*ship); }, LvUpCompleteTalk);
}

EquipmentBuildWidget* EquipmentBuildWidget::CreatMe(const FleetData& fleetData,
                                                    EquipmentBuildingDialog& father) {
  auto* card = CreateAtSpot<EquipmentBuildWidget>(father.GetChatWidgetSpot());
  card->btnCancel->SetClick({&father, &EquipmentBuildingDialog::Kill});
  card->btnBuild->SetClick({&father, &EquipmentBuildingDialog::OpenEquipBuildingPanel});
  card->btnLvUp->SetClick({&father, &EquipmentBuildingDialog::OpenShipLvUpPanel});
  card->Show(fleetData);
  return card;
}

void EquipmentBuildWidget::Show(const FleetData& fleetData) {
  Dic<std::string, int> counts;
  for (auto& equip : fleetData.AllEquips()) ++counts[equip->Cfg.Str("e_type")];
  for (const std::string type : {GameConfig::CannonSlot, GameConfig::DeckSlot, GameConfig::ArmSlot,
                                 GameConfig::SailSlot, GameConfig::HeadSlot, GameConfig::RamSlot})
    counts_->Find<Text>(type + "NumData")->SetText(Format("{0}个", counts.Get(type)));
}
