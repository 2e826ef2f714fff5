#include "net/channels/IosLoginChannel.h"

#include "core/tLog.h"
#include "net/channels/AppleMgr.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<IosLoginChannel> madeIosLoginChannel{"Prefab/UI/Panel/Login/IOSLoginChannel"};

void IosLoginChannel::Init() {
  TapLoginBtn->SetClick({this, &IosLoginChannel::OnTapLogin_});
  AppleLoginBtnIoIosI->SetClick({this, &IosLoginChannel::OnAppleLogin_});
}

void IosLoginChannel::OnTapLogin_() {
  tLog::Log("点击了Tap登录");
  Kill();
}

void IosLoginChannel::OnAppleLogin_() {
  tLog::Log("点击了苹果登录");
  if (!AppleMgr::IsSupported()) {
    UIManager::MessageBox("当前iOS系统不支持apple登录，请升级iOS系统或尝试其它登录方式");
    return;
  }
  AppleMgr::CheckHasUserId(SuccessCB);
  Kill();
}
