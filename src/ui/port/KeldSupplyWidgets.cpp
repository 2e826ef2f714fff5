/*
 * Lets the player pick with a slider how much food, consumables or sailors to buy. The three
 * CreatMe methods differ in limits and price and hand both to Open_, which sets up the shared
 * controls. Slider moves pass through OnSliderChange to RefreshShow. Confirming checks the cost
 * and reports the amount through BuyCb; paying and loading are left to the owner.
 */
#include "ui/port/KeldSupplyWidgets.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/port/KeldSailWidget.h"

namespace KeldSea {

static const MadeFrom<KeldFoodSupplyWidget> madeFood{KeldFoodSupplyWidget::Res};
static const MadeFrom<KeldConsumeSupplyWidget> madeConsume{KeldConsumeSupplyWidget::Res};
static const MadeFrom<KeldSailorSupplyWidget> madeSailor{KeldSailorSupplyWidget::Res};

static KeldSupplyWidget::Price Times(const KeldSupplyWidget::Price& price, int count) {
  KeldSupplyWidget::Price all;
  for (auto& [mat, each] : price) all.Set(mat, each * count);
  return all;
}

void KeldSupplyWidget::Open_(int stock, int most, int shown, Price price) {
  // The slider stands for the stock after the purchase, not the amount bought. It therefore cannot
  // go below what is already aboard, and bought is its value less MinCount.
  MinCount = stock;
  MaxCount = std::max(stock, most);
  shown_ = shown;
  price_ = std::move(price);
  btn_Add->SetClick({this, &KeldSupplyWidget::OnAdd});
  btn_Reduce->SetClick({this, &KeldSupplyWidget::OnReduce});
  // The scale runs to the full capacity even if less can be bought. A capacity of 0 still gets a
  // length of 1.
  sld_Amount->SetRange(0, static_cast<float>(std::max(1, shown)), true);
  KeldTalkChoice_Two::CreateMe(object()->Find("root/ChoicePos"), {this, &KeldSupplyWidget::OnBuyOhter},
                               {this, &KeldSupplyWidget::OnConfrim}, LeftBtnStr, RightBtnStr, false);
  // Starts at the most the player can pay for, and shows it before the slider is listened to.
  OnSliderChange(static_cast<float>(MinCount + Affordable_()));
  sld_Amount->OnChange({this, &KeldSupplyWidget::OnSliderChange});
}

// As much as the player's purse allows of what is missing.
int KeldSupplyWidget::Affordable_() const {
  int count = MaxCount - MinCount;
  // The scarcest material decides: with 20 missing, 100 gold at 8 each allows 12. Free materials
  // are skipped, which also avoids dividing by 0.
  for (auto& [mat, each] : price_)
    if (each > 0) count = std::min(count, KeldGameUtils::GetMatCount(mat) / each);
  return count;
}

void KeldSupplyWidget::OnSliderChange(float count) {
  // The scale is wider than the permitted range, so a handle dragged too far is put back to the
  // nearest limit.
  sld_Amount->SetValue(std::clamp(count, static_cast<float>(MinCount), static_cast<float>(MaxCount)), false);
  RefreshShow();
}

void KeldSupplyWidget::RefreshShow() {
  int bought = Value_() - MinCount;
  txt_Rat->SetText(Format("{0}/{1}", Value_(), shown_));
  txt_Count->SetText("+" + ToText(bought));
  for (auto& [mat, cost] : Times(price_, bought)) {
    // There are two places for costs, so whatever is not gold goes to the second.
    Object* place = object()->Find(mat == KeldConfig::GoldID ? "root/Costs/Gold" : "root/Costs/Wood");
    place->Find<Text>("num")->SetText(KeldGameUtils::GetColorStr(
        KeldGameUtils::GetSimpleNumStr(cost),
        KeldGameUtils::CheckMat(mat, -cost) ? KeldConfig::NormalCol : KeldConfig::NegativeCol));
  }
  ShowMore_();
}

void KeldSupplyWidget::OnBuyOhter() {
  KillSelf();
  BuyOtherCb();
}

void KeldSupplyWidget::OnConfrim() {
  int bought = Value_() - MinCount;
  // Confirming without adding anything counts as turning back.
  if (bought < 1) return OnBuyOhter();
  // The widget stays open here, so the player can choose less and try again.
  if (!KeldGameUtils::CheckMats(KeldGameUtils::ChangeUseMat(Times(price_, bought)))) return NeedMatsCb();
  KillSelf();
  BuyCb(bought);
}

KeldFoodSupplyWidget* KeldFoodSupplyWidget::CreatMe(Object* parent, const PairDataInt& food, int price) {
  auto* widget = StagioUtils::CreateObjBinding<KeldFoodSupplyWidget>(Res, parent);
  widget->Open_(food.Cur, food.Max, food.Max, {{KeldConfig::GoldID, price}});
  return widget;
}

KeldConsumeSupplyWidget* KeldConsumeSupplyWidget::CreatMe(Object* parent, const PairDataInt& supplies,
                                                          const Price& price) {
  auto* widget = StagioUtils::CreateObjBinding<KeldConsumeSupplyWidget>(Res, parent);
  widget->Open_(supplies.Cur, supplies.Max, supplies.Max, price);
  return widget;
}

KeldSailorSupplyWidget* KeldSailorSupplyWidget::CreatMe(Object* parent, Shared<KeldPortData> port,
                                                        const PairDataInt& crew,
                                                        const PairDataInt& portSailor) {
  auto* widget = StagioUtils::CreateObjBinding<KeldSailorSupplyWidget>(Res, parent);
  // Must come before Open_, which already draws the widget and so reaches ShowMore_, where the
  // port is read.
  widget->PortData = std::move(port);
  // With 12 of 30 aboard and 5 for hire, the slider moves between 12 and 17 on a scale up to 30.
  widget->Open_(crew.Cur, std::min(crew.Cur + portSailor.Cur, crew.Max), crew.Max,
                {{KeldConfig::GoldID, KeldPortCalculator::CalculateSailorPrice(*widget->PortData, 1)}});
  return widget;
}

void KeldSailorSupplyWidget::ShowMore_() {
  object()
      ->Find<Text>("root/PortTitle")
      ->SetText((PortData->CheckBuildComplete() ? AllSupplyWidget::PortSailorStr
                                                : AllSupplyWidget::VillageSailorStr) +
                ToText(PortData->GotSailor.Cur));
}

}  // namespace KeldSea
