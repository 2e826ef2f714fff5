#include "firstmode/panels/SettingPanel.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SoundMgr.h"
#include "engine/scene/Loop.h"
#include "net/accounts/PlayerProfile.h"
#include "net/channels/AppleMgr.h"
#include "net/channels/TapTapMgr.h"
#include "net/channels/WeChatManager.h"
#include "net/transport/NetMessager.h"
#include "net/transport/OpenURLMgr.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<SettingPanel> madeSettingPanel{"Prefab/UI/Panel/ProtagonistInfo/SettingAreaWidget"};

void SettingPanel::Init() {
  btn_Voice->SetClick({this, &SettingPanel::OnVoiceClick});
  btn_SoundEffect->SetClick({this, &SettingPanel::OnSoundEffectClick});
  btn_HomePage->SetClick({this, &SettingPanel::HomePage});
  btn_ChangeAccount->SetClick({this, &SettingPanel::ChangeAccount});
  btn_Customer->SetClick(OpenURLMgr::CallUs);
  Show();
}

void SettingPanel::Show() {
  auto state = [](Text& text, Image& icon, bool isOn) {
    text.SetText(isOn ? "已开启" : "已关闭");
    icon.SetSprite(isOn ? "Sprite/UI/common/soundOn" : "Sprite/UI/common/soundOff");
  };
  state(*txt_Voice, *img_Voice, Global::Main->soundMgr->IsMusicOn());
  state(*txt_SoundEffect, *img_SoundEffect, Global::Main->soundMgr->IsSoundOn());
  txt_LoginType->SetText(NetMessager::SID);
  const auto& account = PlayerProfile::playerData;  // a quick start has none
  txt_UserId->SetText(account ? account->UID : "");
  txt_UserName->SetText(account ? account->Name : "");
  txt_GID->SetText(account ? account->GID : "");
}

void SettingPanel::OnVoiceClick() {
  Global::Main->soundMgr->SwitchMusic();
  Show();
}

void SettingPanel::OnSoundEffectClick() {
  Global::Main->soundMgr->SwitchSound();
  Show();
}

void SettingPanel::HomePage() {
  UIManager::MessageBoxChoice("是否返回首页？\n上次存档之后的进度不会保留。",
                              [] { Global::Main->LoadLoginScene(); }, {});
}

void SettingPanel::ChangeAccount() {
  UIManager::MessageBoxChoice("是否更换账号？\n上次存档之后的进度不会保留。",
                              {this, &SettingPanel::ChangeAccountConfirm}, {});
}

void SettingPanel::ChangeAccountConfirm() {
  auto loggedOut = [](const std::string& channel) {
    UIManager::MessageBox(channel + "已经登出，点击确定退出游戏后，可更换账号重新登录。", Loop::End);
  };
  if (NetMessager::SID == "TapTap") return TapTapMgr::TapTapLogOut(), loggedOut("TapTap");
  if (NetMessager::SID == "Apple") return AppleMgr::LogOut(), loggedOut("Apple");
  if (NetMessager::SID == "WeChat") return WeChatManager::WeChatLogout(), loggedOut("微信");
  Loop::End();
}
