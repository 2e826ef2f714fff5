// The gloom that hangs over the screen while a sea monster is near.
#pragma once

#include "engine/scene/Animator.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class SeaWeatherPanel : public KeldMainUIObj {
 public:
  void FadeIn(SimpleCallback cb = {}) { Play_("fadein", std::move(cb)); }
  void FadeOut(SimpleCallback cb = {}) { Play_("fadeout", std::move(cb)); }

 private:
  void Play_(const char* clip, SimpleCallback cb);
  Child<Animator> anim_{this, "body"};
};

}  // namespace KeldSea
