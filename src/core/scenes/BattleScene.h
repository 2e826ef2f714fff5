// Root of the first mode's sea battles.
#pragma once

#include <string>

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "engine/base/Shared.h"

enum class BattleMod { FleetBattle = 0, MonsterBattle = 1, TaskFleetBattle = 2, TaskMonsterBattle = 3 };

// What the scene asks of BattleMain.
class BattleMainBase : public Held {
 public:
  virtual void BattleUpdate() = 0;  // every step
  virtual void OnDestory() = 0;
};

class BattleScene : public GameSceneBase {
 public:
  using Text = const std::string&;
  // An empty playFleet: the player's own fleet fights.
  static inline Hook<Shared<BattleMainBase>(BattleMod mod, Text playFleet, Text battleId, Text type,
                                            SimpleCallback onSucceed, SimpleCallback onFailed)>
      NewMain{"BattleMain"};

  Shared<BattleMainBase> battleMain;

  void InitBattle(BattleMod mod, Text battleId, Text type, SimpleCallback onSucceed, SimpleCallback onFailed);
  void InitTaskBattle(Text battleId, SimpleCallback onSucceed, SimpleCallback onFailed);

 protected:
  void FixedUpdate() override {
    if (battleMain) battleMain->BattleUpdate();
  }
  void OnDestroyed() override {
    if (battleMain) battleMain->OnDestory();
  }
};
