#include "ui/map/notices/KeldMailInfoPanel.h"

#include "net/accounts/KeldMailData.h"
#include "ui/map/notices/KeldMailItemWidget.h"

namespace KeldSea {

static const MadeFrom<KeldMailInfoPanel> madeKeldMailInfoPanel{"Prefab/KeldSeaMod/UI/Mail/MailDetailPanel"};

void KeldMailInfoPanel::Init() {
  btn_Read->SetClick({this, [this] { ClickCb(MailData); }});
}

void KeldMailInfoPanel::SetData(Mail mail) {
  MailData = std::move(mail);
  Show();
}

void KeldMailInfoPanel::Show() {
  txt_Title->SetText(MailData->Title);
  txt_Info->SetText(MailData->Text);
  txt_Info->FitHeight();
  KeldMailItemWidget::ShowRewards(*MailData, ts_Rewards.Get());
}

}  // namespace KeldSea
