// Nine tiles of water that follow the camera, so that the sea has no end.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"

struct BattleLight;

class SeaTerrian : public ViewObjBase {
 public:
  static constexpr const char *SeaBGResStr = "Prefab/Environment/BG_1024",
                              *SeaResPath = "Sprite/Environment/Sea_",
                              *InWaterResStr = "Prefab/Environment/InWater/";
  static constexpr float SeaBGSize = 10.24f;
  static SeaTerrian* CreateMe(Object* parent, const std::string& water);

  Rect TerrianRect;
  int col = 0, row = 0;  // of the ring; 1, 1 is its middle

  void Place(Vector2 pos);
  void SetSun(float sun);
  void Darken(const Color& color);

 private:
  std::string inWater_;  // what may lie in it
  Ref<Object> things_;
  bool isDark_ = false;
};

class SeaTerrianManager {
 public:
  static constexpr int TestSize = 3;
  static constexpr const char* GlitterResStr = "Prefab/Environment/Glitter";
  SeaTerrianManager(Vector2 camera, Object* parent, const std::string& water);  // "fre", "ice" …

  std::vector<Ref<SeaTerrian>> SeaBGs;
  Rect DisRect;
  Ref<Object> RootObj;
  const std::string Water;

  void UpdateSeaBG(Vector2 camera);
  void Tint(const Color& color);  // the water, by night or in a storm
  void SetSunny(bool isSunny);    // where the sun can shine at all
  void Shine(const BattleLight& light);
  void ShowOnly(Vector2 heights);  // of the water: elsewhere something lies over it that lets nothing through

 private:
  Ref<Object> glitter_;
  bool isSunny_ = true;
  void PlaceAll_(Vector2 center);
  void PlaceAt_(SeaTerrian& tile, int col, int row);
  void Shift_(const SeaTerrian& middle);
};
