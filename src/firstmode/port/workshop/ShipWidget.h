// A ship as a cell of a list: its picture on the ground of its rank, and its level.
#pragma once

#include "config/IconPaths.h"
#include "firstmode/frame/SmallWidgets.h"

class ShipWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Widget/ShipWidget", *ShipPath = Icons::Ship,
                              *BGPath = "Sprite/UI/Icon/Icon_quality/";
  static ShipWidget* CreatMe(Object* parent) { return CreateAtSpot<ShipWidget>(parent); }
  void Show(const std::string& shipId, int lv, bool isLock, SimpleCallback onClick);

 private:
  Child<Image> img_BG{this, "Board"}, img_ShipIcon{this, "ItemIcon"};
  Child<Text> txt_Lv{this, "lv/Textlv"};
  Child<Object> LockMask{this, "LockMask"};
  Child<Button> btn_Main{this, ""};
};

// An empty area of eight such cells. No screen uses it.
class ScrollViewWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/ShipbuildingPlant/ShipSelectionAreaWidge";
  static ScrollViewWidget* CreatMe(Object* parent) { return CreateAtSpot<ScrollViewWidget>(parent); }
  void LastPage() {}
  void NextPage() {}

  std::vector<Ref<Object>> Grids;

 protected:
  void Init() override;

 private:
  Child<Button> btn_LastPage{this, "LeftPageButton"}, btn_Nextpage{this, "RightPageButton"};
};
