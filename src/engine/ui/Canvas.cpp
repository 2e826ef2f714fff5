#include "engine/ui/Canvas.h"

#include <algorithm>

#include "engine/draw/Blend.h"
#include "engine/draw/Window.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/UiAccess.h"

namespace {
std::vector<Canvas*> all;  // in the order they were made
long long made = 0;
}  // namespace

void Canvas::Init() {
  object()->GetOrAdd<Element>();
  born_ = ++made;
  all.push_back(this);
  const Object* parent = object()->Parent();
  SetKind(parent && Of(parent) ? Kind::Nested : Kind::Screen);
}

Canvas::~Canvas() {
  std::erase(all, this);
}

void Canvas::OnDestroyed() {
  if (Element* e = object()->element()) UiAccess::SetCanvas(*e, false);
}

void Canvas::SetKind(Kind kind) {
  kind_ = kind;
  if (Element* e = object()->element()) UiAccess::SetCanvas(*e, kind != Kind::Nested);
}

void Canvas::SetScreen() {
  SetKind(Kind::Screen);
}
void Canvas::SetNested() {
  SetKind(Kind::Nested);
}

void Canvas::SetWorld(std::string_view drawingLayer) {
  layer_ = drawingLayer;
  SetKind(Kind::World);
}

void Canvas::SetCamera(Camera* camera) {
  camera_ = camera;
  SetKind(Kind::Camera);
}

void Canvas::SetOrder(int order) {
  order_ = order;
}

// The canvas that decides where a nested one lies.
static const Canvas* OuterOf(const Canvas* canvas) {
  while (canvas && canvas->kind() == Canvas::Kind::Nested)
    canvas = canvas->object()->Parent() ? Canvas::Of(canvas->object()->Parent()) : nullptr;
  return canvas;
}

Canvas::Kind Canvas::OuterKind() const {
  const Canvas* outer = OuterOf(this);
  return outer ? outer->kind_ : Kind::Nested;
}

Camera* Canvas::GetCamera() const {
  const Canvas* outer = OuterOf(this);
  if (!outer || outer->kind_ == Kind::Screen) return nullptr;
  return outer->camera_ ? outer->camera_.Get() : Camera::Main();
}

Canvas* Canvas::Of(const Object* object) {
  return object->GetAbove<Canvas>();
}

std::vector<Canvas*> Canvas::Shown() {
  std::vector<Canvas*> shown;
  for (Canvas* canvas : all)
    if (!canvas->Gone() && canvas->object()->Visible()) shown.push_back(canvas);
  std::stable_sort(shown.begin(), shown.end(), [](Canvas* a, Canvas* b) { return a->order_ < b->order_; });
  return shown;
}

float Canvas::Lifted() {
  float most = 0;
  auto look = [&most](const Object* o) {
    const auto* veil = o->ActiveSelf() ? o->Get<Image>() : nullptr;
    if (!veil || veil->GetSprite() || o->element()->Size().y < ScreenSize().y) return;
    const Color& c = veil->GetColor();
    most = std::max(most, o->Get<Blend>() ? c.a * (1 - (c.r + c.g + c.b) / 3) : c.a);
  };
  for (const Canvas* canvas : all) {
    if (!canvas->Gone() || canvas->kind_ != Kind::Screen) continue;
    look(canvas->object());
    for (const Object* child : ObjectAccess::Children(canvas->object())) look(child);
  }
  return most;
}

Vector2 Canvas::ScreenSize() {
  return Window::Units();
}

Vector2 Canvas::ScreenPoint(const Object* object) {
  const Canvas* canvas = OuterOf(Of(object));
  if (canvas && canvas->kind_ == Kind::Screen) return object->Pos();
  if (canvas && canvas->camera_) return canvas->camera_->WorldToScreen(object->Pos());
  for (const Camera* camera : UiAccess::Cameras())
    if (UiAccess::Sees(*camera, *object)) return camera->WorldToScreen(object->Pos());
  return Camera::Main()->WorldToScreen(object->Pos());
}

// --- Where a canvas stands

void UiAccess::SetCanvas(Element& e, bool on) {
  e.canvas_ = on;
  SizeChanged(e, false);
}

float UiAccess::CanvasUnit(const Element& e) {
  const Canvas* canvas = e.canvas_ ? e.object()->Get<Canvas>() : nullptr;
  if (!canvas || canvas->kind() == Canvas::Kind::Screen) return 1;
  return canvas->kind() == Canvas::Kind::World ? ScreenUnit
                                               : 2 * canvas->GetCamera()->Size() / Window::Units().y;
}

bool UiAccess::CanvasToWorld(const Element& e, Matrix& world) {
  const Canvas* canvas = e.canvas_ ? e.object()->Get<Canvas>() : nullptr;
  if (!canvas || canvas->kind() == Canvas::Kind::World) return false;
  Vector2 screen = Window::Units();
  Vector2 scale = e.object()->LocalScale();
  if (canvas->kind() == Canvas::Kind::Screen) {
    world = {scale.x, 0, 0, scale.y, screen.x / 2, screen.y / 2};
    return true;
  }
  Vector2 at = canvas->GetCamera()->object()->Pos();
  float unit = CanvasUnit(e);
  world = {unit * scale.x, 0, 0, unit * scale.y, at.x, at.y};
  return true;
}

void UiAccess::FollowCameras() {
  for (Canvas* canvas : all) {
    if (canvas->kind() != Canvas::Kind::Camera || canvas->Gone() || !canvas->object()->Visible()) continue;
    Matrix now;
    CanvasToWorld(*canvas->object()->element(), now);
    const Matrix& old = canvas->object()->ToWorld();
    if (now.a != old.a || now.x != old.x || now.y != old.y) Moved(canvas->object());
  }
}

// The window has another size.
void UiAccess::FollowScreen() {
  static Vector2 last;
  Vector2 now = Window::Units();
  if (now.x == last.x && now.y == last.y) return;
  last = now;
  for (Canvas* canvas : all)
    if (!canvas->Gone() && canvas->kind() != Canvas::Kind::World)
      SizeChanged(*canvas->object()->element(), false);
}

// Asked for every touch, so it copies no list and casts nothing.
static void CollectCameras(const Object* object, std::vector<Camera*>& cameras) {
  if (!object->Visible()) return;
  for (Component* c : ObjectAccess::Components(object))
    if (&typeid(*c) == &typeid(Camera) && !c->Gone() && c->Enabled())
      cameras.push_back(static_cast<Camera*>(c));
  for (const Object* child : ObjectAccess::Children(object)) CollectCameras(child, cameras);
}

std::vector<Camera*> UiAccess::Cameras() {
  std::vector<Camera*> cameras;
  for (const Object* top : Scenes::Tops()) CollectCameras(top, cameras);
  std::stable_sort(cameras.begin(), cameras.end(),
                   [](Camera* a, Camera* b) { return a->depth_ > b->depth_; });
  return cameras;
}

bool UiAccess::Sees(const Camera& camera, const Object& object) {
  if (camera.layers_.empty()) return object.Layer() != "UI";
  return std::find(camera.layers_.begin(), camera.layers_.end(), object.Layer()) != camera.layers_.end();
}
