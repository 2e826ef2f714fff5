// The first mode's real-name check. It tells a minor nothing itself: the gate that runs next refuses him.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class ChinaIDSystem : public PanelBase {
 public:
  void SetCallBack(SimpleCallback callback) { callback_ = std::move(callback); }
  void VerifyID();
  void NetVerifyCallBack(const std::string& code, const Json& data);
  void VerifyID_Handle(int age);
  void ClosePanel();

 protected:
  void Init() override;

 private:
  Child<InputField> IDInput{this, "Image/IDInput/IDText"};
  Child<InputField> NameInput{this, "Image/NameInput/NameText"};
  Child<Button> VerifyBtn{this, "Image/VerifyBtn"};
  std::string IDStr, NameStr;
  SimpleCallback callback_;
};
