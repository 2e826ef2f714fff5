#include "ui/framework/boxes/KeldHintPanel.h"

namespace KeldSea {

static const MadeFrom<KeldHintPanel> madeKeldHintPanel{"Prefab/KeldSeaMod/UI/Panel/KeldHintPanel"};

void KeldHintPanel::Init(const std::string& info, SimpleCallback onConfirm, const std::string& btnInfo) {
  SetSortingOrder(UIOrderLayer::Top);
  txt_info->SetText(info);
  OnConfirm = std::move(onConfirm);
  txt_Btn->SetText(btnInfo);
  btn_Confirm->SetClick({this, &KeldHintPanel::OnConfirmClick});
}

void KeldHintPanel::OnConfirmClick() {
  OnConfirm();
  Kill();
}

}  // namespace KeldSea
