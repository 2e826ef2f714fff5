// The second mode's client of the game server: one operation for each request, with the members that it
// sends. Replies to the account's own operations (deletion, restart, gold carrots) are answered here, all
// others go to the caller.
#pragma once

#include <string>

#include "engine/base/Json.h"
#include "net/transport/NetMessager.h"

namespace KeldSea {

class KeldNetMgr {
 public:
  static constexpr const char* SUCCESS = "100";
  static constexpr const char* FAIL = "600";
  static constexpr const char* NOTYET = "602";
  static constexpr const char* ILLEGAL = "606";
  static constexpr const char* VERSION_NOTMATCH = NetMessager::VERSION_NOTMATCH;
  static constexpr int UCH = 2;

  static constexpr const char* NetAPI_Debug = "debug/";
  static constexpr const char* NetAPI_Bclock = "bclock/bclock";
  static constexpr const char* NetAPI_Login = "login/";
  static constexpr const char* NetAPI_Save = "login/save";
  static constexpr const char* NetAPI_Load = "login/load";
  static constexpr const char* NetAPI_VerifyId = "VerifyId/";
  static constexpr const char* NetAPI_Mailread = "info/mailread";
  static constexpr const char* NetAPI_Mail = "info/mail";
  static constexpr const char* NetAPI_Newgame = "login/new";
  static constexpr const char* NetAPI_AccountDelete = "account/delete";
  static constexpr const char* NetAPI_Reborn = "account/reborn";
  static constexpr const char* NetAPI_CheckReg = "account/checkreg";
  static constexpr const char* NetAPI_CheckReborn = "account/checkreborn";
  static constexpr const char* NetAPI_Exchange = "coin/exchange";

  explicit KeldNetMgr(Object* root);  // which carries the transport

  static inline Ref<NetMessager> NetMessagerSender;
  static const Dic<std::string, std::string> NetAPI;  // from endpoint key to path

  static void GetEntrence(InitCallback ecb, const std::string& mode) {
    NetMessagerSender->GetEntrence(std::move(ecb), mode);
  }
  static void GetNotice(HttpCallback cb, SimpleCallback failedcb = {}) {
    NetMessagerSender->GetNotice(std::move(cb), std::move(failedcb));
  }

  static void NetLogin(const std::string& uid, const std::string& name, HttpCallback cb,
                       SimpleCallback failedCb);
  static void NewGame(HttpCallback callback);
  static void NetSave(const Json& mini, const Json& saveData, const Json& anti, const Json& prdata,
                      HttpCallback cb, SimpleCallback failedCb);
  static void NetLoad(HttpCallback cb);
  static void NetGetMail(HttpCallback cb);
  static void NetMailRead(const std::string& mid, HttpCallback cb);
  static void SendVerifyMsg(const std::string& Name, const std::string& idNum, HttpCallback callback);
  static void SyncBattleClock(HttpCallback cb);

  static void CheckDeletAccount();
  static void DeletAccount();
  static void CheckRestartGame();
  static void RestartGame();
  static void ExchangeCarrot();  // the caller shows the loading panel

 private:
  static void Send_(const std::string& key, const Json& body, HttpCallback cb, SimpleCallback failedCb = {});
  static void SendAccount_(const std::string& key, HttpCallback cb);
  static void OnCheckDeletAccount_(const std::string& code, const Json& data);
  static void OnDeletAccount_(const std::string& code, const Json& data);
  static void OnCheckRestartGame_(const std::string& code, const Json& data);
  static void OnRestartGame_(const std::string& code, const Json& data);
  static void OnExchangeCarrot_(const std::string& code, const Json& data);
};

}  // namespace KeldSea
