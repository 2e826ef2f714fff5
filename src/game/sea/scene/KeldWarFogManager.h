// Fog over what the fleet has not seen. It clears around the ship, softly, and stays clear for good.
//
// 100 x 100 cells in the order in which they are saved: the last cell of the last row comes first.
#pragma once

#include <vector>

#include "engine/base/Vector2.h"
#include "engine/scene/Object.h"

namespace KeldSea {

class KeldWarFogManager {
 public:
  static constexpr float HeroVisibleRange = 2.8f, ColorBufferSize = 1.42f;
  static constexpr int FogWidth = 100, FogHeight = 100;
  explicit KeldWarFogManager(const Rect& world);
  ~KeldWarFogManager();

  Ref<Object> WarFogObj;
  Rect WorldRect;

  void RefreshFogDisplay(Vector2 pos);  // each step: clears around the ship
  void LerpFog();                       // each step, after it: what is new fades in
  const std::vector<bool>& GetFogColorData() const { return clear_; }
  static int ColorBufferIdx(int col, int row) { return FogWidth * FogHeight - 1 - FogWidth * row - col; }
  static Vector2 CalCBPos(int col, int row) { return {ColorBufferSize * (col + 0.5f), ColorBufferSize * (row + 0.5f)}; }
  // The picture as it is shown, for the maps: one alpha per cell, row by row from below.
  static const std::vector<unsigned char>& GetFogTexture();

 private:
  void SetVisible_(Vector2 pos, float range);
  std::vector<bool> clear_;
  bool changed_ = true;
};

}  // namespace KeldSea
