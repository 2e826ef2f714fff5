#include "ui/task/HudTaskButton.h"

#include "game/task/NewFTUEMgr.h"
#include "ui/framework/UIOrderLayer.h"
#include "ui/task/TaskPanel.h"

namespace KeldSea {

void HudTaskButton::Raise_(const char* clip) {
  canvas->SetOrder(static_cast<int>(UIOrderLayer::UpWindow) + 1);
  canvas->SetTouchable(false);
  Flash->SetActive(true);
  Anim->Play(clip);
}

void HudTaskButton::Lower_() {
  canvas->SetOrder(static_cast<int>(UIOrderLayer::WindowFrame));
  canvas->SetTouchable(true);
}

void HudAchieveButton::Init() {
  btn_Widget->OnClick({this, &HudAchieveButton::OnOpen});
  UpdateTips();
  object()->SetActive(NewFTUEMgr::me->CheckUIOpenState(UIOpenState::AchieveOpen));
}

void HudAchieveButton::OnOpen() {
  BeginCallback();
  FameTaskPanel = OpenPanel_();
  if (FameTaskPanel) Raise_("AchieveBtn_Up");
}

void HudAchieveButton::OnExit() {
  Flash->SetActive(false);
  FameTaskPanel->PlayClose({this, &HudAchieveButton::OnExitEnd_});
  Anim->Play("AchieveBtn_Down");
}

void HudAchieveButton::OnExitEnd_() {
  ExitCallback();
  Lower_();
  FameTaskPanel->Kill();
  UpdateTips();
}

void HudAchieveButton::OpenUIState() {
  NewFTUEMgr::me->OpenUIState(UIOpenState::AchieveOpen);
  object()->SetActive(true);
}

}  // namespace KeldSea
