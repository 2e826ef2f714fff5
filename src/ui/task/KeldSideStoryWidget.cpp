#include "ui/task/KeldSideStoryWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/task/KeldSideTaskObj.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/task/SideStoryInfoPanel.h"

namespace KeldSea {

static const char* const ResPath = "Prefab/KeldSeaMod/UI/Task/FameTask/SideTaskItem";
static const MadeFrom<KeldSideStoryWidget> made{ResPath};
static const char* const Icons = "Sprite/KeldSea/UI/Icon/Icon_TaskCommon/";

KeldSideStoryWidget* KeldSideStoryWidget::CreatMe(Object* parent,
                                                  const std::shared_ptr<KeldSideTaskObj>& task) {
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
  img_Icon->SetSprite(Icons + row.Str("icon"));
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
