#include "ui/framework/boxes/KeldCostChoicePanel.h"

#include "ui/framework/widgets/KeldCostItem_2.h"

namespace KeldSea {

static const MadeFrom<KeldCostChoicePanel> madeKeldCostChoicePanel{
    "Prefab/KeldSeaMod/UI/Panel/KeldCostChoicePanel"};

void KeldCostChoicePanel::Init(const std::string& info, SimpleCallback onConfirm, SimpleCallback onCancel) {
  Me = this;
  SetSortingOrder(UIOrderLayer::Top);
  btn_Confirm->SetClick({this, &KeldCostChoicePanel::OnConfirmClick});
  btn_Cancel->SetClick({this, &KeldCostChoicePanel::OnCancelClick});
  txt_info->SetText(info);
  OnConfirm = std::move(onConfirm);
  OnCancel = std::move(onCancel);
}

void KeldCostChoicePanel::SetCostInfo(const Dic<std::string, int>& cost) {
  for (auto& [id, amount] : cost) KeldCostItem_2::CreatMe(ts_Cost.Get(), id, amount);
}

void KeldCostChoicePanel::SetButtonInfo(const std::string& leftInfo, const std::string& rightInfo) {
  txt_left->SetText(leftInfo);
  txt_right->SetText(rightInfo);
}

void KeldCostChoicePanel::OnConfirmClick() {
  OnConfirm();
  Kill();
}

void KeldCostChoicePanel::OnCancelClick() {
  OnCancel();
  Kill();
}

}  // namespace KeldSea
