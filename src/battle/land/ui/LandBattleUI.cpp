#include "battle/land/ui/LandBattleUI.h"

#include "battle/land/LandBattleMain.h"
#include "battle/land/ui/LandBattleEditorPanel.h"
#include "battle/land/ui/LandBattlePanel.h"
#include "battle/land/ui/LandBattleStartPanel.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/state/TheGame.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

LandBattleUI::LandBattleUI() = default;

void LandBattleUI::InitUI(LandBattleMain* host, Words leftName, Words leftIcon, Words rightName,
                          const PairDataInt& leftMorale, const PairDataInt& rightMorale, Words leftPow,
                          Words rightPow) {
  Host = host;
  battleStartPanel = LandBattleStartPanel::CreateMe(UIRoot.Get());
  battleStartPanel->RegisterBtnCallback("OnCheck", {this, &LandBattleUI::OnCheck});
  battleStartPanel->RegisterBtnCallback("OnStart", {this, &LandBattleUI::OnStart});
  battleStartPanel->RegisterBtnCallback("OnEditor", {this, &LandBattleUI::OnEditor});
  battleStartPanel->SetUnviewable();
  battlePanel = LandBattlePanel::CreateMe(host, UIRoot.Get(), leftIcon, {leftName, leftPow, leftMorale},
                                          {rightName, rightPow, rightMorale});
  battlePanel->SetBattleNpcs(LandBattleMain::BattleRect, host->GetAllArmyList());
}

void LandBattleUI::RefreshUI(const Army& leftArmy, const Army& rightArmy) {
  if (battlePanel) battlePanel->RefreshUI(leftArmy, rightArmy);
}

void LandBattleUI::OnBattleEnd() {
  battlePanel->OnBattleEnd();
}

void LandBattleUI::ShowHint(Words info) {
  if (battlePanel) battlePanel->ShowHint(info);
}

void LandBattleUI::Kill() {
  BtnCallbackDic.Forget();  // they hold the battle, which holds this
  EditorEndCb = {};
  battlePanel = nullptr;
  battleStartPanel = nullptr;
  UIRoot->Destroy();
  KeldSceneUIBase::Kill();
}

// --- Before the start

void LandBattleUI::SetBtnEnable(bool bo) {
  battleStartPanel->SetBtnEnable(bo);
}

void LandBattleUI::CameraStartMove() {
  battleStartPanel->DoFadeOut();
}

void LandBattleUI::CameraEndMove() {
  battleStartPanel->DoFadeIn();
}

void LandBattleUI::FocusOnLeftUI() {
  battleStartPanel->SetFocusOnLeft();
  CameraEndMove();
}

void LandBattleUI::FocusOnRightUI() {
  battleStartPanel->SetFocusOnRight();
  CameraEndMove();
}

Object* LandBattleUI::GetStartPos() const {
  return battleStartPanel->GetStartPos();
}

void LandBattleUI::OnCheck() {
  BtnCallbackDic.Run("OnCheck");
}

void LandBattleUI::OnStart() {
  BtnCallbackDic.Run("OnStart");
  battleStartPanel->object()->SetActive(false);
  battlePanel->OnBattleStart();
}

void LandBattleUI::OnEditor() {
  auto* editor = KeldUIManager::CreatePanel<LandBattleEditorPanel>(UIRoot.Get());
  if (!editor) return;
  editorPanel = editor;
  editor->InitData(MyFleet().LandTeam->BattleTeams);
  editor->EditorEndCb = {this, &LandBattleUI::OnEditorEnd};
}

void LandBattleUI::OnEditorEnd() {
  if (!editorPanel) return;
  EditorEndCb(editorPanel->BattleTeams);
  editorPanel->Kill();
}

}  // namespace KeldSea
