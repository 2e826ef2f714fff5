// The sea serpent: swims after the nearest ship, faster when it has not bitten for a while, and bites where
// its prey was when it opened its mouth. Its thunder clouds, units of their own, circle their prey, strike,
// and flee for a while.
#pragma once

#include "battle/sea/monsters/KeldHydrophisCView.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldHydrophisC;

class KeldHydrophisBody : public KeldMonsterBody {
 public:
  static constexpr const char *ResPath = "Prefab/Battle/Monsters/Hydrophis", *IdleAnim = "SnakeIdle",
                              *AttackAnim = "SnakeAttack";
  static constexpr float BiteAfter = 0.5f;
  Shared<KeldDmgData> dmgData;
  void PlayAttack(Vector2 tPos);
  void OnHit(const KeldDmgData& dmg) override;

 private:
  void PlayAttackSfx_(Vector2 tPos);
};

class KeldMonster_Hydrophis : public KeldMonsterUnit {
 public:
  static constexpr float SelectTargetDeltaTime = 0.5f, Speed = 0.016f, AttackRange = 2, AttackCoolDown = 3,
                         BoostTime = 5, BoostRat = 3;
  KeldMonster_Hydrophis(Record data, const Rect& rect, ShipFaction faction);
  void Open(Vector2 pos, int partCount);

  float SelectTargetCounter = 0, CDCounter = 0, BoostCount = 0, bodySpeed = Speed, sprat = 1;
  bool CanAttack = true;  // and may move
  Ref<KeldHydrophisBody> Body;
  std::vector<Shared<KeldHydrophisC>> ThunderClouds;
  KeldBattleNpcBase* Target = nullptr;

  void BattleNPCUpdate() override;
  void ChangeSpeed(float rat) override { sprat = rat; }
  KeldBattleNpcs GetAllParts() override;

 private:
  void Swim_();
  void Bite_();
};

class KeldHydrophisC : public KeldMonsterUnit {
 public:
  static constexpr float SelectTargetDeltaTime = 0.5f, Speed = 0.012f, AttackRange = 2.1f,
                         AttackRangeOffset = 0.3f, AttackCoolDown = 3;
  KeldHydrophisC(const KeldBattleShipData& serpent, int ThunderCount, const Rect& rect, ShipFaction faction);
  void Open(Vector2 pos);

  float SelectTargetCounter = 0, CDCounter = 0, sprat = 1;
  bool CanAttack = true;
  KeldBattleNpcBase* Target = nullptr;
  Ref<KeldHydrophisCView> Cloud;
  Vector2 EscapeDir;

  void BattleNPCUpdate() override;
  void ChangeSpeed(float rat) override { sprat = rat; }
  KeldBattleNpcs GetAllParts() override { return {}; }

 private:
  Vector2 Way_() const;
};

}  // namespace KeldSea
