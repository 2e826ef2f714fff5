#include "net/transport/MessageMgr.h"

#include "net/accounts/PlayerProfile.h"

const Dic<std::string, std::string> MessageMgr::NetAPI = {
    {"debug", NetAPI_Debug}, {"login", NetAPI_Login},   {"save", NetAPI_Save},
    {"load", NetAPI_Load},   {"notice", NetAPI_Notice}, {"verifyId", NetAPI_VerifyId},
};

static Json SeaUidAndSid() {
  return Json::Object({{"uid", PlayerProfile::Uid()}, {"sid", NetMessager::SID}});
}

MessageMgr::MessageMgr(Object* root) {
  NetMessagerSender = root->Get<NetMessager>();
}

void MessageMgr::Send_(const std::string& key, const Json& body, HttpCallback cb, SimpleCallback failed) {
  NetMessagerSender->SendNetMsg(NetAPI.Get(key), body, std::move(cb), std::move(failed));
}

void MessageMgr::NetLogin(const std::string& uid, const std::string& name, HttpCallback callback,
                          SimpleCallback failed) {
  Json body =
      Json::Object({{"uid", uid}, {"sid", NetMessager::SID}, {"name", name}, {"uch", std::to_string(UCH)}});
  Send_("login", body, std::move(callback), std::move(failed));
}

void MessageMgr::NetNotice(HttpCallback callback) {
  Send_("notice", SeaUidAndSid(), std::move(callback));
}

void MessageMgr::NetSave(int idx, const Json& mini, const Json& save, HttpCallback callback) {
  Json body = SeaUidAndSid();
  body["uch"] = std::to_string(UCH);
  body["idx"] = idx;
  body["mini"] = mini.Write();
  body["save"] = save.Write();
  Send_("save", body, std::move(callback));
}

void MessageMgr::NetLoad(int idx, HttpCallback callback) {
  Json body = SeaUidAndSid();
  body["idx"] = idx;
  Send_("load", body, std::move(callback));
}

void MessageMgr::SendVerifyMsg(const std::string& name, const std::string& idNum, HttpCallback callback) {
  Send_("verifyId", Json::Object({{"idnum", idNum}, {"name", name}}), std::move(callback));
}
