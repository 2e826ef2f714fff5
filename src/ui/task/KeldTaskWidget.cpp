/*
 * Runs the button of the main task and the life of the panel it opens. ShowTaskUI creates the
 * panel and marks the task as read; the panel's exit leads to OnTaskExit, which starts the closing
 * clip, and that clip's end leads to OnExitEnd_, which kills the panel. The caller's cb is handed
 * along these steps and runs last.
 */
#include "ui/task/KeldTaskWidget.h"

#include "core/views/StagioUtils.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/task/KeldMainTaskPanel.h"

namespace KeldSea {

static const MadeFrom<KeldTaskWidget> madeKeldTaskWidget{KeldTaskWidget::ResPath,
                                                         {"UI_Cat_Up", "UI_Cat_Down"}};

KeldTaskWidget* KeldTaskWidget::CreatMe(Object* parent, SimpleCallback begin, SimpleCallback exit) {
  auto* button = StagioUtils::CreateObjBinding<KeldTaskWidget>(ResPath, parent);
  button->BeginCallback = std::move(begin);
  button->ExitCallback = std::move(exit);
  return button;
}

void KeldTaskWidget::Init() {
  btn_Widget->OnClick({this, [this] { ShowTaskUI({}); }});
  OnStateChange();
  object()->SetActive(NewFTUEMgr::me->CheckUIOpenState(UIOpenState::MainTaskOpen));
}

void KeldTaskWidget::OnStateChange() {
  Flash->SetActive(KeldTaskMgr::me->MainTaskState != KeldTaskState::Read);
}

void KeldTaskWidget::ShowTaskUI(SimpleCallback cb) {
  BeginCallback();
  MainTaskpanel = KeldUIManager::CreatePanel<KeldMainTaskPanel>();
  if (!MainTaskpanel) return;
  MainTaskpanel->ExitCallback = {this, &KeldTaskWidget::OnTaskExit, cb};
  Raise_("UI_Cat_Up");
  KeldTaskMgr::me->SetMainTaskRead();
}

void KeldTaskWidget::OnTaskExit(SimpleCallback cb) {
  Flash->SetActive(false);
  MainTaskpanel->PlayClose({this, &KeldTaskWidget::OnExitEnd_, cb});
  ExitCallback();
  Anim->Play("UI_Cat_Down");
}

void KeldTaskWidget::OnExitEnd_(SimpleCallback cb) {
  Lower_();
  MainTaskpanel->Kill();
  // OnTaskExit put the flash out; the state is asked again, as it may have changed while the panel
  // was open.
  OnStateChange();
  cb();
}

void KeldTaskWidget::SetRewardCallback(SimpleCallback cb) {
  // Stored in the panel, not the button, so ShowTaskUI must have made one first.
  MainTaskpanel->RewardCallback = std::move(cb);
}

void KeldTaskWidget::OpenUIState() {
  object()->SetActive(true);
  NewFTUEMgr::me->OpenUIState(UIOpenState::MainTaskOpen);
}

}  // namespace KeldSea
