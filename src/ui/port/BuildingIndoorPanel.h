// What every room shows: the building's name and level, what is to be known about it, and the ways out and
// up.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class BuildingDataBase;
class BuildingInfoWidget;
class KeldPortData;
class RedDotControl;

class BuildingIndoorPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  // A second overload, which brings the building along. The using line above is needed because
  // this declaration would otherwise hide the Init of the base class from callers.
  void Init(Shared<BuildingDataBase> buildingData);
  void Kill(SimpleCallback cb = {}) override;

  Shared<BuildingDataBase> BuildingData;
  Shared<KeldPortData> PortData;
  SimpleCallback QuitCb, LeveUpCb, DockCb;
  Ref<BuildingInfoWidget> buildingInfo;
  Ref<RedDotControl> redDot;

  void SetDock(SimpleCallback cb);
  void SetChangeSupRatCb(SimpleCallback cb);
  void SetChangeFleetCb(SimpleCallback cb);
  void RefreshShow();
  void RefreshWharfPanel();
  // Switches the child "root" and leaves the panel's own object as it was, so hiding the contents
  // does not close the panel. IsPanelActive reads the flag of that same child.
  void SetPanelActive(bool shown) { object()->Find("root")->SetActive(shown); }
  bool IsPanelActive() const { return object()->Find("root")->ActiveSelf(); }
  void SetExitBtnActive(bool shown) { btn_Exit->object()->SetActive(shown); }
  Object* GetBuildingInfoPos() const { return object()->Find("root/top/Rightroot/BuildingInfoSpot"); }
  Object* GetExitBtnPos() const { return btn_Exit->object(); }
  Object* GetLvUpBtnPos() const { return btn_LvUp->object(); }
  void CheckLevelUp();
  bool CheckBuildingUpdate();
  // A new day goes through the same ShowBuildingInfo as an ordinary redraw, so that method must
  // bear being called again on an open panel.
  void OnDayRefresh() { ShowBuildingInfo(); }
  void ShowBuildingInfo();
  void ShowPalaceInfo();
  void OnQuit() { QuitCb(); }
  void OnLeveUp();
  void OnDockClick() { DockCb(); }
  void OpenPriceInfoDialog();
  void OnPriceDialogQuit();

 private:
  Object* Head_() const;  // the block with name and level of this kind
  // Bound by path below this panel's object: whoever renames or moves a button in the prefab must
  // change its path here too.
  Child<Button> btn_Exit{this, "root/bot/QuitBtn"}, btn_LvUp{this, "root/bot/IndoorBotGroup/LvUpBtn"},
      btn_Dock{this, "root/bot/IndoorBotGroup/Dock"};
};

}  // namespace KeldSea
