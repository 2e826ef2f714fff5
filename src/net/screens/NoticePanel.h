// The first mode's text panel: a title, a text that scrolls, and an OK button.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class NoticePanel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(const std::string& title, const std::string& text, SimpleCallback cb);
  void OnOK();

 private:
  Child<Text> TitleText{this, "Title"};
  Child<Text> NoticeText{this, "ContentArea/Scroll/Viewport/ContentText"};
  Child<Button> OKBtn{this, "OKBtn"};
  SimpleCallback callback;
};
