// The trail behind a battle ship at full speed.
#pragma once

#include "core/views/ShipViewObj.h"

class FastMoveTail : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/SFX/EffectFolvar/Tail";
  static FastMoveTail* CreatMe(ShipViewObj* host, Object* parent);
  void Init(ShipViewObj* host) { Host = host; }

  Ref<ShipViewObj> Host;

 protected:
  using ViewObjBase::Init;
  void FixedUpdate() override;
};
