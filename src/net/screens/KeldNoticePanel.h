// Any title with a longer text, and one button.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldNoticePanel : public KeldPanelBase {
 public:
  static constexpr int NoticeMaxLength = 1000;  // characters

  using KeldPanelBase::Init;
  void Init(const std::string& title, const std::string& noticeStr, SimpleCallback cb);

 private:
  void OnRead_();

  Child<Text> txt_Title{this, "root/Popup/InfoArea/Mask/TextArea/NoticeTitle"};
  Child<Text> txt_Notice{this, "root/Popup/InfoArea/Mask/TextArea/Notice"};
  Child<Object> go_None{this, "root/Popup/InfoArea/Mask/None"};
  Child<Button> btn_Read{this, "root/Popup/Button_Read"};
  SimpleCallback callback;
};

}  // namespace KeldSea
