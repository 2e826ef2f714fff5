#include "firstmode/records/GameTaskMgr.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "engine/base/Number.h"
#include "firstmode/records/SaveTexts.h"

static GameTaskMgr::Ids KnownIds(const Table& table, const std::string& text) {
  GameTaskMgr::Ids ids = SaveTexts::Ids(text);
  for (auto& id : ids) SaveTexts::Known(table, id);
  return ids;
}

static bool RemoveFirst(GameTaskMgr::Ids& ids, const std::string& id) {
  auto found = std::ranges::find(ids, id);
  if (found == ids.end()) return false;
  ids.erase(found);
  return true;
}

GameTaskObj::GameTaskObj(const Json& save)
    : Id(SaveTexts::Str(save, "id")),
      Type(SaveTexts::Int(save, "type")),
      IsProgress(SaveTexts::Int(save, "prog")),
      IsShow(SaveTexts::Int(save, "show")) {}

GameTaskMgr::GameTaskMgr()
    : OpenMainTask(GameConfig::FirstMainTask), OpenRewardTasks(GameConfig::RewardTaskCfg.Keys()) {
  for (auto& [id, row] : GameConfig::SideTaskCfg)
    if (row.Str("leadstory") == "0") OpenGameTasks.push_back(id);
}

GameTaskMgr::GameTaskMgr(const Json& save)
    : OpenMainTask(SaveTexts::Known(GameConfig::MainTaskCfg, SaveTexts::Str(save, "maintask"))),
      OpenGameTasks(KnownIds(GameConfig::SideTaskCfg, SaveTexts::Str(save, "sidetask"))),
      OpenRewardTasks(save.Has("rewardtask") ? KnownIds(GameConfig::RewardTaskCfg, save.Str("rewardtask"))
                                             : GameConfig::RewardTaskCfg.Keys()) {}

Json GameTaskMgr::SaveToJson() const {
  return Json::Object({{"maintask", OpenMainTask},
                       {"sidetask", Join(OpenGameTasks, ",")},
                       {"rewardtask", Join(OpenRewardTasks, ",")}});
}

bool GameTaskMgr::RemoveOpenTask(const std::string& taskId) {
  return RemoveFirst(OpenGameTasks, taskId);
}
bool GameTaskMgr::GiveUpSideTask(const std::string& taskId) {
  return RemoveOpenTask(GameConfig::SideTaskCfg[taskId].Str("nextstory"));
}
bool GameTaskMgr::RewardTaskComplete(const std::string& taskId) {
  return RemoveFirst(OpenRewardTasks, taskId);
}
bool GameTaskMgr::CheckRewardTask(const std::string& taskId) const {
  return std::ranges::count(OpenRewardTasks, taskId) > 0;
}
