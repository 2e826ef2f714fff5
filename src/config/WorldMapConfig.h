// The sea map's measures, and where each wind blows.
#pragma once

#include "core/values/WindDirTag.h"
#include "engine/base/Dic.h"
#include "engine/base/Vector2.h"

class WorldMapConfig {
 public:
  static constexpr float GridPixSize = 0.71f;  // side of a map cell in world units
  static constexpr int AreaMapSize = 200;      // cells along each side of a sea
  static constexpr int GridHeapSize = 20;      // cells along each side of a heap of cells
  static float GetGridHeapRadius() { return GridHeapSize / 2 * GridPixSize; }

  static const Dic<int, Vector2> WindDirDic;  // by the tag's number
  static Vector2 WindDir(WindDirTag tag) { return WindDirDic.Get(static_cast<int>(tag)); }

  // --- No rule reads these: a new value changes nothing
  static constexpr int BattleFiledSize = 40;
  static constexpr const char *Terrian_BLU = "33001", *Terrian_ICE = "", *Terrian_JPN = "", *Terrian_AFC = "";
  static constexpr const char *AreaDiff_S = "S", *AreaDiff_A = "A", *AreaDiff_B = "B", *AreaDiff_C = "C",
                              *AreaDiff_D = "D";
};
