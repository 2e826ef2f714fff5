// Shows one of its object's children, chosen when it is made, and puts it somewhere near its place: so no two waves or
// clouds made from one template look alike.
#pragma once

#include "core/ViewObjBase.h"

class OneOf : public ViewObjBase {
 public:
  Vector2 Around;  // at most so far away, each way

 protected:
  void Start() override;
};
