// The first mode's question: confirm or cancel.
#pragma once

#include "ui/framework/boxes/PromptPanel.h"

class HintChoicePanel : public PromptPanel {
 public:
  using PanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm, SimpleCallback onCancel);
  void OnConfirmClick();
  void OnCancelClick();

 private:
  Child<Button> btn_Confirm{this, "DetermineButton"};
  Child<Button> btn_Cancel{this, "CancelButton"};
  SimpleCallback OnConfirm, OnCancel;
};
