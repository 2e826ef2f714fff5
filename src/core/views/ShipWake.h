// What a ship under way leaves on the water: a bow wave that opens with its speed, and foam that stays
// behind.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

class ShipWake : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/Environment/Ship/Wake";
  static ShipWake* CreateMe(Object* ship, float fullSpeed = 3);  // units a second

 protected:
  void Update() override;

 private:
  Child<Object> bow_{this, "bow"};
  Child<Picture> wave_{this, "bow/wave"};
  Child<Particles> foam_{this, "foam"};
  Ref<Picture> ring_;  // round a ship at rest
  Vector2 last_;
  float fullSpeed_ = 3, strength_ = 0;  // 0 at rest, 1 at full speed
};
