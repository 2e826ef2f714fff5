#include "ui/port/diplomacy/DiplomacyOperateWidget.h"

#include "config/KeldConfig.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/port/FactionIcon.h"
#include "ui/port/diplomacy/DiplomacyDialog.h"

namespace KeldSea {

static const MadeFrom<DiplomacyOperateWidget> madeDonation{DiplomacyOperateWidget::ResPath};

DiplomacyOperateWidget* DiplomacyOperateWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<DiplomacyOperateWidget>(ResPath, parent);
}

void DiplomacyOperateWidget::Init() {
  AmountSheet::Init();
  choice_ = KeldTalkChoice_Two::CreateMe(choiceSpot_.Get(), {this, &DiplomacyOperateWidget::OnBack},
                                         {this, &DiplomacyOperateWidget::OnBuyNum}, "离开", "捐款", false);
}

void DiplomacyOperateWidget::SetHandle(DiplomacyDialog* dialog) {
  handle_ = dialog;
}

void DiplomacyOperateWidget::SetData(const std::string& factionId) {
  FactionId = factionId;
  InitData();
  Show();
}

void DiplomacyOperateWidget::InitData() {
  MaxCount = KeldConfig::FactionMaxFriend - FactionManager::me->GetFactionForPlayerFriend(FactionId);
  SetAmounts_(0, MaxCount, KeldGameUtils::GetMatCount(KeldConfig::GoldID) / KeldConfig::FactionFriendPrice);
}

void DiplomacyOperateWidget::Show() {
  auto faction = FactionManager::me->GetFactionObj(FactionId);
  img_Flag->SetSprite(FactionIcon::PathOf(FactionId));
  txt_Name->SetText(KeldStrUtils::GetNationName(FactionId));
  txt_Relation->SetText(KeldStrUtils::GetFactionFriendStr(FactionId));
  txt_Number->SetText(KeldGameUtils::GetColorNumber(faction->RelationNum, false));
  txt_War->SetText(KeldStrUtils::GetFactionWarStateStr(faction->WarState));
  txt_Cycle->SetText(ToText(faction->DecisionCycle) + KeldStrConfig::Day);
  choice_->SetRightInteractable(faction->WarState != FactionWarState::War);
}

void DiplomacyOperateWidget::ShowSlider() {
  using Utils = KeldGameUtils;
  int price = Amount() * KeldConfig::FactionFriendPrice;
  const char* color =
      Utils::CheckMat(KeldConfig::GoldID, -price) ? KeldConfig::NormalCol : KeldConfig::NegativeCol;
  txt_Amount->SetText(Format("{0}/{1}", Amount(), MaxCount));
  txt_Gold->SetText(Utils::GetColorStr(Utils::GetSimpleNumStr(price), color) + "/" +
                    Utils::GetSimpleNumStr(Utils::GetMatCount(KeldConfig::GoldID)));
  txt_Gain->SetText(ToText(Amount()));
}

void DiplomacyOperateWidget::OnBack() {
  handle_->Back();
}

void DiplomacyOperateWidget::OnBuyNum() {
  handle_->BuyFriend(Amount());
}

}  // namespace KeldSea
