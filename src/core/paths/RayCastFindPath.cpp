#include "core/paths/RayCastFindPath.h"

#include <algorithm>
#include <cmath>

#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/contact/Collider.h"

namespace {

constexpr int MostExpansions = 500;  // reached points are not remembered, so a search might never end

// In degrees, positive when b lies counter-clockwise of a.
float SignedAngle(Vector2 a, Vector2 b) {
  float angle = Utils::AngleBetween(a, b);
  return a.x * b.y - a.y * b.x >= 0 ? angle : -angle;
}

}  // namespace

RayCastFindPath::RayCastFindPath(Vector2 end, const Rect& mapRect, StagioUtils::Layers layer)
    : LimitDistance(Vector2{mapRect.width, mapRect.height}.Length()),
      End(end),
      MapRect(mapRect),
      layerMask(std::move(layer)),
      gap(mapRect.height * 0.17632698f) {}

bool RayCastFindPath::IsEnd(Vector2 start, Vector2 pos) const {
  return Distance(start, End) < Distance(start, pos) || Distance(pos, End) < 1;
}

bool RayCastFindPath::SeesEnd_(Vector2 from) const {
  RayHit hit = Contacts::Ray(from, (End - from).Unit(), LimitDistance, layerMask);
  return !hit || IsEnd(from, hit.collider->object()->Pos());
}

std::vector<Vector2> RayCastFindPath::GetPath(Vector2 start) {
  if (StagioUtils::IsInCollider(start, layerMask)) return {};
  std::vector<Node> open{std::make_shared<PathNode>(nullptr, start)};
  for (int i = 0; i < MostExpansions && !open.empty(); ++i) {
    auto nearest = std::min_element(open.begin(), open.end(), [&](const Node& a, const Node& b) {
      return GetF(*a, End) < GetF(*b, End);
    });
    Node current = *nearest;
    open.erase(nearest);
    if (!MapRect.Contains(current->pos))
      current->SetPos(StagioUtils::CheckPosInRect(MapRect, current->pos, 0));
    if (SeesEnd_(current->pos)) return GetPahByNode(PathNode(current, End));
    ScanEdges_(current, open);
  }
  tLog::Log("无碰撞。。。");
  return {};
}

void RayCastFindPath::ScanEdges_(const Node& current, std::vector<Node>& open) const {
  struct Ray {
    Vector2 direction;
    float distance;
  };
  const Vector2 from = current->pos, toEnd = (End - from).Unit();
  auto cast = [&](Vector2 direction) {
    return Ray{direction, Contacts::Ray(from, direction, LimitDistance, layerMask).distance};
  };
  // An edge is worth going to when it turns to the same side of the way to the end as the last one did.
  auto keepsSide = [&](Vector2 edge) {
    if (!current->Father) return true;
    Vector2 father = current->Father->pos;
    return SignedAngle(from - father, End - father) * SignedAngle(edge - from, End - from) >= 0;
  };
  Ray last = cast(toEnd);
  for (int angle = ScanAngle; angle <= 360; angle += ScanAngle) {
    Ray ray = cast(Utils::RotateByAngle(toEnd, static_cast<float>(angle), 1).Unit());
    if (std::abs(ray.distance - last.distance) > gap) {
      const Ray &near = ray.distance < last.distance ? ray : last,
                &far = ray.distance < last.distance ? last : ray;
      Vector2 edge = Utils::VerticalPoint(from + near.direction * near.distance, from, from + far.direction);
      if (keepsSide(edge)) open.push_back(std::make_shared<PathNode>(current, edge));
    }
    last = ray;
  }
}

std::vector<Vector2> RayCastFindPath::GetPahByNode(const PathNode& node) {
  std::vector<Vector2> path;
  for (const PathNode* n = &node; n; n = n->Father.get()) path.push_back(n->pos);
  return path;
}
