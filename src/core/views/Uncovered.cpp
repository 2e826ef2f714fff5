#include "core/views/Uncovered.h"

#include "engine/scene/Object.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Touch.h"

bool IsUncovered(const Object* part) {
  for (Object* front : Pointer::AllUnder(part->Pos())) {
    if (front->IsBelow(part)) return true;
    if (auto* seen = front->Get<Graphic>(); seen && seen->GetColor().a > 0) return false;
  }
  return false;
}
