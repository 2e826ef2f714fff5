// A sheep that jumps up on deck, flies to its target in a high arc and bursts there.
#pragma once

#include "battle/sea/KeldDmgData.h"
#include "core/views/SFXObject.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleNpcBase;

class KeldSheepBomb : public ViewObjBase {
 public:
  static constexpr const char *Respath = "Prefab/SFX/EffectFolvar/ExplosiveSheep",
                              *AnimBorn = "ExplosiveSheep_1", *AnimFLy = "ExplosiveSheep_2";
  static KeldSheepBomb* CreatMe(Object* parent, KeldBattleNpcBase* target, ShipFaction faction,
                                Shared<KeldDmgData> data);

  ShipFaction Faction = ShipFaction::MyShip;
  Vector2 OrignPos, TargetPos, OffsetPos;  // of the arc; the target's place follows it while it lives
  Shared<KeldDmgData> Dmg;
  float Timer = 0, LifeTime = 1;  // of the flight
  bool IsMoving = false;
  KeldBattleNpcBase* Target = nullptr;
  SimpleCallback OnShoot;
  Ref<SFXObject> sfx_Range;

  void Shoot();
  void Bomb();
  void OnClash() { Bomb(); }  // for obstacles in its way; there are none yet
  void OnHit(Object* hit);

 protected:
  void FixedUpdate() override;
  void OnDestroyed() override;

 private:
  Ref<Animator> animator_;
};

}  // namespace KeldSea
