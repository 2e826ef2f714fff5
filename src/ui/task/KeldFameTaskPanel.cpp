#include "ui/task/KeldFameTaskPanel.h"

#include <algorithm>
#include <utility>

#include "config/KeldConfig.h"
#include "engine/base/Random.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldRewardItem.h"
#include "ui/task/KeldFameTitle.h"
#include "ui/task/fame/FameTaskLook.h"

namespace KeldSea {

static const MadeFrom<KeldFameTaskPanel> madeKeldFameTaskPanel{"Prefab/KeldSeaMod/UI/Task/FameTask/FameTask",
                                                               {"TaskPop", "TaskClose"}};
static constexpr const char* NoTask[] = {"T-1-8-1", "T-1-8-2", "T-1-8-3"};
static constexpr const char* NoHigherRank[] = {"T-1-8-4", "T-1-8-5", "T-1-8-6"};

void KeldFameTaskPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Stop->OnClick({this, &KeldFameTaskPanel::OnStopTask});
  btn_Close->OnClick({this, [this] {
                        if (!std::exchange(closing_, true)) ExitCb();
                      }});
  KeldFameTitle::CreatMe(strip_.Get());
  Show();
  PlayShow();
}

void KeldFameTaskPanel::Show() {
  auto task = KeldPlayerAchieveData::me->GetCurAchTask();
  bool isTop = KeldAchieveTools::CheckAchieveDone();
  go_Task->SetActive(task && !isTop);
  go_Empty->SetActive(!task || isTop);
  if (isTop)
    ShowEmpty_(NoHigherRank);
  else if (task)
    ShowFameTaskInfo_(*task);
  else if (KeldAchieveTools::CheckAchieveComplete())
    txt_Empty->SetText("差事都办完了，只差声望。\n探索、打海盗、建港都会涨。");
  else
    ShowEmpty_(NoTask);
  go_RankUp->SetActive(KeldAchieveTools::CheckAchieveUpgrade());
  go_RankUp->MoveToLast();
}

void KeldFameTaskPanel::ShowEmpty_(const char* const (&texts)[3]) {
  txt_Empty->SetText(KeldConfig::KXChatTid.Get(texts[Random::Decor().Range(0, 3)]));
}

void KeldFameTaskPanel::ShowFameTaskInfo_(const KeldChildAchData& task) {
  for (auto& item : RewardLs) item->KillSelf();
  RewardLs.clear();
  FameTaskLook look(task);
  img_Icon->SetSprite(look.Icon);
  txt_Task->SetText(task.GetInfo());
  txt_Count->SetText(look.ColoredProgress);
  for (auto& [mat, amount] : look.Rewards)
    RewardLs.push_back(KeldRewardItem::CreatMe(ts_Rewards.Get(), mat, amount));
  bool isComplete = task.CheckComplete();
  go_Mark->SetActive(isComplete);
  go_Finished->SetActive(isComplete);
  go_Title->SetActive(!isComplete);
  btn_Stop->object()->SetActive(!isComplete);
}

void KeldFameTaskPanel::OnStopTask() {
  KeldUIManager::MessageBoxChoice("是否放弃当前势力任务？", {this, &KeldFameTaskPanel::OnStopTaskConfirm_});
}

void KeldFameTaskPanel::OnStopTaskConfirm_() {
  KeldPlayerAchieveData::me->RemoveCurAchTask();
  Show();
}

}  // namespace KeldSea
