#include "game/sea/scene/KeldSeaMain.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/Hooks.h"
#include "core/scenes/KeldSeaScene.h"
#include "core/tLog.h"
#include "core/views/Lookout.h"
#include "core/views/OneOf.h"
#include "core/views/SeaCamera.h"
#include "engine/base/Random.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldFloatingData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldFloatingView.h"
#include "game/sea/scene/KeldNpcTradeFleet.h"
#include "game/sea/scene/KeldPirateFleet.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaView.h"
#include "game/sea/scene/SeaEventBase.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/map/hud/KeldSeaUI.h"

namespace KeldSea {

[[maybe_unused]] static const bool buildsKeldSeaScene =
    KeldSeaScene::NewMain.Set([]() -> Shared<KeldSceneMainBase> {
      auto main = MakeHeld<KeldSeaMain>();
      main->Open();
      return main;
    });

KeldSeaMain::KeldSeaMain() {
  me = this;
}
KeldSeaMain::~KeldSeaMain() {
  me.Leave(this);
}

// --- Building the scene

void KeldSeaMain::Open() {
  KeldPlayerGameData& game = *KeldPlayerGameData::Me;
  KeldWorldData& world = *KeldWorldData::me;
  myFleetData = game.FleetData;
  myFleet = MakeHeld<KeldSeaFleet>();
  myFleet->Open(game.CurPos);
  seaUI = MakeHeld<KeldSeaUI>();
  seaUI->Open();
  seaUI->SetHelpCallback({this, &KeldSeaMain::ShowHelpInfo});

  areaData = world.GetCurSeaData();
  areaData->CreatMapObstacleGrids();
  if (!areaData->CheckVisited()) KeldGameEvent::OnDiscoverNewRegion(*areaData);
  areaData->RefreshTradeFleet();
  weatherData = world.WeatherData;
  CurWeather = weatherData->SeaWeather;

  viewMgr = MakeHeld<KeldSeaView>(KeldMapData::MapRect);
  viewMgr->Open();
  viewMgr->InitIslands(areaData->AreaIslands, areaData->TerrainID);
  ExploreCamera = Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>();
  ExploreCamera->SetFollowTarget(Lookout::CreateMe(myFleet->fleetView.Get())->object(), KeldMapData::MapRect);
  OneOf::Sea = ParseInt(areaData->MapId);
  viewMgr->InitTerrian(areaData->TerrainID);
  viewMgr->InitCloudMasks();
  viewMgr->InitWaves();
  viewMgr->InitCloudDoodas();
  ShowDis = KeldFleetCaculator::GetPortNavDis();

  InitFloatings_();
  InitSeaEvents_();
  InitPirates_();
  viewMgr->ViewRootObj->DelayDo({this, &KeldSeaMain::SpawnTradeFleet_, size_t{0}}, 1);
  CheckTimePause();  // somebody may have begun to speak before the sea was there
}

void KeldSeaMain::InitFloatings_() {
  for (auto& record : areaData->Floatings)
    if (!record->CheckLooted())
      Floatings.push_back(KeldFloatingView::CreateMe(record, viewMgr->ViewRootObj.Get()));
}

void KeldSeaMain::InitSeaEvents_() {
  static constexpr float Side = 2.13f;
  for (auto& record : areaData->SeaEvents) {
    if (record->CheckIsDone()) continue;
    if (auto event = KXEventMgr::CreatSeaEvent(record, myFleet->fleetView.Get(), viewMgr->ViewRootObj.Get()))
      SeaEvents.push_back(event);
    areaData->LoadMapObstacle({record->Pos.x - Side / 2, record->Pos.y - Side / 2, Side, Side});
  }
}

void KeldSeaMain::InitPirates_() {
  for (auto& record : areaData->PirateFleets) {
    if (record->CheckDead() || record->CheckForbid()) continue;
    PirateFleets.push_back(KeldPirateFleet::CreateMe(record->Pos, record));
    PirateFleets.back()->fleetView->object()->SetParent(viewMgr->ViewRootObj.Get());
  }
}

// Merchants put to sea one after the other. The waits belong to the view and end with it.
void KeldSeaMain::SpawnTradeFleet_(size_t index) {
  const auto& fleets = areaData->AITradeFleets;
  if (!me || index >= fleets.size()) return;
  auto& record = fleets[index];
  tLog::Log("生成AI商船队，势力" + record->Nation);
  if (record->CheckDead()) return SpawnTradeFleet_(index + 1);
  auto start = KeldWorldData::me->GetPortData(record->SPort),
       end = KeldWorldData::me->GetPortData(record->EPort);
  if (start && end) {
    TradeFleets.push_back(
        KeldNpcTradeFleet::CreateMe(start->Pos, end->Pos, start->DirPos, end->DirPos, record));
    TradeFleets.back()->fleetView->object()->SetParent(viewMgr->ViewRootObj.Get());
  }
  viewMgr->ViewRootObj->DelayDo({this, &KeldSeaMain::SpawnTradeFleet_, index + 1},
                                Random::Game().Range(5.0f, 10.0f));
}

// --- Contents made anew

bool KeldSeaMain::RemovePirateFleet(KeldPirateFleet* fleet) {
  auto found = std::find_if(PirateFleets.begin(), PirateFleets.end(),
                            [fleet](auto& one) { return one.get() == fleet; });
  if (found == PirateFleets.end()) return false;
  auto gone = *found;
  PirateFleets.erase(found);
  gone->Kill();
  return true;
}

void KeldSeaMain::RefreshPirateFleet() {
  while (!PirateFleets.empty()) RemovePirateFleet(PirateFleets.back().get());
  KeldWorldData::me->RefreshPirateFleetData();
  areaData->CheckRefreshData();
  InitPirates_();
}

void KeldSeaMain::RefreshFloatings() {
  for (auto& floating : Floatings)
    if (floating) floating->KillSelf();
  Floatings.clear();
  KeldWorldData::me->RefreshFloatings();
  areaData->CheckRefreshData();
  InitFloatings_();
}

// --- Questions

Shared<SeaEventBase> KeldSeaMain::GetSeaEvent(const Shared<KXEventData>& data) const {
  for (auto& event : SeaEvents)
    if (event->CheckData(data)) return event;
  return nullptr;
}

std::vector<Shared<NpcTradeFleetData>> KeldSeaMain::GetRobTradeFleetLs() const {
  std::vector<Shared<NpcTradeFleetData>> near;
  for (auto& fleet : TradeFleets)
    if (Distance(fleet->GetPos(), myFleet->GetPos()) <= RobTradeFleetDis)
      near.push_back(std::static_pointer_cast<NpcTradeFleetData>(fleet->fleetData));
  return near;
}

bool KeldSeaMain::CheckSceneEmpty() {
  return seaUI->CheckDeepthEmpty();
}

// --- Leaving

void KeldSeaMain::OnExitSea() {
  areaData->OnExitSea();
  myFleet->UpdatePos();
  TimerPause = true;
}

void KeldSeaMain::UpdateFogData() {
  areaData->SyncFogData(viewMgr->GetFogData());
}

void KeldSeaMain::Kill() {
  UpdateFogData();
  viewMgr->OnDestory();
  seaUI->Kill();
  me.Leave(this);
}

}  // namespace KeldSea

std::string Hooks::SeaLandforms() {
  using namespace KeldSea;
  return KeldSeaMain::me ? KeldConfig::KXTerrainCfg[KeldSeaMain::me->areaData->TerrainID].Str("landforms")
                         : "";
}
