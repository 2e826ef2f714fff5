#include "engine/draw/Surface.h"

#include "engine/base/Number.h"
#include "engine/draw/DrawAccess.h"
#include "engine/draw/Window.h"

void Surface::SetSprite(std::string_view path) {
  sprite_ = Resources::GetSprite(path);
  if (!sprite_) sprite_ = Resources::Missing();
}

void DrawAccess::Draw(const Surface& surface, const View& view, Brush& brush) {
  const Sprite* s = surface.sprite_;
  if (!s) return;
  const float cell = surface.cell_;
  const bool ends = surface.size_.x > 0;
  const float hair = ends ? 1.0003f : 1;  // larger, as nothing may shine through between two side by side
  const Vector2 origin = ends ? -surface.size_ / 2 : surface.drift_, pixels = Window::Pixels();
  const Matrix back = view.toPixels.Inverse(), &toWorld = surface.object()->ToWorld();
  const Vector2 low = back.Point({0, pixels.y}) - origin, high = back.Point({pixels.x, 0}) - origin;

  // One cell more on each side, as corners may lie off their places.
  int left = FloorToInt(low.x / cell) - 1, right = FloorToInt(high.x / cell) + 2;
  int bottom = FloorToInt(low.y / cell) - 1, top = FloorToInt(high.y / cell) + 2;
  if (ends) {
    left = std::max(left, 0), right = std::min(right, RoundToInt(surface.size_.x / cell));
    bottom = std::max(bottom, 0), top = std::min(top, RoundToInt(surface.size_.y / cell));
  }
  if (left >= right || bottom >= top) return;

  Texture* texture = s->texture;
  const float pageWidth = static_cast<float>(texture->Width()),
              pageHeight = static_cast<float>(texture->Height());
  const int across = std::max(1, RoundToInt(s->width * surface.scale_ / 100 / cell)),
            up = std::max(1, RoundToInt(s->height * surface.scale_ / 100 / cell));
  auto within = [](int i, int count) { return static_cast<float>((i % count + count) % count); };

  auto corner = [&](int column, int row) {
    Vector2 at = origin + Vector2{static_cast<float>(column), static_cast<float>(row)} * cell;
    Surface::Corner c = surface.At(toWorld.Point(at));
    const Color& tint = surface.color_;
    return Brush::Point{
        view.toPixels.Point((at + c.shift) * hair),
        0,
        0,
        {c.color.r * tint.r, c.color.g * tint.g, c.color.b * tint.b, c.color.a * tint.a * view.alpha}};
  };
  std::vector<Brush::Point> below, above;
  for (int column = left; column <= right; ++column) below.push_back(corner(column, bottom));
  for (int row = bottom; row < top; ++row, below.swap(above)) {
    above.clear();
    for (int column = left; column <= right; ++column) above.push_back(corner(column, row + 1));
    const float v1 = (s->y + s->height * (1 - within(row, up) / static_cast<float>(up))) / pageHeight,
                v0 = v1 - s->height / static_cast<float>(up) / pageHeight;
    for (int column = left; column < right; ++column) {
      const size_t i = static_cast<size_t>(column - left);
      Brush::Point points[4] = {above[i], above[i + 1], below[i + 1], below[i]};
      if (std::max({points[0].color.a, points[1].color.a, points[2].color.a, points[3].color.a}) < 0.02f)
        continue;
      const float u0 = (s->x + s->width * within(column, across) / static_cast<float>(across)) / pageWidth,
                  u1 = u0 + s->width / static_cast<float>(across) / pageWidth;
      points[0].u = points[3].u = u0, points[1].u = points[2].u = u1;
      points[0].v = points[1].v = v0, points[2].v = points[3].v = v1;
      brush.Shape(texture, false, points, 4);
    }
  }
}
