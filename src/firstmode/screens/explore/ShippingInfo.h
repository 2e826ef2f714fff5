// The two sheets that hang under the head bar at sea. On the left the voyage: sea, days of supplies, wind,
// and whether time runs. On the right the player's reputation, and where he is bound.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

class ShippingInfo : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/OnSea/TopLeftOnSeaPanel";
  static ShippingInfo* CreatMe(Object* father);

  void ShowSeaArea(const std::string& seaArea) { txt_SeaArea->SetText(seaArea); }
  void ShowTripDay(int days);
  void SetTimeTag(bool isRunning);
  void ShowWind(int windSpeed, Vector2 dir);

 private:
  Child<Text> txt_SeaArea{this, "SeaAreaData"}, txt_TripDays{this, "SailingDaysData"},
      txt_WindSpeed{this, "WindPowerData"};
  Child<Image> img_TimeSta{this, "PauseMssageIcon"}, img_WindDir{this, "WindPowerIcon"};
};

class ReputationInfo : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/OnSea/TopRightOnSeaPanel";
  static ReputationInfo* CreatMe(Object* father);

  void Show(int advanceRepu, int battleRepu);
  void SetNavTarget(const std::string& port, SimpleCallback onCancel);
  void OnCancelNavClick();

 private:
  void ShowTarget_(bool isBound);

  Child<Text> txt_TotalRepu{this, "TotalPrestigeData"}, txt_AdvanceRepu{this, "AdventurePrestigeData"};
  Child<Text> txt_BattleRepu{this, "CombatPrestigeData"}, txt_targetPort{this, "NavigationDestination"};
  Child<Button> btn_Cancel{this, "CancelNavigation"};
  Child<Object> targetGround_{this, "Bound"};
  SimpleCallback OnCancelNavigation;
};
