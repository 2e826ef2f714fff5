// The player's own page: account, bag, cloud save, settings and discoveries.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldPlayerBackPack;
class KeldPlayerSavePack;

class KeldPlayerProfilePanel : public KeldPanelBase {
 public:
  static constexpr const char* DeletAccountBtnStr = "删除账号";
  static constexpr const char* RestartGameBtnStr = "进度再起";
  static constexpr const char* BtnDisableHint = "\n({0}天后可选)";
  static constexpr const char* LogOutHint = "是否退出当前账号？\n上次存档之后的进度不会保留。";
  // The list of the force's discoveries, under this object.
  static void MakeDiscoveryBag(Object*);  // KeldDiscoveryBag

  Ref<KeldPlayerBackPack> BackPack;
  Ref<KeldPlayerSavePack> SavePack;

  void OnBackPackPage_() { ShowPage_(0); }
  void OnSavePage_() { ShowPage_(1); }
  void OnSettingPage_();
  void OnDiscoveryPage_() { ShowPage_(3); }
  void ShowSettingBtns();

 protected:
  void Init() override;

 private:
  struct Switch {
    Switch(Component* owner, const char* icon, const char* mute, const char* mark, const char* button)
        : icon(owner, icon), mute(owner, mute), mark(owner, mark), button(owner, button) {}
    void Show(bool on);
    Child<Object> icon, mute, mark;
    Child<Button> button;
  };

  void ShowAccount_();
  void ShowPage_(int page);
  void ShowSwitches_();
  void DeletAccount_();
  void RestartGame_();
  void SetSound_();
  void SetBgm_();
  void LogOut_();
  void LogOutComfirm_();
  void ExitPanel_() { Kill(); }

  Child<Text> txt_UID{this, "root/Popup/Info/ID/Num"};
  Child<Text> txt_LoginType{this, "root/Popup/Info/Account/Num"};
  Child<Text> txt_GID{this, "root/Popup/Info/GID/Num"};
  Child<Text> txt_UserName{this, "root/Popup/Info/Name/Num"};
  Child<Button> btn_BackPack{this, "root/Popup/BtnArea/BackPack"};
  Child<Button> btn_Save{this, "root/Popup/BtnArea/Save"};
  Child<Button> btn_Setting{this, "root/Popup/BtnArea/Setting"};
  Child<Button> btn_Discovery{this, "root/Popup/BtnArea/Discovery"};
  Child<Object> go_BackPack{this, "root/Popup/MiddleArea/BackPack"};
  Child<Object> go_Save{this, "root/Popup/MiddleArea/SaveSpot"};
  Child<Object> go_Setting{this, "root/Popup/MiddleArea/Setting"};
  Child<Object> go_Discovery{this, "root/Popup/MiddleArea/DiscoverySpot"};
  Switch sound_{this, "root/Popup/MiddleArea/Setting/Sound/Sound/Icon",
                "root/Popup/MiddleArea/Setting/Sound/Sound/SilenceIcon",
                "root/Popup/MiddleArea/Setting/Sound/Sound/Choice/Check",
                "root/Popup/MiddleArea/Setting/Sound/Sound/Choice"};
  Switch music_{this, "root/Popup/MiddleArea/Setting/Sound/Bgm/Icon",
                "root/Popup/MiddleArea/Setting/Sound/Bgm/SilenceIcon",
                "root/Popup/MiddleArea/Setting/Sound/Bgm/Choice/Check",
                "root/Popup/MiddleArea/Setting/Sound/Bgm/Choice"};
  Child<Button> btn_DeletAccount{this, "root/Popup/MiddleArea/Setting/Account/Logout"};
  Child<Text> txt_CancelAccount{this, "root/Popup/MiddleArea/Setting/Account/Logout/Text"};
  Child<Button> btn_Restart{this, "root/Popup/MiddleArea/Setting/Account/Reset"};
  Child<Text> txt_RestartGame{this, "root/Popup/MiddleArea/Setting/Account/Reset/Text"};
  Child<Button> btn_LogOut{this, "root/Popup/MiddleArea/Setting/Account/Exit"};
  Child<Button> btn_Exit{this, "root/Popup/Bot/QuitBtn"};
};

}  // namespace KeldSea
