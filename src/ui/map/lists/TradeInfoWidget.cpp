#include "ui/map/lists/TradeInfoWidget.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"

namespace KeldSea {

static const MadeFrom<TradeInfoWidget> madeCaravanList{TradeInfoWidget::Res};
static const MadeFrom<TradeLineInfoWidget> madeTradeLine{TradeLineInfoWidget::Res};
static const char* const FinishStr = "<color=#00FF00>已完成</color>";

TradeInfoWidget* TradeInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<TradeInfoWidget>(Res, parent);
}

void KeldMapTradeInfoWidget::RefreshInfo() {
  if (!TradeTeam) return;
  const std::string& captain = TradeTeam->CapId;
  TeamIcon->SetCapShow(captain, TeamIconType::Trade);
  txt_TeamName->SetText(Format("{0}({1}/{2})",
                               captain.empty() ? "空闲商舰队" : KeldConfig::KXSailorCfg[captain].Str("name"),
                               TradeTeam->GetShipCount(), TradeTeam->MaxShipCount));
  if (TradeTeam->TeamState != TradeTeamState::Stay) return ShowTrip_();
  ShowWay_(KeldGameUtils::GetPortName(TradeTeam->HomePort));
  ShowState_("停靠中");
}

void KeldMapTradeInfoWidget::ShowTrip_() {
  auto name = KeldGameUtils::GetPortName;
  const TradeTeamDispatchData& trip = *TradeTeam->DispatchData;
  std::string left = LongExtend::ToHMS(trip.GetRemainTime());
  if (TradeTeam->TeamState == TradeTeamState::DispatchTrade) {
    const TradeLineData& line = *TradeTeam->TradeLine;
    ShowWay_(name(line.BuyPort), name(line.SellPort));
    return ShowState_(KeldConfig::KXGoodsCfg[line.Goods].Str("good"),
                      trip.CheckComplete() ? FinishStr : left);
  }
  bool isBack = TradeTeam->TeamState == TradeTeamState::Back;
  if (isBack)
    ShowWay_(name(trip.EPort));
  else
    ShowWay_(name(trip.SPort), name(trip.EPort));
  if (trip.CheckComplete())
    ShowState_(FinishStr);
  else
    ShowState_(isBack ? "返航中" : "远洋派遣中", left);
}

TradeLineInfoWidget* TradeLineInfoWidget::CreatMe(Object* parent, Shared<TradeLineData> lineData) {
  auto* widget = StagioUtils::CreateObjBinding<TradeLineInfoWidget>(Res, parent);
  widget->LineData = std::move(lineData);
  widget->Show();
  return widget;
}

void TradeLineInfoWidget::Show() {
  auto team = LineData->TradeTeam();
  txt_Name->SetText(KeldConfig::KXSailorCfg[team->CapId].Str("name") + "商船队");
  txt_Good->SetText(KeldConfig::KXGoodsCfg[LineData->Goods].Str("good"));
  if (!team->DispatchData) return tLog::LogError("派遣数据确实");
  bool isOver = team->DispatchData->CheckComplete();
  img_Dot->SetColor(StagioUtils::ParseColor(isOver ? "00FF00" : "FF0000"));
  txt_Process->SetText(isOver ? "已完成" : LongExtend::ToHM_CN(team->DispatchData->GetRemainTime()));
}

}  // namespace KeldSea
