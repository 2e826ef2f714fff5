// Root of the land exploration: builds the map's data and the kind of exploration, and starts its main. It
// gets steps only. Its source stands with the exploration, in game/landexplore/scene.
#pragma once

#include <string>

#include "core/GameSceneBase.h"
#include "core/KeldSceneMainBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KXEventData;
class LandExploreData;
class LandExploreModBase;

class LandExploreScene : public GameSceneBase {
 public:
  using Text = const std::string&;
  using Data = Shared<LandExploreData>;
  using Mod = Shared<LandExploreModBase>;
  using Event = Shared<KXEventData>;
  using Main = Shared<KeldSceneMainBase>;

  Main exploreMain;

  void InitExplore(Text exploreType, Text exploreDiff, SimpleCallback winCb, SimpleCallback lossCb);
  void InitKXEventExplore(Text exploreType, const Event& eventData, SimpleCallback winCb,
                          SimpleCallback lossCb);
  void EnterLandExplore(Data LandData, Mod exploreMod, int tag);

 protected:
  void FixedUpdate() override {
    if (exploreMain) exploreMain->SceneFixedUpdate();
  }
};

}  // namespace KeldSea
