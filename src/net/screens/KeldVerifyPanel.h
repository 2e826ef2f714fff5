// Asks a player for name and national ID number, once for each account and device: only adults go on.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldVerifyPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(SimpleCallback cb);  // for an adult whom the server knows

 private:
  void OnAgreeClick_();
  void OnCheckVerify();
  void NetVerifyCallBack(const std::string& code, const Json& data);
  void VerifyID_Handle(int age);
  void ShowAgreed_();

  Child<InputField> if_ID{this, "root/Popup/ID/InputField"};
  Child<InputField> if_Name{this, "root/Popup/Name/InputField"};
  Child<Button> btn_Agree{this, "root/Popup/Agree/Choose"};
  Child<Object> go_Agree{this, "root/Popup/Agree/Choose/Agree"};
  Child<Button> btn_Agreement{this, "root/Popup/Agree/InfoText"};
  Child<Button> btn_Check{this, "root/Popup/Button_Login"};
  std::string IDStr, NameStr;
  SimpleCallback Callback;
};

}  // namespace KeldSea
