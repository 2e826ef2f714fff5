// An arrow over something in the world. While that is off the screen it sticks to the border and points
// there.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Element.h"

class TempleIndi : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/FTUE/TempleIndi";
  static TempleIndi* CreateMe(Object* tran);  // with no target it is hidden

  Ref<Object> TraceTran;
  Vector2 BorderOffset{20, 20};  // left free at the screen's edges
  float TempleYOffset = 1.2f;    // over the target's place, in the world

  void SetTraceTran(Object* tran);
  void RefreshIndiTarget();  // each step, by the scene
  void SetYOffSet(float offset) { TempleYOffset = offset; }
  void SetRedBlink() { PlayAnim("IndiRedBlink"); }
  void PlayAnim(std::string_view clip) { anim_->Play(clip); }

 private:
  Child<Animator> anim_{this, ""};
  Child<Element> body_{this, "body"}, dial_{this, "body/dial"};
  Child<Object> IndiObj{this, "body/Image"};
};
