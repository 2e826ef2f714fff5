#include "game/port/PortMapCfg.h"

#include <algorithm>
#include <cmath>
#include <deque>

#include "core/tLog.h"
#include "core/values/JsonDataMgr.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"

namespace KeldSea {

// Size and cells of a grid, from a resource or from an editor's record.
template <class Grid>
static void Read(Grid& grid, const Json& data) {
  grid.Width = std::max(0, data["w"].AsInt());
  grid.Height = std::max(0, data["h"].AsInt());
  auto cells = Split(data["grids"].AsString(), ',');
  grid.GridData.assign(static_cast<size_t>(grid.Width) * grid.Height, 0);
  if (cells.size() != grid.GridData.size()) return tLog::LogError("地图数据错误");
  std::transform(cells.begin(), cells.end(), grid.GridData.begin(), ParseInt);
}

Shared<PortMapCfg> PortMapCfg::Get(const std::string& id) {
  static Dic<std::string, Shared<PortMapCfg>> maps;
  auto& map = maps[id];
  if (!map) map = std::make_shared<PortMapCfg>(id);
  return map;
}

PortMapCfg::PortMapCfg(const std::string& id) : ID(id) {
  Json data = JsonDataMgr::GetData("Buildmaps/" + id);
  if (!data.IsNull()) Read(*this, data);
}

int PortMapCfg::GetIdx(int x, int y) const {
  if (x >= 0 && x < Width && y >= 0 && y < Height) return x + y * Width;
  tLog::LogError(Format("位置不合法：({0},{1})", x, y));
  return -1;
}

GridPos PortMapCfg::GetPos(int idx) const {
  if (idx < 0 || idx >= Width * Height) tLog::LogError(Format("位置不合法：{0}", idx));
  return Width > 0 ? GridPos{idx % Width, idx / Width} : GridPos{};
}

int PortMapCfg::GetGridInfo(int x, int y) const {
  int idx = GetIdx(x, y);
  return idx < 0 ? 0 : GridData[idx];
}

bool PortMapCfg::IsRoad(GridPos cell) const {
  return cell.x >= 0 && cell.x < Width && cell.y >= 0 && cell.y < Height &&
         GetGridInfo(cell.x, cell.y) == Road;
}

void BuildMapData::InitFromJson(const Json& data) {
  ID = data["id"].AsString();
  Read(*this, data);
}

Json BuildMapData::SaveToJson() {
  std::vector<std::string> cells;
  for (int cell : GridData) cells.push_back(ToText(cell));
  Json data =
      Json::Object({{"id", ID}, {"w", ToText(Width)}, {"h", ToText(Height)}, {"grids", Join(cells, ",")}});
  tLog::Log(data, "", 3);
  return data;
}

// --- Places

// Lengths along the two axes; a place on the negative side of one counts as its mirror image.
GridPos PortMapTools::GetPos(Vector2 origin, Vector2 pos) {
  constexpr Vector2 ox = PortMapCfg::offsetx, oy = PortMapCfg::offsety;
  constexpr float det = ox.x * oy.y - ox.y * oy.x;
  Vector2 d = pos - origin;
  return {CutToInt(std::abs((d.x * oy.y - d.y * oy.x) / det)),
          CutToInt(std::abs((ox.x * d.y - ox.y * d.x) / det))};
}

Vector2 PortMapTools::GetPositionByPos(int x, int y) {
  return PortMapCfg::offsetx * static_cast<float>(x) + PortMapCfg::offsety * static_cast<float>(y);
}

// --- Ways

static bool OnOneLine(const PathNode& a, const PathNode& b, const PathNode& c) {
  return Utils::IsCollineation(a.X, a.Y, b.X, b.Y, c.X, c.Y);
}

std::vector<GridPos> PortMapFindPath::GetPath(const PathNode& end) {
  std::vector<GridPos> path;
  for (const PathNode* node = &end; node;) {
    path.push_back({node->X, node->Y});
    const PathNode* next = node->Father;
    while (next && next->Father && OnOneLine(*node, *next, *next->Father)) next = next->Father;
    node = next;
  }
  std::reverse(path.begin(), path.end());
  return path;
}

std::vector<GridPos> PortMapFindPath::FindPath(const PortMapCfg& map, GridPos start, GridPos end) {
  if (!map.IsRoad(start) || !map.IsRoad(end)) {
    tLog::LogError(Format("起点或终点不在道路上:({0},{1})({2},{3})", start.x, start.y, end.x, end.y));
    return {};
  }
  std::vector<bool> visited(map.GridData.size());
  std::deque<PathNode> nodes;  // never moves what it holds
  std::vector<const PathNode*> stack;
  auto push = [&](int x, int y, const PathNode* father) {
    visited[map.GetIdx(x, y)] = true;
    stack.push_back(&nodes.emplace_back(x, y, father));
  };
  push(start.x, start.y, nullptr);
  while (!stack.empty()) {
    const PathNode* node = stack.back();
    stack.pop_back();
    if (GridPos{node->X, node->Y} == end) {
      tLog::Log("找到路径了", "", 3);
      return GetPath(*node);
    }
    for (GridPos step : {GridPos{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
      GridPos next{node->X + step.x, node->Y + step.y};
      if (map.IsRoad(next) && !visited[map.GetIdx(next.x, next.y)]) push(next.x, next.y, node);
    }
  }
  tLog::LogError("未找到路径");
  return {};
}

}  // namespace KeldSea
