#include "net/transport/KeldNetMgr.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "net/accounts/KeldAccountMgr.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/accounts/PlayerProfile.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"

namespace KeldSea {

const Dic<std::string, std::string> KeldNetMgr::NetAPI = {
    {"debug", NetAPI_Debug},
    {"bclock", NetAPI_Bclock},
    {"login", NetAPI_Login},
    {"save", NetAPI_Save},
    {"load", NetAPI_Load},
    {"verifyId", NetAPI_VerifyId},
    {"mailread", NetAPI_Mailread},
    {"mail", NetAPI_Mail},
    {"newgame", NetAPI_Newgame},
    {"account_delete", NetAPI_AccountDelete},
    {"account_reborn", NetAPI_Reborn},
    {"account_checkreg", NetAPI_CheckReg},
    {"account_checkreborn", NetAPI_CheckReborn},
    {"exchange", NetAPI_Exchange},
};

namespace {

Json Uid() {
  return Json::Object({{"uid", PlayerProfile::Uid()}});
}
Json UidAndSid() {
  return Json::Object({{"uid", PlayerProfile::Uid()}, {"sid", NetMessager::SID}});
}
void ShowLoading() {
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "");
}

}  // namespace

KeldNetMgr::KeldNetMgr(Object* root) {
  NetMessagerSender = root->Get<NetMessager>();
}

void KeldNetMgr::Send_(const std::string& key, const Json& body, HttpCallback cb, SimpleCallback failedCb) {
  NetMessagerSender->SendNetMsg(NetAPI.Get(key), body, std::move(cb), std::move(failedCb));
}

void KeldNetMgr::SendAccount_(const std::string& key, HttpCallback cb) {
  ShowLoading();
  Send_(key, Uid(), [cb](const std::string& code, const Json& data) {
    UIManager::KillLoadingPanel();
    cb(code, data);
  });
}

// --- Replies that go to the caller

void KeldNetMgr::NetLogin(const std::string& uid, const std::string& name, HttpCallback cb,
                          SimpleCallback failedCb) {
  Json body =
      Json::Object({{"uid", uid}, {"sid", NetMessager::SID}, {"name", name}, {"uch", std::to_string(UCH)}});
  Send_("login", body, std::move(cb), std::move(failedCb));
}

void KeldNetMgr::NewGame(HttpCallback callback) {
  ShowLoading();
  Send_("newgame", Uid(), std::move(callback));
}

void KeldNetMgr::NetSave(const Json& mini, const Json& saveData, const Json& anti, const Json& prdata,
                         HttpCallback cb, SimpleCallback failedCb) {
  Json body = UidAndSid();
  body["mini"] = mini.Write();
  body["save"] = saveData.Write();
  body["anti"] = anti.Write();
  body["prdata"] = prdata;
  Send_("save", body, std::move(cb), std::move(failedCb));
}

void KeldNetMgr::NetLoad(HttpCallback cb) {
  Send_("load", UidAndSid(), std::move(cb));
}
void KeldNetMgr::NetGetMail(HttpCallback cb) {
  Send_("mail", UidAndSid(), std::move(cb));
}

void KeldNetMgr::NetMailRead(const std::string& mid, HttpCallback cb) {
  Json body = Uid();
  body["mid"] = mid;
  Send_("mailread", body, std::move(cb));
}

void KeldNetMgr::SendVerifyMsg(const std::string& Name, const std::string& idNum, HttpCallback callback) {
  Send_("verifyId", Json::Object({{"idnum", idNum}, {"name", Name}}), std::move(callback));
}

void KeldNetMgr::SyncBattleClock(HttpCallback cb) {
  NetMessagerSender->SilenceSendNetMsg(NetAPI_Bclock, Json::Object(), std::move(cb), false);
}

// --- The account

void KeldNetMgr::CheckDeletAccount() {
  SendAccount_("account_checkreg", OnCheckDeletAccount_);
}
void KeldNetMgr::DeletAccount() {
  SendAccount_("account_delete", OnDeletAccount_);
}
void KeldNetMgr::CheckRestartGame() {
  SendAccount_("account_checkreborn", OnCheckRestartGame_);
}
void KeldNetMgr::RestartGame() {
  SendAccount_("account_reborn", OnRestartGame_);
}

void KeldNetMgr::OnCheckDeletAccount_(const std::string& code, const Json& data) {
  if (code != SUCCESS && code != NOTYET) {
    KeldUIManager::MessageBox("删除账号失败");
    return;
  }
  KeldAccountMgr::RefreshRegistDate(data["timestr"].AsString());
  int days = 0;
  if (code == SUCCESS && KeldAccountMgr::CanDeletAccount(days))
    KeldAccountMgr::ShowDeleteAccountUI();
  else
    KeldUIManager::MessageBox("注册账号时间不够5天，删除失败");
}

void KeldNetMgr::OnCheckRestartGame_(const std::string& code, const Json& data) {
  if (code != SUCCESS && code != NOTYET) {
    KeldUIManager::MessageBox("再起失败");
    return;
  }
  KeldAccountMgr::RefreshGameStartDate(data["timestr"].AsString());
  int days = 0;
  if (code == SUCCESS && KeldAccountMgr::CanRestartGame(days))
    KeldAccountMgr::NetCheckRestartSuccess();
  else
    KeldUIManager::MessageBox("进度不够5天，再起失败");
}

void KeldNetMgr::OnDeletAccount_(const std::string& code, const Json&) {
  if (code == SUCCESS)
    KeldUIManager::MessageBox("注销成功，点击确认关闭游戏", Loop::End);
  else
    KeldUIManager::MessageBox(code == NOTYET ? "注册账号时间不够5天，注销失败" : "注销账号失败");
}

void KeldNetMgr::OnRestartGame_(const std::string& code, const Json&) {
  if (code == SUCCESS)
    KeldUIManager::MessageBox("进度再起成功！点击确认后将关闭游戏，记得再次点开哦！", Loop::End);
  else
    KeldUIManager::MessageBox(code == NOTYET ? "进度不够5天，再起失败" : "再起失败");
}

// --- Gold carrots

void KeldNetMgr::ExchangeCarrot() {
  Json body = Uid();
  body["save"] = KeldSaveMgr::GetSaveData().Write();
  Send_("exchange", body, OnExchangeCarrot_);
}

void KeldNetMgr::OnExchangeCarrot_(const std::string& code, const Json& data) {
  UIManager::KillLoadingPanel();
  if (code != SUCCESS) {
    UIManager::MessageBox("兑换失败，请重试");
    return;
  }
  int count = data["gcarrot"].AsInt();
  tLog::Log("兑换成功:" + ToText(count));
  KeldSaveMgr::RefreshMData(data["mdata"]);
  KeldPlayerGameData::Me->LoadPlayerRoleData(data["prdata"]);
  KeldGameUtils::ShowGetMatsFloating(KeldConfig::CarrotName, count);
}

}  // namespace KeldSea
