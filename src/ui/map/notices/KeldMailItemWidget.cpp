#include "ui/map/notices/KeldMailItemWidget.h"

#include "core/views/StagioUtils.h"
#include "net/accounts/KeldMailData.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const MadeFrom<KeldMailItemWidget> madeKeldMailItemWidget{KeldMailItemWidget::Res};

KeldMailItemWidget* KeldMailItemWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldMailItemWidget>(Res, parent);
}

void KeldMailItemWidget::Init() {
  btn_Open->SetClick({this, [this] { ClickCb(MailData); }});
}

void KeldMailItemWidget::SetData(Mail mail) {
  MailData = std::move(mail);
  Show();
}

void KeldMailItemWidget::Show() {
  txt_Title->SetText(MailData->Title);
  ShowRewards(*MailData, ts_Rewards.Get());
}

void KeldMailItemWidget::ShowRewards(const KeldMailData& mail, Object* spot) {
  auto rewards = mail.GetRewards();
  if (!rewards) return;
  for (auto& [id, count] : *rewards) KeldCostItem::CreatMe(spot, id, count);
}

}  // namespace KeldSea
