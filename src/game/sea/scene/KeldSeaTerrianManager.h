// Nine tiles of water that follow the camera, so that the sea has no end.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class KeldSeaTerrian : public ViewObjBase {
 public:
  static constexpr const char *SeaBGResStr = "Prefab/Environment/BG_1024",
                              *SeaResPath = "Sprite/Environment/Sea_";
  static constexpr float SeaBGSize = 10.24f;
  static KeldSeaTerrian* CreateMe(Object* parent, const std::string& terrainId);

  Rect TerrianRect;
  int col = 0, row = 0;  // of the ring; 1, 1 is its middle

  void Place(Vector2 pos);
};

class KeldSeaTerrianManager {
 public:
  static constexpr int TestSize = 3;
  KeldSeaTerrianManager(Vector2 camera, Object* parent, const std::string& terrainId);

  std::vector<Ref<KeldSeaTerrian>> SeaBGs;
  Rect DisRect;
  Ref<Object> RootObj;

  void ViewUpdate(Vector2 camera);

 private:
  void PlaceAll_(Vector2 center);
  void PlaceAt_(KeldSeaTerrian& tile, int col, int row);
  void Shift_(const KeldSeaTerrian& middle);
};

}  // namespace KeldSea
