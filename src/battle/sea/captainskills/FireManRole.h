// A figure of fire that runs in arcs round a ship for two seconds and leaves the water burning behind it. No
// skill calls it yet.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

class KeldBattleShip;
class KeldDmgData;

enum class FireManState { Born = 0, Moving = 1, Dying = 2 };

class FireManRole : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/SFX/EffectFolvar/BurningVengeance",
                              *AnimBorn = "BurningVengeance_1", *AnimMove = "BurningVengeance_2";
  static constexpr float MakeFireGap = 0.06f, Range = 4, Speed = 8, LifeTime = 2;
  static FireManRole* CreatMe(float x, float y, Shared<KeldBattleShip> host, Shared<KeldDmgData> fire);
  void Kill();  // what it has lit burns on

  FireManState State = FireManState::Born;
  SimpleCallback EndCb;

 protected:
  void FixedUpdate() override;

 private:
  void Run_();
  void PickArc_();

  Shared<KeldBattleShip> host_;
  Shared<KeldDmgData> fire_;
  Vector2 start_, control_, end_;  // from the ship
  float elapsed_ = 0, travel_ = 0, sinceFire_ = 0;
  Child<Animator> Anim{this, ""};
};

}  // namespace KeldSea
