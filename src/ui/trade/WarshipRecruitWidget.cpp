/*
 * Shows a fleet's crew and the price of enlarging it, and hands the chosen increase to RecruitCb.
 * Open_ reads crew, need and purse into fields and sets the range last, because ShowSlider works
 * from those fields.
 */
#include "ui/trade/WarshipRecruitWidget.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

static const MadeFrom<WarshipRecruitWidget> madeRecruitCard{WarshipRecruitWidget::ResPath};

static std::string RedWhen(bool lacking, const std::string& text) {
  return lacking ? KeldGameUtils::GetColorStr(text, "FF0000") : text;
}

// Only the cost turns red, and only when it is above what is held: a cost of 300 is red with 299
// held and plain with 300.
static std::string CostOfHeld(int cost, int held) {
  return RedWhen(held < cost, KeldGameUtils::GetSimpleNumStr(cost)) + "/" +
         KeldGameUtils::GetSimpleNumStr(held);
}

WarshipRecruitWidget* WarshipRecruitWidget::CreatMe(Object* parent,
                                                    const Shared<KeldBattleTeamData>& teamData) {
  auto* card = StagioUtils::CreateObjBinding<WarshipRecruitWidget>(ResPath, parent);
  card->Open_(*teamData);
  return card;
}

void WarshipRecruitWidget::Open_(const KeldBattleTeamData& team) {
  PairDataInt sailors = KeldBattleFleetTools::GetSailorNum(team);
  MinSailorCount = sailors.Cur;
  MaxSailorCount = sailors.Max;
  NeedSailor = KeldBattleFleetTools::GetNecessarySailor(team);
  GoldCount = KeldGameUtils::GetMatCount(KeldConfig::GoldID);
  SilverCount = KeldGameUtils::GetMatCount(KeldConfig::SilverId);
  txt_Own->SetText(ToText(MinSailorCount));
  txt_Need->SetText(ToText(NeedSailor));
  choice_ = KeldTalkChoice_Two::CreateMe(choiceSpot_.Get(), {this, &WarshipRecruitWidget::OnCancel},
                                         {this, &WarshipRecruitWidget::OnRecruit}, "取消", "征召", false);
  // The scarcer material sets the limit, and a part of a sailor does not count. If a head cost 30
  // gold and 20 silver, 1000 gold and 500 silver would pay for min(33, 25) = 25; with 40 aboard,
  // the last argument below would be 65.
  int affordable =
      std::min(GoldCount / KeldConfig::SailorRecruitGold, SilverCount / KeldConfig::SailorRecruitSilver);
  SetAmounts_(MinSailorCount, MaxSailorCount, MinSailorCount + affordable);
}

void WarshipRecruitWidget::ShowSlider() {
  // Sailors already aboard cost nothing: with 40 of them, an amount of 50 is priced for 10. The
  // need comes as a negative change of stock, hence the minus signs below.
  auto change = KeldBattleFleetTools::GetRecruitSailorNeed(Amount() - MinSailorCount);
  txt_Gold->SetText(CostOfHeld(-change.Get(KeldConfig::GoldID), GoldCount));
  txt_Silver->SetText(CostOfHeld(-change.Get(KeldConfig::SilverId), SilverCount));
  txt_Amount->SetText(RedWhen(Amount() < NeedSailor, ToText(Amount())) + "/" + ToText(MaxSailorCount));
}

// The right button is the one that recruits, because Open_ passes OnRecruit as the second answer.
Object* WarshipRecruitWidget::GetBtnConfirmPos() const {
  return choice_->GetRightBtnPos();
}

}  // namespace KeldSea
