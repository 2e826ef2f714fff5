// Who waits in the water until the player's ship comes by, and then keeps it company for one play of a clip.
#pragma once

#include "core/views/ViewObjBase.h"

class ShipViewObj;

class Company : public ViewObjBase {
 protected:
  void LateUpdate() override;

 private:
  void Join_();
  Child<Object> pod_{this, "pod"};  // points up at rest
  Ref<ShipViewObj> ship_;
  Vector2 ahead_;
};
