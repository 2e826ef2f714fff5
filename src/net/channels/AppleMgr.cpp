#include "net/channels/AppleMgr.h"

#include "core/tLog.h"
#include "engine/base/Json.h"
#include "engine/scene/Loop.h"
#include "engine/service/Platform.h"
#include "engine/service/Settings.h"
#include "net/accounts/LoginMgr.h"
#include "net/channels/HandOn.h"
#include "net/transport/NetMessager.h"
#include "ui/framework/UIManager.h"

void AppleMgr::Init() {
  if (!IsSupported()) return;
  Platform::OnAppleRevoked([](const std::string& why) {
    tLog::Log("Received revoked callback " + why);
    DeletApplePrefs();
  });
}

bool AppleMgr::IsSupported() {
  return Platform::AppleSupported();
}

void AppleMgr::CheckHasUserId(SimpleCallback callback) {
  if (Settings::Has(AppleUserIdKey))
    CheckCredentialStatusForUserId(Settings::GetString(AppleUserIdKey), std::move(callback));
  else
    SignInWithApple(std::move(callback));
}

void AppleMgr::CheckCredentialStatusForUserId(const std::string& userId, SimpleCallback callback) {
  enum { Failed = -1, Revoked = 0, Authorized = 1, NotFound = 2 };
  Platform::AppleCredential(userId, [callback](int state) {
    if (state == Authorized) return LoginSuccess(callback);
    if (state == Failed) tLog::Log("Error while trying to get credential state");
    if (state != Failed && state != Revoked && state != NotFound) return;
    DeletApplePrefs();
    SignInWithApple(callback);
  });
}

void AppleMgr::SignInWithApple(SimpleCallback callback) {
  tLog::Log("SignInWithApple");
  Platform::AppleLogin([callback](bool ok, const std::string& result) {
    if (!ok) {
      tLog::LogError("Sign in with Apple failed " + result);
      UIManager::MessageBox("未知原因登录失败", [] { Loop::Quit(); });
      return;
    }
    tLog::Log("登录成功！");
    HandOn([&] {
      Json user = Json::Parse(result, "Apple user");
      SetApplePrefs(user["openid"].AsString(), user["nickname"].AsString());
      LoginSuccess(callback);
    });
  });
}

void AppleMgr::LoginSuccess(SimpleCallback callback) {
  NetMessager::SID = NetMessager::LoginType_Apple;
  if (!Settings::Has(AppleUserIdKey)) tLog::LogError("没有获取AppleUserId");
  HandOn([&] {
    LoginMgr::NetLogin(Settings::GetString(AppleUserIdKey), Settings::GetString(AppleUserNameKey),
                       std::move(callback));
  });
}

void AppleMgr::SetApplePrefs(const std::string& uid, const std::string& name) {
  Settings::SetString(AppleUserIdKey, uid);
  Settings::SetString(AppleUserNameKey, name);
}

void AppleMgr::DeletApplePrefs() {
  Settings::Delete(AppleUserIdKey);
  Settings::Delete(AppleUserNameKey);
}
