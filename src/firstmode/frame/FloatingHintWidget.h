// A gain or loss that rises under the head bar. Those of one grant follow each other.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"

class FloatingHintWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Widget/FallingInfoWidget";

  // Without a head bar on screen nothing shows.
  static void ShowMats(const std::string& hints);  // "6093,500;6091,-20"
  static void ShowMats(const Dic<std::string, int>& hints);
  static void ShowHints(std::vector<std::string> hints);  // each "name,amount"
  static FloatingHintWidget* CreatMe(const std::string& Title, const std::string& Info, Object* parent);

  SimpleCallback OnMovingEnd;  // it has risen

 private:
  void Show(const std::string& Title, const std::string& Info);
  void Moving();

  Child<Text> txt_Title{this, "ObjNameData"}, txt_Info{this, "ObjNumData"};
};
