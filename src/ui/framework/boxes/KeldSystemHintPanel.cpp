#include "ui/framework/boxes/KeldSystemHintPanel.h"

namespace KeldSea {

static const MadeFrom<KeldSystemHintPanel> madeKeldSystemHintPanel{
    "Prefab/KeldSeaMod/UI/Panel/KeldHintPanel"};

void KeldSystemHintPanel::Init(const SystemHintData& data, SimpleCallback onConfirm) {
  SetSortingOrder(UIOrderLayer::SystemMessage);
  Data = data;
  OnConfirm = std::move(onConfirm);
  txt_info->SetText(data.Info);
  txt_Btn->SetText(data.BtnInfo);
  btn_Confirm->SetClick({this, &KeldSystemHintPanel::OnConfirmClick});
}

// Closed first, so that the next message can open.
void KeldSystemHintPanel::OnConfirmClick() {
  Kill();
  OnConfirm();
}

}  // namespace KeldSea
