#include "core/views/FastMoveTail.h"

static constexpr float offset = -0.5f;

FastMoveTail* FastMoveTail::CreatMe(ShipViewObj* host, Object* parent) {
  auto* self = StagioUtils::CreateObjBinding<FastMoveTail>(ResPath, parent);
  self->Init(host);
  return self;
}

void FastMoveTail::FixedUpdate() {
  if (!Host) return KillSelf();
  SetPos(Host->GetPos() + Host->CurDir * offset);
  SetRotation(Host->CurDir);
}
