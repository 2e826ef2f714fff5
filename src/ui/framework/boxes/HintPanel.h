// The first mode's message with one button.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class HintPanel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm);
  void OnConfirmClick();

 private:
  Child<Text> txt_info{this, "Info"};
  Child<Button> btn_Confirm{this, "DetermineButton"};
  SimpleCallback OnConfirm;
};
