// Makes the player read before an account is deleted or a game started over: the right button works only
// after a count-down, and a deletion has two of them.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldAccountConfirmPanel : public KeldPanelBase {
 public:
  static constexpr const char* LeftStr_Konw = "了解";
  static constexpr const char* LeftStr_Delete = "删除";
  static constexpr const char* LeftStr_Restart = "再起";
  static constexpr const char* TimeAccountStr = "({0}s)";

  void ShowDeletAccount();
  void ShowRestartGame();
  void SetRightBtnAction(SimpleCallback action) { LeftClickAction = std::move(action); }

 protected:
  void Init() override;
  void OnDestroyed() override { LeftClickAction = {}; }  // it keeps this panel

 private:
  void CountDown_(int seconds, std::string label, SimpleCallback action);
  void ShowDeleteSecond_();
  void Delete_();
  void Restart_();

  Child<Text> txt_Title{this, "root/Board/TitleBG/Title"};
  Child<Text> txt_Info{this, "root/Board/NoticeBG/Notice"};
  Child<Text> txt_Tips{this, "root/Board/Tips"};
  Child<Text> txt_RightBtn{this, "root/Board/RightBtn/Text"};
  Child<Button> btn_Cancel{this, "root/Board/LeftBtn"};
  Child<Button> btn_Right{this, "root/Board/RightBtn"};
  SimpleCallback LeftClickAction;  // of the right button; none until a count-down has ended
};

}  // namespace KeldSea
