// The walkable ground of a town: a grid of cells on two skewed axes, laid over the town picture, and the ways
// of its people. The way found is the first one, not the shortest: people stroll.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "config/GridPos.h"
#include "core/values/DataSaveBase.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class PortMapCfg {
 public:
  static constexpr const char* ResPath = "Data/Buildmaps/";
  static constexpr Vector2 offsetx{0.71507335f, -0.36155f}, offsety{0.50566667f, 0.59f};  // one cell's step
  static constexpr int Road = 2;

  static Shared<PortMapCfg> Get(const std::string& id);  // read once, shared by all ports
  explicit PortMapCfg(const std::string& id);

  std::string ID;
  int Width = 0, Height = 0;
  std::vector<int> GridData;  // row by row

  int GetIdx(int x, int y) const;  // -1 outside
  GridPos GetPos(int idx) const;
  int GetGridInfo(int x, int y) const;
  bool IsRoad(GridPos cell) const;
};

// The same grid in a form that can be written, for whoever edits a town.
class BuildMapData : public DataSaveBase {
 public:
  BuildMapData(std::string id, int width, int height, std::vector<int> grids)
      : ID(std::move(id)), Width(width), Height(height), GridData(std::move(grids)) {}
  explicit BuildMapData(const Json& data) { BuildMapData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string ID;
  int Width = 0, Height = 0;
  std::vector<int> GridData;
};

class PortMapTools {
 public:
  static GridPos GetPos(Vector2 origin, Vector2 pos);  // the cell under a place in the world
  static Vector2 GetPositionByPos(int x, int y);       // a cell's corner, from the origin
};

struct PathNode {  // a cell and the one it was reached from
  PathNode(int x, int y, const PathNode* father = nullptr) : X(x), Y(y), Father(father) {}
  int X, Y;
  const PathNode* Father;
  void SetFather(const PathNode* node) { Father = node; }
};

class PortMapFindPath {
 public:
  // Start, turns and end; empty when there is no way.
  static std::vector<GridPos> FindPath(const PortMapCfg& mapData, GridPos start, GridPos end);
  static std::vector<GridPos> GetPath(const PathNode& node);
};

}  // namespace KeldSea
