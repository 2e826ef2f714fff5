// Which of the first mode's tasks wait for their event: one of the main story, steps of side stories, and the
// jobs of the reward agents. The world owns and saves it; its static operations (../tasks/) work on that of
// the running game.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Json.h"
#include "firstmode/records/GameTaskObj.h"

class AreaMapData;

class GameTaskMgr {
 public:
  using Ids = std::vector<std::string>;
  // Events.
  static constexpr const char *EnterPort = "1", *EnterBuilding = "2", *BattleSuccess = "3", *ExtiPort = "4",
                              *OpenFleetScene = "5", *RewardNpc = "7";

  // Steps of a side story.
  static constexpr const char *NormalTask = "0", *StarTask = "1", *EndTask = "2";
  // Gifts.
  static constexpr const char *GetSailor = "1", *GetMats = "2", *EnterBattle = "3", *GetCard = "5",
                              *EnterCardBattle = "6", *OpenSeaMap = "7";
  static constexpr const char *MainTaskWaiteTalk = "25051", *CannotExitPortTalk = "25050",
                              *CannotAcceptTaskTalk = "25090", *LetterTaskTalk = "25102",
                              *BusinessTaskTalk = "25105";
  static constexpr const char *AppraiseTask = "20047", *EnterBattleHint = "确定进入战斗剧情？";

  GameTaskMgr();
  explicit GameTaskMgr(const Json& save);
  Json SaveToJson() const;

  void AddOpenTask(const std::string& taskId) { OpenGameTasks.push_back(taskId); }
  bool RemoveOpenTask(const std::string& taskId);
  bool GiveUpSideTask(const std::string& taskId);  // closes the step after it
  bool RewardTaskComplete(const std::string& taskId);
  bool CheckRewardTask(const std::string& taskId) const;  // still open

  // True when a task fires; OnTalkEnd then runs once, however its talk ends.
  static bool CheckTasksTrigger(const std::string& triggerType, SimpleCallback OnTalkEnd,
                                const Ids& args = {});
  static bool JumpMainTask(const std::string& MainTask);  // as if it had been played, without its gifts

  // Side stories that can be begun, and where.
  static Ids GetCanAcceptTasks();
  static bool CheckPortTask(const std::string& port);
  static bool CheckBuildingTask(const std::string& port, const std::string& build);
  static Ids GetTaskInSea(const AreaMapData& curSea);

  // True when they have something to say.
  static bool OpenSideTaskFullTalk(const std::string& port, const std::string& building);
  static bool CheckMainTaskPort(const std::string& PortId);
  static bool CheckCanExitPort();  // says why not

  static bool CheckStatus_(const std::string& checkInfo);
  static void GetGifts_(const std::string& giftInfo, SimpleCallback end = {});

  std::string OpenMainTask;
  Ids OpenGameTasks, OpenRewardTasks;

 private:
  static bool CheckMainTask_(const std::string& trigger, SimpleCallback end, const Ids& args);
  static bool CheckSideTask_(const std::string& id, const std::string& trigger, SimpleCallback end,
                             const Ids& args);
  static bool CheckRewardTask_(const std::string& id, const std::string& trigger, SimpleCallback end,
                               const Ids& args);
  static void MainTaskComplete_(const std::string& id, SimpleCallback end);
  static void SideTaskComplete_(const std::string& id, SimpleCallback end);
  static void CardSideTaskDialog_(const std::string& id, const std::string& deck, SimpleCallback end);
  static void GetGift_(const std::string& giftInfo, SimpleCallback OnBattleSucceed, Ids& newcomers);
  static void GetBattle_(const std::string& battleId, SimpleCallback onSucceed);
  static void PresentSailors_(const Ids& sailors, SimpleCallback end);  // one panel after the other
};

class GameTaskTool {
 public:
  static bool CheckRewardTaskOk(const std::string& taskId);  // a delivery whose goods are on board
  static bool IsPromised(const std::string& goods);          // to one of the reward agents
};
