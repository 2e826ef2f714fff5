// The first mode's message with one button.
#pragma once

#include "ui/framework/boxes/PromptPanel.h"

class HintPanel : public PromptPanel {
 public:
  using PanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm);
  void OnConfirmClick();

 private:
  Child<Button> btn_Confirm{this, "DetermineButton"};
  SimpleCallback OnConfirm;
};
