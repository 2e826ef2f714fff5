#include "firstmode/sea/ViewManagerBase.h"

#include "config/GameConfig.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/LightingWidget.h"
#include "core/views/SeaCamera.h"
#include "core/views/StagioUtils.h"

WeatherManager::WeatherManager() {
  ChangeWeather(Utils::RandomRealBool(GameConfig::RainRat) ? SeaWeather::Rain : SeaWeather::Sunny);
}

void WeatherManager::InitWeather(SeaWeather weather) {
  if (weather != CurWeather) ChangeWeather(weather);
}

void WeatherManager::ChangeWeather(SeaWeather weather) {
  CurWeather = weather;
  if (weather == SeaWeather::Rain) CreateRainView_();
  if (weather == SeaWeather::Sunny) DestoryWeatherViewObj();
}

void WeatherManager::CreateRainView_() {
  DestoryWeatherViewObj();
  WeatherViewObj = Object::Make(RootObjName);
  StagioUtils::CreateObj(RainResPath, WeatherViewObj.Get());
  LightingWidget::CreatMe(WeatherViewObj.Get());
}

void WeatherManager::DestoryWeatherViewObj() {
  if (WeatherViewObj) WeatherViewObj->Destroy();
}

void ViewManagerBase::InitViewMgrs() {
  OpenSeaView::InitViewMgrs();
  WeatherMgr = std::make_unique<WeatherManager>();
}

void ViewManagerBase::InitWaves() {
  WaveMgr->GenarateWaves(WeatherMgr->CurWeather == SeaWeather::Sunny ? WaveType::Normal : WaveType::Heavy,
                         Global::SeaCam->GetPos(), 1, WindDirTag::LeftDown);
}

void ViewManagerBase::InitTerrian(const std::string& terrainId) {
  InitWater_(GameConfig::TerreinCfg[terrainId].Str("landforms"));
}

void ViewManagerBase::OnDestory() {
  OpenSeaView::OnDestory();
  WeatherMgr->DestoryWeatherViewObj();
}
