#include "game/port/indoor/KeldWharfIndoor.h"

#include "game/fleet/ExploreFleetData.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/port/BuildingIndoorPanel.h"
#include "ui/port/ConsumRatioPanel.h"
#include "ui/port/KeldSailDialog.h"

namespace KeldSea {

static const MadeFrom<KeldWharfIndoor> madeKeldWharfIndoor{KeldWharfIndoor::Res};
[[maybe_unused]] static const bool opensWharf =
    KleddBuildingIndoorMgr::Add<KeldWharfIndoor>(PortBuildingCfg::BuildingWharf);

void KeldWharfIndoor::Open() {
  BuildingIndoorBase::Open();
  indoorPanel->SetChangeSupRatCb({this, &KeldWharfIndoor::OnChangeSupRat});
  fleetData = KeldPlayerGameData::Me->FleetData;
  btn_Sail->SetClick({this, &KeldWharfIndoor::OnSail});
  btn_Guard->SetClick({this, &KeldWharfIndoor::OnGuard});
  RepairRedDot = RedDotControl::CreatMe(object()->Find("fix/RedDotPos"),
                                        {this, &KeldWharfIndoor::CheckNeedRepair_}, false);
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldWharfIndoor::OnTimeRefresh});
  RefreshUI();
}

void KeldWharfIndoor::Kill() {
  KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldWharfIndoor::OnTimeRefresh});
  BuildingIndoorBase::Kill();
}

bool KeldWharfIndoor::CheckNeedRepair_() {
  return KeldGameUtils::CheckExploreNeedRepair() || KeldGameUtils::CheckTradeNeedRepair();
}

void KeldWharfIndoor::RefreshUI() {
  if (indoorPanel) indoorPanel->RefreshShow();
  OnTimeRefresh();
  RepairRedDot->RefreshShow();
}

void KeldWharfIndoor::OnTimeRefresh() {
  if (indoorPanel) indoorPanel->RefreshWharfPanel();
}

void KeldWharfIndoor::OnDialogExit() {
  ShowPanel_();
  RefreshUI();
}

void KeldWharfIndoor::OnSail() {
  HidePanel_();
  KeldSailDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), fleetData, KeldPortMain::me->portData,
                          {this, &KeldWharfIndoor::OnDialogExit});
}

void KeldWharfIndoor::OnGuard() {
  HidePanel_();
  KeldFleetRepairPanel::OpenFor(fleetData->GetShips(), KeldGameUtils::GetRepairTye(), "探险舰队修理",
                                {this, &KeldWharfIndoor::OnDialogExit});
}

// --- Food or supplies

void KeldWharfIndoor::OnChangeSupRat() {
  if (fleetData->GetShips().empty()) return KeldUIManager::FloatingHint("请先配置探险舰队");
  if (auto* panel = KeldUIManager::CreatePanel<ConsumRatioPanel>()) {
    panel->Init(fleetData);
    panel->ConfirmCallback = {this, &KeldWharfIndoor::ChangeSupRat};
  }
}

void KeldWharfIndoor::ChangeSupRat(float nRat) {
  if (fleetData->ChangeFoodSupRat(nRat)) KeldUIManager::FloatingHint("更改辎重成功");
  RefreshUI();
}

}  // namespace KeldSea
