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

using Cfg = KeldSeaWeatherCfg;

static bool IsRough(const std::string& weather) {
  return weather == Cfg::Wind || weather == Cfg::TStorm || weather == Cfg::HRain || weather == Cfg::LStorm ||
         weather == Cfg::Blizz;
}

static bool IsCalm(const std::string& weather) {
  return weather == Cfg::Sunny || weather == Cfg::Dry || weather == Cfg::Snow || weather == Cfg::SRain;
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
  WeatherMgr->InitWeather(Cfg::Sunny);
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
