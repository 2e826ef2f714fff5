/*
 * Turns a wish for a full, half or sufficient crew into a change of the fleet's sailors. Each
 * button gives Offer_ a target; Offer_ compares it with the present crew and asks the fitting
 * question. Consent leads to OnRecruitSailorConFirm for hiring and to Settle_ otherwise, and both
 * change the crew through ChangeCrew_ before the closing words.
 */
#include "firstmode/port/tavern/AdjustSailorDialog.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<AdjustSailorWidget> madeAdjustSailorWidget{AdjustSailorWidget::ResPath};

AdjustSailorDialog::AdjustSailorDialog(SimpleCallback onExit)
    : BuildingDialog("酒馆老板", "1204", std::move(onExit)) {
  Say_(OneLine("nchat107"), {this, &AdjustSailorDialog::OpenAdjustPanel});
}

void AdjustSailorDialog::OpenAdjustPanel() {
  AdjustSailorWidget::CreatMe(GetChatWidgetSpot(), *this);
}

void AdjustSailorDialog::OnFullSailorClick() {
  tLog::Log("招满水手");
  Offer_(FleetCalculator::GetMaxSailorCount(), false);
}

// An odd maximum is rounded down: 45 gives a target of 22.
void AdjustSailorDialog::OnHalfSailorClick() {
  tLog::Log("招一半水手");
  Offer_(FleetCalculator::GetMaxSailorCount() / 2, false);
}

void AdjustSailorDialog::OnJustSailorClick() {
  tLog::Log("够用就好");
  Offer_(FleetCalculator::GetNecessarySailorCount(), true);
}

// With 30 sailors aboard, a target of 50 offers to hire 20, a target of 22 to dismiss 8, and a
// target of 30 leads to a settlement with a change of 0.
void AdjustSailorDialog::Offer_(int target, bool isNecessary) {
  const int change = target - MyFleetData().CurSailorNum;
  if (change == 0)
    return Ask_(Talk(AdjustSailorTalk), {this, &AdjustSailorDialog::Settle_, 0, AdjustSailorConfirmTalk});
  if (change < 0)
    return Ask_(Talk(ExpelSailorTalk, {ToText(-change)}),
                {this, &AdjustSailorDialog::Settle_, change, ExpelSailorConfirmTalk});
  Talks offer = Talk(RecruitSailorTalk, {ToText(change)});
  // The second line names the number and the whole price: at a SailorPrice of 10, 20 sailors read
  // as 20 and 200.
  offer.at(1) = offer.at(1).GetMessageFormat({ToText(change), ToText(change * GameConfig::SailorPrice)});
  Ask_(offer, {this, &AdjustSailorDialog::OnRecruitSailorConFirm, change, isNecessary});
}

void AdjustSailorDialog::OnRecruitSailorConFirm(int num, bool isNecessary) {
  // A negative answer from UseGold means not paid. Unless the crew is the necessary one, the
  // dialog then ends before anything has changed.
  const bool paid = MyFleetData().UseGold(num * GameConfig::SailorPrice) >= 0;
  if (!paid && !isNecessary) return EndWith_(Talk(LackGoldsTalk));
  const std::string crew = ChangeCrew_(num);
  SetGolds();
  Talks talks = Talk(paid ? RecruitSailorConfirmTalk : LackGolds2Talk);
  if (paid)
    talks.at(1) = talks.at(1).GetMessageFormat({ToText(num), crew});
  else
    talks.back() = talks.back().GetMessageFormat({crew});
  EndWith_(talks);
}

// change is 0 or negative here, and dismissed sailors bring no gold back.
void AdjustSailorDialog::Settle_(int change, const char* talkId) {
  EndWith_(Talk(talkId, {ChangeCrew_(change)}));
}

std::string AdjustSailorDialog::ChangeCrew_(int change) {
  FleetData& fleet = MyFleetData();
  // AdjustSailor runs on the new number, and the answer is read from the fleet after both calls,
  // so the talk quotes what the fleet really holds.
  fleet.ChangeSailorNum(change);
  fleet.AdjustSailor();
  ShowShipInfo();
  return ToText(fleet.CurSailorNum);
}

AdjustSailorWidget* AdjustSailorWidget::CreatMe(Object* parent, AdjustSailorDialog& father) {
  auto* card = CreateAtSpot<AdjustSailorWidget>(parent);
  card->btn_Cancel->SetClick({&father, &AdjustSailorDialog::Kill});
  card->btn_FullSailor->SetClick({&father, &AdjustSailorDialog::OnFullSailorClick});
  card->btn_HalfSailor->SetClick({&father, &AdjustSailorDialog::OnHalfSailorClick});
  card->btn_JustSailor->SetClick({&father, &AdjustSailorDialog::OnJustSailorClick});
  card->Show();
  return card;
}

void AdjustSailorWidget::Show() {
  txt_CurSailorNum->SetText(ToText(MyFleetData().CurSailorNum));
  txt_MaxSailorNum->SetText(ToText(MyFleetData().MaxSailorNum));
  txt_NecSailorNum->SetText(ToText(FleetCalculator::GetNecessarySailorCount()));
}
