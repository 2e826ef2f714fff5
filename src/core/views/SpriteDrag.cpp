#include "core/views/SpriteDrag.h"

#include "engine/draw/Camera.h"

namespace KeldSea {

void SpriteDrag::OnDown(const Touch& touch) {
  DragBeginCb();
  IsDrag = true;
  Offset = Camera::Main()->ScreenToWorld(touch.at) - object()->Pos();
}

void SpriteDrag::OnDrag(const Touch& touch) {
  DragCb();
  object()->SetPos(Camera::Main()->ScreenToWorld(touch.at) - Offset);
}

void SpriteDrag::OnUp(const Touch&) {
  DragEndCb();
  IsDrag = false;
}

}  // namespace KeldSea
