// A task that the player holds in the first mode. Which tasks wait for their event is GameTaskMgr's matter.
#pragma once

#include <string>

#include "engine/base/Json.h"

class GameTaskObj {
 public:
  static constexpr int MainTask = 1, SideTask = 2, RewardTask = 3;

  GameTaskObj(std::string id, int type, int isProgress)
      : Id(std::move(id)), Type(type), IsProgress(isProgress) {}
  explicit GameTaskObj(const Json& save);
  Json SaveToJson() const {
    return Json::Object({{"id", Id}, {"type", Type}, {"prog", IsProgress}, {"show", IsShow}});
  }

  bool CheckProgress() const { return IsProgress == 1; }
  bool CheckShow() const { return IsShow == 1; }
  void Show() { IsShow = 1; }

  std::string Id;
  int Type, IsProgress;
  int IsShow = 0;  // the player has opened it
};
