// Ways among colliders, without a grid: a fan of rays from each point reached finds the edges of obstacles,
// and the edge nearest to the end is tried first. One object serves one end and one map.
// Nobody looks for a way like this yet.
#pragma once

#include <memory>
#include <vector>

#include "core/views/StagioUtils.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class RayCastFindPath {
 public:
  struct PathNode {
    PathNode(Shared<PathNode> father, Vector2 p) : pos(p), Father(std::move(father)) {}
    void SetPos(Vector2 p) { pos = p; }
    Vector2 pos;
    Shared<PathNode> Father;
  };
  using Node = Shared<PathNode>;

  RayCastFindPath(Vector2 end, const Rect& mapRect, StagioUtils::Layers layer);

  // From the end back to the start. Empty when there is no way, or none was found in reasonable time.
  std::vector<Vector2> GetPath(Vector2 start);
  static float GetF(const PathNode& node, Vector2 end) { return Distance(node.pos, end); }
  bool IsEnd(Vector2 start, Vector2 pos) const;
  static std::vector<Vector2> GetPahByNode(const PathNode& node);

  static constexpr int ScanAngle = 10;
  float LimitDistance;
  Vector2 End;
  Rect MapRect;
  StagioUtils::Layers layerMask;
  float gap;  // a jump of the distance by more than this is an obstacle's edge

 private:
  bool SeesEnd_(Vector2 from) const;
  void ScanEdges_(const Node& current, std::vector<Node>& open) const;
};
