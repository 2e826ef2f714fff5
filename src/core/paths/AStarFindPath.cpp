#include "core/paths/AStarFindPath.h"

#include <algorithm>
#include <deque>
#include <unordered_set>

#include "core/paths/PriorityQueue.h"
#include "core/tLog.h"
#include "core/values/Utils.h"

PathNode::PathNode(PathNode* father, int x, int y) : Father(father), X(x), Y(y) {
  if (father) G = father->G + Utils::GetDis(father->X, father->Y, x, y);
}

std::string PathNode::ToString() const {
  return Format("X:{0}--Y:{1}", X, Y);
}

const std::vector<AStarFindPath::Cell> AStarFindPath::Steps = {{1, 0}, {-1, 0}, {0, 1},  {0, -1},
                                                               {1, 1}, {1, -1}, {-1, 1}, {-1, -1}};

namespace {

bool Inside(const AStarFindPath::Grid& grid, int x, int y) {
  return x >= 0 && y >= 0 && y < static_cast<int>(grid.size()) && x < static_cast<int>(grid[0].size());
}

}  // namespace

AStarFindPath::Cell AStarFindPath::GetPosGrid(const Rect& map, Vector2 pos, float GridSize) {
  return {CutToInt((pos.x - map.xMin()) / GridSize), CutToInt((pos.y - map.yMin()) / GridSize)};
}

AStarFindPath::Cell AStarFindPath::GetPosGrid(const Rect& map, const Grid& grid, float grideSize,
                                              Vector2 pos) {
  const int columns = grid.empty() ? 0 : static_cast<int>(grid[0].size());
  std::deque<Cell> next{GetPosGrid(map, pos, grideSize)};
  std::unordered_set<int> seen{next[0].first + columns * next[0].second};
  for (; !next.empty(); next.pop_front()) {
    auto [x, y] = next.front();
    if (!Inside(grid, x, y)) continue;
    if (!grid[static_cast<size_t>(y)][static_cast<size_t>(x)]) return {x, y};
    for (auto [dx, dy] : Steps)
      if (seen.insert(x + dx + columns * (y + dy)).second) next.push_back({x + dx, y + dy});
  }
  return {0, 0};
}

std::vector<Vector2> AStarFindPath::FindPath(const Rect& map, const Grid& grid, float gridSize,
                                             Vector2 startPos, Vector2 endPos) {
  Grid closed = grid;  // blocked or reached
  auto [startX, startY] = GetPosGrid(map, grid, gridSize, startPos);
  auto [endX, endY] = GetPosGrid(map, grid, gridSize, endPos);
  std::deque<PathNode> nodes{PathNode(startX, startY)};
  tLog::Log(nodes[0].ToString(), "SP");
  tLog::Log(PathNode(endX, endY).ToString(), "EP");

  auto F = [endX = endX, endY = endY](const PathNode* n) {
    return n->G + Utils::GetDis(n->X, n->Y, endX, endY);
  };
  PriorityQueue<PathNode*> open([F](PathNode* const& a, PathNode* const& b) {
    float fa = F(a), fb = F(b);
    return fa < fb ? 1 : fa > fb ? -1 : 0;
  });
  auto reach = [&](PathNode* node) {
    if (Inside(closed, node->X, node->Y))
      closed[static_cast<size_t>(node->Y)][static_cast<size_t>(node->X)] = true;
    open.Push(node);
  };
  reach(&nodes[0]);
  while (open.Count > 0) {
    PathNode* node = open.Pop();
    if (node->X == endX && node->Y == endY) return GetPath(map, gridSize, node);
    for (auto [dx, dy] : Steps) {
      int x = node->X + dx, y = node->Y + dy;
      if (Inside(closed, x, y) && !closed[static_cast<size_t>(y)][static_cast<size_t>(x)])
        reach(&nodes.emplace_back(node, x, y));
    }
  }
  tLog::LogError("未找到路径");
  return {};
}

std::vector<Vector2> AStarFindPath::GetPath(const Rect& map, float GridSize, PathNode* node) {
  std::vector<Vector2> path;
  for (; node; node = node->Father) {
    while (node->Father && node->Father->Father &&
           Utils::IsCollineation(node->X, node->Y, node->Father->X, node->Father->Y, node->Father->Father->X,
                                 node->Father->Father->Y))
      node->SetFather(node->Father->Father);
    path.push_back(GetVector2Pos(map, GridSize, node->Y, node->X));
  }
  std::reverse(path.begin(), path.end());
  return path;
}

Vector2 AStarFindPath::GetVector2Pos(const Rect& map, float GridSize, int row, int col) {
  return {map.xMin() + (static_cast<float>(col) + 0.5f) * GridSize,
          map.yMin() + (static_cast<float>(row) + 0.5f) * GridSize};
}
