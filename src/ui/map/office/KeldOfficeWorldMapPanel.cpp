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
  InitWorldMap(view);
  for (auto& [id, grid] : MapGridsDic)
    grid->object()->Find("tab")->SetActive(false);  // only commissions are signed
  FocusOnPos(GetSeaPos(KeldWorldData::me->CurSeaId, KeldPlayerGameData::Me->CurPos));
  for (auto& [kind, events] : KeldSeaEventsTools::GetOfficeEventDic())
    for (auto& event : events) CreatEventIcon_(event);
  for (auto& name : RegionNames) name->SetLocalScale({0.5f, 0.5f});
  std::vector<Rect> taken;
  for (Object* pin : OfficeEventsFather->Children())
    taken.push_back({pin->LocalPos().x - 20, pin->LocalPos().y, 40, 44});
  for (Object* sea : GetLayer("SeaNames")->Children()) {
    taken.push_back({sea->LocalPos().x - 26, sea->LocalPos().y - 9, 52, 18});
    if (KeldWorldData::me->GetSeaById(sea->Name())->CheckLocked())  // what is open stands out
      sea->GetOrAdd<AlphaGroup>()->SetAlpha(0.55f);
  }
  ClearRegionNames_(taken);
  FocusOnOpen_();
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
  const Vector2 place = OfficeEventsFather->LocalPoint(GetSeaPos(eventData->GetMapId(), eventData->Pos));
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
  FocusOnOpen_(0.3f);
}

void KeldOfficeWorldMapPanel::EventClick_(const WorldMapEventIcon::Event& eventData) {
  tLog::Log("点击了:" + eventData->ID);
  MyMapView->OnOfficeEventClick(eventData);
}

}  // namespace KeldSea
