// The first mode's settings: music and sounds, the account, and the ways out of the game.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class SettingPanel : public PanelBase {
 public:
  void Show();
  void OnVoiceClick();
  void OnSoundEffectClick();
  void HomePage();
  void ChangeAccount();
  void ChangeAccountConfirm();

 protected:
  void Init() override;

 private:
  Child<Text> txt_Voice{this, "BGMData"}, txt_SoundEffect{this, "SoundEffectData"};
  Child<Button> btn_Voice{this, "BGMBtn"}, btn_SoundEffect{this, "SoundEffectBtn"};
  Child<Image> img_Voice{this, "BGMBtn/StateIcon"}, img_SoundEffect{this, "SoundEffectBtn/StateIcon"};
  Child<Text> txt_LoginType{this, "LoginModeData"}, txt_UserName{this, "LoginNameData"},
      txt_UserId{this, "UserIDData"}, txt_GID{this, "GIDData"};
  Child<Button> btn_HomePage{this, "BackHomeBtn"}, btn_ChangeAccount{this, "ChangeAccountBtn"},
      btn_Customer{this, "ContactUsBtn"};
};
