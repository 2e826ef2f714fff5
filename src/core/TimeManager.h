// Timers in game time, counted in fixed steps: they stand while the time scale is 0 and outlive scenes, so
// whoever registers one under a key takes it away again. What a timer removes is gone at once, what it adds
// counts from this step or the next.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

struct TimerObj {
  TimerObj(SimpleCallback func, float timer, bool once);

  SimpleCallback Func;
  float Timer;      // seconds
  int Counter = 0;  // steps since it was added or last ran
  bool RunOnce;

  bool Step();  // true when it ran
};

class TimeManager {
 public:
  // Every ceil(timer / 0.02)th step, 0: every step. False, and the first one stays, when the key is taken.
  bool RegisterBattleTimer(const std::string& Key, SimpleCallback func, float timer);
  std::string AutoRegisterTimer(SimpleCallback func, float timer);  // answers the key it made
  bool UnRegisterBattleTimer(const std::string& Key);
  void RunOnceTimer(SimpleCallback func, float timer);
  void SetPause(bool pause) { IsPause = pause; }
  void TimerUpdate();  // once a step, by the root object

  bool IsPause = false;

 private:
  Dic<std::string, Shared<TimerObj>> BattleTimerDic_;
  std::vector<Shared<TimerObj>> RunOnceList_;
};
