#include "engine/ui/DragCard.h"

#include "engine/draw/Picture.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Template.h"

static const Behaviour<DragCard> behavesDragCard{
    "DragCard", [](DragCard& card, const Values& v) { card.SetOn(v.Flag("on", true)); }};

bool DragCard::Under(const Touch& touch, Vector2 screen, Vector2& place) const {
  if (object()->element()) return Pointer::OnElement(screen, object()->Parent(), place);
  place = Pointer::ToWorld(screen, touch.camera.Get());
  if (object()->Parent()) place = object()->Parent()->LocalPoint(place);
  return true;
}

void DragCard::OnDragBegin(const Touch& touch) {
  Vector2 finger;
  if (!Under(touch, touch.began, finger)) return;
  held_ = true;
  home_ = object()->LocalPos();
  grip_ = home_ - finger;
  parent_ = object()->Parent();
  if (object()->element()) {
    Canvas* canvas = object()->GetOrAdd<Canvas>();
    order_ = canvas->Order();
    canvas->SetOrder(OrderOnTop);
    object()->GetOrAdd<AlphaGroup>()->SetTouchable(false);
  } else if (auto* picture = object()->GetBelow<Drawn>()) {
    order_ = picture->Order();
    picture->SetOrder(OrderOnTop);
  }
  picked(object());
}

void DragCard::OnDrag(const Touch& touch) {
  Vector2 finger;
  if (held_ && Under(touch, touch.at, finger)) object()->SetLocalPos(finger + grip_);
}

void DragCard::OnDragEnd(const Touch& touch) {
  if (!held_) return;
  Ref<Object> below = touch.under;
  if (below && !below->IsBelow(object())) dropped(object(), below.Get());
  PutBack();
}

void DragCard::PutBack() {
  if (!std::exchange(held_, false) || Gone()) return;
  if (object()->Parent() == parent_.Get()) object()->SetLocalPos(home_);
  if (Canvas* canvas = object()->Get<Canvas>())
    canvas->SetOrder(order_);
  else if (auto* picture = object()->GetBelow<Drawn>())
    picture->SetOrder(order_);
  if (auto* group = object()->Get<AlphaGroup>()) group->SetTouchable(true);
}
