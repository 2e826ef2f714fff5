// The sailing scene without a window: a new game whose tutorial is over, in its first sea. Tests set places and
// records, let steps pass and look at what happened. Talks and boxes are noted, not shown (KeldUIManager::Notes).
#pragma once

#include <algorithm>

#include "engine/scene/Loop.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "new_game.h"

namespace KeldSea {

class SeaTest : public NewGame {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    NewGame::SetUp();
  }
  void TearDown() override {
    Leave();
    NewGame::TearDown();
    Loop::CloseForTest();
  }
};

}  // namespace KeldSea
