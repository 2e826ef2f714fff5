// The talk with a port's fame officer, who hands out the tasks that lead to the next rank and rewards them.
// What is on offer and what has been taken is kept by KeldPlayerAchieveData.
#pragma once

#include <string>

#include "ui/port/TownDialog.h"

namespace KeldSea {

class ForceTaskWidget;

class ForceTaskDialog : public TownDialog {
 public:
  static constexpr const char *AcceptTaskTalk = "fnchat194", *HasTaskTalk = "fnchat195",
                              *DnoeTalk = "fnchat196", *NoBagTaskTalk = "fnchat197",
                              *NoTaskTalk = "fnchat201", *InvestTaskTalk = "fnchat202",
                              *GetTaskTalk = "fnchat204", *MaxRankTalk = "fnchat363";
  static ForceTaskDialog* CreatMe(Object* parent, SimpleCallback exitCb = {});

  Ref<ForceTaskWidget> TaskWidget;

  void OnSelctTask(const std::string& taskId);
  void OnInvestTask();
  void OnStopTask();
  void OnStopConfirm();
  void OnStopCancel();
  void OnTalkEnd();
  void OnExit() { Quit(); }

 private:
  void InitDilog();
};

}  // namespace KeldSea
