// The story: its current main task, the side stories, and the player's achievements.
//
// Whoever lets something happen reports it to a Check...Trigger. When that completes a task, its talk plays,
// its gifts follow one after the other, and the next task opens. A gift is anything the story does: a sailor,
// a battle, a question. Until the tutorial unlocks it, nothing counts and no side story can be found.
//
// Its sources go by theme: KeldTaskMgr.cpp (record and queries), _Triggers (events and what they set going),
// _Gifts.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "game/task/KeldPlayerAchieveData.h"

class GameSceneBase;

namespace KeldSea {

class KeldMainTaskObj;
class KeldSideTaskObj;
class KeldTaskObjBase;

enum class TaskMgrState { Normal = 0, NewTask = 1, TaskFinish = 2 };  // the badge of the side task button

enum class TaskGiftType {
  GetSailor = 1,
  GetMat = 2,
  GetShip = 3,
  GetEquip = 4,
  EnterSeaBattle = 5,
  EnterLandBattle = 6,
  GetMapMark = 7,
  OpenFTUE = 9,
  CostMat = 10,
  AcceptTalk = 11,
  StoryTalk = 12,
  TaskEndPanel = 13,
  NationFriend = 14,
  OpenFaction = 15,
  AIFactionDev = 16,
  FactionRoundLimt = 17,
};
enum class TaskTalkType { MainTaskTalk = 0, SideTaskTalk = 1 };

// The screens that gifts open; each is defined beside its panel. True: the callback will come. Without a
// screen the story goes on at once.
struct TaskScreens {
  using Id = const std::string&;
  static bool ShowNewSailor(Id sailorId, SimpleCallback closed);  // KeldGetRoleInfoPanel
  static bool ShowStoryAccepted(Id taskId, SimpleCallback closed);
  static bool ShowStoryComplete(Id taskId, SimpleCallback closed);
  static bool ChooseLandTeam(SimpleCallback start, SimpleCallback exit);
  static void RefreshBotInfo();  // KeldBotInfo
};

class KeldTaskMgr : public DataSaveBase, public ITimeRefresh, public Held {
 public:
  using Text = const std::string&;
  using Ids = std::vector<std::string>;
  using Task = Shared<KeldTaskObjBase>;
  using SideTask = Shared<KeldSideTaskObj>;

  static const char* const FirstMainTask;
  static constexpr const char* SideTaskMaxTalk = "30046";
  inline static Single<KeldTaskMgr> me;

  KeldTaskMgr();
  explicit KeldTaskMgr(const Json& data);
  ~KeldTaskMgr() override;
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int gameday) override;
  void RefreshRealTimeData(long long) override {}

  KeldTaskState MainTaskState = KeldTaskState::Unread;
  int IsLock = 1;
  Shared<KeldPlayerAchieveData> PlayerAchieveData;
  Shared<KeldMainTaskObj> MainTask;
  Ids CompleteMainTaskList;  // those before the current one, the latest first
  TaskMgrState MgrStete = TaskMgrState::Normal;
  std::vector<SideTask> penSideTasksO;  // those that an event may complete
  Dic<std::string, SideTask> SideTasksDic;
  int MapMarkNew = 0;
  SideTask curTaskObj;

  void UnlockTask() { IsLock = 0; }
  bool CheckLock() const { return IsLock == 1; }
  void ChangeCurState(TaskMgrState state);

  // --- The main line
  std::string GetCurMainTaskId() const;
  bool IsMainTaskComplete(Text id) const;
  bool CanExitPort() const;
  void SetMainTaskRead() { MainTaskState = KeldTaskState::Read; }
  void MainTaskComplete();
  void UpdateCompleteMainTaskList();

  // --- Side stories
  void UpdateSideTaskOpenList();
  void AcceptSideTask(Text taskId);
  void CompleteSideTask(const SideTask& task);
  SideTask GetSideTask(Text id) const;  // running, or waiting to be picked up
  Dic<std::string, int> GetSideTaskItemRewards(Text id) const;
  int GetSideTaskCount() const;
  bool CheckSideTaskMax() const;

  // --- Where side stories begin
  Ids GetCanAcceptNpc(Text portId) const;  // "T1,t_old": place and person
  bool CheckBuildingHaveSideTask(Text portId, Text buildingId) const;
  bool CheckPortHaveSideTask(Text portId) const { return !GetPortSideTask(portId).empty(); }
  Ids GetPortSideTask(Text portId) const;
  bool CheckSeaHaveSideTask(Text mapId) const { return !GetSeaSideTask(mapId).empty(); }
  Ids GetSeaSideTask(Text mapId) const;
  Ids GetAreaSideTask(Text areaId) const;

  // --- Events (KeldTaskMgr_Triggers.cpp). True: a task took it, and endCb comes after its talk, in a side
  // story also after its gifts. False: endCb is the caller's.
  bool CheckNpcTrigger(Text portId, Text npcPos, SimpleCallback endCb = {});
  bool CheckPortTrigger(Text portId, int isPort, SimpleCallback endCb = {});
  bool CheckExitPortTrigger(Text portId, SimpleCallback endCb = {});
  bool CheckTouchPortTrigger(Text portId, SimpleCallback endCb = {});
  bool CheckBuildingTrigger(Text portId, Text bid, int lv, SimpleCallback endCb = {});
  bool CheckEnterSeaTrigger(Text seaId, SimpleCallback endCb = {});
  bool CheckSeaBattleTrigger(Text seaId, Text batType, Text portId, SimpleCallback endCb = {});
  bool CheckLandBattleTrigger(Text seaId, SimpleCallback endCb = {});
  bool CheckSeaEventTrigger(Text seaId, Text eventId, SimpleCallback endCb = {});
  bool CheckFTUETrigger(int ftueStep, SimpleCallback endCb = {});
  bool CheckTradeTrigger(Text sport, Text eport, int profit, float profitRat, float risk,
                         SimpleCallback endCb = {});

  void TriggerMainTask(SimpleCallback endCb);
  void OnMainTaskTalkEnd(const Shared<KeldMainTaskObj>& task, Text giftInfo, SimpleCallback endCb);
  void TriggerSideTask(const SideTask& task, SimpleCallback endCb);
  void GetTaskGifts(const Task& task, Text giftInfo, SimpleCallback endCb);

 private:
  template <class Test>
  bool Trigger_(bool withMainTask, SimpleCallback endCb, Test test);
  template <class Test>
  std::vector<SideTask> StoryStarts_(Test test) const;  // that can be picked up
  void TaskDialogEnd_(const SideTask& task, SimpleCallback endCb);
  void GetGiftsSuccess_(const SideTask& task, SimpleCallback cb);

  // --- Gifts (KeldTaskMgr_Gifts.cpp). One that ends the story's turn here, such as a lost battle, never
  // calls back.
  void GetGift_(const Task& task, Text giftInfo, SimpleCallback endCb);
  void GetSailors_(const Task& task, Text sailorIds, SimpleCallback endCb);
  void GetShip_(Text shipId);
  void GetLandBattle_(Text battleStr, SimpleCallback onSuccess);
  void StartTaskLandBattle_(Text battleId, SimpleCallback onWin);
  void EnterTaskLandBattleScene_(GameSceneBase* scene, Text battleId, SimpleCallback onWin);
  void TaskLandBattleWin_(SimpleCallback onWin);
  void TaskLandBattleLose_();
  void OpenFtue_(Text stepId);
  void AcceptTalk_(const Task& task, SimpleCallback cb);
  void CheckAccept_(const Task& task, SimpleCallback cb);
  void StoryTalk_(Text talkInfo, SimpleCallback endCb);
  void SideTaskEndPanel_(const Task& task, SimpleCallback endCb);
  void NationFriendChange_(Text info);
};

}  // namespace KeldSea
