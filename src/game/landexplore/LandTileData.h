// Records for a land that is laid out in tiles. Explorations walk a row of slots and use neither.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Json.h"

namespace KeldSea {

enum class LandTileState { Hide = 0, Show = 1, EventDone = 2 };

struct LandTileData {
  std::pair<int, int> Pos;
  std::string TerrainId, TileEvent = "null";
  LandTileState State = LandTileState::Hide;
};

struct LandMapTexData {
  explicit LandMapTexData(const Json& data);
  Json SaveToJson() const;

  std::string ID;
  int Width = 0, Height = 0;
  std::vector<std::string> GridData;  // all empty when the record has too many or too few
};

}  // namespace KeldSea
