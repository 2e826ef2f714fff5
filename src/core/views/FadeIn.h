// A box that fades in with what it dims. One that takes the place of another is there at once, so that the
// game behind them does not light up in between.
#pragma once

#include "core/views/ViewObjBase.h"

class FadeIn : public ViewObjBase {
 protected:
  void Init() override;
  void Start() override;
};
