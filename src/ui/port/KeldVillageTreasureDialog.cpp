#include "ui/port/KeldVillageTreasureDialog.h"

#include "config/KeldConfig.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/trade/TreasureData.h"
#include "ui/port/KeldTreasureTrade.h"

namespace KeldSea {

KeldVillageTreasureDialog* KeldVillageTreasureDialog::CreatMe(Object* parent, Shared<KeldPortData> pData,
                                                              SimpleCallback exitCb) {
  auto* dialog = Make_<KeldVillageTreasureDialog>("VillageTreasureDialog", parent, std::move(exitCb));
  dialog->PortData = std::move(pData);
  dialog->Say_(dialog->PortData->TreasureEmpty() ? NoTreasureTalk : CanBuyTalk,
               {dialog, &KeldVillageTreasureDialog::OpenBuyWidget});
  return dialog;
}

void KeldVillageTreasureDialog::OpenBuyWidget() {
  if (!Spot_()) return;
  BuyWidget = TreasureVillageBuyWidget::CreatMe(Spot_(), PortData);
  BuyWidget->BuyCb = {this, &KeldVillageTreasureDialog::OnBuy};
  BuyWidget->CloseCb = {this, &KeldVillageTreasureDialog::OnClose};
}

void KeldVillageTreasureDialog::OnBuy() {
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  int price = TreasureCalculator::GetTreasureBuyPrice(PortData->GetTreasure(), PortData->PortId);
  if (!KeldGameUtils::CheckMat(KeldConfig::GoldID, -price)) return Say_(NoGoldTalk, {});
  if (fleet.CheckTeasureFull()) return Say_(RoomFullTalk, {});
  fleet.AddTreasure(std::make_shared<TreasureData>(PortData->BuyTreasure(), price, PortData->PortId));
  KeldGameUtils::UseMat(KeldConfig::GoldID, -price, true);
  BuyWidget->KillSelf();
  SayLast_(BuySuccessTalk);
}

void KeldVillageTreasureDialog::OnClose() {
  BuyWidget->KillSelf();
  if (PortData->TreasureEmpty())
    Quit();
  else
    SayLast_(BuyFailTalk);
}

}  // namespace KeldSea
