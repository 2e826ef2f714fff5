// Turns as much word of one sailor into essence as the player chooses. Any screen can hold it;
// none does yet.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldFragSingleConvertWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/SailorStatus/FragSingleConvertWidget";
  static KeldFragSingleConvertWidget* CreatMe(Object* parent, const std::string& sailorId);
  void RefreshInfo();
  void OnValueChange(float value);
  void OnAddCount() { Choose_(CurCount + 1); }
  void OnSubCount() { Choose_(CurCount - 1); }
  void OnCancelClick() { KillSelf(); }
  void OnCheckoutClick();

  std::string SailorID;
  int MaxCount = 0, CurCount = 0;  // held, chosen
  SimpleCallback ConvertCallback;  // after a conversion

 private:
  void Choose_(int count);
  Child<Slider> slider_{this, "root/BG/InputArea/ProgressBar/Slider"};
  Child<Button> btn_Plus{this, "root/BG/InputArea/ProgressBar/plus"},
      btn_Reduce{this, "root/BG/InputArea/ProgressBar/reduce"}, btn_Cancel{this, "root/BG/CancelButton"},
      btn_Checkout{this, "root/BG/CheckoutButton"};
  Child<Text> txt_Count{this, "root/BG/InputArea/NumInfor"}, txt_Ess{this, "root/BG/OutcomeArea/Icon/Text"};
  Child<Image> img_Ess{this, "root/BG/OutcomeArea/Icon"};
};

}  // namespace KeldSea
