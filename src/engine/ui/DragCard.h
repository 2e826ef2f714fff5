// Lets the player pick something up and drop it on something else: ship and captain cards, sprites with a
// collider.
//
// While it is held it lies above everything and lets touches through; where it was grabbed stays under the
// finger. Over nothing nobody hears of the drop. In any case it then returns to its place, unless the owner
// has moved it away.
#pragma once

#include "engine/ui/Touch.h"

class DragCard : public Widget {
 public:
  SimpleCallbackOf<Object*, Object*> dropped;  // this object, and the topmost one under the finger
  SimpleCallbackOf<Object*> picked;
  void SetOn(bool on) { on_ = on; }

 protected:
  bool TakesPress() const override { return false; }
  bool TakesDrag(Vector2) const override { return on_; }
  void OnDragBegin(const Touch& touch) override;
  void OnDrag(const Touch& touch) override;
  void OnDragEnd(const Touch& touch) override;
  void OnHide() override { PutBack(); }

 private:
  static constexpr int OrderOnTop = 1000;
  bool Under(const Touch& touch, Vector2 screen,
             Vector2& place) const;  // in its parent's units, or in the world
  void PutBack();
  bool on_ = true, held_ = false;
  Vector2 home_, grip_;
  Ref<Object> parent_;
  int order_ = 0;
};
