// Login with WeChat, through the application's Android side. One login and one check are under way at a time.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class WeChatManager {
 public:
  static constexpr const char* WX_TOKEN_KEY = "wxToken";  // a stored setting; "null" counts as none
  static inline SimpleCallback SuccessCallback;
  static inline SimpleCallback_Bool CheckWxInstallCallback;

  static void CheckWeChatInstall(SimpleCallback_Bool callback);
  static void WeChatLogin(SimpleCallback callback);
  static void WeChatLogout();

  // What the Android side answers.
  static void WeChatInstallResult(const std::string& result);
  static void LoginSuccess(const std::string& userInfo);
  static void LoginFail(const std::string& code, const std::string& text);
  static void RefreshLoginToken(const std::string& token);
};
