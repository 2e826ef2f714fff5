// Steers a unit, once a step while it is free to move. A ship closes in on its target, circles it with its
// broadside towards it, and lies still before a port that its guns reach.
#pragma once

#include "engine/base/Held.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class KeldBattleNpcBase;
class KeldBattleShip;

class BattleNpcMoveAIBase : public Held {
 public:
  explicit BattleNpcMoveAIBase(KeldBattleNpcBase* host) : Host(host) {}

  KeldBattleNpcBase* Host;

  virtual void AIUpdate() { MoveUpdate(); }
  virtual void MoveUpdate() {}
};

class BattleShipMoveAIBase : public BattleNpcMoveAIBase {
 public:
  explicit BattleShipMoveAIBase(KeldBattleShip* host);

  float CircleRange = 1.8f;  // nearer than this it circles
  float CheckAimDeltaTime = 1, TimeCounter = 0;
  float SteerDegree = 0;  // gathered since the last turn
  Vector2 SailDir;
  Vector2 AimDir;  // it turns away from this
  KeldBattleShip* ShipHost;

  void MoveUpdate() override;
  virtual void CheckAimDir();
  virtual void AutoRound();
  virtual bool CheckInCircleRange() const;

 private:
  bool CheckNeedStand_();
};

class BattleShipMoveAI_Cannon : public BattleShipMoveAIBase {
 public:
  explicit BattleShipMoveAI_Cannon(KeldBattleShip* host) : BattleShipMoveAIBase(host) {}
};

// No ship sails by these two yet.
class BattleShipMoveAI_Melee : public BattleShipMoveAIBase {
 public:
  explicit BattleShipMoveAI_Melee(KeldBattleShip* host) : BattleShipMoveAIBase(host) { CircleRange = 1.2f; }
};

class BattleShipMoveAI_Ram : public BattleShipMoveAIBase {
 public:
  explicit BattleShipMoveAI_Ram(KeldBattleShip* host) : BattleShipMoveAIBase(host) { CircleRange = 1.2f; }
};

}  // namespace KeldSea
