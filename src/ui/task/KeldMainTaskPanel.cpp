#include "ui/task/KeldMainTaskPanel.h"

#include <algorithm>
#include <utility>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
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

static int ChapterOf(const std::string& task) {
  static const std::string firstTasks[] = {"20014", "20026", "20037", "20049",
                                           "20061", "20073", "20085", "20097"};
  return 1 + static_cast<int>(std::ranges::count_if(firstTasks, [&](auto& first) { return first <= task; }));
}

void KeldMainTaskPanel::RefreshInfo() {
  curTaskId = KeldTaskMgr::me->GetCurMainTaskId();
  auto& row = KeldConfig::KXMainTaskCfg[curTaskId];
  img_Chapter->SetSprite("Sprite/KeldSea/Chapter/" + ToText(ChapterOf(curTaskId)));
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
