// The open sea that both modes sail and fight on: water that follows the camera, waves, clouds, and the
// strips of cloud around the world's edge. Weather, and which water a terrain has, are each mode's own.
//
// Open comes right after the constructor; then the owner calls InitWaves, InitCloudDoodas, InitTerrian,
// InitCloudMasks as it needs them, ViewUpdate each step, and OnDestory at the scene's end.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/views/CloudManager.h"
#include "core/views/WaveManager.h"
#include "engine/base/Callback.h"
#include "engine/base/Held.h"

class SeaTerrianManager;

class OpenSeaView : public Held {
 public:
  static constexpr const char *WaveTimerKey = "RefreshWave", *CloudTimerKey = "RefreshCloud",
                              *BorderHRes = "Prefab/Environment/BorderH",
                              *BorderWRes = "Prefab/Environment/BorderW";
  static constexpr float CloudSize = 5.12f, CloudOffsetX = 0, CloudOffsetY = 0.35f;

  explicit OpenSeaView(const Rect& world);
  ~OpenSeaView() override;
  virtual void Open();

  Rect WorldRect;
  std::unique_ptr<WaveManager> WaveMgr;
  std::unique_ptr<CloudManager> CloudMgr;
  std::unique_ptr<SeaTerrianManager> SeaTerrianMgr;
  Ref<Object> ViewRootObj, CloudBorderRoot;
  std::vector<Ref<Object>> CloudBorder;

  virtual void InitRootObjs();
  virtual void InitViewMgrs();
  virtual void ViewUpdate();
  virtual void InitWaves() = 0;
  virtual void InitTerrian(const std::string& terrainId) = 0;
  virtual void OnDestory();
  void InitCloudMasks();
  void SetCloudMasksBack();  // where ships fight right up to the edge
  void InitCloudDoodas();
  Vector2 GetWorldCentralPos() const { return {WorldRect.width / 2, WorldRect.height / 2}; }

 protected:
  void InitWater_(const std::string& water);
};
