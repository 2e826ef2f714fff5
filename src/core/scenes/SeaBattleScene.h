// Root of every sea battle of the second mode: makes the battle's main in one of its modes. It gets steps
// only.
#pragma once

#include <string>

#include "core/GameSceneBase.h"
#include "core/Hook.h"
#include "core/KeldSceneMainBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleTeamData;
class SeaBattleFleetData;
class SeaBattleMonsterData;
class SeaBattlePortData;

using BattleTeam = Shared<KeldBattleTeamData>;
using BattleFleet = Shared<SeaBattleFleetData>;
using BattleMonster = Shared<SeaBattleMonsterData>;
using BattlePort = Shared<SeaBattlePortData>;

// What the scene asks of KeldBattleMain.
class KeldBattleMainBase : public KeldSceneMainBase {
 public:
  bool IsTaskBattle = false;

  virtual void InitPortBattleMod(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet) = 0;
  virtual void InitPortDefendMod(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet) = 0;
  virtual void InitFleetMod(BattleFleet enemyFleet) = 0;
  virtual void InitWarFleetMod(BattleTeam battleTeamData, BattleFleet enemyFleet) = 0;
  virtual void InitSeaMonsterMod(BattleMonster monsterData) = 0;
  virtual void SetLeftTeamWin() = 0;  // nobody on the player's side can be destroyed
};

class SeaBattleScene : public GameSceneBase {
 public:
  using Main = Shared<KeldBattleMainBase>;
  using Text = const std::string&;
  static inline Hook<Main(Text type, SimpleCallback onSucceed, SimpleCallback onFailed)> NewMain{
      "KeldBattleMain"};

  Main battleMain;

  Main InitPortBattle(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet,
                      SimpleCallback onSucceed, SimpleCallback onFailed);
  Main InitPortDefendBattle(Text enemyType, BattleTeam battleteam, BattlePort portData,
                            BattleFleet enemyFleet, SimpleCallback onSucceed, SimpleCallback onFailed);
  Main InitFleetBattle(Text battleType, BattleFleet enemyFleet, SimpleCallback onSucceed,
                       SimpleCallback onFailed);
  Main InitWarFleetBattle(Text battleType, BattleTeam battleTeamData, BattleFleet enemyFleet,
                          SimpleCallback onSucceed, SimpleCallback onFailed);
  Main InitMonsterBattle(Text battleType, BattleMonster monsterData, SimpleCallback onSucceed,
                         SimpleCallback onFailed);
  // From the table of story battles, with its music. None, with an error line, when the battle cannot be
  // fought.
  Main InitTaskBattle(Text battleId, SimpleCallback onSucceed, SimpleCallback onFailed);

 protected:
  void FixedUpdate() override {
    if (battleMain) battleMain->SceneFixedUpdate();
  }

 private:
  Main Begin_(Text type, SimpleCallback onSucceed, SimpleCallback onFailed,
              const std::function<void()>& open);
};

}  // namespace KeldSea
