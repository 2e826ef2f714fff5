// The first mode's choice between two actions, or none. It stays open until its owner or the player closes
// it.
#pragma once

#include "ui/framework/boxes/PromptPanel.h"

class HintChoicePanelThree : public PromptPanel {
 public:
  using PanelBase::Init;
  void Init(const std::string& info);
  void SetBtn0(const std::string& name, SimpleCallback callback, bool interactable);
  void SetBtn1(const std::string& name, SimpleCallback callback, bool interactable);
  void SetCancelButton(SimpleCallback callback, bool interactable);
  void OnBtn0Click() { OnBtn0(); }
  void OnBtn1Click() { OnBtn1(); }
  void OnCancelClick();

 private:
  Child<Button> btn0{this, "Button0"};
  Child<Button> btn1{this, "Button1"};
  Child<Button> btn_Cancel{this, "CancelButton"};
  SimpleCallback OnBtn0, OnBtn1, OnCancel;
};
