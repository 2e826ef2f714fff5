#include "ui/map/charts/KeldMapBase.h"

#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/charts/KeldMapLockInfoPanel.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapUIPanel.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldMapWorldPanel.h"
#include "ui/map/charts/SeaInfoWidget.h"

namespace KeldSea {

void KeldMapBase::Open() {
  UpdateFogData();
  CreatMapView();
  Init();
  InitMapView();
}

// The map shows the fog as the fleet has left it.
void KeldMapBase::UpdateFogData() {
  if (KeldSeaMain::me) KeldSeaMain::me->UpdateFogData();
}

void KeldMapBase::CreatMapView() {
  MapView = KeldMapView::CreatMe(this, {this, &KeldMapBase::Kill});
  MapView->CreatWorldPanel();
  MapView->CreatMapUIPanel();
}

void KeldMapBase::InitMapView() {
  bool isWorld = KeldWorldData::me->IsVisitedMapGreatherOne();
  MapView->InitMap(isWorld ? KeldMapUIState::WorldMap : KeldMapUIState::SeaMap, KeldWorldData::me->CurSeaId);
  if (!isWorld) MapView->FocusOnMark(KeldPlayerGameData::Me->CurPos);
}

void KeldMapBase::SetupMapClickAction() {
  OnMapClickCall = {this, &KeldMapBase::OnClickMap};
  OnPortClickCall = {this, &KeldMapBase::OnClickPort};
  OnEventClickCall = {this, &KeldMapBase::OnClickSeaEvent};
  OnOfficeEventClickCall = {this, &KeldMapBase::OnClickOfficeEvent};
}

void KeldMapBase::ClearMapClickAction() {
  OnMapClickCall = nullptr, OnPortClickCall = nullptr, OnEventClickCall = nullptr,
  OnOfficeEventClickCall = nullptr;
}

bool KeldMapBase::CheckEnterRegionMap(const std::string& mapId) {
  auto sea = KeldWorldData::me->GetSeaById(mapId);
  if (sea && !sea->CheckLocked()) return true;
  if (auto* panel = sea ? KeldUIManager::CreatePanel<KeldMapLockInfoPanel>() : nullptr)
    panel->SetData(sea->AreaId);
  return false;
}

void KeldMapBase::EnterWorldMap() {
  MapView->WorldPanel->SetGridHighLight(KeldWorldData::me->CurSeaId);
}

void KeldMapBase::HideMapUI() {
  MapView->MapUIPanel->SetTopActive(false);
  MapView->MapUIPanel->SetBotActive(false);
}

void KeldMapBase::RecoverMapUI() {
  if (!MapView) return;  // a card that closes with the map
  SetupMapClickAction();
  MapView->MapUIPanel->SeaInfo->RefreshData(GetCurSeaMapData());  // a port may have changed hands
  MapView->MapUIPanel->SetBotActive(true);
  MapView->MapUIPanel->SetTopActive(true);
}

void KeldMapBase::Kill() {
  ExitCb();
  if (MapView) MapView->Kill();
  ClearMapClickAction();
  KeldMapManager::KillKeldMap(this);
}

Shared<KeldMapData> KeldMapBase::GetCurSeaMapData() const {
  return MapView->GetCurMapData();
}

}  // namespace KeldSea
