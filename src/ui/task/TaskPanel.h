// A sheet that pops up over its task button and closes the same way.
#pragma once

#include "engine/scene/Animator.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class TaskPanel : public KeldPanelBase {
 public:
  void PlayShow(SimpleCallback cb = {}) { Play_("TaskPop", std::move(cb)); }
  void PlayClose(SimpleCallback cb = {}) { Play_("TaskClose", std::move(cb)); }

 protected:
  Child<Animator> Anim{this, ""};

 private:
  void Play_(const char* clip, SimpleCallback cb) {
    Anim->Play(clip);
    ActionOnAnimEnd(Anim.Get(), clip, std::move(cb));
  }
};

}  // namespace KeldSea
