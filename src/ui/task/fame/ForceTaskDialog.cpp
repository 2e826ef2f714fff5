/*
 * Leads the talk with the fame officer. InitDilog picks the opening line from the player's
 * achievement data; unless that data says done or complete, the end of the line opens the table,
 * ForceTaskWidget. The table reports presses back through callbacks, and this dialog changes the
 * data, speaks and has the table drawn again.
 */
#include "ui/task/fame/ForceTaskDialog.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/task/fame/ForceTaskWidget.h"

namespace KeldSea {

ForceTaskDialog* ForceTaskDialog::CreatMe(Object* parent, SimpleCallback exitCb) {
  auto* dialog = Make_<ForceTaskDialog>("ForceTaskDialog", parent, std::move(exitCb));
  dialog->InitDilog();
  dialog->npcChat->object()->SetParent(dialog->object(), false);
  return dialog;
}

void ForceTaskDialog::InitDilog() {
  auto& fame = *KeldPlayerAchieveData::me;
  if (fame.CheckDone()) return SayAndQuit_(MaxRankTalk);
  if (fame.CheckComplete()) return SayAndQuit_(NoTaskTalk);
  SimpleCallback showTasks{this, &ForceTaskDialog::OnTalkEnd};
  if (auto task = fame.GetCurAchTask())
    Say_(task->CheckComplete() ? DnoeTalk : HasTaskTalk, showTasks);
  else
    Say_(fame.CheckBagHasTask() ? AcceptTaskTalk : NoBagTaskTalk, showTasks);
}

void ForceTaskDialog::OnTalkEnd() {
  TaskWidget = ForceTaskWidget::CreatMe(Spot_());
  TaskWidget->SelectTaskCb = {this, &ForceTaskDialog::OnSelctTask};
  TaskWidget->ExitCb = {this, &ForceTaskDialog::OnExit};
  TaskWidget->StopTaskCb = {this, &ForceTaskDialog::OnStopTask};
  TaskWidget->InvestCb = {this, &ForceTaskDialog::OnInvestTask};
}

void ForceTaskDialog::OnSelctTask(const std::string& taskId) {
  KeldPlayerAchieveData::me->SetCurAchTask(taskId);
  tLog::Log("选择了任务：" + taskId, "", 3);
  // A task can be complete the moment it is taken; it is then handed in at once, without the line
  // for a new task.
  if (KeldPlayerAchieveData::me->GetCurAchTask()->CheckComplete()) return OnInvestTask();
  TaskWidget->object()->SetActive(false);
  SayAndQuit_(GetTaskTalk);
}

void ForceTaskDialog::OnInvestTask() {
  auto& fame = *KeldPlayerAchieveData::me;
  // The reward is read from the current task, so it is paid before InvestCurAchTask takes its
  // turn.
  KeldAchieveTools::GetChildAchReward(*fame.GetCurAchTask());
  fame.InvestCurAchTask();
  TaskWidget->object()->SetActive(false);
  if (fame.CheckComplete()) return SayAndQuit_(NoTaskTalk);
  // The table was hidden above; Show redraws it and turns it on again once the line is over.
  Say_(KeldGameUtils::GetKXNpcTalk(InvestTaskTalk)
           .GetMessageFormat({KeldConfig::KXRankCfg[fame.NextAchieve].Str("title")}),
       {TaskWidget.Get(), &ForceTaskWidget::Show});
}

// --- Giving up

void ForceTaskDialog::OnStopTask() {
  npcChat->object()->SetActive(false);
  KeldUIManager::MessageBoxChoice("是否放弃当前任务？", {this, &ForceTaskDialog::OnStopConfirm},
                                  {this, &ForceTaskDialog::OnStopCancel});
}

void ForceTaskDialog::OnStopConfirm() {
  KeldPlayerAchieveData::me->RemoveCurAchTask();
  // Both answers end here: after a removal Show finds no task and lays out the offers, after a
  // cancel it shows the same task.
  OnStopCancel();
}

void ForceTaskDialog::OnStopCancel() {
  npcChat->object()->SetActive(true);
  TaskWidget->Show();
}

}  // namespace KeldSea
