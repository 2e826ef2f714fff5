// Events that complete tasks, and how a completed one goes on: its talk, its gifts, the next task.
#include "core/GameMain.h"
#include "core/Global.h"
#include "game/task/KeldMainTaskObj.h"
#include "game/task/KeldSideTaskObj.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

// Offers one event to the main task first and then to the pending side tasks in list order; the
// first that fits takes it. True means endCb now belongs to that task, false that it was not
// called and the caller goes on by itself. The tests also raise the counters of tasks, so a task
// asked in vain may still have counted the event, while those behind the winner are not asked at
// all.
template <class Test>
bool KeldTaskMgr::Trigger_(bool withMainTask, SimpleCallback endCb, Test test) {
  if (CheckLock()) return false;
  if (withMainTask && test(*MainTask)) {
    TriggerMainTask(std::move(endCb));
    return true;
  }
  for (auto& task : penSideTasksO)
    if (test(*task)) {
      // Triggering can lead to tasks being accepted and completed, which may change the list being
      // walked, so the loop is left at once. SideTask(task) gives the call its own handle in place
      // of a reference into that list.
      TriggerSideTask(SideTask(task), std::move(endCb));
      return true;
    }
  return false;
}

using Obj = KeldTaskObjBase;

// The one event here that passes false: the main task is not asked, only side tasks can be met at
// an NPC.
bool KeldTaskMgr::CheckNpcTrigger(Text portId, Text npcPos, SimpleCallback endCb) {
  return Trigger_(false, std::move(endCb), [&](Obj& task) { return task.TaskNpcTrigger(portId, npcPos); });
}
bool KeldTaskMgr::CheckPortTrigger(Text portId, int isPort, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) { return task.EnterPortTrigger(portId, isPort); });
}
bool KeldTaskMgr::CheckExitPortTrigger(Text portId, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) { return task.ExitPortTrigger(portId); });
}
bool KeldTaskMgr::CheckTouchPortTrigger(Text portId, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) { return task.TouchPortTrigger(portId); });
}
bool KeldTaskMgr::CheckBuildingTrigger(Text portId, Text bid, int lv, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb),
                  [&](Obj& task) { return task.EnterBuildingTrigger(portId, bid, lv); });
}
bool KeldTaskMgr::CheckEnterSeaTrigger(Text seaId, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) { return task.EnterSeaTrigger(seaId); });
}
bool KeldTaskMgr::CheckSeaBattleTrigger(Text seaId, Text batType, Text portId, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb),
                  [&](Obj& task) { return task.SeaBattleTrigger(seaId, batType, portId); });
}
bool KeldTaskMgr::CheckLandBattleTrigger(Text seaId, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) { return task.LandBattleTrigger(seaId); });
}
bool KeldTaskMgr::CheckSeaEventTrigger(Text seaId, Text eventId, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) { return task.SeaEventTrigger(seaId, eventId); });
}
bool KeldTaskMgr::CheckFTUETrigger(int ftueStep, SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) { return task.FTUETrigger(ftueStep); });
}
bool KeldTaskMgr::CheckTradeTrigger(Text sport, Text eport, int profit, float profitRat, float risk,
                                    SimpleCallback endCb) {
  return Trigger_(true, std::move(endCb), [&](Obj& task) {
    return task.TradeCompleteTrigger(sport, eport, profit, profitRat, risk);
  });
}

// --- The main line

void KeldTaskMgr::TriggerMainTask(SimpleCallback endCb) {
  // Keeps hold of the task that was triggered, so that OnMainTaskTalkEnd can tell whether MainTask
  // has moved on in the meantime.
  auto task = MainTask;
  SimpleCallback go{this, [this, task, endCb] { OnMainTaskTalkEnd(task, task->GetGiftsInfo(), endCb); }};
  // "0" stands for no talk; the gifts then start within this call.
  if (task->TalkId == "0")
    go();
  else
    KeldUIManager::CreatTaskTalk(task->TalkId, go);
}

void KeldTaskMgr::OnMainTaskTalkEnd(const Shared<KeldMainTaskObj>& task, Text giftInfo,
                                    SimpleCallback endCb) {
  // A second event may have come while the talk waited; the task pays once, and never completes the one after
  // it.
  auto complete = [this, task] {
    // Asked a second time because gifts may take as long as a talk: a land battle, for one,
    // completes the task only after it is won.
    if (task == MainTask) MainTaskComplete();
  };
  // If the main line has already moved on, the gifts are left out, yet endCb below still runs, so
  // whoever sent the event is not left waiting.
  if (task == MainTask) GetTaskGifts(task, giftInfo, {this, complete});
  endCb();  // although a gift may still be under way
}

// --- Side stories

void KeldTaskMgr::TriggerSideTask(const SideTask& task, SimpleCallback endCb) {
  curTaskObj = task;
  KeldUIManager::CreatSideTaskDialog(task->GetTaskChatId(),
                                     {this, [this, task, endCb] { TaskDialogEnd_(task, endCb); }});
}

// The main line compares pointers to spot a second run; a side task is judged by its State, as
// several are pending together and there is no single current one to compare with.
void KeldTaskMgr::TaskDialogEnd_(const SideTask& task, SimpleCallback endCb) {
  if (task->State == TaskState::Done) return endCb();  // as above
  GetTaskGifts(task, task->GetGiftsInfo(), {this, [this, task, endCb] { GetGiftsSuccess_(task, endCb); }});
}

void KeldTaskMgr::GetGiftsSuccess_(const SideTask& task, SimpleCallback cb) {
  // Checked again after the gifts, since another run of the same task may have finished while they
  // were waiting.
  if (task->State == TaskState::Done) return cb();
  if (!task->CheckStartTask()) {
    cb();
  } else {
    // cb is called by the panel when it shows and here when it does not, never both. Only the
    // opening task of a story gets the panel and the sound.
    if (!TaskScreens::ShowStoryAccepted(task->Id, cb)) cb();
    if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXSideTask_Found);
  }
  AcceptSideTask(task->GetNextTask());
  CompleteSideTask(task);
}

// Gives the gifts strictly one after another. With "2,6601,500/5,b01/11" the first call gives
// "2,6601,500" and keeps "5,b01/11" for its callback; that call gives "5,b01" and keeps "11",
// which has no slash and so gets endCb itself. "0" means no gifts. A gift that does not call back
// stops everything behind it.
void KeldTaskMgr::GetTaskGifts(const Task& task, Text giftInfo, SimpleCallback endCb) {
  if (giftInfo == "0") return endCb();
  size_t end = giftInfo.find('/');
  if (end == std::string::npos) return GetGift_(task, giftInfo, endCb);
  // A copy, because giftInfo may no longer exist when a battle or a dialog calls back.
  std::string rest = giftInfo.substr(end + 1);
  GetGift_(task, giftInfo.substr(0, end),
           {this, [this, task, rest, endCb] { GetTaskGifts(task, rest, endCb); }});
}

}  // namespace KeldSea
