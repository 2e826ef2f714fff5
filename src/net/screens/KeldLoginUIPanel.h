// The login scene's menu: the start button first, later the modes' own buttons; with age notice, notice and
// log-out.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldMainUIObj.h"

namespace KeldSea {

class UIMsgHandler;

class KeldLoginUIPanel : public KeldMainUIObj {
 public:
  static constexpr const char* AnimShowMenu = "ShowMenu";
  static constexpr const char* AnimLoginInit = "LoginInit";
  static constexpr const char* BlueBtnCol = "4794F5";
  static const std::string AgeHintInfo;

  virtual void SetUIMsgHandler(UIMsgHandler* handler) { Handle = handler; }  // which outlives this
  void SetUIViewActive(bool on);                                             // the start button
  void ShowKeldGameMenu();
  void ShowGameMenu(bool newGame);
  void ShowLoginInit();
  void ShowAgeHint();

  bool IsNewGame = false;

 protected:
  void Init() override;

 private:
  void Send_(const char* msg);
  void Menu_(bool firstMode);

  Child<Button> btn_Start{this, "ClickLoginBtn"};
  Child<Button> btn_NewGame{this, "GameStartBtn"};
  Child<Button> btn_Continue{this, "LoadSaveBtn"};
  Child<Button> btn_Age{this, "BgInfo/age"};
  Child<Button> btn_Notice{this, "BgInfo/Message"};
  Child<Button> btn_Change{this, "BgInfo/Change"};
  Child<Text> txt_Verson{this, "BgInfo/VerText"};
  Child<Animator> Anim{this, ""};
  UIMsgHandler* Handle = nullptr;
};

}  // namespace KeldSea
