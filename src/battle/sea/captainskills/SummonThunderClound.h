// A thunder cloud that a captain has called. It stands over one place and strikes who comes near.
#pragma once

#include "battle/sea/KeldDmgData.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleNpcBase;
class KeldHydrophisCView;

class SummonThunderClound {
 public:
  static constexpr float SelectTargetDeltaTime = 0.5f, AttackRange = 2.1f, AttackCoolDown = 3;
  SummonThunderClound(Vector2 pos, Shared<KeldDmgData> data, ShipFaction faction);
  ~SummonThunderClound();

  float SelectTargetCounter = 0, CDCounter = 0;
  bool CanAttack = true;
  KeldBattleNpcBase* Target = nullptr;
  Ref<KeldHydrophisCView> View;
  ShipFaction Faction;

  void BattleNPCUpdate();
  void CoolDown();  // one step nearer to the next stroke
  void Kill();
  Vector2 GetPos() const;
};

}  // namespace KeldSea
