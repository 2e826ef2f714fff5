// What stops the first mode's battle for a moment: the banner at its beginning, the banner of a captain's
// skill, and the help.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

// Pauses the battle for the length of its clip, whatever the battle's speed, and goes.
class BattleBanner : public PanelBase {
 public:
  static constexpr const char* Clip = "init";

 protected:
  void Run_(SimpleCallback afterwards);

 private:
  void OnAnimEnd(SimpleCallback afterwards);

  Child<Animator> animator_{this, ""};
};

class BattleOpening : public BattleBanner {
 public:
  void Init_(const std::string& battleType, SimpleCallback AnimEndCallback);

 private:
  Child<Image> picture_{this, "BattleTypeImage"};
  Child<Text> title_{this, "TypeText/Text"};
};

class SkillSplash : public BattleBanner {
 public:
  void Init_(const std::string& name, const std::string& iconPath, SimpleCallback cb);

 private:
  Child<Text> name_{this, "skillname/Text"};
  Child<Image> icon_{this, "skillname/Sign"};
};

class BattleHelpPanel : public PanelBase {
 public:
  static constexpr int PageCount = 4;
  static constexpr const char* SpriteName = "Sprite/UI/HelpAtlas/help_helm";
  void Init(SimpleCallback exitCb);

 protected:
  using PanelBase::Init;

 private:
  void ShowPage_(int page);
  void OnOkClick();

  Child<Button> btn_Left{this, "LeftPageButton"}, btn_Right{this, "RightPageButton"},
      btn_Exit{this, "OKButton"};
  Child<Image> HelpImage{this, "HelpImage"};
  int CurPage = 0;
  SimpleCallback ExitCb;
};
