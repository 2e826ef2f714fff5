#include "ui/task/KeldSideStoryWidget.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/task/KeldSideTaskObj.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/task/SideStoryInfoPanel.h"

namespace KeldSea {

static const MadeFrom<KeldSideStoryWidget> madeKeldSideStoryWidget{KeldSideStoryWidget::ResPath};

KeldSideStoryWidget* KeldSideStoryWidget::CreatMe(Object* parent, const Shared<KeldSideTaskObj>& task) {
  auto* widget = StagioUtils::CreateObjBinding<KeldSideStoryWidget>(ResPath, parent);
  widget->TaskObj = task;
  widget->btn_Click->OnClick({widget, &KeldSideStoryWidget::OnClick});
  widget->RefreshInfo();
  return widget;
}

void KeldSideStoryWidget::RefreshInfo() {
  auto& row = SideStoryInfoPanel::RowOf(*TaskObj);
  txt_Title->SetText(row.Str("title"));
  txt_Info->SetText(row.Str("atarget"));
  img_Icon->SetSprite(Icons::Task + row.Str("icon"));
  txt_Count->SetText(TaskObj->Counter ? TaskObj->Counter->ToString() : "");
  go_Complete->SetActive(false);
  go_Uncomplete->SetActive(true);
  SetNewTask(false);
}

void KeldSideStoryWidget::OnClick() {
  if (auto* panel = KeldUIManager::CreatePanel<SideStoryInfoPanel>()) panel->ShowTask(TaskObj);
  TaskObj->SetTaskRead();
  SetNewTask(false);
}

}  // namespace KeldSea
