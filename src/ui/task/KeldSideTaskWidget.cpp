#include "ui/task/KeldSideTaskWidget.h"

#include "core/views/StagioUtils.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/task/KeldSideTaskPanel.h"

namespace KeldSea {

static const MadeFrom<KeldSideTaskWidget> madeKeldSideTaskWidget{KeldSideTaskWidget::ResPath,
                                                                 {"AchieveBtn_Up", "AchieveBtn_Down"}};

KeldSideTaskWidget* KeldSideTaskWidget::CreatMe(Object* parent, SimpleCallback begin, SimpleCallback exit) {
  auto* button = StagioUtils::CreateObjBinding<KeldSideTaskWidget>(ResPath, parent);
  button->BeginCallback = std::move(begin);
  button->ExitCallback = std::move(exit);
  return button;
}

void KeldSideTaskWidget::Init() {
  btn_Widget->OnClick({this, &KeldSideTaskWidget::OnOpen});
  UpdateTips();
  object()->SetActive(NewFTUEMgr::me->CheckUIOpenState(UIOpenState::AchieveOpen));
}

void KeldSideTaskWidget::UpdateTips() {
  Flash->SetActive(KeldTaskMgr::me->MgrStete != TaskMgrState::Normal);
}

void KeldSideTaskWidget::OnOpen() {
  BeginCallback();
  FameTaskPanel = KeldUIManager::CreatePanel<KeldSideTaskPanel>();
  if (!FameTaskPanel) return;
  FameTaskPanel->ExitCb = {this, &KeldSideTaskWidget::OnExit};
  KeldTaskMgr::me->ChangeCurState(TaskMgrState::Normal);
  Raise_("AchieveBtn_Up");
}

void KeldSideTaskWidget::OnExit() {
  Flash->SetActive(false);
  FameTaskPanel->PlayClose({this, &KeldSideTaskWidget::OnExitEnd_});
  Anim->Play("AchieveBtn_Down");
}

void KeldSideTaskWidget::OnExitEnd_() {
  ExitCallback();
  Lower_();
  FameTaskPanel->Kill();
  UpdateTips();
}

void KeldSideTaskWidget::OpenUIState() {
  NewFTUEMgr::me->OpenUIState(UIOpenState::AchieveOpen);
  object()->SetActive(true);
}

}  // namespace KeldSea
