// Ways round islands: the shortest-looking way over a grid of blocked and free cells that is laid on a
// rectangle of the world. Trade fleets ask once, when they are made; nothing is kept between calls.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/base/Vector2.h"

// A cell that the search has reached.
class PathNode {
 public:
  PathNode(int x, int y) : X(x), Y(y) {}
  PathNode(PathNode* father, int x, int y);  // a step further than its father
  void SetFather(PathNode* father) { Father = father; }
  std::string ToString() const;

  PathNode* Father = nullptr;
  int X, Y;     // column, row
  float G = 0;  // length of the way from the start, in cells
};

class AStarFindPath {
 public:
  using Grid = std::vector<std::vector<bool>>;  // [row][column], true: blocked
  using Cell = std::pair<int, int>;             // column, row

  static const std::vector<Cell> Steps;  // to the eight neighbours

  // The middles of the cells where the way turns, from the start's to the end's. Empty when there is no way.
  static std::vector<Vector2> FindPath(const Rect& map, const Grid& grid, float gridSize, Vector2 startPos,
                                       Vector2 endPos);

  static Cell GetPosGrid(const Rect& map, Vector2 pos, float GridSize);
  static Cell GetPosGrid(const Rect& map, const Grid& grid, float grideSize,
                         Vector2 pos);  // the nearest free one
  static std::vector<Vector2> GetPath(const Rect& map, float GridSize, PathNode* node);
  static Vector2 GetVector2Pos(const Rect& map, float GridSize, int row, int col);
};
