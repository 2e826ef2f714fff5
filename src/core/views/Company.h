// Who swims along with the player's ship for a while, every few minutes of sailing: one of the object's
// children, for one play of its clip. They dive when the ship stops or turns about.
#pragma once

#include "core/views/ViewObjBase.h"

class Company : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/Environment/Company/";  // and a sea's water

 protected:
  void LateUpdate() override;

 private:
  void Join_(Vector2 course);
  static float alone_;  // seconds of sailing until somebody comes, over all seas
  Ref<Object> who_;
  Vector2 ahead_;
  float still_ = 0, seen_ = 0;
};
