#include "ui/map/controls/MapEventControlPanel.h"

namespace KeldSea {

static const MadeFrom<MapEventControlPanel> madeMapEventControlPanel{
    "Prefab/KeldSeaMod/UI/Map/MapControl/MapEventControl"};

void MapEventControlPanel::Init() {
  SetSortingOrder(UIOrderLayer::WindowFrame);
  btn_Close->SetClick({this, &MapEventControlPanel::OnCloseClick});
  btn_Navi->SetClick({this, &MapEventControlPanel::OnNaviClick});
}

void MapEventControlPanel::SetData(const Shared<KXEventData>& event) {
  EventData = event;
  object()->GetOrAdd<MapEventCard>()->Show(*event);
}

void MapEventControlPanel::SetPanelPos(bool isUp) {
  Vector2 place{0.5f, isUp ? 1.0f : 0.0f};
  root_->SetAnchor(place);
  root_->SetPivot(place);
  root_->SetAt({0, isUp ? -50.0f : 210.0f});
}

void MapEventControlPanel::OnCloseClick() {
  CloseCb();
  Kill();
}

void MapEventControlPanel::OnNaviClick() {
  NavCb(EventData);
  Kill();
}

}  // namespace KeldSea
