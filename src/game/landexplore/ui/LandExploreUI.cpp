#include "game/landexplore/ui/LandExploreUI.h"

#include "game/landexplore/LandExploreData.h"
#include "game/landexplore/scene/LandExploreMain.h"
#include "game/landexplore/ui/LandBackPackPanel.h"
#include "game/landexplore/ui/LandExplorePanel.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static void TellExploration(void (LandExploreMain::*order)()) {
  if (LandExploreMain* main = LandExploreMain::Me()) (main->*order)();
}

static void ShowBackPack() {
  auto* bag = KeldUIManager::CreatePanel<LandBackPackPanel>();
  if (!bag) return;
  TellExploration(&LandExploreMain::ExplorePause);
  bag->Init([] { TellExploration(&LandExploreMain::ExploreContinue); });
}

LandExploreUI::LandExploreUI(const LandExploreData& exploreData, Shared<LandExploreTeamData> teamData)
    : ExplorePanel(KeldUIManager::CreatePanel<LandExplorePanel>(UIRoot.Get())) {
  ExplorePanel->Init(std::move(teamData));
  ExplorePanel->ShowTitle(exploreData.ExploreCfg);
  ExplorePanel->ShowDots(exploreData);
  ExplorePanel->SetGiveUpCb({this, &LandExploreUI::OnExitExplore});
  ExplorePanel->SetGoStepCb([] { TellExploration(&LandExploreMain::GoStep); });
  ExplorePanel->SetBackPackCb([] { ShowBackPack(); });
  RefreshUI();
  RefreshProcess(exploreData.Process);
}

void LandExploreUI::Kill() {
  if (ExplorePanel) ExplorePanel->Kill();
  UIRoot->Destroy();
  KeldSceneUIBase::Kill();
}

Object* LandExploreUI::GetViewSpot() const {
  return ExplorePanel->GetViewSpot();
}

void LandExploreUI::RefreshUI() {
  ExplorePanel->RefreshShow();
}

void LandExploreUI::RefreshProcess(int index) {
  ExplorePanel->ShowProcess(index);
}

void LandExploreUI::PlayProcess(int index, float seconds, SimpleCallback cb) {
  ExplorePanel->PlayProcess(index, seconds, std::move(cb));
}

void LandExploreUI::SetUIActive(bool active) {
  ExplorePanel->SetBtnActive(active);
}

void LandExploreUI::OnExitExplore() {
  KeldUIManager::MessageBoxChoice("是否放弃探索？", {this, &LandExploreUI::ExitExploreConfirm});
}

// The land stays in view until the next scene covers it.
void LandExploreUI::ExitExploreConfirm() {
  SetUIActive(false);
  TellExploration(&LandExploreMain::ExitExplore);
}

}  // namespace KeldSea
