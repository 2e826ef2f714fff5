// The battle from above: a dot for every unit. Its tab slides it out of the way and back.
#pragma once

#include <vector>

#include "engine/base/Shared.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class KeldBattleNpcBase;

class KeldNpcMapWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/ShipPoint";
  static KeldNpcMapWidget* CreatMe(KeldBattleNpcBase* unit, Object* parent);
  void UpdatePos(const Rect& battle, Vector2 mapSize);

  KeldBattleNpcBase* BattleNpc = nullptr;

 private:
  Child<Image> img_{this, ""};
};

class KeldBattleMap : public KeldMainUIObj {
 public:
  using KeldMainUIObj::Init;
  void Init(const Rect& map, const std::vector<Shared<KeldBattleNpcBase>>& npcs);
  void UpdateMap();
  void OnMapClick();

  Rect Map;
  bool IsHide = false, IsMoving = false;
  std::vector<Ref<KeldNpcMapWidget>> MapWidgets;

 protected:
  void OnHide() override { MoveTween_.Kill(); }

 private:
  Tween MoveTween_;
  Child<Element> MapRect_{this, "root/MapRect"};
  Child<Button> btn_Map_{this, "root/MapRect/Button"};
  Child<Object> Img_Arrow_{this, "root/MapRect/Button/Arrow1"};
};

}  // namespace KeldSea
