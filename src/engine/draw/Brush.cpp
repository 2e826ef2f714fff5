#include "engine/draw/Brush.h"

#include <algorithm>
#include <cstring>

#include "engine/draw/Font.h"

namespace {
constexpr int MostPoints = 80;

Brush::Point BetweenCorners(const Brush::Point& a, const Brush::Point& b, float t) {
  auto mix = [t](float x, float y) { return x + (y - x) * t; };
  return {{mix(a.at.x, b.at.x), mix(a.at.y, b.at.y)},
          mix(a.u, b.u),
          mix(a.v, b.v),
          {mix(a.color.r, b.color.r), mix(a.color.g, b.color.g), mix(a.color.b, b.color.b),
           mix(a.color.a, b.color.a)}};
}

// Keeps the part of a convex shape where `inside` is not negative. Sides are cut from within, so that two
// shapes that share one are cut at the same point and nothing shines through between them.
template <class F>
int Cut(const Brush::Point* from, int count, Brush::Point* to, F inside) {
  int kept = 0;
  for (int i = 0; i < count && kept < MostPoints - 2; ++i) {
    const Brush::Point &a = from[i], &b = from[(i + 1) % count];
    float da = inside(a.at), db = inside(b.at);
    if (da >= 0) to[kept++] = a;
    if ((da >= 0) != (db >= 0))
      to[kept++] = da >= 0 ? BetweenCorners(a, b, da / (da - db)) : BetweenCorners(b, a, db / (db - da));
  }
  return kept;
}

int CutTo(const Rect& clip, Brush::Point* points, int count) {
  Brush::Point other[MostPoints];
  count = Cut(points, count, other, [&](Vector2 p) { return p.x - clip.xMin(); });
  count = Cut(other, count, points, [&](Vector2 p) { return clip.xMax() - p.x; });
  count = Cut(points, count, other, [&](Vector2 p) { return p.y - clip.yMin(); });
  return Cut(other, count, points, [&](Vector2 p) { return clip.yMax() - p.y; });
}

uint8_t Byte(float share) {
  return static_cast<uint8_t>(std::clamp(share, 0.0f, 1.0f) * 255 + 0.5f);
}
}  // namespace

void Brush::Begin(Vector2 pixels, std::optional<Color> ground) {
  pixels_ = pixels;
  batches_.swap(batchesBefore_), std::swap(count_, countBefore_);
  groundBefore_ = std::exchange(ground_, ground);
  for (int i = 0; i < count_; ++i) batches_[i].points.clear(), batches_[i].indices.clear();
  count_ = 0;
  clipped_ = false;
}

bool Brush::Outside(const Point* points, int count, Cover& cover, bool& cut) const {
  float left = points[0].at.x, right = left, top = points[0].at.y, bottom = top;
  for (int i = 1; i < count; ++i) {
    left = std::min(left, points[i].at.x), right = std::max(right, points[i].at.x);
    top = std::min(top, points[i].at.y), bottom = std::max(bottom, points[i].at.y);
  }
  if (!(right > 0 && bottom > 0 && left < pixels_.x && top < pixels_.y)) return true;
  cut = false;
  if (clipped_) {
    if (right <= clip_.xMin() || left >= clip_.xMax() || bottom <= clip_.yMin() || top >= clip_.yMax())
      return true;
    cut = left < clip_.xMin() || right > clip_.xMax() || top < clip_.yMin() || bottom > clip_.yMax();
    left = std::max(left, clip_.xMin()), right = std::min(right, clip_.xMax());
    top = std::max(top, clip_.yMin()), bottom = std::min(bottom, clip_.yMax());
  }
  auto cell = [](float at, float size) {
    return static_cast<int>(std::clamp(at / size, 0.0f, 0.999f) * Cells);
  };
  int first = cell(left, pixels_.x), last = cell(right, pixels_.x);
  cover = {cell(top, pixels_.y), cell(bottom, pixels_.y),
           static_cast<uint16_t>((2u << last) - (1u << first))};
  return false;
}

bool Brush::Sees(const Matrix& m, const Rect& own) const {
  const Point corners[4] = {{m.Point({own.xMin(), own.yMax()})},
                            {m.Point({own.xMax(), own.yMax()})},
                            {m.Point({own.xMax(), own.yMin()})},
                            {m.Point({own.xMin(), own.yMin()})}};
  Cover cover;
  bool cut;
  return !Outside(corners, 4, cover, cut);
}

Brush::Batch& Brush::For(Texture* texture, bool gray, const Cover& cover) {
  Batch* found = nullptr;
  for (int i = count_ - 1, reach = Reach; i >= 0 && reach > 0 && !found; --i, --reach) {
    Batch& b = batches_[i];
    if (b.texture == texture && b.gray == gray && b.blend == blend_)
      found = &b;
    else
      for (int row = cover.top; row <= cover.bottom; ++row)
        if (b.taken[row] & cover.columns) reach = 0;
  }
  if (!found) {
    if (count_ == static_cast<int>(batches_.size())) batches_.emplace_back();
    found = &batches_[count_++];
    found->texture = texture, found->gray = gray, found->blend = blend_;
    found->taken.fill(0);
  }
  for (int row = cover.top; row <= cover.bottom; ++row) found->taken[row] |= cover.columns;
  return *found;
}

void Brush::Shape(Texture* texture, bool gray, const Point* points, int count) {
  Cover cover;
  bool cut;
  if (count < 3 || count > MostPoints - 8 || Outside(points, count, cover, cut)) return;
  // What cannot be seen, such as a rectangle that only takes touches, costs nothing.
  if (std::all_of(points, points + count, [](const Point& p) { return Byte(p.color.a) == 0; })) return;
  if (cut && count > 3) {  // each triangle by itself, so that colours run as they do in the whole
    for (int i = 2; i < count; ++i) {
      const Point corners[3] = {points[0], points[i - 1], points[i]};
      Shape(texture, gray, corners, 3);
    }
    return;
  }
  Point inside[MostPoints];
  if (cut) {
    std::copy_n(points, count, inside);
    count = CutTo(clip_, inside, count);
    points = inside;
    if (count < 3) return;
  }
  // What dims or fills the whole screen is cheaper without a picture.
  const bool everywhere = cover.top == 0 && cover.bottom == Cells - 1 && cover.columns == 0xffff;
  const GlyphPicture* white = texture || everywhere ? nullptr : &Font::White();
  Batch& batch = For(white ? white->texture : texture, gray && texture, cover);
  int first = static_cast<int>(batch.points.size());
  for (int i = 0; i < count; ++i) {
    const Point& p = points[i];
    const float share = blend_ == SDL_BLENDMODE_MUL ? p.color.a : 1;
    batch.points.push_back(
        {{p.at.x, p.at.y},
         {Byte(p.color.r * share), Byte(p.color.g * share), Byte(p.color.b * share), Byte(p.color.a)},
         {white ? white->u0 : p.u, white ? white->v0 : p.v}});
  }
  for (int i = 2; i < count; ++i)
    for (int corner : {0, i - 1, i}) batch.indices.push_back(first + corner);
}

void Brush::Quad(Texture* texture, bool gray, const Matrix& m, const Rect& own, float u0, float v0, float u1,
                 float v1, Color color) {
  if (own.width <= 0 || own.height <= 0) return;
  const Point points[4] = {{m.Point({own.xMin(), own.yMax()}), u0, v0, color},
                           {m.Point({own.xMax(), own.yMax()}), u1, v0, color},
                           {m.Point({own.xMax(), own.yMin()}), u1, v1, color},
                           {m.Point({own.xMin(), own.yMin()}), u0, v1, color}};
  Shape(texture, gray, points, 4);
}

float Brush::TimesOver() const {
  float twiceArea = 0;
  for (int b = 0; b < count_; ++b)
    for (size_t i = 0; i < batches_[b].indices.size(); i += 3) {
      Point corners[MostPoints];
      for (size_t n = 0; n < 3; ++n) {
        const SDL_FPoint& at = batches_[b].points[batches_[b].indices[i + n]].position;
        corners[n].at = {at.x, at.y};
      }
      const int count = CutTo({0, 0, pixels_.x, pixels_.y}, corners, 3);
      for (int n = 2; n < count; ++n) {
        const Vector2 p = corners[n - 1].at - corners[0].at, q = corners[n].at - corners[0].at;
        twiceArea += std::fabs(p.x * q.y - p.y * q.x);
      }
    }
  return twiceArea / 2 / (pixels_.x * pixels_.y);
}

bool Brush::Batch::LooksLike(const Batch& other) const {
  return texture == other.texture && gray == other.gray && blend == other.blend &&
         !(texture && texture->Changed(gray)) && indices == other.indices &&
         points.size() == other.points.size() &&
         !std::memcmp(points.data(), other.points.data(), points.size() * sizeof(SDL_Vertex));
}

bool Brush::Changed() const {
  return ground_ != groundBefore_ ||
         !std::equal(batches_.begin(), batches_.begin() + count_, batchesBefore_.begin(),
                     batchesBefore_.begin() + countBefore_,
                     [](const Batch& a, const Batch& b) { return a.LooksLike(b); });
}

void Brush::Finish(SDL_Renderer* renderer) {
  if (ground_) {
    SDL_SetRenderDrawColor(renderer, Uint8(ground_->r * 255), Uint8(ground_->g * 255),
                           Uint8(ground_->b * 255), Uint8(ground_->a * 255));
    SDL_RenderClear(renderer);
  }
  std::vector<Texture*> textures;
  for (int i = 0; i < count_; ++i)
    if (batches_[i].texture) textures.push_back(batches_[i].texture);
  std::sort(textures.begin(), textures.end());
  textures.erase(std::unique(textures.begin(), textures.end()), textures.end());
  Texture::ReadAll(textures);
  for (int i = 0; i < count_; ++i) {
    const Batch& b = batches_[i];
    SDL_Texture* texture = b.texture ? b.texture->Get(b.gray) : nullptr;
    if (b.texture && !texture) continue;
    if (texture) SDL_SetTextureBlendMode(texture, b.blend);
    SDL_SetRenderDrawBlendMode(renderer, b.blend);  // of what is plain
    SDL_RenderGeometry(renderer, texture, b.points.data(), static_cast<int>(b.points.size()),
                       b.indices.data(), static_cast<int>(b.indices.size()));
  }
}
