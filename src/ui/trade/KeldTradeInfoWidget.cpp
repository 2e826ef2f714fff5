#include "ui/trade/KeldTradeInfoWidget.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

static const MadeFrom<KeldTradeInfoWidget> madeKeldTradeInfoWidget{KeldTradeInfoWidget::ResPath};

KeldTradeInfoWidget* KeldTradeInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldTradeInfoWidget>(ResPath, parent);
}

void KeldTradeInfoWidget::SetData(const Team& team) {
  TradeTeam = team;
  RefreshInfo_();
}

// --- What it shows

void KeldTradeInfoWidget::RefreshInfo_() {
  bool isEmpty = !TradeTeam || !TradeTools::CheckTradeTeamWorkable(*TradeTeam);
  TradeTeamState state = isEmpty ? TradeTeamState::Stay : TradeTeam->TeamState;
  bool isFree = state == TradeTeamState::Stay, isTrade = state == TradeTeamState::DispatchTrade;
  if (!isFree && !TradeTeam->DispatchData) return tLog::LogError("派遣数据丢失");
  ShowCap_(isEmpty ? "" : TradeTeam->CapId, isFree);
  empty_->SetActive(isEmpty);
  free0_->SetActive(!isEmpty && isFree);
  trade_->SetActive(isTrade);
  sail_->SetActive(!isFree && !isTrade);
  light_->SetActive(isTrade && TradeTeam->DispatchData->CheckComplete());
  if (isEmpty) return;
  switch (state) {
    case TradeTeamState::Stay:
      return ShowFree_();
    case TradeTeamState::DispatchTrade:
      return ShowTrade_();
    case TradeTeamState::DispatchStaty:
      return ShowSail_("航行中", "已完成派遣", false);
    case TradeTeamState::Back:
      return ShowSail_("返航中", "已完成", true);
  }
  tLog::LogError("未处理该状态");
}

void KeldTradeInfoWidget::ShowFree_() {
  txt_FreePort->SetText("停靠港口: " + KeldGameUtils::GetPortName(TradeTeam->HomePort));
  auto last = TradeTeam->LastTradeLine;
  txt_Last->SetText(last ? Format("上一趟 {0} → {1}  {2} {3}", KeldGameUtils::GetPortName(last->BuyPort),
                                  KeldGameUtils::GetPortName(last->SellPort),
                                  KeldConfig::KXGoodsCfg[last->Goods].Str("good"),
                                  KeldGameUtils::GetColorNumber(last->Profit, false))
                         : "还没跑过商");
}

void KeldTradeInfoWidget::ShowTrip_() {
  auto& trip = *TradeTeam->DispatchData;
  ShowTime_(trip.CheckComplete() ? "已完成" : LongExtend::ToHMS(trip.GetRemainTime()), trip.GetProcess());
}

void KeldTradeInfoWidget::ShowSail_(const char* state, const char* done, bool isBack) {
  auto& trip = *TradeTeam->DispatchData;
  ShowTrip_();
  txt_State->SetText(KeldConfig::KXSailorCfg[TradeTeam->CapId].Str("name") + "  " +
                     (trip.CheckComplete() ? KeldGameUtils::GetColorStr(done, "00FF00") : state));
  txt_Way->SetText(isBack ? "目的地: " + KeldGameUtils::GetPortName(trip.EPort)
                          : KeldGameUtils::GetPortName(trip.SPort) + " → " +
                                KeldGameUtils::GetPortName(trip.EPort));
}

void KeldTradeInfoWidget::ShowTrade_() {
  const TradeLineData& line = *TradeTeam->TradeLine;
  bool isOver = TradeTeam->DispatchData->CheckComplete();
  ShowTrip_();
  txt_From->SetText(KeldGameUtils::GetPortName(line.BuyPort));
  txt_To->SetText(KeldGameUtils::GetPortName(line.SellPort));
  txt_Cap->SetText(KeldConfig::KXSailorCfg[TradeTeam->CapId].Str("name"));
  txt_Risk->SetText(line.GetRiskStr());
  txt_Buy->SetText(KeldGameUtils::GetSimpleNumStr(line.BuyPrice));
  txt_Sell->SetText(KeldGameUtils::GetSimpleNumStr(line.SellPrice));
  txt_Profit->SetText(KeldGameUtils::GetColorNumber(line.GetProfit(), false) + "(" +
                      KeldGameUtils::GetColorStr(Utils::GetPercentStr(line.GetProfitRat(), 0),
                                                 line.GetProfit() < 0 ? "FF0000" : "00FF00") +
                      ")");
  prices_->SetActive(!isOver);
  finish_->SetActive(isOver);
}

}  // namespace KeldSea
