#include "game/sea/scene/KeldSeaView.h"

#include "core/tLog.h"
#include "core/views/SeaTerrianManager.h"
#include "core/views/WarFogManager.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldIslandViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/KeldWeatherMgr.h"
#include "game/sea/scene/VoyageHome.h"
#include "game/sea/scene/WeatherHazards.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

KeldSeaView::KeldSeaView(const Rect& world) : KeldViewManagerBase(world) {}
KeldSeaView::~KeldSeaView() = default;

static const std::string& SeaWeather() {
  return KeldWorldData::me->WeatherData->SeaWeather;
}

void KeldSeaView::Open() {
  KeldViewManagerBase::Open();
  const auto sea = KeldWorldData::me->GetCurSeaData();
  warFogMgr = std::make_unique<WarFogManager>(WorldRect, sea->FogData, sea->TerrainID);
  warFogMgr->RefreshFogDisplay(KeldPlayerGameData::Me->CurPos);
  warFogMgr->ShowNow();  // the first talk stops the clock, and the ship must be seen
  InitWeatherViewMgr_(SeaWeather());
}

void KeldSeaView::InitRootObjs() {
  KeldViewManagerBase::InitRootObjs();
  IslandRoot = Object::Make("Islands", ViewRootObj.Get());
  ViewRootObj->Add<VoyageHome>();
  weatherViewRoot = Object::Make("WeatherViewRoot");
}

void KeldSeaView::InitIslands(const std::vector<Shared<KeldIslandData>>& islands,
                              const std::string& terrainId) {
  for (auto& island : islands) {
    auto* view = KeldIslandViewObj::CreateMe(island, IslandRoot.Get(), terrainId, island->Look(islands));
    KeldWorldData::me->GetCurSeaData()->LoadMapObstacle(view->GetAABB());
    IslandObjs.push_back(view);
  }
}

void KeldSeaView::ViewUpdate() {
  KeldViewManagerBase::ViewUpdate();
  const std::string& weather = WeatherMgr->CurWeather;
  SeaTerrianMgr->SetSunny(weather == KeldSeaWeatherCfg::Sunny || weather == KeldSeaWeatherCfg::Dry);
  warFogMgr->RefreshFogDisplay(KeldSeaMain::me->myFleet->GetPos());
  warFogMgr->LerpFog();
}

void KeldSeaView::InitWeather() {
  WeatherMgr->InitWeather(SeaWeather());
}

void KeldSeaView::ChangeWeather(const std::string& weather, SimpleCallback cb) {
  InitWeatherViewMgr_(weather);
  KeldViewManagerBase::ChangeWeather(weather, std::move(cb));
}

void KeldSeaView::WeatherEnd(SimpleCallback cb) {
  KillWeatherViewMgr_();
  KeldViewManagerBase::WeatherEnd(std::move(cb));
}

void KeldSeaView::OnDestory() {
  KeldViewManagerBase::OnDestory();
  KillWeatherViewMgr_();
}

void KeldSeaView::InitWeatherViewMgr_(const std::string& weather) {
  tLog::Log("初始化WeatherViewMgr：" + weather);
  KillWeatherViewMgr_();
  const auto& fleet = KeldSeaMain::me->myFleet;
  if (weather == KeldSeaWeatherCfg::TStorm)
    weatherViewMgr = MakeHeld<WeatherTornadoMgr>(WorldRect, fleet, weatherViewRoot.Get());
  else if (weather == KeldSeaWeatherCfg::LStorm)
    weatherViewMgr = MakeHeld<WeatherLightingMgr>(WorldRect, fleet, weatherViewRoot.Get());
}

void KeldSeaView::KillWeatherViewMgr_() {
  tLog::Log("KillWeatherViewMgr");
  if (auto ended = std::exchange(weatherViewMgr, nullptr)) ended->Kill();
}

KeldPortViewObj* KeldSeaView::GetPortView(const std::string& portId) const {
  for (auto& island : IslandObjs)
    if (auto* port = island->GetPortObj(); port && port->data->PortId == portId) return port;
  tLog::LogError("未找到对应港口：" + portId);
  return nullptr;
}

const std::vector<bool>& KeldSeaView::GetFogData() const {
  return warFogMgr->GetFogColorData();
}

void KeldSeaView::SetFogAndTerrinActive(bool active) {
  ViewRootObj->SetActive(active);
  warFogMgr->WarFogObj->SetActive(active);
}

}  // namespace KeldSea
