// A question that shows what the answer costs. The action runs while the box is still open.
#pragma once

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldCostChoicePanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& info, SimpleCallback onConfirm, SimpleCallback onCancel);
  void SetCostInfo(const Dic<std::string, int>& cost);  // material id to amount
  void SetButtonInfo(const std::string& leftInfo, const std::string& rightInfo);
  void ForceClickConfirm() { OnConfirmClick(); }
  void OnConfirmClick();
  void OnCancelClick();

  static inline Ref<KeldCostChoicePanel> Me;  // opened last

 private:
  Child<Text> txt_info{this, "root/Notice"};
  Child<Object> ts_Cost{this, "root/Cost"};
  Child<Button> btn_Confirm{this, "root/RightBtn"};
  Child<Button> btn_Cancel{this, "root/LeftBtn"};
  Child<Text> txt_left{this, "root/LeftBtn/Text"};
  Child<Text> txt_right{this, "root/RightBtn/Text"};
  SimpleCallback OnConfirm, OnCancel;
};

}  // namespace KeldSea
