/*
 * Keeps the story's record and answers questions about it. Progress is stored in the task objects,
 * while the lists of finished main tasks and of active side tasks are derived from them and must
 * be rebuilt after loading. A side story starts out closed but listed, is found through its port
 * or building, is accepted and leaves the list when complete. While the lock is on, searches for
 * story starts return nothing and the badge stays unchanged.
 */
#include "game/task/KeldTaskMgr.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldSideTaskObj.h"

namespace KeldSea {

// Initialised at compile time, so it is valid even if a manager is created while other static
// objects are still being set up.
constinit const char* const KeldTaskMgr::FirstMainTask = KeldConfig::StartMainTask;

KeldTaskMgr::KeldTaskMgr()
    : PlayerAchieveData(std::make_shared<KeldPlayerAchieveData>()),
      MainTask(std::make_shared<KeldMainTaskObj>(std::string(FirstMainTask))) {
  // Both lists need the tasks to exist, and me is set only once the record is whole.
  UpdateCompleteMainTaskList();
  UpdateSideTaskOpenList();
  me = this;
}

KeldTaskMgr::KeldTaskMgr(const Json& data) {
  KeldTaskMgr::InitFromJson(data);
  me = this;
}

KeldTaskMgr::~KeldTaskMgr() {
  me.Leave(this);
}

void KeldTaskMgr::InitFromJson(const Json& data) {
  IsLock = data["islock"].AsInt();
  MainTask = std::make_shared<KeldMainTaskObj>(data["mtask"]);
  MainTaskState = static_cast<KeldTaskState>(data["mstate"].AsInt());
  PlayerAchieveData = std::make_shared<KeldPlayerAchieveData>(data["achieve"]);
  MgrStete = static_cast<TaskMgrState>(data["state"].AsInt());
  // A save may lack this section; the tasks are then created afresh by UpdateSideTaskOpenList.
  // Entries whose id has left the table are skipped.
  if (data.Has("sidetaskdic"))
    for (auto& [id, record] : data["sidetaskdic"].Entries())
      if (KeldConfig::KXSideTaskCfg.Has(id)) SideTasksDic.Set(id, std::make_shared<KeldSideTaskObj>(record));
  // Neither list is saved. They can be rebuilt only after the main task and the side tasks have
  // been read.
  UpdateCompleteMainTaskList();
  UpdateSideTaskOpenList();
  MapMarkNew = data["mapmark"].AsInt();
}

Json KeldTaskMgr::SaveToJson() {
  Json sideTasks = Json::Object();
  for (auto& [id, task] : SideTasksDic) sideTasks[id] = task->SaveToJson();
  return Json::Object({{"mtask", MainTask->SaveToJson()},
                       {"mstate", static_cast<int>(MainTaskState)},
                       {"achieve", PlayerAchieveData->SaveToJson()},
                       {"sidetaskdic", sideTasks},
                       {"state", static_cast<int>(MgrStete)},
                       {"islock", IsLock},
                       {"mapmark", MapMarkNew}});
}

void KeldTaskMgr::RefreshTimeData(int gameday) {
  PlayerAchieveData->RefreshTimeData(gameday);
}

void KeldTaskMgr::ChangeCurState(TaskMgrState state) {
  if (!CheckLock()) MgrStete = state;
}

// --- The main line

std::string KeldTaskMgr::GetCurMainTaskId() const {
  return MainTask->Id;
}

bool KeldTaskMgr::IsMainTaskComplete(Text id) const {
  return std::find(CompleteMainTaskList.begin(), CompleteMainTaskList.end(), id) !=
         CompleteMainTaskList.end();
}

bool KeldTaskMgr::CanExitPort() const {
  return MainTask->CanExitPort();
}

void KeldTaskMgr::MainTaskComplete() {
  MainTask->CompleteTask();
  // The next id is read from the old task before the handle lets go of it. The new task starts
  // unread, and the finished one enters the list on the rebuild below.
  MainTask = std::make_shared<KeldMainTaskObj>(MainTask->NextTask);
  MainTaskState = KeldTaskState::Unread;
  UpdateCompleteMainTaskList();
}

void KeldTaskMgr::UpdateCompleteMainTaskList() {
  CompleteMainTaskList.clear();
  std::string id = MainTask->Id;
  // Follows the chain backwards until "0". If C follows B and B follows A, then standing at C
  // gives B, A.
  while ((id = KeldConfig::KXMainTaskCfg[id].Str("leadtask")) != "0") {
    // Meeting an id twice means that the table runs in a circle. Stopping here prevents an endless
    // loop and keeps what was collected.
    if (IsMainTaskComplete(id)) return tLog::LogError("梳理已完成的主线任务出错：" + id);
    CompleteMainTaskList.push_back(id);
  }
}

// --- Side stories

void KeldTaskMgr::UpdateSideTaskOpenList() {
  // Gives each table row a task object, so stories added since the save was written appear too.
  // Existing progress is not touched.
  for (auto& [id, row] : KeldConfig::KXSideTaskCfg)
    if (!SideTasksDic.Has(id)) SideTasksDic.Set(id, std::make_shared<KeldSideTaskObj>(id));
  penSideTasksO.clear();
  for (auto& [id, task] : SideTasksDic)
    if (task->State == TaskState::Open || (task->State == TaskState::Close && task->GetPreTask() == "0"))
      penSideTasksO.push_back(task);
}

void KeldTaskMgr::AcceptSideTask(Text taskId) {
  auto task = SideTasksDic.Get(taskId);
  if (!task) return;
  task->TriggerTask();
  // The first task of a story is usually listed already while it waits; the test keeps it from
  // being added twice.
  if (!GetSideTask(taskId)) penSideTasksO.push_back(task);
  ChangeCurState(TaskMgrState::NewTask);
}

void KeldTaskMgr::CompleteSideTask(const SideTask& task) {
  task->CompleteTask();
  // Compares handles, not ids. The argument must not refer to an element of this very list,
  // because erasing moves the elements about.
  std::erase(penSideTasksO, task);
  ChangeCurState(TaskMgrState::TaskFinish);
  TaskScreens::RefreshBotInfo();
}

KeldTaskMgr::SideTask KeldTaskMgr::GetSideTask(Text id) const {
  for (auto& task : penSideTasksO)
    if (task->Id == id) return task;
  return nullptr;
}

Dic<std::string, int> KeldTaskMgr::GetSideTaskItemRewards(Text id) const {
  auto task = CheckLock() ? nullptr : GetSideTask(id);
  if (!task) return {};
  for (auto& gift : Split(task->GetGiftsInfo(), '/'))
    if (gift.starts_with("2"))
      return KeldGameUtils::GetMatsDic(gift.substr(std::min<size_t>(2, gift.size())));
  return {};
}

int KeldTaskMgr::GetSideTaskCount() const {
  // The list also holds stories still waiting to be picked up, and these don't count towards the
  // limit.
  return static_cast<int>(std::count_if(penSideTasksO.begin(), penSideTasksO.end(),
                                        [](auto& task) { return task->State == TaskState::Open; }));
}

bool KeldTaskMgr::CheckSideTaskMax() const {
  return GetSideTaskCount() >= KeldConfig::MaxSideTaskCount;
}

// --- Where side stories begin

template <class Test>
std::vector<KeldTaskMgr::SideTask> KeldTaskMgr::StoryStarts_(Test test) const {
  std::vector<SideTask> starts;
  if (CheckLock()) return starts;
  // A start is closed, stands first in its story and passes the caller's test. Once accepted it is
  // no longer closed and so drops out of these searches.
  for (auto& task : penSideTasksO)
    if (task->State == TaskState::Close && task->CheckStartTask() && test(*task)) starts.push_back(task);
  return starts;
}

static bool Begins(const KeldSideTaskObj& task, TaskTriggerType type) {
  // The trigger's first piece is its kind as a number, so the text must have at least that piece.
  return ParseInt(task.GetTriggerType()[0]) == static_cast<int>(type);
}

KeldTaskMgr::Ids KeldTaskMgr::GetCanAcceptNpc(Text portId) const {
  Ids people;
  for (auto& task : StoryStarts_([](auto& start) { return Begins(start, TaskTriggerType::TaskNpc); }))
    if (auto npc = task->GetAcceptNpc(portId); npc != "null") people.push_back(npc);
  return people;
}

bool KeldTaskMgr::CheckBuildingHaveSideTask(Text portId, Text buildingId) const {
  return !StoryStarts_([&](auto& start) {
            auto trigger = start.GetTriggerType();
            // The size is tested before pieces 1 and 2 are read. "n,p1,b2" matches port "p1" and
            // building "b2" if n is the kind for entering a building.
            return Begins(start, TaskTriggerType::EnterBuilding) && trigger.size() > 2 &&
                   trigger[1] == portId && trigger[2] == buildingId;
          }).empty();
}

KeldTaskMgr::Ids KeldTaskMgr::GetPortSideTask(Text portId) const {
  Ids ids;
  // Takes starts of any kind, as long as their second piece is this port.
  for (auto& task : StoryStarts_([&](auto& start) { return start.GetAcceptPort() == portId; }))
    ids.push_back(task->Id);
  return ids;
}

KeldTaskMgr::Ids KeldTaskMgr::GetSeaSideTask(Text mapId) const {
  Ids ids;
  auto sea = KeldWorldData::me->GetSeaById(mapId);
  // An unknown sea gives an empty list, not an error.
  if (!sea) return ids;
  for (auto& port : sea->AreaPorts)
    for (auto& id : GetPortSideTask(port->PortId)) ids.push_back(id);
  return ids;
}

KeldTaskMgr::Ids KeldTaskMgr::GetAreaSideTask(Text areaId) const {
  Ids ids;
  // Area, seas and ports are walked in turn, and each port searches the whole list of active tasks
  // again.
  for (auto& sea : KeldWorldData::me->AreaMapsDic.Get(areaId))
    for (auto& id : GetSeaSideTask(sea->MapId)) ids.push_back(id);
  return ids;
}

}  // namespace KeldSea
