// The first mode's own login screen: a tap anywhere logs in, then come notice and game menu.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class LoginPanel : public PanelBase {
 public:
  static const std::string& AgeHintInfo;

  void GetEnterSrv();
  void OnGetEnterDone(bool ok, const std::string& notice);
  void OnClickLogin();
  void OnLoginSuccess();
  void OnCanEnterGame();
  void ShowNotice(const std::string& text);
  void ShowGameMenu();
  void OnStartGame();
  void OnLoadSave();
  void ShowAgeHint();

 protected:
  void Start() override;

 private:
  Child<Animator> Anim{this, ""};
  Child<Button> StartGameBtn{this, "GameStartBtn"};
  Child<Button> LoadSaveBtn{this, "LoadSaveBtn"};
  Child<Button> ClickMaskBtn{this, "ClickLoginBtn"};
  Child<Object> ClickTextObj{this, "LoginText"};
  Child<Button> AgeButton{this, "BgInfo/age"};
  Child<Text> VerText{this, "BgInfo/VerText"};
};
