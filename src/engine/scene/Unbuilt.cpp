// Stands in for what others are still writing; theirs take over as soon as they are there.
#include "engine/contact/Collider.h"
#include "engine/scene/Passes.h"
#include "engine/scene/Resources.h"

#define LATER __attribute__((weak))

LATER void Collider::SetSize(Vector2 size) { SetBox(size); }
LATER void Collider::SetMiddle(Vector2) {}
LATER void Collider::SetBox(Vector2, Vector2) {}
LATER void Collider::SetCircle(float, Vector2) {}
LATER void Collider::SetPolygon(std::vector<Vector2>) {}
LATER void Collider::FitSprite() {}
