// Points, rectangles and colours. y points up; a rectangle is its lower left corner and its size.
#pragma once

#include <cmath>
#include <string>

struct Vector2 {
  float x = 0, y = 0;

  static constexpr float Tiny = 1e-5f;  // a length that counts as none

  float Length() const { return std::sqrt(x * x + y * y); }
  float SqrLength() const { return x * x + y * y; }
  Vector2 Unit() const {  // (0, 0) when it is too short to have a direction
    float l = Length();
    return l > Tiny ? Vector2{x / l, y / l} : Vector2{};
  }

  friend Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
  friend Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
  friend Vector2 operator-(Vector2 a) { return {-a.x, -a.y}; }
  friend Vector2 operator*(Vector2 a, float f) { return {a.x * f, a.y * f}; }
  friend Vector2 operator*(float f, Vector2 a) { return {a.x * f, a.y * f}; }
  friend Vector2 operator/(Vector2 a, float f) { return {a.x / f, a.y / f}; }
  Vector2& operator+=(Vector2 b) { return *this = *this + b; }
  Vector2& operator-=(Vector2 b) { return *this = *this - b; }
  // Places that differ by less than a hundredth of a thousandth are the same place.
  friend bool operator==(Vector2 a, Vector2 b) { return (a - b).SqrLength() < 1e-10f; }
};

inline float Dot(Vector2 a, Vector2 b) {
  return a.x * b.x + a.y * b.y;
}
inline float Distance(Vector2 a, Vector2 b) {
  return (a - b).Length();
}

struct Rect {
  float x = 0, y = 0, width = 0, height = 0;

  float xMin() const { return x; }
  float yMin() const { return y; }
  float xMax() const { return x + width; }
  float yMax() const { return y + height; }
  Vector2 Center() const { return {x + width / 2, y + height / 2}; }
  // The left and lower edges belong to it, the right and upper ones do not.
  bool Contains(Vector2 p) const { return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height; }
  friend bool operator==(const Rect&, const Rect&) = default;
};

struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  // "RGB", "RGBA", "RRGGBB" or "RRGGBBAA", with or without "#", or a name such as "white". False when it is
  // none of them; `out` is then left alone.
  static bool Parse(const std::string& text, Color& out);
  friend bool operator==(const Color&, const Color&) = default;
};
