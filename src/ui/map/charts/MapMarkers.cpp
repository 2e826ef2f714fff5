#include "ui/map/charts/MapMarkers.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldIslandData.h"

namespace KeldSea {

static const char *const EventPath = "Prefab/KeldSeaMod/UI/Map/MapEventTap",
                         *const TagPath = "Prefab/KeldSeaMod/UI/Map/MapTab",
                         *const PiratePath = "Prefab/KeldSeaMod/UI/Map/MapPirateTab",
                         *const WarPath = "Prefab/KeldSeaMod/UI/Map/WarTag";
static const char *const EventIcons = Icons::Events, *const TagIcons = Icons::Tag;
static const MadeFrom<MapEventWidget> madeEvent{EventPath};
static const MadeFrom<MapTagWidget> madeTag{TagPath};
static const MadeFrom<MapPirateTagWidget> madePirate{PiratePath};
static const MadeFrom<WarTagWidget> madeWar{WarPath};

template <class T>
static T* Make(const char* path, Object* parent, Vector2 localPos) {
  T* marker = StagioUtils::CreateObjBinding<T>(path, parent);
  marker->SetLocalPos(localPos);
  return marker;
}

void MapMarker::SetClickable(bool on) {
  btn_Mian->SetInteractable(on);
  btn_Mian->object()->element()->SetTouchable(on);
}

MapEventWidget* MapEventWidget::CreatMe(Object* parent, Vector2 localPos,
                                        const Shared<KXEventData>& eventData) {
  auto* widget = Make<MapEventWidget>(EventPath, parent, localPos);
  widget->eData = eventData;
  widget->image->SetSprite(EventIcons + KeldConfig::KXEventCfg[eventData->ID].Str("icon"));
  widget->btn_Mian->OnClick({widget, [widget] { widget->ClickCb(widget->eData); }});
  return widget;
}

void MapEventWidget::InitBattleInfo(const std::string& info) {
  go_CanSelect->SetActive(!info.empty());
  txt_Select->SetText(info);
}

MapTagWidget* MapTagWidget::CreatMe(Object* parent, Vector2 localPos, const Shared<MarkData>& markData) {
  auto* widget = Make<MapTagWidget>(TagPath, parent, localPos);
  if (!markData) return widget;
  widget->mData = markData;
  widget->UpdateSprite(markData->Type);
  widget->btn_Mian->OnClick({widget, [widget] { widget->ClickCb(widget); }});
  return widget;
}

void MapTagWidget::UpdateSprite(const std::string& tagType) {
  image->SetSprite(TagIcons + KeldConfig::KXTagCfg[tagType].Str("icon"));
}

MapPirateTagWidget* MapPirateTagWidget::CreatMe(Object* parent, Vector2 localPos) {
  return Make<MapPirateTagWidget>(PiratePath, parent, localPos);
}

WarTagWidget* WarTagWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<WarTagWidget>(WarPath, parent);
}

}  // namespace KeldSea
