// Two bars over a unit of the first mode's battle: red for its sailors, yellow for its durability.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class HpBarWeidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/Battle/HPBar";
  static HpBarWeidget* CreateMe(float maxR, float curR, float maxY, float curY);  // its owner places it

  void SetCurValueRed(float cur) { RedBar->SetFill(cur / MaxValueRed); }
  void SetCurValueYel(float cur) { YellowBar->SetFill(cur / MaxValueYel); }

 private:
  Child<Image> RedBar{this, "Bar/RedBar"}, YellowBar{this, "Bar/YellowBar"};
  float MaxValueRed = 1, MaxValueYel = 1;
};
