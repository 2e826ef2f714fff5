#include "ui/map/office/KeldOfficeMapPanel.h"

#include <algorithm>

#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"
#include "ui/map/charts/KeldMapView.h"

namespace KeldSea {

static const MadeFrom<KeldOfficeMapPanel> madeOfficeBars{"Prefab/KeldSeaMod/UI/Map/KeldOfficeMapPanel"};

void KeldOfficeMapPanel::Init() {
  InitComponent();
  Show();
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldOfficeMapPanel::OnSecondRefresh});
}

// Also when the scene goes with the chart still open.
void KeldOfficeMapPanel::OnDestroyed() {
  if (KeldSeaDate::Me)
    KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldOfficeMapPanel::OnSecondRefresh});
}

void KeldOfficeMapPanel::InitComponent() {
  SetSortingOrder(UIOrderLayer::WindowFrame);
  btn_Exit->SetClick({this, &KeldOfficeMapPanel::OnExit});
  btn_Help->SetClick({this, &KeldOfficeMapPanel::OpenHelp});
  btn_HelpConfirm->SetClick({this, &KeldOfficeMapPanel::CloseHelp});
  EventButtonDic = {
      {"e8", btn_Monster}, {"e7", btn_Rob}, {"e3", btn_Storm}, {"e1", btn_MRock}, {"e2", btn_TRock}};
  for (auto& [kind, button] : EventButtonDic)
    button->SetClick({this, &KeldOfficeMapPanel::SelectEvent, kind});
}

void KeldOfficeMapPanel::SetMapView(KeldMapView* view) {
  mapView = view;
}

void KeldOfficeMapPanel::Show() {
  auto offers = KeldSeaEventsTools::GetOfficeEventDic();
  none_->SetActive(offers.Empty());
  for (auto& [kind, button] : EventButtonDic) {
    auto& events = offers[kind];
    auto open =
        std::count_if(events.begin(), events.end(), [](auto& event) { return !event->CheckIsDone(); });
    button->object()->Find<Text>("num")->SetText(
        Format("({0}/{1})", static_cast<int>(open), static_cast<int>(events.size())));
  }
  ShowRefreshTme();
}

void KeldOfficeMapPanel::ShowRefreshTme() {
  txt_TimeRefresh->SetText(LongExtend::ToHMS(std::max(0LL, KeldWorldData::me->GetRefreshSeaRemain())));
}

void KeldOfficeMapPanel::SelectEvent(const std::string& eventId) {
  mapView->SelectOfficeEventType(eventId);
  CurSelectEvent = eventId;
  ShowBtnSelect();
}

void KeldOfficeMapPanel::ShowBtnSelect() {
  for (auto& [kind, button] : EventButtonDic)
    button->object()->Find("Choice")->SetActive(kind == CurSelectEvent);
}

void KeldOfficeMapPanel::OnExit() {
  mapView->HandleUIMsg("OfficeUI_Exit");
}

}  // namespace KeldSea
