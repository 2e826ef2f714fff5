// One mail to read. Its only button reads it, which is when the reward comes.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldMailData;

class KeldMailInfoPanel : public KeldPanelBase {
 public:
  using Mail = Shared<KeldMailData>;
  void SetData(Mail mail);
  void Show();

  Mail MailData;
  SimpleCallbackOf<Mail> ClickCb;

 protected:
  void Init() override;

 private:
  Child<Text> txt_Title{this, "root/Title/Text"};
  Child<Text> txt_Info{this, "root/InfoArea/Scroll/Content"};
  Child<Object> ts_Rewards{this, "root/Rewards"};
  Child<Button> btn_Read{this, "root/ReadBtn"};
};

}  // namespace KeldSea
