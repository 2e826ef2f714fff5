/*
 * Opens a chat, puts the recruiting card into it from the chat's callback, and turns the card's
 * answer into sailors for BattleTeam. Cancelling, a paid recruitment and OnFTUERecruit all end in
 * OnQuit_, which takes down card, chat and dialog and then calls ExitCb.
 */
#include "ui/trade/WarshipRecruitDialog.h"

#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/trade/WarshipRecruitWidget.h"

namespace KeldSea {

WarshipRecruitDialog* WarshipRecruitDialog::CreatMe(Object* parent, Team teamData) {
  auto* dialog = Object::Make("WarshipRecruitDialog", parent)->Add<WarshipRecruitDialog>();
  dialog->Init_(std::move(teamData));
  return dialog;
}

void WarshipRecruitDialog::Init_(Team teamData) {
  BattleTeam = std::move(teamData);
  chatObj = KeldUIManager::CreatNpcChat(DefaultTalk, {}, {this, &WarshipRecruitDialog::ShowCard_});
  chatObj->object()->SetParent(object(), false);
}

// Needs chatObj, so it must not run before Init_ has stored the chat.
void WarshipRecruitDialog::ShowCard_() {
  RecruitWidget = WarshipRecruitWidget::CreatMe(chatObj->GetWidgetSpot(), BattleTeam);
  RecruitWidget->CancelCb = {this, &WarshipRecruitDialog::OnQuit_};
  RecruitWidget->RecruitCb = {this, &WarshipRecruitDialog::OnRecruit_};
}

void WarshipRecruitDialog::OnRecruit_(int count) {
  // The count holds new sailors only. It is 0 when the amount is left at the present crew, and
  // then the card stays open.
  if (count <= 0) return;
  if (!KeldGameUtils::CheckMats(KeldBattleFleetTools::GetRecruitSailorNeed(count)))
    return chatObj->Reload(LackMatsTalk, {});
  KeldBattleFleetTools::RecruitSailor(*BattleTeam, count);
  OnQuit_();
}

void WarshipRecruitDialog::OnFTUERecruit() {
  // Goes past both CheckMats and RecruitSailor. The number is read from the card, so the card must
  // already be there.
  BattleTeam->AddSailors(RecruitWidget->MaxSailorCount);
  OnQuit_();
}

void WarshipRecruitDialog::OnQuit_() {
  RecruitWidget->KillSelf();
  if (chatObj) chatObj->Kill();
  KillSelf();
  ExitCb();
}

}  // namespace KeldSea
