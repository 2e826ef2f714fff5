#include "net/channels/TapTapMgr.h"

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/service/Platform.h"
#include "engine/service/Settings.h"
#include "net/transport/NetLog.h"
#include "net/transport/NetMessager.h"

void TapTapMgr::Init() {
  Platform::SetUpPlatform({Settings::GetString("ClientID"), Settings::GetString("ClientToken"),
                           Settings::GetString("ApiUrl"), "CN",
                           NetMessager::GAMEMODE + "_2_" + NetMessager::SUB_CHANNEL, Platform::Version()});
}

void TapTapMgr::TapTapLogin(SimpleCallback_Int onResult) {
  Platform::PlatformLogin([onResult](int result, const std::string& profile) {
    if (result != ResultCode_Success) {
      tLog::Log("捕获到TapTap登陆失败:" + ToText(result));
      return onResult(result);
    }
    Json user;
    try {
      user = Json::Parse(profile, "platform profile");
    } catch (const ParseError& error) {
      tLog::Log(std::string("其他错误登陆异常：") + error.what());
      return onResult(ResultCode_Fail);
    }
    TapUserUID = user["openid"].AsString();
    TapUserNAME = user["nickname"].AsString();
    NetMessager::SID = NetMessager::LoginType_TapTap;
    NetLog::Log(user, "TapTap 登录成功");
    onResult(result);
  });
}

void TapTapMgr::TapTapLogOut() {
  if (TapUserUID.empty()) return;
  tLog::Log("TapTap Logout");
  TapUserUID = TapUserNAME = "";
  Platform::PlatformLogout();
}
