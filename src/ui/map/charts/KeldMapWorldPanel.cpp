#include "ui/map/charts/KeldMapWorldPanel.h"

#include <algorithm>
#include <cmath>
#include <set>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/FactionBase.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/trade/TradeFleetData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/map/charts/KeldMapPortWidget.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldTeamLocationIcon.h"
#include "ui/map/charts/MapFleets.h"
#include "ui/map/charts/MapMarkers.h"

namespace KeldSea {

static const MadeFrom<KeldMapWorldPanel> madeKeldMapWorldPanel{KeldMapWorldPanel::Res};
static const char *const CellPath = "Prefab/KeldSeaMod/UI/Map/WorldCell",
                         *const StarPath = "Prefab/KeldSeaMod/UI/Map/BaseStar";
static const MadeFrom<WorldMapGrid> madeCell{CellPath};
static const char* const SeaPictures = "Sprite/KeldSea/WorldMap/";
static const char* const RegionPictures = "Sprite/KeldSea/Chart/Region/";
static const char* const Signs = Icons::Task;
static constexpr float CloserScale = 2, ChangeTime = 1;
static constexpr float Upright = 1.5f;  // the cells' own scale upwards, so that the world fills a high sheet

// Seas lie in rows that rise to the right; this turns a place on one into a place in its cell.
Vector2 KeldMapWorldPanel::TransformPortToGrid(Vector2 p) {
  return {0.49767604f * p.x - 0.42485917f * p.y - 10.67f, 0.30605632f * p.x + 0.39760563f * p.y - 48.46f};
}

// Where a cell stands, so that neighbours' coasts meet. The grid's middle is the origin.
static Vector2 CellPlace(GridPos cell) {
  constexpr float Side = KeldMapData::MapRect.width, Middle = 4;
  Vector2 seas{(static_cast<float>(cell.x) - Middle) * Side, (static_cast<float>(cell.y) - Middle) * Side};
  const Vector2 way =
      KeldMapWorldPanel::TransformPortToGrid(seas) - KeldMapWorldPanel::TransformPortToGrid({});
  return {way.x, way.y * Upright};
}

// --- What stands on a sea where there is something to do

struct SeaSign {
  const char *icon, *color, *words;
};
static constexpr SeaSign EnemySign{"Icon_Explore", "F80000", "敌港"},
    PirateSign{"Icon_Pirate", "F80000", "海盗寨"}, FreeSign{"Icon_Hammer", "F8B000", "无主港"};

static void ShowSign(Image& tab, Image& icon, const SeaSign& sign) {
  Color tint;
  Color::Parse(sign.color, tint);
  tab.object()->SetActive(true);
  tab.SetColor(tint.WithAlpha(0.6f));
  icon.SetSprite(std::string(Signs) + sign.icon);
}

// --- One sea

WorldMapGrid* WorldMapGrid::CreatMe(Object* obj, const std::string& mapId) {
  auto* cell = obj->Add<WorldMapGrid>();
  cell->MapId = mapId;
  cell->img_main->SetTouchByAlpha(true);
  cell->btn_Main->OnClick({cell, &WorldMapGrid::OnClick});
  cell->Show();
  return cell;
}

void WorldMapGrid::Show() {
  auto sea = KeldWorldData::me->GetSeaById(MapId);
  bool isLocked = sea->CheckLocked();
  img_main->SetSprite(SeaPictures + (isLocked ? "unknown_" + ToText(ParseInt(MapId) % 7)
                                              : "sea_" + KeldConfig::KXMapCfg[MapId].Str("terrainid") + "_" +
                                                    ToText(MapId.back() % 3)));
  shade_->SetColor(KeldFactionTools::GetMapFactionColor(MapId).WithAlpha(isLocked ? 0.12f : 0.6f));
  img_tab->object()->SetActive(false);
  if (isLocked) return;
  bool hasEnemy = false, hasPirates = false, hasFree = false;
  for (auto& port : sea->AreaPorts) {
    if (port->Nation == "0")
      hasFree = true;
    else if (port->Nation == KeldConfig::NationHold)
      hasPirates = true;
    else if (port->GetFriend() == FactionFriend::Enemy)
      hasEnemy = true;
  }
  Sign = hasEnemy ? &EnemySign : hasPirates ? &PirateSign : hasFree ? &FreeSign : nullptr;
  if (Sign) ShowSign(*img_tab, *img_TabIcon, *Sign);
}

void WorldMapGrid::SetBtn(bool interactable, SimpleCallback_String cb) {
  btn_Main->SetInteractable(interactable);
  ClickCb = std::move(cb);
}

void WorldMapGrid::OnClick() {
  ClickCb(MapId);
  tLog::Log("点击了：" + MapId);
}

// --- The world

void KeldMapWorldPanel::Build(KeldMapView* view) {
  InitWorldMap(view, "Prefab/KeldSeaMod/UI/Map/WorldRegion");
  ShowExploreIcon_();
  CreatFleets_();
  ExploreIcon->object()->MoveToLast();  // before all others
  CreatWarTags_();
  CreatFactionBaseIcon_();
  CreatKey_();
  ShowDetails_(false);
  PlaceRegionNames_();
  FocusOnPos(GetMapPos(KeldWorldData::me->CurSeaId, KeldPlayerGameData::Me->CurPos));
}

void KeldMapWorldPanel::InitWorldMap(KeldMapView* view, const char* regionLook) {
  MyMapView = view;
  SetSortingOrder(UIOrderLayer::UnderWindor);
  auto* finger = WorldMap->Add<TouchEvents>();
  finger->drag.push_back({this, &KeldMapWorldPanel::OnDrag_});
  for (auto& [region, seas] : KeldConfig::MapAreaCfg) {
    Object* area = Object::Make(region, WorldMapOrign.Get());
    for (auto& [part, sea] : seas) {
      Object* cell = Resources::Create(CellPath, area);
      cell->SetName(part);
      cell->SetLocalPos(CellPlace(KeldConfig::MapPosDic.Get(sea)));
      auto* grid = WorldMapGrid::CreatMe(cell, sea);
      grid->SetBtn(true, {this, &KeldMapWorldPanel::OnWorldMapClick});
      MapGridsDic.Set(sea, grid);
    }
  }
  // Names stand over all seas.
  for (auto& [place, region] : KeldConfig::RegionPosDic) {
    auto& row = KeldConfig::KXRegionCfg[region];
    Object* circle = Resources::Create(regionLook, WorldMapOrign.Get());
    circle->SetLocalPos(CellPlace({place.x * 3 + 1, place.y * 3 + 1}));
    Object* name = RegionNames.emplace_back(circle->Find("words")).Get();
    name->Find<Text>("name")->SetText(row.Str("name"));
    bool isLocked = KeldMapData::CheckRegionLocked(region);
    name->Find("con")->SetActive(isLocked);
    auto* drawing = circle->Find<Image>("drawing");  // of what is told there, until one sees for oneself
    drawing->SetSprite(RegionPictures + region);
    drawing->object()->SetActive(isLocked);
    auto* rank = KeldConfig::KXRankCfg.Find(KeldConfig::KXLvRankDic.Get(row.Str("condition")));
    name->Find<Text>("con/Text")->SetText(rank ? rank->Str("title") : "未初始化");
  }
}

void KeldMapWorldPanel::OnWorldMapClick(const std::string& mapId) {
  MyMapView->EnterSeaMap(mapId);
}

Object* KeldMapWorldPanel::GetSeaGrid(const std::string& seaId) const {
  auto& row = KeldConfig::KXMapCfg[seaId];
  return WorldMapOrign->Find(row.Str("area") + "/" + row.Str("part"));
}

Vector2 KeldMapWorldPanel::GetMapPos(const std::string& seaId, Vector2 seaPos) const {
  return GetSeaGrid(seaId)->WorldPoint(TransformPortToGrid(seaPos));
}

Vector2 KeldMapWorldPanel::GetPortMapPos(const std::string& portId) const {
  auto port = KeldWorldData::me->GetPortData(portId);
  return port ? GetMapPos(port->PortMap, port->Pos) : Vector2{};
}

void KeldMapWorldPanel::SetGridHighLight(const std::string& mapId) {
  if (auto cell = MapGridsDic.Get(mapId)) cell->SetHighLight(true);
}

void KeldMapWorldPanel::ResetGridHighLight() {
  for (auto& [sea, cell] : MapGridsDic) cell->SetHighLight(false);
}

// --- What stands on it

// Tries places round the wanted one, ever farther off, like the seeds of a sunflower.
Vector2 KeldMapWorldPanel::FreePlace(const Object& crowd, Vector2 wanted, float gap) {
  constexpr float GoldenAngle = 2.4f, Most = 40;
  const auto others = crowd.Children();
  for (float seed = 0; seed < Most; ++seed) {
    const Vector2 way{std::cos(GoldenAngle * seed), std::sin(GoldenAngle * seed)};
    const Vector2 place = wanted + way * (gap / 2 * std::sqrt(seed));
    if (std::ranges::none_of(others, [&](Object* other) { return Distance(other->LocalPos(), place) < gap; }))
      return place;
  }
  return wanted;
}

void KeldMapWorldPanel::ShowExploreIcon_() {
  ExploreIcon = KeldTeamLocationIcon::CreatMe(TeamIconFather.Get());
  ExploreIcon->SetCapShow(KeldPlayerGameData::Me->FleetData->GetFleetCap(), TeamIconType::Explore);
  ExploreIcon->SetRootPosOffset(true);
  ExploreIcon->SetScale(0.5f);
  ExploreIcon->SetPos(GetMapPos(KeldWorldData::me->CurSeaId, KeldPlayerGameData::Me->CurPos));
}

void KeldMapWorldPanel::CreatFleets_() {
  for (auto& team : KeldPlayerGameData::Me->TradeFleet->GetWorkTradeFleets())
    WorldTradeLineViews.push_back(MapFleets::Show(*this, team));
  for (auto& team : KeldBattleFleetTools::GetWorkeableFleets())
    WorldBattleLineViews.push_back(MapFleets::Show(*this, team));
  for (auto& fleet : KeldFactionTools::GetAllNpcFactionFleet())
    FactionBattleLineDic.Set(fleet->ID, MapFleets::Show(*this, fleet));
}

void KeldMapWorldPanel::Refresh() {
  for (auto& caravan : WorldTradeLineViews) caravan->Refresh();
}

void KeldMapWorldPanel::CreatWarTags_() {
  for (auto& fleet : KeldFactionTools::GetAllNpcFactionFleet()) {
    if (fleet->State != BattleTeamAction::Siege) continue;
    auto* tag = WarTagWidget::CreatMe(WarTagsFather.Get());
    tag->ShowBesieged();
    tag->SetPos(GetPortMapPos(fleet->SiegePort));
    tag->SetLocalScale(0.5f, 0.5f);
    WarTags.push_back(tag);
  }
}

std::vector<MapFleetLineBase*> KeldMapWorldPanel::SailingFleets_() const {
  std::vector<MapFleetLineBase*> all;
  const auto add = [&](auto& fleet) {
    if (fleet->LineView) all.push_back(fleet.get());
  };
  for (auto& caravan : WorldTradeLineViews) add(caravan);
  for (auto& fleet : WorldBattleLineViews) add(fleet);
  for (auto& [id, fleet] : FactionBattleLineDic) add(fleet);
  return all;
}

static Rect Moved(const Rect& r, Vector2 way) {
  return {r.x + way.x, r.y + way.y, r.width, r.height};
}

// Takes room for a name: the shortest way from its home on which it covers the least.
Vector2 KeldMapWorldPanel::TakeRoom_(const Rect& home, std::vector<Rect>& taken, float farthest) {
  constexpr int Steps = 9;
  const auto cost = [&](Vector2 way) {
    float covered = 0;
    for (const Rect& other : taken) covered += ChartPlaces::Covered(Moved(home, way), other);
    return way.Length() + 10 * covered;
  };
  Vector2 best;
  for (int x = -Steps; x <= Steps; ++x)
    for (int y = -Steps; y <= Steps; ++y) {
      const Vector2 way = Vector2{static_cast<float>(x), static_cast<float>(y)} * (farthest / Steps);
      if (cost(way) < cost(best)) best = way;
    }
  taken.push_back(Moved(home, best));
  return best;
}

// The regions' names give way to what is there, besieged ports, fleets, their clocks and each other. Answers
// all that is taken then.
std::vector<Rect> KeldMapWorldPanel::PlaceRegionNames_(std::vector<Rect> taken) {
  constexpr Rect Name{-81, -92, 162, 54}, Locked{-97, -92, 194, 111};
  constexpr Rect Siege{-24, -27, 58, 53}, Fleet{-22, 14, 44, 52};
  constexpr float Farthest = 144;
  for (auto& tag : WarTags) taken.push_back(Moved(Siege, WorldMapOrign->LocalPoint(tag->GetPos())));
  for (Object* fleet : TeamIconFather->Children()) taken.push_back(Moved(Fleet, fleet->LocalPos()));
  for (auto* fleet : SailingFleets_()) {
    taken.push_back(Moved(Fleet, WorldMapOrign->LocalPoint(fleet->LocationIcon->GetPos())));
    const Rect clock = fleet->LocationIcon->ClockRect();
    const Vector2 corner = WorldMapOrign->LocalPoint({clock.x, clock.y}),
                  size = WorldMapOrign->LocalPoint({clock.xMax(), clock.yMax()}) - corner;
    taken.push_back({corner.x, corner.y, size.x, size.y});
  }
  for (auto& name : RegionNames) {
    const float size = name->LocalScale().x;
    const Rect& room = name->Find("con")->ActiveSelf() ? Locked : Name;
    const Rect home = Moved({room.x * size, room.y * size, room.width * size, room.height * size},
                            name->Parent()->LocalPos());
    name->SetLocalPos(TakeRoom_(home, taken, Farthest));
  }
  return taken;
}

void KeldMapWorldPanel::CreatFactionBaseIcon_() {
  std::vector<std::string> bases = KeldConfig::AIFactionBastPorts;
  if (std::find(bases.begin(), bases.end(), KeldConfig::MainPort) == bases.end())
    bases.push_back(KeldConfig::MainPort);
  for (const std::string& id : bases)
    if (auto port = KeldWorldData::me->GetPortData(id)) {
      Object* star = Resources::Create(StarPath, GetSeaGrid(port->PortMap));
      star->SetLocalPos(TransformPortToGrid(port->Pos));
      star->SetLocalScale({1, 1 / Upright});
    }
}

// Whose colours the open seas have, and which signs stand on the map.
void KeldMapWorldPanel::CreatKey_() {
  static const char* const EntryPath = "Prefab/KeldSeaMod/UI/Map/WorldKey";
  const auto add = [this](const std::string& words) {
    Object* entry = Resources::Create(EntryPath, Key.Get());
    entry->Find<Text>("Text")->SetText(words);
    return entry;
  };
  std::set<std::string> nations;
  std::set<const SeaSign*> signs;
  for (auto& [sea, cell] : MapGridsDic) {
    if (KeldWorldData::me->GetSeaById(sea)->CheckLocked()) continue;
    for (auto& nation : KeldFactionTools::GetMapFactions(sea)) nations.insert(nation);
    signs.insert(cell->Sign);
  }
  for (auto& nation : nations) {
    const bool isFree = nation == KeldConfig::NationNon;
    Object* entry = add(isFree ? "无主" : KeldStrUtils::GetNationName(nation));
    if (nation == KeldForceData::Me->Nation) entry->SetSiblingIndex(0);
    Object* sea = entry->Find("Sea");
    sea->SetActive(true);
    sea->Find<Image>("shade")->SetColor(KeldFactionTools::GetFationColor(nation).WithAlpha(0.6f));
  }
  for (const SeaSign* sign : {&EnemySign, &PirateSign, &FreeSign}) {
    if (!signs.contains(sign)) continue;
    Object* entry = add(sign->words);
    ShowSign(*entry->Find<Image>("Tab"), *entry->Find<Image>("Tab/icon"), *sign);
  }
  Resources::Create(StarPath, add("大本营"))->SetLocalPos({-52, 0});
  if (WarTags.empty()) return;
  auto* siege = WarTagWidget::CreatMe(add("被围的港"));
  siege->ShowBesieged();
  siege->SetLocalPos({-64, 6});
  siege->SetLocalScale(0.5f, 0.5f);
}

// --- Moving about, and the closer look

// The edge of the world never leaves the screen's.
Vector2 KeldMapWorldPanel::InBounds_(Vector2 at, float scale) const {
  constexpr Vector2 World{1230, 940 * Upright};
  Vector2 room = WorldMap->element()->Size() / WorldMapBG->Parent()->LocalScale().x;
  Vector2 most{std::max(0.0f, (World.x * scale - room.x) / 2),
               std::max(0.0f, (World.y * scale - room.y) / 2)};
  return {std::clamp(at.x, -most.x, most.x), std::clamp(at.y, -most.y, most.y)};
}

void KeldMapWorldPanel::MoveTo_(Vector2 at) {
  WorldMapBG->SetLocalPos(InBounds_(at, WorldMapBG->LocalScale().x));
}

void KeldMapWorldPanel::OnDrag_(const Touch& touch) {
  if (StartChangeMod) return;
  MoveTween.Kill();
  MoveTo_(WorldMapBG->LocalPos() + touch.moved / WorldMapBG->Parent()->LocalScale().x);
}

void KeldMapWorldPanel::FocusOnPos(Vector2 worldPos, float seconds) {
  tLog::Log("世界地图居中" + ToText(worldPos.x));
  Vector2 at = WorldMapBG->LocalPos() - WorldMapBG->Parent()->LocalPoint(worldPos);
  if (seconds == 0) return MoveTo_(at);
  MoveTween = Tween::LocalMove(WorldMapBG.Get(), InBounds_(at, WorldMapBG->LocalScale().x), seconds);
}

void KeldMapWorldPanel::OnChangeMod() {
  CheckCreatMapPortWidget_();
  if (std::exchange(StartChangeMod, true)) return;
  ShowDetails_(false);
  float to = IsWorldMod ? CloserScale : 1;  // and the fleet into the middle
  Vector2 fleet = WorldMapBG->LocalPoint(ExploreIcon->GetPos());
  MoveTween = Tween::LocalMove(WorldMapBG.Get(), InBounds_(-fleet * to, to), ChangeTime);
  ScaleTween = Tween::Scale(WorldMapBG.Get(), to, ChangeTime).OnEnd({this, &KeldMapWorldPanel::ChangeEnd_});
}

void KeldMapWorldPanel::ChangeEnd_() {
  IsWorldMod = !IsWorldMod;
  StartChangeMod = false;
  ShowDetails_(!IsWorldMod);
}

void KeldMapWorldPanel::CheckCreatMapPortWidget_() {
  if (!PortIcons.empty()) return;
  for (auto& [sea, cell] : MapGridsDic) {
    auto map = KeldWorldData::me->GetSeaById(sea);
    for (auto& port : map->AreaPorts) {
      if (!port->CheckVisited() && !map->CheckOpenInfo()) continue;
      auto* icon = KeldMapPortWidget::CreatMe(cell->object(), TransformPortToGrid(port->Pos), port);
      icon->SetLocalScale(0.35f, 0.35f / Upright);
      icon->InitIconMod();
      icon->object()->SetActive(false);
      PortIcons.push_back(icon);
    }
  }
}

// Of the closer look. It names the seas that are open, and of the others only their region, which falls back.
// Before it the fleets' clocks are larger than their faces, or nobody could read them. Where one is already,
// or a face, the next stands beside or above it.
void KeldMapWorldPanel::ShowDetails_(bool show) {
  SeaNames->SetActive(show);
  for (Object* sea : SeaNames->Children())
    sea->SetActive(!KeldWorldData::me->GetSeaById(sea->Name())->CheckLocked());
  for (auto& name : RegionNames) {
    const bool isLocked = name->Find("con")->ActiveSelf();
    name->SetActive(!show || isLocked);
    name->Parent()->Find("circle")->SetActive(!show || isLocked);
    name->SetLocalScale(show ? Vector2{0.6f, 0.6f} : Vector2{1, 1});
    name->GetOrAdd<AlphaGroup>()->SetAlpha(show ? 0.75f : 1);
  }
  for (auto* words : {&Key, &Note}) (*words)->SetActive(!show);  // the seas would cover half of them
  for (auto& icon : PortIcons) icon->object()->SetActive(show);
  std::vector<Rect> taken;
  for (auto* icon : object()->GetAllBelow<KeldTeamLocationIcon>()) taken.push_back(icon->FaceRect());
  for (auto* fleet : SailingFleets_()) {
    auto& icon = *fleet->LocationIcon;
    const auto isInTheWay = [&](const Rect& other) {  // edges may touch
      return ChartPlaces::Covered(icon.ClockRect(), other) > other.width * other.height / 10;
    };
    int place = 0;
    do icon.ScaleClock(show ? 1 : 1.7f, place++);
    while (std::ranges::any_of(taken, isInTheWay));
    taken.push_back(icon.ClockRect());
  }
}

void KeldMapWorldPanel::Kill(SimpleCallback) {
  MoveTween.Kill();
  ScaleTween.Kill();
  KillSelf();
}

}  // namespace KeldSea
