// The first mode's question: confirm or cancel.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class HintChoicePanel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm, SimpleCallback onCancel);
  void OnConfirmClick();
  void OnCancelClick();

 private:
  Child<Text> txt_info{this, "Info"};
  Child<Button> btn_Confirm{this, "DetermineButton"};
  Child<Button> btn_Cancel{this, "CancelButton"};
  SimpleCallback OnConfirm, OnCancel;
};
