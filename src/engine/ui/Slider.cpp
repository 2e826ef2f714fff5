/*
 * Holds the state of a toggle and of a slider, shows it on their elements and tells the handlers
 * about changes. Follow turns a finger's place into a number; SetValue brings it into range, draws
 * it with Show and then calls the handlers. Setting the state that is already there tells nobody.
 */
#include <algorithm>
#include <cmath>

#include "engine/ui/Widgets.h"

// --- Toggle

void Toggle::Init() {
  mark_ = object()->FindOptional("Mark");
  on_ = mark_ && mark_->ActiveSelf();
}

void Toggle::Set(bool on, bool tell) {
  if (mark_) mark_->SetActive(on);
  if (on_ == on) return;
  on_ = on;
  if (!tell) return;
  // A copy, so that a handler may change the list while it is being gone through.
  auto handlers = handlers_;
  for (const SimpleCallback_Bool& handler : handlers) handler(on);
}

// --- Slider

void Slider::Init() {
  if (fill_ && fill_->element()) full_ = fill_->element()->Size().x;
  Show();
}

void Slider::SetRange(float least, float greatest, bool whole) {
  least_ = least, greatest_ = std::max(least, greatest), whole_ = whole;
  SetValue(value_);
  // SetValue returns early when the number stays, yet its share can move: 5 is half of 0..10 but a
  // quarter of 0..20.
  Show();
}

void Slider::SetValue(float value, bool tell) {
  // NaN would pass through clamp, and it differs even from itself.
  if (std::isnan(value)) value = least_;
  if (whole_) value = std::round(value);
  value = std::clamp(value, least_, greatest_);
  if (value == value_) return;
  value_ = value;
  Show();
  if (!tell) return;
  auto handlers = handlers_;
  for (const SimpleCallback_Float& handler : handlers) handler(value_);
}

void Slider::Show() {
  float share = greatest_ > least_ ? (value_ - least_) / (greatest_ - least_) : 0;
  if (fill_ && fill_->element()) fill_->element()->SetWidth(full_ * share);
  if (handle_ && handle_->element()) {
    Element* handle = handle_->element();
    float y = handle->AnchorLow().y;
    handle->SetAnchor({share, y});
  }
}

// Across, so that a list around it can still be moved up and down.
bool Slider::TakesDrag(Vector2 way) const {
  return interactable_ && std::fabs(way.x) >= std::fabs(way.y);
}

void Slider::Follow(const Touch& touch) {
  Vector2 own;
  if (!interactable_ || !Pointer::OnElement(touch.at, object(), own)) return;
  Rect rect = object()->element()->OwnRect();
  if (rect.width > 0) SetValue(least_ + (own.x - rect.x) / rect.width * (greatest_ - least_));
}
