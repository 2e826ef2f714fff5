// What hangs in the talk box of a village's dialogs.
#pragma once

#include "config/IconPaths.h"
#include "firstmode/port/wharf/RepairDialog.h"

class VillageData;

// Friendship and discovery, and the button that looks for the discovery until it is made.
class VillageStateWidget : public ChatWidget {
 public:
  void Show();

 protected:
  void Open_(Shared<VillageData> village, SimpleCallback onCancel, Button& explore, SimpleCallback onExplore);

 private:
  Child<Text> txt_Friend{this, "InfoBG/FriendlinessData"}, txt_Explore{this, "InfoBG/DiscoveryData"};
  Child<Button> btnCancel{this, "CancelButton"};
  Ref<Button> explore_;
  Shared<VillageData> villageData;
};

class VillageExploreWidget : public VillageStateWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Village/VillageExploreWidget";
  static VillageExploreWidget* CreatMe(Object* father) { return CreateAtSpot<VillageExploreWidget>(father); }
  using VillageStateWidget::Init;
  void Init(Shared<VillageData> village, SimpleCallback onCancel, SimpleCallback onExplore);

 private:
  Child<Button> btnExplore{this, "ExploreButton"};
};

// The chief's; its "rob" button explores.
class VillageRobWidget : public VillageStateWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Village/VillageRobWidget";
  static VillageRobWidget* CreatMe(Object* father) { return CreateAtSpot<VillageRobWidget>(father); }
  using VillageStateWidget::Init;
  void Init(Shared<VillageData> village, SimpleCallback onCancel, SimpleCallback onRob,
            SimpleCallback onDinner);

 private:
  Child<Button> btnRob{this, "RobButton"}, btnDinner{this, "DinnerButton"};
};

class VillageRepairWidget : public RepairWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Village/FleetManagePanel";
  static constexpr int UnitPrice = 1;
  static VillageRepairWidget* CreatMe(Object* father) { return CreateAtSpot<VillageRepairWidget>(father); }
  using RepairWidget::Init;
  void Init(SimpleCallback onCancel, SimpleCallback onRepair) {
    Open_(UnitPrice, std::move(onCancel), std::move(onRepair));
  }
};

class VillageSupplyWidget : public ChatWidget {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Village/SupplyInfoPanel";
  static VillageSupplyWidget* CreatMe(Object* father) { return CreateAtSpot<VillageSupplyWidget>(father); }
  using ChatWidget::Init;
  void Init(SimpleCallback onCancel, SimpleCallback onSupply, SimpleCallback onTrip);
  void Show();

 private:
  Child<Text> txt_WaterC{this, "InfoBG/WaterData"}, txt_FoodsC{this, "InfoBG/FoodData"},
      txt_SupplyC{this, "InfoBG/SupplyCapacityData"}, txt_CargoC{this, "InfoBG/WarehouseCapacityData"},
      txt_FullSupplyTripDay{this, "InfoBG/SailingDaysData"};
  Child<Button> btnCancel{this, "CancelButton"}, btnSupply{this, "PurchaseSuppliesButton"},
      btnTrip{this, "SetSailButton"};
};

class VillageDiscoveryWidget : public ChatWidget {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Panel/Village/VillageDiscoveryWidget",
                              *IconPath = Icons::Discovery;
  static VillageDiscoveryWidget* CreatMe(Object* father) {
    return CreateAtSpot<VillageDiscoveryWidget>(father);
  }
  using ChatWidget::Init;
  void Init(const std::string& dis, SimpleCallback onConfirm);

 private:
  Child<Image> img_Icon{this, "InfoBG/IconBG/Icon"};
  Child<Text> txt_Name{this, "InfoBG/InfoSubBG/NameData"}, txt_Type{this, "InfoBG/InfoSubBG/TypeData"},
      txt_Info{this, "InfoBG/Introduce"};
  Child<Button> btn_Confirm{this, "DetermineButton"};
};
