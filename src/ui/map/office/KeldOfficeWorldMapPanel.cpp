#include "ui/map/office/KeldOfficeWorldMapPanel.h"

#include <algorithm>
#include <limits>

#include "config/IconPaths.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/sea/KXEventData.h"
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
  FocusOnPos(GetSeaPos(KeldWorldData::me->CurSeaId, KeldPlayerGameData::Me->CurPos));
  for (auto& [kind, events] : KeldSeaEventsTools::GetOfficeEventDic())
    for (auto& event : events) CreatEventIcon_(event);
  FocusOnOpen_();
}

// What is shown and still to be done comes into the middle.
void KeldOfficeWorldMapPanel::FocusOnOpen_(float seconds) {
  constexpr float Far = std::numeric_limits<float>::max();
  Vector2 low{Far, Far}, high{-Far, -Far};
  for (auto& [kind, icons] : MapEventIconDic)
    for (auto& icon : icons) {
      if (!icon->object()->ActiveSelf() || icon->EventData->CheckIsDone()) continue;
      const Vector2 at = icon->GetPos();
      low = {std::min(low.x, at.x), std::min(low.y, at.y)};
      high = {std::max(high.x, at.x), std::max(high.y, at.y)};
    }
  if (low.x <= high.x) FocusOnPos((low + high) / 2, seconds);
}

void KeldOfficeWorldMapPanel::CreatEventIcon_(const WorldMapEventIcon::Event& eventData) {
  auto* icon = WorldMapEventIcon::CreatMe(OfficeEventsFather.Get());
  icon->SetData(eventData);
  icon->ClickCb = {this, &KeldOfficeWorldMapPanel::EventClick_};
  icon->SetPos(GetSeaPos(eventData->GetMapId(), eventData->Pos));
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
