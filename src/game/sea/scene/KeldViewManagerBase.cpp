#include "game/sea/scene/KeldViewManagerBase.h"

#include "config/KeldConfig.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/SeaCamera.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldWeatherMgr.h"
#include "game/sea/scene/WindView.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

using WeatherCfg = KeldSeaWeatherCfg;

static bool IsRough(const std::string& weather) {
  return weather == WeatherCfg::Wind || weather == WeatherCfg::TStorm || weather == WeatherCfg::HRain ||
         weather == WeatherCfg::LStorm || weather == WeatherCfg::Blizz;
}

static bool IsCalm(const std::string& weather) {
  return weather == WeatherCfg::Sunny || weather == WeatherCfg::Dry || weather == WeatherCfg::Snow ||
         weather == WeatherCfg::SRain;
}

KeldViewManagerBase::KeldViewManagerBase(const Rect& world) : OpenSeaView(world) {}
KeldViewManagerBase::~KeldViewManagerBase() = default;

void KeldViewManagerBase::InitViewMgrs() {
  OpenSeaView::InitViewMgrs();
  WeatherMgr = std::make_unique<KeldWeatherMgr>(ViewRootObj.Get());
  InitWeather();
  windView = WindView::CreatMe(ViewRootObj.Get());
  InitWind();
}

void KeldViewManagerBase::InitWind() {
  windView->InitWind(IsRough(WeatherMgr->CurWeather) ? WindType::Normal : WindType::Null,
                     KeldWorldData::me->WeatherData->WindDir);
}

void KeldViewManagerBase::InitWeather() {
  WeatherMgr->InitWeather(WeatherCfg::Sunny);
}

void KeldViewManagerBase::WeatherEnd(SimpleCallback cb) {
  WeatherMgr->WeatherEnd(std::move(cb));
}

void KeldViewManagerBase::ChangeWeather(const std::string& weather, SimpleCallback cb) {
  WeatherMgr->ChangeWeather(weather, std::move(cb));
  InitWind();
}

void KeldViewManagerBase::InitWaves() {
  const std::string& weather = WeatherMgr->CurWeather;
  if (!IsRough(weather) && !IsCalm(weather)) tLog::LogError("未处理该天气：" + weather);
  const auto& wind = *KeldWorldData::me->WeatherData;
  WaveMgr->GenarateWaves(IsRough(weather) ? WaveType::Heavy : WaveType::Normal, Global::SeaCam->GetPos(),
                         wind.WindPow, wind.WindDir);
}

void KeldViewManagerBase::InitTerrian(const std::string& terrainId) {
  InitWater_(KeldConfig::KXTerrainCfg[terrainId].Str("seaterrian"));
}

void KeldViewManagerBase::OnDestory() {
  OpenSeaView::OnDestory();
  WeatherMgr->DestroyViwe();
}

}  // namespace KeldSea
