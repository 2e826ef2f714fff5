#include "ui/fleet/yard/ShipyardPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldShipData.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/port/BuildingDataBase.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<ShipyardPanel> madeShipyardPanel{"Prefab/KeldSeaMod/UI/Port/Shipyard/KeldShipBuild"};

void ShipyardPanel::Init() {
  Open_(DefaultTalk, LackMatTalk);
  DetailPanel = sheet_->Add<ShipSheet>();
  SelectPanel = select_->Add<ShipCards>();
  SelectPanel->SelectCb = {this, &ShipyardPanel::OnSelect_};
  SelectPanel->Open(PageCap, {this, [this](KeldSelectableShipIcon& card, const KeldShipData& ship) {
                                card.SetShipLock(!IsUnlocked_(ship));
                              }});
  DetailBtn->SetClick({this, &ShipyardPanel::OnView_});
  for (int type = 0; auto& tab : tabs_) tab->SetClick({this, &ShipyardPanel::ShowType, ToText(type++)});
}

void ShipyardPanel::InitData(const Shared<BuildingData_Shipyard>& shipyard) {
  BuildingData = shipyard;
  ShowType("0");
}

void ShipyardPanel::ShowType(const std::string& type) {
  CurType = type;
  for (int i = 0; auto& tab : tabs_) {
    bool chosen = ToText(i++) == type;
    tab->SetInteractable(!chosen);
    tab->object()->Find("Choiced")->SetActive(chosen);
  }

  std::vector<Ship> ships;
  for (const std::string& id : KeldShipDataTools::GetAllBuildShip())
    if (KeldConfig::KXShipCfg[id].Str("type") == type) ships.emplace_back(std::make_shared<KeldShipData>(id));
  std::ranges::stable_sort(ships, {}, [&](const Ship& ship) {
    return ship->ShipCfg->Int("blv") + (IsUnlocked_(*ship) ? 0 : 100);
  });
  SelectPanel->ShowAndSelectFirst(std::move(ships));
}

bool ShipyardPanel::IsUnlocked_(const KeldShipData& ship) const {
  return KeldShipDataTools::CheckShipUnlock(ship.ID, BuildingData->Lv);
}

std::string ShipyardPanel::LockReason_(const KeldShipData& ship) const {
  if (ship.ShipCfg->Str("build") == KeldConfig::ShipBuild_Paper) {
    if (!KeldShipDataTools::CheckShipPapperEnough(ship.ID))
      return Format(ShipFragStr, Format("{0}/{1}", KeldForceData::Me->GetShipFragCount(ship.ID),
                                        KeldConfig::ShipFragMaxCount));
    if (KeldShipDataTools::CheckShipBuildLv(ship.ID, BuildingData->Lv))
      return tLog::LogError("未知解锁原因"), "未初始化";
  }
  return Format(UnlockStr, ship.ShipCfg->Str("blv"));
}

void ShipyardPanel::OnSelect_(const Ship& ship) {
  DetailPanel->SetData(ship);
  if (IsUnlocked_(*ship))
    ShowCosts_(KeldShipDataTools::GetShipBuildMats(ship->ID), ship->ShipCfg->Int("time"));
  else
    ShowLock_(LockReason_(*ship));
}

void ShipyardPanel::OnView_() {
  KeldUIManager::HideUI();
  KeldGameEvent::EnterFleetView_Single(DetailPanel->ShipData, &KeldUIManager::ShowUI);
}

}  // namespace KeldSea
