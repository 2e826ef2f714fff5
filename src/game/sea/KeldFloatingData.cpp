#include "game/sea/KeldFloatingData.h"

#include "engine/base/Number.h"
#include "game/sea/KeldIslandData.h"

namespace KeldSea {

KeldFloatingData::KeldFloatingData(const Json& data) {
  auto parts = Split(data.AsString(), ';');
  if (parts.size() < 5) throw ParseError("nothing adrift: " + data.AsString());
  Type = parts[0];
  Pos = ReadSeaPos(parts[1], parts[2]);
  Info = parts[3];
  IsLooted = ParseInt(parts[4]);
}

Json KeldFloatingData::SaveToJson() const {
  return Format("{0};{1};{2};{3};{4}", Type, Round(Pos.x, 1), Round(Pos.y, 1), Info, IsLooted);
}

}  // namespace KeldSea
