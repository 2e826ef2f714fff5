// Something adrift on the first mode's sea map. It is used up the moment the player's ship touches it; what
// comes of that is told by Floating.
#pragma once

#include "core/views/ViewObjBase.h"
#include "firstmode/records/MapRecords.h"

class FloatingViewObj : public ViewObjBase {
 public:
  static FloatingViewObj* CreateMe(const Shared<FloatingData>& fData, Object* parent);

  Shared<FloatingData> Data;

 protected:
  void OnTriggerEnter(Collider& other) override;

 private:
  void FishUp_();
};
