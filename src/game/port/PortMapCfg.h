// The ground of a port town: a grid of cells on two skewed axes, on which the townspeople walk along the
// roads.
#pragma once

#include <string>
#include <vector>

#include "config/GridPos.h"
#include "engine/base/Json.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class PortMapCfg {
 public:
  static constexpr Vector2 offsetx{0.71507335f, -0.36155f},
      offsety{0.50566667f, 0.59f};  // a step along each axis
  static constexpr int Road = 2;

  explicit PortMapCfg(const std::string& id);

  std::string ID;
  int Width = 0, Height = 0;
  std::vector<int> GridData;  // row by row

  int GetIdx(int x, int y) const;  // -1 outside
  GridPos GetPos(int idx) const;
  int GetGridInfo(int x, int y) const;
  bool IsRoad(GridPos cell) const;
};

class PortMapTools {
 public:
  static GridPos GetPos(Vector2 origin, Vector2 pos);  // the cell under a place in the world
  static Vector2 GetPositionByPos(int x, int y);       // a cell's corner, from the origin
};

class PortMapFindPath {
 public:
  // Start, turns and end of the first way found; empty when there is none.
  static std::vector<GridPos> FindPath(const PortMapCfg& mapData, GridPos start, GridPos end);
};

}  // namespace KeldSea
