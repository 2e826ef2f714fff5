/*
 * Shows the end of a side story: ShowStoryComplete creates the panel, and Init writes the name,
 * adds the rewards and binds the button that kills the panel and then calls back.
 */
#include "ui/task/SideStoryCompletePanel.h"

#include "config/KeldConfig.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldRewardItem.h"

namespace KeldSea {

static const MadeFrom<SideStoryCompletePanel> madeSideStoryCompletePanel{
    "Prefab/KeldSeaMod/UI/Task/SideStoryComplete"};

bool TaskScreens::ShowStoryComplete(const std::string& taskId, SimpleCallback closed) {
  auto* panel = KeldUIManager::CreatePanel<SideStoryCompletePanel>();
  // Without a panel closed is dropped, and false tells the caller so.
  if (panel) panel->Init(taskId, closed);
  return panel != nullptr;
}

void SideStoryCompletePanel::Init(const std::string& taskId, SimpleCallback closeCb) {
  SetSortingOrder(UIOrderLayer::Top);
  TaskId = taskId;
  CloseCallback = std::move(closeCb);
  txt_Name->SetText(KeldConfig::KXSideTaskCfg[taskId].Str("subtitle"));
  // Items are added and none removed, so a second Init on the same panel would show the rewards
  // twice.
  for (auto& [id, count] : KeldTaskMgr::me->GetSideTaskItemRewards(taskId))
    KeldRewardItem::CreatMe(rewards_.Get(), id, count);
  btn_Close->OnClick({this, [this] {
                        Kill();
                        CloseCallback();
                      }});
}

}  // namespace KeldSea
