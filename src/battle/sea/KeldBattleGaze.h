// Where the camera looks in battle: at a ship and those it fights with, as near as they fit.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/draw/Camera.h"

namespace KeldSea {

class KeldBattleNpcBase;

class KeldBattleGaze : public ViewObjBase {
 public:
  static KeldBattleGaze* CreateMe(Camera* camera);
  void Follow(KeldBattleNpcBase* unit);       // glides there; nullptr: rests
  void Glance(Vector2 place, float seconds);  // until the ship arrives there, or back to it

 protected:
  void LateUpdate() override;

 private:
  Rect Scene_(Vector2 most) const;  // round the ship and the nearest, not larger than that
  Ref<Camera> camera_;
  KeldBattleNpcBase* unit_ = nullptr;
  Vector2 glance_;
  float glancing_ = 0;  // seconds
};

}  // namespace KeldSea
