// Which of the first mode's tasks wait for their event: one of the main story, steps of side stories, and the
// jobs of the reward agents. The world owns and saves it.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Json.h"
#include "firstmode/records/GameTaskObj.h"

class GameTaskMgr {
 public:
  using Ids = std::vector<std::string>;
  // Events.
  static constexpr const char *EnterPort = "1", *EnterBuilding = "2", *BattleSuccess = "3", *ExtiPort = "4",
                              *OpenFleetScene = "5", *RewardNpc = "7";

  GameTaskMgr();
  explicit GameTaskMgr(const Json& save);
  Json SaveToJson() const;

  void AddOpenTask(const std::string& taskId) { OpenGameTasks.push_back(taskId); }
  bool RemoveOpenTask(const std::string& taskId);
  bool GiveUpSideTask(const std::string& taskId);  // closes the step after it
  bool RewardTaskComplete(const std::string& taskId);
  bool CheckRewardTask(const std::string& taskId) const;  // still open

  std::string OpenMainTask;
  Ids OpenGameTasks, OpenRewardTasks;
};
