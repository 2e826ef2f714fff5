// What the camera follows at sea: the ship, and gently more of the way ahead of it.
#pragma once

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class KeldExploreShipViewObj;

class KeldLookout : public ViewObjBase {
 public:
  static KeldLookout* CreateMe(KeldExploreShipViewObj* ship);

 protected:
  void LateUpdate() override;

 private:
  Ref<KeldExploreShipViewObj> ship_;
  Vector2 ahead_;
};

}  // namespace KeldSea
