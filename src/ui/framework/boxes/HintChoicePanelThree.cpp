#include "ui/framework/boxes/HintChoicePanelThree.h"

static const MadeFrom<HintChoicePanelThree> madeHintChoicePanelThree{
    "Prefab/UI/Panel/SecondaryUI/PromptPanel03"};

void HintChoicePanelThree::Init(const std::string& info) {
  ShowInfo_(info);
  btn0->SetClick({this, &HintChoicePanelThree::OnBtn0Click});
  btn1->SetClick({this, &HintChoicePanelThree::OnBtn1Click});
  btn_Cancel->SetClick({this, &HintChoicePanelThree::OnCancelClick});
}

void HintChoicePanelThree::SetBtn0(const std::string& name, SimpleCallback callback, bool interactable) {
  btn0->SetLabel(name);
  OnBtn0 = std::move(callback);
  btn0->SetInteractable(interactable);
}

void HintChoicePanelThree::SetBtn1(const std::string& name, SimpleCallback callback, bool interactable) {
  btn1->SetLabel(name);
  OnBtn1 = std::move(callback);
  btn1->SetInteractable(interactable);
}

void HintChoicePanelThree::SetCancelButton(SimpleCallback callback, bool interactable) {
  OnCancel = std::move(callback);
  btn_Cancel->SetInteractable(interactable);
}

void HintChoicePanelThree::OnCancelClick() {
  OnCancel();
  Kill();
}
