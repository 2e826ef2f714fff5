// From the last shot to the way out of the battle.
#include "core/GameMain.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/ui/BattleEndingPanel.h"
#include "firstmode/battle/ui/BattleUI.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"

void BattleUI::OpenResult_(bool won, SimpleCallback confirm) {
  Global::Main->soundMgr->StopMusic();
  Global::Main->soundMgr->PlaySound(won ? SoundKey::BattleWin : SoundKey::BattleLoss, true);
  endingUI = UIManager::CreatePanel<BattleEndingPanel>(RootUIObj.Get());
  endingUI->ConfirmCallback = std::move(confirm);
}

void BattleUI::ShowBattleWin(const Mats& drops, SimpleCallback onSucceed) {
  Drops = drops;
  OpenResult_(true, {this, &BattleUI::WinConfirm, std::move(onSucceed)});
  endingUI->PlunderCb = {this, &BattleUI::Plunder};
  endingUI->ShowWin(Drops);
  EnemyTalk_("winmes");
}

void BattleUI::Plunder() {
  for (auto& [id, count] : Drops) count *= 3;
  MyFleetData().Plunder();
  endingUI->ShowMats(Drops);
}

void BattleUI::WinConfirm(SimpleCallback onSucceed) {
  GameUtils::GetMaterials(Drops, false);
  Global::Main->GameEvent->ExitBattleWin(battle_.EnemyType, battle_.FleetId, std::move(onSucceed));
}

void BattleUI::ShowBattleLoss(int StaLoss, int SailorLoss, SimpleCallback onFailed) {
  OpenResult_(false, {this, [this, onFailed] {
                        Global::Main->GameEvent->ExitBattleLoss(battle_.EnemyType, battle_.FleetId, onFailed);
                      }});
  endingUI->ShowLoss(StaLoss, SailorLoss);
  InitLossTalk();
}

void BattleUI::InitLossTalk() {
  const Row& enemy = battle_.EnemyRow();
  auto lines = GameUtils::GetTalks(LossTalk);
  lines.at(1) = lines.at(1).ChangeNameIcon(enemy.Str("captain"), enemy.Str("captainname"));
  QuestDialog::CreateMe(lines, true, {});
}

void BattleUI::InitTaskWinTalk_() {
  EnemyTalk_("winmes", [onExit = battle_.OnSucceed] { Global::Main->GameEvent->ExitBattle(onExit); });
}
