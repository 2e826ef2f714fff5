// The first mode's flow: which scene follows an event, and what is saved on the way. One for the whole run,
// made at start-up, reached as Global::Main->GameEvent. It knows nothing of the world but what it is given.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class GameEventManager : public Held {
 public:
  // The first port that is entered in a run saves the game, then every third one.
  void AutoSave();
  int AutoSaveCount = 0;
  static constexpr int AutoSaveDelta = 3;

  void ExitVillage() { Sail_(); }
  void ExitBattle() { Sail_(); }

  // The enemy's type and id name a row of the fleet or monster tables.
  void EnterTaskBattle(const std::string& battleId, SimpleCallback onSucceed, SimpleCallback onFailed);
  void EnterFleetBattle(const std::string& fleetId, const std::string& type, SimpleCallback onSucceed,
                        SimpleCallback onFailed);
  void EnterPortBattle(const std::string& fleetId, const std::string& type, SimpleCallback onSucceed,
                       SimpleCallback onFailed);
  void EnterMonsterBattle(const std::string& monsterId, SimpleCallback onSucceed, SimpleCallback onFailed);

 private:
  static void Sail_();
};
