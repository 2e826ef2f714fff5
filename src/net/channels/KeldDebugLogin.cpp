#include "net/channels/KeldDebugLogin.h"

#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/service/Settings.h"
#include "net/accounts/KeldLoginMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<KeldDebugLogin> madeKeldDebugLogin{KeldDebugLogin::ResPath};

KeldDebugLogin* KeldDebugLogin::CreatMe(SimpleCallback cb) {
  auto* login = StagioUtils::CreateObjBinding<KeldDebugLogin>(ResPath, KeldUIManager::GetSceneUIRoot());
  login->callback = std::move(cb);
  login->AccountInput->SetText(Settings::GetString(DebugAccountKey));
  login->LoginBtn->SetClick({login, &KeldDebugLogin::OnLogin_});
  return login;
}

void KeldDebugLogin::OnLogin_() {
  std::string account = AccountInput->GetText();
  if (account.empty()) return tLog::LogError("没有输入账号!");
  Settings::SetString(DebugAccountKey, account);
  KeldLoginMgr::KeldNetLogin(account, account, callback);
  KillSelf();
}

}  // namespace KeldSea
