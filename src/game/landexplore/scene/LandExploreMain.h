// An exploration ashore, step by step: the party walks to the next event, it is announced, told and answered,
// and what comes of it goes to the party. A fight leaves for the land battle; a new main then goes on from
// the same slot.
//
// What the end means is its mode's matter. Open follows the constructor.
#pragma once

#include "core/KeldSceneMainBase.h"
#include "core/views/SeaCamera.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

class LandExploreData;
class LandExploreModBase;
class LandExploreUI;
class LandExploreView;

class LandExploreMain : public KeldSceneMainBase {
 public:
  enum Arrival { Start = 0, BattleWon = 1, BattleLost = 2 };
  enum Answer { Skipped = -1, Refresh = 0, Closed = 1, Fight = 2, FirstChoice = 3, SecondChoice = 4 };

  static inline Single<LandExploreMain> me;
  static LandExploreMain* Me();  // none, and an error line, outside the scene
  // The running exploration, also while its battles are fought.
  static inline Shared<LandExploreData> CurLandExploreData;
  static inline Shared<LandExploreModBase> CurLandExploreMod;

  Shared<LandExploreData> ExploreData;
  Shared<LandExploreModBase> ExploreMod;
  Shared<LandExploreUI> LandUI;
  Shared<LandExploreView> ExploreView;
  Ref<SeaCamera> LandCamera;

  LandExploreMain(Shared<LandExploreData> exploreData, Shared<LandExploreModBase> exploreMod);
  ~LandExploreMain() override;
  void Open(int tag);  // an Arrival
  void Kill() override;

  void GoStep();
  void TileEventResult(int code);  // an Answer
  void EnterBattle();
  void ExplorePause();
  void ExploreContinue();

  void ExitExplore();          // gives up
  void ExitExplore(bool win);  // by way of the end screen
  void TryAgain();

 private:
  void CheckBattleResult_(int tag);
  void GoStepEnd();
  void TriggerEvent();
  void EventTextEnd();
  void EventDone_(int choice);
  bool IsAtBoss_() const;
  void CloseScreens_();
  void End_(bool isWin);
};

}  // namespace KeldSea
