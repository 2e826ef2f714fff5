// A message that the player confirms with one button.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldHintPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm, const std::string& btnInfo);
  void OnConfirmClick();

 private:
  Child<Text> txt_Btn{this, "root/ConfirmBtn/Text"};
  Child<Text> txt_info{this, "root/Notice"};
  Child<Button> btn_Confirm{this, "root/ConfirmBtn"};
  SimpleCallback OnConfirm;
};

}  // namespace KeldSea
