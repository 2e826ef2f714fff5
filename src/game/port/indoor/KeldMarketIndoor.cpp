#include "game/port/indoor/KeldMarketIndoor.h"

#include "core/tLog.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/port/KeldTreasureTrade.h"
#include "ui/port/PortTradeLevelDialog.h"

namespace KeldSea {

static const MadeFrom<KeldMarketIndoor> madeKeldMarketIndoor{KeldMarketIndoor::Res};
[[maybe_unused]] static const bool opensMarket =
    KleddBuildingIndoorMgr::Add<KeldMarketIndoor>(PortBuildingCfg::BuildingMarket);

void KeldMarketIndoor::Open() {
  BuildingIndoorBase::Open();
  btn_ChairMan->SetClick({this, &KeldMarketIndoor::OnChairmanClick});
  btn_VenDor->SetClick({this, &KeldMarketIndoor::OnTradeLvClick});
  ChairmanRedDot = RedDotControl::CreatMe(object()->Find("market/RedDotPos"),
                                          {this, &KeldMarketIndoor::HasTreasure_}, false);
  NpcRefresh();
}

bool KeldMarketIndoor::HasTreasure_() {
  return KeldPlayerGameData::Me->FleetData->CheckHasTreasure();
}
void KeldMarketIndoor::NpcRefresh() {
  ChairmanRedDot->RefreshShow();
}

void KeldMarketIndoor::OnChairmanClick() {
  HidePanel_();
  KeldTreasureTrade::CreatMe(KeldUIManager::GetSceneUIRoot(), {this, &KeldMarketIndoor::OnDialogExit});
}

void KeldMarketIndoor::OnTradeLvClick() {
  tLog::Log("点击了小贩", "", 3);
  HidePanel_();
  PortTradeLevelDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), KeldPortMain::me->portData,
                                {this, &KeldMarketIndoor::OnDialogExit});
}

void KeldMarketIndoor::OnDialogExit() {
  BuildingIndoorBase::OnDialogExit();
  NpcRefresh();
}

}  // namespace KeldSea
