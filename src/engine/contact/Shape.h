// Convex pieces, of which every collider consists, and the questions about them.
#pragma once

#include <array>
#include <cmath>
#include <vector>

#include "engine/base/Vector2.h"

struct Bounds {
  float left = INFINITY, right = -INFINITY, low = INFINITY, high = -INFINITY;
  void Add(Vector2 p, float radius);
  void Add(const Bounds& other);
  Bounds Moved(Vector2 by) const { return {left + by.x, right + by.x, low + by.y, high + by.y}; }
  bool Near(const Bounds& o, float within = 0) const {
    return left <= o.right + within && o.left <= right + within && low <= o.high + within &&
           o.low <= high + within;
  }
};

// Up to eight corners, counter-clockwise, or one with a radius: a circle.
struct Piece {
  static constexpr size_t Most = 8;
  std::array<Vector2, Most> points;
  int count = 0;
  float radius = 0;
  Bounds bounds;
};

// How far two pieces are apart, 0 when they overlap; `at` is a point where they meet. `a` is moved `by`
// first.
float Gap(const Piece& a, const Piece& b, Vector2* at = nullptr, Vector2 by = {});
bool Holds(const Piece& piece, Vector2 point);
// The distance at which a ray enters, or a negative number. `direction` has the length 1.
float Enter(const Piece& piece, Vector2 from, Vector2 direction);

// Cuts a simple polygon into convex pieces. Corners may run either way round.
std::vector<Piece> CutConvex(std::vector<Vector2> polygon);
// Twice the area; positive when the corners run counter-clockwise.
float TwiceArea(const std::vector<Vector2>& polygon);
