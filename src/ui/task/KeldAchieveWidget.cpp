#include "ui/task/KeldAchieveWidget.h"

#include "core/views/StagioUtils.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/task/KeldFameTaskPanel.h"

namespace KeldSea {

static const MadeFrom<KeldAchieveWidget> madeKeldAchieveWidget{KeldAchieveWidget::ResPath,
                                                               {"AchieveBtn_Up", "AchieveBtn_Down"}};

KeldAchieveWidget* KeldAchieveWidget::CreatMe(Object* parent, SimpleCallback begin, SimpleCallback exit) {
  auto* button = StagioUtils::CreateObjBinding<KeldAchieveWidget>(ResPath, parent);
  button->BeginCallback = std::move(begin);
  button->ExitCallback = std::move(exit);
  return button;
}

void KeldAchieveWidget::Init() {
  btn_Widget->OnClick({this, &KeldAchieveWidget::OnOpen});
  UpdateTips();
  object()->SetActive(NewFTUEMgr::me->CheckUIOpenState(UIOpenState::AchieveOpen));
}

void KeldAchieveWidget::UpdateTips() {
  Flash->SetActive(KeldPlayerAchieveData::me->CurTaskState != KeldTaskState::Read);
}

void KeldAchieveWidget::OnOpen() {
  BeginCallback();
  FameTaskPanel = KeldUIManager::CreatePanel<KeldFameTaskPanel>();
  if (!FameTaskPanel) return;
  FameTaskPanel->ExitCb = {this, &KeldAchieveWidget::OnExit};
  KeldPlayerAchieveData::me->ChangeCurTaskState(KeldTaskState::Read);
  Raise_("AchieveBtn_Up");
}

void KeldAchieveWidget::OnExit() {
  Flash->SetActive(false);
  FameTaskPanel->PlayClose({this, &KeldAchieveWidget::OnExitEnd_});
  Anim->Play("AchieveBtn_Down");
}

void KeldAchieveWidget::OnExitEnd_() {
  ExitCallback();
  Lower_();
  FameTaskPanel->Kill();
  UpdateTips();
}

void KeldAchieveWidget::OpenUIState() {
  NewFTUEMgr::me->OpenUIState(UIOpenState::AchieveOpen);
  object()->SetActive(true);
}

}  // namespace KeldSea
