#include "net/channels/WeChatManager.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/scene/Loop.h"
#include "engine/service/Settings.h"
#include "net/accounts/KeldLoginMgr.h"
#include "net/accounts/LoginMgr.h"
#include "net/channels/HandOn.h"
#include "net/transport/NetMessager.h"
#include "ui/framework/UIManager.h"

void Hooks::WeChatInstallResult(const std::string& installed) {
  WeChatManager::WeChatInstallResult(installed);
}

void Hooks::WeChatLoginSuccess(const std::string& user) {
  WeChatManager::LoginSuccess(user);
}

void Hooks::WeChatLoginFail(const std::string& code, const std::string& text) {
  WeChatManager::LoginFail(code, text);
}

void Hooks::WeChatRefreshToken(const std::string& token) {
  WeChatManager::RefreshLoginToken(token);
}

void WeChatManager::CheckWeChatInstall(SimpleCallback_Bool callback) {
  CheckWxInstallCallback = std::move(callback);
  Global::Main->CheckWeiChatInstall();
}

void WeChatManager::WeChatInstallResult(const std::string& result) {
  if (result == "1")
    tLog::Log("检测微信是否安装：已安装");
  else if (result == "0")
    tLog::Log("检测微信是否安装：未安装");
  else
    tLog::LogError("检测微信是否安装：未知错误码" + result);
  CheckWxInstallCallback(result == "1");
}

void WeChatManager::WeChatLogin(SimpleCallback callback) {
  SuccessCallback = std::move(callback);
  std::string token = Settings::GetString(WX_TOKEN_KEY, "null");
  if (token == "null")
    Global::Main->WeChatLogin();
  else
    Global::Main->WeChatTokenLogin(token);
}

void WeChatManager::LoginSuccess(const std::string& userInfo) {
  HandOn([&] {
    Json user = Json::Parse(userInfo, "WeChat user");
    std::string id = user["openid"].AsString(), name = user["nickname"].AsString();
    tLog::Log("微信获取用户信息成功：");
    NetMessager::SID = NetMessager::LoginTyep_WeChat;
    if (NetMessager::GAMEMODE == NetMessager::MOD_SEA)
      LoginMgr::NetLogin(id, name, SuccessCallback);
    else if (NetMessager::GAMEMODE == NetMessager::MOD_KELD)
      KeldSea::KeldLoginMgr::KeldNetLogin(id, name, SuccessCallback);
    else
      LogFault("未处理该类型:" + NetMessager::GAMEMODE);
  });
}

void WeChatManager::LoginFail(const std::string& code, const std::string& text) {
  tLog::Log("微信登陆失败，code:" + code + ", 文本：" + text);
  Settings::Delete(WX_TOKEN_KEY);
  UIManager::MessageBox("登陆失败," + text + "。错误码：" + code, [] { Loop::Quit(); });
}

void WeChatManager::RefreshLoginToken(const std::string& token) {
  Settings::SetString(WX_TOKEN_KEY, token);
}
void WeChatManager::WeChatLogout() {
  Settings::Delete(WX_TOKEN_KEY);
}
