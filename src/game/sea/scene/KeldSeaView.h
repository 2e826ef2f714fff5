// The sailing scene's view: the open sea with this sea's islands and ports, fog over what nobody has seen,
// and the dangers of a storm.
#pragma once

#include "engine/base/Shared.h"
#include "game/sea/scene/KeldViewManagerBase.h"

class WarFogManager;

namespace KeldSea {

class KeldIslandData;
class KeldIslandViewObj;
class KeldPortViewObj;
class WeatherViewMgrbase;

class KeldSeaView : public KeldViewManagerBase {
 public:
  explicit KeldSeaView(const Rect& world);
  ~KeldSeaView() override;
  void Open() override;

  std::unique_ptr<WarFogManager> warFogMgr;
  Ref<Object> IslandRoot, weatherViewRoot;
  std::vector<Ref<KeldIslandViewObj>> IslandObjs;  // in the order of the sea's islands
  Shared<WeatherViewMgrbase> weatherViewMgr;

  void InitIslands(const std::vector<Shared<KeldIslandData>>& islands, const std::string& terrainId);
  void InitRootObjs() override;
  void ViewUpdate() override;
  void InitWeather() override;
  void WeatherEnd(SimpleCallback cb) override;
  void ChangeWeather(const std::string& weather, SimpleCallback cb = {}) override;
  void OnDestory() override;
  KeldPortViewObj* GetPortView(const std::string& portId) const;
  const std::vector<bool>& GetFogData() const;  // true: clear; see WarFogManager
  void SetFogAndTerrinActive(bool active);

 private:
  void InitWeatherViewMgr_(const std::string& weather);
  void KillWeatherViewMgr_();
};

}  // namespace KeldSea
