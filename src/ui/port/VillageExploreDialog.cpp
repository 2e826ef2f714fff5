#include "ui/port/VillageExploreDialog.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/scenes/LandExploreScene.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_Cost.h"

namespace KeldSea {

bool FlowScreens::VillageExplore(const std::string& port) {
  return VillageExploreDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), port) != nullptr;
}

VillageExploreDialog* VillageExploreDialog::CreatMe(Object* parent, const std::string& port) {
  auto* dialog = Make_<VillageExploreDialog>("VillageExitDialog", parent, {});
  dialog->PortId = port;
  const std::string& sea = KeldConfig::KXPortCfg[port].Str("map");
  dialog->Say_(
      KeldGameUtils::GetKXNpcTalk(ExploreVillageTalk)
          .GetMessageFormat(LandExploreTools::GetAdvice(LandExploreTools::GetVillageExploreTeamCount(port),
                                                        LandExploreTools::GetMapDiff(sea))),
      {dialog, &VillageExploreDialog::OnTalkEnd});
  return dialog;
}

void VillageExploreDialog::OnTalkEnd() {
  if (!Spot_()) return;
  KeldTalkChoice_Cost::CreateMe(Spot_(), {this, &VillageExploreDialog::ExitExplore},
                                {this, &VillageExploreDialog::StarExplore}, "离开", "接受", true)
      ->SetCost(KeldConfig::WalletId, -1);
}

void VillageExploreDialog::StarExplore() {
  if (KeldPlayerRoleData::me->Wallet < 1)
    return Say_(LackWalletTalk, {this, &VillageExploreDialog::ExitExplore});
  npcChat->Kill();
  KeldWorldData::me->SetExplorePort(PortId);
  KeldPlayerGameData::Me->FleetData->LandTeam->ClearData();
  TaskScreens::ChooseLandTeam([id = PortId] { EnterVillageExplore(id); },
                              {this, &VillageExploreDialog::ExitExplore});
}

void VillageExploreDialog::EnterVillageExplore(const std::string& portId) {
  KeldPlayerRoleData::me->UseWallet(1);
  std::string diff = KeldConfig::KXPortCfg[portId].Str("landclass");
  Global::Main->LoadLandExploreScene(
      [diff](GameSceneBase* scene) {
        if (auto* explore = dynamic_cast<LandExploreScene*>(scene))
          explore->InitExplore(KeldConfig::NormalExplore, diff, {}, {});
      },
      {});
}

void VillageExploreDialog::ExitExplore() {
  Close_();
  KeldGameEvent::ExitPort(KeldWorldData::me->GetPortData(PortId),
                          [] { KeldUIManager::CreatKeldDialog(ExploreExitTalk); });
}

}  // namespace KeldSea
