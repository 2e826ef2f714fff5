// The bar at the foot of every scene of the first mode: how the fleet is, the scene's buttons, and spots for
// the quit button and for other panels' widgets. It only shows, and passes presses on to the scene's screen.
#pragma once

#include "engine/base/Number.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class FleetData;

class TeamInfoPanel : public PanelBase {
 public:
  static constexpr float maxSliderWidth = 101;
  static inline Ref<TeamInfoPanel> Instance;

  using PanelBase::Init;
  void Init(Object* parent);  // Show follows
  void Show();
  void ShowShipSpeed(int speed) { txt_Speed->SetText(Format("{0}节", speed)); }
  void SetNavationActive(bool on);
  void SetMissionBtnActive(bool on);
  void SetCenterBtnActive(bool on);
  void SetNoticesActive(bool on) { notices_->SetActive(on); }
  void SetWarningHint(bool on) { warningHint->SetActive(on); }
  void SetLackFoodsHint(bool on) { lackFoodsHint->SetActive(on); }

  void OnMapClick();
  void OnStopClick();
  void OnObserveClick();
  void OnFleeManagerClick();
  void OnPrincipalClick();
  void OnBranchClick();

  Object* GetExitWidgetSpot() const { return exit_.Get(); }
  Object* GetMarinerClassifyWidgetSpot() const { return sort_.Get(); }
  Object* GetShipManagePos3() const { return ship3_.Get(); }
  Object* GetShipManagePos4() const { return ship4_.Get(); }
  Object* GetShipManagePos5() const { return ship5_.Get(); }
  Object* GetShipManagePos6() const { return ship6_.Get(); }
  Object* GetMainTaskPos() const { return mainTask_.Get(); }
  Object* GetSideTaskPos() const { return sideTask_.Get(); }

  SimpleCallback OnMapCallback, OnStopCallback, OnObserveCallback, OnBranchCallback, OnBranchClose,
      OnMainTaskCallback, OnMainTaskClose, OnFleetMgrCallback;

 private:
  static void ShowMeasure_(Object& info, const std::string& text, float value, float most);
  static void SwitchFace_(Button& button, bool& isUp);
  void CheckLackSailor(const FleetData& fleet);
  void ShowMarinerSta(const FleetData& fleet);
  void MainTaskClose();
  void BranchClose();
  void SwitchAfu() { SwitchFace_(*btn_Branch, isAfuUp); }
  void SwitchQingMiao() { SwitchFace_(*btn_Principal, isQingMiaoUp); }

  // Each with "Data" and "ProgressBar".
  Child<Object> sailors_{this, "body/SailorInfo"}, supplies_{this, "body/GoodsWarehouseInfo"},
      food_{this, "body/FoodInfo"}, water_{this, "body/WaterInfo"}, endurance_{this, "body/EnduranceInfo"};
  Child<Text> txt_Strength{this, "body/FightingCapacityInfo/Data"}, txt_Speed{this, "body/SpeedInfo/Data"},
      txt_ShipNum{this, "body/ShipNumInfo/Data"};
  Child<Object> img_LackSailor{this, "body/LeakNoticeIcon/adequate_1"},
      img_LackCaptain{this, "body/LeakNoticeIcon/adequate_2"},
      img_LackLife{this, "body/LeakNoticeIcon/adequate_3"};
  Child<Button> btn_Observe{this, "body/Widgets/FunctionArea/ObservationBtn"},
      btn_StopMoving{this, "body/Widgets/FunctionArea/StopMovingBtn"},
      btn_Map{this, "body/Widgets/FunctionArea/MapBtn"},
      btn_Branch{this, "body/Widgets/FunctionArea/SideStoryBtn"},
      btn_Principal{this, "body/Widgets/FunctionArea/MainStoryBtn"},
      btn_FleeManager{this, "body/FleetManageBtn"}, btn_MapOnPort{this, "body/Widgets/MapOnPortBtn"};
  Child<Object> newTask_{this, "body/Widgets/FunctionArea/MainStoryBtn/NewTaskHint"};
  Child<Object> notices_{this, "body/NoticeArea"}, img_MapOnPort{this, "body/NoticeArea/MapOnPortBtn"},
      lackFoodsHint{this, "body/NoticeArea/Notice_Bg"}, warningHint{this, "body/NoticeArea/little_sea_Red"};
  Child<Object> exit_{this, "body/QuitBtnPos"}, sort_{this, "body/SailorSortPos"},
      ship3_{this, "body/ShipManagePos3"}, ship4_{this, "body/Widgets/ShipManagePos4"},
      ship5_{this, "body/Widgets/ShipManagePos5"}, ship6_{this, "body/Widgets/ShipManagePos6"},
      mainTask_{this, "body/Widgets/MainTaskPos"}, sideTask_{this, "body/Widgets/SideTaskPos"};
  bool isAfuUp = false, isQingMiaoUp = false;
};
