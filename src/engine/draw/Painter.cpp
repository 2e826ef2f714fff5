#include "engine/draw/Painter.h"

#include <algorithm>
#include <typeinfo>
#include <unordered_map>

#include "engine/draw/Aside.h"
#include "engine/draw/Blend.h"
#include "engine/draw/DrawAccess.h"
#include "engine/draw/Font.h"
#include "engine/draw/GroupApart.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"

namespace {
enum Kind {
  Other,
  IsImage,
  IsText,
  IsPicture,
  IsSurface,
  IsLine,
  IsParticles,
  IsGroup,
  IsGroupApart,
  IsCanvas,
  IsAlpha,
  IsAside,
  IsBlend,
  IsCamera
};

template <class T>
bool Is(const Component& c) {
  return dynamic_cast<const T*>(&c) != nullptr;
}

// Found once for every class; a cast for every component of every frame would cost more than the drawing.
Kind KindOf(const Component& c) {
  static std::unordered_map<const std::type_info*, Kind> kinds;
  auto [it, isNew] = kinds.try_emplace(&typeid(c), Other);
  if (isNew)
    it->second = Is<Image>(c)          ? IsImage
                 : Is<Text>(c)         ? IsText
                 : Is<Picture>(c)      ? IsPicture
                 : Is<Surface>(c)      ? IsSurface
                 : Is<Line>(c)         ? IsLine
                 : Is<Particles>(c)    ? IsParticles
                 : Is<GroupApart>(c)   ? IsGroupApart
                 : Is<SortingGroup>(c) ? IsGroup
                 : Is<Canvas>(c)       ? IsCanvas
                 : Is<AlphaGroup>(c)   ? IsAlpha
                 : Is<Aside>(c)        ? IsAside
                 : Is<Blend>(c)        ? IsBlend
                 : Is<Camera>(c)       ? IsCamera
                                       : Other;
  return it->second;
}

uint64_t Key(int layer, int order, long long age) {
  constexpr int middle = 1 << 23;
  return uint64_t(layer) << 56 | uint64_t(std::clamp(order + middle, 0, 2 * middle - 1)) << 32 |
         (uint64_t(age) & 0xffffffff);
}
constexpr uint64_t ScreenKey = uint64_t(255) << 56;  // screens follow the world

uint64_t KeyOf(const Component& c) {
  const auto& drawn = static_cast<const Drawn&>(c);
  return Key(DrawAccess::Layer(drawn), drawn.Order(), DrawAccess::Age(drawn));
}

Rect Common(const Rect& a, const Rect& b) {
  float left = std::max(a.xMin(), b.xMin()), low = std::max(a.yMin(), b.yMin());
  return {left, low, std::max(0.0f, std::min(a.xMax(), b.xMax()) - left),
          std::max(0.0f, std::min(a.yMax(), b.yMax()) - low)};
}

Matrix ScreenToPixels() {
  float unit = Window::PixelsPerUnit();
  return {unit, 0, 0, -unit, 0, Window::Pixels().y};
}

Matrix WorldToPixels(const Camera& camera) {
  const Vector2 middle = ScreenToPixels().Point(Window::Units() / 2), at = camera.object()->Pos();
  const float scale = Window::Units().y * Window::PixelsPerUnit() / (2 * camera.Size());
  return {scale, 0, 0, -scale, middle.x - at.x * scale, middle.y + at.y * scale};
}

bool Sees(const Camera& camera, const Object& object) {
  const auto& layers = DrawAccess::Layers(camera);
  if (layers.empty()) return object.Layer() != "UI";
  return std::find(layers.begin(), layers.end(), object.Layer()) != layers.end();
}
}  // namespace

void Painter::Collect(const Object* only) {
  items_.clear(), clips_.clear(), cameras_.clear();
  if (only) {
    Walk(*only, {});
    cameras_.assign(1, Camera::Main());
    ground_ = {0, 0, 0, 0};
  } else {
    for (const Object* top : Scenes::Tops()) Walk(*top, {});
    if (Scenes::Root()) Walk(*Scenes::Root(), {});
  }
  std::sort(items_.begin(), items_.end(), [](const Item& a, const Item& b) {
    return a.outer != b.outer   ? a.outer < b.outer
           : a.inner != b.inner ? a.inner < b.inner
                                : a.number < b.number;
  });
  std::stable_sort(cameras_.begin(), cameras_.end(), [](const Camera* a, const Camera* b) {
    return DrawAccess::Depth(*a) < DrawAccess::Depth(*b);
  });
  const auto cover = std::find_if(cameras_.rbegin(), cameras_.rend(), [](auto* c) { return c->Covers(); });
  if (cover != cameras_.rend()) cameras_.erase(cameras_.begin(), cover.base() - 1);
  ThinDusk();
  if (!only) ground_ = cameras_.empty() ? Color{0, 0, 0, 1} : DrawAccess::Background(*cameras_[0]);
}

// Below a window that has opened over another one it shall be no night: the upper dusk is whole, and of those
// below it little is left.
void Painter::ThinDusk() {
  float left = 1;
  for (auto item = items_.rbegin(); item != items_.rend(); ++item) {
    if (!item->dusk || item->kind != IsImage) continue;
    const float dark = static_cast<const Image*>(item->what)->GetColor().a * item->alpha;
    item->alpha *= left;
    left *= 1 - 0.75f * dark;
  }
}

void Painter::Walk(const Object& object, State state) {
  if (!object.ActiveSelf() || object.Gone()) return;
  const Component* drawn[8];
  Kind kinds[8];
  int count = 0;
  bool dusk = false;
  for (const Component* c : DrawAccess::Components(object)) {
    Kind kind = KindOf(*c);
    if (kind == Other || c->Gone() || !c->Enabled()) continue;
    if (kind == IsAlpha) {
      state.alpha *= static_cast<const AlphaGroup*>(c)->Alpha();
    } else if (kind == IsAside) {
      const auto& seen = *static_cast<const Aside*>(c);
      const Vector2 foot = object.WorldPoint(seen.Foot),
                    times{seen.Turned ? -seen.Larger : seen.Larger, seen.Larger};
      state.aside.x += (foot.x * (1 - times.x) + seen.By.x) * state.larger.x;
      state.aside.y += (foot.y * (1 - times.y) + seen.By.y) * state.larger.y;
      state.larger = {state.larger.x * times.x, state.larger.y * times.y};
    } else if (kind == IsBlend) {
      const Blend::Kind as = static_cast<const Blend*>(c)->As;
      dusk = as == Blend::Kind::Dusk;
      if (!dusk) state.blend = as == Blend::Kind::Light ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_MUL;
    } else if (kind == IsCamera) {
      cameras_.push_back(static_cast<const Camera*>(c));
    } else if (kind == IsGroup) {
      if (state.group)
        state.inner = KeyOf(*c);
      else
        state.outer = KeyOf(*c), state.group = true;
    } else if (kind == IsGroupApart) {
      state.outer = KeyOf(*c), state.inner = 0, state.group = true;
    } else if (kind == IsCanvas) {
      const auto& canvas = *static_cast<const Canvas*>(c);
      bool nested = canvas.kind() == Canvas::Kind::Nested;  // only has an order of its own
      bool screen = nested ? state.space == Space::Screen : canvas.kind() == Canvas::Kind::Screen;
      int layer = screen ? 0 : DrawAccess::LayerNumber(DrawAccess::Layer(canvas));
      uint64_t key = Key(layer, canvas.Order(), DrawAccess::Age(canvas)) | (screen ? ScreenKey : 0);
      if ((state.group || nested) && !screen)
        state.inner = key;
      else
        state.outer = key, state.inner = 0;
      state.canvas = true;
      if (nested) continue;
      state.space = screen ? Space::Screen : Space::World;
      state.only = canvas.kind() == Canvas::Kind::Camera ? DrawAccess::CameraOf(canvas) : nullptr;
    } else if (count < 8) {
      drawn[count] = c, kinds[count++] = kind;
    }
  }
  if (state.alpha <= 0.001f) return;

  for (int i = 0; i < count; ++i) {
    const Component& c = *drawn[i];
    Item item{state.outer, state.inner,  static_cast<int>(items_.size()),
              &c,          kinds[i],     state.clip,
              state.space, state.alpha,  state.only,
              state.aside, state.larger, dusk ? SDL_BLENDMODE_MUL : state.blend,
              dusk};
    bool element = kinds[i] == IsImage || kinds[i] == IsText;
    if (element ? !state.canvas : false) continue;
    if (!element && state.space == Space::World) {  // keeps its own place in the order, also on a canvas
      item.only = nullptr;
      if (state.group)
        item.inner = KeyOf(c);
      else
        item.outer = KeyOf(c), item.inner = 0;
    }
    if (kinds[i] == IsPicture && DrawAccess::Masked(static_cast<const Picture&>(c)))
      item.clip = MaskOf(object, item);
    items_.push_back(item);
  }
  const Element* element = object.element();
  if (element && element->Clips()) state.clip = AddClip(element->WorldRect(), state.space, state.clip);
  for (const Object* child : DrawAccess::Children(object)) Walk(*child, state);
}

int Painter::AddClip(const Rect& rect, Space space, int within) {
  bool both = within >= 0 && clips_[within].space == space;
  clips_.push_back({both ? Common(rect, clips_[within].rect) : rect, space});
  return static_cast<int>(clips_.size()) - 1;
}

Matrix Painter::SeenBy(const Item& item) {
  return {item.larger.x, 0, 0, item.larger.y, item.aside.x, item.aside.y};
}

int Painter::MaskOf(const Object& object, const Item& item) {
  const Mask* mask = nullptr;
  for (const Object* o = &object; o && !mask; o = o->Parent()) {
    mask = o->Get<Mask>();
    if (!mask && o->Parent())
      for (const Object* beside : DrawAccess::Children(*o->Parent()))
        if (!mask && !beside->Gone()) mask = beside->Get<Mask>();
  }
  if (!mask) return item.clip;
  const auto seen = [&](Vector2 corner) { return SeenBy(item).Point(mask->object()->WorldPoint(corner)); };
  const Vector2 half = mask->Size() / 2, low = seen(-half), high = seen(half);
  return AddClip({std::min(low.x, high.x), std::min(low.y, high.y), std::fabs(high.x - low.x),
                  std::fabs(high.y - low.y)},
                 Space::World, item.clip);
}

void Painter::UseClip(int clip, const Matrix& toPixels) {
  if (clip == clipped_) return;
  clipped_ = clip;
  if (clip < 0) return brush_.SetClip(open_);
  const Rect& rect = clips_[clip].rect;
  Vector2 low = toPixels.Point({rect.xMin(), rect.yMin()}), high = toPixels.Point({rect.xMax(), rect.yMax()});
  Rect pixels{low.x, high.y, high.x - low.x, low.y - high.y};
  brush_.SetClip(&pixels);
}

void Painter::Draw(const Item& item, const Matrix& fromWorld) {
  UseClip(item.clip, fromWorld);
  brush_.SetBlend(item.blend);
  const Component& c = *item.what;
  bool local = item.kind != IsParticles || static_cast<const Particles&>(c).Get().local;
  const Matrix aside = SeenBy(item);
  DrawAccess::View view{local ? fromWorld * aside * c.object()->ToWorld() : fromWorld, item.alpha};
  // On a screen, what belongs to the world keeps its size in pixels.
  if (item.space == Space::Screen && item.kind > IsText && local)
    view.toPixels = view.toPixels * Matrix{100, 0, 0, 100, 0, 0};
  switch (item.kind) {
    case IsImage:
      return DrawAccess::Draw(static_cast<const Image&>(c), view, brush_);
    case IsText:
      return DrawAccess::Draw(static_cast<const Text&>(c), view, brush_);
    case IsPicture:
      return DrawAccess::Draw(static_cast<const Picture&>(c), view, brush_);
    case IsSurface:
      return DrawAccess::Draw(static_cast<const Surface&>(c), view, brush_);
    case IsLine:
      return DrawAccess::Draw(static_cast<const Line&>(c), view, brush_);
    default:
      return DrawAccess::Draw(static_cast<const Particles&>(c), view, brush_);
  }
}

void Painter::DrawWorld(const Camera& camera, size_t first, size_t end, SDL_Renderer* renderer) {
  Matrix toPixels = WorldToPixels(camera);
  SDL_Texture *picture = nullptr, *before = nullptr;
  if (renderer && camera.Shimmer() > 0) {
    brush_.Finish(renderer);
    before = SDL_GetRenderTarget(renderer);
    picture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_TARGET,
                                static_cast<int>(Window::Pixels().x), static_cast<int>(Window::Pixels().y));
    SDL_SetRenderTarget(renderer, picture);
    brush_.Begin(Window::Pixels(), DrawAccess::Background(camera));
  }
  clipped_ = -2;  // clips of the world lie elsewhere for every camera
  const auto shows = [&camera](const Item& item) {
    if (item.kind == IsSurface && !DrawAccess::IsMain(camera))
      return false;  // endless: it would cover any view
    return item.only ? item.only == &camera : Sees(camera, *item.what->object());
  };
  for (size_t i = end; i-- > first;)
    if (Fills(items_[i], toPixels) && shows(items_[i])) first = i;
  for (size_t i = first; i < end; ++i)
    if (shows(items_[i])) Draw(items_[i], toPixels);
  if (!picture) return;
  brush_.Finish(renderer);
  brush_.Begin(Window::Pixels());  // has no ground, so that it never looks like what it follows
  SDL_SetRenderTarget(renderer, before);
  DrawShimmer(camera, renderer, picture);
  SDL_DestroyTexture(picture);
}

// The finished picture once more, its rows shifted sideways along two slow waves.
void Painter::DrawShimmer(const Camera& camera, SDL_Renderer* renderer, SDL_Texture* picture) {
  constexpr int rows = 96;
  Vector2 size = Window::Pixels();
  float time = static_cast<float>(std::fmod(Time::Now() * DrawAccess::Pace(camera), 1000.0) * 6.2831853);
  std::vector<SDL_Vertex> points;
  std::vector<int> indices;
  for (int row = 0; row <= rows; ++row) {
    float v = static_cast<float>(row) / rows;
    float shift = camera.Shimmer() * 0.5f * (std::sin(v * 60 + time * 10) + std::sin(v * 23 - time * 7));
    for (float side : {0.0f, 1.0f})  // what is shifted out of the picture is filled with its edge
      points.push_back(
          {{side * size.x, v * size.y}, {255, 255, 255, 255}, {std::clamp(side + shift, 0.0f, 1.0f), v}});
    int at = row * 2;
    if (row < rows)
      for (int corner : {0, 1, 2, 1, 3, 2}) indices.push_back(at + corner);
  }
  SDL_RenderGeometry(renderer, picture, points.data(), static_cast<int>(points.size()), indices.data(),
                     static_cast<int>(indices.size()));
}

// Whether an image is drawn whole and as it is, so that it may hide what lies below it.
bool Painter::IsPlain(const Item& item) {
  return item.kind == IsImage && item.alpha >= 1 && item.clip < 0 && item.larger == Vector2{1, 1} &&
         item.blend == SDL_BLENDMODE_BLEND;
}

// In the world nothing is seen below an opaque image that fills the camera's view.
bool Painter::Fills(const Item& item, const Matrix& toPixels) {
  if (!IsPlain(item)) return false;
  const auto& image = static_cast<const Image&>(*item.what);
  const Element* element = image.object()->element();
  if (!element || !DrawAccess::Opaque(image)) return false;
  const Rect rect = element->WorldRect();
  const Vector2 a = toPixels.Point(Vector2{rect.xMin(), rect.yMin()} + item.aside),
                b = toPixels.Point(Vector2{rect.xMax(), rect.yMax()} + item.aside), size = Window::Pixels();
  return std::min(a.x, b.x) <= 0 && std::min(a.y, b.y) <= 0 && std::max(a.x, b.x) >= size.x &&
         std::max(a.y, b.y) >= size.y;
}

// Narrows what is still open of the screen, from its left to its right, by an opaque image as high as the
// screen; or its rows, from below, by one as wide.
bool Painter::Hide(const Item& item, Vector2& open, bool rows) {
  if (!IsPlain(item)) return false;
  const auto& image = static_cast<const Image&>(*item.what);
  const Element* element = image.object()->element();
  if (!element) return false;
  constexpr float rounding = 0.01f;
  const Rect rect = element->WorldRect();
  Vector2 along{rect.xMin() + item.aside.x, rect.xMax() + item.aside.x},
      across{rect.yMin() + item.aside.y, rect.yMax() + item.aside.y};
  if (rows) std::swap(along, across);
  const bool fromLow = along.x <= open.x + rounding && along.y > open.x,
             fromHigh = along.y >= open.y - rounding && along.x < open.y;
  if (across.x > 0 || across.y < (rows ? Window::Units().x : Window::Units().y)) return false;
  if (!(fromLow || fromHigh) || !DrawAccess::Opaque(image)) return false;
  if (fromLow) open.x = along.y;
  if (fromHigh) open.y = along.x;
  return true;
}

bool Painter::Paint(SDL_Renderer* renderer, bool anew) {
  Font::NextFrame();
  brush_.Begin(Window::Pixels(), ground_);
  size_t world = 0;
  while (world < items_.size() && items_[world].outer < ScreenKey) ++world;
  // Nothing is drawn below opaque images that fill the screen, one alone or several side by side.
  size_t first = items_.size();
  Vector2 open{0, Window::Units().x};
  while (first > world && open.x < open.y) Hide(items_[--first], open, false);
  // Nor is the world behind the bars at the head and the foot of the screen.
  Vector2 rows{0, Window::Units().y};
  for (size_t i = items_.size(); i > world;) i = Hide(items_[i - 1], rows, true) ? items_.size() : i - 1;
  Matrix toPixels = ScreenToPixels();
  const float head = toPixels.Point({0, rows.y}).y - 1, foot = toPixels.Point({0, rows.x}).y + 1;
  const Rect between{0, head, Window::Pixels().x, foot - head};
  if (foot - head < Window::Pixels().y) open_ = &between;
  if (open.x < open.y && rows.x < rows.y)
    for (const Camera* camera : cameras_) DrawWorld(*camera, 0, world, renderer);
  clipped_ = -2;
  open_ = nullptr;
  for (size_t i = first; i < items_.size(); ++i) Draw(items_[i], toPixels);
  if (!renderer || !(anew || brush_.Changed())) return false;
  brush_.Finish(renderer);
  return true;
}
