// How lines and sprays become shapes.
#include <algorithm>

#include "engine/draw/DrawAccess.h"

namespace {
// One piece of a line with soft edges: `half` widths and directions across at both ends.
struct End {
  Vector2 at, across;
  float half, along;  // along: length so far, for the texture
};

class Ribbon {
 public:
  Ribbon(Brush& brush, const Matrix& toPixels, const Sprite* sprite, Color color, float perUnit)
      : brush_(brush), m_(toPixels), sprite_(sprite), color_(color), perUnit_(perUnit) {
    float scale = std::sqrt(std::fabs(m_.a * m_.d - m_.b * m_.c));
    pixel_ = scale > 0 ? 1 / scale : 0;
  }

  void Piece(const End& a, const End& b) {
    if (sprite_) return Strip(a, b, -a.half, a.half, -b.half, b.half, 1, 1);
    Strip(a, b, -a.half, a.half, -b.half, b.half, 1, 1);
    Strip(a, b, a.half, a.half + pixel_, b.half, b.half + pixel_, 1, 0);
    Strip(a, b, -a.half - pixel_, -a.half, -b.half - pixel_, -b.half, 0, 1);
  }

 private:
  void Strip(const End& a, const End& b, float a0, float a1, float b0, float b1, float alpha0, float alpha1) {
    Texture* texture = sprite_ ? sprite_->texture : nullptr;
    float u0 = a.along * perUnit_, u1 = b.along * perUnit_, base = std::floor(u0 + 1e-4f);
    auto point = [&](const End& e, float side, float u, float v, float alpha) {
      Brush::Point p{m_.Point(e.at + e.across * side), 0, 0, color_.WithAlpha(color_.a * alpha)};
      if (texture)
        p.u = (sprite_->x + std::clamp(u - base, 0.0f, 1.0f) * sprite_->width) / texture->Width(),
        p.v = (sprite_->y + v * sprite_->height) / texture->Height();
      return p;
    };
    const Brush::Point points[4] = {point(a, a0, u0, 1, alpha0), point(a, a1, u0, 0, alpha1),
                                    point(b, b1, u1, 0, alpha1), point(b, b0, u1, 1, alpha0)};
    brush_.Shape(texture, false, points, 4);
  }

  Brush& brush_;
  const Matrix& m_;
  const Sprite* sprite_;
  Color color_;
  float perUnit_, pixel_ = 0;
};

End Between(const End& a, const End& b, float t) {
  return {a.at + (b.at - a.at) * t, (a.across + (b.across - a.across) * t), a.half + (b.half - a.half) * t,
          a.along + (b.along - a.along) * t};
}
}  // namespace

void DrawAccess::Draw(const Line& line, const View& view, Brush& brush) {
  std::vector<Vector2> points = line.points_;
  int count = static_cast<int>(points.size());
  if (line.shown_ >= 0 && line.shown_ < static_cast<float>(count)) {
    int whole = static_cast<int>(line.shown_);
    float part = line.shown_ - static_cast<float>(whole);
    if (whole > 0 && part > 0) points[whole] = points[whole - 1] + (points[whole] - points[whole - 1]) * part;
    count = whole > 0 && part > 0 ? whole + 1 : whole;
  }
  if (count < 2) return;

  std::vector<End> ends(count);
  float length = 0;
  for (int i = 0; i < count; ++i) {
    if (i) length += Distance(points[i - 1], points[i]);
    Vector2 before = (points[i] - points[std::max(0, i - 1)]).Unit(),
            after = (points[std::min(count - 1, i + 1)] - points[i]).Unit();
    Vector2 way = (before + after).Unit();
    if (way == Vector2{}) way = before;
    float bend =
        before == Vector2{} || after == Vector2{} ? 1 : std::max(0.5f, Dot(way, after));  // keeps the width
    ends[i] = {points[i], Vector2{-way.y, way.x} / bend, 0, length};
  }
  if (length <= 0) return;
  for (End& e : ends) e.half = (line.start_ + (line.end_ - line.start_) * e.along / length) / 2;

  Color color = line.color_.WithAlpha(line.color_.a * view.alpha);
  // A sprite lies along the whole line, or once in every dash.
  Ribbon ribbon(brush, view.toPixels, line.sprite_, color, line.dashed_ ? 2 : 1 / length);
  constexpr float gap = 0.25f;
  for (int i = 1; i < count; ++i) {
    const End &a = ends[i - 1], &b = ends[i];
    float span = b.along - a.along;
    if (span <= 0) continue;
    if (!line.dashed_) {
      ribbon.Piece(a, b);
      continue;
    }
    for (float dash = std::floor(a.along * 2) / 2; dash < b.along; dash += 0.5f) {
      float from = std::max(a.along, dash), to = std::min(b.along, dash + (line.sprite_ ? 0.5f : gap));
      if (to > from)
        ribbon.Piece(Between(a, b, (from - a.along) / span), Between(a, b, (to - a.along) / span));
    }
  }
}

void DrawAccess::Draw(const Particles& particles, const View& view, Brush& brush) {
  const auto& setup = particles.setup_;
  const Sprite* s = particles.sprite_;
  if (!s || particles.bits_.empty()) return;
  Texture* texture = s->texture;
  float pageWidth = static_cast<float>(texture->Width()), pageHeight = static_cast<float>(texture->Height());
  const Color &from = setup.color, &to = setup.colorEnd, &tint = particles.color_;
  for (const auto& bit : particles.bits_) {
    float t = bit.life > 0 ? std::min(1.0f, bit.age / bit.life) : 1;
    float size = bit.size * (setup.sizeEnd < 0 ? 1 : 1 + (setup.sizeEnd / setup.size - 1) * t) / 100;
    float angle = setup.along ? std::atan2(bit.velocity.y, bit.velocity.x) : bit.turn * 0.017453293f;
    float across = std::cos(angle) * size, up = std::sin(angle) * size;
    Matrix place{across, up, -up, across, bit.at.x, bit.at.y};
    auto mix = [t](float a, float b) { return a + (b - a) * t; };
    Color color{
        mix(from.r, to.r) * tint.r, mix(from.g, to.g) * tint.g, mix(from.b, to.b) * tint.b,
        (from.a + (to.a - from.a) * t * t) * tint.a * view.alpha};  // fades late, so that smoke has body
    brush.Quad(texture, false, view.toPixels * place,
               {-s->width * s->pivot.x, -s->height * s->pivot.y, s->width, s->height}, s->x / pageWidth,
               s->y / pageHeight, (s->x + s->width) / pageWidth, (s->y + s->height) / pageHeight, color);
  }
}
