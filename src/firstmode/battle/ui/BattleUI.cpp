#include "firstmode/battle/ui/BattleUI.h"

#include "battle/sea/ui/BattleHintWidget.h"
#include "config/GameConfig.h"
#include "core/values/Utils.h"
#include "core/views/SfxManager.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/battle/ui/BattleBars.h"
#include "firstmode/battle/ui/BattleMap.h"
#include "firstmode/battle/ui/BattlePanels.h"
#include "firstmode/battle/ui/OneOnOnePanel.h"
#include "firstmode/battle/ui/SkillIcon.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"

BattleUI::BattleUI(BattleMain& battle) : RootUIObj(Object::Make("BattleUI")), battle_(battle) {
  battleMap = UIManager::CreatePanel<BattleMap>(RootUIObj.Get());
  battleMap->Init(BattleMain::BattleRect, battle.AllBattleNpc());
  InitHeadUI_();
  InitDownUI_();
  auto* battleOpening = UIManager::CreatePanel<BattleOpening>(RootUIObj.Get());
  battleOpening->Init_(battle.EnemyType, {this, &BattleUI::InitOpenTalk_});
  SfxManager::ShowBattleWidgets = {this, &BattleUI::SetBattleWidgetsVisible};
}

void BattleUI::OnDestory() {
  SfxManager::ShowBattleWidgets = {};
}

void BattleUI::InitHeadUI_() {
  head_ = UIManager::CreatePanel<BattleHead>(RootUIObj.Get());
  head_->SetSortingOrder(50);
  countDown = CountDown::CreatMe(BattleMain::TimeLength, head_->CountDownBarPos.Get());
  head_->HelpBtn->OnClick({this, &BattleUI::ShowHelpPanel});
  head_->Left.Setup(battle_.UsName, battle_.Opponents(ShipFaction::Enemy));
  head_->Right.Setup(battle_.EnemyName, battle_.Opponents(ShipFaction::MyShip));
  RefreshData();
}

void BattleUI::InitDownUI_() {
  down_ = UIManager::CreatePanel<BattleDown>(RootUIObj.Get());
  down_->BattleTimeScaleBtn->OnClick({this, &BattleUI::OnBattleTimeScale});
  down_->ModSwitchBtn->OnClick({this, &BattleUI::OnSwitchAIMod});
  down_->SetHelm({this, &BattleUI::OnTurnLeft}, {this, &BattleUI::OnTurnRight},
                 {this, &BattleUI::OnResetDegree});
  SteerLimit = std::clamp(battle_.myShip->myData->ste, 1.0f, static_cast<float>(GameConfig::TurnLimit));
  RefreshSwitches_();
  OnResetDegree();

  auto& skills = battle_.myShip->CapSkillList;
  tLog::Log(CountOf(skills), "skillCount");
  float place = 0;
  for (auto& skill : skills) SkillIcon::CreateMe(skill, down_->SkillSpot.Get(), SkillIcon::OffsetY * place++);
}

void BattleUI::InitOpenTalk_() {
  tLog::Log(battle_.EnemyRow().Str("atkmes"), "战前对话");
  battle_.SetBattlePause(BattlePauser::Talk, true);
  EnemyTalk_("atkmes", {this, [this] { battle_.SetBattlePause(BattlePauser::Talk, false); }});
}

void BattleUI::EnemyTalk_(const char* column, SimpleCallback end) const {
  const std::string& id = battle_.EnemyRow().Str(column);
  QuestDialog::CreateMe(battle_.IsTaskBattle() ? GameUtils::GetTaskTalks(id) : GameUtils::GetTalks(id), true,
                        std::move(end));
}

void BattleUI::Update() {
  battleMap->UpdateMap();
  countDown->ShowTime(battle_.BattleTimer);
}

void BattleUI::RefreshData() {
  head_->Left.Refresh();
  head_->Right.Refresh();
}

void BattleUI::ShowBattleHint(const std::string& Info, const std::string& why) {
  BattleHintWidget::CreatMe(down_->HintSpot.Get(), Info, why);
}

void BattleUI::ShowHelpPanel() {
  tLog::Log("点击帮助按钮");
  auto* help = battle_.IsOver() ? nullptr : UIManager::CreatePanel<BattleHelpPanel>(RootUIObj.Get());
  if (!help) return;
  battle_.SetBattlePause(BattlePauser::Help, true);
  help->Init({this, [this] { battle_.SetBattlePause(BattlePauser::Help, false); }});
}

void BattleUI::SetBattleWidgetsVisible(bool show) {
  show = show && !battle_.OneOnOneMain && !battle_.IsOver();
  SetDownPartVisible(show);
  SetBattleMapVisible(show);
  countDown->object()->SetActive(show);
  head_->HelpBtn->object()->SetActive(show);
}

void BattleUI::SetDownPartVisible(bool show) {
  down_->object()->SetActive(show);
}

void BattleUI::SetBattleMapVisible(bool show) {
  battleMap->object()->SetActive(show);
}

// --- The helm and the switches

void BattleUI::SetDegree_(float degree) {
  SailDegree = degree;
  down_->RefreshDegree(degree, Utils::GetAnim8DirTag(battle_.myShip->SailDir));
}

void BattleUI::OnBattleTimeScale() {
  battle_.SwitchTimer();
  RefreshSwitches_();
}

void BattleUI::OnSwitchAIMod() {
  battle_.SwitchAI();
  RefreshSwitches_();
  OnResetDegree();
}

void BattleUI::RefreshSwitches_() {
  bool manual = battle_.AIOn == BattleMain::Manual;
  down_->BattleTimeScaleBtn->SetLabel(battle_.BattleTimerSpeed == 1 ? "x1" : "x2");
  down_->ModSwitchBtn->SetLabel(manual ? "手动" : "自动");
  down_->OpArea->SetActive(manual);
}
