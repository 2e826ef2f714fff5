/*
 * Makes the side story button and supplies what is its own: when there is news, and which panel it
 * opens. Both rest on the state in KeldTaskMgr, which opening the list sets back to Normal. The
 * panel's exit is wired to the button's inherited OnExit.
 */
#include "ui/task/KeldSideTaskWidget.h"

#include "core/views/StagioUtils.h"
#include "game/task/KeldTaskMgr.h"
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

bool KeldSideTaskWidget::HasNews_() const {
  return KeldTaskMgr::me->MgrStete != TaskMgrState::Normal;
}

TaskPanel* KeldSideTaskWidget::OpenPanel_() {
  auto* panel = KeldUIManager::CreatePanel<KeldSideTaskPanel>();
  // Without a panel the state stays as it is, so the news is not lost.
  if (!panel) return nullptr;
  panel->ExitCb = {this, &KeldSideTaskWidget::OnExit};
  KeldTaskMgr::me->ChangeCurState(TaskMgrState::Normal);
  return panel;
}

}  // namespace KeldSea
