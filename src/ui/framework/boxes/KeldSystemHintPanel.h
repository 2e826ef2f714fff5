// A message above everything that must be confirmed: login and network failures, a broken save, a wrong
// clock. They come one at a time from KeldUIManager's queue.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/framework/boxes/SystemHintData.h"

namespace KeldSea {

class KeldSystemHintPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(const SystemHintData& data, SimpleCallback onConfirm);

  SystemHintData Data;

 private:
  void OnConfirmClick();
  Child<Text> txt_Btn{this, "root/ConfirmBtn/Text"};
  Child<Text> txt_info{this, "root/Notice"};
  Child<Button> btn_Confirm{this, "root/ConfirmBtn"};
  SimpleCallback OnConfirm;
};

}  // namespace KeldSea
