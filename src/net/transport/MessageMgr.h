// The first mode's client of the game server: one operation for each request, with the members that it sends.
#pragma once

#include <string>

#include "engine/base/Json.h"
#include "net/transport/NetMessager.h"

class MessageMgr {
 public:
  static constexpr const char* SUCCESS = "100";
  static constexpr const char* FAIL = "600";
  static constexpr const char* ILLEGAL = "606";
  static constexpr const char* VERSION_NOTMATCH = NetMessager::VERSION_NOTMATCH;
  static constexpr int UCH = 2;

  static constexpr const char* NetAPI_Debug = "debug/";
  static constexpr const char* NetAPI_Login = "login/";
  static constexpr const char* NetAPI_Save = "login/save";
  static constexpr const char* NetAPI_Load = "login/load";
  static constexpr const char* NetAPI_Notice = "info/notice";
  static constexpr const char* NetAPI_VerifyId = "VerifyId/";

  explicit MessageMgr(Object* root);  // which carries the transport

  static inline Ref<NetMessager> NetMessagerSender;
  static const Dic<std::string, std::string> NetAPI;  // from endpoint key to path

  static void GetEntrence(InitCallback callback, const std::string& mode) {
    NetMessagerSender->GetEntrence(std::move(callback), mode);
  }
  static void NetLogin(const std::string& uid, const std::string& name, HttpCallback callback,
                       SimpleCallback failed);
  static void NetNotice(HttpCallback callback);
  static void NetSave(int idx, const Json& mini, const Json& save, HttpCallback callback);
  static void NetLoad(int idx, HttpCallback callback);
  static void SendVerifyMsg(const std::string& name, const std::string& idNum, HttpCallback callback);

 private:
  static void Send_(const std::string& key, const Json& body, HttpCallback cb, SimpleCallback failed = {});
};
