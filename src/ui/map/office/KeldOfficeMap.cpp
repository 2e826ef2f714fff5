#include "ui/map/office/KeldOfficeMap.h"

#include "core/tLog.h"
#include "game/state/KeldGameEvent.h"
#include "ui/map/charts/KeldMapView.h"

namespace KeldSea {

void KeldOfficeMap::CreatMapView() {
  MapView = KeldMapView::CreatMe(this, {this, &KeldMapBase::Kill});
  MapView->CreatOfficeMap();
}

void KeldOfficeMap::OnClickOfficeEvent(const Event& eventData) {
  tLog::Log("事务所事件");
  KeldGameEvent::OfficeEventTrigger(eventData, {this, &KeldMapBase::Kill});
}

}  // namespace KeldSea
