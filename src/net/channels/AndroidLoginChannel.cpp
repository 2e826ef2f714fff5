#include "net/channels/AndroidLoginChannel.h"

#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "net/accounts/LoginMgr.h"
#include "net/channels/TapTapMgr.h"
#include "net/channels/WeChatManager.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<AndroidLoginChannel> madeAndroidLoginChannel{
    "Prefab/UI/Panel/Login/AndroidLoginChannel"};

void AndroidLoginChannel::Init() {
  TapLoginBtn->SetClick({this, &AndroidLoginChannel::OnTapLogin_});
  WxLoginBtn->SetClick({this, &AndroidLoginChannel::OnWxLogin_});
}

void AndroidLoginChannel::OnTapLogin_() {
  tLog::Log("点击了Tap登陆");
  TapTapMgr::TapTapLogin({this, &AndroidLoginChannel::OnTapResult_});
}

void AndroidLoginChannel::OnTapResult_(int result) {
  if (result == TapTapMgr::ResultCode_Success) {
    LoginMgr::NetLogin(TapTapMgr::TapUserUID, TapTapMgr::TapUserNAME, SuccessCB);
    return Kill();
  }
  const char* info = result == TapTapMgr::ResultCode_Cancel ? "登陆取消，点击确定退出程序。"
                     : result == TapTapMgr::ResultCode_Fail ? "登陆失败，点击确定退出程序。"
                                                            : "未知原因导致登陆失败，点击确定退出程序。";
  UIManager::MessageBox(info, [] { Loop::Quit(); });
}

void AndroidLoginChannel::OnWxLogin_() {
  tLog::Log("点击了微信登陆");
  WeChatManager::CheckWeChatInstall({this, &AndroidLoginChannel::OnWxInstalled_});
}

void AndroidLoginChannel::OnWxInstalled_(bool installed) {
  if (!installed) {
    UIManager::MessageBox("未安装微信，请选择其它登录方式");
    return;
  }
  WeChatManager::WeChatLogin(SuccessCB);
  Kill();
}
