#include "ui/map/charts/KeldExploreMap.h"

#include <algorithm>

#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/state/TheGame.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/MapMarkers.h"
#include "ui/map/controls/MapEventControlPanel.h"
#include "ui/map/controls/MapMarkControlPanel.h"
#include "ui/map/controls/MapNavControlPanel.h"
#include "ui/map/controls/MapPortControlPanel.h"
#include "ui/map/controls/MapPosControlPanel.h"
#include "ui/map/controls/MapTagPanel.h"
#include "ui/port/KeldPortInvestDialog.h"
#include "ui/port/PortTradeLevelDialog.h"

namespace KeldSea {

void KeldExploreMap::InitMapView() {
  MapView->InitMap(KeldMapUIState::SeaMap, KeldWorldData::me->CurSeaId);
  MapView->FocusOnMark(KeldPlayerGameData::Me->CurPos);
}

void KeldExploreMap::EnterRegionMap() {
  RefreshTags_();
  RefreshNavMark_();
}

// --- Between looking around and one thing that was tapped

void KeldExploreMap::SetupMapClickAction() {
  KeldMapBase::SetupMapClickAction();
  OnNavMarkClickCall = {this, &KeldExploreMap::OnSelectNav_};
  OnTagClickCall = {this, &KeldExploreMap::OnSelectTag_};
}

void KeldExploreMap::ClearMapClickAction() {
  KeldMapBase::ClearMapClickAction();
  OnNavMarkClickCall = OnTagClickCall = nullptr;
}

void KeldExploreMap::SetSelectMod_(Vector2 mapPos, const Mark& cursor) {
  OnMapClickCall = {};
  OnPortClickCall = {};
  OnEventClickCall = {};
  OnNavMarkClickCall = OnTagClickCall = {};
  HideMapUI();
  if (TempMark) TempMark->KillSelf();
  TempMark =
      MapTagWidget::CreatMe(MapView->MarksFather.Get(), mapPos,
                            cursor ? cursor : Mark(std::make_shared<MarkData>(SelectIconType, Vector2{})));
  TempMark->CancelButton();
}

void KeldExploreMap::RecoverMapUI() {
  KeldMapBase::RecoverMapUI();
  if (TempMark) TempMark->KillSelf();
}

template <class T>
T* KeldExploreMap::OpenPanel_() {
  T* panel = KeldUIManager::CreatePanel<T>();
  if (panel)
    panel->CloseCb = {this, &KeldExploreMap::RecoverMapUI};
  else
    RecoverMapUI();
  return panel;
}

// --- Where the fleet is bound. At most one sea shows it.

void KeldExploreMap::SetNavigation_(Shared<NavigationData> target) {
  if (auto before = MyFleet().NavigationData)
    if (auto sea = KeldWorldData::me->GetSeaById(before->MapID)) sea->SetNavMark(nullptr);
  GetCurSeaMapData()->SetNavMark(std::make_shared<MarkData>(NavIconType, target->Pos));
  MyFleet().SetNavigation(std::move(target));
  RefreshNavMark_();
  RecoverMapUI();
}

void KeldExploreMap::SailTo_(Vector2 seaPos) {
  SetNavigation_(std::make_shared<NavigationData>(MapView->CurMapId, seaPos));
}

void KeldExploreMap::SetPortNav_(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  SetNavigation_(std::make_shared<NavigationData>(portId, MapView->CurMapId, port->Pos));
}

void KeldExploreMap::OnSelectNav_(MapTagWidget* mark) {
  SetSelectMod_(mark->GetLocalPos(), mark->mData);
  auto* panel = OpenPanel_<MapNavControlPanel>();
  if (!panel) return;
  panel->NavEndCb = {this, &KeldExploreMap::CancelNavMark_};
  panel->Init(mark->mData);
  panel->SetMarkNav(CheckMarkPos_(mark->mData->Pos));
  panel->SetPanelPos(PanelGoesUp_(mark->GetLocalPos()));
}

bool KeldExploreMap::CheckMarkPos_(Vector2 pos) const {
  return std::any_of(Icons.begin(), Icons.end(), [&](auto& icon) { return icon->mData->Pos == pos; });
}

void KeldExploreMap::CancelNavMark_() {
  GetCurSeaMapData()->SetNavMark(nullptr);
  if (KeldSeaMain::me)
    KeldSeaMain::me->myFleet->CancelNavigation();
  else
    MyFleet().SetNavigation(nullptr);
  RefreshNavMark_();
  RecoverMapUI();
}

// --- A spot of open sea

void KeldExploreMap::OnClickMap(Vector2 pos) {
  Vector2 mapPos = MapView->TagsFather->LocalPoint(pos);
  SetSelectMod_(mapPos);
  auto* panel = OpenPanel_<MapPosControlPanel>();
  if (!panel) return;
  panel->MarkCb = {this, &KeldExploreMap::SetPosMark_};
  panel->NavCb = {this, &KeldExploreMap::SailTo_};
  panel->RefreshData(MapView->ToSea(mapPos));
  panel->SetPanelPos(PanelGoesUp_(mapPos));
}

void KeldExploreMap::SetPosMark_(Vector2 seaPos) {
  TempMark->UpdateSprite(TempTagType);
  auto* panel = OpenPanel_<MapTagPanel>();
  if (!panel) return;
  panel->ChangeCb = {this, &KeldExploreMap::OnChangeTag_};
  panel->OkCb = {this, &KeldExploreMap::OnConfirmCreatTag_};
  panel->Init(TempTagType, false);
  panel->SetPanelPos(PanelGoesUp_(MapView->ToMap(seaPos)));
}

void KeldExploreMap::OnChangeTag_(const std::string& tagType) {
  TempMark->UpdateSprite(tagType);
  TempTagType = tagType;
}

void KeldExploreMap::OnConfirmCreatTag_(const std::string& tagType) {
  auto mark = std::make_shared<MarkData>(tagType, MapView->ToSea(TempMark->GetLocalPos()));
  if (!GetCurSeaMapData()->AddMark(mark))
    KeldUIManager::MessageBox("标记数量超过上限，不可再添加标记！", {}, "确认");
  RecoverMapUI();
  RefreshTags_();
}

// --- One of the player's marks

void KeldExploreMap::OnSelectTag_(MapTagWidget* mark) {
  SetSelectMod_(mark->GetLocalPos());
  TempTagType = mark->mData->Type;
  auto* panel = OpenPanel_<MapMarkControlPanel>();
  if (!panel) return;
  panel->DeleteCb = {this, &KeldExploreMap::DeletMark_};
  panel->NavCb = {this, [this](const Mark& chosen) { SailTo_(chosen->Pos); }};
  panel->ChangeIconCb = {this, &KeldExploreMap::ControlTagType_, mark};
  panel->Init(mark->mData);
  panel->SetPanelPos(PanelGoesUp_(mark->GetLocalPos()));
}

void KeldExploreMap::DeletMark_(const Mark& mark) {
  GetCurSeaMapData()->RemoveMark(mark);
  RecoverMapUI();
  RefreshTags_();
}

void KeldExploreMap::ControlTagType_(MapTagWidget* mark, const std::string& tagType) {
  if (TempMark) TempMark->KillSelf();
  mark->UpdateSprite(tagType);
}

void KeldExploreMap::RefreshTags_() {
  for (auto& icon : Icons) icon->KillSelf();
  Icons.clear();
  for (auto& mark : GetCurSeaMapData()->MapMarks) {
    auto* icon = MapTagWidget::CreatMe(MapView->MarksFather.Get(), MapView->ToMap(mark->Pos), mark);
    icon->SetClickCb({this, [this](MapTagWidget* tapped) { OnTagClickCall(tapped); }});
    Icons.push_back(icon);
  }
}

void KeldExploreMap::RefreshNavMark_() {
  if (NavMark) NavMark->KillSelf();
  auto mark = GetCurSeaMapData()->NavMark;
  if (!mark) return;
  NavMark = MapTagWidget::CreatMe(MapView->NavFather.Get(), MapView->ToMap(mark->Pos), mark);
  NavMark->SetClickCb({this, [this](MapTagWidget* tapped) { OnNavMarkClickCall(tapped); }});
}

// --- Ports and events

void KeldExploreMap::OnClickPort(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  Vector2 mapPos = MapView->ToMap(port->Pos);
  SetSelectMod_(mapPos);
  auto* panel = OpenPanel_<MapPortControlPanel>();
  if (!panel) return;
  SimpleCallback back{this, &KeldExploreMap::RecoverMapUI};
  panel->NavCb = {this, &KeldExploreMap::SetPortNav_};
  panel->MgrCb = [back, port](const std::string&) {
    KeldPortInvestDialog::CreatMe("8053", "港务官", port, back, nullptr);
  };
  panel->TradeCb = [back, port](const std::string&) { PortTradeLevelDialog::CreatMe(nullptr, port, back); };
  panel->RefreshData(port);
  panel->SetPanelPos(PanelGoesUp_(mapPos));
}

void KeldExploreMap::OnClickSeaEvent(const Event& eventData) {
  Vector2 mapPos = MapView->ToMap(eventData->Pos);
  SetSelectMod_(mapPos);
  auto* panel = OpenPanel_<MapEventControlPanel>();
  if (!panel) return;
  panel->NavCb = {this, [this](const Event& chosen) { SailTo_(chosen->Pos); }};
  panel->SetData(eventData);
  panel->SetPanelPos(PanelGoesUp_(mapPos));
}

}  // namespace KeldSea
