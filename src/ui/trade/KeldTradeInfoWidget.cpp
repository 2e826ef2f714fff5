#include "ui/trade/KeldTradeInfoWidget.h"

#include "config/KeldConfig.h"
#include "core/LongExtend.h"
#include "core/StagioUtils.h"
#include "core/Utils.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/scene/Tween.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"

namespace KeldSea {

static const char *const ResPath = "Prefab/KeldSeaMod/UI/Trade/TradeInfoWidget", *const CapPath = "Sprite/KeldSea/UI/Icon/Icon_Roles/";
static const MadeFrom<KeldTradeInfoWidget> made{ResPath};

static std::string PortName(const std::string& id) { return KeldGameUtils::GetPortName(id); }

KeldTradeInfoWidget* KeldTradeInfoWidget::CreatMe(Object* parent, bool showDetail) {
  auto* line = StagioUtils::CreateObjBinding<KeldTradeInfoWidget>(ResPath, parent);
  line->btn_Icon->OnClick({line, [line] { line->IconCallback(line); }});
  line->btn_Detail->OnClick({line, [line] { line->DetailCallback(line); }});
  line->isDetail_ = showDetail;
  line->btn_Detail->object()->SetActive(showDetail);
  return line;
}

void KeldTradeInfoWidget::SetData(const Team& team) {
  TradeTeam = team;
  RefreshInfo_();
}

void KeldTradeInfoWidget::SetDetailShow(bool isShow) {
  if (std::exchange(isDetail_, isShow) == isShow) return;
  Object* detail = btn_Detail->object();
  float to = isShow ? 1 : 0;
  detail->SetActive(true);
  detail->SetLocalScale({1 - to, 1});
  Tween::Alpha(detail, to, 0.3f);
  Tween::Scale(detail, Vector2{to, 1}, 0.3f).OnEnd({this, [this] { btn_Detail->object()->SetActive(isDetail_); }});
}

// --- What it shows

void KeldTradeInfoWidget::RefreshInfo_() {
  bool isEmpty = !TradeTeam || !TradeTools::CheckTradeTeamWorkable(*TradeTeam);
  TradeTeamState state = isEmpty ? TradeTeamState::Stay : TradeTeam->TeamState;
  bool isFree = state == TradeTeamState::Stay, isTrade = state == TradeTeamState::DispatchTrade;
  if (!isFree && !TradeTeam->DispatchData) return tLog::LogError("派遣数据丢失");
  add_->SetActive(isEmpty);
  img_Cap->object()->SetActive(!isEmpty);
  free_->SetActive(!isEmpty && isFree);
  progress_->SetActive(!isFree);
  empty_->SetActive(isEmpty);
  free0_->SetActive(!isEmpty && isFree);
  trade_->SetActive(isTrade);
  sail_->SetActive(!isFree && !isTrade);
  light_->SetActive(isTrade && TradeTeam->DispatchData->CheckComplete());
  if (isEmpty) return;
  img_Cap->SetSprite(CapPath + TradeTeam->CapId);
  switch (state) {
    case TradeTeamState::Stay: return ShowFree_();
    case TradeTeamState::DispatchTrade: return ShowTrade_();
    case TradeTeamState::DispatchStaty: return ShowSail_("航行中", "已完成派遣", false);
    case TradeTeamState::Back: return ShowSail_("返航中", "已完成", true);
  }
  tLog::LogError("未处理该状态");
}

void KeldTradeInfoWidget::ShowFree_() {
  txt_FreePort->SetText("停靠港口: " + PortName(TradeTeam->HomePort));
  auto last = TradeTeam->LastTradeLine;
  txt_Last->SetText(last ? Format("上一趟 {0} → {1}  {2} {3}", PortName(last->BuyPort), PortName(last->SellPort),
                                  KeldConfig::KXGoodsCfg[last->Goods].Str("good"), KeldGameUtils::GetColorNumber(last->Profit, false))
                         : "还没跑过商，点这里派活儿");
}

void KeldTradeInfoWidget::ShowTime_(const std::string& done) {
  auto& trip = *TradeTeam->DispatchData;
  txt_Time->SetText(trip.CheckComplete() ? done : LongExtend::ToHMS(trip.GetRemainTime()));
  img_Fill->SetFill(trip.GetProcess());
}

void KeldTradeInfoWidget::ShowSail_(const char* state, const char* done, bool isBack) {
  auto& trip = *TradeTeam->DispatchData;
  ShowTime_("已完成");
  txt_State->SetText(KeldConfig::KXSailorCfg[TradeTeam->CapId].Str("name") + "  " +
                     (trip.CheckComplete() ? KeldGameUtils::GetColorStr(done, "00FF00") : state));
  txt_Way->SetText(isBack ? "目的地: " + PortName(trip.EPort) : PortName(trip.SPort) + " → " + PortName(trip.EPort));
}

void KeldTradeInfoWidget::ShowTrade_() {
  const TradeLineData& line = *TradeTeam->TradeLine;
  bool isOver = TradeTeam->DispatchData->CheckComplete();
  ShowTime_("已完成");
  txt_From->SetText(PortName(line.BuyPort));
  txt_To->SetText(PortName(line.SellPort));
  txt_Risk->SetText(ToText(line.Risk * 100) + "%");
  txt_Buy->SetText(KeldGameUtils::GetSimpleNumStr(line.BuyPrice));
  txt_Sell->SetText(KeldGameUtils::GetSimpleNumStr(line.SellPrice));
  txt_Profit->SetText(KeldGameUtils::GetColorNumber(line.GetProfit(), false) + "(" +
                      KeldGameUtils::GetColorStr(Utils::GetPercentStr(line.GetProfitRat(), 0), line.GetProfit() < 0 ? "FF0000" : "00FF00") + ")");
  prices_->SetActive(!isOver);
  finish_->SetActive(isOver);
}

}  // namespace KeldSea
