/*
 * Shows the notice that a side story has begun: ShowStoryAccepted creates the panel, and Init
 * fills it from the task's config row and binds the closing.
 */
#include "ui/task/SideStoryAcceptPanel.h"

#include "config/KeldConfig.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<SideStoryAcceptPanel> madeSideStoryAcceptPanel{
    "Prefab/KeldSeaMod/UI/Task/SideStoryAccept"};

bool TaskScreens::ShowStoryAccepted(const std::string& taskId, SimpleCallback closed) {
  auto* panel = KeldUIManager::CreatePanel<SideStoryAcceptPanel>();
  // closed runs only from the panel's button; on false it is never called, and the caller must go
  // on by itself.
  if (panel) panel->Init(taskId, closed);
  return panel != nullptr;
}

void SideStoryAcceptPanel::Init(const std::string& taskId, SimpleCallback closeCb) {
  SetSortingOrder(UIOrderLayer::Top);
  CloseCallback = std::move(closeCb);
  auto& row = KeldConfig::KXSideTaskCfg[taskId];
  txt_Name->SetText(row.Str("subtitle"));
  txt_Info->SetText(row.Str("message"));
  btn_Close->OnClick({this, [this] {
                        Kill();
                        CloseCallback();
                      }});
}

}  // namespace KeldSea
