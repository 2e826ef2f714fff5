#include "game/port/PortMapCfg.h"

#include <algorithm>
#include <cmath>

#include "core/JsonDataMgr.h"
#include "core/Utils.h"
#include "core/tLog.h"
#include "engine/base/Number.h"

namespace KeldSea {

PortMapCfg::PortMapCfg(const std::string& id) : ID(id) {
  Json data = JsonDataMgr::GetData("Buildmaps/" + id);
  if (data.IsNull()) return;
  Width = data["w"].AsInt();
  Height = data["h"].AsInt();
  auto cells = Split(data["grids"].AsString(), ',');
  if (Width < 0 || Height < 0 || cells.size() != static_cast<size_t>(Width) * Height) {
    tLog::LogError("地图数据错误");
    GridData.assign(static_cast<size_t>(std::max(0, Width)) * std::max(0, Height), 0);
    return;
  }
  for (auto& cell : cells) GridData.push_back(ParseInt(cell));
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

namespace {

struct PathNode {
  GridPos cell;
  int father;  // place in the list of all nodes, -1 for the start
};

std::vector<GridPos> WithoutStraights(const std::vector<PathNode>& nodes, int last) {
  std::vector<GridPos> path;
  for (int at = last; at >= 0;) {
    path.push_back(nodes[at].cell);
    int next = nodes[at].father;
    while (next >= 0 && nodes[next].father >= 0) {
      GridPos a = nodes[at].cell, b = nodes[next].cell, c = nodes[nodes[next].father].cell;
      if (!Utils::IsCollineation(a.x, a.y, b.x, b.y, c.x, c.y)) break;
      next = nodes[next].father;
    }
    at = next;
  }
  std::reverse(path.begin(), path.end());
  return path;
}

}  // namespace

std::vector<GridPos> PortMapFindPath::FindPath(const PortMapCfg& map, GridPos start, GridPos end) {
  if (!map.IsRoad(start) || !map.IsRoad(end)) {
    tLog::LogError(Format("起点或终点不在道路上:({0},{1})({2},{3})", start.x, start.y, end.x, end.y));
    return {};
  }
  std::vector<bool> visited(map.GridData.size());
  std::vector<PathNode> nodes{{start, -1}};
  std::vector<int> stack{0};
  visited[map.GetIdx(start.x, start.y)] = true;
  while (!stack.empty()) {
    int at = stack.back();
    stack.pop_back();
    GridPos cell = nodes[at].cell;
    if (cell == end) {
      tLog::Log("找到路径了", "", 3);
      return WithoutStraights(nodes, at);
    }
    for (GridPos step : {GridPos{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
      GridPos next{cell.x + step.x, cell.y + step.y};
      if (!map.IsRoad(next) || visited[map.GetIdx(next.x, next.y)]) continue;
      visited[map.GetIdx(next.x, next.y)] = true;
      stack.push_back(static_cast<int>(nodes.size()));
      nodes.push_back({next, at});
    }
  }
  tLog::LogError("未找到路径");
  return {};
}

}  // namespace KeldSea
