// A thunder cloud as it is seen, of the sea serpent or of a captain. It strikes the first enemy of the
// battle's list who is near enough.
#pragma once

#include "battle/sea/monsters/KeldMonsterUnit.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldHydrophisCView : public KeldMonsterBody {
 public:
  static constexpr const char *ResPath = "Prefab/Battle/Monsters/HydrophisC", *Anim_Die = "CloudDie";
  static constexpr float atkRange = 2.1f, StrikeTime = 1;
  KeldHydrophisCView() { Dying = Anim_Die; }
  // A captain's cloud has no host.
  static KeldHydrophisCView* CreatMe(KeldBattleNpcBase* host, ShipFaction faction, Shared<KeldDmgData> data);

  Shared<KeldDmgData> DmgData;
  ShipFaction Faction = ShipFaction::Enemy;

  void SetCollision(bool on);
  void PlayAttack();
  void AttackShip(KeldBattleNpcBase& unit);
  void PlayAnimDie(SimpleCallback end);
};

}  // namespace KeldSea
