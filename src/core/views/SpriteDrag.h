// Lets the player drag a sprite with a collider over the world; where it was grabbed stays under the finger.
// Nothing is dragged like this yet.
#pragma once

#include "engine/ui/Touch.h"

namespace KeldSea {

class SpriteDrag : public Widget {
 public:
  SimpleCallback DragBeginCb, DragCb, DragEndCb;
  bool IsDrag = false;
  Vector2 Offset;  // from the object to the finger

 protected:
  bool TakesDrag(Vector2) const override { return true; }
  void OnDown(const Touch& touch) override;
  void OnDrag(const Touch& touch) override;
  void OnUp(const Touch&) override;
};

}  // namespace KeldSea
