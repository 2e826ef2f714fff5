// What one sees over a port or village: room for the head bar and the bottom bar, and the port in one line,
// which opens into a sheet with everything about it. The choice between the two is kept.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class ForceGatherWidget;
class KeldPortData;

// Everything about a port on one sheet.
class KeldPortInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/PortInfo";
  static KeldPortInfoWidget* CreatMe(Object* parent, Shared<KeldPortData> portData, SimpleCallback clickCb);

  Shared<KeldPortData> PortData;
  SimpleCallback ClickCb;
  void OnClick() { ClickCb(); }
  void Show();               // what changes with the days
  void SecondRefreshShow();  // and with the seconds

 private:
  void Set_(const char* fact, const std::string& text);
  void SetBar_(const char* fact, int now, int most);
};

// The part that ports, villages and previews share.
class PortPanelBase : public KeldMainUIObj {
 public:
  static constexpr const char* PortInfoSetKey = "PortInfoSetKey";  // 1: the line, 0: the sheet
  Shared<KeldPortData> PortData;

  Object* HeadInfoSpot() const { return object()->Find("HeadInfoSpot"); }
  Object* BotInfoSpot() const { return object()->Find("Bot/BotSpot"); }
  Object* TradeInfoSpot() const { return object()->Find("Bot/TradeInfoSpot"); }
  Object* GetViewScaleSpot() const { return object()->Find("Other/ViewScaleSpot"); }
  Object* GetBuildingSelectSpot() const { return object()->Find("Other/BuildingSelectSpot"); }
  Object* TaskInfoSpot() const { return object()->Find("Other/TaskSpot"); }
  Object* AchieveInfoSpot() const { return object()->Find("Other/AchieveSpot"); }

  virtual void ShowPortHide();
  void ShowPortInfo();
  void HidePortInfo();
  void SetPortPanelActive(bool shown);

 protected:
  void Open_(Shared<KeldPortData> portData);
  Ref<KeldPortInfoWidget> info_;
  Child<Object> go_Detail{this, "Top/Port/DetailInfo"}, go_Line{this, "Top/Port/Line"};
  Child<Text> txt_Name{this, "Top/Port/Line/Name"};
};

class KeldPortPanel : public PortPanelBase {
 public:
  using PortPanelBase::Init;
  void Init(int isPort, Shared<KeldPortData> portData);
  int IsPort = 1;

  Object* GetVillageStaSport() const { return object()->Find("Top/StaSpot"); }
  Object* GetVillageSailorSpot() const { return object()->Find("Top/VillageSailor"); }
  void ShowPortHide() override;
  void ShowPortHeadInfo();
  void RefreshShow();
  void SecondRefreshShow();

 private:
  Child<Object> go_Relation{this, "Top/Port/Relation"};
  Child<Text> txt_Level{this, "Top/Port/Line/Level"}, txt_Goods{this, "Top/Port/Line/Goods"},
      txt_Relation{this, "Top/Port/Relation/Text"};
  Child<Image> img_Mine{this, "Top/Port/Line/Mine"}, img_Goods{this, "Top/Port/Line/GoodsIcon"};
};

// Looking at a port of one's own from afar: with everything that one's ports have yielded, to be collected.
class KeldPortPreviewPanel : public PortPanelBase {
 public:
  using PortPanelBase::Init;
  void Init(Shared<KeldPortData> portData);
  SimpleCallback QuitCb, HelpCb;
  Ref<ForceGatherWidget> Gather;
  void OnQuit() { QuitCb(); }
  void OnHelpClick() { HelpCb(); }
};

}  // namespace KeldSea
