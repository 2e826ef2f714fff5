// Tasks, cards, discoveries, technologies and investments.
#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"

static const char* const TasksFullLog = "支线任务已满5条,不能再接任务";

static bool RemoveTask(std::vector<FleetData::Task>& tasks, const std::string& id) {
  auto found = std::ranges::find_if(tasks, [&](auto& task) { return task->Id == id; });
  if (found == tasks.end()) return false;
  tasks.erase(found);
  return true;
}

bool FleetData::AcceptSideTask(const Task& sideTask) {
  if (!CanAcceptTask()) return tLog::LogError(TasksFullLog), false;
  SideTasks.push_back(sideTask);
  return true;
}

bool FleetData::SideTaskComplete(Id taskId) {
  return RemoveTask(SideTasks, taskId);
}

void FleetData::SideTaskUpdate(Id taskId, const Task& newTask) {
  std::ranges::replace_if(SideTasks, [id = taskId](auto& task) { return task->Id == id; }, newTask);
}

bool FleetData::AcceptRewardTask(const Task& rewardTask) {
  if (!CanAcceptTask()) return tLog::LogError(TasksFullLog), false;
  if (CheckRewardTask(rewardTask->Id)) return tLog::LogError("重复赏金任务"), false;
  RewardTasks.push_back(rewardTask);
  return true;
}

bool FleetData::CheckRewardTask(Id taskId) const {
  return std::ranges::any_of(RewardTasks, [&](auto& task) { return task->Id == taskId; });
}

bool FleetData::RewardTaskComplete(Id taskId) {
  return RemoveTask(RewardTasks, taskId);
}

void FleetData::MainTaskComplete(Id mainTaskId) {
  MainTask = std::make_shared<GameTaskObj>(mainTaskId, GameTaskObj::MainTask, 0);
  GameUtils::RefreshFleetInfo();
}

// --- Cards

bool FleetData::CheckBagCard(Id cardId) const {
  return std::ranges::count(CardBag, cardId) > 0;
}

bool FleetData::CheckCard(Id cardId) const {
  if (!CheckCardUnlock()) tLog::LogError("还未拥有卡牌");
  return CheckBagCard(cardId) || std::ranges::count(CardGroup, cardId) > 0;
}

void FleetData::AddBagCard(Id cardId) {
  if (CheckCardUnlock() && CheckCard(cardId)) return tLog::LogError("不允许拥有相同的卡牌" + cardId);
  (CountOf(CardGroup) < DeckSize ? CardGroup : CardBag).push_back(cardId);
}

void FleetData::SetAllCard(Ids cardGroup, Ids cardBag) {
  CardGroup = std::move(cardGroup);
  CardBag = std::move(cardBag);
}

float FleetData::BattleWinRat() const {
  return CardBattleC == 0 ? 0 : static_cast<float>(CardWinC) / static_cast<float>(CardBattleC);
}

// --- Discoveries, technologies, investments

void FleetData::DiscoverObj(Id discover) {
  if (!Discovers.Add(discover, false)) tLog::LogError("重复发现" + discover);
}

void FleetData::ReportDiscover(Id discover) {
  if (!IsDiscover(discover)) tLog::LogError("发现物Id有误-" + discover);
  Discovers.Set(discover, true);
  Global::GameWorldData->SeasonMgr->CheckDiscovery(discover);
}

bool FleetData::StudyTechnology(Id TechId) {
  if (!TechnologyTree.Has(TechId)) return tLog::LogError("学习科技Id不正确：" + TechId), false;
  const std::string& before = GameConfig::TechnologyCfg[TechId].Str("requirement");
  if (before != "null" && !TechnologyTree.Get(before)) return false;
  TechnologyTree.Set(TechId, true);
  RefreshFleetData();
  return true;
}

bool FleetData::SetInvestPort(Id port) {
  if (std::ranges::count(InvestPorts, port)) return tLog::LogError(port + "已被投资，不能重复投资"), false;
  InvestPorts.push_back(port);
  return true;
}
