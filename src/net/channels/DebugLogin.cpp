#include "net/channels/DebugLogin.h"

#include "core/tLog.h"
#include "engine/service/Settings.h"
#include "net/accounts/LoginMgr.h"

static const MadeFrom<DebugLogin> madeDebugLogin{"Prefab/UI/Panel/Login/DebugLoginPanel"};

void DebugLogin::Init_(SimpleCallback cb) {
  callback = std::move(cb);
  AccountInput->SetText(Settings::GetString(SeaLoginAccountKey));
  LoginBtn->SetClick({this, &DebugLogin::OnLogin_});
}

void DebugLogin::OnLogin_() {
  std::string account = AccountInput->GetText();
  if (account.empty()) return tLog::LogError("没有输入账号!");
  Settings::SetString(SeaLoginAccountKey, account);
  LoginMgr::NetLogin(account, account, callback);
  Kill();
}
