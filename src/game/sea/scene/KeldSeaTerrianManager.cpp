#include "game/sea/scene/KeldSeaTerrianManager.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/draw/Surface.h"

namespace KeldSea {

static constexpr float Size = KeldSeaTerrian::SeaBGSize;
static const MadeFrom<KeldSeaTerrian> madeKeldSeaTerrian{KeldSeaTerrian::SeaBGResStr};

static Rect Around(Vector2 center, float side) {
  return {center.x - side / 2, center.y - side / 2, side, side};
}

KeldSeaTerrian* KeldSeaTerrian::CreateMe(Object* parent, const std::string& terrainId) {
  auto* tile = StagioUtils::CreateObjBinding<KeldSeaTerrian>(SeaBGResStr, parent);
  tile->object()->Find<Surface>("body")->SetSprite(SeaResPath +
                                                   KeldConfig::KXTerrainCfg[terrainId].Str("seaterrian"));
  return tile;
}

void KeldSeaTerrian::Place(Vector2 pos) {
  SetPos(pos);
  TerrianRect = Around(pos, SeaBGSize);
}

KeldSeaTerrianManager::KeldSeaTerrianManager(Vector2 camera, Object* parent, const std::string& terrainId)
    : RootObj(Object::Make("KeldSeaTerrians", parent)) {
  for (int i = 0; i < TestSize * TestSize; ++i)
    SeaBGs.push_back(KeldSeaTerrian::CreateMe(RootObj.Get(), terrainId));
  PlaceAll_(camera);
}

void KeldSeaTerrianManager::PlaceAll_(Vector2 center) {
  DisRect = Around(center, Size * TestSize);
  for (int i = 0; i < TestSize * TestSize; ++i)
    PlaceAt_(*SeaBGs[static_cast<size_t>(i)], i % TestSize, i / TestSize);
}

void KeldSeaTerrianManager::PlaceAt_(KeldSeaTerrian& tile, int col, int row) {
  tile.col = col, tile.row = row;
  tile.Place({DisRect.x + Size * (static_cast<float>(col) + 0.5f),
              DisRect.y + Size * (static_cast<float>(row) + 0.5f)});
}

void KeldSeaTerrianManager::ViewUpdate(Vector2 camera) {
  auto under = std::find_if(SeaBGs.begin(), SeaBGs.end(),
                            [&](auto& tile) { return tile->TerrianRect.Contains(camera); });
  if (under == SeaBGs.end()) {
    tLog::Log("重新设置所有海面地形的Pos");
    return PlaceAll_(camera);
  }
  if ((*under)->col == 1 && (*under)->row == 1) return;
  Shift_(**under);
}

// The tile under the camera becomes the middle one: its neighbours stay, the others go round to the far side.
void KeldSeaTerrianManager::Shift_(const KeldSeaTerrian& middle) {
  const int right = 1 - middle.col, up = 1 - middle.row;
  DisRect = Around(middle.TerrianRect.Center(), Size * TestSize);
  std::vector<Ref<KeldSeaTerrian>> kept, moved;
  bool taken[TestSize][TestSize] = {};
  for (auto& tile : SeaBGs) {
    int col = tile->col + right, row = tile->row + up;
    if (col < 0 || row < 0 || col >= TestSize || row >= TestSize) {
      moved.push_back(tile);
      continue;
    }
    tile->col = col, tile->row = row;
    taken[row][col] = true;
    kept.push_back(tile);
  }
  size_t next = 0;
  for (int row = 0; row < TestSize; ++row)
    for (int col = 0; col < TestSize; ++col)
      if (!taken[row][col]) PlaceAt_(*moved[next++], col, row);
  kept.insert(kept.end(), moved.begin(), moved.end());
  SeaBGs = std::move(kept);
}

}  // namespace KeldSea
