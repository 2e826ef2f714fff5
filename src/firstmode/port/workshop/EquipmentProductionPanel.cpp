#include "firstmode/port/workshop/EquipmentProductionPanel.h"

#include "firstmode/port/workshop/EquipmentWidget.h"
#include "firstmode/records/ShipSlotData.h"
#include "firstmode/records/TechnologyEffect.h"

static const MadeFrom<EquipmentProductionPanel> madeEquipmentProductionPanel{
    "Prefab/UI/Panel/ShipbuildingPlant/EquipmentProductionPanel"};

void EquipmentProductionPanel::Init(std::vector<std::string> equips, SimpleCallback_String buildCallback,
                                    SimpleCallback exitCallback) {
  Equips = std::move(equips);
  Open_({this, [this, buildCallback] { buildCallback(CurEquip()); }}, std::move(exitCallback));
}

void EquipmentProductionPanel::ShowCell_(Object& cell, size_t index) {
  WidgetIn_<EquipmentWidget>(cell)->Show(Equips[index], TechnologyEffect::CheckEquipLocked(Equips[index]),
                                         {this, &WorkshopPanel::Choose, static_cast<int>(index)});
}

void EquipmentProductionPanel::ShowChosen_() {
  const EquipData equip(CurEquip());
  img_EquipIcon->SetSprite(EquipmentWidget::IconPath + equip.Cfg.Str("icon"));
  txt_EquipName->SetText(equip.Cfg.Str("e_name"));
  txt_Rank->SetText(equip.Cfg.Str("e_rank"));
  txt_UseLv->SetText(equip.Cfg.Str("e_level"));
  txt_Introduce->SetText(equip.Cfg.Str("e_info"));
  EquipInfoRows::Show(*EquipInfos, equip);
  ShowCost_(WorkshopCost::OfEquip(equip.Id), "建造", TechnologyEffect::CheckEquipLocked(equip.Id));
}
