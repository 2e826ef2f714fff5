// The markers of the first mode's map of a sea. They are filled once; what nobody has visited is gray.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

class PortData;
class VillageData;

// Marks a place, or what is chosen; its owner moves it.
class MarkWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/MarkWidget";
  static MarkWidget* CreatMe(Object* parent);
};

struct MonsterMapWidget {
  static constexpr const char* ResPath = "Prefab/UI/Panel/Map/SeaMonsterWidget";
  static MarkWidget* CreatMe(Object* parent, Vector2 pos);
};

class PortMapWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Map/PortWidget";
  using Click = SimpleCallbackOf<Shared<PortData>>;
  static PortMapWidget* Creatme(Object* parent, Vector2 pos, Shared<PortData> port, Click OnClick);
  void PutNameAbove();

 private:
  void Show(const PortData& port);

  Child<Image> img_Port{this, ""}, img_Nation{this, "NationIcon"}, img_Task{this, "TaskIcon"};
  Child<Text> txt_PortName{this, "NameAndLvData"}, txt_Specialty{this, "SpecialtyData"};
  Child<Button> btn_Main{this, "Button"};
  Child<Object> InvestInfo{this, "InvestData"};
};

class VillageMapWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Map/VillageWidget";
  using Click = SimpleCallbackOf<Shared<VillageData>>;
  static VillageMapWidget* Creatme(Object* parent, Vector2 pos, Shared<VillageData> village, Click onClick);

 private:
  void Show(const VillageData& village);

  Child<Image> img_Village{this, ""};
  Child<Text> txt_ExploreInfo{this, "NameAndLvData"};
  Child<Button> btn_Main{this, ""};
};
