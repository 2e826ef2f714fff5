#include "net/channels/KeldAndroidLogin.h"

#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "net/accounts/KeldLoginCfg.h"
#include "net/accounts/KeldLoginMgr.h"
#include "net/channels/WeChatManager.h"
#include "net/screens/KeldAgreementPanel.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<KeldAndroidLogin> madeKeldAndroidLogin{KeldAndroidLogin::ResPath};

KeldAndroidLogin* KeldAndroidLogin::CreatMe(SimpleCallback cb) {
  auto* login = StagioUtils::CreateObjBinding<KeldAndroidLogin>(ResPath, KeldUIManager::GetSceneUIRoot());
  login->Prepare_(std::move(cb));
  return login;
}

void KeldAndroidLogin::Prepare_(SimpleCallback cb) {
  SuccessCb = std::move(cb);
  btn_TapLogin->SetClick({this, &KeldAndroidLogin::OnTapLogin_});
  btn_WxLogin->SetClick({this, &KeldAndroidLogin::OnWxLogin_});
  btn_Agreement->SetClick([] { KeldAgreementPanel::ShowToRead(); });
  btn_AgreeSwitch->SetClick({this, &KeldAndroidLogin::OnAgreeSwitch_});
  go_Agree->SetActive(KeldLoginCfg::IsAgreed());
}

void KeldAndroidLogin::OnAgreeSwitch_() {
  KeldLoginCfg::SetAgreed(!KeldLoginCfg::IsAgreed());
  go_Agree->SetActive(KeldLoginCfg::IsAgreed());
}

void KeldAndroidLogin::OnTapLogin_() {
  tLog::Log("点击了Tap登陆");
  if (!KeldLoginCfg::IsAgreed()) return KeldUIManager::SystemMessageBox("请先同意协议！");
  KeldLoginMgr::KeldTapTapLogin(SuccessCb);
  KillSelf();
}

void KeldAndroidLogin::OnWxLogin_() {
  tLog::Log("点击了微信登陆");
  if (!KeldLoginCfg::IsAgreed()) return KeldUIManager::SystemMessageBox("请先同意协议！");
  WeChatManager::CheckWeChatInstall({this, &KeldAndroidLogin::OnWxInstalled_});
}

void KeldAndroidLogin::OnWxInstalled_(bool installed) {
  if (!installed) return KeldUIManager::SystemMessageBox("未安装微信，请选择其它登录方式");
  WeChatManager::WeChatLogin(SuccessCb);
  KillSelf();
}

}  // namespace KeldSea
