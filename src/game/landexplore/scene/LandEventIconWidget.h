// The picture of the next event, which comes towards the party. It says when it has arrived, and then fades;
// nothing stops it on its way.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class LandEventIconWidget : public ViewObjBase {
 public:
  static LandEventIconWidget* CreateMe(Object* parent, Vector2 start, Vector2 end, const std::string& type,
                                       const std::string& eventId, float speed, SimpleCallback endCb);

 protected:
  void FixedUpdate() override;

 private:
  Child<Animator> Anim{this, ""};
  Child<Image> Icon{this, "body/icon"};
  Vector2 Direction, EndPos;
  bool IsMove = true;
  float Speed = 0;
  SimpleCallback EndCb;
};

}  // namespace KeldSea
