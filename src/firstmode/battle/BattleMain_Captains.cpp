// Where captains stop the battle: the line before a skill, and the duel.
#include "config/GameConfig.h"
#include "engine/base/Random.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/battle/skills/CapSkillBase.h"
#include "firstmode/battle/ui/BattleUI.h"
#include "firstmode/battle/ui/OneOnOnePanel.h"
#include "firstmode/records/SailorData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"

void BattleMain::SpeakCapSkill(CapSkillBase& skill) {
  NpcTalkStruct line;
  if (auto captain = skill.Host.GetCapData())
    line = GameUtils::SimpleTalk(captain->cfg.name, captain->cfg.icon, skill.talk, "1");
  else
    line = GameUtils::SimpleTalk(opFleetData->Cap.name, opFleetData->Cap.icon, skill.talk, "2");

  auto speaking = [this](bool on) {
    SetCapSkillOn(on);
    SetBattlePause(BattlePauser::Talk, on);
    Time::SetScale(Time::Hold, on ? 0 : 1);
  };
  speaking(true);
  QuestDialog::CreateMe(QuestDialog::Talks{line}, true, {this, [speaking, &skill] {
                                                           speaking(false);
                                                           skill.StartSkill();
                                                         }});
}

void BattleMain::StartOneOnOne(BattleShip& oneOnOneShip, const Shared<SailorData>& myCap) {
  if (CapSkillIsOn || IsOver()) return;
  OneOnOneShip = &oneOnOneShip;
  HasOneOnOne = true;
  SetBattlePause(BattlePauser::Duel, true);
  const NpcCap& enemy = opFleetData->Cap;
  QuestDialog::Talks lines{
      GameUtils::SimpleTalk(enemy.name, enemy.icon,
                            Random::Game().OneOf(GameConfig::NpcChatCfg.Get(EnemyOneOnOneTalk)), "1"),
      GameUtils::SimpleTalk(myCap->cfg.name, myCap->cfg.icon, GameConfig::NpcChatCfg.Get(OneOnOneTalk).at(0),
                            "2")};
  OneOnOneDialog =
      QuestDialog::CreateChoice(lines, "取消", "确定", {this, &BattleMain::AnswerOneOnOne_, myCap, false},
                                {this, &BattleMain::AnswerOneOnOne_, myCap, true});
}

void BattleMain::AnswerOneOnOne_(Shared<SailorData> myCap, bool accepts) {
  OneOnOneDialog->KillSelf();
  if (!accepts) return SetBattlePause(BattlePauser::Duel, false);
  battleUI->SetBattleWidgetsVisible(false);
  OneOnOneMain = UIManager::CreatePanel<OneOnOnePanel>(battleUI->RootUIObj.Get());
  OneOnOneMain->Init_(*myCap, opFleetData->Cap, {this, &BattleMain::EndOneOnOne});
}

void BattleMain::EndOneOnOne(int rs) {
  SetBattlePause(BattlePauser::Duel, false);
  OneOnOneMain->Kill();
  battleUI->SetBattleWidgetsVisible(true);
  if (rs == -1) GameUtils::KillBattleNpc(*OneOnOneShip);
  if (rs == 1) GameUtils::KillBattleNpc(*enemyFlagShip);
}
