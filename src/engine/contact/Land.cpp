// Land pushes out by the shortest way.
//
// A convex piece just leaves a polygon either across one of the polygon's edges or with one of the polygon's
// corners sliding along one of its own. All those ways are tried, the shortest first, until one leads to a place
// that is free of all land.
#include <algorithm>
#include <cmath>

#include "engine/contact/Form.h"

namespace {

constexpr float Clear = 1e-4f;  // left free beyond the way out, so that rounding does not leave it inside

using Ways = std::vector<Vector2>;

void AddWay(Ways& ways, Vector2 unit, float length) {
  if (length > 0) ways.push_back(unit * (length + Clear));
}

// Across the edges of the land.
void AcrossEdges(const std::vector<Vector2>& coast, const Form& ship, Ways& ways) {
  for (size_t i = 0; i < coast.size(); ++i) {
    Vector2 edge = coast[(i + 1) % coast.size()] - coast[i], out = Vector2{edge.y, -edge.x}.Unit();
    float depth = 0;
    for (const Piece& piece : ship.pieces)
      for (int k = 0; k < piece.count; ++k)
        depth = std::max(depth, Dot(coast[i] - piece.points[k], out) + piece.radius);
    AddWay(ways, out, depth);
  }
}

// With a corner of the land sliding along the ship's side.
void AlongCorners(const std::vector<Vector2>& coast, const Form& ship, Ways& ways) {
  for (const Piece& piece : ship.pieces)
    for (Vector2 corner : coast) {
      if (piece.count == 1) {
        Vector2 away = piece.points[0] - corner;
        AddWay(ways, away.Unit(), piece.radius - away.Length());
        continue;
      }
      for (int k = 0; k < piece.count; ++k) {
        Vector2 side = piece.points[(k + 1) % piece.count] - piece.points[k], out = Vector2{side.y, -side.x}.Unit();
        AddWay(ways, -out, Dot(piece.points[k] - corner, out));
      }
    }
}

bool Overlap(const Form& a, const Form& b) {
  if (!a.bounds.Near(b.bounds)) return false;
  for (const Piece& p : a.pieces)
    for (const Piece& q : b.pieces)
      if (p.bounds.Near(q.bounds) && Gap(p, q) <= 0) return true;
  return false;
}

// Where to, for a ship that stands on `on`. (0, 0) when there is no way.
Vector2 WayOut(const Form& ship, const Form& on, const std::vector<Collider*>& land) {
  Ways ways;
  std::vector<Vector2> coast = on.WorldOutline();
  AcrossEdges(coast, ship, ways);
  AlongCorners(coast, ship, ways);
  std::sort(ways.begin(), ways.end(), [](Vector2 a, Vector2 b) { return a.SqrLength() < b.SqrLength(); });
  for (Vector2 way : ways) {
    Form there = ship;
    there.Move(way);
    if (std::none_of(land.begin(), land.end(), [&](Collider* l) { return Overlap(there, ContactAccess::FormOf(*l)); }))
      return way;
  }
  return {};
}

}  // namespace

void PushOutOfLand(const std::vector<Collider*>& solid, const std::vector<Collider*>& land) {
  for (Collider* ship : solid)
    for (Collider* on : land) {
      const Form& form = ContactAccess::FormOf(*ship);
      if (!Overlap(form, ContactAccess::FormOf(*on))) continue;
      Vector2 way = WayOut(form, ContactAccess::FormOf(*on), land);
      ship->object()->SetPos(ship->object()->Pos() + way);
      ContactAccess::FormNow(*ship);
      break;  // it now stands free of all land
    }
}
