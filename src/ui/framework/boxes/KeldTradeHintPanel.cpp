#include "ui/framework/boxes/KeldTradeHintPanel.h"

namespace KeldSea {

static const MadeFrom<KeldTradeHintPanel> madeKeldTradeHintPanel{
    "Prefab/KeldSeaMod/UI/Login/ImportantNoticeBoard"};

void KeldTradeHintPanel::Init(const std::string& info, SimpleCallback onConfirm, const std::string& btnInfo) {
  SetSortingOrder(UIOrderLayer::Top);
  txt_info->SetText(info);
  OnConfirm = std::move(onConfirm);
  txt_Btn->SetText(btnInfo);
  btn_Confirm->SetClick({this, &KeldTradeHintPanel::OnConfirmClick});
}

void KeldTradeHintPanel::OnConfirmClick() {
  OnConfirm();
  Kill();
}

}  // namespace KeldSea
