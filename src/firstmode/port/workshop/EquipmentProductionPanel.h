// The equipment that a port can make, with the values and the cost of the chosen piece.
#pragma once

#include "engine/base/Number.h"
#include "firstmode/port/workshop/WorkshopPanel.h"

class EquipmentProductionPanel : public WorkshopPanel {
 public:
  using PanelBase::Init;
  void Init(std::vector<std::string> equips, SimpleCallback_String buildCallback,
            SimpleCallback exitCallback);
  const std::string& CurEquip() const { return Equips.at(static_cast<size_t>(chosen)); }

 private:
  int Count_() const override { return CountOf(Equips); }
  void ShowCell_(Object& cell, size_t index) override;
  void ShowChosen_() override;

  Child<Text> txt_EquipName{this, "root/ProductionArea/EquipmentInfoArea/EquipmentImage/EquipmentName"};
  Child<Image> img_EquipIcon{this, "root/ProductionArea/EquipmentInfoArea/EquipmentImage/IconFrame/Icon"};
  Child<Text> txt_Rank{this, "root/ProductionArea/EquipmentInfoArea/NavalGunInfoSection/QualityData"},
      txt_UseLv{this, "root/ProductionArea/EquipmentInfoArea/NavalGunInfoSection/UseLevelData"},
      txt_Introduce{this, "root/ProductionArea/EquipmentInfoArea/NavalGunInfoSection/Introduce"};
  Child<Object> EquipInfos{this, "root/ProductionArea/EquipmentInfoArea/NavalGunInfoSection/EquipInfos"};
  std::vector<std::string> Equips;
};
