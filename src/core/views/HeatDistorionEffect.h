// Heat over the sea: the finished picture of the camera that it sits on wavers. Templates set its two
// numbers.
#pragma once

#include "core/views/ViewObjBase.h"

class HeatDistorionEffect : public ViewObjBase {
 public:
  float HeatTime = 0.1f;    // pace
  float HeatForce = 0.01f;  // how far rows move, as a share of the width

 protected:
  void LateUpdate() override;
  void OnDestroyed() override;
};
