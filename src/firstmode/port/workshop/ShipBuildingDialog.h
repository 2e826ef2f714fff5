// The shipyard's boss builds ships into the dock, and buys those that lie there at their full price.
#pragma once

#include "firstmode/port/workshop/WorkshopDialog.h"

class FleetData;
class FleetInfoWidget;

class ShipBuildingDialog : public WorkshopDialog {
 public:
  static constexpr const char *ShipBuildCompleteTalk = "80216", *SellShipTalk = "80217",
                              *NoShipHint = "无可出售船只", *BuildShipHint = "确定要制造{0}?",
                              *SellShipHint = "确定要出售{0}吗?", *CannotBuildShipHint = "船坞空间不足！";
  explicit ShipBuildingDialog(SimpleCallback onExit);
  void OpenShipbuildingPanel();
  void OpenShipSellPanel();

 private:
  void OpenFleetInfo();
  void ShowCounts_() override;
  void BuildShip(const std::string& shipId);
  void OnSellShipClick(Shared<ShipData> shipData);
  void SellShipConfirm(Shared<ShipData> shipData);

  Ref<FleetInfoWidget> fleetInfoWidget;
};

// His card: the player's ships by place and by rank.
class FleetInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/ShipbuildingPlant/FleetInfoPanel";
  static FleetInfoWidget* CreatMe(const FleetData& fleetData, ShipBuildingDialog& father);
  void Show(const FleetData& fleetData);

 private:
  Child<Text> txt_StoreNum{this, "MessageArea/StorageQuantityData"},
      txt_EnterNum{this, "MessageArea/NumberOfParticipantsData"};
  Child<Object> ranks_{this, "MessageArea/SubBG"};
  Child<Button> btnCancel{this, "CancelButton"}, btnBuild{this, "ProductionButton"},
      btnSell{this, "SaleButton"};
};
