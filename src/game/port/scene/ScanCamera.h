// Lets a camera look a town over: along the harbour, at the mine, at the governor's office. It moves the
// camera within its rig and ends where it began. No town uses it yet.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

class ScanCamera : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/Animator/PortCamera/PortCamera";
  static ScanCamera* CreatMe(Camera* camera);
  void PlayScanPort(SimpleCallback cb) { Play_("LookPort", std::move(cb)); }
  void PlayLookMine(SimpleCallback cb) { Play_("LookMine", std::move(cb)); }
  void PlayLookCommand(SimpleCallback cb) { Play_("LookCommand", std::move(cb)); }

 protected:
  void LateUpdate() override { camera_->SetLocalPos(eye_->LocalPos()); }
  void OnDestroyed() override { camera_->SetLocalPos({}); }

 private:
  void Play_(const char* clip, SimpleCallback cb);

  Ref<Object> camera_;
  Child<Animator> Anim{this, ""};
  Child<Object> eye_{this, "eye"};
};

}  // namespace KeldSea
