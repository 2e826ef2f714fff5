// Shows one of its object's children, chosen when it is made, and puts it somewhere near its place: so no two
// waves or clouds made from one template look alike. Rare things are made only when they are to be seen.
#pragma once

#include "core/views/ViewObjBase.h"

class OneOf : public ViewObjBase {
 public:
  static inline int Sea = 0;  // whose number makes it unlike the others

  Vector2 Around;        // at most so far away, each way
  std::string Template;  // a child that is made
  float Chance = 1;      // that there is anything at all
  bool Settled = false;  // by its place in that sea: whoever comes back finds the same
  float Offshore = 0;    // nothing so near to land
  float Apart = 0;       // nor so near to what the object's elder siblings show

 protected:
  void Start() override;
};
