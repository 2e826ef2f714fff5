// A beam of light, to the right of whoever sends it until it is turned. It hurts each enemy once for every
// time that one enters it, and lives as long as its three clips; its sender ends it.
#pragma once

#include "battle/sea/KeldDmgData.h"
#include "battle/sea/weapons/KeldDmgObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class LaserView : public ViewObjBase {
 public:
  static constexpr const char *BlueResPath = "Prefab/SFX/LightBeamBlue",
                              *RedResPath = "Prefab/SFX/LightBeamRed", *anim_Start = "Start",
                              *anim_Attack = "Attack", *anim_End = "End";
  using Data = Shared<KeldDmgData>;
  static LaserView* CreatBlueLaser(Object* parent, Vector2 dir, Data data, ShipFaction faction);
  static LaserView* CreatRedLaser(Object* parent, Vector2 dir, Data data, ShipFaction faction);

  float LifeTime = 0;
  void Kill() { KillSelf(); }

 protected:
  void Init() override;

 private:
  static LaserView* Make_(const char* path, Object* parent, Vector2 dir, Data data, ShipFaction faction);
};

}  // namespace KeldSea
