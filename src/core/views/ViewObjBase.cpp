#include "core/views/ViewObjBase.h"

#include <algorithm>
#include <string>

#include "engine/base/Log.h"
#include "engine/scene/Animator.h"

bool ViewObjBase::Flip() {
  Vector2 scale = object()->LocalScale();
  object()->SetLocalScale({-scale.x, scale.y});
  return IsFlip = !IsFlip;
}

bool ViewObjBase::ActionOnAnimEnd(const Animator* Anim, std::string_view clipName, SimpleCallback action,
                                  bool RealTime) {
  if (!action || !Anim) return false;
  if (!Anim->HasClip(clipName)) {
    LogOnce(Anim->object()->Path() + " has no clip \"" + std::string(clipName) + "\" to wait for");
    return false;
  }
  float length = Anim->ClipLength(clipName);
  DelayDo(std::move(action), std::max(0.0f, length + length * (1 - Anim->Speed())), RealTime);
  return true;
}
