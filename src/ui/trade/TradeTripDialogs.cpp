/*
 * Runs the captain's talks as chains of callbacks: a line is said, its end brings up two answers
 * or a card, and the choice either asks again or changes the caravan and closes the dialog. The
 * helpers at the top word the texts from TradeTeam, which must be set before InitTalk runs. A trip
 * can end while its talk is still open, so the steps that stop one check for arrival at the last
 * moment.
 */
#include "ui/trade/TradeTripDialogs.h"

#include "core/values/LongExtend.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/KeldTradeCalculator.h"
#include "game/trade/TradeLineData.h"
#include "game/trade/TradeTeamData.h"
#include "game/trade/TradeTools.h"
#include "ui/fleet/TradeFleetMgrUI.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/trade/TradeGainWidget.h"
#include "ui/trade/TradeSetDialog.h"

namespace KeldSea {

// Without values the talk is returned as it was looked up. With values its message is formatted
// first, and a new struct is built from that text alone.
KeldNpcTalkStruct TradeTeamDialog::Talk_(const char* id, const std::vector<std::string>& values) const {
  auto talk = KeldGameUtils::GetTradeTeamTalk(id, *TradeTeam);
  return values.empty() ? talk : KeldNpcTalkStruct(talk.GetMessageFormat(values));
}

// Does nothing when there is no spot to hold the answers.
void TradeTeamDialog::Ask_(const char* left, SimpleCallback onLeft, const char* right,
                           SimpleCallback onRight) {
  if (Spot_())
    KeldTalkChoice_Two::CreateMe(Spot_(), std::move(onLeft), std::move(onRight), left, right, true);
}

// Asks for the way back at each call, so the time told is the one at the moment the warning is
// worded.
std::string TradeTeamDialog::BackTimeStr_() const {
  return LongExtend::ToHM_CN(TradeTools::GetBackData(*TradeTeam->DispatchData)->DispatchTime);
}

bool TradeTeamDialog::HasArrived_() const {
  return TradeTeam->DispatchData->CheckComplete();
}

// --- To a new home

void TradeDispatchDialog::InitTalk() {
  Say_(Talk_("fnchat317"), {this, [this] {
                              Ask_("终止派遣", {this, &TradeDispatchDialog::Warn_}, "没事",
                                   {this, &TownDialog::Quit});
                            }});
}

void TradeDispatchDialog::Warn_() {
  Say_(Talk_("fnchat319", {BackTimeStr_()}), {this, [this] {
                                                Ask_("考虑一下", {this, &TownDialog::Quit}, "确认终止",
                                                     {this, &TradeDispatchDialog::Stop_});
                                              }});
}

void TradeDispatchDialog::Stop_() {
  // Checked here and not when the talk opens: a caravan that arrived while the player was reading
  // has no trip left to cancel, and the dialog just closes.
  if (!HasArrived_()) TradeTools::CancelDiaspatch(*TradeTeam);
  Quit();
}

// The box closes itself, so it is not this dialog's to close.
void TradeDispatchOverDialog::InitTalk() {
  const std::string& port = TradeTeam->DispatchData->EPort;
  if (TradeTools::CanTradeTeamStayPort(port))
    KeldUIManager::CreatNpcChat(Talk_("fnchat318", {KeldGameUtils::GetPortName(port)}),
                                {this, &TradeDispatchOverDialog::DispatchOver_});
  else
    KeldUIManager::CreatNpcChat(Talk_("fnchat338"), {this, &TradeDispatchOverDialog::OnEnemyPort_});
}

void TradeDispatchOverDialog::DispatchOver_() {
  // Comes before the route dialog is opened, so that dialog meets the caravan as it is after the
  // move has ended.
  TradeTools::DispatchOver(*TradeTeam);
  Quit();
  TradeSetDialog::CreatMe(TradeTeam, {});
}

void TradeDispatchOverDialog::OnEnemyPort_() {
  TradeTeam->GoBack();
  Quit();
}

// --- Trading

void TradeCancelDialog::InitTalk() {
  Say_(Talk_("fnchat274"),
       {this,
        [this] { Ask_("终止跑商", {this, &TradeCancelDialog::Warn_}, "没事", {this, &TownDialog::Quit}); }});
}

void TradeCancelDialog::Warn_() {
  // The loss that the captain names is the line's BuyPrice. It goes in ahead of the time for the
  // way back, and that order must match the places in the talk.
  std::string lost = KeldGameUtils::GetSimpleNumStr(TradeTeam->TradeLine->BuyPrice);
  Say_(Talk_("fnchat275", {lost, BackTimeStr_()}), {this, [this] {
                                                      Ask_("考虑一下", {this, &TownDialog::Quit}, "确认终止",
                                                           {this, &TradeCancelDialog::Stop_});
                                                    }});
}

void TradeCancelDialog::Stop_() {
  // A trip that has ended in the meantime keeps its trade line; only one still under way loses it.
  if (!HasArrived_()) TradeTools::RemoveTradeLine(*TradeTeam);
  Quit();
}

void TradeCompleteSetDialog::InitTalk() {
  const std::string& port = TradeTeam->DispatchData->EPort;
  std::string profit = KeldGameUtils::GetColorNumber(
      KeldTradeCalculator::GetTradeLineRealProfit(*TradeTeam->TradeLine), false);
  std::string name = KeldGameUtils::GetPortName(port);
  SimpleCallback read{this, &TradeCompleteSetDialog::ShowChoice_};
  if (TradeTools::CanTradeTeamStayPort(port)) return Say_(Talk_("fnchat314", {profit, name}), read);
  // Only a caravan that may not stay hears how long the way from this port to HomePort takes. Both
  // lines lead on to the same card.
  long long home = TradeTools::GetDispatchData(*TradeTeam, port, TradeTeam->HomePort)->DispatchTime;
  Say_(Talk_("fnchat316", {profit, name, LongExtend::ToHM_CN(home)}), read);
}

// The card only reports the choice. The caravan itself changes in SetStay_ and SetBack_, so
// closing the dialog before either has run leaves it as it was.
void TradeCompleteSetDialog::ShowChoice_() {
  if (!Spot_()) return;
  auto* card = TradeGainWidget::CreatMe(Spot_());
  card->InitData(TradeTeam);
  card->StayCb = {this, &TradeCompleteSetDialog::SetStay_};
  card->BackCb = {this, &TradeCompleteSetDialog::SetBack_};
}

void TradeCompleteSetDialog::SetStay_() {
  TradeTools::TradeStay(*TradeTeam);
  Quit();
  TradeSetDialog::CreatMe(TradeTeam, {});
}

void TradeCompleteSetDialog::SetBack_() {
  TradeTools::TradeBack(*TradeTeam);
  Quit();
}

void TradeCompleteSetDialog::SetFaild() {
  TradeTools::TradeTeamDisslove(*TradeTeam);
  Quit();
}

// The fleet screen hangs on the scene's UI root and not on this dialog, which is closed first.
void TradeCompleteSetDialog::OnEditorShip() {
  Quit();
  TradeFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot())->InitEditMod();
}

}  // namespace KeldSea
