// What a ship under way leaves on the water: a bow wave that opens with her speed, and churned water along
// the way that she came. Below her lie broken streaks, as the water shows her.
#pragma once

#include <deque>

#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

class ShipWake : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/Environment/Ship/Wake";
  static ShipWake* CreateMe(Object* ship, float fullSpeed = 3);  // units a second

 protected:
  void Update() override;

 private:
  void ShowMirrored_();
  void ShowTrail_(Vector2 now, float time);

  struct Mark {
    Vector2 at;
    float age;
  };
  Child<Object> bow_{this, "bow"};
  Child<Picture> wave_{this, "bow/wave"};
  Child<Particles> foam_{this, "foam"};
  Child<Line> trail_{this, "trail"};
  Child<Picture> mirrored_{this, "image/mirrored"};  // what the water shows of her
  Ref<Picture> hull_, ring_;                         // the ring is round a ship at rest
  std::deque<Mark> marks_;                           // where she was, the newest first
  Vector2 last_, stern_;
  float fullSpeed_ = 3, strength_ = 0;  // 0 at rest, 1 at full speed
};
