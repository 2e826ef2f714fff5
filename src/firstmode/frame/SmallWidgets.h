// Small pieces that many screens of the first mode hang at one of their spots.
#pragma once

#include <string>

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

// A widget from its class's template, exactly at the spot.
template <class T>
T* CreateAtSpot(Object* spot) {
  T* widget = StagioUtils::CreateObjBinding<T>(T::ResPath, spot);
  widget->SetLocalPos(0, 0);
  widget->SetLocalScale(1, 1);
  return widget;
}

// The way out of a panel. Of several at one spot the newest lies on top and answers alone.
class ExitWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/QuitBtn";
  static ExitWidget* CreatMe(Object* father, SimpleCallback onExit);
  void OnExitClick();

 private:
  Child<Button> button_{this, ""};
  SimpleCallback OnExit;
};

// How much of a material is needed, against what the fleet has.
class MaterialWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Widget/MatWidget", *MaterialsPath = Icons::Material;
  static MaterialWidget* CreatMe(Object* parent) { return CreateAtSpot<MaterialWidget>(parent); }
  static std::string NeedText(const std::string& matId, int needCount);  // "5/1k", the need in red or green
  void Show(const std::string& matId, int needCount);

 private:
  Child<Image> img_Icon{this, "UpgradeMaterialIcon"};
  Child<Text> txt_Name{this, "Name"};
  Child<Text> txt_Info{this, "RequiredNum"};
};

// On a cabin that can be raised. It stands in the world.
class LvUpHintWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/levelup";
  static LvUpHintWidget* CreatMe(Object* parent) { return CreateAtSpot<LvUpHintWidget>(parent); }
  void SetOrder(int order);
};

// Around the chosen entry of a list.
class HighLightWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/HighLightWidget";
  static HighLightWidget* CreatMe(Object* parent) { return CreateAtSpot<HighLightWidget>(parent); }
};

// No screen uses these two yet.
class DynamicButton : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/DyButton";
  static DynamicButton* CreateMe(const std::string& btnText, Vector2 pos, Object* UIRoot);

 private:
  Child<Text> text_{this, "Text"};
};

class DynamicIndoorTitle : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/IndoorTitle";
  static DynamicIndoorTitle* CreateMe(const std::string& TitleText, Object* UIRoot);

 private:
  Child<Text> text_{this, "Text"};
};
