#include "engine/ui/Element.h"

#include "engine/draw/Window.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/ui/UiAccess.h"

namespace {

Vector2 Times(Vector2 a, Vector2 b) {
  return {a.x * b.x, a.y * b.y};
}

const Element* ParentOf(const Element& e) {
  const Object* parent = e.object()->Parent();
  return parent ? parent->element() : nullptr;
}

}  // namespace

// --- As it stands

Vector2 UiAccess::Size(const Element& e) {
  if (e.canvas_) {
    const Canvas* canvas = e.object()->Get<Canvas>();
    if (canvas && canvas->kind() != Canvas::Kind::World) return {Canvas::Width, Window::Units().y};
  }
  Vector2 range = e.high_ - e.low_;
  if (range.x == 0 && range.y == 0) return e.size_;
  const Element* parent = ParentOf(e);
  return parent ? e.size_ + Times(range, Size(*parent)) : e.size_;
}

// From the parent's origin, which is its pivot.
Vector2 UiAccess::LocalPos(const Element& e) {
  const Element* parent = ParentOf(e);
  if (!parent) return e.at_;
  Vector2 anchor = e.low_ + Times(e.high_ - e.low_, e.pivot_);
  return Times(anchor - parent->pivot_, Size(*parent)) + e.at_;
}

void UiAccess::SetLocalPos(Element& e, Vector2 local) {
  e.at_ += local - LocalPos(e);
  Moved(e.object());
}

void UiAccess::SetLaidSize(Element& e, Vector2 size) {
  Vector2 change = size - Size(e);
  if (std::fabs(change.x) < 1e-4f && std::fabs(change.y) < 1e-4f) return;
  e.size_ += change;
  SizeChanged(e, false);
}

void UiAccess::SetRange(Element& e, Vector2 low, Vector2 high, Vector2 at, Vector2 size, Vector2 pivot) {
  e.low_ = low, e.high_ = high, e.at_ = at, e.size_ = size, e.pivot_ = pivot;
  SizeChanged(e, true);
}

void UiAccess::Place(Element& e, Vector2 lowerLeft) {
  const Element* parent = ParentOf(e);
  if (!parent) return;
  Vector2 size = Size(e);
  e.size_ = size;
  e.low_ = e.high_ = {0, 1};
  Vector2 at = lowerLeft + Times(e.pivot_, size) - Vector2{0, Size(*parent).y};
  if (at.x == e.at_.x && at.y == e.at_.y) return;
  e.at_ = at;
  Moved(e.object());
}

void UiAccess::SizeChanged(Element& e, bool tellAbove) {
  Moved(e.object());
  if (tellAbove) TellRowAround(e);
  for (Component* c : ObjectAccess::Components(e.object())) {
    if (c->Gone()) continue;
    if (auto* layout = dynamic_cast<Layout*>(c))
      Await(layout);
    else if (auto* text = dynamic_cast<Text*>(c))
      Await(text);
  }
  for (Object* child : ObjectAccess::Children(e.object()))
    if (Element* below = child->element(); below && !(below->low_ == below->high_))
      SizeChanged(*below, false);
}

void UiAccess::Moved(Object* object) {
  object->PlaceChanged();
}

// --- What Object asks

Vector2 Object::ElementPos() const {
  UiAccess::Settle();
  return UiAccess::LocalPos(*element_);
}

void Object::SetElementPos(Vector2 local) {
  UiAccess::SetLocalPos(*element_, local);
}

float Object::ElementUnit() const {
  if (element_) return UiAccess::CanvasUnit(*element_);
  const Canvas* canvas = Canvas::Of(parent_);
  return canvas && canvas->OuterKind() != Canvas::Kind::Screen ? 1 / UiAccess::ScreenUnit : 1;
}

bool Object::ElementToWorld(Matrix& world) const {
  return UiAccess::CanvasToWorld(*element_, world);
}

// --- Element

Vector2 Element::Size() const {
  UiAccess::Settle();
  return UiAccess::Size(*this);
}

void Element::SetSize(Vector2 size) {
  if (!std::isfinite(size.x) || !std::isfinite(size.y)) size = {};
  Vector2 change = size - Size();
  if (change.x == 0 && change.y == 0) return;
  size_ += change;
  UiAccess::SizeChanged(*this, true);
}

void Element::SetWidth(float width) {
  SetSize({width, Size().y});
}
void Element::SetHeight(float height) {
  SetSize({Size().x, height});
}

void Element::SetAt(Vector2 at) {
  if (!std::isfinite(at.x) || !std::isfinite(at.y)) return;
  at_ = at;
  UiAccess::Moved(object());
}

void Element::SetAnchor(Vector2 low, Vector2 high) {
  low_ = low, high_ = high;
  UiAccess::SizeChanged(*this, true);
}

void Element::SetPivot(Vector2 pivot) {
  UiAccess::Settle();
  at_ += Times(pivot - pivot_, size_);
  pivot_ = pivot;
  UiAccess::Moved(object());
}

void Element::SetFree(bool on) {
  free_ = false;
  UiAccess::SizeChanged(*this, true);  // the row is told in both cases
  free_ = on;
}

bool Element::OnPaper() const {
  for (const Object* o = object(); o; o = o->Parent())
    if (const Element* e = o->element(); e && e->ground_ != Ground::Parents)
      return e->ground_ == Ground::Paper;
  return false;
}

Rect Element::OwnRect() const {
  Vector2 size = Size();
  return {-pivot_.x * size.x, -pivot_.y * size.y, size.x, size.y};
}

Rect Element::WorldRect() const {
  Rect own = OwnRect();
  const Matrix& m = object()->ToWorld();
  Vector2 low = m.Point({own.xMin(), own.yMin()}), high = low;
  for (Vector2 corner :
       {Vector2{own.xMax(), own.yMin()}, Vector2{own.xMin(), own.yMax()}, Vector2{own.xMax(), own.yMax()}}) {
    Vector2 p = m.Point(corner);
    low = {std::min(low.x, p.x), std::min(low.y, p.y)};
    high = {std::max(high.x, p.x), std::max(high.y, p.y)};
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}
