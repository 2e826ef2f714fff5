#include "engine/ui/Hit.h"

#include <algorithm>

#include "engine/contact/Collider.h"
#include "engine/draw/DrawAccess.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/ui/Touch.h"
#include "engine/ui/UiAccess.h"

namespace {

bool InPolygon(const std::vector<Vector2>& polygon, Vector2 p) {
  bool inside = false;
  for (size_t i = 0, j = polygon.size() - 1; i < polygon.size(); j = i++) {
    Vector2 a = polygon[i], b = polygon[j];
    if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
  }
  return inside;
}

// One walk over the screens and the world, from top to bottom.
class Finder {
 public:
  Finder(Vector2 screen, bool onlyFirst) : screen_(screen), onlyFirst_(onlyFirst) {}

  std::vector<Hit> Run() {
    auto canvases = Canvas::Shown();
    std::reverse(canvases.begin(), canvases.end());
    for (Canvas* canvas : canvases)
      if (canvas->OuterKind() == Canvas::Kind::Screen) SearchCanvas(*canvas, nullptr);
    if (Done()) return std::move(found_);
    auto cameras = UiAccess::Cameras();
    std::erase_if(cameras, [](Camera* c) { return !c->Picks(); });
    for (Canvas* canvas : canvases)
      for (Camera* camera : cameras)
        if (canvas->OuterKind() == Canvas::Kind::Camera
                ? canvas->GetCamera() == camera
                : canvas->OuterKind() == Canvas::Kind::World && UiAccess::Sees(*camera, *canvas->object()))
          SearchCanvas(*canvas, camera);
    for (Camera* camera : cameras)
      if (!Done()) SearchSprites(*camera);
    return std::move(found_);
  }

 private:
  bool Done() const { return onlyFirst_ && !found_.empty(); }

  void SearchCanvas(const Canvas& canvas, Camera* camera) {
    if (Done() || !canvas.Touchable()) return;
    camera_ = camera;
    point_ = camera ? camera->ScreenToWorld(screen_) : screen_;
    const Object* parent = canvas.object()->Parent();
    if (parent && !OpenAbove(*parent)) return;
    Search(*canvas.object(), true);
  }

  // What lies around a nested canvas may crop it, or let touches through with all below.
  bool OpenAbove(const Object& from) {
    for (const Object* o = &from; o; o = o->Parent()) {
      if (const AlphaGroup* group = o->Get<AlphaGroup>(); group && !group->Touchable()) return false;
      if (const Element* e = o->element(); e && e->Clips() && !Inside(*e)) return false;
    }
    return true;
  }

  bool Inside(const Element& e) const {
    const Matrix& m = e.object()->ToWorld();
    if (m.a * m.d == m.b * m.c) return false;  // shrunk to nothing
    Vector2 own = e.object()->LocalPoint(point_);
    Rect rect = e.OwnRect();
    return rect.width > 0 && rect.height > 0 && rect.Contains(own);
  }

  void Search(Object& object, bool top) {
    const Element* e = object.element();
    if (!object.ActiveSelf() || object.Gone()) return;
    bool hears = false;
    const Image* image = nullptr;
    for (const Component* c : ObjectAccess::Components(&object)) {
      if (c->Gone()) continue;
      if (!top && dynamic_cast<const Canvas*>(c)) return;  // has its own turn
      if (auto* group = dynamic_cast<const AlphaGroup*>(c); group && !group->Touchable()) return;
      if (auto* i = dynamic_cast<const Image*>(c)) image = i;
      hears |= dynamic_cast<const Widget*>(c) != nullptr;
    }
    bool inside = e && Inside(*e);
    if (e && e->Clips() && !inside) return;
    const auto& children = ObjectAccess::Children(&object);
    for (size_t i = children.size(); i-- > 0 && !Done();) Search(*children[i], false);
    if (!Done() && inside && e->Touchable() && (hears || image) &&
        (!image || UiAccess::TakesTouch(*image, object.LocalPoint(point_))))
      found_.push_back({&object, camera_});
  }

  void SearchSprites(Camera& camera) {
    struct Candidate {
      uint64_t key;
      Object* object;
    };
    std::vector<Candidate> candidates;
    for (Collider* collider : Contacts::AllAt(camera.ScreenToWorld(screen_))) {
      Object* object = collider->object();
      if (!object->Visible() || !UiAccess::Sees(camera, *object)) continue;
      if (object->GetAbove<Widget>()) candidates.push_back({DepthOf(*object), object});
    }
    std::stable_sort(candidates.begin(), candidates.end(), [](auto& a, auto& b) { return a.key > b.key; });
    for (auto& c : candidates)
      if (found_.empty() || found_.back().object != c.object) found_.push_back({c.object, &camera});
  }

  // As it is drawn: by the outermost group it belongs to, else by its own picture.
  static uint64_t DepthOf(const Object& object) {
    const Drawn* drawn = object.GetBelow<Drawn>();
    for (const Object* o = &object; o; o = o->Parent())
      if (const SortingGroup* group = o->Get<SortingGroup>()) drawn = group;
    if (!drawn) return 0;
    return uint64_t(DrawAccess::Layer(*drawn)) << 56 | uint64_t(drawn->Order() + (1 << 23)) << 32 |
           (uint64_t(DrawAccess::Age(*drawn)) & 0xffffffff);
  }

  Vector2 screen_, point_;
  bool onlyFirst_;
  Camera* camera_ = nullptr;
  std::vector<Hit> found_;
};

}  // namespace

bool UiAccess::TakesTouch(const Image& image, Vector2 own) {
  if (!image.touchArea_.empty() && !InPolygon(image.touchArea_, own)) return false;
  if (!image.touchByAlpha_ || !image.sprite_) return true;
  Rect rect = image.object()->element()->OwnRect();
  Vector2 share{(own.x - rect.x) / rect.width, (own.y - rect.y) / rect.height};
  if (image.mirrored_) share.x = 1 - share.x;
  return Resources::IsSolid(image.sprite_, share);
}

std::vector<Hit> Hit::All(Vector2 screen) {
  return Finder(screen, false).Run();
}

Hit Hit::First(Vector2 screen) {
  auto found = Finder(screen, true).Run();
  return found.empty() ? Hit() : found.front();
}
