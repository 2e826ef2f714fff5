// The user agreement and the privacy agreement: to be accepted or refused, or only to be read.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldAgreementPanel : public KeldPanelBase {
 public:
  void InitAccept(SimpleCallback agree, SimpleCallback refuse);
  void InitRead(SimpleCallback cb = {});
  static void ShowToRead();

 protected:
  void Init() override;

 private:
  void ShowUserInfo_();
  void ShowPrivateInfo_();
  void Show_(const std::string& text, bool user);
  void Close_(const SimpleCallback& cb);

  Child<Button> btn_PrivateInfo{this, "root/Popup/PraviteTitle"};
  Child<Button> btn_UserInfo{this, "root/Popup/UserTitle"};
  Child<Button> btn_Agree{this, "root/Popup/Button_Agree"};
  Child<Button> btn_Refuse{this, "root/Popup/Button_Refuse"};
  Child<Button> btn_Read{this, "root/Popup/Button_Read"};
  Child<Text> txt_Info{this, "root/Popup/InfoArea/ScrollArea/Viewport/Content"};
  SimpleCallback agreeCb, refuseCb, closeCb;
};

}  // namespace KeldSea
