#include "battle/land/LandBattleMain.h"
#include "battle/land/LandDmgData.h"
#include "core/tLog.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const LandArmy& RunningArmy(bool isLeft) {
  static const LandArmy nobody;
  if (auto* battle = LandBattleMain::me.Get()) return battle->GetArmyList(isLeft);
  tLog::LogError("陆地战未初始化");
  return nobody;
}

const LandArmy& KeldGameUtils::GetLandBattleFactionList(NpcFaction faction) {
  return RunningArmy(faction == NpcFaction::Friend);
}
const LandArmy& KeldGameUtils::GetLandBattleOppositeList(NpcFaction faction) {
  return RunningArmy(faction == NpcFaction::Enemy);
}

}  // namespace KeldSea
