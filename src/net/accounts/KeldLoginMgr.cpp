#include "net/accounts/KeldLoginMgr.h"

#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "engine/service/Platform.h"
#include "game/state/KeldGameEvent.h"
#include "net/accounts/CentralClock.h"
#include "net/accounts/KeldAccountMgr.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/accounts/PlayerProfile.h"
#include "net/channels/TapTapMgr.h"
#include "net/channels/WeChatManager.h"
#include "net/transport/KeldNetMgr.h"
#include "net/transport/NetLog.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"

namespace KeldSea {

// --- Login

void KeldLoginMgr::KeldNetLogin(const std::string& uid, const std::string& name, SimpleCallback cb) {
  SuccessCb = std::move(cb);
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "登陆账号中...");
  KeldNetMgr::NetLogin(uid, name, OnNetLogin_, KeldGameEvent::BackToLogin);
}

void KeldLoginMgr::OnNetLogin_(const std::string& code, const Json& data) {
  tLog::Log("登陆回调" + code);
  UIManager::KillLoadingPanel();
  if (code == KeldNetMgr::SUCCESS) {
    tLog::Log("登陆成功!");
    return Unpack_(data);
  }
  tLog::LogError("登陆失败");
  if (code == NetMessager::DAMAGED) return NetMessager::ShowDamagedFolder();
  KeldUIManager::SystemMessageBox("登陆失败", KeldGameEvent::BackToLogin);
}

void KeldLoginMgr::Unpack_(const Json& data) {
  NetLog::Log(data, "返回玩家数据");
  const Json& player = data["player"];
  if (player["tags"].Count() > 0) return KeldUIManager::SystemMessageBox(CheatHint, Loop::End);
  KeldSaveMgr::RefreshMini(Json::Parse(data["minisave"].AsString()));
  NetLog::Log(KeldSaveMgr::miniJson, "minisave");
  KeldSaveMgr::RefreshMData(data["mdata"]);
  tLog::Log(data["regdate"], "regdate");
  KeldAccountMgr::RefreshRegistDate(data["regdate"].AsString());
  PlayerProfile::InitPlayerData(player);
  tLog::Log(PlayerProfile::playerData->GID, "玩家gid");
  Platform::SetCountedUser(player["uid"].AsString(), player["name"].AsString());
  CentralClock::InitClock();
  SuccessCb();
}

void KeldLoginMgr::KeldTapTapLogin(SimpleCallback cb) {
  TapTapMgr::TapTapLogin([cb](int result) {
    switch (result) {
      case TapTapMgr::ResultCode_Success:
        return KeldNetLogin(TapTapMgr::TapUserUID, TapTapMgr::TapUserNAME, cb);
      case TapTapMgr::ResultCode_Cancel:
        return KeldUIManager::SystemMessageBox("登陆取消，点击确定退出程序。", Loop::End);
      case TapTapMgr::ResultCode_Fail:
        return KeldUIManager::SystemMessageBox("登陆失败，点击确定退出程序。", Loop::End);
      default:
        return KeldUIManager::SystemMessageBox("未知原因导致登陆失败，点击确定退出程序。", Loop::End);
    }
  });
}

void KeldLoginMgr::LogOut() {
  tLog::Log(NetMessager::SID + "平台退出登录");
  if (NetMessager::SID == NetMessager::LoginType_TapTap)
    TapTapMgr::TapTapLogOut();
  else if (NetMessager::SID == NetMessager::LoginTyep_WeChat)
    WeChatManager::WeChatLogout();
  else if (NetMessager::SID != NetMessager::LoginType_Editor)
    tLog::LogError("未处理当前平台：" + NetMessager::SID);
}

// --- New game

void KeldLoginMgr::KeldoNewGame(SimpleCallback successCb) {
  NewGameCb = std::move(successCb);
  KeldNetMgr::NewGame(OnNewGame_);
}

void KeldLoginMgr::OnNewGame_(const std::string& code, const Json& data) {
  UIManager::KillLoadingPanel();
  if (code != KeldNetMgr::SUCCESS) {
    KeldUIManager::MessageBox("开始新游戏失败，请重试");
    return;
  }
  NewGameCb();  // the opening scene loads meanwhile and reads the rest when it stands
  KeldSaveMgr::RefreshMini(Json::Parse(data["mini"].AsString()));
  NetLog::Log(KeldSaveMgr::miniJson, "minisave");
  KeldSaveMgr::RefreshPlayerRoleData(data["roles"]);
  NetLog::Log(KeldSaveMgr::PlayerRoleData, "prdata");
  tLog::Log(data["startdate"], "startdate");
  KeldAccountMgr::RefreshGameStartDate(data["startdate"].AsString());
}

}  // namespace KeldSea
