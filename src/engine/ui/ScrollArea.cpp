#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/scene/Time.h"
#include "engine/ui/Widgets.h"

namespace {

// The edge at which a list begins: the upper one, or the left one when it runs across.
float Begin(const Element& e, bool across) {
  return across ? e.OwnRect().xMin() : e.OwnRect().yMax();
}
float Along(Vector2 v, bool across) {
  return across ? v.x : v.y;
}
// A content may be drawn smaller than it is.
float Scale(const Element& content) {
  return content.object()->LocalScale().x;
}

}  // namespace

Object* ScrollArea::Content() const {
  return content_ ? content_.Get() : object()->Child(0);
}

const Element* ScrollArea::Moving() const {
  const Object* content = Content();
  return content ? content->element() : nullptr;
}

float ScrollArea::Length() const {
  const Element *view = object()->element(), *content = Moving();
  if (!view || !content) return 0;
  return std::max(0.0f, Along(content->Size() * Scale(*content) - view->Size(), across_));
}

float ScrollArea::Offset() const {
  const Element *view = object()->element(), *content = Moving();
  if (!view || !content) return 0;
  float gone = Along(content->object()->LocalPos(), across_) + Begin(*content, across_) * Scale(*content) -
               Begin(*view, across_);
  return across_ ? -gone : gone;
}

void ScrollArea::SetOffset(float offset) {
  float by = std::clamp(offset, 0.0f, Length()) - Offset();
  if (!Moving() || std::fabs(by) < 1e-3f) return;
  Element* content = Content()->element();
  content->SetAt(content->At() + (across_ ? Vector2{-by, 0} : Vector2{0, by}));
}

void ScrollArea::SetPlace(float share) {
  SetOffset(share * Length());
}

float ScrollArea::Place() const {
  float length = Length();
  return length > 0 ? std::clamp(Offset() / length, 0.0f, 1.0f) : 0;
}

void ScrollArea::Show(const Object* row) {
  if (!row || !row->element() || !row->IsBelow(Content())) return;
  const Element *view = object()->element(), *e = row->element();
  Rect seen = view->OwnRect(), own = e->OwnRect();
  Vector2 low = object()->LocalPoint(row->WorldPoint({own.xMin(), own.yMin()}));
  Vector2 high = object()->LocalPoint(row->WorldPoint({own.xMax(), own.yMax()}));
  float before = across_ ? seen.xMin() - low.x : high.y - seen.yMax();
  float behind = across_ ? high.x - seen.xMax() : seen.yMin() - low.y;
  if (before > 0)
    SetOffset(Offset() - before);
  else if (behind > 0)
    SetOffset(Offset() + std::min(behind, -before));
}

bool ScrollArea::TakesDrag(Vector2 way) const {
  return Length() > 0 && (std::fabs(way.x) > std::fabs(way.y)) == across_;
}

void ScrollArea::OnDragBegin(const Touch&) {
  held_ = true;
  Stop();
}

void ScrollArea::OnDrag(const Touch& touch) {
  float by = across_ ? -touch.moved.x : touch.moved.y;
  SetOffset(Offset() + by);
  pulled_ += by;
}

void ScrollArea::OnDragEnd(const Touch&) {
  held_ = false;
}

// Glides on after a flick, and returns into its ends when the content has shrunk.
void ScrollArea::Update() {
  constexpr float Fast = 100, Lately = 0.04f, Taken = 0.7f;
  float seconds = Time::UnscaledDelta();
  if (seconds > 0 && (held_ || pulled_ != 0)) {  // a finger that rests before it lifts leaves no speed behind
    const float pull = std::exchange(pulled_, 0.0f) / seconds * Taken;
    speed_ += (pull - speed_) * (1 - std::exp(-seconds / Lately));
  }
  if (held_) return;
  speed_ *= std::exp(-4 * seconds);
  if (std::fabs(speed_) < 8) speed_ = 0;
  const float before = Offset();
  SetOffset(before + speed_ * seconds);
  glides_ = std::fabs(Offset() - before) > Fast * seconds;
}
