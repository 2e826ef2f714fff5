// The first mode's login with a typed account. No button leads there.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class DebugLogin : public PanelBase {
 public:
  static constexpr const char* SeaLoginAccountKey = "SeaLoginAccountKey";  // a stored setting
  void Init_(SimpleCallback cb);

 private:
  void OnLogin_();

  Child<InputField> AccountInput{this, "Input"};
  Child<Button> LoginBtn{this, "LoginBtn"};
  SimpleCallback callback;
};
