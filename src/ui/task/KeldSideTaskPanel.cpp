/*
 * Fills and closes the sheet of running side stories. Init binds the exit button, lets Show build
 * the list and only then plays the pop-up clip. Show makes one widget per open task of
 * KeldTaskMgr, and Hint_ chooses the talk from the same count that the counter shows. OnExit tells
 * the opener through ExitCb and leaves the closing to it.
 */
#include "ui/task/KeldSideTaskPanel.h"

#include <utility>

#include "config/KeldConfig.h"
#include "engine/base/Random.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldSideTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/task/KeldSideStoryWidget.h"

namespace KeldSea {

static const MadeFrom<KeldSideTaskPanel> madeKeldSideTaskPanel{
    "Prefab/KeldSeaMod/UI/Task/FameTask/SideStoryTask", {"TaskPop", "TaskClose"}};
static const char *const TaskMaxTalk = "T-1-7-5", *const TaskInfoTalk = "T-1-7-";
static const std::vector<std::string> EmptyTalkLs = {"T-1-7-1", "T-1-7-2", "T-1-7-3"};
static constexpr int MostStories = 5;

void KeldSideTaskPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Exit->OnClick({this, &KeldSideTaskPanel::OnExit});
  Show();
  PlayShow();
}

void KeldSideTaskPanel::Show() {
  for (auto& widget : SideTaskWidgets) widget->KillSelf();
  SideTaskWidgets.clear();
  int running = KeldTaskMgr::me->GetSideTaskCount();
  txt_SideTaskC->SetText(Format("{0}/{1}", running, MostStories));
  for (auto& task : KeldTaskMgr::me->penSideTasksO) {
    if (task->State != TaskState::Open) continue;
    auto* widget = KeldSideStoryWidget::CreatMe(SideTasksFather.Get(), task);
    // Asked before SetTaskRead, or a new story would lose its mark before it was shown.
    widget->SetNewTask(task->CheckNewTask());
    task->SetTaskRead();
    SideTaskWidgets.push_back(widget);
  }
  txt_TaskTalk->SetText(KeldConfig::KXChatTid.Get(Hint_(running)));
}

std::string KeldSideTaskPanel::Hint_(int running) {
  if (running >= MostStories) return TaskMaxTalk;
  auto& sea = KeldConfig::KXMapCfg[KeldWorldData::me->CurSeaId];
  auto waiting = KeldTaskMgr::me->GetAreaSideTask(sea.Str("area"));
  if (waiting.empty()) return Random::Decor().OneOf(EmptyTalkLs);
  // A waiting task's entry completes the talk id: "12" would give "T-1-7-12".
  return TaskInfoTalk + Random::Decor().OneOf(waiting);
}

void KeldSideTaskPanel::OnExit() {
  // A second press finds closing_ already true, so ExitCb runs once at most.
  if (!std::exchange(closing_, true)) ExitCb();
}

}  // namespace KeldSea
