/*
 * Works out the waiting times and drives a restart as a chain of callbacks. The sailors are reset
 * first, then the server is asked, the save is uploaded, and only after a good upload and a last
 * look at the sailors does the restart request go out. Message boxes link several steps, so the
 * chain rests until the player confirms. A failed step ends in a message and the chain stops
 * there.
 */
#include "net/accounts/KeldAccountMgr.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/TimeTagTools.h"
#include "core/values/Utils.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/TradeFleetData.h"
#include "net/accounts/CentralClock.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/screens/KeldAccountConfirmPanel.h"
#include "net/transport/KeldNetMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void KeldAccountMgr::RefreshRegistDate(const std::string& date) {
  RegistDate = CentralClock::StrToDate(date);
}
void KeldAccountMgr::RefreshGameStartDate(const std::string& date) {
  GameStartDate = CentralClock::StrToDate(date);
}

// True once FiveDay has passed since the date. Until then one is added to the whole TFHours left,
// so the last stretch still shows 1, and 0 appears only together with true.
static bool FiveDaysAfter(DateTime date, const char* tag, int& remainday) {
  long long left = TimeTagTools::GetDate_Second(date) - TimeTagTools::GetTimeTag() + KeldConfig::FiveDay;
  remainday = left < 1 ? 0 : static_cast<int>(left / KeldConfig::TFHour) + 1;
  if (left >= 1) tLog::Log(left, tag);
  return left < 1;
}

bool KeldAccountMgr::CanDeletAccount(int& remainday) {
  return FiveDaysAfter(RegistDate, "CanDeletAccount", remainday);
}
bool KeldAccountMgr::CanRestartGame(int& remainday) {
  return FiveDaysAfter(GameStartDate, "CanRestartAccount", remainday);
}

void KeldAccountMgr::NetCheckDeleteAccount() {
  KeldNetMgr::CheckDeletAccount();
}

void KeldAccountMgr::ShowDeleteAccountUI() {
  if (auto* panel = KeldUIManager::CreatePanel<KeldAccountConfirmPanel>()) panel->ShowDeletAccount();
}

void KeldAccountMgr::ShowRestartGameUI() {
  if (auto* panel = KeldUIManager::CreatePanel<KeldAccountConfirmPanel>()) panel->ShowRestartGame();
}

// --- The steps of a restart

void KeldAccountMgr::NetCheckRestartGame() {
  KeldNetMgr::CheckRestartGame();
}

void KeldAccountMgr::NetCheckRestartSuccess() {
  KeldUIManager::MessageBox("服务器验证成功,将向服务器上传存档并进行进度再起", NetRestartSave);
}

void KeldAccountMgr::NetRestartSave() {
  // The restart request hangs on the success callback, so it is not sent when the upload fails.
  KeldSaveMgr::NetSave(NetRestartSaveSuccess, NetRestartSaveFail);
}

// The reset and this step are separate calls, so the state of all sailors is tested again before
// the request that restarts the game.
void KeldAccountMgr::NetRestartSaveSuccess() {
  if (CheckAccountRestart())
    KeldNetMgr::RestartGame();
  else
    KeldUIManager::MessageBox("再起失败，仍有海员未重置");
}

void KeldAccountMgr::NetRestartSaveFail() {
  KeldUIManager::MessageBox("上传存档失败，请稍后重试");
}

// --- Sailors

bool KeldAccountMgr::CheckAccountRestart() {
  auto sailors = KeldPlayerGameData::Me->GetAllSailors();
  // With no sailors at all this is true.
  return std::all_of(sailors.begin(), sailors.end(), [](auto& sailor) { return sailor->CheckReset(); });
}

void KeldAccountMgr::RestartRestAllSailor() {
  ResetAllSailorData(NetCheckRestartGame);
}

// All or nothing: the room for the returned materials is tested before anything changes. successCb
// is passed to the closing message box and is not used when the reset is refused.
void KeldAccountMgr::ResetAllSailorData(SimpleCallback successCb) {
  Dic<std::string, int> giveMats;
  if (!CanResetAllSailorData(giveMats)) {
    KeldUIManager::MessageBox("重置失败，检测到重置后您的海员碎片或精华将超出上限，请消耗后再进行重置。");
    return;
  }
  // The amounts were added up before any sailor is reset; afterwards the growth they are reckoned
  // from would be gone.
  KeldGameUtils::GetMats(giveMats, false);
  auto& game = *KeldPlayerGameData::Me;
  // Skips the same sailors as CanResetAllSailorData, so those who are reset are exactly those
  // whose materials were returned.
  for (auto& sailor : game.GetAllSailors())
    if (!sailor->CheckReset()) sailor->Reset();
  // The fleets follow once every sailor is reset, so that they are refreshed from the final state.
  game.TradeFleet->RefreshData();
  game.FleetData->RefreshData();
  game.BattleFleet->RefreshData();
  KeldUIManager::MessageBox("重置成功，将向服务器发起再起验证。", std::move(successCb));
}

// Adds up over all sailors before it tests the limits: two who return 30 and 40 of one material
// are tested as 70, which may be too much though either would fit alone. giveMats is filled even
// when the result is false.
bool KeldAccountMgr::CanResetAllSailorData(Dic<std::string, int>& giveMats) {
  for (auto& sailor : KeldPlayerGameData::Me->GetAllSailors())
    if (!sailor->CheckReset()) Utils::AddDic(giveMats, KeldSailorTools::GetSailorRestMats(*sailor));
  for (auto& [id, count] : giveMats)
    if (KeldGameUtils::CheckMatFull(id, count)) return false;
  return true;
}

}  // namespace KeldSea
