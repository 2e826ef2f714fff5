// The first mode's login to the game server, and its notice.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Json.h"

class LoginMgr {
 public:
  static inline SimpleCallback SuccessCb;
  static inline SimpleCallback_String NoticeCb;

  static void NetLogin(const std::string& uid, const std::string& name, SimpleCallback callback);
  static void NetNotice(SimpleCallback_String callback);
  static void BackToLogin();

 private:
  static void OnNetLogin(const std::string& code, const Json& data);
  static void OnNetFailed_() { BackToLogin(); }
};
