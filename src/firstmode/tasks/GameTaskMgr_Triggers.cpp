// Which task an event fires, what is said then, and how the lists move on.
#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/cards/CardData.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "net/transport/OpenURLMgr.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"
#include "ui/framework/talks/TalkChoice_Two.h"

static GameTaskMgr& MyTasks() {
  return *Global::GameWorldData->MyGameTask;
}

// A task's event: its code, then the values that the event's own must match.
static GameTaskMgr::Ids EventOf(const Row& task, const char* column = "type") {
  return Split(task.Str(column), ',');
}

static bool EventMatches(const GameTaskMgr::Ids& wanted, const std::string& trigger,
                         const GameTaskMgr::Ids& args) {
  constexpr const char* AnySea = "99999";
  if (wanted[0] != trigger) return false;
  if (trigger != GameTaskMgr::BattleSuccess)
    return wanted.size() > args.size() && std::equal(args.begin(), args.end(), wanted.begin() + 1);
  const bool isPirate = wanted.at(2) == GameConfig::Piratefleet && args.at(1) == GameConfig::Floatingfleet;
  return (wanted.at(1) == AnySea || wanted[1] == args.at(0)) && (isPirate || wanted[2] == args.at(1)) &&
         GameConfig::RankDic.Get(args.at(2), -1) >= GameConfig::RankDic.Get(wanted.at(3));
}

// Empty unless the event is entering a port or a building.
static std::string PortOfEvent(const Row& task) {
  const auto event = EventOf(task);
  return event[0] == GameTaskMgr::EnterPort || event[0] == GameTaskMgr::EnterBuilding ? event.at(1) : "";
}

// A talk that leads into a battle is asked for first. False when that cannot be asked now.
static bool TellTask(const Row& task, SimpleCallback complete, SimpleCallback declined) {
  SimpleCallback tell = [talk = task.Str("chatid"), complete] {
    QuestDialog::CreateMe(GameUtils::GetTaskTalks(talk), true, complete);
  };
  if (task.Str("delay") != "1") return tell(), true;
  return static_cast<bool>(UIManager::MessageBoxChoice(GameTaskMgr::EnterBattleHint, tell, declined));
}

bool GameTaskMgr::CheckTasksTrigger(const std::string& triggerType, SimpleCallback OnTalkEnd,
                                    const Ids& args) {
  for (const std::string& id : Ids(MyTasks().OpenRewardTasks))
    if (CheckRewardTask_(id, triggerType, OnTalkEnd, args)) return true;
  if (CheckMainTask_(triggerType, OnTalkEnd, args)) return true;
  for (const std::string& id : Ids(MyTasks().OpenGameTasks))
    if (CheckSideTask_(id, triggerType, OnTalkEnd, args)) return true;
  return false;
}

// --- The story

bool GameTaskMgr::CheckMainTask_(const std::string& trigger, SimpleCallback end, const Ids& args) {
  const Row& task = GameConfig::MainTaskCfg[MyTasks().OpenMainTask];
  if (!EventMatches(EventOf(task), trigger, args) || !CheckStatus_(task.Str("status"))) return false;
  return TellTask(task, [id = task.Id(), end] { MainTaskComplete_(id, end); }, end);
}

void GameTaskMgr::MainTaskComplete_(const std::string& id, SimpleCallback end) {
  JumpMainTask(id);
  if (id == AppraiseTask) end = [end] { OpenURLMgr::Appraise(end); };
  GetGifts_(GameConfig::MainTaskCfg[id].Str("gift"), end);
}

bool GameTaskMgr::JumpMainTask(const std::string& MainTask) {
  const Row* task = GameConfig::MainTaskCfg.Find(MainTask);
  if (!task) return false;
  MyFleetData().MainTaskComplete(task->Id());
  MyTasks().OpenMainTask = task->Str("nextstory");
  return true;
}

// --- Side stories

static void OfferTask(const Row& task, SimpleCallback accepted, SimpleCallback declined) {
  const auto talks = GameUtils::GetTaskTalks(task.Str("chatid"));
  Ref<QuestDialog> dialog = QuestDialog::CreateMe(talks, false, {});
  auto closing = [dialog](SimpleCallback then) { return [=] { dialog->KillSelf(), then(); }; };
  dialog->RefreshDialog(talks, false, [=] {
    TalkChoice_Two::CreateMe(dialog->GetBottomSpot(), closing(declined), closing(accepted), "取消", "确定");
  });
}

bool GameTaskMgr::CheckSideTask_(const std::string& id, const std::string& trigger, SimpleCallback end,
                                 const Ids& args) {
  const Row& task = GameConfig::SideTaskCfg[id];
  if (!EventMatches(EventOf(task), trigger, args) || !CheckStatus_(task.Str("status"))) return false;
  const bool isStart = task.Str("stype") == StarTask, asksFirst = task.Str("delay") == "1";
  if (isStart && !MyFleetData().CanAcceptTask())
    return tLog::Log("支线任务已满，不能接受新的支线任务"), false;

  const SimpleCallback complete = [id, end] { SideTaskComplete_(id, end); };
  const Ids gift = Split(task.Str("gift"), ',');
  if (!asksFirst && isStart) {
    OfferTask(task, complete, end);
  } else if (!asksFirst && task.Str("cardmission") == "1" && gift[0] == EnterCardBattle) {
    if (!CardNpcData::PlayerHasAHand()) return false;
    CardSideTaskDialog_(id, gift.at(1), end);
  } else {
    return TellTask(task, complete, end);
  }
  return true;
}

void GameTaskMgr::SideTaskComplete_(const std::string& id, SimpleCallback end) {
  const Row& task = GameConfig::SideTaskCfg[id];
  const auto held = std::make_shared<GameTaskObj>(id, GameTaskObj::SideTask, 0);
  if (task.Str("stype") == StarTask) MyFleetData().AcceptSideTask(held);
  if (task.Str("stype") == EndTask) MyFleetData().SideTaskComplete(task.Str("leadstory"));
  if (task.Str("stype") == NormalTask) MyFleetData().SideTaskUpdate(task.Str("leadstory"), held);
  MyTasks().RemoveOpenTask(id);
  for (const std::string& follower : GameConfig::SideTaskTree.Get(id)) MyTasks().AddOpenTask(follower);
  GetGifts_(task.Str("gift"), end);
}

// --- Jobs

bool GameTaskMgr::CheckRewardTask_(const std::string& id, const std::string& trigger, SimpleCallback end,
                                   const Ids& args) {
  const Row& task = GameConfig::RewardTaskCfg[id];
  if (!MyFleetData().CheckRewardTask(id) || !EventMatches(EventOf(task, "requirement"), trigger, args))
    return false;
  if (trigger == RewardNpc && !GameTaskTool::CheckRewardTaskOk(id)) return false;
  QuestDialog::CreateMe(GameUtils::GetTalks(task.Str("stype") == "1" ? LetterTaskTalk : BusinessTaskTalk),
                        true, [id, end] {
                          MyFleetData().RewardTaskComplete(id);
                          MyTasks().RewardTaskComplete(id);
                          GetGifts_(GameConfig::RewardTaskCfg[id].Str("gift"), end);
                        });
  return true;
}

bool GameTaskTool::CheckRewardTaskOk(const std::string& taskId) {
  const auto wanted = EventOf(GameConfig::RewardTaskCfg[taskId], "requirement");
  return wanted[0] == GameTaskMgr::RewardNpc &&
         MyFleetData().CheckCargeGoods(wanted.at(2), ParseInt(wanted.at(3)));
}

bool GameTaskTool::IsPromised(const std::string& goods) {
  return std::ranges::any_of(MyFleetData().RewardTasks, [&](auto& task) {
    const auto wanted = EventOf(GameConfig::RewardTaskCfg[task->Id], "requirement");
    return wanted[0] == GameTaskMgr::RewardNpc && wanted.at(2) == goods;
  });
}

// --- Where tasks wait

GameTaskMgr::Ids GameTaskMgr::GetCanAcceptTasks() {
  Ids ids = MyTasks().OpenGameTasks;
  std::erase_if(ids, [](auto& id) {
    const Row& task = GameConfig::SideTaskCfg[id];
    return task.Str("stype") != StarTask || !CheckStatus_(task.Str("status"));
  });
  return ids;
}

bool GameTaskMgr::CheckPortTask(const std::string& port) {
  return std::ranges::any_of(GetCanAcceptTasks(),
                             [&](auto& id) { return PortOfEvent(GameConfig::SideTaskCfg[id]) == port; });
}

bool GameTaskMgr::CheckBuildingTask(const std::string& port, const std::string& build) {
  return std::ranges::any_of(GetCanAcceptTasks(), [&](auto& id) {
    return EventMatches(EventOf(GameConfig::SideTaskCfg[id]), EnterBuilding, {port, build});
  });
}

GameTaskMgr::Ids GameTaskMgr::GetTaskInSea(const AreaMapData& curSea) {
  Ids ids = GetCanAcceptTasks();
  std::erase_if(ids, [&](auto& id) {
    const Ids event = EventOf(GameConfig::SideTaskCfg[id]);
    if (event[0] == BattleSuccess) return event.at(1) != curSea.MapId;
    return (event[0] != EnterPort && event[0] != EnterBuilding && event[0] != ExtiPort) ||
           !curSea.AreaPorts.Has(event.at(1));
  });
  return ids;
}

// --- What is said in port

bool GameTaskMgr::OpenSideTaskFullTalk(const std::string& port, const std::string& building) {
  if (MyFleetData().CanAcceptTask() || !CheckBuildingTask(port, building)) return false;
  QuestDialog::CreateMe(GameUtils::GetTalks(CannotAcceptTaskTalk), true, {});
  return true;
}

bool GameTaskMgr::CheckMainTaskPort(const std::string& PortId) {
  const auto& held = MyFleetData().MainTask;
  const Row& open = GameConfig::MainTaskCfg[MyTasks().OpenMainTask];
  const std::string goal = PortOfEvent(open);
  if (!held || !CheckStatus_(open.Str("status")) || goal.empty()) return false;
  if (PortId == goal || PortId == PortOfEvent(GameConfig::MainTaskCfg[held->Id])) return false;
  const Row& port = GameConfig::PortCfg[goal];
  auto talks = GameUtils::GetTalks(MainTaskWaiteTalk);
  talks.at(0) = talks[0].GetMessageFormat(
      {GameConfig::MapCfg[port.Str("area")].Str("randomtypename"), port.Str("name")});
  QuestDialog::CreateMe(talks, true, {});
  return true;
}

bool GameTaskMgr::CheckCanExitPort() {
  const auto& held = MyFleetData().MainTask;
  const std::string parm = held ? GameConfig::MainTaskCfg[held->Id].Str("parm") : "0";
  if (parm == "1") QuestDialog::CreateMe(GameUtils::GetTalks(CannotExitPortTalk), true, {});
  return parm == "0";
}
