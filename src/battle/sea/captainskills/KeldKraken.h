// A kraken that a captain has called: it stays where it rose and lashes out when somebody comes near. Its
// template's "Cut" hurts, while the clip of the attack swings it round.
#pragma once

#include "battle/sea/KeldDmgData.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldKraken : public ViewObjBase {
 public:
  static constexpr const char *ResPos = "Prefab/Battle/Monsters/Kraken", *AnimBorn = "Octopus_blue Ringed_t2",
                              *AnimAtack = "Octopus_blue Ringed_t5", *AnimIdle = "Octopus_blue Ringed_t1",
                              *AnimDie = "Octopus_blue Ringed_t4";
  static constexpr float AtkRange = 1.6f, AtkCD = 3;
  static KeldKraken* CreatMe(Shared<KeldDmgData> data, ShipFaction faction, Vector2 pos);

  float CDTimer = 0;
  bool isCoolDown = false;  // ready again
  ShipFaction Faction = ShipFaction::MyShip;
  bool IsDying = false;

  void Kill();

 protected:
  void FixedUpdate() override;

 private:
  Ref<Animator> animator_;
};

}  // namespace KeldSea
