#include "ui/trade/TradeSetDialog.h"

#include <cstdlib>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeFleetData.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/talks/KeldTalkChoice_Four.h"
#include "ui/framework/talks/KeldTalkChoice_Three.h"
#include "ui/trade/KeldTradeMap.h"
#include "ui/trade/TradeSettingWidget.h"

namespace KeldSea {

static std::string ProfitStr(int profit) {
  return Format(profit < 0 ? "亏了<color=#FF4100>{0}</color>" : "赚了<color=#00DB00>{0}</color>",
                KeldGameUtils::GetSimpleNumStr(std::abs(profit)));
}

void TradeSetDialog::InitTalk() {
  Me = this;
  const Row& cap = KeldConfig::KXSailorCfg[TradeTeam->CapId];
  auto last = TradeTeam->LastTradeLine;
  OpenTalk = KeldGameUtils::GetKXNpcTalk(last ? SetFleetTalk : NewFleetTalk)
                 .ChangeNameIcon(cap.Str("icon"), cap.Str("name"));
  if (last)
    OpenTalk =
        OpenTalk.GetMessageFormat({KeldGameUtils::GetPortName(last->BuyPort),
                                   KeldGameUtils::GetPortName(last->SellPort), ProfitStr(last->Profit)});
  Say_(OpenTalk, {this, &TradeSetDialog::ShowChoice_});
}

void TradeSetDialog::ShowChoice_() {
  if (!Spot_()) return;
  SimpleCallback change{this, &TradeSetDialog::ChangeTrade}, dispatch{this, &TradeSetDialog::Dispatch},
      rest{this, &TownDialog::Quit};
  if (TradeTeam->LastTradeLine)
    InfoWidget =
        KeldTalkChoice_Four::CreateMe(Spot_(), {this, &TradeSetDialog::TradeAgain}, "再来一趟", change,
                                      "更换商路", dispatch, "远洋派遣", rest, "暂时歇息", false)
            ->object();
  else
    InfoWidget = KeldTalkChoice_Three::CreateMe(Spot_(), change, "设置商路", dispatch, "远洋派遣", rest,
                                                "暂时歇息", false)
                     ->object();
}

// --- The last route again

void TradeSetDialog::TradeAgain() {
  InfoWidget->SetActive(false);
  Sport = TradeTeam->LastTradeLine->BuyPort;
  Eport = TradeTeam->LastTradeLine->SellPort;
  if (!CheckTradeWorkabel_()) return;
  if (TradeFleetData::me->CheckTradeLine(Sport)) return Refuse_(Talk_(TakenTalk));
  Say_(TradeSettingTool::GetTradeOpenTalk(Sport, Eport, TradeTeam),
       {this, &TradeSetDialog::TradeAginTalkEnd_});
}

bool TradeSetDialog::CheckTradeWorkabel_() {
  auto port = KeldWorldData::me->GetPortData(Sport);
  if (!TradeTools::CheckTradePortSafe(Sport) || !TradeTools::CheckTradePortSafe(Eport)) {
    SayAndQuit_(Talk_(UnsafeTalk));
    return false;
  }
  if (!CheckPolicyBook_()) return false;
  if (KeldTradeCalculator::CalculatorPortGoodsCount(*port) == 0) {
    Refuse_(Talk_(LackGoodsTalk, {port->Name}));
    return false;
  }
  int gold = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  if (KeldTradeCalculator::CalculatorMaxBuyCount(*port, gold, TradeTeam.get()) > 0) return true;
  Refuse_(Talk_(LackGoldTalk));
  return false;
}

bool TradeSetDialog::CheckPolicyBook_() {
  if (KeldPlayerGameData::Me->PlayerRoleData->PolicyBook >= KeldConfig::TradePolicyCost) return true;
  tLog::Log("缺少策书");
  InfoWidget->SetActive(false);
  SayAndQuit_(Talk_(LackPolicyTalk));
  return false;
}

void TradeSetDialog::Refuse_(const KeldNpcTalkStruct& talk) {
  Say_(talk, {this, &TradeSetDialog::ShowInfo_});
}

void TradeSetDialog::TradeAginTalkEnd_() {
  if (!Spot_()) return;
  TradeSetting = TradeSettingWidget::CreatMe(Spot_());
  TradeSetting->Init(Sport, Eport, TradeTeam);
  TradeSetting->CancelCb = {this, &TradeSetDialog::OnRepeatCancel_};
  TradeSetting->OkCb = {this, &TradeSetDialog::OnRepeatComplete_};
}

void TradeSetDialog::OnRepeatCancel_() {
  TradeSetting->KillSelf();
  Say_(OpenTalk, {});
  ShowInfo_();
}

void TradeSetDialog::OnRepeatComplete_(int count) {
  TradeCount = count;
  TradeSetting->object()->SetActive(false);
  TradeSettingTool::SetTrade(npcChat.Get(), Sport, Eport, TradeTeam, {this, &TradeSetDialog::OnRepeatCancel_},
                             {this, &TradeSetDialog::RepetComfirm_});
}

void TradeSetDialog::RepetComfirm_() {
  auto& world = *KeldWorldData::me;
  auto line =
      KeldGameEvent::SetTradeLine(world.GetPortData(Sport), world.GetPortData(Eport), TradeCount, TradeTeam);
  if (line)
    SetFleetSuccess_(line);
  else
    Refuse_(Talk_(LackGoldTalk));
}

void TradeSetDialog::SetFleetSuccess_(const Shared<TradeLineData>& line) {
  isTelling_ = true;
  Quit();
  KeldGameEvent::SetTradeLineSuccess(line, {this, &TradeSetDialog::OnTradeSetComplete_});
}

void TradeSetDialog::OnTradeSetComplete_() {
  Leave_();
  SetTradeCompleteCb();
}

void TradeSetDialog::OnDestroyed() {
  if (!isTelling_) Leave_();
}

void TradeSetDialog::Leave_() {
  if (Me == this) Me = nullptr;
}

// --- From the chart. The talk waits behind it.

void TradeSetDialog::ChangeTrade() {
  if (!CheckPolicyBook_()) return;
  OpenMap_();
  KeldTradeMap::CreatMe(TradeTeam, {this, &TradeSetDialog::SetFleetSuccess_},
                        {this, &TradeSetDialog::OnMapQuit_});
}

void TradeSetDialog::Dispatch() {
  OpenMap_();
  KeldDispatchTradeMap::CreatMe(TradeTeam, {this, &TownDialog::Quit}, {this, &TradeSetDialog::OnMapQuit_});
}

void TradeSetDialog::OpenMap_() {
  KeldUIManager::HideUI();
  npcChat->object()->SetActive(false);
}

void TradeSetDialog::OnMapQuit_() {
  KeldUIManager::ShowUI();
  npcChat->object()->SetActive(true);
}

}  // namespace KeldSea
