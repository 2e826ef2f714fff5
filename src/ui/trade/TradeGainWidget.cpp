#include "ui/trade/TradeGainWidget.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/trade/TradeFacts.h"

namespace KeldSea {

static const MadeFrom<TradeGainWidget> madeTradeGainWidget{TradeGainWidget::ResPath};

TradeGainWidget* TradeGainWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<TradeGainWidget>(ResPath, parent);
}

void TradeGainWidget::InitData(const Shared<TradeTeamData>& team) {
  TradeTeam = team;
  bool isStay = TradeTools::CanTradeTeamStayPort(team->DispatchData->EPort);
  KeldTalkChoice_One::CreateMe(answerSpot_.Get(), {this, &TradeGainWidget::Answer_, isStay},
                               isStay ? "停靠" : "返航");
  ShowInfo_(*team->TradeLine);
}

void TradeGainWidget::ShowInfo_(const TradeLineData& line) {
  const Row& good = KeldConfig::KXGoodsCfg[line.Goods];
  TradeFacts::ShowGoods(lines_->Parent(), line.Goods);
  TradeFacts facts(lines_.Get());
  facts.Set("Start", KeldGameUtils::GetPortName(line.BuyPort));
  facts.Set("End", KeldGameUtils::GetPortName(line.SellPort));
  facts.Set("Goods", Format("{0}（{1}）", good.Str("good"),
                            KeldConfig::KXGoodsTypeCfg[good.Str("goodtype")].Str("good")));
  facts.Set("Load", ToText(line.Count));
  facts.Set("Buy", KeldGameUtils::GetSimpleNumStr(line.UnitBuyPrice));
  facts.Set("Sell", KeldGameUtils::GetSimpleNumStr(line.UnitSellPrice));
  facts.Set("Tax", TradeFacts::TaxStr(KeldGameUtils::GetSimpleNumStr(line.Tax), line.Tax == 0));
  facts.Set("Time", LongExtend::ToHM_CN(line.TradeTime));
  facts.Set("Risk", Utils::GetPercentStr(line.Risk, 0));

  TradeFacts totals(totals_.Get());
  totals.Set("Cost", KeldGameUtils::GetSimpleNumStr(line.BuyPrice));
  totals.Set("Income", KeldGameUtils::GetSimpleNumStr(KeldTradeCalculator::GetTradeLineEarn(line)));
  totals.Set("Profit",
             KeldGameUtils::GetColorNumber(KeldTradeCalculator::GetTradeLineRealProfit(line), false));
  totals.Set("Rate", Utils::GetPercentStr(KeldTradeCalculator::GetTradeLineRealProfitRat(line), 0));
  ShowLoss_(line);
}

void TradeGainWidget::ShowLoss_(const TradeLineData& line) {
  bool isRobbed = line.LineLoss.Loss >= 1;
  lost_->SetActive(isRobbed);
  if (!isRobbed) return txt_Info->SetText("尽管沿途并不太平，但好在没遇到任何危险");
  txt_Lost->SetText(ToText(-line.LineLoss.Loss));
  switch (line.LineLoss.RiskType) {
    case TradeLineRiskType::LowRisk:
      return txt_Info->SetText("路上遇到小股海盗骚扰，损失了小部分货物");
    case TradeLineRiskType::MidRisk:
      return txt_Info->SetText("路上遇到海盗袭击，我们不得不修理了受损的船只");
    case TradeLineRiskType::MidHighRisk:
      return txt_Info->SetText("有惊无险地击退了沿途的海盗，损失了不少货物");
    case TradeLineRiskType::HighRisk:
      return txt_Info->SetText("艰难击退了海盗的袭击，损失了大量货物");
    case TradeLineRiskType::None:
      return;
  }
}

void TradeGainWidget::Answer_(bool isStay) {
  KillSelf();
  (isStay ? StayCb : BackCb)();
}

}  // namespace KeldSea
