// A veil for a lesson, whose button appears at once or after a while. The button leads nowhere by itself.
// No lesson uses it yet.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class FTUE_Panel : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/FTUE/FTUE_UI_Mask_Panel";
  static FTUE_Panel* CreateMe(int animId, float delaySec, SimpleCallback cb);

  SimpleCallback TapCallBack;

 protected:
  void Init() override;

 private:
  void ShowButton_() { ConfirmBtn->object()->SetActive(true); }

  Child<Text> InfoText{this, "InfoText"};
  Child<Button> ConfirmBtn{this, "ConfirmBtn"};
};

}  // namespace KeldSea
