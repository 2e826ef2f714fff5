#include "ui/port/PortInfoNpcDialog.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/talks/KeldTalkChoice_Cost.h"

namespace KeldSea {

PortInfoNpcDialog* PortInfoNpcDialog::CreatMe(Object* parent, SimpleCallback quitCb) {
  auto* dialog = Make_<PortInfoNpcDialog>("PortInfoNpcDialog", parent, std::move(quitCb));
  dialog->MapData = KeldWorldData::me->GetSeaById(KeldPortMain::me->portData->PortMap);
  dialog->InitDialog();
  return dialog;
}

void PortInfoNpcDialog::InitDialog() {
  if (MapData->CheckOpenInfo())
    return SayAndQuit_(KeldGameUtils::GetKXNpcTalk(NoInfoTalk)
                           .GetMessageFormat({ToText(KeldSeaDate::Me->GetHalfYearRemainDays())}));
  std::string sea = KeldConfig::KXMapCfg[KeldPortMain::me->portData->PortMap].Str("name");
  Say_(KeldGameUtils::GetKXNpcTalk(OpenTalk).GetMessageFormat({sea}),
       {this, &PortInfoNpcDialog::OpenBuyWidget});
}

void PortInfoNpcDialog::OpenBuyWidget() {
  if (!Spot_()) return;
  KeldTalkChoice_Cost::CreateMe(Spot_(), {this, &PortInfoNpcDialog::OnNotBuyInfo},
                                {this, &PortInfoNpcDialog::OnClickBuy}, "不买", "购买", true)
      ->SetCost(KeldConfig::GoldID, -InfoCostt);
}

void PortInfoNpcDialog::OnClickBuy() {
  if (KeldGameUtils::CheckMat(KeldConfig::GoldID, -InfoCostt))
    OnBuyInfo();
  else
    SayAndQuit_(NoGoldTalk);
}

void PortInfoNpcDialog::OnBuyInfo() {
  KeldGameUtils::UseMat(KeldConfig::GoldID, -InfoCostt, true);
  Say_(BuyTalk, {this, &PortInfoNpcDialog::OnBuyInfoQuit});
  MapData->OpenInfo();
}

void PortInfoNpcDialog::OnBuyInfoQuit() {
  BuyInfoCb();
  Quit();
}

}  // namespace KeldSea
