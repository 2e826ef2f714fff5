// A caravan sets out, with a trade line or to stay in another port.
#include "config/KeldConfig.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/values/TimeTagTools.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/task/tutorial/SkippedTutorial.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

void KeldGameEvent::TradeDispatchSuccess(const TradeTeam& tradeTeam, const Port& port) {
  auto trip = TradeTools::GetDispatchPortData(*tradeTeam, port->PortId);
  auto talk = KeldGameUtils::GetTradeTeamTlakLs(TradeDispatchTalk, *tradeTeam);
  if (!talk.empty())
    talk[0] = talk[0].GetMessageFormat(
        {KeldGameUtils::GetPortName(port->PortId), LongExtend::ToHM_CN(trip->DispatchTime)});
  tradeTeam->SetDispatchStay(trip);
  KeldGameLogsTools::AddLog_TradeDispatch(*tradeTeam);
  KeldUIManager::CreatKeldDialog(talk);
}

Shared<TradeLineData> KeldGameEvent::SetTradeLine(const Port& Sport, const Port& Eport, int TradeCount,
                                                  const TradeTeam& team) {
  using Calc = KeldTradeCalculator;
  int tax = Calc::GetTradeTax(*Sport, team.get());
  int buyPrice = Calc::GetBuyUnitPrice(*Sport, team.get()) * TradeCount;
  if (buyPrice < 0 || KeldForceData::Me->GetMatCount(KeldConfig::GoldID) < buyPrice) {
    tLog::LogError("金币不足，不可设置商路");
    return nullptr;
  }
  KeldPlayerGameData::Me->PlayerRoleData->UsePolicy(KeldConfig::TradePolicyCost);
  int sellPrice = Calc::GetShowSellUnitPrice(*Sport, *Eport, team.get()) * TradeCount;
  float risk = Calc::CalculatorTradeRisk(Sport->PortId, Eport->PortId, team.get());
  KeldGameUtils::UseMat(KeldConfig::GoldID, -buyPrice, true);

  const std::string& good = Sport->Speciality;
  int profit = Calc::CalculatorTradeUnitProfit(*Sport, *Eport, team.get()) * TradeCount;
  long long time = Calc::CalculatorTradeTimes(Sport->PortId, Eport->PortId, *team, true);
  auto line = std::make_shared<TradeLineData>(TradeTools::GetTradeTeamPos(*team), Sport->PortId,
                                              Eport->PortId, Calc::CalculatorGoodPrice(*Sport, good),
                                              Calc::CalculatorGoodPrice(*Eport, good), buyPrice, sellPrice,
                                              risk, tax, profit, good, TradeCount, time);
  auto trip = std::make_shared<TradeTeamDispatchData>(team->HomePort, Eport->PortId,
                                                      TimeTagTools::GetTimeTag(), time);
  TradeTools::AddTradeLine(*team, trip, line);
  return line;
}

void KeldGameEvent::SetTradeLineSuccess(const Shared<TradeLineData>& tradeLine, SimpleCallback endCb) {
  Sound_(SoundKey::KXStartTrade);
  auto talk = KeldGameUtils::GetTradeTeamTlakLs(TradeSuccessTalk, *tradeLine->TradeTeam());
  talk.resize(1);
  talk[0] =
      talk[0].GetMessageFormat({LongExtend::ToHM_CN(tradeLine->TradeTime), ToText(tradeLine->GetProfit())});
  SimpleCallback said = [endCb] { SkippedTutorial::OnCaravanSent(endCb); };
  SimpleCallback shown = [=] { KeldUIManager::CreatKeldDialog(talk, said); };
  if (!FlowScreens::TradeFleetComplete(shown)) shown();
}

}  // namespace KeldSea
