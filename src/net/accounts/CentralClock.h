// The clock of all real-time rules of the second mode: the game server's time, counted on by itself each real
// second and asked for again every ten.
#pragma once

#include <string>

#include "core/values/DateTime.h"
#include "engine/base/Json.h"

namespace KeldSea {

class CentralClock {
 public:
  static constexpr int TickUpdateKey = 1;  // in the root object's table of tasks
  static constexpr int SyncServerKey = 2;
  static inline bool IsInit = false;
  static inline int Counter = 0;  // seconds since the server answered
  static inline DateTime TheClock;
  static inline bool Synced = false;

  static void InitClock();  // at the first login; later calls do nothing
  static void SyncWithServerTenSec_();
  static void CheckServerTime();
  static void ReSyncServerTime_();
  static void LocalTickUpdate();
  static void OnSyncWithSvr(const std::string& errcode, const Json& data);

  static DateTime StrToDate(const std::string& TimeStr);  // "2023-7-15-9-5-30"
  static DateTime GetTime() { return TheClock; }
  // In ticks.
  static long long CheckCountDown(DateTime UpTime) { return UpTime.Ticks - TheClock.Ticks; }
  static long long CheckPastTime(DateTime lastTime) { return TheClock.Ticks - lastTime.Ticks; }
};

}  // namespace KeldSea
