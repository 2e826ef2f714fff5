#include "ui/framework/boxes/KeldHintChoicePanel.h"

namespace KeldSea {

static const MadeFrom<KeldHintChoicePanel> madeKeldHintChoicePanel{
    "Prefab/KeldSeaMod/UI/Panel/KeldHintChoicePanel"};

void KeldHintChoicePanel::Init(const std::string& info, SimpleCallback onConfirm, SimpleCallback onCancel) {
  Me = this;
  SetSortingOrder(UIOrderLayer::Top);
  btn_Confirm->SetClick({this, &KeldHintChoicePanel::OnConfirmClick});
  btn_Cancel->SetClick({this, &KeldHintChoicePanel::OnCancelClick});
  txt_info->SetText(info);
  OnConfirm = std::move(onConfirm);
  OnCancel = std::move(onCancel);
}

void KeldHintChoicePanel::SetButtonInfo(const std::string& leftInfo, const std::string& rightInfo) {
  txt_left->SetText(leftInfo);
  txt_right->SetText(rightInfo);
}

// Closed first, so that an answer may ask the next question.
void KeldHintChoicePanel::OnConfirmClick() {
  Kill();
  OnConfirm();
}

void KeldHintChoicePanel::OnCancelClick() {
  Kill();
  OnCancel();
}

}  // namespace KeldSea
