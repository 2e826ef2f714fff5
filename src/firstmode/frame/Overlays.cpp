#include "firstmode/frame/Overlays.h"

#include "core/Hooks.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<GameOverPanel> madeGameOverPanel{"Prefab/UI/Panel/GameoverUI"};
static const MadeFrom<IndoorTitlePanel> madeIndoorTitlePanel{IndoorTitlePanel::ResPath};

void Hooks::ShowGameOver(SimpleCallback exit) {
  if (auto* panel = UIManager::CreatePanel<GameOverPanel>()) panel->Init_(std::move(exit));
}

void GameOverPanel::Init_(SimpleCallback onExit) {
  OnExitCb = std::move(onExit);
  SetSortingOrder(100);
  btn_Close->SetClick({this, &GameOverPanel::OnExit});
}

void GameOverPanel::OnExit() {
  Kill();
  OnExitCb();
}

void IndoorTitlePanel::Init(const std::string& titleStr, SimpleCallback exitCallback) {
  Title->SetText(titleStr);
  exit_cb = std::move(exitCallback);
  exitWidget =
      ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), {this, &IndoorTitlePanel::OnExit});
}

void IndoorTitlePanel::OnExit() {
  exit_cb();
  KillSelf();
  exitWidget->KillSelf();
}
