// Land pushes out by the shortest way.
//
// A convex piece just leaves a polygon either across one of the polygon's edges or with one of the polygon's
// corners sliding along one of its own. All those ways are tried, the shortest first, until one leads to a
// place that is free of all land. In a corner between two coasts two of them are taken one after the other.
#include <algorithm>
#include <cmath>

#include "engine/contact/Form.h"

namespace {

constexpr float Clear = 1e-4f;  // left free beyond the way out, so that rounding does not leave it inside

using Ways = std::vector<Vector2>;

void AddWay(Ways& ways, Vector2 unit, float length) {
  if (length > 0) ways.push_back(unit * (length + Clear));
}

// Across the edges of the land, for a ship that has moved `by`.
void AcrossEdges(const std::vector<Vector2>& coast, const Form& ship, Vector2 by, Ways& ways) {
  for (size_t i = 0; i < coast.size(); ++i) {
    Vector2 edge = coast[(i + 1) % coast.size()] - coast[i], out = Vector2{edge.y, -edge.x}.Unit();
    float depth = 0;
    for (const Piece& piece : ship.pieces)
      for (int k = 0; k < piece.count; ++k)
        depth = std::max(depth, Dot(coast[i] - piece.points[k] - by, out) + piece.radius);
    AddWay(ways, out, depth);
  }
}

// With a corner of the land sliding along the ship's side.
void AlongCorners(const std::vector<Vector2>& coast, const Form& ship, Vector2 by, Ways& ways) {
  for (const Piece& piece : ship.pieces)
    for (Vector2 corner : coast) {
      corner = corner - by;
      if (piece.count == 1) {
        Vector2 away = piece.points[0] - corner;
        AddWay(ways, away.Unit(), piece.radius - away.Length());
        continue;
      }
      for (int k = 0; k < piece.count; ++k) {
        Vector2 side = piece.points[(k + 1) % piece.count] - piece.points[k],
                out = Vector2{side.y, -side.x}.Unit();
        AddWay(ways, -out, Dot(piece.points[k] - corner, out));
      }
    }
}

Ways WaysOff(const Form& ship, Vector2 by, const Form& land) {
  Ways ways;
  std::vector<Vector2> coast = land.WorldOutline();
  AcrossEdges(coast, ship, by, ways);
  AlongCorners(coast, ship, by, ways);
  std::sort(ways.begin(), ways.end(), [](Vector2 a, Vector2 b) { return a.SqrLength() < b.SqrLength(); });
  return ways;
}

bool Overlap(const Form& ship, Vector2 by, const Form& land) {
  if (!ship.bounds.Moved(by).Near(land.bounds)) return false;
  for (const Piece& p : ship.pieces) {
    Bounds there = p.bounds.Moved(by);
    for (const Piece& q : land.pieces)
      if (there.Near(q.bounds) && Gap(p, q, nullptr, by) <= 0) return true;
  }
  return false;
}

// The land that a ship would stand on, moved so far.
const Form* Under(const Form& ship, Vector2 by, const std::vector<Collider*>& land) {
  for (Collider* l : land)
    if (const Form& form = ContactAccess::FormOf(*l); Overlap(ship, by, form)) return &form;
  return nullptr;
}

// Where to, for a ship that stands on `on`. (0, 0) when there is no way.
Vector2 WayOut(const Form& ship, const Form& on, const std::vector<Collider*>& land) {
  constexpr size_t FirstTurns = 8;
  Ways ways = WaysOff(ship, {}, on);
  auto free = std::find_if(ways.begin(), ways.end(), [&](Vector2 way) { return !Under(ship, way, land); });
  Vector2 best = free == ways.end() ? Vector2{INFINITY, 0} : *free;
  for (size_t i = 0; i < FirstTurns && ways.begin() + static_cast<long>(i) < free; ++i)
    for (Vector2 next : WaysOff(ship, ways[i], *Under(ship, ways[i], land))) {
      Vector2 way = ways[i] + next;
      if (way.SqrLength() >= best.SqrLength() || Under(ship, way, land)) continue;
      best = way;
      break;
    }
  return std::isfinite(best.x) ? best : Vector2{};
}

}  // namespace

void PushOutOfLand(const std::vector<Collider*>& solid, const std::vector<Collider*>& land) {
  for (Collider* ship : solid) {
    const Form& form = ContactAccess::FormOf(*ship);
    const Form* on = Under(form, {}, land);
    if (!on) continue;
    ship->object()->SetPos(ship->object()->Pos() + WayOut(form, *on, land));
    ContactAccess::FormNow(*ship);
  }
}
