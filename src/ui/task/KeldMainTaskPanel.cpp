#include "ui/task/KeldMainTaskPanel.h"

#include <utility>

#include "config/KeldConfig.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/widgets/KeldRewardItem.h"

namespace KeldSea {

static const MadeFrom<KeldMainTaskPanel> madeKeldMainTaskPanel{"Prefab/KeldSeaMod/UI/Task/MainStoryPanel",
                                                               {"TaskPop", "TaskClose"}};

void KeldMainTaskPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Close->OnClick({this, &KeldMainTaskPanel::OnExit});
  RefreshInfo();
  PlayShow();
}

void KeldMainTaskPanel::RefreshInfo() {
  curTaskId = KeldTaskMgr::me->GetCurMainTaskId();
  auto& row = KeldConfig::KXMainTaskCfg[curTaskId];
  txt_Title->SetText(row.Str("title"));
  txt_Discus->SetText(row.Str("discus"));
  txt_Target->SetText(row.Str("target"));
  for (auto& item : RewardLs) item->KillSelf();
  RewardLs.clear();
}

void KeldMainTaskPanel::OnExit() {
  if (std::exchange(isAnim, true)) return;
  ExitCallback();
}

}  // namespace KeldSea
