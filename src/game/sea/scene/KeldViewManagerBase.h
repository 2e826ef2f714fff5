// The second mode's open sea, with its wind and weather.
//
// Sea battles use it as it is; the sailing scene adds islands and fog in KeldSeaView, land battles their
// ground.
#pragma once

#include "core/views/OpenSeaView.h"

namespace KeldSea {

class KeldWeatherMgr;
class WindView;

class KeldViewManagerBase : public OpenSeaView {
 public:
  explicit KeldViewManagerBase(const Rect& world);
  ~KeldViewManagerBase() override;

  std::unique_ptr<KeldWeatherMgr> WeatherMgr;
  Ref<WindView> windView;

  void InitViewMgrs() override;
  virtual void InitWind();
  virtual void InitWeather();
  virtual void WeatherEnd(SimpleCallback cb);
  virtual void ChangeWeather(const std::string& weather, SimpleCallback cb = {});
  void InitWaves() override;
  void InitTerrian(const std::string& terrainId) override;
  void OnDestory() override;
};

}  // namespace KeldSea
