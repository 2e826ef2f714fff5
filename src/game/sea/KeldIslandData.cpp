#include "game/sea/KeldIslandData.h"

#include <cmath>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"

namespace KeldSea {

std::string SeaPosText(Vector2 pos) {
  return Format("{0},{1}", Round(pos.x, 2), Round(pos.y, 2));
}

Vector2 ReadSeaPos(const std::string& text) {
  auto parts = Split(text, ',');
  if (parts.size() < 2) throw ParseError("no position: " + text);
  return ReadSeaPos(parts[0], parts[1]);
}

// One far from every sea would overflow the cells of its maps.
Vector2 ReadSeaPos(const std::string& x, const std::string& y) {
  constexpr float Farthest = 10'000;
  const Vector2 pos{ParseFloat(x), ParseFloat(y)};
  if (!(std::fabs(pos.x) <= Farthest && std::fabs(pos.y) <= Farthest))
    throw ParseError("not at sea: " + x + "," + y);
  return pos;
}

void KeldIslandData::InitFromJson(const Json& data) {
  auto parts = Split(data.AsString(), ';');
  if (parts.size() < 3) throw ParseError("no island: " + data.AsString());
  IslandID = parts[0];
  Pos = ReadSeaPos(parts[1], parts[2]);
  Port = parts.size() > 3 ? parts[3] : "";
}

Json KeldIslandData::SaveToJson() {
  std::string text = Format("{0};{1};{2}", IslandID, Round(Pos.x, 2), Round(Pos.y, 2));
  return Port.empty() ? text : text + ";" + Port;
}

std::string KeldIslandData::Look(const std::vector<Shared<KeldIslandData>>& sea) const {
  const Vector2 first = sea.empty() ? Pos : sea.front()->Pos;  // so that seas begin with different ones
  int look = FloorToInt(first.x + first.y);
  for (auto& island : sea) {
    if (island.get() == this) break;
    look += island->IslandID == IslandID;
  }
  return IslandID + "_" + std::to_string(look % 4 + 1);
}

MarkData::MarkData(const Json& data) {
  auto parts = Split(data.AsString(), ';');
  if (parts.size() < 2) throw ParseError("no mark: " + data.AsString());
  Type = parts[0];
  Pos = ReadSeaPos(parts[1]);
}

Json MarkData::SaveToJson() {
  return Type + ";" + SeaPosText(Pos);
}

NavigationData::NavigationData(const std::string& mapId, Vector2 pos) : NavigationData("", mapId, pos) {
  NavType = NavigationType::TagTarget;
}

NavigationData::NavigationData(const std::string& port, const std::string& mapId, Vector2 pos)
    : ID(port),
      MapID(mapId),
      AreaId(KeldConfig::KXMapCfg[mapId].Str("area")),
      Pos(pos),
      NavType(NavigationType::PortTarget) {}

}  // namespace KeldSea
