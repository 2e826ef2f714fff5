#include "ui/framework/boxes/HintPanel.h"

static const MadeFrom<HintPanel> madeHintPanel{"Prefab/UI/Panel/SecondaryUI/PromptPanel01"};

void HintPanel::Init(const std::string& info, SimpleCallback onConfirm) {
  ShowInfo_(info);
  OnConfirm = std::move(onConfirm);
  btn_Confirm->SetClick({this, &HintPanel::OnConfirmClick});
}

void HintPanel::OnConfirmClick() {
  OnConfirm();
  Kill();
}
