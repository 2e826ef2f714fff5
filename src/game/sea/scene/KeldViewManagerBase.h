// The open sea that sailing and battles are drawn on: water that follows the camera, waves, clouds, the
// strips of cloud around the world's edge, wind and weather.
//
// Sea battles use it as it is; the sailing scene adds islands and fog in KeldSeaView, land battles their
// ground. Open comes right after the constructor; then the owner calls InitWaves, InitCloudDoodas,
// InitTerrian, InitCloudMasks as it needs them, ViewUpdate each step, and OnDestory at the scene's end.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/views/CloudManager.h"
#include "core/views/WaveManager.h"
#include "engine/base/Callback.h"
#include "engine/base/Held.h"

namespace KeldSea {

class KeldSeaTerrianManager;
class KeldWeatherMgr;
class WindView;

class KeldViewManagerBase : public Held {
 public:
  static constexpr const char *WaveTimerKey = "RefreshWave", *CloudTimerKey = "RefreshCloud",
                              *BorderHRes = "Prefab/Environment/BorderH",
                              *BorderWRes = "Prefab/Environment/BorderW";
  static constexpr float CloudSize = 5.12f, CloudOffsetX = 0, CloudOffsetY = 0.35f;

  explicit KeldViewManagerBase(const Rect& world);
  ~KeldViewManagerBase() override;
  virtual void Open();

  Rect WorldRect;
  std::unique_ptr<WaveManager> WaveMgr;
  std::unique_ptr<CloudManager> CloudMgr;
  std::unique_ptr<KeldWeatherMgr> WeatherMgr;
  std::unique_ptr<KeldSeaTerrianManager> SeaTerrianMgr;
  Ref<WindView> windView;
  Ref<Object> ViewRootObj, CloudBorderRoot;
  std::vector<Ref<Object>> CloudBorder;

  virtual void InitViewMgrs();
  virtual void InitRootObjs();
  virtual void ViewUpdate();
  virtual void InitWind();
  virtual void InitWeather();
  virtual void WeatherEnd(SimpleCallback cb);
  virtual void ChangeWeather(const std::string& weather, SimpleCallback cb = {});
  virtual void InitWaves();
  virtual void InitTerrian(const std::string& terrainId);
  virtual void OnDestory();
  void InitCloudMasks();
  void InitCloudDoodas();
  Vector2 GetWorldCentralPos() const { return {WorldRect.width / 2, WorldRect.height / 2}; }
};

}  // namespace KeldSea
