#include "game/state/ClosedWays.h"

#include "config/KeldConfig.h"
#include "core/Hooks.h"
#include "core/scenes/LandExploreScene.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

// Said by the captain of the flagship.
static bool TurnBack(const std::string& why, SimpleCallback after) {
  std::string cap = KeldPlayerGameData::Me->FleetData->GetFleetCap();
  auto& sailor = KeldConfig::KXSailorCfg[cap.empty() ? KeldConfig::DefaultCap : cap];
  KeldUIManager::CreatKeldDialog(
      {KeldGameUtils::SimpleTalk(sailor.Str("name"), sailor.Str("icon"), why, "2")}, std::move(after));
  return true;
}

bool ClosedWays::LandExplore(SimpleCallback after) {
  return !LandExploreScene::NewMain &&
         TurnBack("潮水太急，小艇靠不了岸，我们改日再登陆吧。", std::move(after));
}

}  // namespace KeldSea
