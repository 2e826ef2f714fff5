#include "ui/port/TreasureMarketBuyWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/trade/TreasureData.h"
#include "ui/port/KeldTreasureTrade.h"

namespace KeldSea {

static const MadeFrom<KeldTreasureWidget> madeTreasure{KeldTreasureWidget::Res};
static const MadeFrom<TreasureMarketBuyWidget> madeMarketBuy{TreasureMarketBuyWidget::Res};

// --- One treasure

KeldTreasureWidget* KeldTreasureWidget::CreatMe(Object* parent) {
  auto* widget = StagioUtils::CreateObjBinding<KeldTreasureWidget>(Res, parent);
  widget->btn_->SetClick({widget, &KeldTreasureWidget::OnClick});
  return widget;
}

void KeldTreasureWidget::SetOffered_(bool offered) {
  info_->SetActive(offered);
  soldOut_->SetActive(!offered);
  btn_->SetInteractable(offered);
}

void KeldTreasureWidget::ShowInfo(const std::string& tid, int pos, const std::string& pid) {
  TreasureId = tid, Pos = pos, PortId = pid;
  SetOffered_(true);
  const Row& row = KeldConfig::KXTreasureCfg[tid];
  int price = TreasureCalculator::GetTreasureBuyPrice(tid, pid);
  std::string text = KeldGameUtils::GetSimpleNumStr(price);
  if (!KeldGameUtils::CheckMat(KeldConfig::GoldID, -price)) text = KeldGameUtils::GetColorStr(text, "FF0000");
  info_->Find<Text>("name")->SetText(row.Str("name"));
  info_->Find<Text>("price/num")->SetText(text);
  info_->Find<Image>("icon")->SetSprite(Icons::Treasure + row.Str("icon"));
}

// --- The sheet

TreasureMarketBuyWidget* TreasureMarketBuyWidget::CreatMe(Object* parent, Shared<KeldPortData> pData) {
  auto* widget = StagioUtils::CreateObjBinding<TreasureMarketBuyWidget>(Res, parent);
  widget->PortData = std::move(pData);
  widget->choice_ = KeldTalkChoice_Two::CreateMe(
      widget->object()->Find("root/ChoiceSpot"), {widget, &TreasureMarketBuyWidget::OnCloseClick},
      {widget, &TreasureMarketBuyWidget::OnBuyClick}, "离开", "购买", false);
  widget->RefreshInfo({widget->PortData->GetTreasure()});
  return widget;
}

void TreasureMarketBuyWidget::RefreshInfo(const std::vector<std::string>& treasures) {
  PairDataInt room = KeldPlayerGameData::Me->FleetData->GetTreasureCount();
  object()
      ->Find<Text>("root/Room")
      ->SetText(Format(TreasureVillageBuyWidget::TreasureCountHint, room.Cur, room.Max));
  object()
      ->Find<Text>("root/Refresh")
      ->SetText(Format(TreasureVillageBuyWidget::RefreshHint, KeldSeaDate::Me->GetSeasonRemainDays()));
  for (auto& old : TreasureWidgets) old->KillSelf();
  TreasureWidgets.clear();
  CurSelect = nullptr;
  for (const std::string& id : treasures) {
    auto* widget = KeldTreasureWidget::CreatMe(object()->Find("root/List"));
    widget->ClickCb = {this, &TreasureMarketBuyWidget::OnSelecet};
    if (id.empty())
      widget->ShowEmpty();
    else
      widget->ShowInfo(id, static_cast<int>(TreasureWidgets.size()), PortData->PortId);
    TreasureWidgets.push_back(widget);
    if (!id.empty() && !CurSelect) OnSelecet(widget);
  }
  choice_->SetRightInteractable(static_cast<bool>(CurSelect));
}

void TreasureMarketBuyWidget::OnSelecet(KeldTreasureWidget* widget) {
  if (CurSelect) CurSelect->SetSelectShow(false);
  CurSelect = widget;
  CurSelect->SetSelectShow(true);
}

void TreasureMarketBuyWidget::OnBuyClick() {
  if (CurSelect) BuyCb(CurSelect->Pos);
}

}  // namespace KeldSea
