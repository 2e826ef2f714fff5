// The first mode's flow: which scene follows an event, which tasks are asked, and what is saved on the way.
// One for the whole run, made at start-up, reached as Global::Main->GameEvent. It keeps nothing of the world.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Vector2.h"

class PortData;
class SeaSceneUIBase;
class VillageData;

class GameEventManager : public Held {
 public:
  using Id = const std::string&;

  // --- Ports and villages
  void EnterPort(const Shared<PortData>& port);
  void EnterPortComplete(Id portId, SimpleCallback OnEnterPort = {});  // its town stands
  void EnterBuilding(Id portId, Id buildId);                           // its interior is open
  void CheckEnterBuildingEvent(Id portId, Id buildId);
  void ExitBuilding(Id portId) { EnterPortComplete(portId); }
  void ExitPort(const Shared<PortData>& port);
  void TransferPort(const Shared<PortData>& port, SimpleCallback OnEnterPort);  // the caller has set its sea
  void EnterVillage(const Shared<VillageData>& village);
  void ExitVillage() { Sail_(); }

  // The first port that is entered in a run or a new journey saves the game, then every third one.
  void AutoSave();
  int AutoSaveCount = 0;
  static constexpr int AutoSaveDelta = 3;

  // --- Seas
  void ExitExplore();
  void AcrossSea(Id NextSea, Vector2 pos);
  void SetNextSea(Id seaId, Vector2 pos);
  void FindNewSea();
  void FindNewSeaTalkEnd();

  // --- Battles. The enemy's type and id name a row of the fleet or monster tables.
  void EnterTaskBattle(Id battleId, SimpleCallback onSucceed, SimpleCallback onFailed);
  void EnterFleetBattle(Id fleetId, Id type, SimpleCallback onSucceed, SimpleCallback onFailed);
  void EnterPortBattle(Id fleetId, Id type, SimpleCallback onSucceed, SimpleCallback onFailed);
  void EnterMonsterBattle(Id monsterId, SimpleCallback onSucceed, SimpleCallback onFailed);
  void BattleOver();  // stops the running battle; defined beside BattleMain
  void ExitBattleWin(Id enemyType, Id enemyId, SimpleCallback OnExit);
  void ExitBattleLoss(Id enemyType, Id enemyId, SimpleCallback OnExit);
  void ExitBattle(SimpleCallback OnExit) { Sail_(std::move(OnExit)); }

  // --- The look into the ships
  void EnterFleet(SimpleCallback OnFleetExit);

 private:
  static void Sail_(SimpleCallback onArrival = {});
  static void LeaveBattle_(Id enemyType, SimpleCallback onArrival);
  static void CheckTaskExitPort_(Id portId);
  static std::string GetFleetRank_(Id fleetType, Id enemyId);

  // Defined beside the scenes that they reach into.
  static SeaSceneUIBase& PortUI_();     // of the open town
  static Shared<PortData> LastPort_();  // whose town was built last
  // Of the interior that has just opened; each answers whether it has begun a talk.
  static bool CheckMakeFriend_(Id buildId);  // government or palace
  static bool CheckFleetTitle_(Id buildId);  // wharf, government or palace
  static void SetFleetExit_(SimpleCallback OnFleetExit);
};
