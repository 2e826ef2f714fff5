#include "net/accounts/LoginMgr.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "engine/service/Platform.h"
#include "net/accounts/PlayerProfile.h"
#include "net/accounts/SaveMgr.h"
#include "net/transport/MessageMgr.h"
#include "ui/framework/UIManager.h"

void LoginMgr::NetLogin(const std::string& uid, const std::string& name, SimpleCallback callback) {
  SuccessCb = std::move(callback);
  MessageMgr::NetLogin(uid, name, OnNetLogin, OnNetFailed_);
}

void LoginMgr::OnNetLogin(const std::string& code, const Json& data) {
  if (code != MessageMgr::SUCCESS) {
    tLog::LogError("登陆失败");
    if (code == NetMessager::DAMAGED) return NetMessager::ShowDamagedFolder();
    UIManager::MessageBox("登陆失败", BackToLogin);
    return;
  }
  tLog::Log("登陆成功!");
  const Json& player = data["player"];
  if (player["tags"].Count() > 0) {
    UIManager::MessageBox("玩家数据异常，请联系论坛。注：非法修改数据按用户协议封号处理。",
                          [] { Loop::Quit(); });
    return;
  }
  SaveMgr::RefreshMini(Json::Parse(data["minisave"].AsString()));
  PlayerProfile::InitPlayerData(player);
  Platform::SetCountedUser(player["uid"].AsString(), player["name"].AsString());
  SuccessCb();
}

void LoginMgr::NetNotice(SimpleCallback_String callback) {
  NoticeCb = std::move(callback);
  MessageMgr::NetNotice([](const std::string& code, const Json& data) {
    if (code == MessageMgr::SUCCESS)
      NoticeCb(data["notice"].AsString());
    else
      tLog::LogError("获取公告失败！");
  });
}

void LoginMgr::BackToLogin() {
  Global::Main->LoadLoginScene();
}
