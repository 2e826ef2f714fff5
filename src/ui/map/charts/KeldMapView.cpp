#include "ui/map/charts/KeldMapView.h"

#include <algorithm>

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/BattleTeamDispatchData.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/TradeTools.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/charts/KeldIslandUIView.h"
#include "ui/map/charts/KeldMapBase.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapPortWidget.h"
#include "ui/map/charts/KeldMapUIPanel.h"
#include "ui/map/charts/KeldMapWorldPanel.h"
#include "ui/map/charts/KeldTeamLocationIcon.h"
#include "ui/map/charts/KeldUIFog.h"
#include "ui/map/charts/MapFleets.h"
#include "ui/map/charts/MapMarkers.h"
#include "ui/map/office/KeldOfficeMapPanel.h"
#include "ui/map/office/KeldOfficeWorldMapPanel.h"
#include "ui/port/diplomacy/DiplomacyDialog.h"

namespace KeldSea {

static const MadeFrom<KeldMapView> madeKeldMapView{KeldMapView::ResPath};

KeldMapView* KeldMapView::CreatMe(KeldMapBase* mgr, SimpleCallback quitCb) {
  auto* view = StagioUtils::CreateObjBinding<KeldMapView>(ResPath, mgr->UIRoot.Get());
  view->Manager = KeldMapManager::KeldMap;
  view->QuitCb = std::move(quitCb);
  return view;
}

void KeldMapView::Init() {
  CurMapId = KeldWorldData::me->CurSeaId;
  MapRect = MapRectTs->element()->OwnRect();
  ClickArea->OnClick({this, &KeldMapView::OnMapClick_});
  RegistUIHandler();
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldMapView::Refresh});
}

void KeldMapView::OnDestroyed() {
  UIFucDic.Clear();  // handlers of its own
  // It has gone with its scene: the next map must not be refused.
  if (auto map = KeldMapManager::KeldMap; map && !map->MapView) {
    map->ClearMapClickAction();
    KeldMapManager::KillKeldMap(map.get());
  }
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldMapView::Refresh});
}

void KeldMapView::Kill() {
  if (WorldPanel) WorldPanel->Kill();
  if (MapUIPanel) MapUIPanel->Kill();
  if (OfficeWorldPanel) OfficeWorldPanel->Kill();
  if (OfficePanel) OfficePanel->Kill();
  KillSelf();
}

void KeldMapView::CreatWorldPanel() {
  WorldPanel = KeldMapWorldPanel::CreateMe<KeldMapWorldPanel>(Manager->UIRoot.Get(), this);
  WorldPanel->object()->SetActive(false);
}

void KeldMapView::CreatMapUIPanel() {
  MapUIPanel = KeldUIManager::CreatePanel<KeldMapUIPanel>(Manager->UIRoot.Get());
  MapUIPanel->InitUI(KeldMapUIState::SeaMap, CurMapId);
  MapUIPanel->SetUIMsgHandler(this);
}

// --- The office's chart

// The view shows nothing of its own there; it only passes messages on.
void KeldMapView::CreatOfficeMap() {
  object()->SetActive(false);
  OfficeWorldPanel = KeldMapWorldPanel::CreateMe<KeldOfficeWorldMapPanel>(Manager->UIRoot.Get(), this);
  OfficePanel = KeldUIManager::CreatePanel<KeldOfficeMapPanel>(Manager->UIRoot.Get());
  OfficePanel->SetMapView(this);
}

void KeldMapView::SelectOfficeEventType(const std::string& eventType) {
  OfficeWorldPanel->SelectEventsShow(eventType);
}

void KeldMapView::OnOfficeEventClick(const Shared<KXEventData>& eventData) {
  Manager->OnOfficeEventClick(eventData);
}

// --- Messages of the bars

void KeldMapView::RegistUIHandler() {
  SimpleCallback exit{this, [this] { QuitCb(); }};
  UIFucDic = {{"MapUI_Exit", exit},
              {"MapUI_WorldMap", {this, &KeldMapView::EnterWorldMap}},
              {"MapUI_ResetSelect", {this, [this] { Manager->ReSelect(); }}},
              {"WorldUI_Region", {this, [this] { WorldPanel->OnChangeMod(); }}},
              {"WorldUI_Faction", {this, [this] { DiplomacyDialog::CreatMe(object()); }}},
              {"OfficeUI_Exit", exit}};
}

void KeldMapView::HandleUIMsg(const std::string& uiMsg) {
  tLog::Log("收到UI消息：" + uiMsg);
  if (auto* handler = UIFucDic.Find(uiMsg))
    (*handler)();
  else
    LogFault("没有注册的ui消息：" + uiMsg);
}

// --- From the sea to the world and back

void KeldMapView::InitMap(KeldMapUIState mapState, const std::string& mapId) {
  ChangeState(mapState);
  if (mapState == KeldMapUIState::WorldMap)
    EnterWorldMap();
  else
    EnterSeaMap(mapId);
}

void KeldMapView::ChangeState(KeldMapUIState state) {
  if (state == State) return;
  State = state;
  WorldPanel->object()->SetActive(state == KeldMapUIState::WorldMap);
  object()->SetActive(state == KeldMapUIState::SeaMap);
  MapUIPanel->SwitchState(state);
}

void KeldMapView::EnterSeaMap(const std::string& mapId) {
  if (!Manager->CheckEnterRegionMap(mapId)) return;
  CurMapId = mapId;
  ChangeState(KeldMapUIState::SeaMap);
  ClearMapWidgets_();
  CreatMapWidgets_();
  MapUIPanel->UpdateMap(CurMapId);
  Manager->EnterRegionMap();
}

void KeldMapView::EnterWorldMap() {
  ChangeState(KeldMapUIState::WorldMap);
  Manager->EnterWorldMap();
}

// --- Places

Vector2 KeldMapView::ToMap(Vector2 seaPos) const {
  return StagioUtils::TransformRectPos(KeldMapData::MapRect, MapRect, seaPos);
}
Vector2 KeldMapView::ToSea(Vector2 mapPos) const {
  return StagioUtils::TransformRectPos(MapRect, KeldMapData::MapRect, mapPos);
}

void KeldMapView::FocusOnMark(Vector2 seaPos) {
  float view = Scroll->object()->element()->Size().x, free = MapRect.width - view;
  if (free > 0) Scroll->SetPlace(std::clamp((ToMap(seaPos).x - MapRect.x - view / 2) / free, 0.0f, 1.0f));
}

Shared<KeldMapData> KeldMapView::GetCurMapData() const {
  return KeldWorldData::me->GetSeaById(CurMapId);
}

KeldMapPortWidget* KeldMapView::GetFtuePortPos(const std::string& portId) const {
  for (auto& port : PortWidgets)
    if (port->PortData->PortId == portId) return port.Get();
  return nullptr;
}

void KeldMapView::OnMapClick_() {
  Manager->OnMapClick(Global::Main->Control.GetTouchPos());
}

// --- What is on the sea

void KeldMapView::CreatMapWidgets_() {
  CreatSea_();
  CreatPorts_();
  CreatPlayer_();
  CreatTags_();
  CreatFleets_();
  CreatWarTags_();
}

void KeldMapView::CreatSea_() {
  auto sea = GetCurMapData();
  for (auto& island : sea->AreaIslands)
    Islands.push_back(KeldIslandUIView::CreateCoast(island, MapRect, MapView.Get()));
  for (auto& island : sea->AreaIslands)
    Islands.push_back(KeldIslandUIView::CreateMe(island, MapRect, MapView.Get(), sea->TerrainID));
  std::vector<Vector2> known;  // whoever has been to a port can draw its island
  for (auto& port : sea->GetVisitedPorts()) known.push_back(port->Pos);
  UIFog = KeldUIFog::CreatMe(FogFather.Get(), sea->FogData, known);
  // Beasts are drawn where nobody has been, and others swim in water that is known.
  for (auto [drawings, fog] : {std::pair{Tales.Get(), 1.0f}, {Afloat.Get(), 0.0f}})
    for (Object* drawing : drawings->Children()) {
      const Vector2 half = drawing->element()->Size() / 2, from = ToSea(drawing->LocalPos() - half),
                    to = ToSea(drawing->LocalPos() + half);
      drawing->SetActive(UIFog->Covered({from.x, from.y, to.x - from.x, to.y - from.y}) == fog);
    }
  Frame->MoveToLast();
}

void KeldMapView::CreatPlayer_() {
  if (CurMapId != KeldWorldData::me->CurSeaId) return;
  PlayerWidget = KeldTeamLocationIcon::CreatMe(PlayerIconFather.Get());
  PlayerWidget->SetScale(0.5f);
  PlayerWidget->SetCapShow(KeldPlayerGameData::Me->FleetData->GetFleetCap(), TeamIconType::Explore);
  PlayerWidget->SetLocalPos(Places.BesidePorts(ToMap(KeldPlayerGameData::Me->CurPos)));
}

void KeldMapView::CreatPorts_() {
  auto sea = GetCurMapData();
  for (auto& port : sea->AreaPorts) {
    if (!port->CheckVisited() && !sea->CheckOpenInfo()) continue;
    auto* widget = KeldMapPortWidget::CreatMe(PortsFather.Get(), ToMap(port->Pos), port);
    widget->SetClickCb({this, [this](const std::string& id) { Manager->OnPortClick(id); }});
    widget->InitPortInfo();
    PortWidgets.push_back(widget);
  }
  PlaceNames_();
}

void KeldMapView::PlaceNames_() {
  Places = {MapRect, {}, Manager->ShowsProfits()};
  for (auto& port : PortWidgets) Places.ports.push_back({port->GetLocalPos(), {}});
  std::vector<Vector2> events;
  for (auto& event : GetCurMapData()->SeaEvents)
    if (!event->CheckIsDone() && event->CheckVisited()) events.push_back(ToMap(event->Pos));
  Places.ChooseLooks(events);
  for (size_t i = 0; i < PortWidgets.size(); ++i) PortWidgets[i]->TakeLook(Places.ports[i].look);
}

void KeldMapView::CreatTags_() {
  auto sea = GetCurMapData();
  for (auto& event : sea->SeaEvents) {
    if (event->CheckIsDone() || !event->CheckVisited()) continue;
    auto* widget = MapEventWidget::CreatMe(TagsFather.Get(), ToMap(event->Pos), event);
    widget->SetClickCb({this, [this](const Shared<KXEventData>& met) { Manager->OnSeaEventClick(met); }});
    EventTags.push_back(widget);
  }
  std::vector<Vector2> events;
  for (auto& tag : EventTags) events.push_back(tag->GetLocalPos());
  const auto plates = Places.Plates(events);
  for (size_t i = 0; i < EventTags.size(); ++i) EventTags[i]->PutInfo(plates[i]);
  if (!sea->CheckOpenInfo()) return;
  for (auto& pirates : sea->PirateFleets)
    if (!pirates->CheckDead() && !pirates->CheckForbid())
      PirateTags.push_back(MapPirateTagWidget::CreatMe(PiratesFather.Get(), ToMap(pirates->Pos)));
}

void KeldMapView::CreatFleets_() {
  for (auto& team : TradeTools::GetTradeTeamInMap(CurMapId))
    TradeLineViews.push_back(MapFleets::Show(*this, team));
  for (auto& team : KeldBattleFleetTools::GetBattleTeamInMap(CurMapId))
    BattleLineViews.push_back(MapFleets::Show(*this, team));
  for (auto& fleet : KeldFactionTools::GetPirateFleetInMap(CurMapId))
    FactionLineViews.push_back(MapFleets::Show(*this, fleet));
  PlaceClocks_();
}

void KeldMapView::PlaceClocks_() {
  std::vector<KeldTeamLocationIcon*> icons;
  std::vector<ChartPlaces::Fleet> fleets;
  for (auto* views : {&TradeLineViews, &BattleLineViews, &FactionLineViews})
    for (auto& fleet : *views) {
      if (!fleet->LocationIcon) continue;
      icons.push_back(fleet->LocationIcon.Get());
      fleets.push_back({MapRectTs->LocalPoint(icons.back()->GetPos()), static_cast<bool>(fleet->LineView)});
    }
  const auto heights = Places.Clocks(fleets);
  for (size_t i = 0; i < icons.size(); ++i)
    if (fleets[i].hasClock) icons[i]->PutClock(heights[i]);
}

void KeldMapView::CreatWarTags_() {
  for (auto& fleet : KeldFactionTools::GetPirateFleetToMap(CurMapId)) {
    bool isSiege = fleet->State == BattleTeamAction::Siege;
    if (!isSiege && fleet->State != BattleTeamAction::DispatchBattle) {
      tLog::LogError("未处理该状态：" + ToText(static_cast<int>(fleet->State)));
      continue;
    }
    auto port = KeldWorldData::me->GetPortData(isSiege ? fleet->SiegePort : fleet->DispatchData->EPort);
    if (!port) continue;
    auto* tag = WarTagWidget::CreatMe(WarTagsFather.Get());
    if (isSiege)
      tag->ShowBesieged();
    else
      tag->ShowAttacked();
    tag->SetLocalPos(ToMap(port->Pos));
    WarTags.push_back(tag);
  }
}

template <class T>
static void Clear(std::vector<Ref<T>>& widgets) {
  for (auto& widget : widgets) widget->KillSelf();
  widgets.clear();
}

static void Clear(std::vector<Shared<MapFleetLineBase>>& fleets) {
  for (auto& fleet : fleets) fleet->Kill();
  fleets.clear();
}

void KeldMapView::ClearMapWidgets_() {
  Clear(PortWidgets);
  Clear(EventTags);
  Clear(PirateTags);
  if (PlayerWidget) PlayerWidget->KillSelf();
  if (UIFog) UIFog->KillSelf();
  Clear(Islands);
  Clear(TradeLineViews);
  Clear(BattleLineViews);
  Clear(FactionLineViews);
  Clear(WarTags);
}

void KeldMapView::RefreshPortWidgets() {
  Clear(PortWidgets);
  CreatPorts_();
}

void KeldMapView::Refresh() {
  if (State == KeldMapUIState::WorldMap) return WorldPanel->Refresh();
  for (auto& port : PortWidgets) port->DayEndRefreshInfo();
  for (auto& caravan : TradeLineViews) caravan->Refresh();
  PlaceClocks_();
}

}  // namespace KeldSea
