#include "core/TimeManager.h"

#include <algorithm>
#include <cmath>

#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"

TimerObj::TimerObj(SimpleCallback func, float timer, bool once)
    : Func(std::move(func)), Timer(timer), RunOnce(once) {}

bool TimerObj::Step() {
  constexpr float Hair = 1e-3f;  // 5 s are 250 steps, whatever the rounding
  if (static_cast<float>(++Counter) + Hair < Timer / Time::Step) return false;
  Loop::Guard([this] { Func(); }, "timer");
  Counter = 0;
  return true;
}

bool TimeManager::RegisterBattleTimer(const std::string& Key, SimpleCallback func, float timer) {
  if (BattleTimerDic_.Add(Key, std::make_shared<TimerObj>(std::move(func), timer, false))) return true;
  LogFault("重复注册Timer:" + Key);
  return false;
}

std::string TimeManager::AutoRegisterTimer(SimpleCallback func, float timer) {
  std::string key = Utils::GenerateUnRepeatNumStr(12);
  if (BattleTimerDic_.Add(key, std::make_shared<TimerObj>(std::move(func), timer, false))) return key;
  tLog::LogError("居然能够重复！！注册Timer:" + key);
  return {};
}

bool TimeManager::UnRegisterBattleTimer(const std::string& Key) {
  if (BattleTimerDic_.Remove(Key)) return true;
  tLog::LogError("没有这个Timer:" + Key);
  return false;
}

void TimeManager::RunOnceTimer(SimpleCallback func, float timer) {
  RunOnceList_.push_back(std::make_shared<TimerObj>(std::move(func), timer, true));
}

void TimeManager::TimerUpdate() {
  if (IsPause) return;
  for (auto& [key, entry] : BattleTimerDic_) {
    auto timer = entry;  // it may take itself away
    if (timer->Func.Gone())
      BattleTimerDic_.Remove(std::string(key));
    else
      timer->Step();
  }
  auto once = RunOnceList_;
  std::erase_if(once, [](auto& timer) { return !timer->Func.Gone() && !timer->Step(); });
  std::erase_if(RunOnceList_, [&](auto& timer) { return std::count(once.begin(), once.end(), timer) > 0; });
}
