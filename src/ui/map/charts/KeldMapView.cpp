#include "ui/map/charts/KeldMapView.h"

#include <algorithm>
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
  PlaceOffers();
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

void KeldMapView::CreatPlayer_() {
  constexpr Vector2 Berth{62, -26}, BesideName{84, 140};
  if (CurMapId != KeldWorldData::me->CurSeaId) return;
  PlayerWidget = KeldTeamLocationIcon::CreatMe(PlayerIconFather.Get());
  PlayerWidget->SetScale(0.5f);
  PlayerWidget->SetCapShow(KeldPlayerGameData::Me->FleetData->GetFleetCap(), TeamIconType::Explore);
  const Vector2 pin = ToMap(KeldPlayerGameData::Me->CurPos);
  PlayerWidget->SetLocalPos(pin);
  for (auto& port : PortWidgets) {  // whoever lies at a port stands beside it and its name
    const Vector2 place = port->GetLocalPos(), away = pin - place;
    const float towardsName = port->IsNameAbove ? away.y : -away.y;
    if (away.Length() < Berth.x) return PlayerWidget->SetLocalPos(place + Berth);
    if (std::abs(away.x) < BesideName.x && towardsName > 0 && towardsName < BesideName.y)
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

static constexpr Vector2 PortSize{80, 66}, NameSize{140, 78}, EventSize{70, 70};
static constexpr float NameBelow = -70, NameAbove = NameBelow + KeldMapPortWidget::NameRise;

static Rect Around(Vector2 middle, Vector2 size) {
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

std::vector<Rect> KeldMapView::Names_() const {
  std::vector<Rect> names;
  for (auto& port : PortWidgets)
    names.push_back(
        Around(port->GetLocalPos() + Vector2{0, port->IsNameAbove ? NameAbove : NameBelow}, NameSize));
  return names;
}

std::vector<Rect> KeldMapView::PortsAndNames_() const {
  auto taken = Names_();
  for (auto& port : PortWidgets) taken.push_back(Around(port->GetLocalPos(), PortSize));
  return taken;
}

float KeldMapView::InTheWay(const Rect& place) const {
  float covered = place.width * place.height - Covered(place, MapRect);
  for (auto& other : PortsAndNames_()) covered += Covered(place, other);
  return covered;
}

// A port's name lies below it, or above where neighbours would cover it: of all ways the one with the least
// in the way.
void KeldMapView::PlaceNames_() {
  constexpr size_t Most = 8;  // ports of a sea
  constexpr float Habit = 300;
  std::vector<Vector2> places;
  for (auto& widget : PortWidgets) places.push_back(widget->GetLocalPos());
  const size_t count = std::min(places.size(), Most);
  std::vector<Rect> events;
  for (auto& event : GetCurMapData()->SeaEvents)
    if (!event->CheckIsDone() && event->CheckVisited())
      events.push_back(Around(ToMap(event->Pos), EventSize));
  unsigned best = 0;
  float least = std::numeric_limits<float>::max();
  for (unsigned way = 0; way < 1u << count; ++way) {
    float covered = 0;
    std::vector<Rect> names;
    for (size_t i = 0; i < count; ++i) {
      const bool above = way >> i & 1;
      const Rect name = Around(places[i] + Vector2{0, above ? NameAbove : NameBelow}, NameSize);
      covered += (above ? Habit : 0) + NameSize.x * NameSize.y - Covered(name, MapRect);
      for (size_t j = 0; j < count; ++j)
        if (j != i) covered += Covered(name, Around(places[j], PortSize));
      for (auto& other : names) covered += Covered(name, other);
      for (auto& event : events) covered += Covered(name, event);
      names.push_back(name);
    }
    if (covered < least) least = covered, best = way;
  }
  for (size_t i = 0; i < count; ++i)
    if (best >> i & 1) PortWidgets[i]->PutNameAbove();
}

std::vector<Rect> KeldMapView::Offers_(const Object& widgets) const {
  std::vector<Rect> offers;
  for (Object* widget : widgets.Children())
    for (const char* part : {"CanSelect", "Trade"})
      if (Object* offer = widget->FindOptional(part); offer && offer->ActiveSelf())
        offers.push_back(Around(MapRectTs->LocalPoint(offer->Pos()), offer->element()->Size()));
  return offers;
}

// What may be chosen stands close to its port, where it covers least and no other port is closer.
void KeldMapView::PlaceOffers() {
  constexpr float Step = 10, Farthest = 160, Astray = 200;
  constexpr Vector2 Offer{180, 36}, Port{84, 88}, Rise{0, 8};  // a port with its emblems
  auto taken = Offers_(*TagsFather);
  for (const Rect& name : Names_()) taken.push_back(name);
  for (auto& event : EventTags) taken.push_back(Around(event->GetLocalPos(), EventSize));
  for (auto& port : PortWidgets) taken.push_back(Around(port->GetLocalPos() + Rise, Port));
  for (auto& port : PortWidgets) {
    if (!port->HasOffer()) continue;
    const Vector2 place = port->GetLocalPos();
    float least = std::numeric_limits<float>::max();
    Vector2 best;
    for (float x = -Farthest; x <= Farthest; x += Step)
      for (float y = -Farthest; y <= Farthest; y += Step) {
        const Vector2 middle = place + Vector2{x, y};
        const Rect offer = Around(middle, Offer);
        float covered = Offer.x * Offer.y - Covered(offer, MapRect);
        for (const Rect& other : taken) covered += Covered(offer, other);
        float cost = Distance(middle, place) + 10 * covered;
        for (auto& other : PortWidgets)
          if (Distance(middle, other->GetLocalPos()) < Distance(middle, place)) cost += Astray;
        if (cost < least) least = cost, best = {x, y};
      }
    port->PutOffer(best);
    taken.push_back(Around(place + best, Offer));
  }
  PlaceClocks_();
}

void KeldMapView::CreatTags_() {
  auto sea = GetCurMapData();
  for (auto& event : sea->SeaEvents) {
    if (event->CheckIsDone() || !event->CheckVisited()) continue;
    auto* widget = MapEventWidget::CreatMe(TagsFather.Get(), ToMap(event->Pos), event);
    widget->SetClickCb({this, [this](const Shared<KXEventData>& met) { Manager->OnSeaEventClick(met); }});
    EventTags.push_back(widget);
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
}

// The clock of a fleet on its way stands above its face, or elsewhere when a port, another face or clock is
// there.
void KeldMapView::PlaceClocks_() {
  constexpr float Scale = 0.6f, Habit = 200, Heights[] = {130, -30, -80, 174, 215};
  constexpr Vector2 Clock{92, 28}, Face{62, 62}, FaceOverPin{0, 47};
  std::vector<MapFleetLineBase*> all;
  for (auto* fleets : {&TradeLineViews, &BattleLineViews, &FactionLineViews})
    for (auto& fleet : *fleets)
      if (fleet->LocationIcon) all.push_back(fleet.get());
  const auto pin = [&](const MapFleetLineBase* fleet) {
    return MapRectTs->LocalPoint(fleet->LocationIcon->GetPos());
  };
  auto taken = PortsAndNames_();
  for (auto* widgets : {&PortsFather, &TagsFather})
    for (const Rect& offer : Offers_(**widgets)) taken.push_back(offer);
  for (auto* fleet : all) {
    if (!fleet->LineView) continue;
    float least = std::numeric_limits<float>::max(), habit = 0;
    Rect best;
    for (float height : Heights) {
      const Rect clock = Around(pin(fleet) + Vector2{0, height * Scale}, Clock);
      float covered = habit;
      for (auto& other : taken) covered += Covered(clock, other);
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
