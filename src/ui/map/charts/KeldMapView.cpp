#include "ui/map/charts/KeldMapView.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>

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
    Islands.push_back(KeldIslandUIView::CreateMe(island, MapRect, MapView.Get(), sea->TerrainID));
  std::vector<Vector2> known;  // whoever has been to a port can draw its island
  for (auto& port : sea->GetVisitedPorts()) known.push_back(port->Pos);
  UIFog = KeldUIFog::CreatMe(FogFather.Get(), sea->FogData, known);
  Frame->MoveToLast();
}

static constexpr Vector2 Face{62, 62}, FaceOverPin{0, 47};  // of a fleet

static Rect Around(Vector2 middle, Vector2 size) {
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

float KeldMapView::BehindFace(Vector2 pin) const {
  return InTheWay(Around(pin + FaceOverPin, Face));
}

void KeldMapView::CreatPlayer_() {
  constexpr Vector2 Berth{62, -26}, BesideName{84, 140};
  if (CurMapId != KeldWorldData::me->CurSeaId) return;
  PlayerWidget = KeldTeamLocationIcon::CreatMe(PlayerIconFather.Get());
  PlayerWidget->SetScale(0.5f);
  PlayerWidget->SetCapShow(KeldPlayerGameData::Me->FleetData->GetFleetCap(), TeamIconType::Explore);
  const Vector2 pin = ToMap(KeldPlayerGameData::Me->CurPos);
  PlayerWidget->SetLocalPos(pin);
  for (auto& port : PortWidgets) {  // whoever lies at a port stands beside it and its name
    const Vector2 place = port->GetLocalPos(), away = pin - place, name = port->Look.name;
    if (away.Length() < Berth.x) {  // on the side where his face covers fewer names
      const Vector2 east = place + Berth, west = place + Vector2{-Berth.x, Berth.y};
      return PlayerWidget->SetLocalPos(BehindFace(west) < BehindFace(east) ? west : east);
    }
    if (name.x == 0 && std::abs(away.x) < BesideName.x && away.y * name.y > 0 &&
        std::abs(away.y) < BesideName.y)
      return PlayerWidget->SetLocalPos({place.x + std::copysign(BesideName.x, away.x), pin.y});
  }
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

float KeldMapView::Covered(const Rect& a, const Rect& b) {
  const float wide = std::min(a.xMax(), b.xMax()) - std::max(a.x, b.x),
              high = std::min(a.yMax(), b.yMax()) - std::max(a.y, b.y);
  return wide > 0 && high > 0 ? wide * high : 0;
}

// Its house, name and offer.
static std::array<Rect, 3> PartsOf(const KeldMapPortWidget& port, const PortLook& look) {
  constexpr Vector2 House{80, 66}, Name{140, 78}, Offer{180, 36};
  const Vector2 place = port.GetLocalPos();
  return {Around(place, House), Around(place + look.name, Name), Around(place + look.offer, Offer)};
}

std::vector<Rect> KeldMapView::PortsAndNames_(const KeldMapPortWidget* without) const {
  std::vector<Rect> taken;
  for (auto& port : PortWidgets)
    if (port.Get() != without)
      for (const Rect& part : PartsOf(*port, port->Look)) taken.push_back(part);
  return taken;
}

float KeldMapView::InTheWay(const Rect& place, const std::vector<Rect>& taken) const {
  float covered = 2 * (place.width * place.height - Covered(place, MapRect));
  for (auto& other : taken) covered += Covered(place, other);
  return covered;
}

// A port's name lies below it and above it what it offers, or elsewhere when neighbours or events are there,
// but not closer to another port. Each chooses again once the others have.
void KeldMapView::PlaceNames_() {
  constexpr int Rounds = 3;
  constexpr float Habit = 100, Astray = 4000;
  constexpr Vector2 EventSize{70, 70};
  constexpr Vector2 Below = PortLook::Below, Above = PortLook::Above, West = PortLook::West,
                    East = PortLook::East;
  constexpr PortLook Looks[] = {
      {Below, {0, 85}},    {Below, {0, -122}},   {Below, {132, 0}},  {Below, {-132, 0}},
      {Below, {162, -70}}, {Below, {-162, -70}}, {Above, {0, 143}},  {Above, {0, -56}},
      {Above, {132, 0}},   {Above, {-132, 0}},   {Above, {162, 82}}, {Above, {-162, 82}},
      {West, {-94, -54}},  {West, {-94, 62}},    {East, {94, -54}},  {East, {94, 62}}};
  for (int round = 0; round < Rounds; ++round)
    for (auto& port : PortWidgets) {
      auto taken = PortsAndNames_(port.Get());
      for (auto& event : GetCurMapData()->SeaEvents)
        if (!event->CheckIsDone() && event->CheckVisited())
          taken.insert(taken.end(), 3, Around(ToMap(event->Pos), EventSize));  // drawn over them: worst
      float least = std::numeric_limits<float>::max(), habit = 0;
      for (auto& look : Looks) {
        const auto [house, name, offer] = PartsOf(*port, look);
        float cost = habit + 2 * InTheWay(name, taken) + InTheWay(offer, taken);
        for (auto& other : PortWidgets)
          if (&other != &port && Distance(offer.Center(), other->GetLocalPos()) < look.offer.Length())
            cost += Astray;
        habit += Habit;
        if (cost < least) least = cost, port->Look = look;
      }
    }
  for (auto& port : PortWidgets) port->TakeLook();
}

void KeldMapView::CreatTags_() {
  auto sea = GetCurMapData();
  for (auto& event : sea->SeaEvents) {
    if (event->CheckIsDone() || !event->CheckVisited()) continue;
    auto* widget = MapEventWidget::CreatMe(TagsFather.Get(), ToMap(event->Pos), event);
    widget->SetClickCb({this, [this](const Shared<KXEventData>& met) { Manager->OnSeaEventClick(met); }});
    EventTags.push_back(widget);
  }
  // What choosing it means stands above an event, or elsewhere when a port or another event is there.
  constexpr Vector2 Picture{70, 70}, Info{170, 38},
      Places[] = {{0, 57}, {0, -57}, {125, 0}, {-125, 0}, {105, 52}, {-105, 52}, {105, -52}, {-105, -52}};
  auto taken = PortsAndNames_();
  for (auto& tag : EventTags) taken.push_back(Around(tag->GetLocalPos(), Picture));
  for (auto& tag : EventTags) {
    const auto info = [&](Vector2 at) { return Around(tag->GetLocalPos() + at, Info); };
    const Vector2 freest =
        *std::ranges::min_element(Places, {}, [&](Vector2 at) { return InTheWay(info(at), taken); });
    tag->PutInfo(freest);
    taken.push_back(info(freest));
  }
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

// The clock of a fleet on its way stands above its face, or elsewhere when a port, another face or clock is
// there.
void KeldMapView::PlaceClocks_() {
  constexpr float Scale = 0.6f, Habit = 200, Heights[] = {130, -30, -80, 240};
  constexpr Vector2 Clock{92, 28};
  std::vector<MapFleetLineBase*> all;
  for (auto* fleets : {&TradeLineViews, &BattleLineViews, &FactionLineViews})
    for (auto& fleet : *fleets)
      if (fleet->LocationIcon) all.push_back(fleet.get());
  const auto pin = [&](const MapFleetLineBase* fleet) {
    return MapRectTs->LocalPoint(fleet->LocationIcon->GetPos());
  };
  auto taken = PortsAndNames_();
  for (auto* fleet : all) {
    if (!fleet->LineView) continue;
    float least = std::numeric_limits<float>::max(), habit = 0;
    Rect best;
    for (float height : Heights) {
      const Rect clock = Around(pin(fleet) + Vector2{0, height * Scale}, Clock);
      float covered = habit + InTheWay(clock, taken);
      for (auto* other : all)  // a port's name matters more than a face
        if (other != fleet) covered += Covered(clock, Around(pin(other) + FaceOverPin, Face)) / 4;
      habit += Habit;
      if (covered >= least) continue;
      least = covered, best = clock;
      fleet->LocationIcon->PutClock(height);
    }
    taken.push_back(best);
  }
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
