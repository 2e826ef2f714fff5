/*
 * Draws the fame officer's table from KeldPlayerAchieveData. Show writes the head, switches
 * between the offers and the taken task, and fills the half that is visible. The dialog calls it
 * again after a change, so whatever is built here must first clear what the last call left.
 * Presses go out through the callbacks, which the dialog sets after CreatMe.
 */
#include "ui/task/fame/ForceTaskWidget.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/KeldRewardItem.h"
#include "ui/task/fame/FameTaskLook.h"
#include "ui/task/fame/ForceTasItemWidget.h"

namespace KeldSea {

static const MadeFrom<ForceTaskWidget> madeTaskTable{ForceTaskWidget::ResPath};

ForceTaskWidget* ForceTaskWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<ForceTaskWidget>(ResPath, parent);
}

void ForceTaskWidget::Init() {
  Choice_One = KeldTalkChoice_One::CreateMe(GetChoiceSpot(), {this, &ForceTaskWidget::OnExit}, "离开");
  // Made without callbacks or labels, as Show needs both choices at hand; ShowCurTask gives it its
  // meaning through Reload.
  Choice_Two = KeldTalkChoice_Two::CreateMe(GetChoiceSpot(), {}, {}, "", "", false);
  Show();
}

void ForceTaskWidget::Show() {
  ShowHeadInfo();
  object()->SetActive(true);
  auto task = KeldPlayerAchieveData::me->GetCurAchTask();
  go_Offers->SetActive(!task);
  Choice_One->object()->SetActive(!task);
  go_Taken->SetActive(task != nullptr);
  Choice_Two->object()->SetActive(task != nullptr);
  if (task)
    ShowCurTask(*task);
  else
    ShowSelectTaskInfo();
}

void ForceTaskWidget::ShowHeadInfo() {
  auto& fame = *KeldPlayerAchieveData::me;
  txt_Title->SetText(KeldConfig::KXRankCfg[fame.CurAchieve].Str("title"));
  txt_Done->SetText(fame.GetAchieveDoneAmount().ToString());
  txt_Days->SetText(Format("{0}天", fame.ResidueRefreshDay()));
}

void ForceTaskWidget::ShowSelectTaskInfo() {
  for (auto& item : std::exchange(ForceTaskItems, {})) item->KillSelf();
  auto offers = KeldPlayerAchieveData::me->GetBagTasks();
  // With two offers the third place becomes a null task and is drawn empty; more than three are
  // cut. offers is a copy, so the bag keeps its tasks.
  offers.resize(TaskMaxCount);
  for (auto& task : offers) {
    ForceTaskItems.emplace_back(ForceTasItemWidget::CreatMe(go_Offers.Get()));
    ForceTaskItems.back()->Init(task, {this, &ForceTaskWidget::OnSelectTask});
  }
}

void ForceTaskWidget::ShowCurTask(const KeldChildAchData& task) {
  FameTaskLook look(task);
  img_Icon->SetSprite(look.Icon);
  txt_Info->SetText(task.GetInfo());
  txt_Progress->SetText(look.Progress);
  for (auto& item : std::exchange(taskRewards, {})) item->KillSelf();
  for (auto& [mat, amount] : look.Rewards)
    taskRewards.emplace_back(KeldRewardItem::CreatMe(ts_Rewards.Get(), mat, amount));
  SimpleCallback leave{this, &ForceTaskWidget::OnExit};
  // A complete task has leaving first and handing in second; a running one has giving up first and
  // leaving second.
  if (task.CheckComplete())
    Choice_Two->Reload(leave, {this, &ForceTaskWidget::OnInvest}, "离开", "交付", false);
  else
    Choice_Two->Reload({this, &ForceTaskWidget::OnStopTask}, leave, "中止", "确定", false);
}

}  // namespace KeldSea
