// One line of advice over a map.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class TipTitle : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Common/TipTitle";
  static TipTitle* CreatMe(Object* parent);
  void ShowInfo(const std::string& info);
  void Hide() { object()->SetActive(false); }

 private:
  Child<Text> txt_Info{this, "root/Text"};
};

}  // namespace KeldSea
