// How images of canvases and pictures of the world become shapes.
#include "engine/base/Number.h"
#include "engine/draw/DrawAccess.h"
#include "engine/ui/TemplateStore.h"

namespace {
Texture* TextureOf(const Sprite* sprite) {
  return sprite ? sprite->texture : nullptr;
}

// Draws parts of one sprite: `own` in the thing's space, `part` in pixels of the sprite from its upper left.
class Stamp {
 public:
  Stamp(Brush& brush, const DrawAccess::View& view, const Sprite* sprite, Color color, float gray)
      : brush_(brush),
        toPixels_(view.toPixels),
        sprite_(sprite),
        texture_(TextureOf(sprite)),
        color_(color),
        gray_(gray) {
    color_.a *= view.alpha;
    if (texture_) width_ = std::max(1, texture_->Width()), height_ = std::max(1, texture_->Height());
  }

  // Smooth scaling looks at four pixels only, so what is painted very small is taken from a smaller copy.
  // Above 0.37 the whole page looks crisper.
  void SetScale(float scale) {
    for (int halvings = 0; texture_ && scale < 0.37f && halvings < 2; ++halvings, scale *= 2)
      texture_ = texture_->Half();
  }

  // Only what lies inside `window` shows: the filled part of a bar.
  void SetWindow(const Rect& window) { window_ = window, windowed_ = true; }

  void Part(Rect own, Rect part) {
    if (own.width <= 0 || own.height <= 0 || part.width <= 0 || part.height <= 0) return;
    if (windowed_) {
      float left = std::max(own.xMin(), window_.xMin()), right = std::min(own.xMax(), window_.xMax());
      float low = std::max(own.yMin(), window_.yMin()), high = std::min(own.yMax(), window_.yMax());
      if (left >= right || low >= high) return;
      float across = part.width / own.width, up = part.height / own.height;
      part = {part.x + (left - own.x) * across, part.y + (own.yMax() - high) * up, (right - left) * across,
              (high - low) * up};
      own = {left, low, right - left, high - low};
    }
    auto corners = [&](bool gray, Color color) {
      brush_.Quad(texture_, gray, toPixels_, own, U(part.xMin()), V(part.yMin()), U(part.xMax()),
                  V(part.yMax()), color);
    };
    Twice(corners);
  }

  // A convex shape that carries the whole sprite spread over `own`; `alphas` fade its corners.
  void Shape(const Rect& own, const Vector2* points, const float* alphas, int count) {
    Brush::Point corners[72];
    Twice([&](bool gray, Color color) {
      for (int i = 0; i < count; ++i) {
        float x = (points[i].x - own.x) / own.width, y = (own.yMax() - points[i].y) / own.height;
        corners[i] = {toPixels_.Point(points[i]), U(x * SpriteWidth()), V(y * SpriteHeight()),
                      color.WithAlpha(color.a * (alphas ? alphas[i] : 1))};
      }
      brush_.Shape(texture_, gray, corners, count);
    });
  }

  float SpriteWidth() const { return sprite_ ? sprite_->width : 1; }
  float SpriteHeight() const { return sprite_ ? sprite_->height : 1; }

 private:
  // Half grey is the grey copy over the coloured one.
  template <class F>
  void Twice(F draw) {
    if (gray_ < 1 || !texture_) draw(false, color_);
    if (gray_ > 0 && texture_) draw(true, color_.WithAlpha(color_.a * std::min(gray_, 1.0f)));
  }
  float U(float x) const { return sprite_ ? (sprite_->x + x) / width_ : 0; }
  float V(float y) const { return sprite_ ? (sprite_->y + y) / height_ : 0; }

  Brush& brush_;
  const Matrix& toPixels_;
  const Sprite* sprite_;
  Texture* texture_;
  Color color_;
  float gray_;
  int width_ = 1, height_ = 1;
  Rect window_;
  bool windowed_ = false;
};

// Fills `own` with copies of a part of the sprite, each `size` large, from the upper left.
void Repeat(Stamp& stamp, const Rect& own, const Rect& part, Vector2 size) {
  if (size.x <= 0 || size.y <= 0 || own.width / size.x * (own.height / size.y) > 10000)
    return stamp.Part(own, part);
  for (float y = own.yMax(); y > own.yMin() + 0.001f * size.y; y -= size.y)
    for (float x = own.xMin(); x < own.xMax() - 0.001f * size.x; x += size.x) {
      float width = std::min(size.x, own.xMax() - x), height = std::min(size.y, y - own.yMin());
      stamp.Part({x, y - height, width, height},
                 {part.x, part.y, part.width * width / size.x, part.height * height / size.y});
    }
}

// The size near `size` of which a whole number fits, so that no copy is cut where the frame's next part
// begins.
float Whole(float room, float size) {
  return room / std::max(1.0f, std::round(room / size));
}

// Nine parts: the corners keep their size, edges and middle are stretched or repeated. `unit` is a pixel's
// size.
void DrawFrame(Stamp& stamp, const Sprite& s, const Rect& own, float unit, bool tiled) {
  float shrink = std::min({1.0f, own.width / std::max(0.001f, (s.left + s.right) * unit),
                           own.height / std::max(0.001f, (s.top + s.bottom) * unit)}) *
                 unit;
  const float x[4] = {own.xMin(), own.xMin() + s.left * shrink, own.xMax() - s.right * shrink, own.xMax()};
  const float y[4] = {own.yMax(), own.yMax() - s.top * shrink, own.yMin() + s.bottom * shrink, own.yMin()};
  const float u[4] = {0, s.left, s.width - s.right, s.width};
  const float v[4] = {0, s.top, s.height - s.bottom, s.height};
  for (int row = 0; row < 3; ++row)
    for (int column = 0; column < 3; ++column) {
      Rect place{x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]};
      Rect part{u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]};
      if (!tiled || (row != 1 && column != 1))
        stamp.Part(place, part);
      else
        Repeat(stamp, place, part,
               {column == 1 ? Whole(place.width, part.width * unit) : place.width,
                row == 1 ? Whole(place.height, part.height * unit) : place.height});
    }
}

// The part of `own` that a hand sweeps over clockwise from the top: cooldown masks.
void DrawSweep(Stamp& stamp, const Rect& own, float share) {
  constexpr float turn = 6.2831853f;
  Vector2 center = own.Center();
  auto edge = [&](float angle) {
    Vector2 way{std::sin(angle) * own.width / 2, std::cos(angle) * own.height / 2};
    return center + way / std::max(std::fabs(way.x) / (own.width / 2), std::fabs(way.y) / (own.height / 2));
  };
  for (int eighth = 0; eighth < 8; ++eighth) {  // each triangle ends at a corner or the middle of a side
    float from = turn * eighth / 8, to = std::min(turn * (eighth + 1) / 8, turn * share);
    if (to <= from) return;
    const Vector2 points[3] = {center, edge(from), edge(to)};
    stamp.Shape(own, points, nullptr, 3);
  }
}

// The largest circle in the middle, with a soft edge one pixel wide.
void DrawRound(Stamp& stamp, const Rect& own, float pixel) {
  constexpr int sides = 48;
  float radius = std::min(own.width, own.height) / 2;
  Vector2 inner[sides], outer[sides];
  for (int i = 0; i < sides; ++i) {
    float angle = 6.2831853f * i / sides;
    Vector2 way{std::cos(angle), std::sin(angle)};
    inner[i] = own.Center() + way * std::max(0.0f, radius - pixel);
    outer[i] = own.Center() + way * radius;
  }
  stamp.Shape(own, inner, nullptr, sides);
  for (int i = 0; i < sides; ++i) {
    int next = (i + 1) % sides;
    const Vector2 points[4] = {inner[i], outer[i], outer[next], inner[next]};
    const float alphas[4] = {1, 0, 0, 1};
    stamp.Shape(own, points, alphas, 4);
  }
}

float PixelSize(const Matrix& toPixels) {
  float scale = std::sqrt(std::fabs(toPixels.a * toPixels.d - toPixels.b * toPixels.c));
  return scale > 0 ? 1 / scale : 0;
}
}  // namespace

void DrawAccess::Draw(const Image& image, const View& view, Brush& brush) {
  const Element* element = image.object()->element();
  if (!element) return;
  Rect own = element->OwnRect();
  const Sprite* s = image.sprite_;
  View mirrored = view;
  if (image.mirrored_) mirrored.toPixels = view.toPixels * Matrix{-1, 0, 0, 1, own.xMin() + own.xMax(), 0};
  if (s && image.keepAspect_ && s->width > 0 && s->height > 0) {
    float scale = std::min(own.width / s->width, own.height / s->height);
    Vector2 size{s->width * scale, s->height * scale};
    own = {own.Center().x - size.x / 2, own.Center().y - size.y / 2, size.x, size.y};
  }
  Stamp stamp(brush, mirrored, s, TemplateStore::Dye(image.color_), image.gray_);
  const bool frame = s && (s->left > 0 || s->top > 0 || s->right > 0 || s->bottom > 0);
  const float pixel = PixelSize(view.toPixels);
  // A thin line is a whole number of pixels thick, or its neighbours would differ from it. It only grows, so
  // that no gap opens beside it.
  const float thick = Distance({}, view.toPixels.Vector({0, own.height}));
  if (!s && thick > 0 && thick < 3) {
    const float whole = own.height * std::ceil(thick - 0.01f) / thick;
    own.y -= (whole - own.height) / 2, own.height = whole;
  }
  if (s && !frame && pixel > 0)
    stamp.SetScale(std::max(own.width / s->width, own.height / s->height) / pixel);
  if (image.filling_ != Image::Filling::None) {
    float fill = image.fill_;
    Rect window = own;
    switch (image.filling_) {
      case Image::Filling::Round:
        return DrawSweep(stamp, own, fill);
      case Image::Filling::Left:
        window.width *= fill;
        break;
      case Image::Filling::Bottom:
        window.height *= fill;
        break;
      case Image::Filling::Right:
        window.x += window.width * (1 - fill), window.width *= fill;
        break;
      case Image::Filling::Top:
        window.y += window.height * (1 - fill), window.height *= fill;
        break;
      case Image::Filling::None:
        break;
    }
    stamp.SetWindow(window);
  }
  if (image.round_) return DrawRound(stamp, own, pixel);
  if (frame) return DrawFrame(stamp, *s, own, 1, image.tiled_);
  Rect whole{0, 0, stamp.SpriteWidth(), stamp.SpriteHeight()};
  if (s && image.tiled_) return Repeat(stamp, own, whole, {s->width, s->height});
  stamp.Part(own, whole);
}

bool DrawAccess::Opaque(const Image& image) {
  const Matrix& m = image.object()->ToWorld();
  if (image.color_.a < 1 || image.filling_ != Image::Filling::None || image.round_ || image.keepAspect_ ||
      m.b != 0 || m.c != 0)
    return false;
  const Sprite* s = image.sprite_;
  return !s || TextureOf(s)->IsPartOpaque(RoundToInt(s->x), RoundToInt(s->y));
}

void DrawAccess::Draw(const Picture& picture, const View& view, Brush& brush) {
  const Sprite* s = picture.sprite_;
  if (!s) return;
  Vector2 size = picture.Size();
  Rect own{-size.x * s->pivot.x, -size.y * s->pivot.y, size.x, size.y};
  View mirrored = view;
  const Matrix& m = picture.object()->ToWorld();
  if (picture.mirrored_ != (picture.steady_ && m.a * m.d < m.b * m.c))
    mirrored.toPixels = view.toPixels * Matrix{-1, 0, 0, 1, 0, 0};
  if (!brush.Sees(mirrored.toPixels, own)) return;
  Stamp stamp(brush, mirrored, s, picture.color_, picture.gray_);
  Rect whole{0, 0, s->width, s->height};
  if (picture.tiled_)
    Repeat(stamp, own, whole, {s->width / 100, s->height / 100});
  else if (s->left > 0 || s->right > 0 || s->top > 0 || s->bottom > 0)
    DrawFrame(stamp, *s, own, 0.01f, false);
  else
    stamp.Part(own, whole);
}
