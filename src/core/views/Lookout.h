// What the camera follows at sea: the ship, and gently more of the way ahead of it.
#pragma once

#include "core/views/ViewObjBase.h"

class ShipViewObj;

class Lookout : public ViewObjBase {
 public:
  static Lookout* CreateMe(ShipViewObj* ship);
  ShipViewObj* Ship() const { return ship_.Get(); }

 protected:
  void LateUpdate() override;

 private:
  Ref<ShipViewObj> ship_;
  Vector2 ahead_;
};
