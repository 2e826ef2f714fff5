// How everybody reaches the root object and the other single objects of a run. Each sets and clears its own
// place.
#pragma once

#include "engine/base/Single.h"
#include "engine/scene/Ref.h"

class BattleMain;
class CardMain;
class ControlMgr;
class ExploreMain;
class FleetMain;
class GameMain;
class PortMain;
class SeaCamera;
class VillageMain;
class WorldData;
namespace KeldSea {
class KeldSceneMainBase;
}

class Global {
 public:
  static inline Single<GameMain> Main;
  static inline Ref<SeaCamera> SeaCam;  // of the current map or battle
  static inline Single<ControlMgr> Control;
  static inline Single<KeldSea::KeldSceneMainBase> CurSceneMain;  // empty while scenes change

  // The first mode's world and current scene mains.
  static inline Single<WorldData> GameWorldData;
  static inline Single<ExploreMain> exploreMain;
  static inline Single<BattleMain> battleMain;
  static inline Single<PortMain> portMain;
  static inline Single<FleetMain> fleetMain;
  static inline Single<VillageMain> villageMain;
  static inline Single<CardMain> cardMain;
};
