// Chooses whom a unit aims at, once a step while it is free to move: whoever is nearest. Ships of the
// player's side have a KeldAllianceAI, their enemies a KeldPirateAI, which also lets captains use their
// skills.
#pragma once

#include <memory>
#include <vector>

#include "battle/sea/KeldDmgData.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleNpcBase;
class KeldBattleShip;

enum class KeldAIModType { Alliance = 0, Player = 1, Enemy = 2, Monster = 3 };

class KeldBattleNpcAIBase : public Held {
 public:
  explicit KeldBattleNpcAIBase(KeldBattleNpcBase* host) : Host(host) {}

  KeldBattleNpcBase* Host;
  KeldAIModType AIType = KeldAIModType::Alliance;
  KeldBattleNpcType TargetType = KeldBattleNpcType::All;

  virtual void AIUpdate() { SelectTarget(); }
  virtual void OnDestory() {}
  virtual KeldBattleNpcBase* GetClostTarget();
  virtual std::vector<Shared<KeldBattleNpcBase>> GetEnemyLs();  // the dead too
  virtual void SelectTarget();
  void ChangeTargetType(KeldBattleNpcType npcType) { TargetType = npcType; }
};

class KeldBattleShipAIBase : public KeldBattleNpcAIBase {
 public:
  explicit KeldBattleShipAIBase(KeldBattleShip* hostShip);

  KeldBattleShip* HostShip;
};

class KeldAllianceAI : public KeldBattleShipAIBase {
 public:
  explicit KeldAllianceAI(KeldBattleShip* hostShip) : KeldBattleShipAIBase(hostShip) {
    AIType = KeldAIModType::Alliance;
  }
};

// No flagship is steered by it yet.
class KeldFlagShipAI : public KeldBattleShipAIBase {
 public:
  explicit KeldFlagShipAI(KeldBattleShip* hostShip) : KeldBattleShipAIBase(hostShip) {
    AIType = KeldAIModType::Alliance;
  }
};

// Its captain uses one skill in a battle, by chance.
class KeldPirateAI : public KeldBattleShipAIBase {
 public:
  explicit KeldPirateAI(KeldBattleShip* hostShip);

  bool SkillRelease = false;
  void AIUpdate() override;

 private:
  void AutoCapSkill_();
};

}  // namespace KeldSea
