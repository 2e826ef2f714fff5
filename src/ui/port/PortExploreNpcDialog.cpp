#include "ui/port/PortExploreNpcDialog.h"

#include "config/KeldConfig.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/talks/KeldTalkChoice_Cost.h"

namespace KeldSea {

PortExploreNpcDialog* PortExploreNpcDialog::CreatMe(Object* parent, const std::string& portId,
                                                    SimpleCallback quitCb) {
  auto* dialog = Make_<PortExploreNpcDialog>("PortExploreNpcDialog", parent, std::move(quitCb));
  dialog->PortId = portId;
  if (!dialog->CheckUnLock()) return dialog->SayLast_(LockTalk), dialog;
  const std::string& sea = KeldConfig::KXPortCfg[portId].Str("map");
  dialog->Say_(KeldGameUtils::GetKXNpcTalk(OpenTalk).GetMessageFormat(LandExploreTools::GetAdvice(
                   LandExploreTools::GetPortExploreTeamCount(portId), LandExploreTools::GetPortDiff(sea))),
               {dialog, &PortExploreNpcDialog::ShowChoice_});
  return dialog;
}

bool PortExploreNpcDialog::CheckUnLock() const {
  return KeldPlayerAchieveData::me->GetCurARchieveLv() >= KeldConfig::UnLockPortExploreLv;
}

void PortExploreNpcDialog::ShowChoice_() {
  if (!Spot_()) return;
  KeldTalkChoice_Cost::CreateMe(Spot_(), {this, &PortExploreNpcDialog::OnClose},
                                {this, &PortExploreNpcDialog::OnExplore}, LeftBtnStr, RightBtnStr, false)
      ->SetCost(KeldConfig::WalletId, -Wallets);
}

void PortExploreNpcDialog::OnExplore() {
  if (KeldPlayerRoleData::me->Wallet < Wallets) return Say_(LackWalletTalk, {});
  Close_();
  ExploreCb();
}

}  // namespace KeldSea
