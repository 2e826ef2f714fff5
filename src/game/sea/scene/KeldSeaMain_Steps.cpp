// What happens in each step: the calendar, who moves, and the end of a sailing day.
#include <utility>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/scene/Time.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldNpcTradeFleet.h"
#include "game/sea/scene/KeldPirateFleet.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/sea/scene/SeaEventBase.h"
#include "game/sea/scene/WeatherHazards.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/map/hud/KeldSeaUI.h"
#include "ui/map/notices/KeldGuidMgr.h"
#include "ui/task/TempleIndi.h"

namespace KeldSea {

void KeldSeaMain::NormalUpdate() {
  myFleet->fleetView->GetShipCommand();
}

void KeldSeaMain::NormalFixedUpdate() {
  if (TimerPause) return;
  const Vector2 pos = myFleet->GetPos();
  KeldSeaDate::Me->GameDayUpdate();
  viewMgr->ViewUpdate();
  if (viewMgr->weatherViewMgr) viewMgr->weatherViewMgr->ViewUpdate();
  myFleet->MovingUpdate();
  for (auto& fleet : std::vector(PirateFleets)) fleet->NpcFleetUpdate();
  for (auto& fleet : std::vector(TradeFleets)) fleet->NpcFleetUpdate();
  SailingDay_();
  for (auto& event : std::vector(SeaEvents)) event->EventUpdata();
  PortTraceUpdate_(pos);
  seaUI->SeaUI_Update();
  for (auto& meeting : std::exchange(putOff_, {})) meeting();
}

bool KeldSeaMain::PutOff(SimpleCallback meeting) {
  if (!TimerPause && !Global::Main->IsSwitching()) return false;
  putOff_.push_back(std::move(meeting));
  return true;
}

void KeldSeaMain::GuideFixedUpdate() {
  viewMgr->ViewUpdate();
}

// Talks close before the way home begins; a lost fleet does not sail on meanwhile.
void KeldSeaMain::OnTimeContinue() {
  TimerPause = lost_;
  if (seaUI) seaUI->RefreshInfo();
}

void KeldSeaMain::ShowHelpInfo() {
  TimerPause = true;
  KeldGuidMgr::ShowGuideCenterPanel({this, &KeldSeaMain::SetTimePause, false});
}

// --- Sailing days

void KeldSeaMain::SailingDay_() {
  myFleetData->AddDayCount(1);
  if (CheckSailFaild_() || myFleetData->SailDayCount < DayOfFrame) return;
  WeatherDay_();
  DayEnd_();
  myFleetData->ResetSailDayCount();
}

void KeldSeaMain::DayEnd_() {
  myFleetData->RefreshDayLoss();
  myFleet->BuffEffect();
  if (CheckSailFaild_()) return;
  int days = KeldFleetCaculator::CalculateMaxShippingDay(*myFleetData);
  const char* talk = days == 10                            ? TipFoodTalk
                     : days == 5                           ? LackFoodTalk
                     : days == 0 && !myFleetData->IsFamine ? ExhaustFoodTalk
                                                           : nullptr;
  if (talk) KeldUIManager::CreatKeldDialog(talk);
}

void KeldSeaMain::WeatherDay_() {
  const std::string weather = weatherData->SeaWeather;
  KeldWeatherTools::WeatherFleetEffect(weather, *myFleet);
  if (weather == CurWeather) return;
  CurWeather = weather;
  KeldUIManager::CreatKeldDialog(KeldConfig::KXWeatherCfg[weather].Str("chat"));
  viewMgr->WeatherEnd({this, [this] { viewMgr->ChangeWeather(weatherData->SeaWeather); }});
}

bool KeldSeaMain::CheckSailFaild_() {
  if (!myFleetData->CheckFaild()) return false;
  TimerPause = lost_ = true;
  if (auto* question = KeldUIManager::GetPanel<KeldHintChoicePanel>())
    question->Kill();  // the same step has reached the sea's edge
  KeldGameEvent::ExploreFailed(areaData->MapId, ExploreFailedType::ExploreFailed);
  return true;
}

// --- The arrow to a port that nobody has found yet: one at a time

void KeldSeaMain::PortTraceUpdate_(Vector2 pos) {
  TempleIndi& arrow = *seaUI->TraceArrow;
  for (auto& island : viewMgr->IslandObjs) {
    auto* port = island->GetPortObj();
    if (!port) continue;
    if (port->data->CheckVisited()) {
      if (arrow.TraceTran && arrow.TraceTran->Pos() == port->GetPos()) seaUI->HidePortFoundTag();
    } else if (!arrow.TraceTran && Distance(port->GetPos(), pos) < ShowDis) {
      seaUI->ShowPortFoundTag(port->object());
    }
  }
  if (arrow.TraceTran && Distance(arrow.TraceTran->Pos(), pos) >= ShowDis) seaUI->HidePortFoundTag();
  arrow.RefreshIndiTarget();
}

}  // namespace KeldSea
