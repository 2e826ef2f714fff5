#include "ui/port/diplomacy/DiplomacyDialog.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/diplomacy/DiplomacyMgrWidget.h"
#include "ui/port/diplomacy/DiplomacyOperateWidget.h"

namespace KeldSea {

// The parent may be hidden, so the conversation does not move under the dialog.
DiplomacyDialog* DiplomacyDialog::CreatMe(Object* parent) {
  auto* dialog = Make_<DiplomacyDialog>("DiplomacyDialog", parent, {});
  dialog->Say_(OpenTalk, {dialog, &DiplomacyDialog::CreatFactionInfo});
  return dialog;
}

void DiplomacyDialog::CreatFactionInfo() {
  MgrWidget = DiplomacyMgrWidget::CreatMe(Spot_());
  MgrWidget->SetHandle(this);
}

void DiplomacyDialog::FactionDiplomacy(const std::string& factionId) {
  tLog::Log(factionId, "选择外交");
  FactionId = factionId;
  MgrWidget->object()->SetActive(false);
  bool isAtWar = FactionManager::me->GetFactionObj(factionId)->WarState == FactionWarState::War;
  Say_(KeldGameUtils::GetKXNpcTalk(isAtWar ? WarTalk : NationTalk)
           .GetMessageFormat({KeldStrUtils::GetFactionFriendStr(factionId)}),
       {this, &DiplomacyDialog::OpenOperateWidget});
}

void DiplomacyDialog::OpenOperateWidget() {
  OperateWidget = DiplomacyOperateWidget::CreatMe(Spot_());
  OperateWidget->SetHandle(this);
  OperateWidget->SetData(FactionId);
}

void DiplomacyDialog::BuyFriend(int num) {
  if (num == 0) return;
  const int price = num * KeldConfig::FactionFriendPrice;
  if (!KeldGameUtils::CheckMat(KeldConfig::GoldID, -price)) return Say_(NoGoldTalk, {});
  KeldUIManager::MessageBoxChoice(
      Format(GiveHint, KeldStrUtils::GetNationName(FactionId), KeldGameUtils::GetSimpleNumStr(price)),
      {this, &DiplomacyDialog::Give_, num});
}

void DiplomacyDialog::Give_(int num) {
  KeldGameUtils::UseMat(KeldConfig::GoldID, -num * KeldConfig::FactionFriendPrice, true);
  FactionManager::me->GetFactionObj(FactionId)->AddRelationNum(num);
  Back();
}

void DiplomacyDialog::Back() {
  OperateWidget->KillSelf();
  MgrWidget->object()->SetActive(true);
  MgrWidget->RefreshShow();
  Say_(OpenTalk, {});
}

}  // namespace KeldSea
