#include "ui/trade/TradeSettingWidget.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeTeamData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Cost.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/trade/TradeFacts.h"

namespace KeldSea {

using Calc = KeldTradeCalculator;
static const char* const PolicyBook = "6008";
static const MadeFrom<TradeSettingWidget> madeTradeSettingWidget{TradeSettingWidget::ResPath};

static KeldPortData& LinePort(const std::string& id) {
  return *KeldWorldData::me->GetPortData(id);
}
static int Gold() {
  return KeldGameUtils::GetMatCount(KeldConfig::GoldID);
}

TradeSettingWidget* TradeSettingWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<TradeSettingWidget>(ResPath, parent);
}

void TradeSettingWidget::Init(const std::string& sport, const std::string& eport, const Team& team) {
  Sport = sport, Eport = eport, TradeTeam = team;
  auto &start = LinePort(sport), &end = LinePort(eport);
  buyUnit_ = Calc::GetBuyUnitPrice(start, team.get());
  profitUnit_ = Calc::CalculatorTradeUnitProfit(start, end, team.get());
  MaxVal = Calc::CalculatorTeamCapacity(*team);
  RMaxVal = std::min(MaxVal, Calc::CalculatorPortGoodsCount(start));
  StartVal = CurVal = std::min(RMaxVal, Calc::CalculatorMaxBuyCount(start, Gold(), team.get()));

  TradeFacts facts(lines_.Get());
  facts.ShowStart(start, *team);
  facts.ShowEnd(start, end, *team);
  btn_Add->OnClick({this, &TradeSettingWidget::Step_, 1});
  btn_Minus->OnClick({this, &TradeSettingWidget::Step_, -1});
  Answers =
      KeldTalkChoice_Cost::CreateMe(answerSpot_.Get(), {this, [this] { CancelCb(); }},
                                    {this, &TradeSettingWidget::OnConfirm_}, "容我想想", "确认贸易", false);
  Answers->SetCost(PolicyBook, -KeldConfig::TradePolicyCost);
  tLog::Log(CurVal, "可以买的最大值");
  sld_Count->SetRange(static_cast<float>(MinVal), static_cast<float>(MaxVal), true);
  sld_Count->SetValue(static_cast<float>(CurVal), false);
  sld_Count->OnChange({this, &TradeSettingWidget::OnSlide_});
  ShowProfit_();
}

Object* TradeSettingWidget::GetConfirmBtn() const {
  return Answers->GetRightBtn();
}

void TradeSettingWidget::OnSlide_(float value) {
  if (value > static_cast<float>(RMaxVal)) return sld_Count->SetValue(static_cast<float>(RMaxVal));
  CurVal = RoundToInt(value);
  ShowProfit_();
}

void TradeSettingWidget::Step_(int by) {
  sld_Count->SetValue(static_cast<float>(std::clamp(CurVal + by, MinVal, std::max(MinVal, RMaxVal))));
}

void TradeSettingWidget::ShowProfit_() {
  int cost = buyUnit_ * CurVal;
  IsLackGolds = !KeldGameUtils::CheckMat(KeldConfig::GoldID, -cost);
  warning_->SetActive(IsLackGolds);
  auto& stock = LinePort(Sport).Support;
  TradeFacts(lines_.Get()).Set("Stock", Format("{0}/{1}", stock.Cur - CurVal, stock.Max));
  txt_Count->SetText(Format("{0}/{1}", CurVal, MaxVal));

  TradeFacts totals(totals_.Get());
  std::string costStr = KeldGameUtils::GetSimpleNumStr(cost);
  totals.Set("Cost", (IsLackGolds ? KeldGameUtils::GetColorStr(costStr, "FF0000") : costStr) + "/" +
                         KeldGameUtils::GetSimpleNumStr(Gold()));
  totals.Set("Income", KeldGameUtils::GetSimpleNumStr((buyUnit_ + profitUnit_) * CurVal));
  totals.Set("Profit", KeldGameUtils::GetColorNumber(profitUnit_ * CurVal, false));
  totals.Set("Rate", Utils::GetPercentStr(static_cast<float>(profitUnit_) / static_cast<float>(buyUnit_), 0));
}

void TradeSettingWidget::OnConfirm_() {
  if (IsLackGolds) return KeldUIManager::FloatingHint("金币不足");
  OkCb(CurVal);
}

// --- What the captain says

KeldNpcTalkStruct TradeSettingTool::GetTradeOpenTalk(const std::string& sport, const std::string& eport,
                                                     const Team& team) {
  auto &start = LinePort(sport), &end = LinePort(eport);
  float rate = static_cast<float>(Calc::CalculatorTradeUnitProfit(start, end, team.get())) /
               static_cast<float>(Calc::GetBuyUnitPrice(start, team.get()));
  const char* talk = Calc::CalculatorTradeRisk(sport, eport, team.get()) > 0.7f ? "fnchat284"
                     : rate < 0                                                 ? "fnchat281"
                     : static_cast<double>(rate) <= 0.3                         ? "fnchat282"
                     : rate <= 1                                                ? "fnchat239"
                                                                                : "fnchat283";
  return KeldGameUtils::GetTradeTeamTalk(talk, *team);
}

void TradeSettingTool::SetTrade(KeldNpcChat* npcChat, const std::string& sport, const std::string& eport,
                                const Team& team, SimpleCallback cancelCb, SimpleCallback okCb) {
  if (!npcChat || Calc::CalculatorTradeUnitProfit(LinePort(sport), LinePort(eport), team.get()) >= 0)
    return okCb();
  npcChat->Reload(KeldGameUtils::GetTradeTeamTalk("fnchat285", *team),
                  {npcChat, [=] {
                     KeldTalkChoice_Two::CreateMe(npcChat->GetWidgetSpot(), cancelCb, okCb, "取消", "确定",
                                                  true);
                   }});
}

}  // namespace KeldSea
