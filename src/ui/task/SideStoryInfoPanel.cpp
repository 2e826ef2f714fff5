/*
 * Shows the texts of one side story: Init sets up the layer and the button, and ShowTask fills in
 * the row that RowOf picks.
 */
#include "ui/task/SideStoryInfoPanel.h"

#include "config/KeldConfig.h"
#include "game/task/KeldSideTaskObj.h"

namespace KeldSea {

static const MadeFrom<SideStoryInfoPanel> madeSideStoryInfoPanel{"Prefab/KeldSeaMod/UI/Task/SideStoryInfo"};

const Row& SideStoryInfoPanel::RowOf(const KeldSideTaskObj& task) {
  std::string before = task.GetPreTask();
  // "0" stands for no task before: then the task's own row is used, while "12" would lead to row
  // "12".
  return KeldConfig::KXSideTaskCfg[before == "0" ? task.Id : before];
}

void SideStoryInfoPanel::Init() {
  SetSortingOrder(UIOrderLayer::Top);
  btn_Confrim->OnClick({this, [this] { Kill(); }});
}

void SideStoryInfoPanel::ShowTask(const Shared<KeldSideTaskObj>& task) {
  TaskObj = task;
  auto& row = RowOf(*task);
  txt_Title->SetText(row.Str("title"));
  txt_SubTitle->SetText(row.Str("subtitle"));
  txt_Info->SetText(row.Str("message"));
  txt_Target->SetText(row.Str("atarget"));
}

}  // namespace KeldSea
