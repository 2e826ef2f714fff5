#include "ui/port/KeldTreasureTrade.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Widgets.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/trade/TreasureData.h"
#include "ui/fleet/TreasureIconWidget.h"
#include "ui/framework/talks/KeldTalkChoice_Three.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const MadeFrom<TreasureVillageBuyWidget> madeBuy{TreasureVillageBuyWidget::Res};
static const MadeFrom<TreasureMarketSellWidget> madeSell{TreasureMarketSellWidget::Res};

static void Set(const ViewObjBase& widget, const char* path, const std::string& text) {
  widget.object()->Find<Text>(path)->SetText(text);
}

// --- Buying

TreasureVillageBuyWidget* TreasureVillageBuyWidget::CreatMe(Object* parent, Shared<KeldPortData> pData) {
  auto* widget = StagioUtils::CreateObjBinding<TreasureVillageBuyWidget>(Res, parent);
  widget->PortData = std::move(pData);
  widget->RefreshInfo();
  return widget;
}

void TreasureVillageBuyWidget::RefreshInfo() {
  PairDataInt room = KeldPlayerGameData::Me->FleetData->GetTreasureCount();
  Set(*this, "root/Room", Format(TreasureCountHint, room.Cur, room.Max));
  Set(*this, "root/Refresh", Format(RefreshHint, KeldSeaDate::Me->GetSeasonRemainDays()));
  Object* spot = object()->Find("root/ChoiceSpot");
  for (Object* old : spot->Children()) old->Destroy();
  auto* choice =
      KeldTalkChoice_Two::CreateMe(spot, {this, &TreasureVillageBuyWidget::OnCloseClick},
                                   {this, &TreasureVillageBuyWidget::OnBuyClick}, "离开", "购买", false);
  const std::string& id = PortData->GetTreasure();
  choice->SetRightInteractable(!id.empty());
  object()->Find("root/Item")->SetActive(!id.empty());
  object()->Find("root/SoldOut")->SetActive(id.empty());
  if (id.empty()) return;
  const Row& row = KeldConfig::KXTreasureCfg[id];
  int price = TreasureCalculator::GetTreasureBuyPrice(id, PortData->PortId);
  std::string text = KeldGameUtils::GetSimpleNumStr(price);
  object()->Find<Image>("root/Item/icon")->SetSprite(IconRes + row.Str("icon"));
  Set(*this, "root/Item/name", row.Str("name"));
  Set(*this, "root/Item/about", row.Str("des"));
  Set(*this, "root/Item/price/num",
      KeldGameUtils::CheckMat(KeldConfig::GoldID, -price) ? text
                                                          : KeldGameUtils::GetColorStr(text, "FF0000"));
}

// --- Selling

TreasureMarketSellWidget* TreasureMarketSellWidget::CreatMe(Object* parent, const std::string& pId,
                                                            Shared<ExploreFleetData> fData) {
  auto* widget = StagioUtils::CreateObjBinding<TreasureMarketSellWidget>(Res, parent);
  widget->PortId = pId;
  widget->FleetData = std::move(fData);
  auto* choice = KeldTalkChoice_Two::CreateMe(
      widget->object()->Find("root/ChoiceSpot"), {widget, &TreasureMarketSellWidget::OnCloseClick},
      {widget, &TreasureMarketSellWidget::OnSellClick}, "拒绝", "卖出", false);
  choice->GetRightBtnPos()->Get<Button>()->SetSingle(true);
  widget->pageView = widget->list_->Add<PageView>();
  auto makeIcon = [widget](Object* place) -> ViewObjBase* {
    auto* icon = TreasureIconWidget::CreatMe(place);
    icon->ClickCb = {widget, &TreasureMarketSellWidget::OnTreasureClick};
    return icon;
  };
  widget->pageView->InitPageView(PageCapacity, 0, {widget, makeIcon},
                                 {widget, &TreasureMarketSellWidget::RefreshTreasureIcon});
  widget->RefreshInfo();
  return widget;
}

void TreasureMarketSellWidget::RefreshInfo() {
  Treasures = FleetData->GetTreasures();
  PairDataInt hold = FleetData->GetTreasureCount();
  Set(*this, "root/Count", hold.ToString());
  pageView->RefreshObjCount((hold.Max / PageCapacity + 1) * PageCapacity);
  if (!Treasures.empty()) OnTreasureClick(Treasures.front());
}

void TreasureMarketSellWidget::RefreshTreasureIcon(ViewObjBase* view, int pos) {
  auto* icon = static_cast<TreasureIconWidget*>(view);
  if (pos >= static_cast<int>(Treasures.size()))
    return pos < FleetData->GetTreasureCount().Max ? icon->SetEmpty() : icon->SetNone();
  icon->SetTreasureData(Treasures[static_cast<size_t>(pos)]);
  icon->SetSelectShow(icon->TreasureData == CurTreasure);
}

void TreasureMarketSellWidget::OnTreasureClick(const Treasure& treasure) {
  CurTreasure = treasure;
  SelectCb(CurTreasure);
  pageView->ShowCurPage();
  ShowCurInfo();
}

void TreasureMarketSellWidget::ShowCurInfo() {
  const Row& row = KeldConfig::KXTreasureCfg[CurTreasure->ID];
  int price = TreasureCalculator::CalculatorTreasureSellPrice(*CurTreasure, PortId);
  Set(*this, "root/Name", row.Str("name"));
  Set(*this, "root/About", row.Str("des"));
  icon_->SetSprite(Icons::Treasure + row.Str("icon"));
  Set(*this, "root/Paid/num", ToText(CurTreasure->Price));
  Set(*this, "root/Price/num",
      KeldGameUtils::GetColorStr(ToText(price), price < CurTreasure->Price ? "FF0000" : "00FF00"));
}

void TreasureMarketSellWidget::OnSellClick() {
  if (!CurTreasure) return;
  int price = TreasureCalculator::CalculatorTreasureSellPrice(*CurTreasure, PortId);
  FleetData->RemoveTreasure(CurTreasure);
  CurTreasure = nullptr;
  KeldGameUtils::GetMat(KeldConfig::GoldID, price, true);
  Global::Main->soundMgr->PlaySound(SoundKey::KXReward);
  SellCb();
}

// --- The conversation

KeldTreasureTrade* KeldTreasureTrade::CreatMe(Object* parent, SimpleCallback exitCb) {
  auto* dialog = Make_<KeldTreasureTrade>("KeldTreasureTrade", parent, std::move(exitCb));
  dialog->PortData = KeldPortMain::me->portData;
  dialog->FleetData = KeldPlayerGameData::Me->FleetData;
  dialog->Say_(Cid_Open, {dialog, &KeldTreasureTrade::Choice_});
  return dialog;
}

bool KeldTreasureTrade::HasTreasure_() {
  return FleetData->CheckHasTreasure();
}

void KeldTreasureTrade::Choice_() {
  if (!Spot_()) return;
  auto* choice = KeldTalkChoice_Three::CreateMe(Spot_(), {this, &KeldTreasureTrade::OnBuy_}, "购买",
                                                {this, &KeldTreasureTrade::OnSell_}, "出售",
                                                {this, &KeldTreasureTrade::OnBack_}, "离开", true);
  RedDotControl::CreatMe(choice->MidRedDotSpot(), {this, &KeldTreasureTrade::HasTreasure_}, true)
      ->RefreshShow();
}

void KeldTreasureTrade::ShowNoMoreGood_() {
  SayAndQuit_(KeldGameUtils::GetKXNpcTalk(Cid_NoMore)
                  .GetMessageFormat({ToText(KeldSeaDate::Me->GetSeasonRemainDays())}));
}

void KeldTreasureTrade::OnBuy_() {
  if (PortData->TreasureEmpty()) return ShowNoMoreGood_();
  Say_(Cid_Buy, {this, &KeldTreasureTrade::OpenBuyWidget_});
}

void KeldTreasureTrade::OpenBuyWidget_() {
  BuyWidget = TreasureVillageBuyWidget::CreatMe(Spot_(), PortData);
  BuyWidget->BuyCb = {this, &KeldTreasureTrade::OnBuyTreasure_};
  BuyWidget->CloseCb = {this, &KeldTreasureTrade::OnBuyClose_};
}

void KeldTreasureTrade::OnBuyTreasure_() {
  int price = TreasureCalculator::GetTreasureBuyPrice(PortData->GetTreasure(), PortData->PortId);
  if (!KeldGameUtils::CheckMat(KeldConfig::GoldID, -price)) return Say_(Cid_NoGold, {});
  if (FleetData->CheckTeasureFull()) return Say_(Cid_RoomFull, {});
  Global::Main->soundMgr->PlaySound(SoundKey::KXTreasure);
  std::string id = PortData->BuyTreasure();
  FleetData->AddTreasure(std::make_shared<TreasureData>(id, price, PortData->PortId));
  KeldGameUtils::UseMat(KeldConfig::GoldID, -price, true);
  BuyWidget->object()->SetActive(false);
  ShowNoMoreGood_();
}

void KeldTreasureTrade::OnBuyClose_() {
  BuyWidget->KillSelf();
  OnBack_();
}

void KeldTreasureTrade::OnSell_() {
  if (HasTreasure_())
    Say_(Cid_Sell, {this, &KeldTreasureTrade::OpenSellWidget_});
  else
    SayAndQuit_(Cid_NoMoreSell);
}

void KeldTreasureTrade::OpenSellWidget_() {
  SellWidget = TreasureMarketSellWidget::CreatMe(Spot_(), PortData->PortId, FleetData);
  SellWidget->SelectCb = {this, &KeldTreasureTrade::OnTreasureSelect_};
  SellWidget->SellCb = {this, &KeldTreasureTrade::OnSellSuccess_};
  SellWidget->CloseCb = {this, &KeldTreasureTrade::Quit};
}

void KeldTreasureTrade::OnTreasureSelect_(Shared<TreasureData> treasure) {
  int price = TreasureCalculator::CalculatorTreasureSellPrice(*treasure, PortData->PortId);
  Say_(KeldGameUtils::GetKXNpcTalk(Cid_Selecet)
           .GetMessageFormat(
               {KeldConfig::KXTreasureCfg[treasure->ID].Str("name"), KeldGameUtils::GetSimpleNumStr(price)}),
       {});
}

void KeldTreasureTrade::OnSellSuccess_() {
  if (HasTreasure_()) {
    SellWidget->RefreshInfo();
    return Say_(Cid_SellEnd, {});
  }
  SellWidget->KillSelf();
  SayAndQuit_(Cid_SellEnd);
}

}  // namespace KeldSea
