#include "ui/framework/boxes/HintChoicePanel.h"

static const MadeFrom<HintChoicePanel> madeHintChoicePanel{"Prefab/UI/Panel/SecondaryUI/PromptPanel02"};

void HintChoicePanel::Init(const std::string& info, SimpleCallback onConfirm, SimpleCallback onCancel) {
  ShowInfo_(info);
  OnConfirm = std::move(onConfirm);
  OnCancel = std::move(onCancel);
  btn_Confirm->SetClick({this, &HintChoicePanel::OnConfirmClick});
  btn_Cancel->SetClick({this, &HintChoicePanel::OnCancelClick});
}

void HintChoicePanel::OnConfirmClick() {
  OnConfirm();
  Kill();
}

void HintChoicePanel::OnCancelClick() {
  OnCancel();
  Kill();
}
