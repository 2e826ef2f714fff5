// The card in the shipyard with a row for every slip: what is being made there and how long it will take, or
// the level that opens it. It counts down by itself, and tells which slip was tapped.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"
#include "game/fleet/ShipBuildLine.h"

namespace KeldSea {

class ShipBuildLineWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/UI/Port/Shipyard/BuildLineInfo",
                              *LockCondition = "造船厂{0}级解锁", *FinStr = "完成";
  static ShipBuildLineWidget* CreatMe(Object* parent, int pos);
  static std::string NameOf(const ShipBuildData& job);  // of the ship or the piece

  void SetLock();
  void SetUnUse() { ShowOnly_(ts_Empty.Get()); }
  void SetBuild(const ShipBuildLine::Job& job);
  void RefreshInfo();

  int Pos = 0;
  ShipBuildLine::Job BuildData;
  SimpleCallback_Int ClickCb;

 private:
  void ShowOnly_(const Object* part);
  void ShowIcon_();

  Child<Image> img_Lock{this, "root/Locked"};  // who uses the slip meanwhile
  Child<Object> ts_Ship{this, "root/ShipIcon"}, ts_Empty{this, "root/Empty"}, ts_Lock{this, "root/Locked"},
      ts_IconRoot{this, "root/ShipIcon/IconPos"}, get_{this, "root/Button/Button_get"},
      cancel_{this, "root/Button/Button_cancel"};
  Child<Text> txt_ShipName{this, "root/ShipIcon/NameText"}, txt_RestTime{this, "root/ShipIcon/Slider/Num"},
      txt_Finsh{this, "root/ShipIcon/Slider/Finish"}, txt_Lock{this, "root/Locked/text"};
  Child<Slider> sld_BuildDay{this, "root/ShipIcon/Slider"};
  Child<Button> btn_Main{this, "root/ClickArea"};
};

class ShipyardInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Shipyard/BuildingFleetInfo";
  static ShipyardInfoWidget* CreatMe(Object* parent, const Shared<ShipBuildLine>& buildLine);

  void RefreshInfo();        // after the queue has changed
  void RefreshLineWidget();  // the times

  Shared<ShipBuildLine> BuildLineData;
  std::vector<Ref<ShipBuildLineWidget>> BuildLineList;
  SimpleCallback_Int BuildLineCb;

 protected:
  void OnDestroyed() override;

 private:
  void OnBuildLineClick(int pos);

  Child<Text> txt_BuildLine{this, "FleetInfo/BG/Info/Num"};
  Child<Object> list_{this, "FleetInfo/BG/ShipList"};
};

}  // namespace KeldSea
