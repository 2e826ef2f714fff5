// A bubble with a line of help. Its arrow points at a place; the box beside it stays on the screen.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class WidgetHelpInfo : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/DescribePop";
  static WidgetHelpInfo* CreatMe(Object* parent, float x, float y, const std::string& info);
  void Show(const std::string& info);

 private:
  void KeepOnScreen();
  Child<Text> txt_Info{this, "BG/Text"};
  Child<Object> arrow{this, "Arrow"};
  Child<Element> box{this, "BG"};
};

}  // namespace KeldSea
