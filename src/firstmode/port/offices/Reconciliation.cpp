/*
 * Stages the peace offer of the nation that rules the open port. The constructor asks, with the
 * price put into the first line, and the answer leads to onFailed_ or onMade_. Refusal and consent
 * go on in the same questDialog, while a lack of gold closes it and shows a message box.
 */
#include "firstmode/port/offices/Reconciliation.h"

#include "config/GameConfig.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

// A friendship of -1 makes the offer due, 0 does not.
bool Reconciliation::IsDue() {
  const std::string& nation = Global::GameWorldData->TownPort->nation;
  return nation != GameConfig::NationNon && MyFleetData().NationFriend.Get(nation) < 0;
}

Reconciliation::Reconciliation(std::optional<NpcTalkStruct> king, SimpleCallback onMade,
                               SimpleCallback onFailed)
    : nation_(Global::GameWorldData->TownPort->nation),
      king_(std::move(king)),
      onMade_(std::move(onMade)),
      onFailed_(std::move(onFailed)) {
  auto offer = Lines_(MakeFriendTalk);
  offer.at(0) = offer.at(0).GetMessageFormat({ToText(FleetCalculator::NationMakeFriendCost(nation_))});
  questDialog = QuestDialog::CreateChoice(offer, "取消", "确认", {this, &Reconciliation::MakeFriendCancel},
                                          {this, &Reconciliation::MakeFriendConfirm});
}

// With a king the talk is cut to its first line, under his icon and name.
QuestDialog::Talks Reconciliation::Lines_(const char* talkId) const {
  const auto talks = GameUtils::GetTalks(talkId);
  return king_ ? QuestDialog::Talks{talks.at(0).ChangeNameIcon(king_->icon, king_->name)} : talks;
}

void Reconciliation::MakeFriendCancel() {
  questDialog->RefreshDialog(Lines_(RefuseMakeFriend), true, onFailed_);
}

void Reconciliation::MakeFriendConfirm() {
  const int cost = FleetCalculator::NationMakeFriendCost(nation_);
  if (MyFleetData().Gold < cost) {
    questDialog->KillSelf();
    UIManager::MessageBox(LackGoldHint, onFailed_);
    return;
  }
  // The negative count takes gold away: a cost of 500 is written as GoldId,-500.
  GameUtils::GetMaterials(Format("{0},{1}", GameConfig::GoldId, -cost), true);
  MyFleetData().NationReset(nation_);
  GameUtils::RefreshFleetInfo();
  questDialog->RefreshDialog(Lines_(ConfirmMakeFriend), true, onMade_);
}
