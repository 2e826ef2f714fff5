#include "engine/contact/Shape.h"

#include <box2d/b2_distance.h>

#include <algorithm>
#include <cmath>

namespace {

constexpr float Tolerance = 1e-4f;  // the seams between the pieces of one polygon belong to both

float Cross(Vector2 a, Vector2 b) {
  return a.x * b.y - a.y * b.x;
}
float Turn(Vector2 a, Vector2 b, Vector2 c) {
  return Cross(b - a, c - b);
}

b2DistanceProxy ProxyOf(const Piece& piece) {
  static_assert(sizeof(Vector2) == sizeof(b2Vec2));
  b2DistanceProxy proxy;
  proxy.Set(reinterpret_cast<const b2Vec2*>(piece.points.data()), piece.count, piece.radius);
  return proxy;
}

bool IsConvex(const std::vector<Vector2>& polygon) {
  size_t n = polygon.size();
  for (size_t i = 0; i < n; ++i)
    if (Turn(polygon[i], polygon[(i + 1) % n], polygon[(i + 2) % n]) < 0) return false;
  return true;
}

bool InTriangle(Vector2 p, Vector2 a, Vector2 b, Vector2 c) {
  return Turn(a, b, p) >= 0 && Turn(b, c, p) >= 0 && Turn(c, a, p) >= 0;
}

// A corner that can be cut off without touching the rest.
bool IsEar(const std::vector<Vector2>& polygon, size_t i) {
  size_t n = polygon.size();
  Vector2 a = polygon[(i + n - 1) % n], b = polygon[i], c = polygon[(i + 1) % n];
  if (Turn(a, b, c) <= 0) return false;
  return std::none_of(polygon.begin(), polygon.end(), [&](Vector2 p) {
    return !(p == a) && !(p == b) && !(p == c) && InTriangle(p, a, b, c);
  });
}

float EnterCircle(Vector2 center, float radius, Vector2 from, Vector2 direction) {
  Vector2 to = center - from;
  float along = Dot(to, direction), rest = radius * radius - (to.SqrLength() - along * along);
  if (rest < 0) return -1;
  float first = along - std::sqrt(rest);
  return first >= 0 ? first : to.SqrLength() <= radius * radius ? 0 : -1;
}

}  // namespace

void Bounds::Add(Vector2 p, float radius) {
  left = std::min(left, p.x - radius);
  right = std::max(right, p.x + radius);
  low = std::min(low, p.y - radius);
  high = std::max(high, p.y + radius);
}

void Bounds::Add(const Bounds& o) {
  left = std::min(left, o.left);
  right = std::max(right, o.right);
  low = std::min(low, o.low);
  high = std::max(high, o.high);
}

float Gap(const Piece& a, const Piece& b, Vector2* at, Vector2 by) {
  b2DistanceInput input;
  input.proxyA = ProxyOf(a);
  input.proxyB = ProxyOf(b);
  input.transformA.Set({by.x, by.y}, 0);
  input.transformB.SetIdentity();
  input.useRadii = true;
  b2SimplexCache cache;
  cache.count = 0;
  b2DistanceOutput output;
  b2Distance(&output, &cache, &input);
  if (at) *at = {(output.pointA.x + output.pointB.x) / 2, (output.pointA.y + output.pointB.y) / 2};
  return output.distance;
}

bool Holds(const Piece& piece, Vector2 point) {
  if (piece.count == 1) return (point - piece.points[0]).SqrLength() <= piece.radius * piece.radius;
  for (int i = 0; i < piece.count; ++i) {
    Vector2 a = piece.points[i], edge = piece.points[(i + 1) % piece.count] - a;
    if (Cross(edge, point - a) < -Tolerance * edge.Length()) return false;
  }
  return piece.count > 0;
}

float Enter(const Piece& piece, Vector2 from, Vector2 direction) {
  if (piece.count == 1) return EnterCircle(piece.points[0], piece.radius, from, direction);
  float in = 0, out = INFINITY;
  for (int i = 0; i < piece.count; ++i) {
    Vector2 a = piece.points[i], edge = piece.points[(i + 1) % piece.count] - a;
    float inside = Cross(edge, from - a), change = Cross(edge, direction);  // inside is positive
    if (change == 0) {
      if (inside < 0) return -1;
    } else if (float t = -inside / change; change > 0) {
      in = std::max(in, t);
    } else {
      out = std::min(out, t);
    }
  }
  return in <= out && out >= 0 ? in : -1;
}

float TwiceArea(const std::vector<Vector2>& polygon) {
  float area = 0;
  for (size_t i = 0; i < polygon.size(); ++i) area += Cross(polygon[i], polygon[(i + 1) % polygon.size()]);
  return area;
}

std::vector<Piece> CutConvex(std::vector<Vector2> polygon) {
  if (TwiceArea(polygon) < 0) std::reverse(polygon.begin(), polygon.end());
  auto piece = [](const std::vector<Vector2>& corners) {
    Piece p;
    for (Vector2 corner : corners) p.points[p.count++] = corner;
    return p;
  };
  std::vector<Piece> pieces;
  while (polygon.size() > 3 && (polygon.size() > Piece::Most || !IsConvex(polygon))) {
    size_t n = polygon.size(), ear = 0;
    while (ear < n && !IsEar(polygon, ear)) ++ear;
    if (ear == n) {  // what is left has no area, or crosses itself
      ear = 0;
    } else {
      pieces.push_back(piece({polygon[(ear + n - 1) % n], polygon[ear], polygon[(ear + 1) % n]}));
    }
    polygon.erase(polygon.begin() + static_cast<long>(ear));
  }
  if (polygon.size() >= 3) pieces.push_back(piece(polygon));
  return pieces;
}
