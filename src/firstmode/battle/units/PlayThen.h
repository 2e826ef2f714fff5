// Plays a clip from its start and goes on when it has ended, unless the view has gone by then.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"

inline void PlayThen(ViewObjBase& view, Animator& animator, std::string_view clip, SimpleCallback next) {
  animator.Play(clip);
  view.ActionOnAnimEnd(&animator, clip, std::move(next));
}
