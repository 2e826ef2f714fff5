#include "ui/map/office/KeldOfficeWorldMapPanel.h"

#include <algorithm>
#include <vector>

#include "config/IconPaths.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "ui/map/charts/KeldMapView.h"

namespace KeldSea {

static const MadeFrom<WorldMapEventIcon> madeEventPin{WorldMapEventIcon::UIRes};
static const MadeFrom<KeldOfficeWorldMapPanel> madeOfficeWorld{KeldOfficeWorldMapPanel::Res};

WorldMapEventIcon* WorldMapEventIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<WorldMapEventIcon>(UIRes, parent);
}

void WorldMapEventIcon::SetData(Event eventData) {
  EventData = std::move(eventData);
  Show();
}

void WorldMapEventIcon::Show() {
  txt_Lv->SetText(ToText(EventData->GetDiffLv()) + "级");
  img_Icon->SetSprite(Icons::Events + EventData->ID);
  go_Mask->SetActive(EventData->CheckIsDone());
}

void KeldOfficeWorldMapPanel::Build(KeldMapView* view) {
  constexpr float Pale = 0.88f, NameSize = 0.8f;
  InitWorldMap(view, "Prefab/KeldSeaMod/UI/Map/OfficeRegion");
  for (auto& [id, grid] : MapGridsDic) {
    grid->object()->Find("tab")->SetActive(false);  // only commissions are signed
    grid->object()->GetOrAdd<AlphaGroup>()->SetAlpha(Pale);
  }
  FocusOnPos(GetMapPos(KeldWorldData::me->CurSeaId, KeldPlayerGameData::Me->CurPos));
  const auto offer = KeldSeaEventsTools::GetOfficeEventDic();
  for (bool isDone : {false, true})  // what is to be done has the first choice of places
    for (auto& [kind, events] : offer)
      for (auto& event : events)
        if (event->CheckIsDone() == isDone) CreatEventIcon_(event);
  for (auto& name : RegionNames) name->SetLocalScale({NameSize, NameSize});
  PlaceNames_();
  ShowSeaNames_();
  FocusOnOpen_();
}

// No pin covers a name, and no name the sea where one is.
void KeldOfficeWorldMapPanel::PlaceNames_() {
  constexpr float Farthest = 48;
  std::vector<Rect> taken;
  for (Object* pin : OfficeEventsFather->Children())
    taken.push_back({pin->LocalPos().x - 20, pin->LocalPos().y, 40, 44});
  const Vector2 middle = GetMapPos(KeldWorldData::me->CurSeaId, KeldMapData::MapRect.Center());
  const Vector2 here = GetLayer("Orign")->LocalPoint(middle);
  taken.push_back({here.x - 40, here.y - 40, 80, 80});
  taken = PlaceRegionNames_(taken);
  for (Object* sea : GetLayer("SeaNames")->Children()) {
    const Vector2 at = sea->LocalPos();
    if (HasOpen_(sea->Name()))
      sea->SetLocalPos(at + TakeRoom_({at.x - 32, at.y - 10, 64, 20}, taken, Farthest));
  }
}

// Whether a pin that is shown there is still to be done.
bool KeldOfficeWorldMapPanel::HasOpen_(const std::string& sea) const {
  for (auto& [kind, icons] : MapEventIconDic)
    for (auto& icon : icons)
      if (icon->object()->ActiveSelf() && !icon->EventData->CheckIsDone() &&
          icon->EventData->GetMapId() == sea)
        return true;
  return false;
}

void KeldOfficeWorldMapPanel::ShowSeaNames_() {
  for (Object* sea : GetLayer("SeaNames")->Children()) sea->SetActive(HasOpen_(sea->Name()));
}

// Of those that are shown and still to be done, the middle one comes into the middle: where they lie in two
// regions, halfway between them there is none.
void KeldOfficeWorldMapPanel::FocusOnOpen_(float seconds) {
  std::vector<Vector2> open;
  for (auto& [kind, icons] : MapEventIconDic)
    for (auto& icon : icons)
      if (icon->object()->ActiveSelf() && !icon->EventData->CheckIsDone()) open.push_back(icon->GetPos());
  if (open.empty()) return;
  const auto middle = open.begin() + static_cast<std::ptrdiff_t>(open.size() / 2);
  std::nth_element(open.begin(), middle, open.end(), [](Vector2 a, Vector2 b) { return a.x < b.x; });
  FocusOnPos(*middle, seconds);
}

void KeldOfficeWorldMapPanel::CreatEventIcon_(const WorldMapEventIcon::Event& eventData) {
  constexpr float Pin = 40;
  const Vector2 place = OfficeEventsFather->LocalPoint(GetMapPos(eventData->GetMapId(), eventData->Pos));
  const Vector2 free = FreePlace(*OfficeEventsFather, place, Pin);
  auto* icon = WorldMapEventIcon::CreatMe(OfficeEventsFather.Get());
  icon->SetData(eventData);
  icon->ClickCb = {this, &KeldOfficeWorldMapPanel::EventClick_};
  icon->SetLocalPos(free);
  if (eventData->CheckIsDone()) icon->object()->SetSiblingIndex(0);  // below what is still to be done
  MapEventIconDic[eventData->ID].emplace_back(icon);
}

void KeldOfficeWorldMapPanel::SelectEventsShow(const std::string& eventType) {
  for (auto& [kind, icons] : MapEventIconDic)
    for (auto& icon : icons) icon->object()->SetActive(kind == eventType);
  ShowSeaNames_();
  FocusOnOpen_(0.3f);
}

void KeldOfficeWorldMapPanel::EventClick_(const WorldMapEventIcon::Event& eventData) {
  tLog::Log("点击了:" + eventData->ID);
  MyMapView->OnOfficeEventClick(eventData);
}

}  // namespace KeldSea
