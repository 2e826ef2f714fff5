// The shipyard's engineer makes equipment into the bag, and raises the ships of the formation a level.
#pragma once

#include "firstmode/port/workshop/WorkshopDialog.h"

class EquipmentBuildWidget;
class FleetData;

class EquipmentBuildingDialog : public WorkshopDialog {
 public:
  static constexpr const char *BuildShipHint = "确定要升级{0}吗?", *BuildEquipHint = "确定要制造{0}吗?",
                              *BuildEquipEndTalk = "80214", *LvUpCompleteTalk = "80215";
  explicit EquipmentBuildingDialog(SimpleCallback onExit);
  void OpenEquipBuildingPanel();
  void OpenShipLvUpPanel();

 private:
  void OpenEquipmentInfo();
  void ShowCounts_() override;
  void OnBuildEquipClick(const std::string& equipId);
  void ShipLvUp(Shared<ShipData> ship);

  Ref<EquipmentBuildWidget> equipmentInfo;
};

// His card: the player's equipment by its slot, fitted or not.
class EquipmentBuildWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/ShipbuildingPlant/EquipmentInfowidget";
  static EquipmentBuildWidget* CreatMe(const FleetData& fleetData, EquipmentBuildingDialog& father);
  void Show(const FleetData& fleetData);

 private:
  Child<Object> counts_{this, "MessageArea/SubBG"};
  Child<Button> btnCancel{this, "CancelButton"}, btnBuild{this, "BuildButton"}, btnLvUp{this, "LvUpButton"};
};
