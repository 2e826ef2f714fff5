// When an account may be deleted and a game started over: five days after their dates, and a restart only
// with every sailor back at the beginning. Leads through the steps of a restart; the panels and requests are
// others'.
#pragma once

#include <string>

#include "core/values/DateTime.h"
#include "engine/base/Callback.h"
#include "engine/base/Dic.h"

namespace KeldSea {

class KeldAccountMgr {
 public:
  static inline DateTime RegistDate, GameStartDate;
  static void RefreshRegistDate(const std::string& date);
  static void RefreshGameStartDate(const std::string& date);

  // remainday: days to wait, for the button.
  static bool CanDeletAccount(int& remainday);
  static bool CanRestartGame(int& remainday);

  static void NetCheckDeleteAccount();
  static void ShowDeleteAccountUI();

  static void ShowRestartGameUI();
  static void NetCheckRestartGame();
  static void NetCheckRestartSuccess();
  static void NetRestartSave();
  static void NetRestartSaveSuccess();
  static void NetRestartSaveFail();

  static bool CheckAccountRestart();  // every sailor is reset
  static void RestartRestAllSailor();
  static void ResetAllSailorData(SimpleCallback successCb);
  // What the sailors' growth has cost goes into giveMats. False when the player cannot hold it.
  static bool CanResetAllSailorData(Dic<std::string, int>& giveMats);
};

}  // namespace KeldSea
