#include "firstmode/tasks/TaskWidgets.h"

#include "config/GameConfig.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<MainTaskWidget> madeMainTaskWidget{MainTaskWidget::ResPath};
static const MadeFrom<SideTaskItem> madeSideTaskItem{SideTaskItem::ResPath};
static const MadeFrom<SideTaskWidget> madeSideTaskWidget{SideTaskWidget::ResPath};

// --- The story

MainTaskWidget* MainTaskWidget::CreatMe(Object* parent, SimpleCallback onExit) {
  auto* widget = CreateAtSpot<MainTaskWidget>(parent);
  widget->OnExit = std::move(onExit);
  widget->btn_Close->SetClick({widget, &MainTaskWidget::OnClose});
  const auto& task = MyFleetData().MainTask;
  auto text = [&](const char* column) { return task ? GameConfig::MainTaskCfg[task->Id].Str(column) : ""; };
  widget->txt_Title->SetText(text("title"));
  widget->txt_Info->SetText(text("discus"));
  widget->txt_Target->SetText(text("target"));
  widget->txt_Talk->SetText(Random::Decor().OneOf(GameConfig::NpcChatCfg.Get(MainTaskTalk)));
  return widget;
}

void MainTaskWidget::OnClose() {
  OnExit();
  KillSelf();
}

// --- Side tasks and jobs

void SideTaskItem::Show(const Shared<GameTaskObj>& taskObj, const GiveUpCallback& cancelCallback) {
  EmptyTask->SetActive(!taskObj);
  TaskInfo->SetActive(taskObj != nullptr);
  if (!taskObj) return;
  const bool isJob = taskObj->Type == GameTaskObj::RewardTask;
  const Row& row = (isJob ? GameConfig::RewardTaskCfg : GameConfig::SideTaskCfg)[taskObj->Id];
  txt_MainTitle->SetText(isJob ? "赏金任务" : "支线任务");
  txt_Title->SetText(!isJob ? row.Str("title") : row.Str("stype") == "1" ? "海上信鸽" : "港口买卖");
  txt_Info->SetText(row.Str(isJob ? "info" : "target"));
  txt_Progress->object()->SetActive(taskObj->CheckProgress());
  btn_Cancel->SetClick([taskObj, cancelCallback] { cancelCallback(taskObj); });
}

SideTaskWidget* SideTaskWidget::CreatMe(Object* parent, GiveUpCallback giveUp, SimpleCallback onExit) {
  auto* widget = CreateAtSpot<SideTaskWidget>(parent);
  widget->GiveUpTask = std::move(giveUp);
  widget->ExitCallback = std::move(onExit);
  widget->btn_Close->SetClick({widget, &SideTaskWidget::OnClose});
  for (int i = 0; i < Cap; ++i)
    widget->sideTaskItems.push_back(SideTaskItem::CreatMe(widget->TaskInfosFather->Find("Task" + ToText(i))));
  widget->Show();
  return widget;
}

// Where in this region a side story waits.
std::string SideTaskWidget::Rumour_() {
  GameTaskMgr::Ids waiting;
  for (auto& sea : Global::GameWorldData->GetCurSeaAreaMaps())
    for (auto& id : GameTaskMgr::GetTaskInSea(*sea)) waiting.push_back(id);
  if (waiting.empty()) return Random::Decor().OneOf(GameConfig::NpcChatCfg.Get(NoTaskTalk));
  return GameConfig::SideTaskCfg[Random::Decor().OneOf(waiting)].Str("message");
}

void SideTaskWidget::Show() {
  txt_Talk->SetText(Rumour_());
  auto tasks = MyFleetData().RewardTasks;
  tasks.insert(tasks.end(), MyFleetData().SideTasks.begin(), MyFleetData().SideTasks.end());
  tasks.resize(sideTaskItems.size());
  for (size_t i = 0; i < tasks.size(); ++i) sideTaskItems[i]->Show(tasks[i], GiveUpTask);
}

void SideTaskWidget::OnClose() {
  ExitCallback();
  KillSelf();
}

SideTaskUI::SideTaskUI(SimpleCallback onExit)
    : OnExit(std::move(onExit)),
      SideTask(SideTaskWidget::CreatMe(TeamInfoPanel::Instance->GetSideTaskPos(),
                                       {this, &SideTaskUI::OnGiveUp}, {this, &SideTaskUI::Kill})) {}

// A story that is gone for good is named in large red letters: the rows move up after each that is given up.
void SideTaskUI::OnGiveUp(const Shared<GameTaskObj>& taskObj) {
  UIManager::MessageBoxChoice(
      taskObj->Type == GameTaskObj::SideTask
          ? Format(
                "<size=42><color=#FF0000>{0}</color></size>\n确定要放弃这个任务吗？放弃后将无法再次接取该任务，请慎重考虑！",
                GameConfig::SideTaskCfg[taskObj->Id].Str("title"))
          : "确定要放弃这个任务吗？",
      {this, &SideTaskUI::GiveUpSideTaskConfirm, taskObj}, {});
}

void SideTaskUI::GiveUpSideTaskConfirm(const Shared<GameTaskObj>& taskObj) {
  if (taskObj->Type == GameTaskObj::SideTask) {
    MyFleetData().GiveUpSideTask(taskObj->Id);
    Global::GameWorldData->MyGameTask->GiveUpSideTask(taskObj->Id);
  } else {
    MyFleetData().GiveUpRewardTask(taskObj->Id);
  }
  SideTask->Show();
  if (Global::portMain) RefreshTownPeople_();
}
