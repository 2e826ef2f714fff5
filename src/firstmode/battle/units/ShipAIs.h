// Who chooses a ship's target, steers it and speaks its captain's skills. A ship asks its AI once a step,
// unless it is held.
#pragma once

#include "engine/base/Vector2.h"

class BattleNpcBase;
class BattleShip;
class CapSkillBase;

enum class AIModType { Alliance = 0, Player = 1, Enemy = 2 };

class BattleShipAIBase {
 public:
  BattleShipAIBase(BattleShip& host, AIModType type) : AIType(type), Host(host) {}
  virtual ~BattleShipAIBase() = default;

  virtual void AIUpdate() { SelectTarget(); }

  const AIModType AIType;

 protected:
  virtual void SelectTarget();  // the nearest of the other side; the player's flagship marks it

  BattleShip& Host;
};

// Heads for its target and circles it. Its captain uses one skill in a battle, when chance has it.
class SteeringAI : public BattleShipAIBase {
 public:
  static constexpr float CheckAimDeltaTime = 1, CircleRange = 1.2f;

  SteeringAI(BattleShip& host, AIModType type);
  void AIUpdate() override;

  Vector2 SailDir, AimDir;  // it turns away from the second

 protected:
  virtual void AutoCapSkill_();
  virtual bool WantsSkill_(const CapSkillBase& skill);
  bool RenewsAim_();  // once a second
  void Turn_(float degrees);

 private:
  void CheckAimDir_();
  void AutoRound_();

  float TimeCounter = 0, SteerDegree = 0;
  bool SkillRelease = false;
};

// The player's side. The flagship uses every skill as soon as it can; a fleet lent by the story uses none.
class AllianceAI : public SteeringAI {
 public:
  explicit AllianceAI(BattleShip& host) : SteeringAI(host, AIModType::Alliance) {}

 private:
  void AutoCapSkill_() override;
  bool WantsSkill_(const CapSkillBase& skill) override;
};

// The player's flagship under the player's hand: it chooses whom the guns aim at, and steers only when told
// to.
class FlagShipAI : public SteeringAI {
 public:
  explicit FlagShipAI(BattleShip& host) : SteeringAI(host, AIModType::Player) {}
  void AIUpdate() override;
  void SetAuto(bool on) { AutoAI = on; }

 private:
  bool AutoAI = false;
};

class PirateAI : public SteeringAI {
 public:
  explicit PirateAI(BattleShip& host);

 private:
  void SelectTarget() override;
};
