#include "battle/land/LandBattleMods.h"

#include "battle/land/LandBattleMain.h"
#include "config/KeldConfig.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/TheGame.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void LandBattleMod_Expolore::BattleEnd(bool isWin) {
  KeldGameEvent::BackLandExploreScene(isWin ? 1 : 2);
}

void LandBattleMod_Task::Talk_(const char* column, SimpleCallback endCb) const {
  const Row& battle = KeldConfig::KXLandTaskBattleCfg[BattleID];
  const std::string& talk = battle.Str(column);
  if (talk == "0")
    endCb();
  else if (battle.Str("tasktype") == "2")
    KeldUIManager::CreatSideTaskDialog(talk, std::move(endCb));
  else
    KeldUIManager::CreatTaskTalk(talk, std::move(endCb));
}

void LandBattleMod_Task::BattleEnd(bool isWin) {
  MyFleet().LandTeamAccount();
  Report(isWin);
}

void LandBattleMod_SeaEvents::BattleEnd(bool isWin) {
  Host->Kill();
  Report(isWin);
}

}  // namespace KeldSea
