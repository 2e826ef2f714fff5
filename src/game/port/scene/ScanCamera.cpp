#include "game/port/scene/ScanCamera.h"

#include "core/views/StagioUtils.h"

namespace KeldSea {

static const MadeFrom<ScanCamera> madeScan{ScanCamera::Res, {"LookPort", "LookMine", "LookCommand"}};

ScanCamera* ScanCamera::CreatMe(Camera* camera) {
  auto* scan = StagioUtils::CreateObjBinding<ScanCamera>(Res, camera->object());
  scan->camera_ = camera->object();
  return scan;
}

void ScanCamera::Play_(const char* clip, SimpleCallback cb) {
  Anim->Play(clip);
  ActionOnAnimEnd(Anim.Get(), clip, std::move(cb));
}

}  // namespace KeldSea
