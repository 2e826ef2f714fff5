#include "firstmode/battle/BattleMods.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/records/DropManager.h"
#include "firstmode/battle/ui/BattleUI.h"
#include "firstmode/records/WorldData.h"

Shared<BattleModBase> BattleModBase::Of(BattleMod mod) {
  if (mod == BattleMod::FleetBattle) return std::make_shared<FleetBattleMod>();
  if (mod == BattleMod::MonsterBattle) return std::make_shared<MonsterBattleMod>();
  return std::make_shared<TaskDemoBattleMod>();
}

BattleOverState BattleModBase::CheckBattleOver(const BattleMain& battle) const {
  if ((HasTimeLimit_() && battle.BattleTimer <= 0) || !battle.myShip->IsAlive) return BattleOverState::Loss;
  bool goesOn = battle.monster
                    ? battle.monster->IsAlive
                    : std::ranges::any_of(battle.EnemyShipList, [](auto& ship) { return ship->IsAlive; });
  return goesOn ? BattleOverState::Continue : BattleOverState::Win;
}

void BattleModBase::ModEnd(BattleMain& battle, BattleOverState OverSate) const {
  if (OverSate == BattleOverState::Continue) return;
  bool won = OverSate == BattleOverState::Win;
  tLog::Log(won ? "战斗胜利" : "战斗失败");
  won ? BattleWinOver_(battle) : BattleLossOver_(battle);
}

void BattleModBase::BattleWinOver_(BattleMain& battle) const {
  auto loot = DropManager::GetFleetDrop(battle.FleetId, battle.EnemyType);
  battle.FleetAcount_();
  battle.battleUI->ShowBattleWin(loot, battle.OnSucceed);
}

void BattleModBase::BattleLossOver_(BattleMain&) const {
  Global::Main->GameOver();
}

void FleetBattleMod::BattleLossOver_(BattleMain& battle) const {
  if (battle.EnemyType == GameConfig::Taskfleet || battle.EnemyType == GameConfig::Monster ||
      battle.FleetId == GameConfig::JusticeFleetId)
    return BattleModBase::BattleLossOver_(battle);

  const FleetData& fleet = MyFleetData();
  const int sta = fleet.CurSta, sailors = fleet.CurSailorNum;
  battle.FleetAcount_();
  auto flagship = fleet.GetFlagShipData();
  if (flagship->CurSta <= 0 || flagship->CurSailorNum <= 0) return BattleModBase::BattleLossOver_(battle);
  battle.battleUI->ShowBattleLoss(sta - fleet.CurSta, sailors - fleet.CurSailorNum, battle.OnFailed);
}

void TaskDemoBattleMod::BattleWinOver_(BattleMain& battle) const {
  battle.battleUI->InitTaskWinTalk_();
}

void TaskDemoBattleMod::BattleLossOver_(BattleMain& battle) const {
  tLog::LogError("剧情战斗失败。。。");
  BattleModBase::BattleLossOver_(battle);
}
