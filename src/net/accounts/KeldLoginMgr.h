// Logs a player of the second mode into the game server once a platform has told who he is, and asks the
// server for a new game. A new login or new game takes over the callback of the one before.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Json.h"

namespace KeldSea {

class KeldLoginMgr {
 public:
  static constexpr const char* CheatHint = "玩家数据异常，请联系论坛。注：非法修改数据按用户协议封号处理。";
  static inline SimpleCallback SuccessCb, NewGameCb;

  static void KeldNetLogin(const std::string& uid, const std::string& name, SimpleCallback cb);
  static void KeldTapTapLogin(SimpleCallback cb);
  static void KeldoNewGame(SimpleCallback successCb);
  static void LogOut();  // of the platform

 private:
  static void OnNetLogin_(const std::string& code, const Json& data);
  static void OnNewGame_(const std::string& code, const Json& data);
  static void Unpack_(const Json& data);
};

}  // namespace KeldSea
