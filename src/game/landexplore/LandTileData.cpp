/*
 * Reads and writes a tile map as text fields, with the grid joined by commas.
 */
#include "game/landexplore/LandTileData.h"

#include <algorithm>

#include "core/tLog.h"
#include "engine/base/Number.h"

namespace KeldSea {

LandMapTexData::LandMapTexData(const Json& data)
    : ID(data.Str("id")),
      Width(data.Int("w")),
      Height(data.Int("h")),
      GridData(Split(data.Str("grids"), ',')) {
  // A 3 by 2 map needs exactly 6 entries; otherwise all are replaced by blanks. The max keeps a
  // negative product from becoming a huge size.
  if (std::ssize(GridData) == Width * Height) return;
  tLog::LogError("地图数据错误");
  GridData.assign(std::max(0, Width * Height), "");
}

Json LandMapTexData::SaveToJson() const {
  return Json::Object(
      {{"id", ID}, {"w", ToText(Width)}, {"h", ToText(Height)}, {"grids", Join(GridData, ",")}});
}

}  // namespace KeldSea
