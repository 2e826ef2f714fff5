// A port or village on a map: its picture, grey while unknown, with name, speciality, owner and what is going
// on there. The maps for trade and war give it looks of their own, with a label that says what choosing it
// means.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/map/charts/ChartPlaces.h"

namespace KeldSea {

class KeldPortData;

class KeldMapPortWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Map/PortWidget";
  static KeldMapPortWidget* CreatMe(Object* parent, Vector2 localPos, const Shared<KeldPortData>& portData);

  Shared<KeldPortData> PortData;
  SimpleCallback_String ClickCb;
  bool isRefresh = false;

  void InitPortInfo() { isRefresh = true; }  // the sea map: follows what happens
  void InitIconMod();                        // the bare picture
  void InitTradeSport(bool canSelect);       // to buy at
  void InitTradeDispatch(bool canSelect) { InitTradeSport(canSelect); }
  void InitTradeInfo(bool isSPort, float rat);  // to sell at, with this profit
  void InitBattleInfo(const std::string& info);
  void DayEndRefreshInfo();
  void TakeLook(const PortLook& look);  // once
  void SetClickCb(SimpleCallback_String cb) { ClickCb = std::move(cb); }
  void OnClick();
  void ForceClick() { OnClick(); }

 protected:
  void Init() override;

 private:
  void ShowPortInfo_();
  void ShowBuild_(const std::string& time, float progress);
  void ShowPortSieged_();
  void ShowNation_();
  void Select_(const std::string& label);
  static void Hide_(std::initializer_list<Object*> parts);

  Child<Image> img_PortIcon{this, ""};
  Child<Button> btn_Main{this, ""};
  Child<Object> go_PortName{this, "Name"};
  Child<Text> txt_Info{this, "Name/Info"};
  Child<Text> txt_Special{this, "Name/Special"};
  Child<Text> txt_TradeTime{this, "Supply"};
  Child<Text> txt_State{this, "State"};
  Child<Image> img_Faction{this, "Faction"};
  Child<Image> img_Mine{this, "Mine"};
  Child<Object> ts_Trade{this, "CanSelect/Trade"};
  Child<Object> ts_Build{this, "Build"};
  Child<Image> sld_Build{this, "Build/Bar/fill"};
  Child<Text> txt_BuildTime{this, "Build/Time"};
  Child<Object> go_CanSelect{this, "CanSelect"};
  Child<Text> txt_Select{this, "CanSelect/Text"};
  Child<Object> go_TaskIcon{this, "Task"};
  Child<Object> go_Attacking{this, "Siege"};
  Child<Image> sld_Siege{this, "Siege/Bar/fill"};
  Child<Text> txt_SiegeDays{this, "Siege/Days"};
};

}  // namespace KeldSea
