// Where the camera looks in battle: at a ship and those it fights with, as near as all of them fit.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/draw/Camera.h"

namespace KeldSea {

class KeldBattleNpcBase;

class KeldBattleGaze : public ViewObjBase {
 public:
  static KeldBattleGaze* CreateMe(Camera* camera);
  void Follow(KeldBattleNpcBase* unit);  // glides there; nullptr: rests

 protected:
  void LateUpdate() override;

 private:
  Rect Scene_() const;  // round everybody near
  Ref<Camera> camera_;
  KeldBattleNpcBase* unit_ = nullptr;
};

}  // namespace KeldSea
