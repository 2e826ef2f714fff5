// A box that fades in with what it dims. One that takes the place of another is there at once, so that the
// game behind them does not light up in between.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"

class FadeIn : public ViewObjBase {
 protected:
  void Init() override;
  void Start() override;
  void OnDestroyed() override;

 private:
  static inline std::vector<const FadeIn*> open_;  // also those that go with this frame
};
