// When a sea battle of the first mode is over, and what winning and losing it mean. It is lost with the
// flagship, whatever else floats; it is won when the last enemy ship, or the monster's body, is gone.
#pragma once

#include "engine/base/Shared.h"

class BattleMain;
enum class BattleMod;

enum class BattleOverState { Continue = 0, Win = 1, Loss = 2 };

class BattleModBase {
 public:
  static Shared<BattleModBase> Of(BattleMod mod);
  virtual ~BattleModBase() = default;

  BattleOverState CheckBattleOver(const BattleMain& battle) const;
  void ModEnd(BattleMain& battle, BattleOverState OverSate) const;

 protected:
  virtual bool HasTimeLimit_() const { return true; }
  virtual void BattleWinOver_(BattleMain& battle) const;   // loot, losses, the result
  virtual void BattleLossOver_(BattleMain& battle) const;  // the game is over
};

// Most fleets let the beaten go.
class FleetBattleMod : public BattleModBase {
  void BattleLossOver_(BattleMain& battle) const override;
};

class MonsterBattleMod : public BattleModBase {};

// In ships that the story lends: no clock, no loot, no losses.
class TaskDemoBattleMod : public BattleModBase {
  bool HasTimeLimit_() const override { return false; }
  void BattleWinOver_(BattleMain& battle) const override;
  void BattleLossOver_(BattleMain& battle) const override;
};
