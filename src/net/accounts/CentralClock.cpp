/*
 * Keeps a running time that one task moves on by a second and another has corrected by the server.
 * Synced is false while a request is out, which also stops the count towards the next one. A good
 * answer replaces the time and starts the count again; a failed one opens a message box whose
 * button sends a new request. The rest of the game reads the result through TimeTagTools.
 */
#include "net/accounts/CentralClock.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "engine/scene/Time.h"
#include "net/transport/KeldNetMgr.h"
#include "net/transport/NetMessager.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void CentralClock::InitClock() {
  if (IsInit) return;
  // The local time serves until the first answer arrives.
  TheClock = DateTime(Time::Ticks());
  // Passed as a function, not as a value, so time tags follow every tick and correction.
  TimeTagTools::Clock = GetTime;
  Global::Main->RegisterTimeTask(TickUpdateKey, LocalTickUpdate);
  Global::Main->RegisterTimeTask(SyncServerKey, SyncWithServerTenSec_);
  KeldNetMgr::SyncBattleClock(OnSyncWithSvr);
  IsInit = true;
}

void CentralClock::LocalTickUpdate() {
  TheClock = TheClock.AddSeconds(1);
}

void CentralClock::SyncWithServerTenSec_() {
  if (NetMessager::GAMEMODE != NetMessager::MOD_KELD) return;  // the first mode's server has no clock
  // Synced is tested first, so Counter stands still until an answer has come.
  if (Synced && ++Counter >= 10) CheckServerTime();
}

void CentralClock::CheckServerTime() {
  Synced = false;
  Counter = 0;
  KeldNetMgr::SyncBattleClock(OnSyncWithSvr);
}

void CentralClock::OnSyncWithSvr(const std::string& errcode, const Json& data) {
  Synced = errcode == KeldNetMgr::SUCCESS;
  if (Synced)
    TheClock = StrToDate(data["time"].AsString());
  else
    ReSyncServerTime_();
}

void CentralClock::ReSyncServerTime_() {
  tLog::LogError("对表失败!");
  KeldUIManager::SystemMessageBox("网络时钟错误,点击确定重连服务器", CheckServerTime);
}

DateTime CentralClock::StrToDate(const std::string& TimeStr) {
  // These stand in for missing pieces: "2023-7-15" is that day at midnight. Pieces after the sixth
  // are ignored.
  int part[6] = {1, 1, 1, 0, 0, 0};
  auto pieces = Split(TimeStr, '-');
  for (size_t i = 0; i < pieces.size() && i < 6; ++i) part[i] = ParseInt(pieces[i]);
  return DateTime(part[0], part[1], part[2], part[3], part[4], part[5]);
}

}  // namespace KeldSea

// Asks at once instead of waiting for the count of ten, since the local ticks may have paused in
// the background.
void Hooks::BackToForeground() {
  using namespace KeldSea;
  if (NetMessager::GAMEMODE == NetMessager::MOD_KELD) CentralClock::CheckServerTime();
}
