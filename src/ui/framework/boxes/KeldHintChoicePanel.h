// A question with a way on (right) and a way back (left).
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldHintChoicePanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm, SimpleCallback onCancel);
  void SetButtonInfo(const std::string& leftInfo, const std::string& rightInfo);
  void ForceClickConfirm() { OnConfirmClick(); }
  void OnConfirmClick();
  void OnCancelClick();

  static inline Ref<KeldHintChoicePanel> Me;  // opened last

 private:
  Child<Text> txt_info{this, "root/Notice"};
  Child<Button> btn_Confirm{this, "root/RightBtn"};
  Child<Button> btn_Cancel{this, "root/LeftBtn"};
  Child<Text> txt_left{this, "root/LeftBtn/Text"};
  Child<Text> txt_right{this, "root/RightBtn/Text"};
  SimpleCallback OnConfirm, OnCancel;
};

}  // namespace KeldSea
