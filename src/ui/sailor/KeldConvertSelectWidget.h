// Chooses the rarities whose spare draws become essence at once.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldConvertSelectWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/DrawSailor/ConvertBoard";
  static KeldConvertSelectWidget* CreatMe(Object* parent, const std::string& selection);
  void ShowSelects();
  void OnButtonClick(const std::string& rare);
  void Kill();

  std::vector<std::string> Selection;
  SimpleCallback_String SelecetionChange;
  SimpleCallback QuitCb;  // after it has closed

 private:
  Child<Button> btn_Mask{this, "Mask"};
  Child<Object> buttons_{this, "board/Btns"};
};

}  // namespace KeldSea
