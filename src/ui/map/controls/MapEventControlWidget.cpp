#include "ui/map/controls/MapEventControlWidget.h"

#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "game/sea/KXEventData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

static const MadeFrom<MapEventControlWidget> madeMapEventControlWidget{MapEventControlWidget::ResPath};

MapEventControlWidget* MapEventControlWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<MapEventControlWidget>(ResPath, parent);
}

void MapEventControlWidget::Init() {
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &MapEventControlWidget::RefreshShow});
}

void MapEventControlWidget::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &MapEventControlWidget::RefreshShow});
}

void MapEventControlWidget::SetData(const Shared<KXEventData>& event) {
  EventData = event;
  object()->GetOrAdd<MapEventCard>()->Show(*event);
  RefreshShow();
}

void MapEventControlWidget::RefreshShow() {
  if (!EventData) return;
  refreshTime_->SetActive(EventData->CheckIsDone());
  txt_Time->SetText(LongExtend::ToHMS(KeldWorldData::me->GetRefreshSeaRemain()));
}

}  // namespace KeldSea
