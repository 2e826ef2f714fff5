// Sign in with Apple. Id and name are kept between runs until the player logs out or Apple takes them back.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class Object;

class AppleMgr {
 public:
  static constexpr const char* AppleUserIdKey = "AppleUserId";
  static constexpr const char* AppleUserNameKey = "AppleUserName";

  static void Init();  // at the start of the game
  static bool IsSupported();
  static void CheckHasUserId(SimpleCallback callback);
  static void CheckCredentialStatusForUserId(const std::string& userId, SimpleCallback callback);
  static void SignInWithApple(SimpleCallback callback);
  static void LoginSuccess(SimpleCallback callback);
  static void SetApplePrefs(const std::string& uid, const std::string& name);
  static void DeletApplePrefs();
  static void LogOut() { DeletApplePrefs(); }
};
