// One task of a side story. The first of a story waits to be picked up in a port; each one opens the next.
#pragma once

#include "game/task/KeldTaskObjBase.h"

namespace KeldSea {

class KeldSideTaskObj : public KeldTaskObjBase {
 public:
  explicit KeldSideTaskObj(const std::string& id);
  explicit KeldSideTaskObj(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  int IsNewTask = 1;  // 0 once the player has seen it in the list

  bool CheckNewTask() const { return IsNewTask == 1; }
  void SetTaskRead() { IsNewTask = 0; }
  bool CheckStartTask() const { return Cfg_().Str("stype") == "1"; }
  bool CheckEndTask() const { return Cfg_().Str("stype") == "2"; }
  std::string GetTaskChatId() const { return Cfg_().Str("chatid"); }
  std::string GetPreTask() const { return Cfg_().Str("leadstory"); }
  std::string GetNextTask() const { return Cfg_().Str("nextstory"); }
  std::vector<std::string> GetTriggerType() const;

  std::string GetAcceptPort() const;  // where its story begins; empty for later tasks
  std::string GetAcceptNpc(
      const std::string& portId) const;  // "T1,t_old": place and person; "null" when not there

  std::string GetTriggerInfo() const override { return Cfg_().Str("type"); }
  std::string GetConditions() const override { return Cfg_().Str("con"); }
  std::string GetGiftsInfo() const override { return Cfg_().Str("gift"); }
  std::string GetAcceptHint() const override { return Cfg_().Str("accept"); }

 private:
  const Row& Cfg_() const;
};

}  // namespace KeldSea
