// A cloud over a walking party. It drifts from where it was born to where it dies, and stands when the party
// does.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Element.h"

namespace KeldSea {

class LandExploreBG;

class LandCloudWeight : public ViewObjBase {
 public:
  static LandCloudWeight* CreateMe(Object* parent, const Element& bornRect, const Element& dieRect,
                                   float speed);
  void SetMove(bool isMove);
  void SetSpeedRat(float ratio) { speedRat = ratio; }

  Ref<LandExploreBG> master;

 protected:
  void FixedUpdate() override;

 private:
  Child<Animator> Anim{this, ""};
  Ref<Object> DieArea;
  Vector2 Direction;
  bool IsMove = true;
  float speed = 0, speedRat = 1;
};

}  // namespace KeldSea
