// The first mode's open sea, for its map and its battles. It rains on some of them, from their first step to
// their last; the waves care for that and not for the wind.
#pragma once

#include "core/views/OpenSeaView.h"

enum class SeaWeather { Sunny, Rain, HeavyRain, LightingStrom, Typhoon };

// Only rain is ever drawn, and only rain has a picture.
class WeatherManager {
 public:
  static constexpr const char *RootObjName = "WeatherViewRoot",
                              *RainResPath = "Prefab/Environment/Weather/Rain/RainViewObj";
  WeatherManager();

  void InitWeather(SeaWeather weather);  // when it is another
  void ChangeWeather(SeaWeather weather);
  void DestoryWeatherViewObj();

  Ref<Object> WeatherViewObj;
  SeaWeather CurWeather = SeaWeather::Sunny;

 private:
  void CreateRainView_();
};

class ViewManagerBase : public OpenSeaView {
 public:
  using OpenSeaView::OpenSeaView;

  std::unique_ptr<WeatherManager> WeatherMgr;

  void InitViewMgrs() override;
  void InitWaves() override;
  void InitTerrian(const std::string& terrainId) override;
  void OnDestory() override;
};
