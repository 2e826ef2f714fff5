// The same as KeldHintPanel on the larger notice board: warnings that a currency is full.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldTradeHintPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm, const std::string& btnInfo);
  void OnConfirmClick();

 private:
  Child<Text> txt_Btn{this, "root/BG/MidBtn/Text"};
  Child<Text> txt_info{this, "root/BG/NoticeBG/Notice"};
  Child<Button> btn_Confirm{this, "root/BG/MidBtn"};
  SimpleCallback OnConfirm;
};

}  // namespace KeldSea
