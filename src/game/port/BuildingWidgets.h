// Small things that can stand over a building: a bubble with something to collect, a plain bar, and the pair
// of buttons that settles where a building goes. No town uses them yet.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class GainWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/BuildingShow/GainWidget";
  static GainWidget* CreatMe(Object* parent, SimpleCallback callback);
  SimpleCallback CB;

 private:
  Child<Object> role_{this, "role"};
};

class ProgressBar : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/BuildingShow/ProgressBar";
  static ProgressBar* CreatMe(Object* parent);
  void UpdateView(const std::string& info, float fill);
  void SetViewShow(bool show) { object()->SetActive(show); }
  void SetCanvasLayer(const std::string& layer);

 private:
  Child<Text> txt_Info{this, "root/Slider/Text"};
  Child<Image> sld_Fill{this, "root/Slider/fill"};
};

class BuildingConfirm : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/BuildPort/ConfirmBtn";
  static BuildingConfirm* CreatMe(Object* parent, SimpleCallback okCb, SimpleCallback cancelCb);
  void OnOK();
  void OnCancel();
  SimpleCallback OKCb, CancelCb;

 private:
  Child<Button> btn_OK{this, "btn_OK"}, btn_Cancel{this, "btn_Cancel"};
};

}  // namespace KeldSea
