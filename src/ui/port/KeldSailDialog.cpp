/*
 * Runs the talk before sailing, for a port and for a village alike; words_ selects the lines and,
 * through IsPort_, the rules. After the opening line CreatSailWidget shows the fleet with three
 * choices: sail, fill everything, or leave. A purchase hides that overview, lets a supply widget
 * or the all-at-once widget ask for the amount, then pays, loads and brings the overview back.
 * ChekAllSupplyFull writes the three missing amounts that CheckSail, Supply and SupplyAll work
 * from, so it has to run before they are read.
 */
#include "ui/port/KeldSailDialog.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_Three.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/port/KeldSailWidget.h"
#include "ui/port/KeldSupplyWidgets.h"

namespace KeldSea {

using Dialog = KeldSailDialog;
// Filled by position in the order of the Words fields. All of them are plain strings, so a swapped
// pair still compiles and just makes the harbour master say the wrong thing.
const KeldSailDialog::Words KeldSailDialog::port_{
    Dialog::DefaultTalk,    Dialog::SailTalk,         Dialog::SailLackTalk,  Dialog::SupplyTalk,
    Dialog::FoodBuyTalk,    Dialog::SailorBuyTalk,    Dialog::NeedMatsTalk,  Dialog::FoodFullTalk,
    Dialog::SailorFullTalk, Dialog::SailorRunOutTalk, Dialog::AllSupplyTalk, Dialog::LackGoldTalk,
    Dialog::AllFullTalk};
// The opening and the return to the overview share one line here.
const KeldSailDialog::Words KeldSailDialog::village_{
    "fnchat232", "fnchat20",  "fnchat22",  "fnchat232", "fnchat233", "fnchat234", "fnchat240",
    "fnchat245", "fnchat246", "fnchat247", "fnchat251", "fnchat252", "fnchat254"};

KeldSailDialog* KeldSailDialog::CreatVillage(Object* parent, Shared<KeldPortData> port,
                                             Shared<ExploreFleetData> fleet, SimpleCallback exitCb) {
  auto* dialog = Make_<KeldSailDialog>("LandVillageSupplyDialog", parent, std::move(exitCb));
  // words_, the fleet and the port have to be in place before Say_, because its callback
  // CreatSailWidget reads them, words_ by way of IsPort_.
  dialog->words_ = &village_;
  dialog->FleetData = std::move(fleet);
  dialog->PortData = std::move(port);
  dialog->Say_(village_.open, {dialog, &KeldSailDialog::CreatSailWidget});
  return dialog;
}

KeldSailDialog* KeldSailDialog::CreatMe(Object* parent, Shared<ExploreFleetData> fleet,
                                        Shared<KeldPortData> port, SimpleCallback exitCb) {
  auto* dialog = Make_<KeldSailDialog>("KeldSailDialog", parent, std::move(exitCb));
  dialog->FleetData = std::move(fleet);
  dialog->PortData = std::move(port);
  dialog->Say_(DefaultTalk, {dialog, &KeldSailDialog::CreatSailWidget});
  return dialog;
}

// --- The fleet at a glance

void KeldSailDialog::CreatSailWidget() {
  if (!Spot_()) return;
  SailWidget = KeldSailWidget::CreatMe(Spot_(), FleetData);
  // A village sells no consumables, so their row goes and OnGetConsume cannot be reached from
  // there.
  if (!IsPort_()) SailWidget->HideConsume();
  SailWidget->SailorCb = {this, &KeldSailDialog::OnGetSailor};
  SailWidget->ConsumeCb = {this, &KeldSailDialog::OnGetConsume};
  SailWidget->FoodCb = {this, &KeldSailDialog::OnGetFood};
  // The callbacks and labels come in pairs: sail, fill everything, leave.
  ChoiceWidget = KeldTalkChoice_Three::CreateMe(SailWidget->GetChoicePos(), {this, &KeldSailDialog::Sail},
                                                RightBtnStr, {this, &KeldSailDialog::Supply}, MidBtnStr,
                                                {this, &KeldSailDialog::CancelDialog}, LeftBtnStr, false);
  RefreshAllSupplyBtn_();
}

void KeldSailDialog::RefreshAllSupplyBtn_() {
  ChoiceWidget->SetMidInteractable(!ChekAllSupplyFull());
}

// Sailors that the port cannot give do not count as missing.
bool KeldSailDialog::ChekAllSupplyFull() {
  // Besides answering, this stores the amounts that a later purchase charges and loads. With 20
  // sailors missing and 5 for hire, sailorSupplyC is 5; with none for hire it is 0, and the crew
  // passes as full. The lower bound of 0 keeps a negative count from being bought.
  foodSupplyC = FleetData->FoodAmount.GetGap();
  consumeSupplyC = IsPort_() ? FleetData->SupAmount.GetGap() : 0;
  sailorSupplyC = std::max(0, std::min(FleetData->GetSailorAmount().GetGap(), PortData->CanGotSailorCount()));
  return foodSupplyC == 0 && consumeSupplyC == 0 && sailorSupplyC == 0;
}

void KeldSailDialog::ShowBuySupply() {
  Say_(words_->back, {});
  ShowOverview_();
}

void KeldSailDialog::ShowOverview_() {
  // The overview was only hidden during the purchase, so its numbers are from before it and are
  // read again before it shows.
  SailWidget->RefreshInfo();
  SailWidget->object()->SetActive(true);
  RefreshAllSupplyBtn_();
}

// --- Off to sea

void KeldSailDialog::Sail() {
  // Without a flagship nobody sails. A port tells an empty fleet from one that lacks a flagship,
  // while a village has one line for both.
  if (!FleetData->GetFlagShipData())
    return Say_(!IsPort_() ? "fnchat369" : FleetData->GetShips().empty() ? CantSailTalk : NoFlagShipTalk, {});
  if (IsPort_() && !FleetData->IsCapFull()) return KeldUIManager::FloatingHint("仍有船未分配船长");
  if (IsPort_() && !FleetData->CheckShipSailorArrange())
    return KeldUIManager::FloatingHint("仍有船未分配水手");
  // The refusals above return early and leave the overview standing for another try. Once they are
  // passed it is removed, which is why GoSupply has to build a new one.
  CheckSail();
  SailWidget->KillSelf();
}

void KeldSailDialog::CheckSail() {
  // This comes first because it also refreshes the amounts listed below as lacking.
  bool isFull = ChekAllSupplyFull();
  std::string days = ToText(KeldFleetCaculator::CalculateMaxShippingDay(*FleetData));
  if (isFull)
    return Say_(KeldGameUtils::GetKXNpcTalk(words_->sail)
                    .GetMessageFormat({KeldGameUtils::GetColorStr(days, KeldConfig::MarkTextCol)}),
                {this, [this] {
                   KeldTalkChoice_Two::CreateMe(Spot_(), {this, &KeldSailDialog::CancelDialog},
                                                {this, &KeldSailDialog::OnSailConfirm}, LeftBtnStr,
                                                IsPort_() ? RightBtnStr : GoOnStr, true);
                 }});
  // Joins the names of what is missing, with a separator before all but the first: 3 sailors, 0
  // food and 5 consumables give "水手，耗材".
  std::string lacks;
  for (auto [name, count] :
       {std::pair{"水手", sailorSupplyC}, {"水粮", foodSupplyC}, {"耗材", consumeSupplyC}})
    if (count >= 1) lacks += (lacks.empty() ? "" : "，") + std::string(name);
  Say_(KeldGameUtils::GetKXNpcTalk(words_->sailLack).GetMessageFormat({days, lacks}),
       {this, [this] {
          KeldTalkChoice_Three::CreateMe(Spot_(), {this, &KeldSailDialog::OnSailConfirm},
                                         IsPort_() ? GoOnStr : RightBtnStr, {this, &KeldSailDialog::GoSupply},
                                         "前去补给", {this, &KeldSailDialog::CancelDialog}, LeftBtnStr, true);
        }});
}

void KeldSailDialog::GoSupply() {
  if (!IsPort_()) Say_(words_->open, {});  // a harbour master goes on telling what is missing
  CreatSailWidget();
}

void KeldSailDialog::OnSailConfirm() {
  // Tasks can hold the player back in a port, not in a village. The check waits for the final
  // confirmation, and a refusal ends the dialog.
  if (IsPort_() && !KeldTaskMgr::me->CanExitPort()) {
    KeldUIManager::CreatKeldDialog(CanNotExitPortTalk);
    return Quit();
  }
  // Taken out before Close_, so that nothing is read from the dialog once it has been closed.
  auto port = PortData;
  Close_();
  KeldGameEvent::ExitPort(port);
}

// --- Everything at once

void KeldSailDialog::Supply() {
  if (ChekAllSupplyFull()) return Say_(words_->allFull, {});
  // Starts with a gold entry of 0 for the case that no consumables are bought. Otherwise their
  // price replaces it, other materials included, and food and sailors are added to its gold: 50
  // gold and 10 of a material, plus 30 for food and 20 for sailors, make 100 gold and 10 of the
  // material.
  AllSupplyCost = {{KeldConfig::GoldID, 0}};
  if (consumeSupplyC > 0) AllSupplyCost = KeldPortCalculator::CalculateConsumPrice(*PortData, consumeSupplyC);
  AllSupplyCost[KeldConfig::GoldID] += KeldPortCalculator::CalculateFoodPrice(*PortData, foodSupplyC) +
                                       KeldPortCalculator::CalculateSailorPrice(*PortData, sailorSupplyC);
  Say_(words_->all, {});
  SailWidget->object()->SetActive(false);
  if (!Spot_()) return;
  allSupplyWidget = AllSupplyWidget::CreatMe(Spot_());
  allSupplyWidget->CancelCb = {this, &KeldSailDialog::CloseAllSupply};
  allSupplyWidget->SupplyCb = {this, &KeldSailDialog::SupplyAll};
  allSupplyWidget->InitInfo(IsPort_(), PortData->GotSailor.Cur, sailorSupplyC, consumeSupplyC, foodSupplyC,
                            AllSupplyCost);
}

void KeldSailDialog::SupplyAll() {
  auto costs = KeldGameUtils::ChangeUseMat(AllSupplyCost);
  // Short of gold or materials, nothing is taken and the widget stays open, so the player can
  // still cancel.
  if (!KeldGameUtils::CheckMats(costs)) return Say_(words_->lackGold, {});
  KeldGameUtils::UseMats(costs, true);
  if (foodSupplyC > 0) FleetData->SupplyFood(foodSupplyC);
  if (consumeSupplyC > 0) FleetData->GetSupAmount(consumeSupplyC);
  if (sailorSupplyC > 0) {
    // Both sides are told the number hired: the port books it as given out and the fleet takes it
    // aboard. One without the other would make the counts disagree.
    PortData->SetGotSailor(sailorSupplyC);
    FleetData->AddSailors(sailorSupplyC);
  }
  CloseAllSupply();
}

void KeldSailDialog::CloseAllSupply() {
  allSupplyWidget->KillSelf();
  if (IsPort_()) Say_(words_->back, {});
  ShowOverview_();
}

// --- One after the other

std::string KeldSailDialog::RefillTime_() const {
  return LongExtend::ToHM_CN(KeldWorldData::me->GetSailorRemainTimes());
}

void KeldSailDialog::Buying_(KeldSupplyWidget* widget, SimpleCallback_Int buy) {
  // The overview stays hidden until ShowBuySupply, which is reached by buying as well as by
  // turning back. The widget calls these callbacks unchecked, so all three must be set before the
  // player can click.
  SailWidget->object()->SetActive(false);
  widget->BuyCb = std::move(buy);
  widget->BuyOtherCb = {this, &KeldSailDialog::ShowBuySupply};
  widget->NeedMatsCb = {this, &KeldSailDialog::ShowNeedMatsTalk};
}

void KeldSailDialog::Pay_(const Dic<std::string, int>& price, int count) {
  // The price is for one unit and a negative amount means spending: 8 gold each for 5 units is
  // booked as -40. Nothing is checked here, as the widget has already made sure that the sum can
  // be paid.
  for (auto& [mat, each] : price) KeldGameUtils::UseMat(mat, -each * count, true);
}

void KeldSailDialog::OnGetFood() {
  if (FleetData->FoodAmount.GetGap() == 0) return Say_(words_->foodFull, {});
  Buying_(KeldFoodSupplyWidget::CreatMe(Spot_(), FleetData->FoodAmount,
                                        KeldPortCalculator::CalculateFoodPrice(*PortData, 1)),
          {this, &KeldSailDialog::OnBuyFood});
  Say_(words_->food, {});
}

void KeldSailDialog::OnBuyFood(int count) {
  // Priced by the same call that gave the widget its unit price, so the player is charged what was
  // shown.
  Pay_({{KeldConfig::GoldID, KeldPortCalculator::CalculateFoodPrice(*PortData, 1)}}, count);
  FleetData->SupplyFood(count);
  ShowBuySupply();
}

void KeldSailDialog::OnGetConsume() {
  if (FleetData->SupAmount.GetGap() == 0) return Say_(ConsumeFullTalk, {});
  Buying_(KeldConsumeSupplyWidget::CreatMe(Spot_(), FleetData->SupAmount,
                                           KeldPortCalculator::CalculateConsumPrice(*PortData, 1)),
          {this, &KeldSailDialog::OnBuyConsum});
  Say_(ConsumeBuyTalk, {});
}

void KeldSailDialog::OnBuyConsum(int count) {
  // Consumables can cost several materials, so the whole price list goes to Pay_, not gold alone.
  Pay_(KeldPortCalculator::CalculateConsumPrice(*PortData, 1), count);
  FleetData->GetSupAmount(count);
  ShowBuySupply();
}

void KeldSailDialog::OnGetSailor() {
  PairDataInt crew = FleetData->GetSailorAmount();
  // A full crew is answered before the port's own stock is looked at, so the player does not hear
  // about a shortage that makes no difference.
  if (crew.GetGap() == 0) return Say_(words_->sailorFull, {});
  if (PortData->CanGotSailorCount() < 1)
    return Say_(KeldGameUtils::GetKXNpcTalk(words_->sailorRunOut).GetMessageFormat({RefillTime_()}), {});
  Buying_(KeldSailorSupplyWidget::CreatMe(Spot_(), PortData, crew, PortData->GotSailor),
          {this, &KeldSailDialog::OnBuySailor});
  Say_(KeldGameUtils::GetKXNpcTalk(words_->sailor)
           .GetMessageFormat({ToText(PortData->CanGotSailorCount()), RefillTime_()}),
       {});
}

void KeldSailDialog::OnBuySailor(int count) {
  Pay_({{KeldConfig::GoldID, KeldPortCalculator::CalculateSailorPrice(*PortData, 1)}}, count);
  PortData->SetGotSailor(count);
  FleetData->AddSailors(count);
  ShowBuySupply();
}

}  // namespace KeldSea
