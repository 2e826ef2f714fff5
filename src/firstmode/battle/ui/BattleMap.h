// The first mode's battle from above, a point for every unit that lives. Its tab slides it away and back.
#pragma once

#include "engine/ui/Widgets.h"
#include "firstmode/battle/units/BattleNpcBase.h"
#include "ui/framework/PanelBase.h"

class NpcMapWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/ShipPoint";
  static NpcMapWidget* CreatMe(Shared<BattleNpcBase> battleNpc, Object* parent);
  void UpdatePos(const Rect& Map, Vector2 MapUI);

 private:
  Child<Image> img{this, ""};
  Shared<BattleNpcBase> BattleNpc;
};

class BattleMap : public PanelBase {
 public:
  void Init(const Rect& map, const BattleNpcBase::Units& npcs);
  void UpdateMap();
  void OnMapClick();

 protected:
  using PanelBase::Init;

 private:
  Child<Element> MapRect{this, "root/MapRect"};
  Child<Button> btn_Map{this, "root/MapRect/Button"};
  Child<Object> arrow_{this, "root/MapRect/Button/Arrow1"};
  Rect Map;
  std::vector<Ref<NpcMapWidget>> MapWidgets;
  bool IsHide = false;
  Tween MoveTween;
};
