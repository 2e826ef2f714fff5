#include "game/sea/scene/KeldWeatherMgr.h"

#include "core/tLog.h"

namespace KeldSea {

void KeldWeatherMgr::InitWeather(const std::string& weather) {
  CurWeather = weather;
  weatherView = KeldWeatherViewBase::CreatWeatherView(weather, Parent.Get());
  weatherView->Continue();
}

void KeldWeatherMgr::ChangeWeather(const std::string& weather, SimpleCallback cb) {
  tLog::Log("改变了天气：" + weather);
  DestroyViwe();
  CurWeather = weather;
  weatherView = KeldWeatherViewBase::CreatWeatherView(weather, Parent.Get());
  weatherView->FadeIn(std::move(cb));
}

void KeldWeatherMgr::WeatherEnd(SimpleCallback cb) {
  weatherView->FadeOut(std::move(cb));
}

void KeldWeatherMgr::DestroyViwe() {
  if (weatherView) weatherView->KillSelf();
}

}  // namespace KeldSea
